using System.Numerics;
using Engine;

namespace Framework.Ui.Motion;

/// <summary>Movements that go on beside others of the same object, or after a target that moves itself.</summary>
public static class TweenExtensions
{
    /// <summary>Adds its swing to wherever the object is just then.</summary>
    public static Tween TweenBlendablePunchPosition(
        this SceneObject place, Vector3 punch, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(offset => place.Position += offset, punch, seconds, vibrato, elasticity).For(place);

    /// <inheritdoc cref="TweenBlendablePunchPosition"/>
    /// <param name="place">What turns.</param>
    /// <param name="punch">In degrees.</param>
    /// <param name="seconds">Until it rests.</param>
    /// <param name="vibrato">How often it crosses the place of rest.</param>
    /// <param name="elasticity">How much of a swing goes to the other side, from 0 to 1.</param>
    public static Tween TweenBlendablePunchRotation(
        this SceneObject place, Vector3 punch, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(offset => place.LocalAngles += offset, punch, seconds, vibrato, elasticity).For(place);

    /// <summary>Flies to a target in a bow.</summary>
    /// <param name="place">What flies.</param>
    /// <param name="target">Reached wherever it has moved meanwhile.</param>
    /// <param name="amplitude">How far the bow leads off the straight way, to the right of it; below 0 to the left.</param>
    /// <param name="seconds">Until it arrives.</param>
    public static Tween TweenMoveParabola(this SceneObject place, SceneObject target, float amplitude, float seconds)
    {
        var straight = place.Position;
        float progress = 0;
        return Tween.To(() => progress, Move, 1, seconds).For(place);

        void Move(float next)
        {
            var way = target.Position - straight;
            var side = new Vector3(way.Y, -way.X, 0);
            if (side != Vector3.Zero) side = Vector3.Normalize(side);
            straight += way * (next >= 1 ? 1 : (next - progress) / (1 - progress));
            float fromMiddle = 2 * next - 1;
            place.Position = straight + side * (1 - fromMiddle * fromMiddle) * amplitude;
            progress = next;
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
