namespace Game;

/// <summary>Switches objects on while a timer runs and off when it does not, or the other way round.</summary>
public sealed class SetActiveWhileTimerIsRunning : AViewBehaviour
{
    public required ITimerController TimerController { get; init; }

    /// <summary>This one stands elsewhere: switched off it would hear no more.</summary>
    public required IReadOnlyList<SceneObject> ControlledObjects { get; init; }

    /// <summary>What they are while the timer runs.</summary>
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
