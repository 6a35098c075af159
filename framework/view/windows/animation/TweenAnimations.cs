/*
 * Supplies the movements that ATweenAnimation schedules: two abstract classes hold the start and
 * end values, and each sealed class chooses the property of the target that they apply to. Before
 * a movement plays, the base class calls SetToStartState, which writes the start value through
 * Set, and then Animate, which creates the tween towards the end value. Jumping to either end goes
 * through Set too, so Set and Animate of a class must act on the same property.
 */
using System.Numerics;

namespace Framework;

public abstract class ATweenTransformAnimation : ATweenAnimation
{
    /// <summary>
    /// With both defaults, a scale shrinks from 1 to 0 when played forwards, whereas the alpha
    /// defaults below fade in from 0 to 1.
    /// </summary>
    public Vector3 StartState { get; init; } = Vector3.One;
    public Vector3 EndState { get; init; }

    protected abstract void Set(SceneObject target, Vector3 state);

    public override void SetToStartState(SceneObject target) => Set(target, StartState);

    public override void SetToEndState(SceneObject target) => Set(target, EndState);
}

public sealed class TweenScaleAnimation : ATweenTransformAnimation
{
    protected override void Set(SceneObject target, Vector3 state) => target.LocalScale = state;

    /// <summary>
    /// Only the end is passed, so the start state must already have been set.
    /// </summary>
    protected override Tween Animate(SceneObject target, float duration) => target.TweenScale(EndState, duration);
}

public sealed class TweenTranslateAnimation : ATweenTransformAnimation
{
    protected override void Set(SceneObject target, Vector3 state) => target.LocalPosition = state;

    protected override Tween Animate(SceneObject target, float duration) => target.TweenLocalPosition(EndState, duration);
}

public sealed class TweenAnchoredPos3DAnimation : ATweenTransformAnimation
{
    protected override void Set(SceneObject target, Vector3 state) => target.AnchoredPosition = state;

    protected override Tween Animate(SceneObject target, float duration) => target.TweenAnchoredPosition(EndState, duration);
}

public enum RotateMode
{
    /// <summary>Turns the shorter way.</summary>
    Fast,

    /// <summary>Turns by the whole difference, even if that is more than 360 degrees.</summary>
    Full,
}

/// <summary>
/// Rotates a part of a window from <see cref="ATweenTransformAnimation.StartState"/> to <see cref="ATweenTransformAnimation.EndState"/>,
/// which are angles in degrees.
/// </summary>
public sealed class TweenRotateAnimation : ATweenTransformAnimation
{
    public RotateMode RotateMode { get; init; }

    protected override void Set(SceneObject target, Vector3 state) => target.LocalAngles = state;

    /// <summary>
    /// From 0 to 270 degrees, Fast turns 90 degrees backwards, and Full turns 270 degrees forwards.
    /// </summary>
    protected override Tween Animate(SceneObject target, float duration) =>
        RotateMode == RotateMode.Fast ? target.TweenAngles(EndState, duration) : TurnFully(target, duration);

    /// <summary>
    /// Interpolates the angles themselves, so whole turns count: from 0 to 720 degrees, a fraction
    /// of 0.25 gives 180. Vector3.Lerp does not clamp, so a fraction above 1 turns past EndState.
    /// </summary>
    Tween TurnFully(SceneObject target, float duration)
    {
        float fraction = 0;
        // The setter also stores the fraction, because the getter has to return the current
        // progress.
        return Tween.To(() => fraction, value => Set(target, Vector3.Lerp(StartState, EndState, fraction = value)), 1, duration).WithTarget(target);
    }
}

public abstract class ATweenAlphaAnimation : ATweenAnimation
{
    public float StartAlpha { get; init; }
    public float EndAlpha { get; init; } = 1;

    protected abstract void Set(SceneObject target, float alpha);

    public override void SetToStartState(SceneObject target) => Set(target, StartAlpha);

    public override void SetToEndState(SceneObject target) => Set(target, EndAlpha);
}

public sealed class TweenCanvasGroupAnimation : ATweenAlphaAnimation
{
    /// <summary>
    /// The target must have a CanvasGroup, as a missing one is not added here.
    /// </summary>
    protected override void Set(SceneObject target, float alpha) => target.Get<CanvasGroup>()!.Alpha = alpha;

    protected override Tween Animate(SceneObject target, float duration) => target.Get<CanvasGroup>()!.TweenAlpha(EndAlpha, duration);
}

public sealed class TweenGraphicAlphaAnimation : ATweenAlphaAnimation
{
    /// <summary>
    /// Needs a Graphic on the target itself.
    /// </summary>
    protected override void Set(SceneObject target, float alpha) => target.Get<Graphic>()!.SetAlpha(alpha);

    protected override Tween Animate(SceneObject target, float duration) => target.Get<Graphic>()!.TweenAlpha(EndAlpha, duration);
}
