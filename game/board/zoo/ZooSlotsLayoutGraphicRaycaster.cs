using System.Numerics;

namespace Game;

/// <summary>
/// Finds the object at which the player points, even where animals overlap. A button comes first, then the frontmost item whose visible
/// part is under the pointer. Otherwise, of all slots under the pointer, the one whose item is closest to the pointer is chosen.
/// </summary>
public sealed class ZooSlotsLayoutGraphicRaycaster : UiRaycaster
{
    readonly List<SceneObject> _found = [];

    public override void Raycast(PointerEvent e, List<SceneObject> hits)
    {
        _found.Clear();
        base.Raycast(e, _found);
        var point = Camera.Of(Object).ScreenToWorld(new(e.Position, 0));
        SceneObject? target = null;
        var best = (IsOutline: false, Rank: float.MinValue);
        foreach (var hit in _found)
        {
            if (hit.GetComponentInParent<Button>() != null)
            {
                hits.Add(hit);
                return;
            }
            if (hit.GetComponentInParent<SlotPreciseRaycastCatcher>() is not { Slot: { IsOccupied: true } slot } catcher) continue;
            bool isOutline = catcher.IsHitAt(point);
            if (!isOutline && hit != slot.Object) continue; // a hit on a transparent part of an item's image does not count
            var rank = (isOutline, isOutline ? slot.Object.Index : -Vector2.DistanceSquared(catcher.Focus.xy, point.xy));
            if (rank.CompareTo(best) > 0) (best, target) = (rank, slot.Object);
        }
        if (target != null) hits.Add(target);
    }
}
