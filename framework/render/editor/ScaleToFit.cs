namespace Framework;

/// <summary>Makes its object as large as its parent has room for, without changing its shape.</summary>
public sealed class ScaleToFit : Component
{
    protected override void OnEnabled() => OnFrame();

    protected override void OnFrame()
    {
        if (Object.Parent == null) return;
        var room = Object.Parent.Size / Object.Size;
        float scale = Math.Min(room.X, room.Y);
        if (scale > 0 && float.IsFinite(scale)) Object.LocalScale = new(scale); // else one of them has no size yet
    }
}
