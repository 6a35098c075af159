namespace Framework;

/// <summary>Follows the timer with a certain id while this component is enabled.</summary>
public class TimerController : Component, ITimerController
{
    bool _isInitialized;

    public TimerController() : this(new()) { }

    /// <param name="timer">The object that watches the timer and reports changes of its state to this component.</param>
    protected TimerController(TimerControllerObject timer)
    {
        Timer = timer;
        timer.BelongTo(this, OnStateChange, UpdateTime);
    }

    public TimerControllerObject Timer { get; }

    /// <summary>
    /// Called before all listeners when the state of the timer has changed, or when the controller begins to follow a timer.
    /// </summary>
    protected virtual void OnStateChange(TimerState state) { }

    /// <summary>
    /// Called regularly while the timer is running, by default four times per second, after the listeners of
    /// <see cref="TimerControllerObject.SignalOnTimeChange"/>.
    /// </summary>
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

/// <summary>Follows the timer with a certain id while this part of a window is shown.</summary>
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

    /// <inheritdoc cref="TimerController.OnStateChange"/>
    protected virtual void OnStateChange(TimerState state) { }

    /// <inheritdoc cref="TimerController.UpdateTime"/>
    protected virtual void UpdateTime() { }

    protected override void OnShow() => Timer.Enable();

    protected override void OnHide() => Timer.Disable();
}
