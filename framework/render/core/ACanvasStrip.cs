namespace Framework;

/// <summary>Moves objects up and scales them down, to make room for a strip at the bottom of the screen.</summary>
public abstract class ACanvasStrip : Component
{
    float _height;

    public required IReadOnlyList<SceneObject> ScrollItems { get; set; }

    /// <summary>The height of the strip at the bottom of the screen for which the <see cref="ScrollItems"/> make room.</summary>
    public float ShiftYBottom { get; set; }

    /// <summary>The scale of the <see cref="ScrollItems"/>.</summary>
    public float ScaleFactor { get; private set; } = 1;

    protected override void OnCreated() => _height = Screen.Height;

    public void Refresh()
    {
        ScaleFactor = (_height - ShiftYBottom) / _height;
        float shift = ShiftYBottom / 2 * GetShiftFactor(_height);
        foreach (var item in ScrollItems)
        {
            item.LocalPosition = new(0, shift, item.LocalPosition.Z);
            item.LocalScale = new(ScaleFactor, ScaleFactor, item.LocalScale.Z);
        }
    }

    protected abstract float GetShiftFactor(float height);
}

public sealed class CanvasScalerAdvanced : ACanvasStrip
{
    protected override float GetShiftFactor(float height) => height > 800 ? ScaleFactor : 1;
}

/// <summary>An <see cref="ACanvasStrip"/> for objects that were designed for a screen height of 480.</summary>
public sealed class CanvasScalerShiftY : ACanvasStrip
{
    protected override float GetShiftFactor(float height) => height > 480 ? 480 / height : 1;
}
