using System.Collections;

namespace Game;

/// <summary>
/// Opens an event every few days, and closes it again: the player comes back to the main mode, sees how far he came and gets his diamonds,
/// and the next time everything begins anew. One timer runs from step to step, also while the game is closed.
/// </summary>
public sealed class EventManager : Singleton<EventManager>
{
    public const string TimerID = "LiveOpsEventTimer";

    /// <summary>In seconds. How long a window may keep the player in an event that is over.</summary>
    const double Patience = 10;

    const double ShortestDays = 0.0001, LongestDays = 365;

    static readonly RemoteSwitch<float>
        DurationDays = new("event_duration_days", 3, ShortestDays, LongestDays),
        ShortestPauseDays = new("event_interval_min_days", 0.5f, ShortestDays, LongestDays),
        LongestPauseDays = new("event_interval_max_days", 2, ShortestDays, LongestDays),
        UnlockDelayDays = new("event_unlock_delay_days", 0.3f, ShortestDays, LongestDays);

    static readonly RemoteSwitch<int> UnlockUnitLevel = new("event_unlock_unit_level", 6, from: 1);

    /// <summary>Which of the events that came equally often are next. Those that it doesn't name come last.</summary>
    static readonly RemoteSwitch<string[]> PriorityOrder = new("event_priority_order", []);

    JsonDataStorageDirty<EventDataSO> _storage = null!;

    public required EventDefinitions Definitions { get; init; }

    /// <summary>One event has opened, or none is open any more.</summary>
    public Signal<EventDefinition?> SignalCurrentEventChanged { get; } = new();

    /// <summary>It is known what comes next, or that has come.</summary>
    public Signal<EventDefinition?> SignalNextEventChanged { get; } = new();

    public GameModeDefinition MainGameMode => Definitions.MainGameMode;
    public EventDataSO Data => _storage.SaveObject;

    /// <summary>The one that can be visited now.</summary>
    public EventDefinition? CurrentEvent
    {
        get => GetEventByID(Data.CurrentEventID);
        private set
        {
            Data.CurrentEventID = value?.EventID;
            SignalCurrentEventChanged.Dispatch(value);
        }
    }

    /// <summary>Announced while no event is open.</summary>
    public EventDefinition? NextEvent
    {
        get => GetEventByID(Data.NextEventID);
        private set
        {
            Data.NextEventID = value?.EventID;
            SignalNextEventChanged.Dispatch(value);
        }
    }

    /// <summary>The last one that has opened, whether it is over or not.</summary>
    public EventDefinition? LastEvent => GetEventByID(Data.LastEventID);

    static ITimerManager Timers => TimerManager.Instance!.Tm;

    static bool IsUnlocked => GameMode.Current!.Economy.LifetimeLastUnitLevelDiscovered >= UnlockUnitLevel;

    static bool IsScreenReady =>
        UnitorGame.ScreenMgr.OrNone()?.ActiveSceneController is MainScreenController && !MainScreenController.IsCovered;

    static bool HasWindows => UnitorGame.WindowMgr!.OpenedWindows.Count > 0;

    /// <summary>None when no event has that id.</summary>
    public EventDefinition? GetEventByID(string? id)
    {
        Definitions.TryGetDefinition(id, out var definition);
        return definition;
    }

    /// <summary>Until the event ends, or the next one begins.</summary>
    public double GetSecondsRemaining() =>
        TimerManager.Instance.OrNone()?.Tm.GetRunningTimerInfo(TimerID) is { } timer ? Timers.GetTimerExpirationDuration(timer) : 0;

    /// <summary>Puts the look of the event into its mode. To be done before the mode is entered.</summary>
    public static void RefreshEventSkin(EventDefinition? definition)
    {
        if (definition != null) definition.GameModeDefinition.GameModeSkin = definition.GameModeSkin;
    }

    /// <summary>The file is small, and whatever shows an event finds it there.</summary>
    protected override void Initialize() => _storage = new("eventdata", "quarries", autoLoad: true);

    protected override void OnStarted() => StartRoutine(Begin());

    protected override void OnDestroyed()
    {
        TimerManager.Instance.OrNone()?.Tm.OnRefreshSignal.RemoveListener(OnTimerRefreshed);
        UnitorGame.EventAggregator?.Unregister<EventNewUnitLevelDiscovered>(TryUnlock);
        _storage.Dispose();
        base.OnDestroyed();
    }

    IEnumerator Begin()
    {
        while (LoadingUtility.NumProcessesRunning > 0 || !IsScreenReady) yield return null;
        if (IsUnlocked) Unlock();
        else UnitorGame.EventAggregator?.Register<EventNewUnitLevelDiscovered>(TryUnlock);
    }

    void TryUnlock(EventNewUnitLevelDiscovered e)
    {
        if (!IsUnlocked) return;
        UnitorGame.EventAggregator?.Unregister<EventNewUnitLevelDiscovered>(TryUnlock);
        Unlock();
    }

    /// <summary>Goes on where the game was left, be it in the middle of an end.</summary>
    void Unlock()
    {
        Timers.OnRefreshSignal.AddListener(OnTimerRefreshed);
        RefreshEventSkin(CurrentEvent);
        if (Data.FinishedEventID != null) StartRoutine(FinishEvent());
        else if (Data.IsRewardDue) StartRoutine(ShowSummaryAgain());
        else UpdateState();
    }

    /// <summary>When everybody has heard what has expired: the next step starts the timer again.</summary>
    void OnTimerRefreshed(TimerRefreshEvent what, TimerInfoSO? timer)
    {
        if (what == TimerRefreshEvent.GlobalRefresh) UpdateState();
    }

    void UpdateState()
    {
        if (Data.FinishedEventID != null || Data.IsRewardDue || Timers.IsTimerRunning(TimerID)) return;
        if (Data.CurrentEventID != null) TerminateCurrentEvent();
        else if (NextEvent != null) StartNewEvent();
        else ScheduleNextEvent(UnlockDelayDays);
    }

    void StartNewEvent()
    {
        var next = NextEvent!;
        StartTimer(DurationDays);
        RefreshEventSkin(next);
        Data.LastEventID = next.EventID;
        CurrentEvent = next;
        NextEvent = null;
    }

    void ScheduleNextEvent(float days)
    {
        NextEvent = SelectEvent();
        StartTimer(days);
    }

    /// <summary>From the beginning of this hour, so that events end on the hour.</summary>
    static void StartTimer(float days)
    {
        double seconds = Math.Round(days * 86400.0, 3), past = Run.Clock.LocalNow.TimeOfDay.TotalSeconds % 3600;
        Timers.CreateTimer(TimerID, (float)(seconds > past ? seconds - past : seconds));
        Timers.Save();
    }

    /// <summary>The one that came least often.</summary>
    EventDefinition? SelectEvent()
    {
        var order = PriorityOrder.Value;
        var next = Definitions.Definitions.MinBy(definition =>
            (Data.GetNumTimesEventChosen(definition.EventID), (uint)Array.IndexOf(order, definition.EventID), definition.Turn));
        if (next == null) return null;
        Data.IncrementNumTimesEventChosen(next.EventID);
        Data.EventCounter++;
        return next;
    }

    void TerminateCurrentEvent()
    {
        Data.FinishedEventID = Data.CurrentEventID;
        CurrentEvent = null;
        StartRoutine(FinishEvent());
    }

    /// <summary>Each wait is for something that may be under way. After the last one all is done within a frame.</summary>
    IEnumerator FinishEvent()
    {
        while (!IsScreenReady) yield return null;
        double deadline = Run.Clock.UnscaledNow + Patience;
        while (HasWindows && Run.Clock.UnscaledNow < deadline) yield return null;
        if (!GameMode.Current!.IsMainGameMode)
        {
            MainScreenController.ChangeMode(MainGameMode);
            while (!GameMode.Current.IsMainGameMode || !IsScreenReady)
            {
                if (HasWindows) UnitorGame.WindowMgr!.CloseAllWindows();
                yield return null;
            }
        }
        string id = Data.FinishedEventID!;
        var definition = GetEventByID(id);
        var progress = GameModeSaveData.GetSaveData(id);
        yield return progress.LoadAsync();
        yield return ReadPictures(definition, progress.Economy.CurrentLastUnitLevelDiscovered);
        while (HasWindows) yield return null;

        if (definition != null && !Data.IsRewardDue) Summarize(definition, progress);
        Wipe(id, progress);
        Data.FinishedEventID = null;
        if (Data.IsRewardDue) ShowSummary();
        ScheduleNextEvent(new MinMaxPair(ShortestPauseDays, LongestPauseDays).RandomValue);
    }

    void Summarize(EventDefinition definition, GameModeSaveData progress)
    {
        var economy = progress.Economy;
        int best = economy.CurrentLastUnitLevelDiscovered;
        Data.Summary = new(
            definition, best, progress.Slots.Slots.Count(slot => slot.Content is UnitSO unit && unit.Level == best), economy.PlayerLevel,
            new(progress.Statistics.TotalEarnings), economy.GetUpgradeLevelByType(UpgradeType.Track),
            economy.GetUpgradeLevelByType(UpgradeType.Discount));
        Data.IsRewardDue = best > 1;
        Data.SetDirty(DirtyFlag.Immediate); // before what it tells of is gone
        if (best <= 1) UnitorGame.EventAggregator?.Trigger(new EventLiveOpsFinished(definition.EventID, 0, 0, false));
    }

    /// <summary>The next visit begins with nothing, and nothing that was paid for here can be had there.</summary>
    void Wipe(string id, GameModeSaveData progress)
    {
        progress.ResetProgress();
        progress.Economy.LifetimeLastUnitLevelDiscovered = 1;
        progress.Economy.HighestLifetimeSlotsEarnings = 0; // that of a new mode when it is entered
        progress.Earnings.StartOffline = DateTime.MaxValue; // the player has never left
        foreach (var timer in Timers.GetTimersWithPrefix(id)) Timers.RemoveTimer(timer.ID);
        var wallet = Currency.Instance!;
        foreach (var currency in Definitions.Definitions.SelectMany(definition => CurrenciesOf(definition.GameModeDefinition))
            .Except(CurrenciesOf(MainGameMode)))
            wallet.SetCurrency(new(currency, wallet.GetCurrencyDefinition(currency)!.DefaultValue), Currency.WithoutFlight, save: true);
    }

    static CurrencyID[] CurrenciesOf(GameModeDefinition mode) => [mode.PrimaryCurrency, mode.RareCurrency, mode.UpgradeCurrency];

    /// <summary>The main mode has given the pictures of the event back.</summary>
    static Wait? ReadPictures(EventDefinition? definition, int unitLevel) =>
        definition is { IsValid: true } ? LookPictures.Read(definition.GameModeSkin, unitLevel) : null;

    /// <summary>The game has ended before the player closed it.</summary>
    IEnumerator ShowSummaryAgain()
    {
        yield return ReadPictures(Data.Summary!.EventDefinition, Data.Summary.MaxCarLevel);
        while (HasWindows || !IsScreenReady) yield return null;
        ShowSummary();
    }

    void ShowSummary()
    {
        if (Data.Summary!.EventDefinition.IsValid) UnitorGame.WindowMgr!.OpenWindowOnRoot("EventOver", Data.Summary, _ => PayReward());
        else PayReward(); // the game no longer knows what it looked like
    }

    void PayReward()
    {
        Data.IsRewardDue = false;
        Currency.Instance!.AddCurrency(new(CurrencyID.Diamonds, Data.Summary!.EventDefinition.RewardDiamonds), save: true);
        LookPictures.KeepOnlyThoseOf(GameMode.Current!);
        UpdateState(); // the cycle has waited if that took long
    }
}
