using System.Numerics;

namespace Engine;

/// <summary>
/// Place and size inside the parent. Anchors are shares of the parent's area, the position is where the pivot lies from them,
/// and the size is what the rectangle has beyond the area between them. Canvas units, y up.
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

    /// <summary>In the middle, and as high as these margins leave it.</summary>
    public static Rect CentreColumn(float width, float top, float bottom) =>
        new(new(0.5f, 0), new(0.5f, 1), Half, new(0, (bottom - top) / 2), new(width, -top - bottom));

    /// <summary>Pinned with its own corner to that corner of the parent.</summary>
    public static Rect At(Vector2 corner, float x, float y, float width, float height) =>
        new(corner, corner, corner, new(x, y), new(width, height));

    /// <summary>The same place for something that turns and grows round another point.</summary>
    /// <param name="pivot">From the lower left corner, in shares of the size.</param>
    public Rect WithPivot(Vector2 pivot) => this with { Pivot = pivot, Position = Position + (pivot - Pivot) * Size };

    /// <summary>As layouts are drawn: x and y from the parent's upper left corner, y down.</summary>
    public static Rect FromTopLeft(float x, float y, float width, float height) =>
        new(Anchor.TopLeft, Anchor.TopLeft, Half, new(x + width / 2, -y - height / 2), new(width, height));
}

public static class Anchor
{
    public static readonly Vector2 TopLeft = new(0, 1), Top = new(0.5f, 1), TopRight = new(1, 1);
    public static readonly Vector2 Left = new(0, 0.5f), Centre = new(0.5f, 0.5f), Right = new(1, 0.5f);
    public static readonly Vector2 BottomLeft = new(0, 0), Bottom = new(0.5f, 0), BottomRight = new(1, 0);
}
