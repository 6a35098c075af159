namespace Game;

/// <summary>The data for the window that shows what the units earned while the player was away.</summary>
/// <param name="AllowInterstitialOnClose">Whether an advert may follow when the window closes; null to let the window decide.</param>
public sealed record OfflineEarningsContext(
    CurrencyAmount Amount, GameMode GameMode, double OfflineDurationSeconds, double LimitSeconds, bool? AllowInterstitialOnClose = null);

/// <summary>
/// What the player chose in the window with the offline earnings. The actual factors come from the settings, not from these names.
/// </summary>
public enum OfflineEarningsResult { ClaimedBaseValue, DoubledForVideo, TripledForDiamonds, TutorialClaim }
