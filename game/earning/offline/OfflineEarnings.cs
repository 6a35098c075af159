namespace Game;

/// <summary>
/// Pays the player what the units earned while the game was closed or paused, or another game mode was played. Small amounts are paid at
/// once. For larger amounts, a window usually offers to multiply them.
/// </summary>
public sealed class OfflineEarnings : AGameModeBehaviour
{
    const double MinOffer = 100, SecondsBeforeFlight = 0.3, LastSecondsOfEvent = 60;
    const string Topic = "return";

    static readonly RemoteConfigField<OfflineEarningsSettings> Settings = new("offline_earnings_settings", OfflineEarningsSettings.BuiltIn);

    /// <param name="TimesAway">The lengths of the absences in which the amount was earned, in seconds.</param>
    sealed record Payment(CurrencyAmount Amount, OfflineEarningsSO Save, double[] TimesAway);

    /// <summary>The offers whose windows have not opened yet, by the save objects of their game modes.</summary>
    readonly Dictionary<OfflineEarningsSO, Payment> _waitingOffers = [];

    bool _isPaused;

    public static float BaseMultiplier => Settings.Value.BaseMultiplier;
    public static int VideoMultiplier => Settings.Value.VideoMultiplier;
    public static int DiamondMultiplier => Settings.Value.DiamondMultiplier;
    public static int DiamondCost => Settings.Value.DiamondCost;
    public static bool UseFailsafe => Settings.Value.UseFailsafe;
    public static bool? AllowInterstitialOnClose => Settings.Value.AllowInterstitialOnClose;
    public static double LimitSeconds => Settings.Value.LimitSeconds;
    public static bool IsLimitActive => LimitSeconds < double.MaxValue;

    /// <summary>Whether the player was away long enough to see the window with the offline earnings.</summary>
    public static bool IsEligible =>
        GameMode.Current is { SaveData: { IsLoaded: true } save } mode && TimerManager.Instance?.Tm is { } timers
        && save.Earnings.GetTimesAway(timers.GetCurrentDateTime()).Sum() >= mode.Economy.OfflineEarningsRewardThreshold;

    /// <summary>Dispatched when the window for offline earnings has paid them. Passes the paid amount.</summary>
    public Signal<double> OnOfflineEarningsClaimed { get; } = new();

    protected override void Initialize()
    {
        ComputeOfflineEarnings();
        Subscribe(GameMode.EarningArea.OnFinishReached, OnLapPaid);
        Subscribe(GameMode.EarningArea.OnEarningsPerSecondChanged, SaveTimeWithWallet);
    }

    protected override void ResetState()
    {
        if (IsInitialized) SaveTimeForOfflineEarnings(); // if not initialized, the last absence is not paid yet, so its start must not be overwritten
    }

    void OnLapPaid(double amount) => SaveTimeWithWallet();

    /// <summary>
    /// Saves the current time as the start of the player's next absence, together with the wallet. Otherwise, after a crash, the game would
    /// pay again for time that was already paid.
    /// </summary>
    void SaveTimeWithWallet()
    {
        if (_isPaused) return; // the saved time must remain the start of the pause, because the player is paid for the whole pause
        SetStartOffline();
        GameMode.SaveData.Earnings.SetDirty(DirtyFlag.WithinOneSecond);
    }

    protected override void OnPause(bool paused)
    {
        if (!IsInitialized) return;
        if (paused) SaveTimeForOfflineEarnings();
        else ComputeOfflineEarnings();
        _isPaused = paused;
    }

    /// <summary>
    /// If the saved start of the player's absence is in the future, replaces it with the current time. This happens if the system clock was
    /// set back.
    /// </summary>
    protected override void OnQuit()
    {
        if (IsInitialized && GameMode.SaveData.Earnings.StartOffline > TimerManager.Instance?.Tm.GetCurrentDateTime()) SaveTimeForOfflineEarnings();
    }

    /// <summary>Saves the current time as the start of the player's absence.</summary>
    public void SaveTimeForOfflineEarnings()
    {
        SetStartOffline();
        GameMode.SaveData.Earnings.SetDirty(DirtyFlag.OnEndOfFrame);
    }

    void SetStartOffline()
    {
        if (TimerManager.Instance?.Tm is { } timers) GameMode.SaveData.Earnings.StartOffline = timers.GetCurrentDateTime();
    }

    /// <summary>
    /// Pays for the player's last absence, and for earlier ones that are still unpaid. The last absence counts as 0 seconds for a new
    /// player, or if the system clock was set back to before its start.
    /// </summary>
    void ComputeOfflineEarnings()
    {
        if (TimerManager.Instance?.Tm is not { } timers) return;
        if (IsEligible) Interruptions.Begin(Topic); // announces the window with the offline earnings, so that no banner for a new event comes first
        timers.RefreshAll();
        double[] timesAway = GameMode.SaveData.Earnings.GetTimesAway(timers.GetCurrentDateTime());
        GameMode.UnitBoxManager.MakeUpLostTime(timesAway[^1]);
        if (timesAway.Sum() > 0) PayOrOffer(timesAway);
        SaveTimeForOfflineEarnings();
    }

    /// <summary>
    /// Pays the offline earnings at once if the absence was short, the amount is small, a tutorial is due or the event is over. Otherwise,
    /// a window offers to multiply them. If <see cref="IsLimitActive"/> is false, the offered amount is at least the full earnings of
    /// <see cref="Economy.OfflineEarningsRewardThreshold"/> seconds.
    /// </summary>
    void PayOrOffer(double[] timesAway)
    {
        int threshold = GameMode.Economy.OfflineEarningsRewardThreshold;
        double seconds = timesAway.Sum();
        double[] amounts = seconds >= threshold ? [.. timesAway.Select(time => Evaluate(GameMode, time))] : [];
        double amount = amounts.Sum(), rate = GameMode.EarningArea.GetEarningsPerSec(includeMultipliers: true);
        if (amount <= MinOffer || IsTutorialDue) PayAtOnce(ToAmount(seconds * rate));
        else if (IsEventOver) PayAtOnce(ToAmount(amount));
        else Offer(IsLimitActive ? amount : amounts.Zip(timesAway, (earned, time) => Math.Max(earned, Math.Min(time, threshold) * rate)).Sum(), timesAway);
    }

    /// <summary>
    /// Whether the player is in an event that has ended or is about to end. The event's money is removed soon, so the player should not pay
    /// for more of it.
    /// </summary>
    bool IsEventOver =>
        EventManager.Instance is { } events && GameMode.Definition.GameModePrefix is var id
        && (events.Data.FinishedEventID == id || events.CurrentEventID == id && events.GetSecondsRemaining() < LastSecondsOfEvent);

    /// <summary>Whether a tutorial is active, or the first tutorial is about to begin. No window should interrupt a tutorial.</summary>
    static bool IsTutorialDue => AGame.Service<ITutorialsManager>() is { IsTutorialActive: true } or { IsIntroTutorialReady: true };

    static void PayAtOnce(CurrencyAmount amount) => Currency.Instance?.AddCurrency(amount, Currency.NoFlyIn, save: true);

    CurrencyAmount ToAmount(double amount) => new(GameMode.PrimaryCurrency, amount);

    /// <summary>
    /// Returns what the units earn during an absence. If no unit is earning and <see cref="UseFailsafe"/> is on, the best unit is first
    /// sent to the track, except during a tutorial.
    /// </summary>
    public static double Evaluate(GameMode mode, double totalSeconds)
    {
        double rate = mode.EarningArea.GetEarningsPerSec(includeMultipliers: false);
        if (rate <= 0)
        {
            UnitorGame.EventAggregator?.Trigger(new EventOfflineEarningsFailsafeTrigger());
            if (UseFailsafe && !IsTutorialDue) SendBestUnitOut(mode);
            rate = mode.EarningArea.GetEarningsPerSec(includeMultipliers: false);
        }
        double seconds = IsLimitActive
            ? Math.Min(totalSeconds, LimitSeconds)
            : mode.Economy.GetOfflineEarningsSimulatedSecondsLegacy(totalSeconds) * BaseMultiplier;
        return rate * seconds * GetOfflineEarningsMultiplier(mode);
    }

    /// <summary>Returns the factor by which upgrades raise the offline earnings.</summary>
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

    /// <summary>
    /// Offers offline earnings in a window. If the window of an earlier offer in the same game mode has not opened yet, it will show the
    /// sum of both offers. Otherwise, a computer that wakes up several times a night would bring one window after another in the morning.
    /// </summary>
    void Offer(double amount, double[] timesAway)
    {
        var save = GameMode.SaveData.Earnings;
        save.KeepUntilPaid(timesAway);
        var earlier = _waitingOffers.GetValueOrDefault(save);
        _waitingOffers[save] = new(ToAmount(amount + (earlier?.Amount.Value ?? 0)), save, [.. earlier?.TimesAway ?? [], .. timesAway]);
        if (earlier != null) return;
        UnitorGame.WindowExt?.EnqueuePopUp(() =>
        {
            var payment = _waitingOffers[save];
            _waitingOffers.Remove(save);
            if (!IsEventOver)
            {
                OpenEarningsWindow(payment);
                return;
            }
            PayAtOnce(payment.Amount); // without a window, because the event is now over or about to end
            payment.Save.OnPaid(payment.TimesAway);
        });
    }

    void OpenEarningsWindow(Payment payment)
    {
        SaveData.AppData.NumTimesOfflineEarningsPresented++;
        var context = new OfflineEarningsContext(payment.Amount, GameMode, payment.TimesAway.Sum(), LimitSeconds, AllowInterstitialOnClose);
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
        offered.Save.OnPaid(offered.TimesAway);
        OnOfflineEarningsClaimed.Dispatch(amount.Value);
        UnitorGame.EventAggregator?.Trigger(new EventOfflineEarningsClaimed(adWatched, factor, offered.TimesAway.Sum()));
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
