namespace Game;

/// <summary>
/// Players begin at the line, before they have a ball. Those that come back with the game are anywhere up to there, or have shot already.
/// </summary>
public sealed class EarningAreaPuppets : AEarningArea
{
    protected override float GetStartPosition(int level, bool isOnLoad) => isOnLoad ? Chance.Range(-0.25f, PuppetOnTrack.CatchBallPosition) : 0;
}
