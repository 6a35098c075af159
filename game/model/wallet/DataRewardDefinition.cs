namespace Game;

/// <summary>A reward as a number and a power of 1000: 2.5 and 3 mean 2.5 billion.</summary>
/// <param name="RewardOffset">The power of 1000 by which the reward is multiplied.</param>
public sealed record DataRewardDefinition(SDouble Reward, int RewardOffset);
