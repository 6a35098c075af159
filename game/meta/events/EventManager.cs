using System.Collections;

namespace Game;

/// <summary>
/// Opens an event every few days, and closes it again with an <see cref="EventEnd"/>. One timer runs from step to step, also while the
/// game is closed.
/// </summary>
public sealed class EventManager : Singleton<EventManager>
{
    public const string TimerID = "LiveOpsEventTimer";

    const double ShortestDays = 0.0001, LongestDays = 365;

    static readonly RemoteConfigField<float>
        DurationDays = new("event_duration_days", 3, ShortestDays, LongestDays),
        ShortestPauseDays = new("event_interval_min_days", 0.5f, ShortestDays, LongestDays),
        LongestPauseDays = new("event_interval_max_days", 2, ShortestDays, LongestDays),
        UnlockDelayDays = new("event_unlock_delay_days", 0.3f, ShortestDays, LongestDays);

    static readonly RemoteConfigField<int> UnlockUnitLevel = new("event_unlock_unit_level", 6, from: 1);

    /// <summary>Which of the events that came equally often are next. Those that it doesn't name come last.</summary>
    static readonly RemoteConfigField<string[]> PriorityOrder = new("event_priority_order", []);

    readonly EventEnd _end;
    JsonDataStorageDirty<EventDataSO> _storage = null!;

    public EventManager() => _end = new(this);

    public required EventDefinitions Definitions { get; init; }

    /// <summary>One event has opened, or none is open any more.</summary>
    public Signal<EventDefinition?> SignalCurrentEventChanged { get; } = new();

    /// <summary>It is known what comes next, or that has come.</summary>
    public Signal<EventDefinition?> SignalNextEventChanged { get; } = new();

    public GameModeDefinition MainGameMode => Definitions.MainGameMode;
    public IReadOnlyList<EventDefinition> EventDefinitions => Definitions.Definitions;
    public EventDataSO Data => _storage.SaveObject;

    // The ids stay, also of an event that this version does not have.
    public string? CurrentEventID => Data.CurrentEventID;
    public string? NextEventID => Data.NextEventID;
    public string? LastEventID => Data.LastEventID;

    /// <summary>How many were chosen so far.</summary>
    public int EventCounter => Data.EventCounter;

    /// <summary>The one that can be visited now.</summary>
    public EventDefinition? CurrentEvent
    {
        get => GetEventByID(CurrentEventID);
        private set
        {
            Data.CurrentEventID = value?.EventID;
            SignalCurrentEventChanged.Dispatch(value);
        }
    }

    /// <summary>Announced while no event is open.</summary>
    public EventDefinition? NextEvent
    {
        get => GetEventByID(NextEventID);
        private set
        {
            Data.NextEventID = value?.EventID;
            SignalNextEventChanged.Dispatch(value);
        }
    }

    /// <summary>The last one that has opened, whether it is over or not.</summary>
    public EventDefinition? LastEvent => GetEventByID(LastEventID);

    internal static ITimerManager Timers => TimerManager.Instance!.Tm;

    public static bool IsUnlocked => GameModeSaveData.Main.Economy.LifetimeLastUnitLevelDiscovered >= UnlockUnitLevel;

    internal static bool IsScreenReady =>
        UnitorGame.ScreenMgr?.ActiveSceneController is MainScreenController && !MainScreenController.IsCovered;

    /// <summary>None when no event has that id.</summary>
    public EventDefinition? GetEventByID(string? id)
    {
        Definitions.TryGetDefinition(id, out var definition);
        return definition;
    }

    /// <summary>Until the event ends, or the next one begins.</summary>
    public double GetSecondsRemaining() =>
        TimerManager.Instance?.Tm.GetRunningTimerInfo(TimerID) is { } timer ? Timers.GetTimerExpirationDuration(timer) : 0;

    /// <summary>Puts the look of the event into its mode. To be done before the mode is entered.</summary>
    public static void RefreshEventSkin(EventDefinition? definition)
    {
        if (definition != null) definition.GameModeDefinition.GameModeSkin = definition.GameModeSkin;
    }

    /// <summary>The file is small, and whatever shows an event finds it there.</summary>
    protected override void Initialize() => _storage = new("eventdata", "quarries", autoLoad: true);

    /// <summary>The button that leads into the event can be pressed before the loading picture has gone.</summary>
    protected override void OnStarted()
    {
        RefreshEventSkin(CurrentEvent);
        StartRoutine(Begin());
    }

    protected override void OnDestroyed()
    {
        _storage.Dispose();
        base.OnDestroyed();
    }

    IEnumerator Begin()
    {
        while (LoadingUtility.NumProcessesRunning > 0 || !IsScreenReady) yield return null;
        if (IsUnlocked) Unlock();
        else Subscribe(Event.Of<EventNewUnitLevelDiscovered>(), TryUnlock, Until.Destroyed);
    }

    void TryUnlock(EventNewUnitLevelDiscovered e)
    {
        if (!IsUnlocked) return;
        Unsubscribe(Event.Of<EventNewUnitLevelDiscovered>(), TryUnlock);
        Unlock();
    }

    /// <summary>Goes on where the game was left, be it in the middle of an end.</summary>
    void Unlock()
    {
        Subscribe(Timers.OnRefreshSignal, OnTimerRefreshed, Until.Destroyed);
        // The reminder of the event's end needs the player's progress there, which is not loaded otherwise until the player visits the event.
        if (CurrentEventID is { } id) StartRoutine(GameModeSaveData.GetSaveData(id).LoadAsync());
        if (_end.IsUnderWay) StartRoutine(_end.GoOn());
        else UpdateState();
    }

    /// <summary>When everybody has heard what has expired: the next step starts the timer again.</summary>
    void OnTimerRefreshed(TimerRefreshEvent what, TimerInfoSO? timer)
    {
        if (what == TimerRefreshEvent.GlobalRefresh) UpdateState();
    }

    internal void UpdateState()
    {
        if (_end.IsUnderWay || Timers.IsTimerRunning(TimerID)) return;
        if (CurrentEvent != null && !Timers.IsTimerDefined(TimerID)) StartTimer(DurationDays); // the file of the timers was lost
        else if (CurrentEventID != null) TerminateCurrentEvent();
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

    /// <summary>After a pause.</summary>
    internal void ScheduleNextEvent() => ScheduleNextEvent(new MinMaxPair(ShortestPauseDays, LongestPauseDays).RandomValue);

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
        var next = EventDefinitions.MinBy(definition =>
            (Data.GetNumTimesEventChosen(definition.EventID), (uint)Array.IndexOf(order, definition.EventID), definition.Order));
        if (next == null) return null;
        Data.IncrementNumTimesEventChosen(next.EventID);
        Data.EventCounter++;
        return next;
    }

    void TerminateCurrentEvent()
    {
        Data.FinishedEventID = CurrentEventID;
        CurrentEvent = null;
        StartRoutine(_end.GoOn());
    }
}
