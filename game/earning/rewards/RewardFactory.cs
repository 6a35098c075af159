namespace Game;

/// <summary>A reward as remote values name it.</summary>
public sealed record ConfigRewardDefinition
{
    public RewardType RewardType { get; init; } = RewardType.Diamonds;
    public double RewardValue { get; init; }
}

public static class RewardFactory
{
    /// <param name="amount">Coins, diamonds, boxes, or seconds of turbo; for a unit the levels above the best one, so mostly below 0.</param>
    /// <param name="size">Of its picture.</param>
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
