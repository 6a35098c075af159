namespace Game;

/// <summary>Takes interstitials, pop-ups and rewarded videos from the first network that has one loaded and agrees to show it.</summary>
public class PriorityAdsManager : BaseAdsManager
{
    AAdverts[] _networks = [];
    (BannerPosition Position, BannerSize Size) _lastBanner = (BannerPosition.Top, BannerSize.Normal);
    AAdverts? _bannerNetwork;

    public IReadOnlyList<AAdverts> FirstPriority { get; init; } = [];
    public IReadOnlyList<AAdverts> MiddleRoundRobin { get; init; } = [];
    public IReadOnlyList<AAdverts> BackFill { get; init; } = [];

    /// <summary>The only network whose offer wall is used. Null for no offer wall.</summary>
    public AAdverts? AdvertsWithOfferWall { get; init; }

    public override bool HasRemoveAds { get; set; }

    public override bool IsPopupReady => AskLoaded<IPopupAds>(static _ => true);

    /// <summary>Whether the banner that was last requested is loaded.</summary>
    public override bool IsBannerReady => Banner?.IsLoaded(_lastBanner.Position, _lastBanner.Size) ?? false;

    public override bool IsBannerShown => Banner?.IsShown ?? false;

    protected override bool IsLiveInterstitialReady => AskLoaded<IInterstitialAds>(static _ => true);
    protected override bool IsLiveRewardedVideoReady => AskLoaded<IRewardedVideoAds>(static _ => true);
    protected override bool IsLiveOfferWallReady => OfferWall?.IsLoaded() ?? false;

    IOfferWallAds? OfferWall => AdvertsWithOfferWall.OrNull()?.OfferWall;
    IBannerAds? Banner => _bannerNetwork.OrNull()?.Banner;

    protected override void OnCreated()
    {
        base.OnCreated();
        _networks = [.. FirstPriority, .. MiddleRoundRobin, .. BackFill];
    }

    protected override void OnStarted() => LinkSignalsInPriorityArray(_networks);

    protected void LinkSignalsInPriorityArray(IReadOnlyList<AAdverts> networks)
    {
        foreach (var network in networks) LinkAdvertSignals(network);
    }

    public override IReadOnlyList<AAdverts> GetAdverts() => _networks;

    /// <summary>Passes a request to each network that has loaded an advert of this kind, until a network accepts the request.</summary>
    /// <param name="request">Returns whether the network accepts the request.</param>
    /// <returns>False if no network has accepted the request.</returns>
    bool AskLoaded<T>(Func<T, bool> request) where T : class, ILoadedAds
    {
        foreach (var network in _networks)
            if (network.Find<T>() is { } provider && provider.IsLoaded() && request(provider)) return true;
        return false;
    }

    bool NotifyIfShown(bool isShown, AdType kind, string placementID)
    {
        if (isShown) NotifyOnShownListeners(kind, placementID);
        return isShown;
    }

    /// <summary>Tells all networks that one of them has shown an advert.</summary>
    protected void NotifyOnShownListeners(AdType adType, string placementID)
    {
        foreach (var network in _networks) NotifyListenerOnAdvertType(network, adType, placementID);
    }

    public override bool ShowInterstitialIfReady(string source) => NotifyIfShown(base.ShowInterstitialIfReady(source), AdType.Interstitial, source);

    public override bool ShowRewardedVideoIfReady(string locationID) =>
        NotifyIfShown(base.ShowRewardedVideoIfReady(locationID), AdType.RewardedVideo, locationID);

    public override bool ShowOfferWallIfReady(string placementID) =>
        NotifyIfShown(base.ShowOfferWallIfReady(placementID), AdType.OfferWall, placementID);

    public override bool ShowPopupIfReady(string source) =>
        !HasRemoveAds && NotifyIfShown(AskLoaded<IPopupAds>(popup => popup.ShowIfReady(source)), AdType.Popup, source);

    protected override bool ShowLiveInterstitialIfReady(string placementID) => AskLoaded<IInterstitialAds>(static interstitial => interstitial.ShowIfReady());
    protected override bool ShowLiveRewardedVideoIfReady(string placementID) => AskLoaded<IRewardedVideoAds>(video => video.ShowIfReady(placementID));
    protected override bool ShowLiveOfferWallIfReady(string placementID) => OfferWall?.ShowIfReady(placementID) ?? false;

    public override Promise<IReadOnlyList<OfferWallCurrencyUpdate>> GetOfferWallCurrencyUpdate()
    {
        if (OfferWall is { } wall) return wall.GetCurrencyUpdate();
        var unavailable = new Promise<IReadOnlyList<OfferWallCurrencyUpdate>>();
        unavailable.Fail(new InvalidOperationException("OfferWall not available"));
        return unavailable;
    }

    public override bool PreloadBanner(BannerPosition position, BannerSize size)
    {
        if (!ChooseBannerNetwork(requireLoaded: false, position, size)) return false;
        Banner!.Preload(position, size);
        return true;
    }

    public override bool ShowBannerIfReady(BannerPosition position, BannerSize size = BannerSize.Normal)
    {
        if (HasRemoveAds || !ChooseBannerNetwork(requireLoaded: true, position, size) || !Banner!.ShowIfReady(position, size)) return false;
        OnBannerVisibilityChange(true);
        return true;
    }

    /// <summary>Chooses the network that provides the banners. The first choice is kept for all later banners.</summary>
    /// <returns>Whether a network is chosen, by this call or an earlier one.</returns>
    bool ChooseBannerNetwork(bool requireLoaded, BannerPosition position, BannerSize size)
    {
        _lastBanner = (position, size);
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
