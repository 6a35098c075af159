namespace Framework;

public enum TimerRefreshEvent { GlobalRefresh, Added, Updated, Expired, Disposed }

/// <summary>
/// Manages countdowns with unique ids. An expired timer is kept until it is removed or restarted, so that the game can still react to
/// timers that expired while it was closed.
/// </summary>
[OnComponents]
public interface ITimerManager
{
    /// <summary>
    /// Dispatched with a timer that was started, changed or removed, or has expired. If <see cref="RefreshAll"/> has let timers expire, the
    /// signal is also dispatched once with null. The Clear methods dispatch nothing.
    /// </summary>
    Signal<TimerRefreshEvent, TimerInfoSO?> OnRefreshSignal { get; }

    void AddExpiredTimerListener(string id, Action<TimerInfoSO> callback);
    void RemoveExpiredTimerListener(string id, Action<TimerInfoSO> callback);

    void ClearAllExpired();
    void ClearAllRunning();
    void Clear();

    /// <summary>Starts a timer, or restarts it if there is already one with this id.</summary>
    TimerInfoSO CreateTimer(string id, float seconds, string? param = null);

    /// <summary>Removes a timer, whether it is running or has expired.</summary>
    TimerInfoSO? RemoveTimer(string id);

    // Methods whose names end with IfRunning return whether the timer is running. If it is not, they change nothing.
    bool IncreaseTimerIfRunning(string id, float seconds);
    bool DecreaseTimerIfRunning(string id, float seconds);

    /// <summary>Lets a running timer expire this many seconds earlier, without changing its <see cref="TimerInfoSO.Duration"/>.</summary>
    bool SkipAmountOfSecondsIfRunning(string id, float seconds);

    /// <summary>Lets a running timer expire this many seconds from now.</summary>
    bool ChangeTimerDurationIfRunning(string id, float seconds);

    /// <summary>Lets a running timer expire, at the latest in the next frame.</summary>
    bool SetExpiredIfRunning(TimerInfoSO? timer);
    bool SetExpiredIfRunning(string id);
    void SetAllExpired();

    TimerInfoSO? GetTimerInfo(string id);

    /// <summary>Returns the timer if it is running, otherwise null. A timer that expires during this call is still returned.</summary>
    TimerInfoSO? GetRunningTimerInfo(string id);
    TimerInfoSO? GetExpiredTimerInfo(string id);
    void GetUnconsumedExpiredTimers(Action<TimerInfoSO>? callback);
    List<TimerInfoSO> GetRunningTimersWithPrefix(string prefix);
    List<TimerInfoSO> GetExpiredTimersWithPrefix(string prefix);
    List<TimerInfoSO> GetTimersWithPrefix(string prefix);

    /// <summary>Returns the seconds until the timer expires; 0 or negative if it has expired.</summary>
    double GetTimerExpirationDuration(TimerInfoSO timer);
    string GetTimerExpirationDurationFormat(TimerInfoSO? timer);
    string GetTimerExpirationDurationFormat(string id);

    bool IsTimerRunning(string id);
    bool IsTimerExpired(string id);
    bool IsTimerDefined(string id);

    /// <returns>Whether this call has let the timer expire.</returns>
    bool RefreshTimerInfo(TimerInfoSO? timer);
    void RefreshAll();

    DateTime GetCurrentDateTime();
    long GetCurrentTicks();
    void Save();
}
