using System.Collections;
using Engine;
using Framework.Core.Root;
using Framework.Core.Signals;

namespace Framework.Persistence.Timers;

/// <summary>A controller that its owner switches on and off.</summary>
/// <param name="owner">Runs the routine that tells the time; the game's root if there is none.</param>
public sealed class TimerControllerObject(string? timerID = null, Component? owner = null) : ITimerController
{
    Routine? _runningRoutine;
    bool _isEnabled;

    /// <summary>Real seconds between two reports of the time.</summary>
    public float UpdateFrequency { get; set; } = 0.25f;

    public TimerState State { get; private set; }
    public TimerInfoSO? CurrentTimerInfo { get; private set; }
    public Signal<TimerState> SignalOnTimerStateChange { get; } = new();
    public Signal<double> SignalOnTimeChange { get; } = new();

    public string? TimerID
    {
        get;
        set
        {
            field = value;
            if (_isEnabled) RestartController();
        }
    } = timerID;

    public void Enable()
    {
        _isEnabled = true;
        RestartController();
    }

    public void Enable(string? timerID)
    {
        Disable();
        TimerID = timerID;
        Enable();
    }

    public void Disable()
    {
        _isEnabled = false;
        Clear();
    }

    public void RestartController()
    {
        Clear();
        if (!string.IsNullOrEmpty(TimerID))
        {
            if (TimerManager.Find() is not { } manager) return;
            manager.OnRefreshSignal.AddListener(OnRefresh);
            CurrentTimerInfo = manager.GetTimerInfo(TimerID);
        }
        UpdateState(report: true);
    }

    /// <summary>Tells nobody.</summary>
    void Clear()
    {
        TimerManager.Find()?.OnRefreshSignal.RemoveListener(OnRefresh);
        _runningRoutine?.Stop();
        (_runningRoutine, CurrentTimerInfo, State) = (null, null, TimerState.Undefined);
    }

    void OnRefresh(TimerRefreshEvent what, TimerInfoSO? timer)
    {
        if (timer == null || timer.ID != TimerID) return;
        CurrentTimerInfo = what == TimerRefreshEvent.Disposed ? null : timer;
        UpdateState(report: false);
    }

    void UpdateState(bool report)
    {
        var state = string.IsNullOrEmpty(TimerID) ? TimerState.Undefined
            : CurrentTimerInfo == null ? TimerState.NotRunning
            : CurrentTimerInfo.IsExpired ? TimerState.Expired
            : TimerState.Running;
        if (state == State && !report) return;
        State = state;
        if (state == TimerState.Running) TellTime();
        _runningRoutine?.Stop();
        _runningRoutine = State == TimerState.Running ? (owner.OrNone() ?? AGame.Instance.OrNone())?.StartRoutine(KeepTellingTime()) : null;
        SignalOnTimerStateChange.Dispatch(State);
    }

    void TellTime() => SignalOnTimeChange.Dispatch(this.GetRemainingTimeInSeconds());

    IEnumerator KeepTellingTime()
    {
        while (true)
        {
            for (double due = Run.Clock.RealNow + UpdateFrequency; Run.Clock.RealNow < due;) yield return null; // makes nothing
            TellTime();
        }
    }
}
