namespace Game;

/// <summary>A road that runs round the board.</summary>
public abstract class AEarningArea : ABaseEarningArea
{
    /// <summary>Between two units, in the path's units.</summary>
    const float MinGap = 100, PaceBelowGap = 0.9f;

    const float FlightHomeSeconds = 0.15f;

    public required Spline TrackSpline { get; init; }

    /// <summary>What is dropped on them drives off. A hand points at the first one.</summary>
    public required IReadOnlyList<Graphic> InteractableZones { get; init; }

    /// <summary>
    /// Equals drive equally fast, and neighbouring levels almost: those that meet would lie on top of each other for minutes, or for good.
    /// </summary>
    protected override void KeepDistance()
    {
        float leastGap = MinGap / TrackSpline.Length;
        foreach (var runner in UnitsOnTrack.Values) runner.Pace = HasToFallBack(runner, leastGap) ? PaceBelowGap : 1;
    }

    /// <summary>From a faster one nearby, ahead or behind, or an equal ahead. At the same place that is the one that was sent out first.</summary>
    bool HasToFallBack(EarningUnit runner, float leastGap)
    {
        bool isOtherLater = false;
        foreach (var other in UnitsOnTrack.Values)
        {
            if (other == runner) isOtherLater = true;
            else if (other.SecPerLoop <= runner.SecPerLoop)
            {
                float lead = other.CurrentPosition - runner.CurrentPosition;
                if (lead < 0) lead++;
                bool isAhead = lead < leastGap, isBehind = lead > 1 - leastGap, isFaster = other.SecPerLoop < runner.SecPerLoop;
                if (isFaster ? isAhead || isBehind : isAhead && (lead > 0 || !isOtherLater)) return true;
            }
        }
        return false;
    }

    protected override void ReturnToSlot(SlotUnitController unit, EarningUnit runner) => unit.TweenFrom(runner.Object.Position, FlightHomeSeconds);

    public override EarningUnit SpawnUnit(SlotUnitController unit, float startingPosition, bool isOnLoad)
    {
        var runner = Pools.UnitsOnTrack.Spawn(GetUnitOnTrackTemplate(unit.Level), TrackSpline.Object).Get<UnitOnTrack>()!;
        runner.Initialize(TrackSpline, GameMode, unit.Level, startingPosition, DoubleSpeed.IsActive, isOnLoad);
        return runner;
    }
}
