namespace Game;

/// <summary>For a while each lap pays more.</summary>
public sealed record EventEarningMultiplierGained : AEventRewardReceived;
