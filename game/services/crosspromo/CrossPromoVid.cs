namespace Game;

public sealed record CrossPromoVidConfig
{
    /// <summary>Whether other games are promoted with videos. If not, a button promotes them instead.</summary>
    public bool Enabled { get; init; } = true;
    [Within(1)] public float ExposureSeconds { get; init; } = 60;
    [Within(0)] public float CooldownSeconds { get; init; } = 120;

    /// <summary>
    /// How long <see cref="TapsToInterruptProtected"/> applies to a new video, in seconds. Afterwards, <see cref="TapsToInterrupt"/>
    /// applies.
    /// </summary>
    [Within(0)] public float ProtectionSeconds { get; init; } = 7;

    /// <summary>
    /// After how many seconds without a click the player counts as inactive. Inactive players see promotional videos more often.
    /// </summary>
    [Within(0)] public float IdleTriggerDelayOnTapSeconds { get; init; } = 10;

    /// <summary>
    /// The time between two promotional videos for an active player, in seconds. For an inactive player,
    /// <see cref="IdleTriggerCooldownSeconds"/> applies instead.
    /// </summary>
    [Within(0)] public float TimedTriggerCooldownSeconds { get; init; } = 300;
    [Within(0)] public float IdleTriggerCooldownSeconds { get; init; } = 60;
    [Within(0)] public float TapValidDurationSeconds { get; init; } = 2;
    public int TapsToInterrupt { get; init; } = 1;

    /// <summary>
    /// The number of clicks that interrupt a video during its first <see cref="ProtectionSeconds"/>. Negative if clicks do not interrupt
    /// it.
    /// </summary>
    public int TapsToInterruptProtected { get; init; } = -1;
}

public static class CrossPromoVid
{
    static readonly RemoteConfigField<CrossPromoVidConfig> Settings = new("cross_promo_vid_config", new());

    public static CrossPromoVidConfig Config => Settings;
}

/// <summary>Promotes other games with videos. All controllers of this type promote the same game, which is stored in the save.</summary>
public abstract class ACrossPromoVidController : ACrossPromoRotation
{
    public required CrossPromoVidView View { get; init; }

    protected sealed override int PackageIndex
    {
        get => SaveData.AppData.CrossPromoVidPackageIndex;
        set => SaveData.AppData.CrossPromoVidPackageIndex = value;
    }

    protected sealed override DateTime ExposureStart
    {
        get => SaveData.AppData.CrossPromoVidExposureStart;
        set => SaveData.AppData.CrossPromoVidExposureStart = value;
    }

    protected sealed override (float Exposure, float Cooldown) Seconds => (CrossPromoVid.Config.ExposureSeconds, CrossPromoVid.Config.CooldownSeconds);

    protected static bool HasPackages => CrossPromoVid.Config.Enabled && Promotions is { CrossPromotionResourcePackages.Count: > 0 };

    protected sealed override bool CanShow(InjectedAdCrossPromotionResourcePackage package) => package.VideoUrl != "";

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscribe(View.SignalOnErrorOccurred, OnErrorOccurred);
    }

    protected virtual void OnErrorOccurred() => SkipPackage();
}

/// <summary>Shows promotional videos on the main screen while the player is inactive, and now and then even to an active player.</summary>
public sealed class CrossPromoVidController : ACrossPromoVidController
{
    readonly Queue<double> _taps = [];
    double _lastHide, _delayedUntil, _protectedUntil;

    static CrossPromoVidConfig Config => CrossPromoVid.Config;
    static double Now => Run.Clock.UnscaledNow;

    /// <summary>
    /// Whether the current video is in its first seconds, in which <see cref="CrossPromoVidConfig.TapsToInterruptProtected"/> applies.
    /// </summary>
    public bool IsProtected => Now <= _protectedUntil;

    /// <summary>Whether the last promotional video was so long ago that the next one is shown even if the player is active.</summary>
    public bool IsTimedTriggerReady => Now >= _lastHide + Config.TimedTriggerCooldownSeconds;

    /// <summary>
    /// Whether the player has been inactive long enough to show a promotional video, and the last video is not too recent.
    /// </summary>
    public bool IsIdleTriggerReady => Now >= _lastHide + Config.IdleTriggerCooldownSeconds && Now >= _delayedUntil;
    public bool IsReadyToShow => GameMode != null && (IsTimedTriggerReady || IsIdleTriggerReady) && !IsInterrupted;

    static bool IsInterrupted => AGame.Service<ISequencer>() is { IsPlaying: true };

    protected override void OnCreated()
    {
        base.OnCreated();
        _lastHide = Now;
    }

    protected override void OnGameModeWillUnlink() => StopShowingCrossPromo();

    protected override void OnFrame()
    {
        if (GameMode == null || !HasPackages) return;
        if (IsInterrupted) InterruptAndDelay();
        else if (Pointer.WentDown) OnTap();
        if (!IsShowingCrossPromo && IsReadyToShow) StartShowingCrossPromo();
        if (IsShowingCrossPromo && !UpdateRotation()) StopShowingCrossPromo();
    }

    public override void StopShowingCrossPromo()
    {
        if (IsShowingCrossPromo) _lastHide = Now;
        base.StopShowingCrossPromo();
    }

    /// <summary>Ends the current promotional video and delays the next one, because the player is busy.</summary>
    public void InterruptAndDelay()
    {
        _delayedUntil = Now + Config.IdleTriggerDelayOnTapSeconds;
        StopShowingCrossPromo();
    }

    public static int GetNumTapsToInterrupt(bool isActive, bool isProtected) =>
        !isActive ? 1 : isProtected ? Config.TapsToInterruptProtected : Config.TapsToInterrupt;

    /// <summary>
    /// Handles a click outside of the promotional video. Enough clicks in a short time end the video and delay the next one.
    /// </summary>
    public void OnTap()
    {
        int needed = GetNumTapsToInterrupt(View.IsActivated, IsProtected);
        if (needed < 0 || View.IsUnderPointer) return;
        while (_taps.TryPeek(out double first) && first < Now - Config.TapValidDurationSeconds) _taps.Dequeue();
        _taps.Enqueue(Now);
        if (_taps.Count >= needed) InterruptAndDelay();
    }

    public override void ShowPackage(InjectedAdCrossPromotionResourcePackage? package, bool isNew)
    {
        if (isNew) _protectedUntil = Now + Config.ProtectionSeconds;
        if (package == null) View.Deactivate();
        else View.ShowPackage(package, GetTriggerType(), isNew);
    }

    /// <summary>Returns the reason why a video is shown now, for the analytics.</summary>
    public string GetTriggerType() => IsIdleTriggerReady ? "idle" : IsTimedTriggerReady ? "timed" : "unknown";
}

/// <summary>Shows one promotional video each time the player opens the shop.</summary>
public sealed class ShopCrossPromoVidController : ACrossPromoVidController
{
    protected override void OnGameModeLinked()
    {
        StartShowingCrossPromo();
        if (HasPackages) UpdateRotation();
    }

    protected override void OnGameModeWillUnlink() => StopShowingCrossPromo();

    protected override void OnErrorOccurred()
    {
        base.OnErrorOccurred();
        UpdateRotation();
    }

    public override void ShowPackage(InjectedAdCrossPromotionResourcePackage? package, bool isNew)
    {
        if (package == null) View.Deactivate();
        else View.ShowPackage(package, "shop", showUp: false);
    }
}

/// <summary>
/// A billboard that plays the video of a promoted game and shows the reward for downloading it. A click opens the web page of the promoted
/// game.
/// </summary>
public sealed class CrossPromoVidView : Component
{
    const float ShowUpSeconds = 0.35f;

    InjectedAdCrossPromotionResourcePackage? _package;
    string _triggerType = "";

    /// <summary>
    /// The billboard itself. Must be a child object, because this component hides it. Its pivot must be at the lower edge, from which the
    /// billboard unfolds.
    /// </summary>
    public required Button Button { get; init; }
    public required FileImage Player { get; init; }
    public required Label GameTitle { get; init; }
    public required Label Tagline { get; init; }
    public required CurrencyDisplay RewardDisplay { get; init; }

    public bool IsActivated => _package != null;
    public bool IsUnderPointer => Button.Object.Active && Pointer.IsOver(Button.Object);

    /// <summary>Dispatched with true when the billboard with the promotional video appears, and with false when it disappears.</summary>
    public Signal<bool> SignalOnShown { get; } = new();

    /// <summary>Dispatched when a promotional video could not be loaded.</summary>
    public Signal SignalOnErrorOccurred { get; } = new();

    protected override void OnCreated()
    {
        GameTitle.IsLiteral = Tagline.IsLiteral = true;
        Button.Clicked += OnClick;
        Button.Object.Active = false;
    }

    /// <summary>Shows a promoted game on the billboard as soon as its video is loaded.</summary>
    /// <param name="showUp">Whether the billboard unfolds with an animation.</param>
    public void ShowPackage(InjectedAdCrossPromotionResourcePackage package, string triggerType, bool showUp)
    {
        _package = package;
        _triggerType = triggerType;
        AGame.Service<CrossPromotionManager>()!.GetPicture(package.VideoUrl, file =>
        {
            if (this != null && _package == package) Player.Show(file ?? [], isVideo => Appear(package, isVideo, showUp));
        });
    }

    void Appear(InjectedAdCrossPromotionResourcePackage package, bool isVideo, bool showUp)
    {
        if (_package != package) return;
        if (!isVideo)
        {
            Deactivate();
            SignalOnErrorOccurred.Dispatch();
            return;
        }
        (GameTitle.Text, Tagline.Text) = (package.Name, package.Tagline);
        RewardDisplay.Object.Active = CrossPromotionManager.IsRewarded(package);
        RewardDisplay.SetCurrency(package.Reward);
        var board = Button.Object;
        board.Active = true;
        Tweens.Kill(this);
        board.LocalScale = new(1);
        if (showUp) Tween.To(static () => 0, height => board.LocalScale = new(1, height, 1), 1, ShowUpSeconds).WithTarget(this).WithEase(Eases.OutBack);
        SignalOnShown.Dispatch(true);
        UnitorGame.EventAggregator?.Trigger(new EventCrossPromoVidShow(package.ID, package.VideoId, package.TaglineId, _triggerType, package.GemsReward));
    }

    public void Deactivate()
    {
        if (_package == null) return;
        _package = null;
        Button.Object.Active = false;
        Player.Clear();
        SignalOnShown.Dispatch(false);
    }

    void OnClick()
    {
        if (_package is not { } package) return;
        var click = new EventCrossPromoVidClick(package.ID, package.VideoId, package.TaglineId, _triggerType, package.GemsReward);
        UnitorGame.EventAggregator?.Trigger(click);
        AGame.Service<CrossPromotionManager>()!.Download(
            package, "VideoCP", "VideoAd", $"Video_CP;{CrossPromotionManager.OwnID};{package.VideoId};{package.TaglineId}", click);
        Deactivate();
    }
}
