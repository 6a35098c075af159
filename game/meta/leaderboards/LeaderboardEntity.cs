namespace Game;

/// <summary>One row of a leaderboard.</summary>
public sealed record LeaderboardEntity(string Name, double LeaderboardValue, bool IsPlayer = false)
{
    /// <summary>How a rival's earnings develop; null for the player.</summary>
    public BotProgressionBehaviourType? BehaviourType { get; init; }

    /// <summary>The position on the leaderboard, from 1 on.</summary>
    public int Position { get; internal set; }
}

/// <summary>One point in the graph of a leaderboard. The position is a rank, and the behaviour type is null for the player.</summary>
public sealed record LeaderboardDebugGraphSet(double Position, double Value, BotProgressionBehaviourType? BehaviourType);
