using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Game;

/// <summary>Help for thumbs: a drop counts for what it was aimed at, or for what it has just left.</summary>
public sealed partial class SlotInteractionManager
{
    /// <summary>In units of the screen; shorter ways have no direction.</summary>
    const float MinWayToMerge = 1, MinWayToSend = 5;

    /// <summary>How long and how far a place that was left is remembered.</summary>
    const float RescueSeconds = 0.2f, RescueRadius = 220;

    public static readonly RemoteFlag AllowMergeToleranceAssist = new("allow_merge_tolerance_assist", true);
    public static readonly RemoteFlag AllowSendToEarnToleranceAssist = new("allow_send_to_earn_tolerance_assist", true);

    /// <summary>In degrees: so far a thing may lie from the direction of the drag.</summary>
    public static readonly RemoteConfigField<float> MergeAngleTolerance = new("merge_tolerance_angle", 90, from: 0, to: 180);

    (SlotController? Slot, double Time) _lastCompatibleHover;

    void OnDragStart(SlotController origin, PointerEvent e)
    {
        _lastCompatibleHover = default;
        _ = MergeAngleTolerance.Value; // whoever set one that makes no sense hears of it, though nobody may need help
    }

    void OnDragContinue(SlotController origin, PointerEvent e)
    {
        if (!origin.IsCurrentlyDraggable) return;
        foreach (var hovered in e.Hovered)
        {
            if (hovered.Get<SlotController>() is not { } slot || !CanMerge(origin, slot)) continue;
            double now = Run.Clock.UnscaledNow;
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
        if (origin.Content.OrNull() is not SlotUnitController unit) return false;
        if (AllowMergeToleranceAssist && TryGetCompatibleSlotWithinTolerance(origin, e, out var target))
        {
            e.Use();
            ProcessSlotInteraction(origin, target);
            return true;
        }
        if (!AllowSendToEarnToleranceAssist || GameMode.EarningArea.DisableTrackInteraction) return false;
        if (unit.IsEarning || !IsInsideTolerance(origin, e, GameMode.EarningArea.Object)) return false;
        SendOrRefuse(origin, unit);
        return true;
    }

    /// <summary>The nearest twin in the direction of the drag.</summary>
    public bool TryGetCompatibleSlotWithinTolerance(SlotController origin, PointerEvent e, [NotNullWhen(true)] out SlotController? slot)
    {
        var way = e.Position - e.PressPosition;
        var ahead = way.Length() < MinWayToMerge ? [] : GameMode.SlotManager.Slots.Where(other => CanMerge(origin, other))
            .Where(other => IsInsideTolerance(way, other.Object.GetScreenPlace() - origin.Object.GetScreenPlace()));
        slot = ahead.MinBy(other => Vector2.DistanceSquared(other.Object.GetScreenPlace(), e.Position));
        return slot != null;
    }

    /// <summary>Whether a drag counts for a place however far it went.</summary>
    public static bool IsAimedAt(SceneObject from, SceneObject to, PointerEvent e) =>
        AllowMergeToleranceAssist
        && IsInsideTolerance(e.Position - e.PressPosition, to.GetScreenPlace() - from.GetScreenPlace());

    /// <summary>Whether a drag goes far enough to have a direction, and leads towards something.</summary>
    public static bool IsInsideTolerance(SlotController origin, PointerEvent e, SceneObject target)
    {
        var way = e.Position - e.PressPosition;
        return way.Length() >= MinWayToSend && IsInsideTolerance(way, target.GetScreenPlace() - origin.Object.GetScreenPlace());
    }

    public static bool IsInsideTolerance(Vector2 dragDirection, Vector2 targetDirection)
    {
        float lengths = dragDirection.Length() * targetDirection.Length();
        if (lengths < 1e-15f) return true;
        return MathF.Acos(Math.Clamp(Vector2.Dot(dragDirection, targetDirection) / lengths, -1, 1)) * 180 / MathF.PI <= MergeAngleTolerance;
    }

    bool TryRescueRecentHover(SlotController origin, PointerEvent e)
    {
        var (slot, time) = _lastCompatibleHover;
        if (slot == null || time < Run.Clock.UnscaledNow - RescueSeconds || !CanMerge(origin, slot)) return false;
        if (Vector2.Distance(e.Position, slot.Object.GetScreenPlace()) >= RescueRadius) return false;
        ProcessSlotInteraction(origin, slot);
        return true;
    }
}
