namespace Game;

public enum InterstitialTriggerType { None, OnLastWindowClosing, OnVisibleCountdown }

public sealed record InterstitialConfig
{
    [Within(0)] public float CooldownOnGameLoaded { get; init; } = 1;

    /// <summary>The cooldown after an interstitial, in seconds. Less than 5 would leave the player no time to play.</summary>
    [Within(5)] public float CooldownAfterInter { get; init; } = 60;
    [Within(0)] public float CooldownAfterRew { get; init; } = 90;
    [Within(0)] public float CooldownAfterGemsSpent { get; init; } = 5;
    public InterstitialTriggerType TriggerType { get; init; } = InterstitialTriggerType.OnVisibleCountdown;

    /// <summary>The number of times that the window with offline earnings must have been opened before the first interstitial.</summary>
    public int MinSessionIndex { get; init; } = 1;
    public int MinUnitLevel { get; init; }
}

/// <summary>
/// Shows interstitials after a cooldown, and when the player takes offline earnings without multiplying them. Interstitials, watched videos
/// and spent diamonds extend the cooldown. Players who have bought the removal of adverts see no interstitials.
/// </summary>
public sealed class InterstitialDisplayManager : AServiceManager<InterstitialDisplayManager>
{
    const double TickInterval = 0.2;

    static readonly RemoteConfigField<InterstitialConfig> Settings = new("interstitial_config", new());

    double _nextUpdate;
    bool _isPausedByVideo, _isPausedByWindow;

    public static InterstitialConfig Config => Settings;

    public CooldownTimer Cooldown { get; } = new();

    /// <summary>Whether interstitials are being scheduled.</summary>
    public bool IsInitialized { get; private set; }
    public bool IsShowingInterstitial
    {
        get;
        private set
        {
            if (field == value) return;
            field = value;
            OnInterstitialPlayingChangeSignal.Dispatch(value);
        }
    }

    /// <summary>The seconds until the next interstitial may appear, rounded up, or -1 if no countdown is running.</summary>
    public int Countdown
    {
        get;
        private set
        {
            if (field == value) return;
            field = value;
            OnRemainingCooldownSecondsChanged.Dispatch(value);
        }
    } = -1;

    public Signal<int> OnRemainingCooldownSecondsChanged { get; } = new();

    /// <summary>Dispatched with true when an interstitial is shown, and with false when it has closed or failed.</summary>
    public Signal<bool> OnInterstitialPlayingChangeSignal { get; } = new();

    public static bool HasRemoveAds => Ads.HasRemoveAds;

    static IAds Ads => AGame.Service<IAds>()!;

    /// <summary>Whether the player has played long enough to see interstitials and has not bought the removal of adverts.</summary>
    public static bool IsUserEligible => !HasRemoveAds && SaveData.IsLoaded && GameModeSaveData.Main.IsLoaded
        && SaveData.AppData.NumTimesOfflineEarningsPresented >= Config.MinSessionIndex
        && GameModeSaveData.Main.Economy.LifetimeLastUnitLevelDiscovered >= Config.MinUnitLevel;

    /// <summary>Whether an interstitial is loaded and this player is allowed to see it, regardless of the cooldown.</summary>
    public static bool CanShowInterstitial => IsUserEligible && Ads.IsInterstitialReady;

    /// <summary>Extends the cooldown of interstitials to at least this many seconds, so that none disturbs an important moment.</summary>
    public static void Postpone(double seconds = 30) =>
        AGame.Service<InterstitialDisplayManager>()?.Cooldown.SetUnlessAlreadyLonger(seconds);

    protected override void OnStarted() => GameMode.DoWhenLoaded(() =>
    {
        if (!HasRemoveAds) Initialize();
    });

    protected override void OnDestroyed()
    {
        if (IsInitialized) Terminate();
        base.OnDestroyed();
    }

    /// <summary>Starts to schedule interstitials.</summary>
    public void Initialize()
    {
        if (IsInitialized) return;
        using (BeginSubscriptions(Until.Released))
        {
            Subscribe(Ads.OnRewardedVideoPlayingChangeSignal, OnRewardedVideoPlayingChanged);
            Subscribe(Ads.OnRewardedVideoResultSignal, OnRewardedVideoResult);
            Subscribe(Ads.OnInterstitialClosedSignal, OnInterstitialClosed);
            Subscribe(Ads.OnInterstitialFailedSignal, OnInterstitialFailed);
            Subscribe(Currency.Instance!.SignalOnCurrencyChange, OnCurrencyChanged);
            Subscribe(UnitorGame.WindowMgr!.OnWindowEventSignal, OnWindowEvent);
            Subscribe(Event.Of<EventOfflineEarningsDeclined>(), OnOfflineEarningsDeclined);
            Subscribe(Event.Of<EventAdsRemoved>(), OnAdsRemoved);
        }
        Cooldown.SetUnlessAlreadyLonger(Config.CooldownOnGameLoaded);
        IsInitialized = true;
    }

    public void Terminate()
    {
        IsInitialized = false;
        EndSubscriptions(Until.Released);
        Cooldown.Cancel();
        Countdown = -1;
    }

    protected override void OnFrame()
    {
        if (!IsInitialized || Config.TriggerType != InterstitialTriggerType.OnVisibleCountdown || Run.Clock.UnscaledNow < _nextUpdate) return;
        _nextUpdate = Run.Clock.UnscaledNow + TickInterval;
        Countdown = Cooldown.GetSecondsRemaining() is { } seconds ? (int)Math.Ceiling(seconds) : -1;
        ShowInterstitialIfReady(nameof(InterstitialTriggerType.OnVisibleCountdown));
    }

    /// <summary>Shows an interstitial if the cooldown is over and the player can be interrupted.</summary>
    public void ShowInterstitialIfReady(string source)
    {
        if (IsInitialized && Cooldown.IsExpired && IsUserEligible && Interruptions.IsPlayerFree) ShowInterstitial(source);
    }

    /// <summary>Shows an interstitial if one is loaded, without waiting for the end of the cooldown.</summary>
    public void ShowInterstitial(string source)
    {
        if (IsShowingInterstitial || !Ads.ShowInterstitialIfReady(source)) return;
        IsShowingInterstitial = true;
        Interruptions.Begin("advert", maxPause: Config.CooldownAfterInter);
        UnitorGame.EventAggregator!.Trigger(new EventInterstitialShown(source));
        Cooldown.SetUnlessAlreadyLonger(Config.CooldownAfterInter);
    }

    void OnInterstitialClosed()
    {
        IsShowingInterstitial = false;
        Cooldown.SetUnlessAlreadyLonger(Config.CooldownAfterInter);
    }

    void OnInterstitialFailed() => IsShowingInterstitial = false;

    void OnRewardedVideoPlayingChanged(bool playing) => PauseCooldown(ref _isPausedByVideo, playing);

    void OnRewardedVideoResult(string placementID, bool finished)
    {
        if (finished) Cooldown.SetUnlessAlreadyLonger(Config.CooldownAfterRew);
    }

    void OnCurrencyChanged(CurrencyID id, double amount, double change, System.Numerics.Vector3 position)
    {
        if (id == CurrencyID.Diamonds && change < 0) Cooldown.SetUnlessAlreadyLonger(Config.CooldownAfterGemsSpent);
    }

    void OnWindowEvent(WindowEventType kind, WindowDetail? window)
    {
        if (UnitorGame.WindowMgr is not { OpenedWindows: var windows }) return; // there is no window manager while the game shuts down
        if (Config.TriggerType == InterstitialTriggerType.OnVisibleCountdown)
        {
            PauseCooldown(ref _isPausedByWindow, windows.Any(static open => open is
            {
                State: not WindowState.Closing, WindowController: WindowControllerExtended { SuppressInterstitialsWhileOpen: true },
            }));
        }
        else if (Config.TriggerType == InterstitialTriggerType.OnLastWindowClosing && kind == WindowEventType.Closing && windows.Count <= 1
            && window?.WindowController is not WindowControllerExtended { SuppressInterstitialsOnClose: true })
            ShowInterstitialIfReady(nameof(InterstitialTriggerType.OnLastWindowClosing));
    }

    /// <summary>
    /// Pauses or resumes the cooldown. Does nothing if <paramref name="isPaused"/> already equals <paramref name="pause"/>, because each
    /// pause must be resumed exactly once.
    /// </summary>
    void PauseCooldown(ref bool isPaused, bool pause)
    {
        if (isPaused == pause) return;
        isPaused = pause;
        Cooldown.SetPaused(pause);
    }

    void OnOfflineEarningsDeclined(EventOfflineEarningsDeclined e) => ShowInterstitial("OfflineEarningsDeclined");

    /// <summary>
    /// Stops scheduling interstitials. If one is open, waits until it has closed, because its end would otherwise not be noticed.
    /// </summary>
    void OnAdsRemoved(EventAdsRemoved e) => this.InvokeWhen(() => !IsShowingInterstitial, Terminate);
}
