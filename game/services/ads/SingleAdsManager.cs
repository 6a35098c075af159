namespace Game;

/// <summary>Takes all adverts from one network.</summary>
public class SingleAdsManager : PriorityAdsManager
{
    public AAdverts? Adverts
    {
        get => AdvertsWithOfferWall;
        init => (AdvertsWithOfferWall, FirstPriority) = (value, value == null ? [] : [value]);
    }

    /// <summary>Nobody else has one, so it is loaded first if need be.</summary>
    public override bool ShowBannerIfReady(BannerPosition position, BannerSize size = BannerSize.Normal) =>
        !HasRemoveAds && PreloadBanner(position, size) && base.ShowBannerIfReady(position, size);
}
