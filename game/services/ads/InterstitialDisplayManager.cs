namespace Game;

public enum InterstitialTriggerType { None, OnLastWindowClosing, OnVisibleCountdown }

public sealed record InterstitialConfig
{
    [Within(0)] public float CooldownOnGameLoaded { get; init; } = 1;

    /// <summary>Less would leave no time to play.</summary>
    [Within(5)] public float CooldownAfterInter { get; init; } = 60;
    [Within(0)] public float CooldownAfterRew { get; init; } = 90;
    [Within(0)] public float CooldownAfterGemsSpent { get; init; } = 5;
    public InterstitialTriggerType TriggerType { get; init; } = InterstitialTriggerType.OnVisibleCountdown;

    /// <summary>How often the player must have been welcomed back.</summary>
    public int MinSessionIndex { get; init; } = 1;
    public int MinUnitLevel { get; init; }
}

/// <summary>
/// Decides when an advert may come by itself: after a pause that every advert, every watched video and every spent diamond makes longer,
/// and never to a player who has bought adverts away.
/// </summary>
public sealed class InterstitialDisplayManager : AServiceManager<InterstitialDisplayManager>
{
    const double TickInterval = 0.2;

    static readonly RemoteConfigField<InterstitialConfig> Settings = new("interstitial_config", new());

    double _nextLook;
    bool _isHeldByVideo, _isHeldByWindow;

    public static InterstitialConfig Config => Settings;

    public CooldownTimer Cooldown { get; } = new();

    /// <summary>The rules are at work.</summary>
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

    /// <summary>Whole seconds that are left, or -1 when none are counted.</summary>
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

    /// <summary>An advert has come by itself, or is gone.</summary>
    public Signal<bool> OnInterstitialPlayingChangeSignal { get; } = new();

    public static bool HasRemoveAds => Ads.HasRemoveAds;

    static IAds Ads => AGame.Service<IAds>()!;

    /// <summary>The player knows the game well enough.</summary>
    public static bool IsUserEligible => !HasRemoveAds && SaveData.IsLoaded && GameModeSaveData.Main.IsLoaded
        && SaveData.AppData.NumTimesOfflineEarningsPresented >= Config.MinSessionIndex
        && GameModeSaveData.Main.Economy.LifetimeLastUnitLevelDiscovered >= Config.MinUnitLevel;

    /// <summary>There is one for him, whenever its time comes.</summary>
    public static bool CanShowInterstitial => IsUserEligible && Ads.IsInterstitialReady;

    /// <summary>For moments that belong to the game.</summary>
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

    /// <summary>The rules apply from now on.</summary>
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
        if (!IsInitialized || Config.TriggerType != InterstitialTriggerType.OnVisibleCountdown || Run.Clock.UnscaledNow < _nextLook) return;
        _nextLook = Run.Clock.UnscaledNow + TickInterval;
        Countdown = Cooldown.GetSecondsRemaining() is { } seconds ? (int)Math.Ceiling(seconds) : -1;
        ShowInterstitialIfReady(nameof(InterstitialTriggerType.OnVisibleCountdown));
    }

    /// <summary>Asks for one if its time has come.</summary>
    public void ShowInterstitialIfReady(string source)
    {
        if (IsInitialized && Cooldown.IsExpired && IsUserEligible && Interruptions.IsPlayerFree) ShowInterstitial(source);
    }

    /// <summary>Asks for one at once.</summary>
    public void ShowInterstitial(string source)
    {
        if (IsShowingInterstitial || !Ads.ShowInterstitialIfReady(source)) return;
        IsShowingInterstitial = true;
        Interruptions.Begin("advert");
        UnitorGame.EventAggregator!.Trigger(new EventInterstitialShown(source));
        Cooldown.SetUnlessAlreadyLonger(Config.CooldownAfterInter);
    }

    void OnInterstitialClosed()
    {
        IsShowingInterstitial = false;
        Cooldown.SetUnlessAlreadyLonger(Config.CooldownAfterInter);
    }

    void OnInterstitialFailed() => IsShowingInterstitial = false;

    void OnRewardedVideoPlayingChanged(bool playing) => Hold(ref _isHeldByVideo, playing);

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
        if (UnitorGame.WindowMgr is not { OpenedWindows: var windows }) return; // the game ends
        if (Config.TriggerType == InterstitialTriggerType.OnVisibleCountdown)
        {
            Hold(ref _isHeldByWindow, windows.Any(static open => open is
            {
                State: not WindowState.Closing, WindowController: WindowControllerExtended { SuppressInterstitialsWhileOpen: true },
            }));
        }
        else if (Config.TriggerType == InterstitialTriggerType.OnLastWindowClosing && kind == WindowEventType.Closing && windows.Count <= 1
            && window?.WindowController is not WindowControllerExtended { SuppressInterstitialsOnClose: true })
            ShowInterstitialIfReady(nameof(InterstitialTriggerType.OnLastWindowClosing));
    }

    /// <summary>Whoever holds the pause lets go of it once.</summary>
    void Hold(ref bool isHeld, bool holds)
    {
        if (isHeld == holds) return;
        isHeld = holds;
        Cooldown.SetPaused(holds);
    }

    void OnOfflineEarningsDeclined(EventOfflineEarningsDeclined e) => ShowInterstitial("OfflineEarningsDeclined");

    /// <summary>The last one may still be on, and its end has to be heard.</summary>
    void OnAdsRemoved(EventAdsRemoved e) => this.InvokeWhen(() => !IsShowingInterstitial, Terminate);
}
