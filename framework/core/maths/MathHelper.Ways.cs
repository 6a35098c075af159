using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Framework;

/// <summary>
/// Functions for points on lines and outlines. <c>t</c> runs from 0 at the start of the line or outline to 1 at its end. The y axis points
/// up.
/// </summary>
public static partial class MathHelper
{
    /// <summary>
    /// Returns the remainder of <c>a / b</c>, but <paramref name="b"/> instead of 0, so that the end of a path does not become its start.
    /// Returns 0 only if <paramref name="a"/> or <paramref name="b"/> is 0.
    /// </summary>
    public static float Modulo(float a, float b)
    {
        if (a == 0 || b == 0) return 0;
        float rest = a % b;
        return rest == 0 || rest + MathUtil.epsilon >= b ? b : rest;
    }

    /// <summary>Returns a point on an ellipse around the origin. <paramref name="t"/> runs clockwise from 0 at the top to 1.</summary>
    public static Vector2 GetCirclePosition(float xRadius, float yRadius, float t)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * t);
        return new(sin * xRadius, cos * yRadius);
    }

    /// <summary>
    /// Returns a point on the outline of a rectangle whose upper left corner is the origin. <paramref name="t"/> runs clockwise from 0 at
    /// that corner to 1. A negative width or height mirrors the rectangle.
    /// </summary>
    public static Vector2 GetRectPosition(float width, float height, float t)
    {
        (width, height) = (width == 0 ? 0.0001f : width, height == 0 ? 0.0001f : height); // otherwise an edge of length 0 could lead to a division by 0
        return GetRectPosition(width, height, MathF.Abs(width) / (MathF.Abs(width) + MathF.Abs(height)) / 2, t);
    }

    /// <summary>
    /// Returns a point on the outline of a rectangle. The rectangle's upper left corner is the origin. <paramref name="t"/> runs clockwise
    /// from 0 at that corner to 1, and increases by a quarter along each edge.
    /// </summary>
    public static Vector2 GetRectPositionUniform(float width, float height, float t) => GetRectPosition(width, height, 0.25f, t);

    /// <param name="across">The value of <paramref name="t"/> at the upper right corner of the rectangle. At the upper left corner, t is
    /// 0.</param>
    static Vector2 GetRectPosition(float width, float height, float across, float t)
    {
        float done = Modulo(t, 1), down = 0.5f - across;
        if (done < across) return new(width * done / across, 0);
        if (done < 0.5f) return new(width, -height * (done - across) / down);
        if (done < 0.5f + across) return new(width * (1 - (done - 0.5f) / across), -height);
        return new(0, -height * (1 - done) / down);
    }

    /// <summary>Returns a point on a path of straight lines. <paramref name="t"/> is the covered fraction of the path's length.</summary>
    /// <param name="wrap">Whether the path starts again if <paramref name="t"/> is above 1. Otherwise, its last line is extended.</param>
    /// <param name="length">The length of the path if it is known, or -1 to measure it.</param>
    public static Vector3 GetLinePosition(ReadOnlySpan<Vector3> path, float t, bool wrap, float length = -1)
    {
        if (length < 0) length = GetLineLength(path);
        if (length == 0) return path.IsEmpty ? Vector3.Zero : path[0];
        float left = wrap ? Modulo(length * t, length) : length * t;
        for (int next = 1; next < path.Length; next++)
        {
            var (from, to) = (path[next - 1], path[next]);
            float line = Vector3.Distance(from, to);
            if (line > 0 && (left <= line || next == path.Length - 1)) return Lerp(from, to, left / line);
            left -= line;
        }
        return path[^1];
    }

    public static float GetLineLength(List<Vector3> points) => GetLineLength(CollectionsMarshal.AsSpan(points));

    [OverloadResolutionPriority(1)] // otherwise a collection expression would fit both overloads
    public static float GetLineLength(ReadOnlySpan<Vector3> points)
    {
        float length = 0;
        for (int i = 1; i < points.Length; i++) length += Vector3.Distance(points[i - 1], points[i]);
        return length;
    }

    /// <summary>Returns a point on a line, or on the line's extension if <paramref name="t"/> is below 0 or above 1.</summary>
    public static Vector2 PointOnLine(Vector2 from, Vector2 to, float t) => from + (to - from) * t;

    /// <summary>
    /// Returns a point on a path of straight lines. <paramref name="t"/> increases by the same amount along each line, whatever the line's
    /// length.
    /// </summary>
    public static Vector2 PointOnLineMultiLine(IReadOnlyList<Vector2> points, float t)
    {
        if (t >= 1) return points[^1];
        if (t <= 0) return points[0];
        float position = (points.Count - 1) * t;
        int line = (int)position;
        return PointOnLine(points[line], points[line + 1], position - line);
    }

    /// <summary>
    /// Returns a zigzag between two points. Its corners are equally far from the straight line, on alternating sides; the side of the first
    /// one is random.
    /// </summary>
    public static Vector2[] CurvePointsBetween(Vector2 from, Vector2 to, float amplitude, int count) =>
        CurvePointsBetween(from, to, amplitude, amplitude, count);

    /// <summary>
    /// Returns a zigzag between two points. Its corners are at random distances from the straight line, on alternating sides.
    /// </summary>
    public static Vector2[] CurvePointsBetween(Vector2 from, Vector2 to, float minAmplitude, float maxAmplitude, int count)
    {
        using var lot = Chance.ForCosmetics();
        var direction = Normalize(new(to - from, 0)).xy;
        int side = Chance.Range(0, 2);
        var points = new Vector2[count + 2];
        (points[0], points[^1]) = (from, to);
        for (int i = 1; i <= count; i++)
        {
            var across = PrepDirection((side + i) % 2 == 0, direction) * Chance.Range(minAmplitude, maxAmplitude);
            points[i] = PointOnLine(from, to, i / (count + 1f)) + across;
        }
        return points;
    }
}
