using System.Collections;
using System.Numerics;

namespace Game;

/// <summary>
/// Moves its object to a target, which can itself move, and enlarges it on the way. During the waiting times before and after, the object
/// is off the screen. All times are in seconds of real time.
/// </summary>
public sealed class GUIPositionTweener : Component
{
    public float Duration { get; init; } = 0.5f;
    public float Delay { get; set; }
    public float WaitForSecondsAfterReachingDestination { get; init; }

    /// <summary>How much is added to the scale of the moving object halfway to its target.</summary>
    public float ScaleIncrease { get; init; } = 0.5f;

    /// <summary>The target of the movement, as a fraction of the screen's width and height.</summary>
    public Vector3 TargetPosInViewport { get; set; }

    /// <summary>
    /// The target of the movement in world coordinates. Despite the name of this property, these are not screen coordinates.
    /// </summary>
    public Vector3 TargetPosInScreenSpace
    {
        get => Camera.Main.ViewportToWorld(TargetPosInViewport);
        set => TargetPosInViewport = Camera.Main.WorldToViewport(value);
    }

    public Signal SignalOnDestinationReached { get; } = new();
    public Signal SignalOnFinished { get; } = new();

    static Vector3 OffScreen => new(Screen.Size * 2, 0);

    /// <summary>
    /// Lets an object fly to a world position. The flight begins when the returned component starts. Until then, its <see cref="Delay"/>
    /// can be set.
    /// </summary>
    /// <returns>The component that moves the object, or null if there is no object.</returns>
    public static GUIPositionTweener? Tween(
        SceneObject? element, Vector3 target, float duration, float scaleIncrease, float waitForSecondsAfterReachingDestination) =>
        element.OrNull()?.Add(new GUIPositionTweener
        {
            Duration = duration,
            ScaleIncrease = scaleIncrease,
            WaitForSecondsAfterReachingDestination = waitForSecondsAfterReachingDestination,
            TargetPosInScreenSpace = target,
        });

    protected override void OnStarted() => StartRoutine(Fly());

    IEnumerator Fly()
    {
        var (position, scale) = (Camera.Main.WorldToViewport(Object.Position), Object.LocalScale);
        if (Delay > 0)
        {
            Object.Position = OffScreen;
            yield return Wait.RealSeconds(Delay);
        }
        float last = 0;
        for (float timer = 0; timer < Duration; timer += Run.Clock.UnscaledDelta)
        {
            float fromMiddle = 2 * timer / Duration - 1, fraction = (1 + fromMiddle * fromMiddle * fromMiddle) / 2;
            position = Vector3.Lerp(position, TargetPosInViewport, (fraction - last) / (1 - last));
            Object.Position = Camera.Main.ViewportToWorld(position);
            Object.LocalScale = scale + new Vector3(ScaleIncrease * (1 - fromMiddle * fromMiddle));
            last = fraction;
            yield return null;
        }
        (Object.Position, Object.LocalScale) = (TargetPosInScreenSpace, scale);
        SignalOnDestinationReached.Dispatch();
        yield return null;
        if (WaitForSecondsAfterReachingDestination > 0)
        {
            Object.Position = OffScreen;
            yield return Wait.RealSeconds(WaitForSecondsAfterReachingDestination);
        }
        SignalOnFinished.Dispatch();
    }
}
