namespace Game;

/// <summary>Takes all adverts from one network.</summary>
public class SingleAdsManager : PriorityAdsManager
{
    public AAdverts? Adverts
    {
        get => AdvertsWithOfferWall;
        init => (AdvertsWithOfferWall, FirstPriority) = (value, value == null ? [] : [value]);
    }
}
