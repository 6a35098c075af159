using System.Numerics;

namespace Game;

/// <summary>A circular motion at constant speed. Each orbit of an <see cref="OrbitSystem"/> is a combination of such motions.</summary>
/// <param name="radius">The radius of the circular motion.</param>
/// <param name="angle">The angle at which the circular motion starts, in degrees.</param>
/// <param name="speed">The rotation speed in degrees per second; negative for clockwise.</param>
public sealed class OrbitBranch(float radius, float angle, float speed)
{
    /// <summary>The present angle of this circular motion in degrees, from 0 to below 360.</summary>
    public float CurrentAngle { get; private set; } = angle;

    public void Update(float seconds)
    {
        CurrentAngle = (CurrentAngle + speed * seconds) % 360;
        if (CurrentAngle < 0) CurrentAngle += 360;
    }

    /// <summary>
    /// Moves a point to the right by the radius of this circular motion × <paramref name="factor"/>, and then rotates the point around the
    /// origin by <see cref="CurrentAngle"/>.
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
