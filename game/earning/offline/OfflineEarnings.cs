namespace Game;

/// <summary>Pays what units earned while the player was away: a little at once, more through a window that offers a multiple.</summary>
public sealed class OfflineEarnings : AGameModeBehaviour
{
    const double MinOffer = 100, SecondsBeforeFlight = 0.3, LastSecondsOfEvent = 60;
    const string Topic = "return";

    static readonly RemoteConfigField<OfflineEarningsSettings> Settings = new("offline_earnings_settings", OfflineEarningsSettings.BuiltIn);

    /// <param name="Away">In which times it was earned, in seconds.</param>
    sealed record Payment(CurrencyAmount Amount, OfflineEarningsSO Save, double[] Away);

    bool _isAway;

    public static float BaseMultiplier => Settings.Value.BaseMultiplier;
    public static int VideoMultiplier => Settings.Value.VideoMultiplier;
    public static int DiamondMultiplier => Settings.Value.DiamondMultiplier;
    public static int DiamondCost => Settings.Value.DiamondCost;
    public static bool UseFailsafe => Settings.Value.UseFailsafe;
    public static bool AllowInterstitialOnClose => Settings.Value.AllowInterstitialOnClose;
    public static double LimitSeconds => Settings.Value.LimitSeconds;
    public static bool IsLimitActive => LimitSeconds < double.MaxValue;

    /// <summary>The player was away long enough for the window.</summary>
    public static bool IsEligible =>
        GameMode.Current is { SaveData: { IsLoaded: true } save } mode && TimerManager.Instance?.Tm is { } timers
        && save.Earnings.GetTimesAway(timers.GetCurrentDateTime()).Sum() >= mode.Economy.OfflineEarningsRewardThreshold;

    /// <summary>The amount, when it is in the wallet.</summary>
    public Signal<double> OnOfflineEarningsClaimed { get; } = new();

    protected override void Initialize()
    {
        ComputeOfflineEarnings();
        Subscribe(GameMode.EarningArea.OnFinishReached, OnLapPaid);
        Subscribe(GameMode.EarningArea.OnEarningsPerSecondChanged, NoteTime);
    }

    protected override void ResetState()
    {
        if (IsInitialized) SaveTimeForOfflineEarnings(); // else the time that has passed is still to be paid
    }

    void OnLapPaid(double amount) => NoteTime();

    /// <summary>
    /// A game that crashes does not hear that it ends. What was earned until then must not be paid once more, so this goes to disk together
    /// with the wallet.
    /// </summary>
    void NoteTime()
    {
        if (_isAway) return; // a boost that ended meanwhile changes the rate before the time is paid
        StampTime();
        GameMode.SaveData.Earnings.SetDirty(DirtyFlag.WithinOneSecond);
    }

    protected override void OnPause(bool paused)
    {
        if (!IsInitialized) return;
        if (paused) SaveTimeForOfflineEarnings();
        else ComputeOfflineEarnings();
        _isAway = paused;
    }

    /// <summary>The pause before has noted when the player left. But nobody leaves in the future: his clock was set back since.</summary>
    protected override void OnQuit()
    {
        if (IsInitialized && GameMode.SaveData.Earnings.StartOffline > TimerManager.Instance?.Tm.GetCurrentDateTime()) SaveTimeForOfflineEarnings();
    }

    /// <summary>The player leaves now.</summary>
    public void SaveTimeForOfflineEarnings()
    {
        StampTime();
        GameMode.SaveData.Earnings.SetDirty(DirtyFlag.OnEndOfFrame);
    }

    void StampTime()
    {
        if (TimerManager.Instance?.Tm is { } timers) GameMode.SaveData.Earnings.StartOffline = timers.GetCurrentDateTime();
    }

    /// <summary>Nothing is earned before the first leave, nor by a clock that was set back.</summary>
    void ComputeOfflineEarnings()
    {
        if (TimerManager.Instance?.Tm is not { } timers) return;
        if (IsEligible) Interruptions.Begin(Topic); // an event that has opened meanwhile tells of itself later
        timers.RefreshAll();
        double[] away = GameMode.SaveData.Earnings.GetTimesAway(timers.GetCurrentDateTime());
        GameMode.UnitBoxManager.MakeUpLostTime(away[^1]);
        if (away.Sum() > 0) Reward(away);
        SaveTimeForOfflineEarnings();
    }

    /// <summary>Without a limit, no time brings less than a shorter one.</summary>
    void Reward(double[] away)
    {
        int threshold = GameMode.Economy.OfflineEarningsRewardThreshold;
        double seconds = away.Sum();
        double[] amounts = seconds >= threshold ? [.. away.Select(time => Evaluate(GameMode, time))] : [];
        double amount = amounts.Sum(), rate = GameMode.EarningArea.GetEarningsPerSec(includeMultipliers: true);
        if (amount <= MinOffer || IsLessonOn) PayAtOnce(Money(seconds * rate));
        else if (IsEventOver) PayAtOnce(Money(amount));
        else Offer(IsLimitActive ? amount : amounts.Zip(away, (earned, time) => Math.Max(earned, Math.Min(time, threshold) * rate)).Sum(), away);
    }

    /// <summary>Or as good as over. Its money is about to go, so nobody shall pay for more of it.</summary>
    bool IsEventOver =>
        EventManager.Instance is { } events && GameMode.Definition.GameModePrefix is var id
        && (events.Data.FinishedEventID == id || events.CurrentEventID == id && events.GetSecondsRemaining() < LastSecondsOfEvent);

    /// <summary>Or about to begin: nothing comes between the player and his first minutes.</summary>
    static bool IsLessonOn => AGame.Service<ITutorialsManager>() is { IsTutorialActive: true } or { IsIntroTutorialReady: true };

    static void PayAtOnce(CurrencyAmount amount) => Currency.Instance?.AddCurrency(amount, Currency.NoFlyIn, save: true);

    CurrencyAmount Money(double amount) => new(GameMode.PrimaryCurrency, amount);

    /// <summary>What a time away brings. When nobody earns, it sends the best unit out.</summary>
    public static double Evaluate(GameMode mode, double totalSeconds)
    {
        double rate = mode.EarningArea.GetEarningsPerSec(includeMultipliers: false);
        if (rate <= 0)
        {
            UnitorGame.EventAggregator?.Trigger(new EventOfflineEarningsFailsafeTrigger());
            if (UseFailsafe && !IsLessonOn) SendBestUnitOut(mode);
            rate = mode.EarningArea.GetEarningsPerSec(includeMultipliers: false);
        }
        double seconds = IsLimitActive
            ? Math.Min(totalSeconds, LimitSeconds)
            : mode.Economy.GetOfflineEarningsSimulatedSecondsLegacy(totalSeconds) * BaseMultiplier;
        return rate * seconds * GetOfflineEarningsMultiplier(mode);
    }

    /// <summary>How much more upgrades make of the earnings.</summary>
    public static double GetOfflineEarningsMultiplier(GameMode mode)
    {
        var economy = mode.Economy;
        bool isBought = economy.WorkshopEarningsUpgrade >= 1;
        double upgrade = isBought ? economy.GetShopUpgradeValueAtCurrentLevel(UpgradeType.OfflineEarningsMultiplier) : 0;
        return 1 + upgrade + Math.Max(0, economy.PrestigeOfflineEarningsMaxHourlyBonusUpgrade);
    }

    static void SendBestUnitOut(GameMode mode)
    {
        SlotUnitController? best = null;
        foreach (var slot in mode.SlotManager.Slots)
            if (slot.Content.OrNull() is SlotUnitController unit && unit.Level > (best?.Level ?? 0)) best = unit;
        if (best != null) best.IsEarning = true;
    }

    void Offer(double amount, double[] away)
    {
        var payment = new Payment(Money(amount), GameMode.SaveData.Earnings, away);
        payment.Save.KeepUntilPaid(payment.Away);
        UnitorGame.WindowExt?.EnqueuePopUp(() =>
        {
            if (!IsEventOver)
            {
                Ask(payment);
                return;
            }
            PayAtOnce(payment.Amount); // it has ended behind other windows
            payment.Save.OnPaid(payment.Away);
        });
    }

    void Ask(Payment payment)
    {
        SaveData.AppData.NumTimesOfflineEarningsPresented++;
        var context = new OfflineEarningsContext(payment.Amount, GameMode, payment.Away.Sum(), LimitSeconds, AllowInterstitialOnClose);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.OfflineEarnings, context, onOpenedCallback: window =>
        {
            UnitorGame.EventAggregator?.Trigger(new EventOfflineEarningsShown());
            window.OnClosed += static _ => Interruptions.Begin(Topic);
            window.OnAnswer<OfflineEarningsResult?>(result => Claim(payment, result ?? OfflineEarningsResult.ClaimedBaseValue, window));
        });
    }

    void Claim(Payment offered, OfflineEarningsResult result, WindowDetail window)
    {
        (int factor, bool? adWatched) = result switch
        {
            OfflineEarningsResult.DoubledForVideo => (VideoMultiplier, true),
            OfflineEarningsResult.TutorialClaim => (VideoMultiplier, null),
            OfflineEarningsResult.TripledForDiamonds => (DiamondMultiplier, false),
            OfflineEarningsResult.ClaimedBaseValue => (1, (bool?)false),
        };
        var amount = factor * offered.Amount;
        var won = Currency.Instance!.AddUnseen(amount);
        offered.Save.OnPaid(offered.Away);
        OnOfflineEarningsClaimed.Dispatch(amount.Value);
        UnitorGame.EventAggregator?.Trigger(new EventOfflineEarningsClaimed(adWatched, factor, offered.Away.Sum()));
        window.OnClosed += _ =>
        {
            if (result is OfflineEarningsResult.DoubledForVideo or OfflineEarningsResult.TutorialClaim)
            {
                var announcement = new ClaimCurrencyContext(amount, SpriteSize.RewardMajor);
                UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.ClaimCurrency, announcement, _ => ShowSoon(won));
            }
            else ShowSoon(won);
        };
    }

    void ShowSoon(FlyingAmount won) => this.InvokeAfterTime(() => won.Show(parts: 3), SecondsBeforeFlight);
}
