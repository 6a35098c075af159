/*
 * Announces golden boxes as a reward, with their number for the pop-up.
 */
namespace Game;

public sealed record EventGoldenBoxGained(int NumberOfBoxes) : AEventRewardReceived;
