using System.Collections;

namespace Game;

/// <summary>
/// Opens an event every few days, and closes it again with an <see cref="EventEnd"/>. A single timer runs until the next opening or
/// closing, also while the game is closed.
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

    /// <summary>
    /// The IDs of events by priority. This order decides between events that were chosen equally often; events that are not listed come
    /// last.
    /// </summary>
    static readonly RemoteConfigField<string[]> PriorityOrder = new("event_priority_order", []);

    readonly EventEnd _end;
    JsonDataStorageDirty<EventDataSO> _storage = null!;

    public EventManager() => _end = new(this);

    public required EventDefinitions Definitions { get; init; }

    /// <summary>Dispatched with an event when it opens, and with null when it closes.</summary>
    public Signal<EventDefinition?> SignalCurrentEventChanged { get; } = new();

    /// <summary>Dispatched with the next event when it is chosen, and with null when it opens.</summary>
    public Signal<EventDefinition?> SignalNextEventChanged { get; } = new();

    public GameModeDefinition MainGameMode => Definitions.MainGameMode;
    public IReadOnlyList<EventDefinition> EventDefinitions => Definitions.Definitions;
    public EventDataSO Data => _storage.SaveObject;

    // CurrentEventID, NextEventID and LastEventID can belong to events that this version of the game does not have.
    public string? CurrentEventID => Data.CurrentEventID;
    public string? NextEventID => Data.NextEventID;
    public string? LastEventID => Data.LastEventID;

    /// <summary>
    /// How many events have been chosen so far. An event is counted when it is chosen, which is some time before it opens.
    /// </summary>
    public int EventCounter => Data.EventCounter;

    /// <summary>The event that the player can enter now; null if none is open.</summary>
    public EventDefinition? CurrentEvent
    {
        get => GetEventByID(CurrentEventID);
        private set
        {
            Data.CurrentEventID = value?.EventID;
            SignalCurrentEventChanged.Dispatch(value);
        }
    }

    /// <summary>The event that was chosen to open next; null if there is none, for example while another event is open.</summary>
    public EventDefinition? NextEvent
    {
        get => GetEventByID(NextEventID);
        private set
        {
            Data.NextEventID = value?.EventID;
            SignalNextEventChanged.Dispatch(value);
        }
    }

    /// <summary>The event that was opened last, whether it is over or not.</summary>
    public EventDefinition? LastEvent => GetEventByID(LastEventID);

    internal static ITimerManager Timers => TimerManager.Instance!.Tm;

    public static bool IsUnlocked => GameModeSaveData.Main.Economy.LifetimeLastUnitLevelDiscovered >= UnlockUnitLevel;

    internal static bool IsScreenReady =>
        UnitorGame.ScreenMgr?.ActiveSceneController is MainScreenController && !MainScreenController.IsCovered;

    /// <summary>Returns the event with this ID, or null if there is none.</summary>
    public EventDefinition? GetEventByID(string? id)
    {
        Definitions.TryGetDefinition(id, out var definition);
        return definition;
    }

    /// <summary>
    /// Returns the seconds until the current event ends. If no event is open, returns the seconds until the next one opens.
    /// </summary>
    public double GetSecondsRemaining() =>
        TimerManager.Instance?.Tm.GetRunningTimerInfo(TimerID) is { } timer ? Timers.GetTimerExpirationDuration(timer) : 0;

    /// <summary>Gives the event's skin to its game mode, which several events can share. To be called before the mode is entered.</summary>
    public static void RefreshEventSkin(EventDefinition? definition)
    {
        if (definition != null) definition.GameModeDefinition.GameModeSkin = definition.GameModeSkin;
    }

    /// <summary>Loads the saved state at once: the file is small, and everything that shows an event needs it.</summary>
    protected override void Initialize() => _storage = new("eventdata", "quarries", autoLoad: true);

    protected override void OnStarted()
    {
        RefreshEventSkin(CurrentEvent); // needed already now, because the player can enter the event before the loading screen has disappeared
        // the notification that the event is over needs the player's progress, even if the player has not entered the event in this run
        if (CurrentEventID is { } id) StartRoutine(GameModeSaveData.GetSaveData(id).LoadAsync());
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
        else Subscribe(Event.Of<EventNewUnitLevelDiscovered>(), TryUnlock);
    }

    void TryUnlock(EventNewUnitLevelDiscovered e)
    {
        if (!IsUnlocked) return;
        Unsubscribe(Event.Of<EventNewUnitLevelDiscovered>(), TryUnlock);
        Unlock();
    }

    /// <summary>Makes in-game events open and close by themselves from now on.</summary>
    void Unlock()
    {
        Subscribe(Timers.OnRefreshSignal, OnTimerRefreshed);
        if (_end.IsUnderWay) StartRoutine(_end.Continue());
        else UpdateState();
    }

    /// <summary>
    /// Opens or closes an event after all timers were refreshed. If the event timer restarted earlier, some listeners would not notice that
    /// it has expired.
    /// </summary>
    void OnTimerRefreshed(TimerRefreshEvent change, TimerInfoSO? timer)
    {
        if (change == TimerRefreshEvent.GlobalRefresh) UpdateState();
    }

    internal void UpdateState()
    {
        if (_end.IsUnderWay || Timers.IsTimerRunning(TimerID)) return;
        if (CurrentEvent != null && !Timers.IsTimerDefined(TimerID)) StartTimer(DurationDays); // a lost file of the timers must not end the event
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

    /// <summary>Chooses the next event, which opens after a random pause.</summary>
    internal void ScheduleNextEvent() => ScheduleNextEvent(new MinMaxPair(ShortestPauseDays, LongestPauseDays).RandomValue);

    void ScheduleNextEvent(float days)
    {
        NextEvent = SelectEvent();
        StartTimer(days);
    }

    /// <summary>Starts the event timer as if it had begun at the last full hour, so that events end on the hour.</summary>
    static void StartTimer(float days)
    {
        double seconds = Math.Round(days * 86400.0, 3), past = Run.Clock.LocalNow.TimeOfDay.TotalSeconds % 3600;
        Timers.CreateTimer(TimerID, (float)(seconds > past ? seconds - past : seconds));
        Timers.Save();
    }

    /// <summary>Chooses the event that was chosen least often so far; null if there are no events.</summary>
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
        StartRoutine(_end.Continue());
    }
}
