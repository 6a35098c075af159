namespace Game;

public sealed record CrossPromoVidConfig
{
    /// <summary>Else there is a button instead.</summary>
    public bool Enabled { get; init; } = true;
    [Within(1)] public float ExposureSeconds { get; init; } = 60;
    [Within(0)] public float CooldownSeconds { get; init; } = 120;

    /// <summary>At first, other taps interrupt a clip.</summary>
    [Within(0)] public float ProtectionSeconds { get; init; } = 7;

    /// <summary>A player who does something is left in peace for so long.</summary>
    [Within(0)] public float IdleTriggerDelayOnTapSeconds { get; init; } = 10;

    /// <summary>After so long a clip comes also to a player who is busy.</summary>
    [Within(0)] public float TimedTriggerCooldownSeconds { get; init; } = 300;
    [Within(0)] public float IdleTriggerCooldownSeconds { get; init; } = 60;
    [Within(0)] public float TapValidDurationSeconds { get; init; } = 2;
    public int TapsToInterrupt { get; init; } = 1;

    /// <summary>Below 0 no tap counts.</summary>
    public int TapsToInterruptProtected { get; init; } = -1;
}

public static class CrossPromoVid
{
    static readonly RemoteConfigField<CrossPromoVidConfig> Settings = new("cross_promo_vid_config", new());

    public static CrossPromoVidConfig Config => Settings;
}

/// <summary>Titles that have a clip. The island and the shop share whose turn it is.</summary>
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

    protected static bool HasTitles => CrossPromoVid.Config.Enabled && Titles is { CrossPromotionResourcePackages.Count: > 0 };

    protected sealed override bool CanShow(InjectedAdCrossPromotionResourcePackage package) => package.VideoUrl != "";

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscribe(View.SignalOnErrorOccurred, OnErrorOccurred);
    }

    protected virtual void OnErrorOccurred() => PassOn();
}

/// <summary>Clips beside the road, for a player who is not doing anything, and now and then for one who is.</summary>
public sealed class CrossPromoVidController : ACrossPromoVidController
{
    readonly Queue<double> _taps = [];
    double _lastHide, _delayedUntil, _protectedUntil;

    static CrossPromoVidConfig Config => CrossPromoVid.Config;
    static double Now => Run.Clock.UnscaledNow;

    /// <summary>A new clip is not interrupted as easily.</summary>
    public bool IsProtected => Now <= _protectedUntil;

    /// <summary>There was none for long enough, whatever the player does.</summary>
    public bool IsTimedTriggerReady => Now >= _lastHide + Config.TimedTriggerCooldownSeconds;

    /// <summary>The player does nothing.</summary>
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
        if (GameMode == null || !HasTitles) return;
        if (IsInterrupted) InterruptAndDelay();
        else if (Pointer.WentDown) OnTap();
        if (!IsShowingCrossPromo && IsReadyToShow) StartShowingCrossPromo();
        if (IsShowingCrossPromo && !Step()) StopShowingCrossPromo();
    }

    public override void StopShowingCrossPromo()
    {
        if (IsShowingCrossPromo) _lastHide = Now;
        base.StopShowingCrossPromo();
    }

    /// <summary>The player has something better to do.</summary>
    public void InterruptAndDelay()
    {
        _delayedUntil = Now + Config.IdleTriggerDelayOnTapSeconds;
        StopShowingCrossPromo();
    }

    public static int GetNumTapsToInterrupt(bool isActive, bool isProtected) =>
        !isActive ? 1 : isProtected ? Config.TapsToInterruptProtected : Config.TapsToInterrupt;

    /// <summary>Enough of them in a short time count as something that the player does.</summary>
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

    /// <summary>Why a clip comes just now.</summary>
    public string GetTriggerType() => IsIdleTriggerReady ? "idle" : IsTimedTriggerReady ? "timed" : "unknown";
}

/// <summary>One clip for each visit.</summary>
public sealed class ShopCrossPromoVidController : ACrossPromoVidController
{
    protected override void OnGameModeLinked()
    {
        StartShowingCrossPromo();
        if (HasTitles) Step();
    }

    protected override void OnGameModeWillUnlink() => StopShowingCrossPromo();

    protected override void OnErrorOccurred()
    {
        base.OnErrorOccurred();
        Step();
    }

    public override void ShowPackage(InjectedAdCrossPromotionResourcePackage? package, bool isNew)
    {
        if (package == null) View.Deactivate();
        else View.ShowPackage(package, "shop", showUp: false);
    }
}

/// <summary>The board on which a clip plays, with what the player gets for the title. A click leads to it.</summary>
public sealed class CrossPromoVidView : Component
{
    const float ShowUpSeconds = 0.35f;

    InjectedAdCrossPromotionResourcePackage? _package;
    string _triggerType = "";

    /// <summary>Stands below this component, on its lower edge.</summary>
    public required Button Button { get; init; }
    public required FileImage Player { get; init; }
    public required Label GameTitle { get; init; }
    public required Label Tagline { get; init; }
    public required CurrencyDisplay RewardDisplay { get; init; }

    public bool IsActivated => _package != null;
    public bool IsUnderPointer => Button.Object.Active && Pointer.IsOver(Button.Object);

    /// <summary>The board has appeared, or gone.</summary>
    public Signal<bool> SignalOnShown { get; } = new();

    /// <summary>The clip could not be fetched or played, and the board is gone.</summary>
    public Signal SignalOnErrorOccurred { get; } = new();

    protected override void OnCreated()
    {
        GameTitle.IsLiteral = Tagline.IsLiteral = true;
        Button.Clicked += OnClick;
        Button.Object.Active = false;
    }

    /// <summary>As soon as its clip is there.</summary>
    /// <param name="showUp">It folds up.</param>
    public void ShowPackage(InjectedAdCrossPromotionResourcePackage package, string triggerType, bool showUp)
    {
        (_package, _triggerType) = (package, triggerType);
        AGame.Service<CrossPromotionManager>()!.GetPicture(package.VideoUrl, file =>
        {
            if (this != null && _package == package) Player.Show(file ?? [], isClip => Appear(package, isClip, showUp));
        });
    }

    void Appear(InjectedAdCrossPromotionResourcePackage package, bool isClip, bool showUp)
    {
        if (_package != package) return;
        if (!isClip)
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
