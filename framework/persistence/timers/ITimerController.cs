namespace Framework;

public enum TimerState
{
    /// <summary>The controller has no timer id or is disabled, or there is no <see cref="TimerManager"/>.</summary>
    Undefined,
    NotRunning,
    Running,
    Expired,
}

/// <summary>Follows the timer with a certain id. Any code can start, change or remove this timer.</summary>
[OnComponents]
public interface ITimerController
{
    TimerControllerObject Timer { get; }
}

/// <summary>Extension members that read and change the timer of an <see cref="ITimerController"/>.</summary>
public static class TimerControllerMembers
{
    extension(ITimerController controller)
    {
        public string? TimerID { get => controller.Timer.TimerID; set => controller.Timer.TimerID = value; }

        /// <inheritdoc cref="TimerControllerObject.UpdateFrequency"/>
        public float UpdateFrequency { get => controller.Timer.UpdateFrequency; set => controller.Timer.UpdateFrequency = value; }
        public TimerState State => controller.Timer.State;
        public TimerInfoSO? CurrentTimerInfo => controller.Timer.CurrentTimerInfo;
        public Signal<TimerState> SignalOnTimerStateChange => controller.Timer.SignalOnTimerStateChange;
        public Signal<double> SignalOnTimeChange => controller.Timer.SignalOnTimeChange;

        public void RestartController() => controller.Timer.RestartController();

        public string? TimerParam => controller.CurrentTimerInfo?.Param;

        /// <summary>
        /// Returns the seconds until the timer expires; 0 or negative if it has expired. Returns -1 if the timer does not exist or the
        /// controller is disabled.
        /// </summary>
        public double GetRemainingTimeInSeconds() => controller.CurrentTimerInfo is { } timer && TimerManager.Instance?.Tm is { } manager
            ? manager.GetTimerExpirationDuration(timer) : -1;

        public string? GetTimerExpirationTimeFormat() =>
            controller.CurrentTimerInfo is { } timer ? TimerManager.Instance?.Tm.GetTimerExpirationDurationFormat(timer) : null;

        /// <summary>Returns the time in UTC on the clock that measures the timers.</summary>
        public DateTime GetCurrentDateTime() => TimerManager.Instance?.Tm.GetCurrentDateTime() ?? Run.Clock.UtcNow;

        // These methods only change the timer in the timer manager. The manager's OnRefreshSignal then notifies the timer controller.

        public void StartTimer(double seconds, string? param = null) =>
            controller.CallManager((manager, id) => manager.CreateTimer(id, (float)seconds, param));

        public void AddTime(double seconds) => controller.CallManager((manager, id) => manager.IncreaseTimerIfRunning(id, (float)seconds));

        public void RemoveTime(double seconds) => controller.CallManager((manager, id) => manager.DecreaseTimerIfRunning(id, (float)seconds));

        /// <summary>Lets a running timer expire, at the latest in the next frame.</summary>
        public void ExpireTimer() => controller.CallManager(static (manager, id) => manager.SetExpiredIfRunning(id));

        /// <summary>Removes the timer, even if it is still running.</summary>
        public void RemoveExpiredTimer() => controller.CallManager(static (manager, id) => manager.RemoveTimer(id));

        void CallManager(Action<ITimerManager, string> request)
        {
            if (controller.TimerID is { Length: > 0 } id && TimerManager.Instance?.Tm is { } manager) request(manager, id);
        }
    }
}
