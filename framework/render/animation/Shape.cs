using System.Numerics;

namespace Framework;

/// <summary>The ways that an object can go. Sizes are whole widths and heights.</summary>
public static class Shape
{
    /// <summary>Clockwise from the top.</summary>
    public static Func<float, Vector2> Circle(Vector2 middle, Vector2 size) => t => middle + MathHelper.GetCirclePosition(size.X / 2, size.Y / 2, t);

    /// <summary>Clockwise from the upper left corner, always at the same speed.</summary>
    public static Func<float, Vector2> Rectangle(Vector2 middle, Vector2 size) =>
        t => middle + new Vector2(-size.X, size.Y) / 2 + MathHelper.GetRectPosition(size.X, size.Y, t);

    /// <summary>Clockwise from the upper left corner, with a quarter of the time for each edge.</summary>
    public static Func<float, Vector2> RectangleUniform(Vector2 middle, Vector2 size) =>
        t => middle + new Vector2(-size.X, size.Y) / 2 + MathHelper.GetRectPositionUniform(size.X, size.Y, t);

    /// <summary>Up to half the range beyond the start, from a whole one before it.</summary>
    public static Func<float, Vector2> Range(Vector2 start, Vector2 range) => Position(start - range, start + range / 2);

    public static Func<float, Vector2> Position(Vector2 start, Vector2 end) => t => start + (end - start) * t;

    /// <summary>Between two others, wherever they go.</summary>
    public static Func<float, Vector2> PositionByTransform(SceneObject start, SceneObject end) => t =>
    {
        var position = MathHelper.Lerp(start.LocalPosition, end.LocalPosition, t);
        return new(position.X, position.Y);
    };

    /// <param name="continueToStart">Starts anew when the progress goes beyond 1. Else the last line goes on.</param>
    public static Func<float, Vector2> Path(Vector2[] path, bool continueToStart = true)
    {
        Vector3[] points = [.. path.Select(static point => point.WithZ(0))];
        float length = MathHelper.GetLineLength(points);
        return t => MathHelper.GetLinePosition(points, t, continueToStart, length).xy;
    }
}
