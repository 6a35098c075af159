namespace Game;

/// <summary>The player got the earnings of some time at once.</summary>
public sealed record EventTimePotionClaimed(float Minutes, CurrencyAmount Currency) : AEventRewardReceived;

public sealed record EventTimePotionBought(double GemsSpent, double TimeSkipSeconds) : IEvent;
