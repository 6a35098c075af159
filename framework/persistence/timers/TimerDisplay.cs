namespace Framework;

public enum TimerDisplayFormat
{
    /// <summary>The two largest units of time, such as 2h30m or 1m05s; below one minute only the seconds, such as 5s.</summary>
    HighestTwo,

    /// <summary>Digits with colons, such as 01:05.</summary>
    Digital,
}

/// <summary>
/// Shows the remaining time of a timer while this display is enabled and visible. Shows zero if the timer is not running.
/// </summary>
public class TimerDisplay : AViewBehaviour
{
    ITimerController? _timerController;
    long _shownSeconds = -1;

    public required Label TimeText { get; init; }

    /// <summary>If set, the remaining time is passed to the text as its parameter "TIME", instead of replacing the whole text.</summary>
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
        if (!IsLinked) OnShowView(); // a display without a parent view has to show itself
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

    /// <summary>Shows the time of the timer controller, and updates it until this display is hidden or disabled.</summary>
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
        long wholeSeconds = (long)Math.Round(Math.Max(0, seconds), 3);
        if (wholeSeconds == _shownSeconds) return; // builds a new text only once per second, not with each update
        _shownSeconds = wholeSeconds;
        string text = DisplayFormat switch
        {
            TimerDisplayFormat.HighestTwo => DateTimeHelper.TimeToStringHighest2(wholeSeconds),
            TimerDisplayFormat.Digital => DateTimeHelper.TimeToIntervalDigital((double)wholeSeconds),
        };
        if (Parameters != null) Parameters.Set("TIME", text);
        else TimeText.Text = text;
    }
}
