namespace Framework;

/// <summary>One of the things that move while a window opens and closes. It reports each end that it reaches by itself.</summary>
public abstract class AWindowAnimationSegment : Component
{
    public Signal OnOpenAnimationFinishedSignal { get; } = new();
    public Signal OnCloseAnimationFinishedSignal { get; } = new();

    public WindowAnimationState AnimationState { get; private set; } = WindowAnimationState.Opened;
    public bool IsAnimating => AnimationState is WindowAnimationState.Opening or WindowAnimationState.Closing;

    /// <summary>At once; what is playing ends without a report.</summary>
    public void SetToOpenedState()
    {
        AnimationState = WindowAnimationState.Opened;
        Show(opened: true);
    }

    /// <inheritdoc cref="SetToOpenedState"/>
    public void SetToClosedState()
    {
        AnimationState = WindowAnimationState.Closed;
        Show(opened: false);
    }

    /// <returns>False when it is not closed: then nothing happens.</returns>
    public bool StartOpenAnimation()
    {
        if (AnimationState != WindowAnimationState.Closed) return false;
        AnimationState = WindowAnimationState.Opening;
        Play(opens: true);
        return true;
    }

    /// <returns>False when it is not open: then nothing happens.</returns>
    public bool StartCloseAnimation()
    {
        if (AnimationState != WindowAnimationState.Opened) return false;
        AnimationState = WindowAnimationState.Closing;
        Play(opens: false);
        return true;
    }

    /// <summary>Jumps to the end of what is playing and reports it.</summary>
    public void FinishAnimation()
    {
        if (!IsAnimating) return;
        bool opens = AnimationState == WindowAnimationState.Opening;
        Show(opens);
        Report(opens);
    }

    public void OnOpenAnimationFinished()
    {
        AnimationState = WindowAnimationState.Opened;
        OnOpenAnimationFinishedSignal.Dispatch();
    }

    public void OnCloseAnimationFinished()
    {
        AnimationState = WindowAnimationState.Closed;
        OnCloseAnimationFinishedSignal.Dispatch();
    }

    protected void Report(bool opened)
    {
        if (opened) OnOpenAnimationFinished();
        else OnCloseAnimationFinished();
    }

    /// <summary>Puts it where it rests, and stops what still moves.</summary>
    protected abstract void Show(bool opened);

    /// <summary>Moves it, and reports the end.</summary>
    protected abstract void Play(bool opens);
}

/// <summary>
/// Leaves the movement to an animator with the states "OpenIdle" and "ClosedIdle". Its clips call
/// <see cref="AWindowAnimationSegment.OnOpenAnimationFinished"/> and <see cref="AWindowAnimationSegment.OnCloseAnimationFinished"/>.
/// </summary>
public sealed class WindowAnimationBridge : AWindowAnimationSegment
{
    public required Animator Animator { get; init; }
    public bool SkipAnimation { get; init; }
    public string AnimatorOpenParam { get; init; } = "isOpen";
    public string AnimatorSkipParameter { get; init; } = "skipAnim";

    protected override void Show(bool opened)
    {
        if (!Animator.Has(AnimatorOpenParam)) return;
        Animator.Set(AnimatorOpenParam, opened);
        Animator.Play(opened ? "OpenIdle" : "ClosedIdle");
    }

    protected override void Play(bool opens)
    {
        if (!Animator.IsActiveAndEnabled || !Animator.Has(AnimatorOpenParam)) // it would never report
        {
            Report(opens);
            return;
        }
        if (Animator.Has(AnimatorSkipParameter)) Animator.Set(AnimatorSkipParameter, SkipAnimation);
        Animator.Set(AnimatorOpenParam, opens);
    }
}

/// <summary>Moves one object in one or more ways, and closes by playing them backwards.</summary>
public sealed class WindowTweenSegments : AWindowAnimationSegment
{
    readonly List<Tween> _running = [];
    int _awaited;

    public required SceneObject AnimationTarget { get; init; }
    public required IReadOnlyList<ATweenAnimation> TweenAnimations { get; init; }

    protected override void OnDestroyed() => Stop();

    protected override void Show(bool opened)
    {
        Stop();
        foreach (var animation in TweenAnimations) animation.Set(AnimationTarget, toEnd: opened);
    }

    protected override void Play(bool opens)
    {
        Stop();
        _awaited = TweenAnimations.Count + 1;
        foreach (var animation in TweenAnimations)
            _running.Add(opens ? animation.Animate(AnimationTarget, Arrive) : animation.AnimateBack(AnimationTarget, Arrive));
        Arrive();

        void Arrive()
        {
            if (--_awaited == 0) Report(opens);
        }
    }

    void Stop()
    {
        foreach (var tween in _running) tween.Kill();
        _running.Clear();
    }
}
