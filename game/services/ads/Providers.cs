namespace Game;

// What an advert network can offer, each on a component beside it. They are asked for anew each time, so that none is kept.

/// <summary>Hears of each advert of its kind, also of those that another network has shown.</summary>
public interface IOnAdShownListener
{
    void OnAdShown(string placementID);
}

public interface ILoadedAds
{
    bool IsLoaded();

    /// <summary>For networks that don't do it by themselves.</summary>
    void Load() { }
}

public interface IBannerAds
{
    /// <summary>It was asked for and not hidden since; it may still be on its way.</summary>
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

    /// <summary>No network shows one that it has yet to load.</summary>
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

    /// <summary>The video's id, and whether it was watched to its end.</summary>
    Signal<string, bool> OnVideoWatchResultSignal { get; }
    Signal OnVideoClosedSignal { get; }

    bool ShowIfReady(string uniqueVideoID);
}

public interface IOfferWallAds : ILoadedAds
{
    /// <summary>Who has opened it; none while it is closed.</summary>
    string? CurrentPlacementID { get; }
    bool OfferWallOpened { get; }

    Signal<bool> OnOfferWallLoadedChangeSignal { get; }
    Signal<bool> OnOfferWallVisibleChangeSignal { get; }
    Signal<IReadOnlyList<OfferWallCurrencyUpdate>> OnOfferWallCurrencyChangeSignal { get; }

    bool ShowIfReady(string placementID);
    Promise<IReadOnlyList<OfferWallCurrencyUpdate>> GetCurrencyUpdate();
}
