using System.Numerics;

namespace Framework;

/// <summary>A point that is pulled to a target position and swings until it rests there.</summary>
/// <param name="startingValue">The initial position of the point. It is also the initial target, so that the point does not move
/// yet.</param>
/// <param name="strength">The acceleration towards the target at a distance of 1.</param>
/// <param name="damping">The fraction of the velocity that remains after one second.</param>
public sealed class Vector2Spring(Vector2 startingValue, float strength, float damping)
{
    public Vector2 Value { get; private set; } = startingValue;
    public Vector2 TargetValue { get; set; } = startingValue;
    public Vector2 Velocity { get; private set; }
    public float Strength { get; set; } = strength;
    public float Damping { get; set; } = damping;

    public void Update(float deltaTime)
    {
        var before = Velocity;
        Velocity = (before + Strength * deltaTime * (TargetValue - Value)) * MathF.Pow(Damping, deltaTime);
        Value += (before + Velocity) / 2 * deltaTime;
    }

    /// <summary>Sets the value and the target of the spring, and stops its movement.</summary>
    public void SetValueImmediate(Vector2 value) => (Value, TargetValue, Velocity) = (value, value, default);
}
