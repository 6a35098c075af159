namespace Framework;

/// <summary>Moves things upwards and makes them smaller, so that a strip at the foot of the screen stays free.</summary>
public abstract class ACanvasStrip : Component
{
    float _height;

    public required IReadOnlyList<SceneObject> ScrollItems { get; set; }

    /// <summary>The height of the strip.</summary>
    public float ShiftYBottom { get; set; }

    protected override void OnCreated() => _height = Screen.Height;

    public void Refresh()
    {
        float scale = (_height - ShiftYBottom) / _height, way = ShiftYBottom / 2 * ShareOfWay(_height, scale);
        foreach (var item in ScrollItems)
        {
            item.LocalPosition = new(0, way, item.LocalPosition.Z);
            item.LocalScale = new(scale, scale, item.LocalScale.Z);
        }
    }

    protected abstract float ShareOfWay(float height, float scale);
}

public sealed class CanvasScalerAdvanced : ACanvasStrip
{
    protected override float ShareOfWay(float height, float scale) => height > 800 ? scale : 1;
}

/// <summary>For things that were drawn for a low screen.</summary>
public sealed class CanvasScalerShiftY : ACanvasStrip
{
    protected override float ShareOfWay(float height, float scale) => height > 480 ? 480 / height : 1;
}
