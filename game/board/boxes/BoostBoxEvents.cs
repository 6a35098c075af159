namespace Game;

/// <summary>
/// Raised when the player has paid for a bonus offer with a video or with diamonds, or has declined it with the close button. Not raised if
/// the back key closes the offer.
/// </summary>
public abstract record AEventBonusResult(bool? AdWatched, double? GemsSpent, bool IsCancel, IReadOnlyDictionary<string, double> Reward)
    : IEvent;

public sealed record EventBoostBoxResult(bool? AdWatched, double? GemsSpent, bool IsCancel, IReadOnlyDictionary<string, double> Reward)
    : AEventBonusResult(AdWatched, GemsSpent, IsCancel, Reward);
