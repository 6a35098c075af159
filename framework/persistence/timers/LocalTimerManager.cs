/*
 * Keeps countdowns in two saved lists, one for running and one for expired timers, with an index
 * by id over both. Methods that change when a timer expires pass it through Schedule, which sorts
 * it into the running list and requests a save; SetAllExpired writes the times itself. OnFrame
 * regularly calls RefreshAll, which moves due timers to the expired list through RefreshTimerInfo
 * and tells the listeners; several queries refresh in the same way first. OnCreated has to run
 * before anything that reaches the lists, because it creates their storage.
 */
namespace Framework;

/// <summary>Manages timers by the system clock in UTC. Changes are saved at the end of the frame.</summary>
public class LocalTimerManager : Component, ITimerManager
{
    /// <summary>
    /// Built from the saved lists and not saved itself, so code that adds or removes a timer must
    /// update both.
    /// </summary>
    readonly Dictionary<string, TimerInfoSO> _timers = [];
    readonly Dictionary<string, Signal<TimerInfoSO>> _onExpired = [];
    JsonDataStorageDirty<TimeManagerSO>? _storage;
    int _frameCounter;

    /// <summary>The name of the timers' save file, without its extension.</summary>
    public string UniqueSaveID { get; init; } = "casy";

    /// <summary>The number of frames from one check for expired timers to the next. A negative number turns these checks off.</summary>
    public int UpdateInterval { get; init; } = 10;

    public Signal<TimerRefreshEvent, TimerInfoSO?> OnRefreshSignal { get; } = new();

    public TimeManagerSO TimeManagerSO => _storage!.SaveObject;

    List<TimerInfoSO> Running => TimeManagerSO.RunningTimers;
    List<TimerInfoSO> Expired => TimeManagerSO.ExpiredTimers;

    protected override void OnCreated()
    {
        _storage = new(UniqueSaveID, "clock", autoLoad: true);
        // The lists must already be loaded here. Running timers come second, so they win if an id
        // is in both lists.
        foreach (var timer in Expired) _timers[timer.ID] = timer;
        foreach (var timer in Running) _timers[timer.ID] = timer;
        CutToDuration();
    }

    protected override void OnPause(bool paused)
    {
        if (!paused) CutToDuration();
    }

    /// <summary>Shortens timers that would run longer than their duration, because the system clock was set back.</summary>
    void CutToDuration()
    {
        // FindAll makes a copy, which is needed because the loop body reorders Running. Example: a
        // 60-second timer has 3,640 seconds left after the clock went back an hour, so it is
        // restarted with 60.
        foreach (var timer in Running.FindAll(timer => GetTimerExpirationDuration(timer) > timer.Duration))
            ChangeTimerDurationIfRunning(timer.ID, timer.Duration);
    }

    protected override void OnFrame()
    {
        // With an interval of 10, the tenth call refreshes; 0 and 1 both refresh in each frame.
        if (UpdateInterval < 0 || ++_frameCounter < UpdateInterval) return;
        _frameCounter = 0;
        RefreshAll();
    }

    protected override void OnDestroyed() => _storage!.Dispose();

    public void Save() => TimeManagerSO.SetDirty(DirtyFlag.OnEndOfFrame);

    public virtual DateTime GetCurrentDateTime() => Run.Clock.UtcNow;

    public long GetCurrentTicks() => GetCurrentDateTime().Ticks;

    public void AddExpiredTimerListener(string id, Action<TimerInfoSO> callback)
    {
        // A listener can be added before a timer with this id exists, and stays when that timer is
        // removed or restarted.
        if (!_onExpired.TryGetValue(id, out var signal)) _onExpired[id] = signal = new();
        signal.AddListener(callback);
    }

    public void RemoveExpiredTimerListener(string id, Action<TimerInfoSO> callback) =>
        _onExpired.GetValueOrDefault(id)?.RemoveListener(callback);

    public void ClearAllExpired() => Clear(Expired);

    public void ClearAllRunning() => Clear(Running);

    public void Clear()
    {
        ClearAllExpired();
        ClearAllRunning();
    }

    void Clear(List<TimerInfoSO> list)
    {
        foreach (var timer in list) _timers.Remove(timer.ID);
        list.Clear();
        Save();
    }

    public TimerInfoSO CreateTimer(string id, float seconds, string? param = null)
    {
        // A running timer is reused, so references to it stay valid. An expired one is replaced by
        // a new object, and old references no longer match the index.
        if (FindRunning(id) is not { } timer)
        {
            if (FindExpired(id) is { } expired) Expired.Remove(expired);
            _timers[id] = timer = new() { ID = id };
        }
        timer.Param = param;
        Schedule(timer, GetCurrentTicks() + ToTicks(seconds), seconds);
        Notify(TimerRefreshEvent.Added, timer);
        return timer;
    }

    public TimerInfoSO? RemoveTimer(string id)
    {
        if (!_timers.Remove(id, out var timer)) return null;
        // ListOf picks the list by IsExpired, so that flag must always agree with the list that
        // holds the timer.
        ListOf(timer).Remove(timer);
        Save();
        Notify(TimerRefreshEvent.Disposed, timer);
        return timer;
    }

    /// <summary>
    /// With 20 of 60 seconds left, adding 30 gives 50 of 90. A decrease beyond the remaining time
    /// leaves the timer running, with a past expiry, until the next refresh.
    /// </summary>
    public bool IncreaseTimerIfRunning(string id, float seconds) =>
        FindRunning(id) is { } timer && Change(timer, timer.ExpireTicks + ToTicks(seconds), timer.Duration + seconds);

    public bool DecreaseTimerIfRunning(string id, float seconds) => IncreaseTimerIfRunning(id, -seconds);

    public bool SkipAmountOfSecondsIfRunning(string id, float seconds) =>
        FindRunning(id) is { } timer && Change(timer, timer.ExpireTicks - ToTicks(seconds), timer.Duration);

    public bool ChangeTimerDurationIfRunning(string id, float seconds) =>
        FindRunning(id) is { } timer && Change(timer, GetCurrentTicks() + ToTicks(seconds), seconds);

    bool Change(TimerInfoSO timer, long expireTicks, float duration)
    {
        Schedule(timer, expireTicks, duration);
        Notify(TimerRefreshEvent.Updated, timer);
        return true;
    }

    /// <summary>Sets the expiry and duration of a running timer, and keeps the running timers sorted by their expiry.</summary>
    void Schedule(TimerInfoSO timer, long expireTicks, float duration)
    {
        Running.Remove(timer);
        (timer.ExpireTicks, timer.Duration) = (expireTicks, duration);
        // Equal times keep their order of insertion: with expiries 10, 20 and 30, a new 20 goes to
        // index 2. If none is later, the result is -1 and the timer goes to the end.
        int later = Running.FindIndex(other => other.ExpireTicks > expireTicks);
        Running.Insert(later < 0 ? Running.Count : later, timer);
        Save();
    }

    static long ToTicks(float seconds) => DateTimeHelper.OfSeconds(seconds).Ticks;

    public bool SetExpiredIfRunning(TimerInfoSO? timer)
    {
        if (timer == null || !Running.Contains(timer)) return false;
        Schedule(timer, GetCurrentTicks(), timer.Duration);
        // Makes the next OnFrame refresh instead of waiting for the rest of the interval.
        // Listeners are therefore not called from here.
        _frameCounter = UpdateInterval;
        return true;
    }

    public bool SetExpiredIfRunning(string id) => SetExpiredIfRunning(FindRunning(id));

    public void SetAllExpired()
    {
        // Sets the time directly, because Schedule would modify the list during this loop.
        foreach (var timer in Running) timer.ExpireTicks = GetCurrentTicks();
        RefreshAll();
    }

    public bool RefreshTimerInfo(TimerInfoSO? timer)
    {
        if (timer == null || timer.IsExpired || GetCurrentTicks() < timer.ExpireTicks || !Running.Contains(timer)) return false;
        // The flag, both lists and the save request are updated before listeners run, so a
        // listener can already remove or restart the timer.
        timer.IsExpired = true;
        Save();
        Running.Remove(timer);
        Expired.Add(timer);
        Notify(TimerRefreshEvent.Expired, timer);
        _onExpired.GetValueOrDefault(timer.ID)?.Dispatch(timer);
        return true;
    }

    public void RefreshAll()
    {
        bool anyExpired = false;
        // Running is sorted, so the first timer that is not due ends the loop. Listeners may
        // change the list: the count is checked again for removed timers, and the limit taken at
        // the start prevents an endless loop if a listener keeps restarting a timer with 0
        // seconds.
        for (int left = Running.Count; left > 0 && Running.Count > 0 && RefreshTimerInfo(Running[0]); left--) anyExpired = true;
        if (!anyExpired) return;
        Notify(TimerRefreshEvent.GlobalRefresh, null);
        Save();
    }

    void Notify(TimerRefreshEvent refreshEvent, TimerInfoSO? timer) => OnRefreshSignal.Dispatch(refreshEvent, timer);

    List<TimerInfoSO> ListOf(TimerInfoSO timer) => timer.IsExpired ? Expired : Running;

    TimerInfoSO? FindRunning(string id) => _timers.GetValueOrDefault(id) is { IsExpired: false } timer ? timer : null;

    TimerInfoSO? FindExpired(string id) => _timers.GetValueOrDefault(id) is { IsExpired: true } timer ? timer : null;

    public TimerInfoSO? GetTimerInfo(string id)
    {
        RefreshAll();
        return _timers.GetValueOrDefault(id);
    }

    public TimerInfoSO? GetRunningTimerInfo(string id)
    {
        // Looked up before the refresh, so the returned timer may already have IsExpired set.
        var timer = FindRunning(id);
        RefreshAll();
        return timer;
    }

    /// <summary>
    /// Does not refresh, so a timer that is due but not yet processed gives null.
    /// </summary>
    public TimerInfoSO? GetExpiredTimerInfo(string id) => FindExpired(id);

    public void GetUnconsumedExpiredTimers(Action<TimerInfoSO>? callback)
    {
        if (callback == null) return;
        // Iterates over a copy, so callbacks can remove timers. A timer removed by an earlier
        // callback is still passed on.
        foreach (var timer in Expired.FindAll(static timer => !timer.IsConsumed))
            SafeCall.Invoke(callback, timer, "expired timer");
    }

    public List<TimerInfoSO> GetRunningTimersWithPrefix(string prefix) => WithPrefix(Running, prefix);

    public List<TimerInfoSO> GetExpiredTimersWithPrefix(string prefix) => WithPrefix(Expired, prefix);

    public List<TimerInfoSO> GetTimersWithPrefix(string prefix) => [.. WithPrefix(Running, prefix), .. WithPrefix(Expired, prefix)];

    static List<TimerInfoSO> WithPrefix(List<TimerInfoSO> timers, string prefix) =>
        timers.FindAll(timer => timer.ID.StartsWith(prefix, StringComparison.Ordinal));

    public double GetTimerExpirationDuration(TimerInfoSO timer) => new TimeSpan(timer.ExpireTicks - GetCurrentTicks()).TotalSeconds;

    public string GetTimerExpirationDurationFormat(TimerInfoSO? timer) =>
        timer == null ? "n/a" : DateTimeHelper.TimeToStringHighest2(GetTimerExpirationDuration(timer));

    public string GetTimerExpirationDurationFormat(string id) => GetTimerExpirationDurationFormat(GetTimerInfo(id));

    public bool IsTimerRunning(string id)
    {
        // The refresh can call listeners, so even this query may change timers.
        RefreshAll();
        return FindRunning(id) != null;
    }

    public bool IsTimerExpired(string id)
    {
        RefreshAll();
        return FindExpired(id) != null;
    }

    /// <summary>
    /// Needs no refresh, because a timer stays in the index when it expires.
    /// </summary>
    public bool IsTimerDefined(string id) => _timers.ContainsKey(id);
}
