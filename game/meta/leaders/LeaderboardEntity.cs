namespace Game;

/// <summary>One row of a board.</summary>
public sealed record LeaderboardEntity(string Name, double LeaderboardValue, bool IsPlayer = false)
{
    /// <summary>How a rival plays; none for the player.</summary>
    public BotProgressionBehaviourType? Behaviour { get; init; }

    /// <summary>The first is 1.</summary>
    public int Position { get; internal set; }
}
