using System.Numerics;

namespace Game;

/// <summary>Tests whether a point is on the visible part of a slot's item. Needed where slots overlap.</summary>
public sealed class SlotPreciseRaycastCatcher : Component
{
    public required SlotController Slot { get; init; }

    /// <summary>
    /// The point whose distance to the pointer helps to choose between overlapping slots. If null, the drag pivot of the slot's item is
    /// used.
    /// </summary>
    public SceneObject? FocusPoint { get; init; }

    public Vector3 Focus => (FocusPoint.OrNull() ?? Slot.Content.OrNull()?.GetDragPivot() ?? Slot.Object).Position;

    /// <param name="point">The point in world coordinates.</param>
    public bool IsHitAt(Vector3 point)
    {
        if (Slot.Content.OrNull()?.ColliderImage is not { Sprite: { } sprite } image) return false;
        var area = image.Object.Area;
        return sprite.IsSolidAt((image.Object.ToLocal(point).xy - area.BottomLeft) / area.Size);
    }
}
