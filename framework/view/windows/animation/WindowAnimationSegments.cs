namespace Framework;

/// <summary>A movement that is part of opening and closing a window. It reports when it has finished.</summary>
public abstract class AWindowAnimationSegment : Component
{
    public Signal OnOpenAnimationFinishedSignal { get; } = new();
    public Signal OnCloseAnimationFinishedSignal { get; } = new();

    public WindowAnimationState AnimationState { get; private set; } = WindowAnimationState.Opened;
    public bool IsAnimating => AnimationState is WindowAnimationState.Opening or WindowAnimationState.Closing;

    /// <summary>Stops a running animation, without reporting its end, and shows the animated objects as in an open window.</summary>
    public void SetToOpenedState()
    {
        AnimationState = WindowAnimationState.Opened;
        Show(opened: true);
    }

    /// <summary>Stops a running animation, without reporting its end, and shows the animated objects as in a closed window.</summary>
    public void SetToClosedState()
    {
        AnimationState = WindowAnimationState.Closed;
        Show(opened: false);
    }

    /// <returns>False if the animation was not started, because the state was not <see cref="WindowAnimationState.Closed"/>.</returns>
    public bool StartOpenAnimation()
    {
        if (AnimationState != WindowAnimationState.Closed) return false;
        AnimationState = WindowAnimationState.Opening;
        Play(opens: true);
        return true;
    }

    /// <returns>False if the animation was not started, because the state was not <see cref="WindowAnimationState.Opened"/>.</returns>
    public bool StartCloseAnimation()
    {
        if (AnimationState != WindowAnimationState.Opened) return false;
        AnimationState = WindowAnimationState.Closing;
        Play(opens: false);
        return true;
    }

    /// <summary>Jumps to the end of the running animation and reports that it has finished.</summary>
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

    /// <summary>Stops all movements and shows the animated objects as in an open or closed window.</summary>
    protected abstract void Show(bool opened);

    /// <summary>
    /// Starts the movement. At its end, <see cref="OnOpenAnimationFinished"/> or <see cref="OnCloseAnimationFinished"/> must be called.
    /// </summary>
    protected abstract void Play(bool opens);
}

/// <summary>
/// A part of a window's opening and closing animation that an <see cref="Engine.Animator"/> plays. The animator needs the states "OpenIdle"
/// and "ClosedIdle". Its clips must call <see cref="AWindowAnimationSegment.OnOpenAnimationFinished"/> and
/// <see cref="AWindowAnimationSegment.OnCloseAnimationFinished"/>.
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
        // without an active animator and this parameter, no animation would report its end
        if (!Animator.IsActiveAndEnabled || !Animator.Has(AnimatorOpenParam))
        {
            Report(opens);
            return;
        }
        if (Animator.Has(AnimatorSkipParameter)) Animator.Set(AnimatorSkipParameter, SkipAnimation);
        Animator.Set(AnimatorOpenParam, opens);
    }
}

/// <summary>Moves one object by one or more tweens when the window opens, and plays them backwards when it closes.</summary>
public sealed class WindowTweenSegments : AWindowAnimationSegment
{
    readonly List<Tween> _running = [];
    int _runningCount;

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
        _runningCount = TweenAnimations.Count + 1;
        foreach (var animation in TweenAnimations)
            _running.Add(opens ? animation.Animate(AnimationTarget, OnTweenFinished) : animation.AnimateBack(AnimationTarget, OnTweenFinished));
        OnTweenFinished();

        void OnTweenFinished()
        {
            if (--_runningCount == 0) Report(opens);
        }
    }

    void Stop()
    {
        foreach (var tween in _running) tween.Kill();
        _running.Clear();
    }
}
