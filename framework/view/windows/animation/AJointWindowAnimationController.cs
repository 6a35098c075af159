namespace Framework;

public enum WindowAnimationState { Closed, Opening, Opened, Closing }

/// <summary>Moves several things at once, and has finished when the last of them has arrived.</summary>
public abstract class AJointWindowAnimationController : AWindowAnimationController
{
    Action? _finished;
    Routine? _delay;
    int _awaited;

    /// <summary>Lets a new window settle before it moves.</summary>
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
        _awaited = 1;
        if (SafeCall.Invoke(Play, opens, "window animation")) Report();
        else Finish(opens); // the window would wait for ever
    }

    /// <summary>An opening without any ends at once.</summary>
    protected abstract bool HasMovements { get; }

    /// <summary>Puts everything where it stands in a window at rest, at once and without a report. Stops what still moves.</summary>
    protected abstract void Show(bool opened);

    /// <summary>Starts all movements, each after a call of <see cref="Await"/>.</summary>
    protected abstract void Play(bool opens);

    protected void Await() => _awaited++;

    /// <summary>One of the movements has arrived.</summary>
    protected void Report()
    {
        if (IsAnimating && --_awaited == 0) Finish(State == WindowAnimationState.Opening);
    }

    /// <summary>The callback of an opening comes before its signal, that of a closing after it.</summary>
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
