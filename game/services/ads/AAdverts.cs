namespace Game;

/// <summary>
/// One advert network. Its providers are components of the same object; one that is switched off takes its kind of advert away.
/// </summary>
public abstract class AAdverts : Component
{
    public bool SetKeepAcrossScenes { get; init; } = true;

    public IBannerAds? Banner => Find<IBannerAds>();
    public IInterstitialAds? Interstitial => Find<IInterstitialAds>();
    public IPopupAds? Popup => Find<IPopupAds>();
    public IRewardedVideoAds? RewardedVideo => Find<IRewardedVideoAds>();
    public IOfferWallAds? OfferWall => Find<IOfferWallAds>();

    protected override void OnCreated()
    {
        if (SetKeepAcrossScenes) Scenes.KeepAcrossScenes(Object);
    }

    /// <summary>What it has of a kind, as long as that is switched on.</summary>
    public T? Find<T>() where T : class => Get<T>() is Component { Enabled: true } provider ? provider as T : null;
}
