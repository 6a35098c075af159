namespace Game;

/// <summary>
/// The track of football players, who start at the finish line without a ball. Football players from a save file start at a random point,
/// but also without a ball.
/// </summary>
public sealed class EarningAreaPuppets : AEarningArea
{
    protected override float GetStartPosition(int level, bool isOnLoad) => isOnLoad ? Chance.Range(-0.25f, PuppetOnTrack.CatchBallPosition) : 0;
}
