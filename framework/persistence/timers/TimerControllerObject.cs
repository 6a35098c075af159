using System.Collections;

namespace Framework;

/// <summary>A controller that its owner switches on and off. All the others have one, and differ in when they do that.</summary>
public class TimerControllerObject(string? timerID = null) : ITimerController
{
    Routine? _runningRoutine;
    bool _isEnabled;

    /// <summary>Runs the routine that tells the time; the game's root if there is none.</summary>
    Component? _owner;

    internal void BelongTo(Component owner, Action<TimerState> onStateChange, Action updateTime)
    {
        _owner = owner;
        SignalOnTimerStateChange.AddListener(onStateChange);
        SignalOnTimeChange.AddListener(_ => updateTime());
    }

    /// <summary>Real seconds between two reports of the time.</summary>
    public float UpdateFrequency { get; set; } = 0.25f;

    public TimerState State { get; private set; }
    public TimerInfoSO? CurrentTimerInfo { get; private set; }
    public Signal<TimerState> SignalOnTimerStateChange { get; } = new();

    /// <summary>The remaining seconds, some times a second while the timer runs.</summary>
    public Signal<double> SignalOnTimeChange { get; } = new();

    /// <summary>Empty means none. Setting it starts over with the other timer.</summary>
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

    /// <summary>Reads the timer anew and tells its state, changed or not.</summary>
    public void RestartController()
    {
        if (!_isEnabled) return;
        Clear();
        if (TimerID is { Length: > 0 } id)
        {
            if (TimerManager.Instance?.Tm is not { } manager) return;
            var timer = manager.GetTimerInfo(id);
            if (!_isEnabled || TimerID != id) return; // this very look may let the timer expire, and who hears of that changes this
            CurrentTimerInfo = timer;
            manager.OnRefreshSignal.AddListener(OnRefresh);
        }
        UpdateState(report: true);
    }

    /// <summary>Lets go of the timer without telling anybody.</summary>
    void Clear()
    {
        TimerManager.Instance?.Tm.OnRefreshSignal.RemoveListener(OnRefresh);
        _runningRoutine?.Stop();
        (_runningRoutine, CurrentTimerInfo, State) = (null, null, TimerState.Undefined);
    }

    void OnRefresh(TimerRefreshEvent what, TimerInfoSO? timer)
    {
        if (!_isEnabled || timer == null || timer.ID != TimerID || IsOutdated(what, timer)) return;
        CurrentTimerInfo = what == TimerRefreshEvent.Disposed ? null : timer;
        UpdateState(report: false);
    }

    /// <summary>Who heard of it before has started the timer again, or ended it.</summary>
    static bool IsOutdated(TimerRefreshEvent what, TimerInfoSO timer) => what switch
    {
        TimerRefreshEvent.Expired => TimerManager.Instance?.Tm.GetExpiredTimerInfo(timer.ID) != timer,
        TimerRefreshEvent.Disposed => TimerManager.Instance?.Tm.IsTimerDefined(timer.ID) != false,
        _ => TimerManager.Instance?.Tm.GetRunningTimersWithPrefix(timer.ID).Contains(timer) != true,
    };

    void UpdateState(bool report)
    {
        var state = string.IsNullOrEmpty(TimerID) ? TimerState.Undefined
            : CurrentTimerInfo == null ? TimerState.NotRunning
            : CurrentTimerInfo.IsExpired ? TimerState.Expired
            : TimerState.Running;
        if (state == State && !report) return;
        State = state;
        if (state == TimerState.Running) DoTimeUpdate();
        if (State != state) return; // who heard the time has ended the timer, or switched this off
        _runningRoutine?.Stop();
        _runningRoutine = State == TimerState.Running ? (_owner.OrNull() ?? AGame.Instance)?.StartRoutine(KeepTellingTime()) : null;
        SignalOnTimerStateChange.Dispatch(State);
    }

    protected virtual void DoTimeUpdate() => SignalOnTimeChange.Dispatch(this.GetRemainingTimeInSeconds());

    IEnumerator KeepTellingTime()
    {
        while (true)
        {
            double due = Run.Clock.RealNow + UpdateFrequency;
            do yield return null; // makes nothing
            while (Run.Clock.RealNow < due);
            DoTimeUpdate();
        }
    }
}
