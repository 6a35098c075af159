using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Framework;

/// <summary>Places on ways, by the share of the way that is done. y goes up.</summary>
public static partial class MathHelper
{
    /// <summary>From above 0 up to and including b: a whole way done is its end and not its beginning. Nothing stays nothing.</summary>
    public static float Modulo(float a, float b)
    {
        if (a == 0 || b == 0) return 0;
        float rest = a % b;
        return rest == 0 || rest + MathUtil.epsilon >= b ? b : rest;
    }

    /// <summary>Clockwise round the middle, from the top.</summary>
    public static Vector2 GetCirclePosition(float xRadius, float yRadius, float t)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * t);
        return new(sin * xRadius, cos * yRadius);
    }

    /// <summary>Clockwise along the edges, from the upper left corner. A negative side leads the other way.</summary>
    public static Vector2 GetRectPosition(float width, float height, float t)
    {
        (width, height) = (width == 0 ? 0.0001f : width, height == 0 ? 0.0001f : height); // an edge of no length takes no time
        return GetRectPosition(width, height, MathF.Abs(width) / (MathF.Abs(width) + MathF.Abs(height)) / 2, t);
    }

    /// <summary>Clockwise along the edges, from the upper left corner. Each edge takes a quarter of the time.</summary>
    public static Vector2 GetRectPositionUniform(float width, float height, float t) => GetRectPosition(width, height, 0.25f, t);

    /// <param name="across">How much of the time one of the level edges takes.</param>
    static Vector2 GetRectPosition(float width, float height, float across, float t)
    {
        float done = Modulo(t, 1), down = 0.5f - across;
        if (done < across) return new(width * done / across, 0);
        if (done < 0.5f) return new(width, -height * (done - across) / down);
        if (done < 0.5f + across) return new(width * (1 - (done - 0.5f) / across), -height);
        return new(0, -height * (1 - done) / down);
    }

    /// <summary>Along straight lines from point to point.</summary>
    /// <param name="wrap">Starts anew beyond the end. Else the last line goes on.</param>
    /// <param name="length">Of the whole way, if it is known; -1 to measure it.</param>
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

    [OverloadResolutionPriority(1)] // for points in brackets, which fit both
    public static float GetLineLength(ReadOnlySpan<Vector3> points)
    {
        float length = 0;
        for (int i = 1; i < points.Length; i++) length += Vector3.Distance(points[i - 1], points[i]);
        return length;
    }

    /// <summary>Goes on beyond both ends.</summary>
    public static Vector2 PointOnLine(Vector2 from, Vector2 to, float t) => from + (to - from) * t;

    /// <summary>Along straight lines from point to point, each of which takes the same time.</summary>
    public static Vector2 PointOnLineMultiLine(IReadOnlyList<Vector2> points, float t)
    {
        if (t >= 1) return points[^1];
        if (t <= 0) return points[0];
        float way = (points.Count - 1) * t;
        int line = (int)way;
        return PointOnLine(points[line], points[line + 1], way - line);
    }

    /// <summary>A zig-zag between two points: so many corners, each as far from the straight line, first to one side or the other.</summary>
    public static Vector2[] CurvePointsBetween(Vector2 from, Vector2 to, float amplitude, int count) =>
        CurvePointsBetween(from, to, amplitude, amplitude, count);

    /// <summary>A zig-zag whose corners lie at random distances from the straight line.</summary>
    public static Vector2[] CurvePointsBetween(Vector2 from, Vector2 to, float minAmplitude, float maxAmplitude, int count)
    {
        using var lot = Chance.ForCosmetics();
        var way = Normalize(new(to - from, 0)).xy;
        int side = Chance.Range(0, 2);
        var points = new Vector2[count + 2];
        (points[0], points[^1]) = (from, to);
        for (int i = 1; i <= count; i++)
        {
            var across = PrepDirection((side + i) % 2 == 0, way) * Chance.Range(minAmplitude, maxAmplitude);
            points[i] = PointOnLine(from, to, i / (count + 1f)) + across;
        }
        return points;
    }
}
