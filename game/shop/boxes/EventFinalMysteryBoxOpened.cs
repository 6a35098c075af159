/*
 * Announces what the big mystery box gave, with coins as minutes of earnings.
 */
namespace Game;

public sealed record EventFinalMysteryBoxOpened(IReadOnlyDictionary<RewardType, double> Rewards) : IEvent;
