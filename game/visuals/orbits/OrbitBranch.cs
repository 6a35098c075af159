using System.Numerics;

namespace Game;

/// <summary>An arm that rotates at constant speed. Chains of such arms move the particles of an <see cref="OrbitSystem"/>.</summary>
/// <param name="radius">The length of the rotating arm.</param>
/// <param name="angle">The angle of the arm at the start, in degrees.</param>
/// <param name="speed">The rotation speed in degrees per second; negative for clockwise.</param>
public sealed class OrbitBranch(float radius, float angle, float speed)
{
    /// <summary>The present angle of the arm in degrees, from 0 to below 360.</summary>
    public float CurrentAngle { get; private set; } = angle;

    public void Update(float seconds)
    {
        CurrentAngle = (CurrentAngle + speed * seconds) % 360;
        if (CurrentAngle < 0) CurrentAngle += 360;
    }

    /// <summary>
    /// Moves a point to the right by the length of this rotating arm × <paramref name="factor"/>, and then rotates the point by the arm's
    /// current angle.
    /// </summary>
    public Vector2 ApplyTo(Vector2 point, float factor) =>
        Vector2.Transform(point + new Vector2(radius * factor, 0), Matrix3x2.CreateRotation(CurrentAngle * MathF.PI / 180));
}

/// <summary>A value that swings around 0 as a sine wave.</summary>
/// <param name="amplitude">The greatest distance of the value from 0.</param>
/// <param name="phase">The phase of the sine wave at the start, in radians.</param>
/// <param name="speed">The speed of the phase in radians per second.</param>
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
