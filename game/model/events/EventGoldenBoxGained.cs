namespace Game.Model.Events;

public sealed record EventGoldenBoxGained(int NumberOfBoxes) : AEventRewardReceived;
