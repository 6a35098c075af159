namespace Game;

/// <summary>Raised when the player has received the earnings of a number of minutes at once.</summary>
public sealed record EventTimePotionClaimed(float Minutes, CurrencyAmount Currency) : AEventRewardReceived;

public sealed record EventTimePotionBought(double GemsSpent, double TimeSkipSeconds) : IEvent;
