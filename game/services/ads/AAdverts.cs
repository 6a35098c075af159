namespace Game;

/// <summary>
/// An advert network. The components on the same object provide its adverts, one component for each kind of advert. Disabling a component
/// turns that kind of advert off.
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

    /// <summary>Returns the network's provider for one kind of advert, or null if there is none or it is disabled.</summary>
    public T? Find<T>() where T : class => Get<T>() is Component { Enabled: true } provider ? provider as T : null;
}
