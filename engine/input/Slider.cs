namespace Engine;

/// <summary>A number that the player sets by moving a thumb along a bar.</summary>
public sealed class Slider : Draggable
{
    public Slider() => FixY = true;

    public float MinValue { get; init; }
    public float MaxValue { get; init; } = 1;

    public float Value
    {
        get => MinValue + Point.X * (MaxValue - MinValue);
        set => SetDragPoint(new((value - MinValue) / (MaxValue - MinValue), 0));
    }

    /// <summary>Dispatched with the value when the player presses on the slider or drags, but not when the value is set by code.</summary>
    public event Action<float>? Changed;

    protected override void OnDragged() => Changed?.Invoke(Value);
}
