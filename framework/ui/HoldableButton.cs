namespace Framework;

/// <summary>A button that also tells how long it is held.</summary>
public sealed class HoldableButton : Button
{
    double _pressed;

    /// <summary>The seconds since the press, in every frame with the pointer on the button.</summary>
    public Signal<float> OnHoldDown { get; } = new();

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        _pressed = Run.Clock.UnscaledNow;
    }

    protected override void OnFrame()
    {
        if (IsHeld) OnHoldDown.Dispatch((float)(Run.Clock.UnscaledNow - _pressed));
    }
}
