namespace Game;

/// <summary>Takes all adverts from one network.</summary>
public class SingleAdsManager : PriorityAdsManager
{
    public AAdverts? Adverts
    {
        get => AdvertsWithOfferWall;
        init => (AdvertsWithOfferWall, FirstPriority) = (value, value == null ? [] : [value]);
    }

    /// <summary>Shows the banner, and loads it first if necessary, because there is no other network that could have one ready.</summary>
    public override bool ShowBannerIfReady(BannerPosition position, BannerSize size = BannerSize.Normal) =>
        !HasRemoveAds && PreloadBanner(position, size) && base.ShowBannerIfReady(position, size);
}
