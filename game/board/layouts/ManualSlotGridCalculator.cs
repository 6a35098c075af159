using System.Numerics;

namespace Game;

/// <summary>
/// Arranges slots in rows of given lengths. If there are more rows than lengths, the last length also applies to the remaining rows.
/// </summary>
public class ManualSlotGridCalculator : ASlotLayoutCalculator
{
    public IReadOnlyList<int> ColumnCountByRow { get; init; } = [2, 3, 3, 2];

    public override IReadOnlyList<int> GetRows(int cells)
    {
        var rows = new List<int>();
        for (int length; cells > 0; cells -= length)
        {
            length = Math.Min(cells, ColumnCountByRow[Math.Min(rows.Count, ColumnCountByRow.Count - 1)]);
            rows.Add(length);
        }
        return rows;
    }
}

/// <summary>
/// Arranges slots in rows of given lengths, as if the board was seen from a corner: each row runs down to the right, and the next row is
/// further down to the left.
/// </summary>
public sealed class IsometricSlotGridCalculator : ManualSlotGridCalculator
{
    public float IsometryAngleDeg { get; init; } = 30;

    protected override Vector2 TransformCellPos(Vector2 position)
    {
        var (sin, cos) = MathF.SinCos(IsometryAngleDeg * MathF.PI / 180);
        return new Vector2(cos, -sin) * position.X + new Vector2(cos, sin) * position.Y;
    }
}
