namespace Framework;

public enum TimerState
{
    /// <summary>The controller has no id, or is switched off.</summary>
    Undefined,
    NotRunning,
    Running,
    Expired,
}

/// <summary>Follows the timer of one id, whoever starts, changes or removes it.</summary>
[OnComponents]
public interface ITimerController
{
    TimerControllerObject Timer { get; }
}

/// <summary>What every controller offers.</summary>
public static class TimerControllerMembers
{
    extension(ITimerController controller)
    {
        public string? TimerID { get => controller.Timer.TimerID; set => controller.Timer.TimerID = value; }
        public TimerState State => controller.Timer.State;
        public TimerInfoSO? CurrentTimerInfo => controller.Timer.CurrentTimerInfo;
        public Signal<TimerState> SignalOnTimerStateChange => controller.Timer.SignalOnTimerStateChange;
        public Signal<double> SignalOnTimeChange => controller.Timer.SignalOnTimeChange;

        public void RestartController() => controller.Timer.RestartController();

        public string? TimerParam => controller.CurrentTimerInfo?.Param;

        /// <summary>-1 without a timer, negative after the expiry.</summary>
        public double GetRemainingTimeInSeconds() => controller.CurrentTimerInfo is { } timer && TimerManager.Instance?.Tm is { } manager
            ? manager.GetTimerExpirationDuration(timer) : -1;

        public string? GetTimerExpirationTimeFormat() =>
            controller.CurrentTimerInfo is { } timer ? TimerManager.Instance?.Tm.GetTimerExpirationDurationFormat(timer) : null;

        /// <summary>On the clock that the timers count by.</summary>
        public DateTime GetCurrentDateTime() => TimerManager.Instance?.Tm.GetCurrentDateTime() ?? Run.Clock.UtcNow;

        // These ask the manager. The answer comes as a change of the state.

        public void StartTimer(double seconds, string? param = null) =>
            controller.Ask((manager, id) => manager.CreateTimer(id, (float)seconds, param));

        public void AddTime(double seconds) => controller.Ask((manager, id) => manager.IncreaseTimerIfRunning(id, (float)seconds));

        public void RemoveTime(double seconds) => controller.Ask((manager, id) => manager.DecreaseTimerIfRunning(id, (float)seconds));

        /// <summary>The timer expires in the next frame.</summary>
        public void ExpireTimer() => controller.Ask(static (manager, id) => manager.SetExpiredIfRunning(id));

        /// <summary>Removes the timer, even while it runs.</summary>
        public void RemoveExpiredTimer() => controller.Ask(static (manager, id) => manager.RemoveTimer(id));

        void Ask(Action<ITimerManager, string> request)
        {
            if (controller.TimerID is { Length: > 0 } id && TimerManager.Instance?.Tm is { } manager) request(manager, id);
        }
    }
}
