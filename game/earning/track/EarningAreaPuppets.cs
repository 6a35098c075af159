namespace Game;

/// <summary>
/// The track of football players. They start at the finish line, still without a ball. Those from a save start at a random point before
/// they get the ball, or after the shot.
/// </summary>
public sealed class EarningAreaPuppets : AEarningArea
{
    protected override float GetStartPosition(int level, bool isOnLoad) => isOnLoad ? Chance.Range(-0.25f, PuppetOnTrack.CatchBallPosition) : 0;
}
