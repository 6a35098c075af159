namespace Game;

/// <summary>Raised when the player has received a boost that increases the earnings of each lap for a limited time.</summary>
public sealed record EventEarningMultiplierGained : AEventRewardReceived;
