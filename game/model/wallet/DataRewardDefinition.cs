namespace Game;

/// <summary>A reward, stored as a number and an exponent of 1,000: 2.5 and 3 mean 2.5 billion.</summary>
/// <param name="RewardOffset">The exponent of 1,000 in the reward: 2 means that the number is multiplied by 1,000,000.</param>
public sealed record DataRewardDefinition(SDouble Reward, int RewardOffset);
