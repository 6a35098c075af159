using System.Numerics;

namespace Framework;

/// <summary>Movements that go on beside others of the same object, or after a target that moves itself.</summary>
public static class TweenExtensions
{
    /// <summary>Adds its swing to wherever the object is just then.</summary>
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
    /// <param name="sceneObject">What turns.</param>
    /// <param name="punch">In degrees.</param>
    /// <param name="seconds">Until it rests.</param>
    /// <param name="vibrato">How often it crosses the place of rest.</param>
    /// <param name="elasticity">How much of a swing goes to the other side, from 0 to 1.</param>
    public static Tween TweenBlendablePunchRotation(
        this SceneObject sceneObject, Vector3 punch, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(offset => sceneObject.LocalAngles += offset, punch, seconds, vibrato, elasticity).WithTarget(sceneObject);

    /// <summary>Goes straight to a target, which it reaches wherever that has moved meanwhile.</summary>
    public static Tween TweenMove(this SceneObject sceneObject, SceneObject to, float seconds) => sceneObject.TweenMove(to, Vector3.Zero, seconds);

    /// <inheritdoc cref="TweenMove(SceneObject, SceneObject, float)"/>
    /// <param name="sceneObject">What moves.</param>
    /// <param name="to">The target.</param>
    /// <param name="localOffset">Where in the target's own space.</param>
    /// <param name="seconds">Until it arrives.</param>
    public static Tween TweenMove(this SceneObject sceneObject, SceneObject to, Vector3 localOffset, float seconds) =>
        Approach((_, fraction) => sceneObject.Position += fraction * (to.ToWorld(localOffset) - sceneObject.Position), seconds).WithTarget(sceneObject);

    /// <summary>Flies to a target in a bow.</summary>
    /// <param name="sceneObject">What flies.</param>
    /// <param name="to">Reached wherever it has moved meanwhile.</param>
    /// <param name="localOffset">Where in the target's own space.</param>
    /// <param name="forwardVector">The bow is square to it. With the one into the picture it leads to the right.</param>
    /// <param name="amplitude">How far the bow leads off; below 0 to the other side.</param>
    /// <param name="seconds">Until it arrives.</param>
    /// <param name="rotate">Whether it faces where it flies.</param>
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

    /// <param name="move">Takes how far the whole movement is, and the share of the remaining way that this step covers.</param>
    /// <param name="seconds">Until it arrives.</param>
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
