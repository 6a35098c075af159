/*
 * Announces an accepted interstitial request with its source, such as "OfflineEarningsDeclined".
 */
namespace Game;

public sealed record EventInterstitialShown(string Context) : IEvent;
