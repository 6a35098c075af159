namespace Game;

/// <summary>
/// The network from which the game takes its adverts. Each kind of advert that is used has a component on the same object.
/// </summary>
public sealed class MediationAdverts : AAdverts
{
    /// <summary>The name by which the advert network identifies the game.</summary>
    public required string AppID { get; init; }
    public bool InitializeOnStart { get; init; }
    public bool Initialized { get; private set; }

    protected override void OnStarted()
    {
        if (InitializeOnStart) Initialize();
    }

    public void Initialize()
    {
        if (Initialized) return;
        Initialized = true;
        AdvertNetwork.ApplicationKey = AppID;
        Get<MediationRewardedVideoAds>()?.Initialize();
        Get<MediationInterstitialAds>()?.Initialize();
        Get<MediationOfferWallAds>()?.Initialize();
    }

    /// <param name="consent">Whether the network may use the player number to personalize adverts.</param>
    public static void SetConsent(bool consent) => AdvertNetwork.SetConsent(consent ? ConsentManager.PlayerNumber : null);
}

/// <summary>
/// Initializes the <see cref="MediationAdverts"/> on the same object, after telling the advert network whether the player agrees to
/// personalized adverts.
/// </summary>
public sealed class MediationInitializeWithConsent : Component
{
    protected override void OnCreated() => MediationAdverts.SetConsent(ConsentManager.PersonalizedAdsConsentReceived);
    protected override void OnStarted() => Get<MediationAdverts>()!.Initialize();
}
