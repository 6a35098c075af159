namespace Game;

/// <summary>An amount as a table writes it: 2.5 and 3 are two and a half billions.</summary>
/// <param name="RewardOffset">In powers of a thousand.</param>
public sealed record DataRewardDefinition(SDouble Reward, int RewardOffset);
