using Game.Model.Util;

namespace Game.Earning.Road;

/// <summary>A road that runs round the board.</summary>
public abstract class AEarningArea : ABaseEarningArea
{
    public required Spline TrackSpline { get; init; }

    /// <summary>What is dropped on them drives off. A hand points at the first one.</summary>
    public required IReadOnlyList<Graphic> InteractableZones { get; init; }

    /// <summary>In laps.</summary>
    protected abstract float GetStartPosition(bool isOnLoad);

    protected override EarningUnit SpawnUnit(int level, bool isOnLoad)
    {
        var runner = Pools.UnitsOnTrack.Spawn(GameMode.GameModeSkin.UnitOnTrackTemplate, TrackSpline.Object);
        runner.Initialize(TrackSpline, GameMode, level, GetStartPosition(isOnLoad), DoubleSpeed.IsActive, isOnLoad);
        return runner;
    }
}
