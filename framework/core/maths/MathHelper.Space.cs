using System.Numerics;

namespace Framework;

/// <summary>Functions for angles in degrees, and for points, vectors and lines in three dimensions.</summary>
public static partial class MathHelper
{
    /// <summary>
    /// Limits an angle to a range. If <paramref name="min"/> is above <paramref name="max"/>, the range leads through 0, such as from 300
    /// to 60. Angles are compared as plain numbers: in the range from 10 to 90, 350 becomes 90.
    /// </summary>
    public static float LimitAngle(float value, float min, float max)
    {
        if (min <= max) return Limit(value, min, max);
        if (value > min || value < max) return value;
        return value <= (min + max) / 2 ? max : min;
    }

    /// <summary>
    /// Whether an angle is outside of a range. If <paramref name="min"/> is above <paramref name="max"/>, the range leads through 0, such
    /// as from 300 to 60. The limits themselves are inside only if <paramref name="min"/> is below <paramref name="max"/>.
    /// </summary>
    public static bool IsOutsideAngle(float value, float min, float max)
    {
        if (min < max) return IsOutsideLimit(value, min, max);
        return min == max || value <= min && value >= max;
    }

    /// <summary>Converts an anticlockwise angle from -180 to 180 degrees into a clockwise one from 0 to 360.</summary>
    public static float Atan2Normalize(float value) => value < 0 ? -value : 360 - value;

    /// <summary>Interpolates between two points, or extrapolates if <paramref name="delta"/> is below 0 or above 1.</summary>
    public static Vector3 Lerp(Vector3 from, Vector3 to, float delta) => from + (to - from) * delta;

    /// <summary>Returns a vector of length 1 in the same direction, or zero for a vector that is (almost) zero.</summary>
    public static Vector3 Normalize(Vector3 vector)
    {
        float length = vector.Length();
        return length > 0.00001f ? vector / length : Vector3.Zero;
    }

    public static Vector3 SetVectorLength(Vector3 vector, float size) => Normalize(vector) * size;

    /// <param name="lineVec">The direction of the line, of length 1.</param>
    /// <returns>False if the line is parallel to the plane.</returns>
    public static bool LinePlaneIntersection(
        out Vector3 intersection, Vector3 linePoint, Vector3 lineVec, Vector3 planeNormal, Vector3 planePoint)
    {
        intersection = Vector3.Zero;
        float approach = Vector3.Dot(lineVec, planeNormal);
        if (approach == 0) return false;
        intersection = linePoint + Normalize(lineVec) * (Vector3.Dot(planePoint - linePoint, planeNormal) / approach);
        return true;
    }
}
