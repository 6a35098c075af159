using System.Numerics;

namespace Framework;

/// <summary>Directions in the plane; how deep something lies does not matter.</summary>
public static partial class MathHelper
{
    /// <summary>Of length 1: 0 degrees lead up, 90 to the right.</summary>
    public static Vector3 VectorFromAngle(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(sin, cos, 0);
    }

    /// <summary>Of length 1, from one point towards another. Up when both are the same.</summary>
    public static Vector3 VectorDirectionFromPosition(Vector3 from, Vector3 to) =>
        VectorFromAngle(MathF.Atan2(to.X - from.X, to.Y - from.Y) * 180 / MathF.PI);

    /// <summary>Degrees from one point towards another: 0 is to the right, 90 up.</summary>
    public static float AngleDirectionFromPosition(Vector3 from, Vector3 to) => MathF.Atan2(to.Y - from.Y, to.X - from.X) * 180 / MathF.PI;

    /// <summary>Turns what looks to the right so that it looks from one point towards another.</summary>
    public static Quaternion RotationFromVectors(Vector3 from, Vector3 to, float offsetDegrees = 0) =>
        Angles.ToRotation(new(0, 0, AngleDirectionFromPosition(from, to) + offsetDegrees));

    /// <summary>A quarter of a turn to the left, or else to the right.</summary>
    public static Vector2 PrepDirection(bool left, Vector2 v) => left ? new(-v.Y, v.X) : new(v.Y, -v.X);

    /// <summary>Whether both lie at the same place, but for a hair.</summary>
    public static bool EqVector(Vector3 a, Vector3 b) => IsEquel(a.X, b.X) && IsEquel(a.Y, b.Y);
}
