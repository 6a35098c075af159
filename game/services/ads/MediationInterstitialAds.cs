namespace Game;

/// <summary>The interstitials of the advert network: adverts that appear without being asked for by the player.</summary>
public sealed class MediationInterstitialAds : Component, IInterstitialAds
{
    bool _loadingInterstitial;

    public bool AutoPreload { get; init; } = true;

    /// <summary>The delay before the first interstitial is loaded, in seconds.</summary>
    public int AutoPreloadDelay { get; init; } = 5;
    public bool TryLoadOnFailedShowRequest { get; init; } = true;
    public bool ReloadAfterShown { get; init; } = true;

    public Signal<bool> OnInterstitialLoadedChangeSignal { get; } = new();
    public Signal OnInterstitialClosedSignal { get; } = new();
    public Signal OnInterstitialFailedSignal { get; } = new();

    public void Initialize()
    {
        AdvertNetwork.InterstitialChanged += OnChanged;
        if (AutoPreload) this.InvokeAfterTime(Load, AutoPreloadDelay);
    }

    public bool IsLoaded() => AdvertNetwork.IsInterstitialAvailable;

    public void Load()
    {
        if (_loadingInterstitial || IsLoaded()) return;
        _loadingInterstitial = true;
        AdvertNetwork.LoadInterstitial();
    }

    public bool ShowIfReady()
    {
        if (IsLoaded())
        {
            AdvertNetwork.ShowInterstitial();
            return true;
        }
        if (TryLoadOnFailedShowRequest) Load();
        return false;
    }

    protected override void OnDestroyed() => AdvertNetwork.InterstitialChanged -= OnChanged;

    void OnChanged(AdvertEvent change)
    {
        if (change == AdvertEvent.AvailabilityChanged)
        {
            _loadingInterstitial = false;
            OnInterstitialLoadedChangeSignal.Dispatch(IsLoaded());
            // Tries again if the server had no advert. The network reports this after a delay, so there is a pause between the requests.
            Load();
        }
        else if (change == AdvertEvent.ShowFailed) OnInterstitialFailedSignal.Dispatch();
        else if (change == AdvertEvent.Closed)
        {
            OnInterstitialClosedSignal.Dispatch();
            if (ReloadAfterShown) Load();
        }
    }
}
