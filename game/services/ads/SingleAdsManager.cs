namespace Game.Services.Ads;

/// <summary>Takes all adverts from one network.</summary>
public abstract class SingleAdsManager : BaseAdsManager
{
    (BannerPosition Position, BannerSize Size) _banner = (BannerPosition.Top, BannerSize.Normal);
    bool _bannerVisible;

    public AAdverts? Adverts { private get; init; }
    public override bool HasRemoveAds { get; set; }

    public override bool IsPopupReady => Adverts.OrNone()?.Popup?.IsLoaded() ?? false;

    /// <summary>The one that was asked for last.</summary>
    public override bool IsBannerReady => Adverts.OrNone()?.Banner?.IsLoaded(_banner.Position, _banner.Size) ?? false;

    protected override bool IsLiveInterstitialReady => Adverts.OrNone()?.Interstitial?.IsLoaded() ?? false;
    protected override bool IsLiveRewardedVideoReady => Adverts.OrNone()?.RewardedVideo?.IsLoaded() ?? false;
    protected override bool IsLiveOfferWallReady => Adverts.OrNone()?.OfferWall?.IsLoaded() ?? false;

    protected override void OnStarted()
    {
        if (Adverts != null) LinkAdvertSignals(Adverts);
    }

    protected override bool ShowLiveInterstitialIfReady(string placementID) => Adverts.OrNone()?.Interstitial?.ShowIfReady() ?? false;

    protected override bool ShowLiveRewardedVideoIfReady(string placementID) =>
        Adverts.OrNone()?.RewardedVideo?.ShowIfReady(placementID) ?? false;

    protected override bool ShowLiveOfferWallIfReady(string placementID) => Adverts.OrNone()?.OfferWall?.ShowIfReady(placementID) ?? false;

    public override Promise<IReadOnlyList<OfferWallCurrencyUpdate>>? GetOfferWallCurrencyUpdate() =>
        Adverts.OrNone()?.OfferWall?.GetCurrencyUpdate();

    public override IReadOnlyList<AAdverts> GetAdverts() => Adverts == null ? [] : [Adverts];

    public override bool ShowPopupIfReady(string source) => !HasRemoveAds && (Adverts.OrNone()?.Popup?.ShowIfReady(source) ?? false);

    public override bool PreloadBanner(BannerPosition position, BannerSize size)
    {
        if (Adverts.OrNone()?.Banner is not { } banner) return false;
        _banner = (position, size);
        banner.Preload(position, size);
        return true;
    }

    public override bool ShowBannerIfReady(BannerPosition position, BannerSize size = BannerSize.Normal)
    {
        if (HasRemoveAds || Adverts.OrNone()?.Banner is not { } banner) return false;
        _banner = (position, size);
        _bannerVisible = banner.ShowIfReady(position, size);
        if (_bannerVisible) OnBannerVisibilityChange(true);
        return _bannerVisible;
    }

    public override void HideBanner(BannerPosition position = BannerPosition.All)
    {
        if (!_bannerVisible || Adverts.OrNone()?.Banner is not { } banner) return;
        banner.Hide(position);
        OnBannerVisibilityChange(false);
    }

    public override void DestroyBanner()
    {
        if (!_bannerVisible || Adverts.OrNone()?.Banner is not { } banner) return;
        banner.DestroyBanner();
        OnBannerVisibilityChange(false);
    }
}
