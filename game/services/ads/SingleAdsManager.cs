namespace Game;

/// <summary>Takes all adverts from one network.</summary>
public class SingleAdsManager : PriorityAdsManager
{
    public AAdverts? Adverts
    {
        get => AdvertsWithOfferWall;
        init => (AdvertsWithOfferWall, FirstPriority) = (value, value == null ? [] : [value]);
    }

    /// <summary>
    /// Shows the banner, and loads it first if necessary. The base class would only use a network that has already loaded a banner.
    /// </summary>
    public override bool ShowBannerIfReady(BannerPosition position, BannerSize size = BannerSize.Normal) =>
        !HasRemoveAds && PreloadBanner(position, size) && base.ShowBannerIfReady(position, size);
}
