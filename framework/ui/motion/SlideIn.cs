using System.Numerics;

namespace Framework;

public enum SlideState { In, Out }

/// <summary>An element that appears and disappears with an animation, after a delay.</summary>
public abstract class SlideIn : Component
{
    /// <summary>The state in which the element is, or to which it is moving.</summary>
    public SlideState CurrentTargetState { get; private set; }
    public Ease SlideInTween { get; init; } = Eases.OutBack;
    public Ease SlideOutTween { get; init; } = Eases.InBack;
    public float Duration { get; init; } = 0.5f;
    public float SlideInDelay { get; set; }
    public float SlideOutDelay { get; set; }

    public void SetStateIn()
    {
        Begin(SlideState.In);
        SetStateInImpl();
    }

    public void SetStateOut()
    {
        Begin(SlideState.Out);
        SetStateOutImpl();
    }

    public void TweenSlideIn(float delayOffset = 0)
    {
        if (CurrentTargetState == SlideState.In) return;
        Begin(SlideState.In);
        SlideInImpl()?.WithEase(SlideInTween).After(SlideInDelay + delayOffset);
    }

    public void TweenSlideOut(float delayOffset = 0)
    {
        if (CurrentTargetState == SlideState.Out) return;
        Begin(SlideState.Out);
        SlideOutImpl()?.WithEase(SlideOutTween).After(SlideOutDelay + delayOffset);
    }

    void Begin(SlideState state)
    {
        CurrentTargetState = state;
        Tweens.Kill(Object);
    }

    protected abstract void SetStateInImpl();
    protected abstract void SetStateOutImpl();

    /// <returns>The tween that moves the element in, or null if an animator moves the element. <see cref="SlideInDelay"/> then has no
    /// effect.</returns>
    protected abstract Tween? SlideInImpl();

    /// <returns>The tween that moves the element out, or null if an animator moves the element. <see cref="SlideOutDelay"/> then has no
    /// effect.</returns>
    protected abstract Tween? SlideOutImpl();
}

/// <summary>Slides the element in from the left or right side of the screen, whichever is nearer.</summary>
public sealed class SlideInHorizontal : SlideIn
{
    const float Gap = 50;

    Vector2 _inPosition, _outPosition;

    /// <summary>
    /// Fades out this component's object while it slides out, because it would otherwise still be visible in a wide window.
    /// </summary>
    public required CanvasGroup CanvasGroup { get; init; }

    protected override void OnCreated()
    {
        _inPosition = Object.AnchoredPosition.xy;
        float side = Object.Position.X < 0 ? -1 : 1;
        _outPosition = _inPosition + new Vector2(side * (Object.SizeDelta.X + Gap), 0);
    }

    protected override void SetStateInImpl() => JumpTo(_inPosition, 1);

    protected override void SetStateOutImpl() => JumpTo(_outPosition, 0);

    protected override Tween SlideInImpl() => Move(_inPosition, 1);

    protected override Tween SlideOutImpl() => Move(_outPosition, 0);

    void JumpTo(Vector2 position, float alpha) =>
        (Object.AnchoredPosition, CanvasGroup.Alpha) = (new(position, Object.AnchoredPosition.Z), alpha);

    Tween Move(Vector2 position, float alpha) =>
        Object.TweenAnchoredPosition(position, Duration).OnStart(() => CanvasGroup.TweenAlpha(alpha, Duration).WithTarget(Object));
}

/// <summary>Scales the element up from 0, and down to 0 in half the time.</summary>
public sealed class SlideInScale : SlideIn
{
    protected override void SetStateInImpl() => Object.LocalScale = Vector3.One;

    protected override void SetStateOutImpl() => Object.LocalScale = Vector3.Zero;

    protected override Tween SlideInImpl() => Object.TweenScale(1, Duration);

    protected override Tween SlideOutImpl() => Object.TweenScale(0, Duration / 2);
}

/// <summary>Shows and hides an element of the user interface with the animation of an <see cref="Animator"/>.</summary>
public sealed class SlideInAnimator : SlideIn
{
    public required Animator Animator { get; init; }

    /// <summary>
    /// The animator's parameter that is true while the element should be visible. If <see cref="Invert"/> is set, the parameter is true
    /// while the element should be hidden.
    /// </summary>
    public required AnimatorParameter AnimatorStateBool { get; init; }

    /// <summary>The trigger that makes the animator jump to the end of an animation instead of playing it.</summary>
    public required AnimatorParameter AnimatorSkipTrigger { get; init; }

    /// <summary>
    /// Whether <see cref="AnimatorStateBool"/> is true while the element should be hidden, and false while it should be visible.
    /// </summary>
    public bool Invert { get; init; }

    protected override void SetStateInImpl() => Jump(isIn: true);

    protected override void SetStateOutImpl() => Jump(isIn: false);

    protected override Tween? SlideInImpl() => Move(isIn: true);

    protected override Tween? SlideOutImpl() => Move(isIn: false);

    void Jump(bool isIn)
    {
        Animator.Set(AnimatorStateBool, isIn != Invert);
        Animator.Trigger(AnimatorSkipTrigger);
    }

    Tween? Move(bool isIn)
    {
        Animator.ClearTrigger(AnimatorSkipTrigger);
        Animator.Set(AnimatorStateBool, isIn != Invert);
        return null;
    }
}
