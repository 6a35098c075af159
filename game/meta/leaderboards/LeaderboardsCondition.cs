namespace Game;

/// <summary>Whether there are any boards, which is decided from outside.</summary>
public sealed class LeaderboardsCondition : ICondition
{
    public bool Evaluate() => LeaderboardsManager.IsLeaderboardsEnabled;
}
