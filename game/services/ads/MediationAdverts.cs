namespace Game;

/// <summary>The network that the game takes its adverts from. Which kinds it has the components beside it tell.</summary>
public sealed class MediationAdverts : AAdverts
{
    /// <summary>By which the network knows the game.</summary>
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

    /// <param name="consent">Whether adverts may know the player by his number.</param>
    public static void SetConsent(bool consent) => AdvertNetwork.SetConsent(consent ? ConsentManager.PlayerNumber : null);
}

/// <summary>Begins with the adverts beside it, after they know what the player has agreed to.</summary>
public sealed class MediationInitializeWithConsent : Component
{
    protected override void OnCreated() => MediationAdverts.SetConsent(ConsentManager.PersonalizedAdsConsentReceived);
    protected override void OnStarted() => Get<MediationAdverts>()!.Initialize();
}
