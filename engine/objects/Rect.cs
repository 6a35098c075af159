using System.Numerics;

namespace Engine;

/// <summary>
/// The position and size of an object inside its parent, in canvas units, with y pointing up. <c>AnchorMin</c> and <c>AnchorMax</c> are two
/// corners of an area, from (0, 0) at the parent's lower left corner to (1, 1) at its upper right corner. The object covers this area, but
/// is moved by <c>Position</c>, and <c>Size</c> is added to its width and height without moving the pivot.
/// </summary>
public readonly record struct Rect(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Position, Vector2 Size)
{
    static readonly Vector2 Half = new(0.5f);

    public static Rect Fill(float margin = 0) => Fill(margin, margin, margin, margin);

    public static Rect Fill(float left, float top, float right, float bottom) =>
        new(Vector2.Zero, Vector2.One, Half, new((left - right) / 2, (bottom - top) / 2), new(-left - right, -top - bottom));

    public static Rect Centre(float width, float height, float x = 0, float y = 0) => new(Half, Half, Half, new(x, y), new(width, height));

    public static Rect Top(float height, float margin = 0) =>
        new(new(0, 1), Vector2.One, new(0.5f, 1), new(0, -margin), new(-2 * margin, height));

    public static Rect Bottom(float height, float margin = 0) =>
        new(Vector2.Zero, new(1, 0), new(0.5f, 0), new(0, margin), new(-2 * margin, height));

    /// <summary>Returns a column of fixed width in the middle of the parent, with these margins above and below it.</summary>
    public static Rect CentreColumn(float width, float top, float bottom) =>
        new(new(0.5f, 0), new(0.5f, 1), Half, new(0, (bottom - top) / 2), new(width, -top - bottom));

    /// <summary>
    /// Returns a rectangle of fixed size that is aligned with a corner, an edge or the centre of the parent, such as
    /// <see cref="Anchor.TopLeft"/>. From there, it is moved x units to the right and y units up.
    /// </summary>
    public static Rect At(Vector2 anchor, float x, float y, float width, float height) =>
        new(anchor, anchor, anchor, new(x, y), new(width, height));

    /// <summary>Returns the same rectangle with another pivot, which is the point around which an object rotates and scales.</summary>
    /// <param name="pivot">The new pivot, from (0, 0) in the lower left corner to (1, 1) in the upper right one.</param>
    public Rect WithPivot(Vector2 pivot) => this with { Pivot = pivot, Position = Position + (pivot - Pivot) * Size };

    /// <summary>
    /// Returns a rectangle of fixed size. Its upper left corner is x units to the right of the parent's upper left corner, and y units
    /// below it.
    /// </summary>
    public static Rect FromTopLeft(float x, float y, float width, float height) =>
        new(Anchor.TopLeft, Anchor.TopLeft, Half, new(x + width / 2, -y - height / 2), new(width, height));
}

public static class Anchor
{
    public static readonly Vector2 TopLeft = new(0, 1), Top = new(0.5f, 1), TopRight = new(1, 1);
    public static readonly Vector2 Left = new(0, 0.5f), Centre = new(0.5f, 0.5f), Right = new(1, 0.5f);
    public static readonly Vector2 BottomLeft = new(0, 0), Bottom = new(0.5f, 0), BottomRight = new(1, 0);
}
