namespace Game;

/// <summary>Met if the remote configuration enables the leaderboards.</summary>
public sealed class LeaderboardsCondition : ICondition
{
    public bool Evaluate() => LeaderboardsManager.IsLeaderboardsEnabled;
}
