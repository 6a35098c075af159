namespace Game;

/// <summary>An earning area whose units drive on a road around the board.</summary>
public abstract class AEarningArea : ABaseEarningArea
{
    /// <summary>The distance that units should keep from each other on the road, measured along <see cref="TrackSpline"/>.</summary>
    const float MinGap = 100;

    /// <summary>The speed factor of a unit that falls back to keep its distance from another one.</summary>
    const float PaceBelowGap = 0.9f;

    const float FlightHomeSeconds = 0.15f;

    public required Spline TrackSpline { get; init; }

    /// <summary>The areas on which the player drops units to send them to the road. Hints point at the first one.</summary>
    public required IReadOnlyList<Graphic> InteractableZones { get; init; }

    /// <summary>
    /// Slows down units that are too close to others. Units of similar levels are about equally fast, and would otherwise cover each other
    /// for a long time.
    /// </summary>
    protected override void KeepDistance()
    {
        float minGap = MinGap / TrackSpline.Length;
        foreach (var runner in UnitsOnTrack.Values) runner.Pace = HasToFallBack(runner, minGap) ? PaceBelowGap : 1;
    }

    /// <summary>
    /// Returns whether a unit has to slow down, because a faster unit is near it or an equally fast one is close ahead. If two equally fast
    /// units are at the same position, the unit that came to the track later slows down.
    /// </summary>
    bool HasToFallBack(EarningUnit runner, float minGap)
    {
        bool isOtherLater = false;
        foreach (var other in UnitsOnTrack.Values)
        {
            if (other == runner) isOtherLater = true;
            else if (other.SecPerLoop <= runner.SecPerLoop)
            {
                float lead = other.CurrentPosition - runner.CurrentPosition;
                if (lead < 0) lead++;
                bool isAhead = lead < minGap, isBehind = lead > 1 - minGap, isFaster = other.SecPerLoop < runner.SecPerLoop;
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
