using Engine;
using Framework.Core.Signals;

namespace Framework.Persistence.Timers;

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
    /// <summary>Empty means none. Setting it starts over with the other timer.</summary>
    string? TimerID { get; set; }
    TimerState State { get; }
    TimerInfoSO? CurrentTimerInfo { get; }

    Signal<TimerState> SignalOnTimerStateChange { get; }

    /// <summary>The remaining seconds, some times a second while the timer runs.</summary>
    Signal<double> SignalOnTimeChange { get; }

    /// <summary>Reads the timer anew and tells its state, changed or not.</summary>
    void RestartController();
}

/// <summary>What a controller asks of the manager for its id. The answer comes as a change of its state.</summary>
public static class TimerControllerRequests
{
    extension(ITimerController controller)
    {
        public string? TimerParam => controller.CurrentTimerInfo?.Param;

        /// <summary>-1 without a timer, negative after the expiry.</summary>
        public double GetRemainingTimeInSeconds() => controller.CurrentTimerInfo is { } timer && TimerManager.Find() is { } manager
            ? manager.GetTimerExpirationDuration(timer) : -1;

        public string? GetTimerExpirationTimeFormat() =>
            controller.CurrentTimerInfo is { } timer ? TimerManager.Find()?.GetTimerExpirationDurationFormat(timer) : null;

        public void StartTimer(double seconds, string? param = null) =>
            controller.Ask((manager, id) => manager.CreateTimer(id, (float)seconds, param));

        public void AddTime(double seconds) => controller.Ask((manager, id) => manager.IncreaseTimerIfRunning(id, (float)seconds));

        public void RemoveTime(double seconds) => controller.Ask((manager, id) => manager.DecreaseTimerIfRunning(id, (float)seconds));

        /// <summary>In the next frame.</summary>
        public void ExpireTimer() => controller.Ask(static (manager, id) => manager.SetExpiredIfRunning(id));

        /// <summary>A running one too.</summary>
        public void RemoveExpiredTimer() => controller.Ask(static (manager, id) => manager.RemoveTimer(id));

        void Ask(Action<ITimerManager, string> request)
        {
            if (controller.TimerID is { Length: > 0 } id && TimerManager.Find() is { } manager) request(manager, id);
        }
    }
}
