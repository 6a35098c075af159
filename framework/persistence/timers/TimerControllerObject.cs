using System.Collections;

namespace Framework;

/// <summary>
/// Follows a timer from <see cref="Enable"/> to <see cref="Disable"/>. <see cref="TimerController"/> and
/// <see cref="TimerControllerInWindow"/> contain such an object and call these methods.
/// </summary>
public class TimerControllerObject(string? timerID = null) : ITimerController
{
    Routine? _runningRoutine;
    bool _isEnabled;

    /// <summary>The component that runs the routine for the regular time updates; null to use <see cref="AGame.Instance"/>.</summary>
    Component? _owner;

    Action? _updateTime;

    internal void BelongTo(Component owner, Action<TimerState> onStateChange, Action updateTime)
    {
        (_owner, _updateTime) = (owner, updateTime);
        SignalOnTimerStateChange.AddListener(onStateChange);
    }

    /// <summary>The real seconds from one dispatch of <see cref="SignalOnTimeChange"/> to the next.</summary>
    public float UpdateFrequency { get; set; } = 0.25f;

    public TimerState State { get; private set; }
    public TimerInfoSO? CurrentTimerInfo { get; private set; }
    public Signal<TimerState> SignalOnTimerStateChange { get; } = new();

    /// <summary>Dispatched regularly with the remaining seconds while the timer is running.</summary>
    public Signal<double> SignalOnTimeChange { get; } = new();

    /// <summary>The id of the timer to follow; null or empty for none. Setting it makes the controller follow the new timer.</summary>
    public virtual string? TimerID
    {
        get;
        set
        {
            field = value;
            RestartController();
        }
    } = timerID;

    TimerControllerObject ITimerController.Timer => this;

    public virtual void Enable()
    {
        _isEnabled = true;
        RestartController();
    }

    public virtual void Disable()
    {
        _isEnabled = false;
        Clear();
    }

    /// <summary>
    /// Looks up the timer again and reports its state, even if that has not changed. If there is no <see cref="TimerManager"/> yet, waits
    /// for it. Does nothing while the controller is disabled.
    /// </summary>
    public void RestartController()
    {
        if (!_isEnabled) return;
        Clear();
        if (TimerID is { Length: > 0 } id)
        {
            if (TimerManager.Instance?.Tm is not { } manager)
            {
                TimerManager.SignalOnCreated.AddOnce(RestartController);
                return;
            }
            var timer = manager.GetTimerInfo(id);
            if (!_isEnabled || TimerID != id) return; // GetTimerInfo may let timers expire, and their listeners may have changed this controller
            CurrentTimerInfo = timer;
            manager.OnRefreshSignal.AddListener(OnRefresh);
        }
        UpdateState(alwaysReport: true);
    }

    /// <summary>Stops following the timer, without notifying the listeners.</summary>
    void Clear()
    {
        TimerManager.Instance?.Tm.OnRefreshSignal.RemoveListener(OnRefresh);
        _runningRoutine?.Stop();
        (_runningRoutine, CurrentTimerInfo, State) = (null, null, TimerState.Undefined);
    }

    void OnRefresh(TimerRefreshEvent refreshEvent, TimerInfoSO? timer)
    {
        if (!_isEnabled || timer == null || timer.ID != TimerID || IsOutdated(refreshEvent, timer)) return;
        CurrentTimerInfo = refreshEvent == TimerRefreshEvent.Disposed ? null : timer;
        UpdateState(alwaysReport: false);
    }

    /// <summary>Whether another listener of the same event has already restarted or removed the timer, or has let it expire.</summary>
    static bool IsOutdated(TimerRefreshEvent refreshEvent, TimerInfoSO timer) => refreshEvent switch
    {
        TimerRefreshEvent.Expired => TimerManager.Instance?.Tm.GetExpiredTimerInfo(timer.ID) != timer,
        TimerRefreshEvent.Disposed => TimerManager.Instance?.Tm.IsTimerDefined(timer.ID) != false,
        _ => TimerManager.Instance?.Tm.GetRunningTimersWithPrefix(timer.ID).Contains(timer) != true,
    };

    void UpdateState(bool alwaysReport)
    {
        var state = string.IsNullOrEmpty(TimerID) ? TimerState.Undefined
            : CurrentTimerInfo == null ? TimerState.NotRunning
            : CurrentTimerInfo.IsExpired ? TimerState.Expired
            : TimerState.Running;
        if (state == State && !alwaysReport) return;
        State = state;
        if (state == TimerState.Running) DoTimeUpdate();
        if (State != state) return; // a listener of SignalOnTimeChange has ended the timer, or disabled this controller
        _runningRoutine?.Stop();
        _runningRoutine = State == TimerState.Running ? (_owner.OrNull() ?? AGame.Instance)?.StartRoutine(ReportTimeRegularly()) : null;
        SignalOnTimerStateChange.Dispatch(State);
    }

    protected virtual void DoTimeUpdate()
    {
        SignalOnTimeChange.Dispatch(this.GetRemainingTimeInSeconds());
        if (State == TimerState.Running && _updateTime != null) SafeCall.Invoke(_updateTime, "timer"); // a listener may have ended the timer
    }

    IEnumerator ReportTimeRegularly()
    {
        while (true)
        {
            double due = Run.Clock.RealNow + UpdateFrequency;
            do yield return null; // allocates nothing, unlike Wait.RealSeconds
            while (Run.Clock.RealNow < due);
            DoTimeUpdate();
        }
    }
}
