namespace Framework;

public enum TimerDisplayFormat
{
    /// <summary>1m05s.</summary>
    HighestTwo,

    /// <summary>01:05.</summary>
    Digital,
}

/// <summary>Writes how much of a timer is left, as long as it is on and seen. Without a running timer that is nothing.</summary>
public class TimerDisplay : AViewBehaviour
{
    ITimerController? _timerController;
    long _shownSeconds = -1;

    public required Label TimeText { get; init; }

    /// <summary>For a text that names the time by its parameter "TIME".</summary>
    public TermParameters? Parameters { get; init; }
    public TimerDisplayFormat DisplayFormat { get; init; }

    public ITimerController? TimerController
    {
        get => _timerController;
        set
        {
            UnregisterTimerStateListener();
            _timerController = value;
            if (IsVisible) RegisterTimerStateListener();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!IsLinked) OnShowView(); // outside a view nobody else does
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (IsVisible) RegisterTimerStateListener();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        UnregisterTimerStateListener();
    }

    protected override void OnShow() => RegisterTimerStateListener();

    /// <summary>Follows the controller until the display is hidden or switched off.</summary>
    public void RegisterTimerStateListener()
    {
        if (!Enabled || !_timerController.Exists()) return;
        Subscribe(_timerController.SignalOnTimerStateChange, UpdateState, Until.Hidden);
        Subscribe(_timerController.SignalOnTimeChange, UpdateTime, Until.Hidden);
        UpdateState(_timerController.State);
    }

    public void UnregisterTimerStateListener()
    {
        Unsubscribe(_timerController.OrNull()?.SignalOnTimerStateChange, UpdateState);
        Unsubscribe(_timerController.OrNull()?.SignalOnTimeChange, UpdateTime);
    }

    public void UpdateState(TimerState state) => UpdateTime(state == TimerState.Running ? _timerController!.GetRemainingTimeInSeconds() : 0);

    public virtual void UpdateTime(double seconds)
    {
        long whole = (long)Math.Round(Math.Max(0, seconds), 3);
        if (whole == _shownSeconds) return; // a text is built once a second, not each time it is asked for
        _shownSeconds = whole;
        string text = DisplayFormat switch
        {
            TimerDisplayFormat.HighestTwo => DateTimeHelper.TimeToStringHighest2(whole),
            TimerDisplayFormat.Digital => DateTimeHelper.TimeToIntervalDigital((double)whole),
        };
        if (Parameters != null) Parameters.Set("TIME", text);
        else TimeText.Text = text;
    }
}
