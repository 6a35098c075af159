namespace Game.Services.Ads;

/// <summary>The network that the game takes its adverts from.</summary>
public sealed class MediationAdverts : AAdverts
{
    /// <summary>By which the network knows the game.</summary>
    public required string AppID { private get; init; }
    public bool InitializeOnStart { private get; init; }
    public bool Initialized { get; private set; }

    protected override void OnStarted()
    {
        if (InitializeOnStart) Initialize();
    }

    public void Initialize()
    {
        Get<MediationRewardedVideoAds>()?.Initialize(AppID);
        Initialized = true;
    }
}
