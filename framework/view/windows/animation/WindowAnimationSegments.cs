namespace Framework;

/// <summary>One of the things that move while a window opens and closes. It reports each end that it reaches by itself.</summary>
public abstract class AWindowAnimationSegment : Component
{
    public Signal OnOpenAnimationFinishedSignal { get; } = new();
    public Signal OnCloseAnimationFinishedSignal { get; } = new();

    /// <summary>At once; what is playing ends without a report.</summary>
    public abstract void SetToOpenedState();

    /// <inheritdoc cref="SetToOpenedState"/>
    public abstract void SetToClosedState();

    public abstract void StartOpenAnimation();

    public abstract void StartCloseAnimation();

    public void OnOpenAnimationFinished() => OnOpenAnimationFinishedSignal.Dispatch();

    public void OnCloseAnimationFinished() => OnCloseAnimationFinishedSignal.Dispatch();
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

    public override void SetToOpenedState() => Rest("OpenIdle", opened: true);

    public override void SetToClosedState() => Rest("ClosedIdle", opened: false);

    void Rest(string state, bool opened)
    {
        Animator.Set(AnimatorOpenParam, opened);
        Animator.Play(state);
    }

    public override void StartOpenAnimation()
    {
        if (!Start(opens: true)) OnOpenAnimationFinished();
    }

    public override void StartCloseAnimation()
    {
        if (!Start(opens: false)) OnCloseAnimationFinished();
    }

    /// <returns>False when the animator is switched off: it would never report.</returns>
    bool Start(bool opens)
    {
        if (!Animator.IsActiveAndEnabled) return false;
        Animator.Set(AnimatorSkipParameter, SkipAnimation);
        Animator.Set(AnimatorOpenParam, opens);
        return true;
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

    public override void SetToOpenedState() => Set(toEnd: true);

    public override void SetToClosedState() => Set(toEnd: false);

    void Set(bool toEnd)
    {
        Stop();
        foreach (var animation in TweenAnimations) animation.Set(AnimationTarget, toEnd);
    }

    public override void StartOpenAnimation() =>
        Play(OnOpenAnimationFinished, (animation, report) => animation.Animate(AnimationTarget, report));

    public override void StartCloseAnimation() =>
        Play(OnCloseAnimationFinished, (animation, report) => animation.AnimateBack(AnimationTarget, report));

    void Play(Action finished, Func<ATweenAnimation, Action, Tween> animate)
    {
        Stop();
        _awaited = TweenAnimations.Count + 1;
        foreach (var animation in TweenAnimations) _running.Add(animate(animation, Report));
        Report();

        void Report()
        {
            if (--_awaited == 0) finished();
        }
    }

    void Stop()
    {
        foreach (var tween in _running) tween.Kill();
        _running.Clear();
    }
}
