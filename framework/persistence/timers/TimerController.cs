using Engine;
using Framework.Core.Signals;
using Framework.View.Windows;

namespace Framework.Persistence.Timers;

/// <summary>A controller in a scene. It follows its timer while it is enabled.</summary>
public class TimerController : Component, ITimerController
{
    readonly TimerControllerObject _timer;
    string? _timerID;
    bool _isInitialized;

    public TimerController()
    {
        _timer = new(owner: this);
        SignalOnTimerStateChange.AddListener(OnStateChange);
        SignalOnTimeChange.AddListener(_ => UpdateTime());
    }

    public virtual string? TimerID
    {
        get => _timerID;
        set
        {
            _timerID = value;
            RestartController();
        }
    }

    public float UpdateFrequency { get => _timer.UpdateFrequency; init => _timer.UpdateFrequency = value; }
    public TimerState State => _timer.State;
    public TimerInfoSO? CurrentTimerInfo => _timer.CurrentTimerInfo;
    public Signal<TimerState> SignalOnTimerStateChange => _timer.SignalOnTimerStateChange;
    public Signal<double> SignalOnTimeChange => _timer.SignalOnTimeChange;

    public void RestartController()
    {
        if (_isInitialized && IsActiveAndEnabled) _timer.Enable(TimerID);
    }

    protected override void OnStarted()
    {
        _isInitialized = true;
        RestartController();
    }

    protected override void OnEnabled() => RestartController();

    protected override void OnDisabled() => _timer.Disable();

    protected virtual void OnStateChange(TimerState state) { }

    protected virtual void UpdateTime() { }
}

/// <summary>A controller in a window. It follows its timer while its view is shown.</summary>
public class TimerControllerInWindow : AWindowBehaviour, ITimerController
{
    readonly TimerControllerObject _timer;
    string? _timerID;

    public TimerControllerInWindow()
    {
        _timer = new(owner: this);
        SignalOnTimerStateChange.AddListener(OnStateChange);
        SignalOnTimeChange.AddListener(_ => UpdateTime());
    }

    public virtual string? TimerID
    {
        get => _timerID;
        set
        {
            _timerID = value;
            RestartController();
        }
    }

    public float UpdateFrequency { get => _timer.UpdateFrequency; init => _timer.UpdateFrequency = value; }
    public TimerState State => _timer.State;
    public TimerInfoSO? CurrentTimerInfo => _timer.CurrentTimerInfo;
    public Signal<TimerState> SignalOnTimerStateChange => _timer.SignalOnTimerStateChange;
    public Signal<double> SignalOnTimeChange => _timer.SignalOnTimeChange;

    public void RestartController()
    {
        if (IsVisible) _timer.Enable(TimerID);
    }

    protected override void OnShow() => RestartController();

    protected override void OnHide() => _timer.Disable();

    protected virtual void OnStateChange(TimerState state) { }

    protected virtual void UpdateTime() { }
}
