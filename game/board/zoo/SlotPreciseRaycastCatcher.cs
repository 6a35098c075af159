using System.Numerics;

namespace Game;

/// <summary>On a place that others overlap: tells whether a point lies on what is seen there.</summary>
public sealed class SlotPreciseRaycastCatcher : Component
{
    public required SlotController Slot { get; init; }

    /// <summary>A pointer beside all outlines means the nearest of these. None for where the item is held.</summary>
    public SceneObject? FocusPoint { get; init; }

    public Vector3 Focus => (FocusPoint.OrNull() ?? Slot.Content.OrNull()?.GetDragPivot() ?? Slot.Object).Position;

    /// <param name="point">Of the world.</param>
    public bool IsHitAt(Vector3 point)
    {
        if (Slot.Content.OrNull()?.ColliderImage is not { Sprite: { } sprite } image) return false;
        var area = image.Object.Area;
        return sprite.IsSolidAt((image.Object.ToLocal(point).xy - area.BottomLeft) / area.Size);
    }
}
