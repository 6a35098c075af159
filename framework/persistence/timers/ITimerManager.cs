namespace Framework;

public enum TimerRefreshEvent { GlobalRefresh, Added, Updated, Expired, Disposed }

/// <summary>
/// Countdowns under names of their own. Each is running or expired; an expired one stays until somebody removes or restarts it, so nobody
/// misses what happened while the game was closed.
/// </summary>
[OnComponents]
public interface ITimerManager
{
    /// <summary>Tells every change, and a <see cref="TimerRefreshEvent.GlobalRefresh"/> without a timer after some have expired.</summary>
    Signal<TimerRefreshEvent, TimerInfoSO?> OnRefreshSignal { get; }

    void AddExpiredTimerListener(string id, Action<TimerInfoSO> callback);
    void RemoveExpiredTimerListener(string id, Action<TimerInfoSO> callback);

    void ClearAllExpired();
    void ClearAllRunning();
    void Clear();

    /// <summary>Starts a timer or starts it again.</summary>
    TimerInfoSO CreateTimer(string id, float seconds, string? param = null);

    /// <summary>Removes a timer, whether it runs or has expired.</summary>
    TimerInfoSO? RemoveTimer(string id);

    // These answer whether the timer runs; if not, they change nothing.
    bool IncreaseTimerIfRunning(string id, float seconds);
    bool DecreaseTimerIfRunning(string id, float seconds);

    /// <summary>Leaves the duration as it is.</summary>
    bool SkipAmountOfSecondsIfRunning(string id, float seconds);

    /// <summary>The timer then runs for so long from now on.</summary>
    bool ChangeTimerDurationIfRunning(string id, float seconds);

    /// <summary>The timer expires in the next frame.</summary>
    bool SetExpiredIfRunning(TimerInfoSO? timer);
    bool SetExpiredIfRunning(string id);
    void SetAllExpired();

    TimerInfoSO? GetTimerInfo(string id);

    /// <summary>May have expired by this very call.</summary>
    TimerInfoSO? GetRunningTimerInfo(string id);
    TimerInfoSO? GetExpiredTimerInfo(string id);
    void GetUnconsumedExpiredTimers(Action<TimerInfoSO>? callback);
    List<TimerInfoSO> GetRunningTimersWithPrefix(string prefix);
    List<TimerInfoSO> GetExpiredTimersWithPrefix(string prefix);
    List<TimerInfoSO> GetTimersWithPrefix(string prefix);

    /// <summary>Seconds from now; negative after the expiry.</summary>
    double GetTimerExpirationDuration(TimerInfoSO timer);
    string GetTimerExpirationDurationFormat(TimerInfoSO? timer);
    string GetTimerExpirationDurationFormat(string id);

    bool IsTimerRunning(string id);
    bool IsTimerExpired(string id);
    bool IsTimerDefined(string id);

    /// <returns>Whether the timer has expired by this call.</returns>
    bool RefreshTimerInfo(TimerInfoSO? timer);
    void RefreshAll();

    DateTime GetCurrentDateTime();
    long GetCurrentTicks();
    void Save();
}
