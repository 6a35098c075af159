using System.Numerics;

namespace Game;

/// <summary>An arm that turns evenly.</summary>
/// <param name="radius">Its length.</param>
/// <param name="angle">In degrees, at the start.</param>
/// <param name="speed">Degrees per second; below 0 clockwise.</param>
public sealed class OrbitBranch(float radius, float angle, float speed)
{
    /// <summary>In degrees, from 0 to below 360.</summary>
    public float CurrentAngle { get; private set; } = angle;

    public void Update(float seconds)
    {
        CurrentAngle = (CurrentAngle + speed * seconds) % 360;
        if (CurrentAngle < 0) CurrentAngle += 360;
    }

    /// <summary>Hangs the point on the end of the arm, and turns both.</summary>
    public Vector2 ApplyTo(Vector2 point, float factor) =>
        Vector2.Transform(point + new Vector2(radius * factor, 0), Matrix3x2.CreateRotation(CurrentAngle * MathF.PI / 180));
}

/// <summary>Swings evenly round 0.</summary>
/// <param name="amplitude">How far.</param>
/// <param name="phase">At the start, in radians.</param>
/// <param name="speed">Radians per second.</param>
public sealed class SinSim(float amplitude, float phase, float speed)
{
    float _phase = phase;

    public float CurrentValue { get; private set; }

    public void Update(float seconds)
    {
        _phase = (_phase + speed * seconds) % MathF.Tau;
        CurrentValue = amplitude * MathF.Sin(_phase);
    }
}
