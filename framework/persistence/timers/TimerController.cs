namespace Framework;

/// <summary>A controller in a scene. It follows its timer while it is enabled.</summary>
public class TimerController : Component, ITimerController
{
    bool _isInitialized;

    public TimerController() : this(new()) { }

    /// <param name="timer">Decides what the id means.</param>
    protected TimerController(TimerControllerObject timer)
    {
        Timer = timer;
        timer.BelongTo(this, OnStateChange, UpdateTime);
    }

    public TimerControllerObject Timer { get; }

    /// <summary>Before anybody else hears it.</summary>
    protected virtual void OnStateChange(TimerState state) { }

    /// <summary>Some times a second while the timer runs.</summary>
    protected virtual void UpdateTime() { }

    protected override void OnStarted()
    {
        _isInitialized = true;
        Timer.Enable();
    }

    protected override void OnEnabled()
    {
        if (_isInitialized) Timer.Enable();
    }

    protected override void OnDisabled() => Timer.Disable();
}

/// <summary>A controller in a window. It follows its timer while its view is shown.</summary>
public class TimerControllerInWindow : AWindowBehaviour, ITimerController
{
    public TimerControllerInWindow() : this(new()) { }

    /// <inheritdoc cref="TimerController(TimerControllerObject)"/>
    protected TimerControllerInWindow(TimerControllerObject timer)
    {
        Timer = timer;
        timer.BelongTo(this, OnStateChange, UpdateTime);
    }

    public TimerControllerObject Timer { get; }

    /// <summary>Before anybody else hears it.</summary>
    protected virtual void OnStateChange(TimerState state) { }

    /// <summary>Some times a second while the timer runs.</summary>
    protected virtual void UpdateTime() { }

    protected override void OnShow() => Timer.Enable();

    protected override void OnHide() => Timer.Disable();
}
