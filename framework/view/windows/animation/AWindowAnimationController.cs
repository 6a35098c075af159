namespace Framework;

/// <summary>Animates the opening and closing of a window.</summary>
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

    /// <summary>Jumps to the end of the running animation and reports that it has finished.</summary>
    public abstract void FinishAnimation();
}
