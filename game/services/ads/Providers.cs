namespace Game;

// The interfaces of the components that provide adverts, one for each kind of advert. These components are looked up for each request and
// never stored.

/// <summary>
/// Implemented by providers of adverts that are notified whenever an advert of their kind is shown, even by another network.
/// </summary>
public interface IOnAdShownListener
{
    void OnAdShown(string placementID);
}

public interface ILoadedAds
{
    bool IsLoaded();

    /// <summary>Loads an advert. Does nothing for networks that load adverts by themselves.</summary>
    void Load() { }
}

public interface IBannerAds
{
    /// <summary>Whether a banner was requested and has not been hidden since. The banner may still be loading.</summary>
    bool IsShown { get; }

    bool IsLoaded(BannerPosition position, BannerSize size = BannerSize.Normal);
    void Preload(BannerPosition position, BannerSize size = BannerSize.Normal);
    bool ShowIfReady(BannerPosition position, BannerSize size = BannerSize.Normal);
    void Hide(BannerPosition position = BannerPosition.All);
    void DestroyBanner();
}

public interface IInterstitialAds : ILoadedAds
{
    Signal<bool> OnInterstitialLoadedChangeSignal { get; }
    Signal OnInterstitialClosedSignal { get; }
    Signal OnInterstitialFailedSignal { get; }

    bool ShowIfReady();

    /// <summary>Not supported, because every network has to load an advert before it can show it.</summary>
    void LoadAndShow() => throw new NotSupportedException("Interstitials are loaded before they are shown.");
}

public interface IPopupAds : ILoadedAds
{
    Signal<bool> OnPopupLoadedChangeSignal { get; }
    Signal OnPopupClosedSignal { get; }

    bool ShowIfReady(string source);

    /// <inheritdoc cref="IInterstitialAds.LoadAndShow"/>
    void LoadAndShow(string source) => throw new NotSupportedException("Pop-ups are loaded before they are shown.");
}

public interface IRewardedVideoAds : ILoadedAds
{
    Signal<bool> OnVideoLoadedChangeSignal { get; }

    /// <summary>Dispatched with the ID that was passed to <see cref="ShowIfReady"/> and whether the video counts as watched.</summary>
    Signal<string, bool> OnVideoWatchResultSignal { get; }
    Signal OnVideoClosedSignal { get; }

    bool ShowIfReady(string uniqueVideoID);
}

public interface IOfferWallAds : ILoadedAds
{
    /// <summary>The part of the game that has opened the offer wall, or null while the offer wall is closed.</summary>
    string? CurrentPlacementID { get; }
    bool OfferWallOpened { get; }

    Signal<bool> OnOfferWallLoadedChangeSignal { get; }
    Signal<bool> OnOfferWallVisibleChangeSignal { get; }
    Signal<IReadOnlyList<OfferWallCurrencyUpdate>> OnOfferWallCurrencyChangeSignal { get; }

    bool ShowIfReady(string placementID);
    Promise<IReadOnlyList<OfferWallCurrencyUpdate>> GetCurrencyUpdate();
}
