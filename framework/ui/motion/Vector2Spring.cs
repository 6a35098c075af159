using System.Numerics;

namespace Framework;

/// <summary>A point that is drawn to its target and swings into place.</summary>
/// <param name="startingValue">Where it rests at first.</param>
/// <param name="strength">Of the pull.</param>
/// <param name="damping">The share of its speed that is left after a second.</param>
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

    /// <summary>Puts the spring to rest at a value at once.</summary>
    public void SetValueImmediate(Vector2 value) => (Value, TargetValue, Velocity) = (value, value, default);
}
