namespace Framework;

public enum WindowAnimationState { Closed, Opening, Opened, Closing }

/// <summary>Animates several objects at the same time. The animation has finished when all of them have.</summary>
public abstract class AJointWindowAnimationController : AWindowAnimationController
{
    Action? _finished;
    Routine? _delay;
    int _runningMovements;

    /// <summary>The number of frames before the opening animation starts, so that the layout of a new window is complete.</summary>
    public int OpenAnimationFramesDelay { get; init; } = 2;
    public WindowAnimationState State { get; private set; } = WindowAnimationState.Opened;

    public override bool IsOpened => State == WindowAnimationState.Opened;
    public override bool IsAnimating => State is WindowAnimationState.Opening or WindowAnimationState.Closing;

    protected override void OnDestroyed() => FinishAnimation();

    public override void SetToOpenedState()
    {
        Show(opened: true);
        State = WindowAnimationState.Opened;
    }

    public override void SetToClosedState()
    {
        Show(opened: false);
        State = WindowAnimationState.Closed;
    }

    public override void StartOpenAnimation(Action? openFinishedCallback = null)
    {
        SetToClosedState();
        (State, _finished) = (WindowAnimationState.Opening, openFinishedCallback);
        if (OpenAnimationFramesDelay < 1 || !HasMovements) Start(opens: true);
        else _delay = this.InvokeInFrames(() => Start(opens: true), OpenAnimationFramesDelay);
    }

    public override void StartCloseAnimation(Action? closeFinishedCallback = null)
    {
        _delay?.Stop();
        (State, _finished) = (WindowAnimationState.Closing, closeFinishedCallback);
        Start(opens: false);
    }

    void Start(bool opens)
    {
        _runningMovements = 1;
        if (SafeCall.Invoke(Play, opens, "window animation")) Report();
        else Finish(opens); // after an exception in Play, the window would otherwise wait forever for the end of the animation
    }

    /// <summary>Whether there is anything to animate. Otherwise the window opens without waiting.</summary>
    protected abstract bool HasMovements { get; }

    /// <summary>
    /// Stops all movements and shows the objects as in an open or closed window. Does not report that the animation has ended.
    /// </summary>
    protected abstract void Show(bool opened);

    /// <summary>
    /// Starts all movements of the window's animation. <see cref="Await"/> must be called before each movement, and <see cref="Report"/> at
    /// the end of each movement.
    /// </summary>
    protected abstract void Play(bool opens);

    /// <summary>Registers a movement that the animation has to wait for.</summary>
    protected void Await() => _runningMovements++;

    /// <summary>
    /// To be called when a movement has ended. The animation ends when all movements that were registered with <see cref="Await"/> have
    /// ended.
    /// </summary>
    protected void Report()
    {
        if (IsAnimating && --_runningMovements == 0) Finish(State == WindowAnimationState.Opening);
    }

    /// <summary>Ends the animation, and notifies the window and the listeners.</summary>
    void Finish(bool opened)
    {
        var finished = _finished;
        (_finished, State) = (null, opened ? WindowAnimationState.Opened : WindowAnimationState.Closed);
        if (opened) finished?.Invoke();
        (opened ? OnOpenAnimationFinishedSignal : OnCloseAnimationFinishedSignal).Dispatch();
        if (!opened) finished?.Invoke();
    }

    public override void FinishAnimation()
    {
        if (!IsAnimating) return;
        _delay?.Stop();
        bool opened = State == WindowAnimationState.Opening;
        Show(opened);
        Finish(opened);
    }
}
