namespace Game;

/// <summary>
/// Activates objects while a timer runs, and deactivates them while it does not. If <see cref="Active"/> is false, it does the opposite.
/// </summary>
public sealed class SetActiveWhileTimerIsRunning : AViewBehaviour
{
    public required ITimerController TimerController { get; init; }

    /// <summary>
    /// The objects to control. This component must not be on one of them, because it gets no signals while it is inactive.
    /// </summary>
    public required IReadOnlyList<SceneObject> ControlledObjects { get; init; }

    /// <summary>Whether the objects are active while the timer runs. If false, they are active while it does not run.</summary>
    public bool Active { get; init; } = true;

    protected override void OnShow()
    {
        Subscribe(TimerController.SignalOnTimerStateChange, React);
        React(TimerController.State);
    }

    void React(TimerState state)
    {
        foreach (var controlled in ControlledObjects) controlled.Active = Active == (state == TimerState.Running);
    }
}
