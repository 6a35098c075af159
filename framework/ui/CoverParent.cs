using System.Numerics;

namespace Framework;

/// <summary>Makes its object so large that it covers the parent. It keeps its shape; what sticks out is cut off by the window.</summary>
public sealed class CoverParent : Component
{
    Vector2 _covered;

    protected override void OnEnabled() => Cover();

    protected override void OnLateFrame() => Cover();

    void Cover()
    {
        var room = Object.Parent!.Size;
        if (room == _covered) return;
        _covered = room;
        float scale = MathF.Max(room.X / Object.Size.X, room.Y / Object.Size.Y);
        Object.LocalScale = new(scale, scale, 1);
    }
}
