using Game.Board.Items;
using Game.Model.Util;

namespace Game.Earning.Road;

/// <summary>A road that runs round the board.</summary>
public abstract class AEarningArea : ABaseEarningArea
{
    /// <summary>Between two units of one level, in the path's units.</summary>
    const float LeastGap = 100, PaceBelowGap = 0.9f;

    const float FlightHomeSeconds = 0.15f;

    public required Spline TrackSpline { get; init; }

    /// <summary>What is dropped on them drives off. A hand points at the first one.</summary>
    public required IReadOnlyList<Graphic> InteractableZones { get; init; }

    /// <summary>Equals drive equally fast: those that went out together would lie on top of each other for good.</summary>
    protected override void KeepApart()
    {
        float leastGap = LeastGap / TrackSpline.Length;
        foreach (var runner in UnitsOnTrack.Values) runner.Pace = IsTooClose(runner, leastGap) ? PaceBelowGap : 1;
    }

    /// <summary>To one that drives ahead. At the same place that is the one that was sent out first.</summary>
    bool IsTooClose(EarningUnit runner, float leastGap)
    {
        bool isOtherLater = false;
        foreach (var other in UnitsOnTrack.Values)
        {
            if (other == runner) isOtherLater = true;
            else if (other.Level == runner.Level)
            {
                float lead = other.CurrentPosition - runner.CurrentPosition;
                if (lead < 0) lead++;
                if (lead < leastGap && (lead > 0 || !isOtherLater)) return true;
            }
        }
        return false;
    }

    protected override void BringHome(SlotUnitController unit, EarningUnit runner) => unit.TweenFrom(runner.Object.Position, FlightHomeSeconds);

    protected override EarningUnit SpawnUnit(int level, bool isOnLoad)
    {
        var runner = Pools.UnitsOnTrack.Spawn(GameMode.GameModeSkin.UnitOnTrackTemplate, TrackSpline.Object).Get<UnitOnTrack>()!;
        runner.Initialize(TrackSpline, GameMode, level, GetStartPosition(isOnLoad), DoubleSpeed.IsActive, isOnLoad);
        return runner;
    }
}
