namespace Game.Earning.Road;

/// <summary>A road that runs round the board.</summary>
public abstract class AEarningArea : ABaseEarningArea
{
    public required Spline TrackSpline { get; init; }
}
