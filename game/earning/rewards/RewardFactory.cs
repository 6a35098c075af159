namespace Game;

/// <summary>A reward as it is written in the remote settings.</summary>
public sealed record ConfigRewardDefinition
{
    public RewardType RewardType { get; init; } = RewardType.Diamonds;
    public double RewardValue { get; init; }
}

public static class RewardFactory
{
    /// <param name="amount">The number of coins, diamonds, tools, boxes or seconds of turbo. For a unit, its level minus the level of the
    /// best unit that the player has ever discovered.</param>
    /// <param name="size">The size of the reward's sprite.</param>
    public static IUnitorReward BuildReward(RewardType rewardType, double amount, SpriteSize size) => rewardType switch
    {
        RewardType.TimeSkip => new RewardTimeSkip(amount, size),
        RewardType.Diamonds => new RewardDiamonds(amount, size),
        RewardType.TownTools => new RewardTools(amount, size),
        RewardType.Cars => new RewardGoldenBoxes((int)amount, size),
        RewardType.SpeedUp => new RewardSpeedUp((int)amount, size),
        RewardType.Unit => new RewardUnit((int)amount, size),
        _ => throw new ArgumentOutOfRangeException(nameof(rewardType), rewardType, null),
    };
}
