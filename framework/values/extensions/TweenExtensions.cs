using System.Numerics;

namespace Framework;

/// <summary>Tweens that can run at the same time as others on the same object, or that follow a moving target.</summary>
public static class TweenExtensions
{
    /// <summary>
    /// Makes the object swing and return to its previous state. Other tweens can change the same property at the same time.
    /// </summary>
    public static Tween TweenBlendablePunchPosition(
        this SceneObject sceneObject, Vector3 punch, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(offset => sceneObject.Position += offset, punch, seconds, vibrato, elasticity).WithTarget(sceneObject);

    /// <inheritdoc cref="TweenBlendablePunchPosition"/>
    public static Tween TweenBlendablePunchLocalPosition(
        this SceneObject sceneObject, Vector3 punch, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(offset => sceneObject.LocalPosition += offset, punch, seconds, vibrato, elasticity).WithTarget(sceneObject);

    /// <inheritdoc cref="TweenBlendablePunchPosition"/>
    public static Tween TweenBlendablePunchScale(
        this SceneObject sceneObject, Vector3 punch, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(offset => sceneObject.LocalScale += offset, punch, seconds, vibrato, elasticity).WithTarget(sceneObject);

    /// <inheritdoc cref="TweenBlendablePunchPosition"/>
    /// <param name="sceneObject">The object that swings.</param>
    /// <param name="punch">The first and largest swing, in degrees.</param>
    /// <param name="seconds">The duration until the object rests.</param>
    /// <param name="vibrato">How many times the object passes its initial rotation before it rests.</param>
    /// <param name="elasticity">How far the object swings to the opposite side, from 0 (not at all) to 1 (as far as in the first
    /// direction).</param>
    public static Tween TweenBlendablePunchRotation(
        this SceneObject sceneObject, Vector3 punch, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(offset => sceneObject.LocalAngles += offset, punch, seconds, vibrato, elasticity).WithTarget(sceneObject);

    /// <summary>Moves the object straight to a target. The object reaches the target even if the target moves.</summary>
    public static Tween TweenMove(this SceneObject sceneObject, SceneObject to, float seconds) => sceneObject.TweenMove(to, Vector3.Zero, seconds);

    /// <inheritdoc cref="TweenMove(SceneObject, SceneObject, float)"/>
    /// <param name="sceneObject">The object that moves.</param>
    /// <param name="to">The object to move to.</param>
    /// <param name="localOffset">The point to reach, relative to the target.</param>
    /// <param name="seconds">The duration of the movement.</param>
    public static Tween TweenMove(this SceneObject sceneObject, SceneObject to, Vector3 localOffset, float seconds) =>
        Approach((_, fraction) => sceneObject.Position += fraction * (to.ToWorld(localOffset) - sceneObject.Position), seconds).WithTarget(sceneObject);

    /// <summary>Moves the object along a curve to a target.</summary>
    /// <param name="sceneObject">The object that moves.</param>
    /// <param name="to">The target, which is reached even if it moves.</param>
    /// <param name="localOffset">The end point of the movement, in local coordinates of <paramref name="to"/>.</param>
    /// <param name="forwardVector">The direction in which the player looks at the movement. Seen in this direction, the curve bends to the
    /// right.</param>
    /// <param name="amplitude">The largest distance of the curve from the straight line. If negative, the curve bends to the left.</param>
    /// <param name="seconds">The duration of the movement.</param>
    /// <param name="rotate">Whether to turn a 3D model into the direction of its movement. A flat image would be turned edge-on.</param>
    public static Tween TweenMoveParabola(
        this SceneObject sceneObject, SceneObject to, Vector3 localOffset, Vector3 forwardVector,
        float amplitude, float seconds, bool rotate = false)
    {
        var straight = sceneObject.Position;
        return Approach(Move, seconds).WithTarget(sceneObject);

        void Move(float progress, float fraction)
        {
            var way = to.ToWorld(localOffset) - straight;
            var side = Vector3.Cross(way, forwardVector);
            if (side != Vector3.Zero) side = Vector3.Normalize(side);
            straight += fraction * way;
            float fromMiddle = 2 * progress - 1;
            var (last, next) = (sceneObject.Position, straight + side * (1 - fromMiddle * fromMiddle) * amplitude);
            sceneObject.Position = next;
            if (rotate && next != last) sceneObject.Rotation = new SplinePoint(next, Vector3.Normalize(next - last)).Orientation;
        }
    }

    /// <param name="move">Called with the progress of the whole movement, and with the fraction of the remaining distance to cover in this
    /// step.</param>
    /// <param name="seconds">The duration of the movement.</param>
    static Tween Approach(Action<float, float> move, float seconds)
    {
        float progress = 0;
        return Tween.To(() => progress, Move, 1, seconds);

        void Move(float next)
        {
            float fraction = next >= 1 ? 1 : Math.Max((next - progress) / (1 - progress), 0);
            progress = next;
            move(next, fraction);
        }
    }

    static Tween Punch(Action<Vector3> add, Vector3 punch, float seconds, int vibrato, float elasticity)
    {
        var last = Vector3.Zero;
        return Tween.Punch(static () => Vector3.Zero, Swing, punch, seconds, vibrato, elasticity);

        void Swing(Vector3 swing)
        {
            add(swing - last);
            last = swing;
        }
    }
}
