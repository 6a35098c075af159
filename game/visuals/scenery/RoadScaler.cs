using System.Numerics;

namespace Game;

/// <summary>
/// Arranges the parts of a footpath around a rectangular area. When the area is resized, the corners keep their shape, and the sides are
/// stretched.
/// </summary>
public sealed class RoadScaler : Component
{
    static readonly float[] MinAnchors = [0, 0, 1], MaxAnchors = [0, 1, 1];

    /// <summary>
    /// The nine objects of which a rectangular footpath consists: corners, sides and centre, row by row from the lower left to the upper
    /// right. Any of them can be null.
    /// </summary>
    public required IReadOnlyList<SceneObject?> Pieces { get; init; }
    public required Vector2 CornerDefaultSize { get; init; }
    public float BaseScale { get; init; } = 1;

    public void SetScale(float scale)
    {
        var corner = CornerDefaultSize * (BaseScale * scale);
        for (int i = 0; i < Pieces.Count; i++)
        {
            var piece = Pieces[i];
            if (piece == null) continue;
            int column = i % 3, row = i / 3;
            var size = new Vector2(column == 1 ? -2 * corner.X : corner.X, row == 1 ? -2 * corner.Y : corner.Y);
            piece.Rect = new(new(MinAnchors[column], MinAnchors[row]), new(MaxAnchors[column], MaxAnchors[row]), new(column / 2f, row / 2f), default, size);
        }
    }
}
