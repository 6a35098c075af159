using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Game;

/// <summary>
/// Helps the player to drop items. An item can reach a target in the direction of the drag, even if the player drops it on another slot. It
/// can also reach a slot that the pointer has just left.
/// </summary>
public sealed partial class SlotInteractionManager
{
    /// <summary>
    /// The minimum length of a drag that is aimed at an item to merge with, or at the road, in units of the 720 × 1280 layout.
    /// </summary>
    const float MinDragToMerge = 1, MinDragToSend = 5;

    /// <summary>
    /// An item can still be dropped on a slot that the pointer has just left: for this many seconds, and up to this distance in screen
    /// units.
    /// </summary>
    const float RecentSlotSeconds = 0.2f, RecentSlotRadius = 220;

    public static readonly RemoteFlag AllowMergeToleranceAssist = new("allow_merge_tolerance_assist", true);
    public static readonly RemoteFlag AllowSendToEarnToleranceAssist = new("allow_send_to_earn_tolerance_assist", true);

    /// <summary>The largest angle, in degrees, by which the direction of a drag may differ from the direction towards its target.</summary>
    public static readonly RemoteConfigField<float> MergeAngleTolerance = new("merge_tolerance_angle", 90, from: 0, to: 180);

    (SlotController? Slot, double Time) _lastCompatibleHover;

    void OnDragStart(SlotController origin, PointerEvent e)
    {
        _lastCompatibleHover = default;
        _ = MergeAngleTolerance.Value; // only read to log a warning if the remote value is invalid
    }

    void OnDragContinue(SlotController origin, PointerEvent e)
    {
        if (!origin.IsCurrentlyDraggable) return;
        foreach (var hovered in e.Hovered)
        {
            if (hovered.Get<SlotController>() is not { } slot || !CanMerge(origin, slot)) continue;
            double now = Run.Clock.UnscaledNow;
            if (slot != _lastCompatibleHover.Slot || now > _lastCompatibleHover.Time + RecentSlotSeconds)
                Vibrations.Vibrate(VibrationIntensity.Light);
            _lastCompatibleHover = (slot, now);
            return;
        }
    }

    public static bool CanMerge(SlotController origin, SlotController target) =>
        target != origin && target.CanCurrentlyReceiveDragEvents && target.IsCompatibleWith(origin);

    bool TryAssist(SlotController origin, PointerEvent e)
    {
        if (origin.Content.OrNull() is not SlotUnitController unit) return false;
        if (AllowMergeToleranceAssist && TryGetCompatibleSlotWithinTolerance(origin, e, out var target))
        {
            e.Use();
            ProcessSlotInteraction(origin, target);
            return true;
        }
        if (!AllowSendToEarnToleranceAssist || GameMode.EarningArea.DisableTrackInteraction) return false;
        if (unit.IsEarning || !IsInsideTolerance(origin, e, GameMode.EarningArea.Object)) return false;
        SendToRoadOrReturn(origin, unit);
        return true;
    }

    /// <summary>Finds the slot nearest to the pointer that is in the direction of the drag and can merge with the dragged item.</summary>
    public bool TryGetCompatibleSlotWithinTolerance(SlotController origin, PointerEvent e, [NotNullWhen(true)] out SlotController? slot)
    {
        var drag = e.Position - e.PressPosition;
        var candidates = drag.Length() < MinDragToMerge ? [] : GameMode.SlotManager.Slots.Where(other => CanMerge(origin, other))
            .Where(other => IsInsideTolerance(drag, other.Object.GetScreenPlace() - origin.Object.GetScreenPlace()));
        slot = candidates.MinBy(other => Vector2.DistanceSquared(other.Object.GetScreenPlace(), e.Position));
        return slot != null;
    }

    /// <summary>
    /// Whether a drag leads towards the target, however short or long it is. Always false if <see cref="AllowMergeToleranceAssist"/> is
    /// off.
    /// </summary>
    public static bool IsAimedAt(SceneObject from, SceneObject to, PointerEvent e) =>
        AllowMergeToleranceAssist
        && IsInsideTolerance(e.Position - e.PressPosition, to.GetScreenPlace() - from.GetScreenPlace());

    /// <summary>Whether a drag is long enough to have a clear direction, and leads towards the target.</summary>
    public static bool IsInsideTolerance(SlotController origin, PointerEvent e, SceneObject target)
    {
        var drag = e.Position - e.PressPosition;
        return drag.Length() >= MinDragToSend && IsInsideTolerance(drag, target.GetScreenPlace() - origin.Object.GetScreenPlace());
    }

    public static bool IsInsideTolerance(Vector2 dragDirection, Vector2 targetDirection)
    {
        float lengths = dragDirection.Length() * targetDirection.Length();
        if (lengths < 1e-15f) return true;
        return MathF.Acos(Math.Clamp(Vector2.Dot(dragDirection, targetDirection) / lengths, -1, 1)) * 180 / MathF.PI <= MergeAngleTolerance;
    }

    bool TryDropOnRecentSlot(SlotController origin, PointerEvent e)
    {
        var (slot, time) = _lastCompatibleHover;
        if (slot == null || time < Run.Clock.UnscaledNow - RecentSlotSeconds || !CanMerge(origin, slot)) return false;
        if (Vector2.Distance(e.Position, slot.Object.GetScreenPlace()) >= RecentSlotRadius) return false;
        ProcessSlotInteraction(origin, slot);
        return true;
    }
}
