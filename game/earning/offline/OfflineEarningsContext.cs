namespace Game;

/// <summary>What the window of the earnings shows.</summary>
/// <param name="AllowInterstitialOnClose">None leaves that to the window.</param>
public sealed record OfflineEarningsContext(
    CurrencyAmount Amount, GameMode GameMode, double OfflineDurationSeconds, double LimitSeconds, bool? AllowInterstitialOnClose = null);

/// <summary>What the player chose there. The names are older than the factors.</summary>
public enum OfflineEarningsResult { ClaimedBaseValue, DoubledForVideo, TripledForDiamonds, TutorialClaim }
