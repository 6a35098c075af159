using System.Numerics;

namespace Framework;

/// <summary>Angles in degrees, and lines in space.</summary>
public static partial class MathHelper
{
    /// <summary>To the nearer end of a range that may lead through 0, such as 300 to 60.</summary>
    public static float LimitAngle(float value, float min, float max)
    {
        if (min <= max) return Limit(value, min, max);
        if (value > min || value < max) return value;
        return value <= (min + max) / 2 ? max : min;
    }

    /// <summary>The ends belong to an ordinary range, but not to one that leads through 0.</summary>
    public static bool IsOutsideAngle(float value, float min, float max)
    {
        if (min < max) return IsOutsideLimit(value, min, max);
        return min == max || value <= min && value >= max;
    }

    /// <summary>From an arc tangent's angle to a clockwise one.</summary>
    public static float Atan2Normalize(float value) => value < 0 ? -value : 360 - value;

    /// <summary>Goes on beyond both ends.</summary>
    public static Vector3 Lerp(Vector3 from, Vector3 to, float delta) => from + (to - from) * delta;

    /// <summary>Length 1; nothing has no direction and stays nothing.</summary>
    public static Vector3 Normalize(Vector3 vector)
    {
        float length = vector.Length();
        return length > 0.00001f ? vector / length : Vector3.Zero;
    }

    public static Vector3 SetVectorLength(Vector3 vector, float size) => Normalize(vector) * size;

    /// <param name="lineVec">Of length 1.</param>
    /// <returns>False when they are parallel.</returns>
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
