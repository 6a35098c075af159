namespace Framework;

/// <summary>Plays the opening and closing of the window on its object.</summary>
public abstract class AWindowAnimationController : Component
{
    public Signal OnOpenAnimationFinishedSignal { get; } = new();
    public Signal OnCloseAnimationFinishedSignal { get; } = new();

    public abstract bool IsOpened { get; }
    public abstract bool IsAnimating { get; }

    public abstract void SetToOpenedState();

    public abstract void SetToClosedState();

    public abstract void StartOpenAnimation(Action? openFinishedCallback = null);

    public abstract void StartCloseAnimation(Action? closeFinishedCallback = null);

    /// <summary>Jumps to the end of what is playing and reports it, once.</summary>
    public abstract void FinishAnimation();
}
