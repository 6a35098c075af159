namespace Framework;

/// <summary>Makes its object as large as its parent has room for, without changing its shape.</summary>
public sealed class ScaleToFit : Component
{
    protected override void OnEnabled() => OnFrame();

    protected override void OnFrame()
    {
        if (Object.Parent == null) return;
        var room = Object.Parent.Size / Object.Size;
        Object.LocalScale = new(Math.Min(room.X, room.Y));
    }
}
