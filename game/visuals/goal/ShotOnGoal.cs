using System.Numerics;

namespace Game;

/// <summary>A ball that was shot at the goal. Its way along the ground and its height above the ground are animated separately.</summary>
public sealed class ShotOnGoal : Component
{
    public required CanvasGroup BallCanvasGroup { get; init; }
    public required SceneObject BallRootTransform { get; init; }
    public required SceneObject BallOffsetTransform { get; init; }

    /// <summary>The distance that the ball covers on the ground per second, in the coordinates of its parent object.</summary>
    public float ShotSpeed { get; init; } = 520;
    public float BounceDuration { get; init; } = 2;
    public float FadeOutDuration { get; init; } = 0.5f;

    /// <param name="start">The position in the world from which the ball is shot.</param>
    /// <param name="target">The points at which the ball hits the football goal and comes to rest, relative to the parent object of the
    /// ball.</param>
    /// <param name="onHit">Called when the ball reaches the football goal: with true if it hits the crossbar, with false if it hits the
    /// net.</param>
    /// <param name="onFinished">Called when the ball has faded out.</param>
    public void Shoot(Vector3 start, ShotTarget target, Action<bool> onHit, Action<ShotOnGoal> onFinished)
    {
        BallRootTransform.Position = start;
        BallOffsetTransform.AnchoredPosition = default;
        BallCanvasGroup.Alpha = 1;
        Vector3 ground = new(target.GroundCoordinates, 0), bounce = new(target.BounceCoordinates, 0);
        float flight = Vector3.Distance(ground, BallRootTransform.LocalPosition) / ShotSpeed;
        new TweenSequence()
            .Append(BallRootTransform.TweenLocalPosition(ground, flight).WithEase(Eases.Linear))
            .Join(BallOffsetTransform.TweenAnchoredY(target.VerticalOffset, flight).WithEase(Eases.OutQuad))
            .Call(() => onHit(target.IsBarHit))
            .Append(BallRootTransform.TweenLocalPosition(bounce, BounceDuration).WithEase(Eases.OutQuad))
            .Join(BallOffsetTransform.TweenAnchoredY(0, BounceDuration).WithEase(Eases.OutBounce))
            .Append(BallCanvasGroup.TweenAlpha(0, FadeOutDuration).After(BounceDuration - FadeOutDuration))
            .Call(() => onFinished(this))
            .WithTarget(this);
    }
}
