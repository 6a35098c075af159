using System.Numerics;

namespace Framework;

/// <summary>Functions for directions in the XY plane. The z coordinates of points are ignored.</summary>
public static partial class MathHelper
{
    /// <summary>Returns a vector of length 1 in a direction that is measured clockwise from the top: 0 is up, 90 is right.</summary>
    public static Vector3 VectorFromAngle(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(sin, cos, 0);
    }

    /// <summary>Returns the direction between two points as a vector of length 1. It points up if both are the same.</summary>
    public static Vector3 VectorDirectionFromPosition(Vector3 from, Vector3 to) =>
        VectorFromAngle(MathF.Atan2(to.X - from.X, to.Y - from.Y) * 180 / MathF.PI);

    /// <summary>Returns the direction between two points in degrees: 0 is right, 90 is up.</summary>
    public static float AngleDirectionFromPosition(Vector3 from, Vector3 to) => MathF.Atan2(to.Y - from.Y, to.X - from.X) * 180 / MathF.PI;

    /// <summary>
    /// Returns the rotation that makes an object face from one point towards another. Without rotation, the object must face right, unless
    /// <paramref name="offsetDegrees"/> corrects its direction.
    /// </summary>
    public static Quaternion RotationFromVectors(Vector3 from, Vector3 to, float offsetDegrees = 0) =>
        Angles.ToRotation(new(0, 0, AngleDirectionFromPosition(from, to) + offsetDegrees));

    /// <summary>Turns a vector by 90 degrees, to the left or to the right.</summary>
    public static Vector2 PrepDirection(bool left, Vector2 v) => left ? new(-v.Y, v.X) : new(v.Y, -v.X);

    /// <summary>
    /// Whether the x and y coordinates of two points differ by at most <see cref="MathUtil.epsilon"/>. The z coordinates are ignored.
    /// </summary>
    public static bool EqVector(Vector3 a, Vector3 b) => IsEquel(a.X, b.X) && IsEquel(a.Y, b.Y);
}
