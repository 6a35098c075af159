/*
 * Finds a target for drops that miss one. TryAssist compares the direction of the whole drag with
 * the directions from the origin slot to mergeable slots, then to the earning area.
 * TryRescueRecentHover instead uses the slot that OnDragContinue recorded last, if the pointer
 * left it only just now and is still near. Both return true once they have handled the drop.
 */
using System.Numerics;

namespace Game;

/// <summary>Help for thumbs: a drop counts for what it was aimed at, or for what it has just left.</summary>
public sealed partial class SlotInteractionManager
{
    /// <summary>In units of the screen; shorter ways have no direction.</summary>
    const float LeastWayToMerge = 1, LeastWayToSend = 5;

    /// <summary>How long and how far a place that was left is remembered.</summary>
    const float RescueSeconds = 0.2f, RescueRadius = 220;

    static readonly RemoteFlag AllowMergeToleranceAssist = new("allow_merge_tolerance_assist", true);
    static readonly RemoteFlag AllowSendToEarnToleranceAssist = new("allow_send_to_earn_tolerance_assist", true);
    /// <summary>
    /// In degrees to either side, for merging and sending alike; 90 accepts the whole half-plane
    /// ahead.
    /// </summary>
    static readonly RemoteSwitch<float> MergeAngleTolerance = new("merge_tolerance_angle", 90, from: 0, to: 180);

    (SlotController? Slot, double Time) _lastCompatibleHover;

    /// <summary>
    /// Forgets the previous drag, whose last slot could otherwise still be rescued by a quick new
    /// one.
    /// </summary>
    void OnDragStart(SlotController origin, PointerEvent e) => _lastCompatibleHover = default;

    void OnDragContinue(SlotController origin, PointerEvent e)
    {
        if (!origin.IsCurrentlyDraggable) return;
        foreach (var hovered in e.Hovered)
        {
            if (hovered.Get<SlotController>() is not { } slot || !CanMerge(origin, slot)) continue;
            double now = Run.Clock.UnscaledNow;
            // Each event over the slot renews the time, so staying there does not vibrate again.
            // After a last hover at 1.0 s, a return at 1.1 s is silent, but one at 1.3 s vibrates.
            if (slot != _lastCompatibleHover.Slot || now > _lastCompatibleHover.Time + RescueSeconds)
                Vibrations.Vibrate(VibrationIntensity.Light);
            _lastCompatibleHover = (slot, now);
            return;
        }
    }

    public static bool CanMerge(SlotController origin, SlotController target) =>
        target != origin && target.CanCurrentlyReceiveDragEvents && target.IsCompatibleWith(origin);

    bool TryAssist(SlotController origin, PointerEvent e)
    {
        if (origin.Content.OrNone() is not SlotUnitController unit) return false;
        var way = e.Position - e.PressPosition;
        float tolerance = MergeAngleTolerance;
        // The minimum length keeps a mere tap from merging, because IsInsideTolerance accepts
        // every direction for a way of length zero.
        if (AllowMergeToleranceAssist && way.Length() >= LeastWayToMerge && FindTarget(origin, way, e.Position, tolerance) is { } target)
        {
            e.Use();
            ProcessSlotInteraction(origin, target);
            return true;
        }
        if (!AllowSendToEarnToleranceAssist || GameMode.EarningArea.DisableTrackInteraction) return false;
        if (unit.IsEarning || way.Length() < LeastWayToSend) return false;
        if (!IsInsideTolerance(way, GameMode.EarningArea.Object.GetScreenPlace() - origin.Object.GetScreenPlace(), tolerance)) return false;
        SendOrRefuse(origin, unit);
        return true;
    }

    /// <summary>The nearest twin in the direction of the drag.</summary>
    SlotController? FindTarget(SlotController origin, Vector2 way, Vector2 pointer, float tolerance)
    {
        var ahead = GameMode.SlotManager.Slots.Where(slot => CanMerge(origin, slot))
            .Where(slot => IsInsideTolerance(way, slot.Object.GetScreenPlace() - origin.Object.GetScreenPlace(), tolerance));
        // Measured from the pointer, not from the origin: with slots 100 and 300 ahead and the
        // pointer at 280, the second one wins. The result is null if no slot qualifies.
        return ahead.MinBy(slot => Vector2.DistanceSquared(slot.Object.GetScreenPlace(), pointer));
    }

    /// <summary>Whether a drag counts for a place however far it went.</summary>
    public static bool IsAimedAt(SceneObject from, SceneObject to, PointerEvent e) =>
        AllowMergeToleranceAssist
        && IsInsideTolerance(e.Position - e.PressPosition, to.GetScreenPlace() - from.GetScreenPlace(), MergeAngleTolerance);

    /// <param name="tolerance">In degrees.</param>
    static bool IsInsideTolerance(Vector2 a, Vector2 b, float tolerance)
    {
        float lengths = a.Length() * b.Length();
        if (lengths < 1e-15f) return true;
        // Rounding can push the quotient slightly above 1, where Acos returns NaN and a perfectly
        // aimed drag would fail. For (10, 0) and (10, 10), it is about 0.707, which gives 45
        // degrees.
        return MathF.Acos(Math.Clamp(Vector2.Dot(a, b) / lengths, -1, 1)) * 180 / MathF.PI <= tolerance;
    }

    bool TryRescueRecentHover(SlotController origin, PointerEvent e)
    {
        var (slot, time) = _lastCompatibleHover;
        // CanMerge is asked again, because the slot may have changed since it was hovered.
        if (slot == null || time < Run.Clock.UnscaledNow - RescueSeconds || !CanMerge(origin, slot)) return false;
        if (Vector2.Distance(e.Position, slot.Object.GetScreenPlace()) >= RescueRadius) return false;
        ProcessSlotInteraction(origin, slot);
        return true;
    }
}
