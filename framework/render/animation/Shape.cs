using System.Numerics;

namespace Framework;

/// <summary>Paths along which an object can move. They return the position for a progress from 0 to 1.</summary>
public static class Shape
{
    /// <summary>An ellipse, clockwise from the top. <paramref name="size"/> is its whole width and height.</summary>
    public static Func<float, Vector2> Circle(Vector2 centre, Vector2 size) => t => centre + MathHelper.GetCirclePosition(size.X / 2, size.Y / 2, t);

    /// <summary>A path along the outline of a rectangle: clockwise from the upper left corner, at constant speed.</summary>
    public static Func<float, Vector2> Rectangle(Vector2 centre, Vector2 size) =>
        t => centre + new Vector2(-size.X, size.Y) / 2 + MathHelper.GetRectPosition(size.X, size.Y, t);

    /// <summary>A rectangle, clockwise from its upper left corner. Each edge takes a quarter of the time.</summary>
    public static Func<float, Vector2> RectangleUniform(Vector2 centre, Vector2 size) =>
        t => centre + new Vector2(-size.X, size.Y) / 2 + MathHelper.GetRectPositionUniform(size.X, size.Y, t);

    /// <summary>A straight path from <c>start - range</c> to <c>start + range / 2</c>.</summary>
    public static Func<float, Vector2> Range(Vector2 start, Vector2 range) => Position(start - range, start + range / 2);

    public static Func<float, Vector2> Position(Vector2 start, Vector2 end) => t => start + (end - start) * t;

    /// <summary>A line between two objects, which may move.</summary>
    public static Func<float, Vector2> PositionByTransform(SceneObject start, SceneObject end) => t =>
    {
        var position = MathHelper.Lerp(start.LocalPosition, end.LocalPosition, t);
        return new(position.X, position.Y);
    };

    /// <param name="continueToStart">Whether to start again at the first point if the progress exceeds 1. Otherwise, the last section of
    /// the path is extended.</param>
    public static Func<float, Vector2> Path(Vector2[] path, bool continueToStart = true)
    {
        Vector3[] points = [.. path.Select(static point => point.WithZ(0))];
        float length = MathHelper.GetLineLength(points);
        return t => MathHelper.GetLinePosition(points, t, continueToStart, length).xy;
    }
}
