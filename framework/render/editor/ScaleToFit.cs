namespace Framework;

/// <summary>Scales the component's object to the largest size that fits into the parent object, without distorting it.</summary>
public sealed class ScaleToFit : Component
{
    protected override void OnEnabled() => OnFrame();

    protected override void OnFrame()
    {
        if (Object.Parent == null) return;
        var factors = Object.Parent.Size / Object.Size;
        float scale = Math.Min(factors.X, factors.Y);
        if (scale > 0 && float.IsFinite(scale)) Object.LocalScale = new(scale); // otherwise the object or its parent has no size yet
    }
}
