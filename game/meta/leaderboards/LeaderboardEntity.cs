namespace Game;

/// <summary>One row of a board.</summary>
public sealed record LeaderboardEntity(string Name, double LeaderboardValue, bool IsPlayer = false)
{
    /// <summary>How a rival plays; none for the player.</summary>
    public BotProgressionBehaviourType? BehaviourType { get; init; }

    /// <summary>The first is 1.</summary>
    public int Position { get; internal set; }
}

/// <summary>One point of the graph of a board: the place, what was earned, and how a rival plays; none for the player.</summary>
public sealed record LeaderboardDebugGraphSet(double Position, double Value, BotProgressionBehaviourType? BehaviourType);
