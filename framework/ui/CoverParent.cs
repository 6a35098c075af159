using System.Numerics;

namespace Framework;

/// <summary>
/// Scales its object so that it covers the whole parent without being distorted. Parts that stick out of the parent stay visible up to the
/// edge of the game's window.
/// </summary>
public sealed class CoverParent : Component
{
    Vector2 _parentSize;

    protected override void OnEnabled() => Cover();

    protected override void OnLateFrame() => Cover();

    void Cover()
    {
        var parentSize = Object.Parent!.Size;
        if (parentSize == _parentSize) return;
        _parentSize = parentSize;
        float scale = MathF.Max(parentSize.X / Object.Size.X, parentSize.Y / Object.Size.Y);
        Object.LocalScale = new(scale, scale, 1);
    }
}
