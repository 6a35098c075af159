using System.Numerics;

namespace Engine;

/// <summary>Converts between rotations and angles in degrees. The angles are applied about the z axis first, then x, then y.</summary>
public static class Angles
{
    const float Degree = MathF.PI / 180;

    public static Quaternion ToRotation(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * Degree, degrees.X * Degree, degrees.Z * Degree);

    /// <summary>Returns the angles of a rotation about the x, y and z axes, in degrees from 0 up to 360.</summary>
    public static Vector3 Of(Quaternion q)
    {
        float sinX = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        float x = MathF.Asin(sinX), y, z;
        if (MathF.Abs(sinX) > 0.99999f) // at an x angle of ±90°, y and z rotate about the same axis, so z can be 0
        {
            y = 2 * MathF.Atan2(q.Y, q.W);
            z = 0;
        }
        else
        {
            y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new(ToDegrees(x), ToDegrees(y), ToDegrees(z));
    }

    /// <summary>Returns the same angle as a number from 0 up to 360 degrees.</summary>
    public static float Wrap(float degrees)
    {
        float rest = degrees % 360;
        return rest < 0 ? rest + 360 : rest;
    }

    static float ToDegrees(float radians)
    {
        float degrees = radians / Degree;
        return Wrap(MathF.Abs(degrees) < 1e-4f ? 0 : degrees);
    }
}
