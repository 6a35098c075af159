using System.Numerics;

namespace Game;

/// <summary>A way round a field. Its corners keep their shape, and the sides between them stretch.</summary>
public sealed class RoadScaler : Component
{
    static readonly float[] From = [0, 0, 1], To = [0, 1, 1];

    /// <summary>Three rows of three, from the south-west to the north-east. None in the middle for a field.</summary>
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
            piece.Rect = new(new(From[column], From[row]), new(To[column], To[row]), new(column / 2f, row / 2f), default, size);
        }
    }
}
