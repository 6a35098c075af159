namespace Game;

/// <summary>Takes each advert from the first network that has one.</summary>
public abstract class PriorityAdsManager : BaseAdsManager
{
    IReadOnlyList<AAdverts> _networks = [];
    (BannerPosition Position, BannerSize Size) _banner = (BannerPosition.Top, BannerSize.Normal);
    AAdverts? _bannerNetwork;

    public IReadOnlyList<AAdverts> FirstPriority { get; init; } = [];
    public IReadOnlyList<AAdverts> MiddleRoundRobin { get; init; } = [];
    public IReadOnlyList<AAdverts> BackFill { get; init; } = [];

    /// <summary>The only one that is asked for its offer wall.</summary>
    public AAdverts? AdvertsWithOfferWall { get; init; }

    public override bool HasRemoveAds { get; set; }

    public override bool IsPopupReady => FindLoaded(Popup) != null;

    /// <summary>The one that was asked for last.</summary>
    public override bool IsBannerReady => Banner?.IsLoaded(_banner.Position, _banner.Size) ?? false;

    public override bool IsBannerShown => Banner?.IsShown ?? false;

    protected override bool IsLiveInterstitialReady => FindLoaded(Interstitial) != null;
    protected override bool IsLiveRewardedVideoReady => FindLoaded(RewardedVideo) != null;
    protected override bool IsLiveOfferWallReady => OfferWall?.IsLoaded() ?? false;

    static Func<AAdverts, IInterstitialAds?> Interstitial => static network => network.Interstitial;
    static Func<AAdverts, IPopupAds?> Popup => static network => network.Popup;
    static Func<AAdverts, IRewardedVideoAds?> RewardedVideo => static network => network.RewardedVideo;

    IOfferWallAds? OfferWall => AdvertsWithOfferWall.OrNone()?.OfferWall;
    IBannerAds? Banner => _bannerNetwork.OrNone()?.Banner;

    protected override void OnCreated()
    {
        base.OnCreated();
        _networks = [.. FirstPriority, .. MiddleRoundRobin, .. BackFill];
    }

    protected override void OnStarted()
    {
        foreach (var network in _networks) LinkAdvertSignals(network);
    }

    public override IReadOnlyList<AAdverts> GetAdverts() => _networks;

    T? FindLoaded<T>(Func<AAdverts, T?> kind) where T : class, ILoadedAds
    {
        foreach (var network in _networks)
            if (kind(network) is { } provider && provider.IsLoaded()) return provider;
        return null;
    }

    /// <summary>Whoever has shown it: the others may count it.</summary>
    bool TellIfShown(bool isShown, Func<AAdverts, ILoadedAds?> kind, string placementID)
    {
        if (!isShown) return false;
        foreach (var network in _networks)
            if (kind(network) is IOnAdShownListener listener) listener.OnAdShown(placementID);
        return true;
    }

    public override bool ShowInterstitialIfReady(string source) => TellIfShown(base.ShowInterstitialIfReady(source), Interstitial, source);

    public override bool ShowRewardedVideoIfReady(string locationID) =>
        TellIfShown(base.ShowRewardedVideoIfReady(locationID), RewardedVideo, locationID);

    public override bool ShowPopupIfReady(string source) =>
        !HasRemoveAds && TellIfShown(FindLoaded(Popup)?.ShowIfReady(source) ?? false, Popup, source);

    protected override bool ShowLiveInterstitialIfReady(string placementID) => FindLoaded(Interstitial)?.ShowIfReady() ?? false;
    protected override bool ShowLiveRewardedVideoIfReady(string placementID) => FindLoaded(RewardedVideo)?.ShowIfReady(placementID) ?? false;
    protected override bool ShowLiveOfferWallIfReady(string placementID) => OfferWall?.ShowIfReady(placementID) ?? false;

    public override Promise<IReadOnlyList<OfferWallCurrencyUpdate>>? GetOfferWallCurrencyUpdate() => OfferWall?.GetCurrencyUpdate();

    public override bool PreloadBanner(BannerPosition position, BannerSize size)
    {
        if (!HasBanner(requireLoaded: false, position, size)) return false;
        Banner!.Preload(position, size);
        return true;
    }

    public override bool ShowBannerIfReady(BannerPosition position, BannerSize size = BannerSize.Normal)
    {
        if (HasRemoveAds || !HasBanner(requireLoaded: true, position, size) || !Banner!.ShowIfReady(position, size)) return false;
        OnBannerVisibilityChange(true);
        return true;
    }

    /// <summary>The first network that was taken stays.</summary>
    bool HasBanner(bool requireLoaded, BannerPosition position, BannerSize size)
    {
        _banner = (position, size);
        if (Banner != null) return true;
        foreach (var network in _networks)
        {
            if (network.Banner is not { } banner || requireLoaded && !banner.IsLoaded(position, size)) continue;
            _bannerNetwork = network;
            return true;
        }
        return false;
    }

    public override void HideBanner(BannerPosition position = BannerPosition.All)
    {
        if (!IsBannerShown) return;
        Banner!.Hide(position);
        OnBannerVisibilityChange(false);
    }

    public override void DestroyBanner()
    {
        if (Banner is not { } banner) return;
        banner.DestroyBanner();
        OnBannerVisibilityChange(false);
    }
}
