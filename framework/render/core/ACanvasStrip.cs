namespace Framework;

/// <summary>Moves things upwards and makes them smaller, so that a strip at the foot of the screen stays free.</summary>
public abstract class ACanvasStrip : Component
{
    float _height;

    public required IReadOnlyList<SceneObject> ScrollItems { get; set; }

    /// <summary>The height of the strip.</summary>
    public float ShiftYBottom { get; set; }

    /// <summary>How large the things are beside their own size.</summary>
    public float ScaleFactor { get; private set; } = 1;

    protected override void OnCreated() => _height = Screen.Height;

    public void Refresh()
    {
        ScaleFactor = (_height - ShiftYBottom) / _height;
        float way = ShiftYBottom / 2 * ShareOfWay(_height);
        foreach (var item in ScrollItems)
        {
            item.LocalPosition = new(0, way, item.LocalPosition.Z);
            item.LocalScale = new(ScaleFactor, ScaleFactor, item.LocalScale.Z);
        }
    }

    protected abstract float ShareOfWay(float height);
}

public sealed class CanvasScalerAdvanced : ACanvasStrip
{
    protected override float ShareOfWay(float height) => height > 800 ? ScaleFactor : 1;
}

/// <summary>For things that were drawn for a low screen.</summary>
public sealed class CanvasScalerShiftY : ACanvasStrip
{
    protected override float ShareOfWay(float height) => height > 480 ? 480 / height : 1;
}
