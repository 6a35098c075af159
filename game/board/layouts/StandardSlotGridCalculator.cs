namespace Game;

/// <summary>
/// Arranges slots in a grid. Adds rows with <see cref="MinCols"/> slots first. When there are <see cref="MaxRows"/> rows, they get wider.
/// </summary>
public sealed class StandardSlotGridCalculator : ASlotLayoutCalculator
{
    public int MinCols { get; init; } = 2;
    public int MaxCols { get; init; } = 3;
    public int MaxRows { get; init; } = 5;

    public override IReadOnlyList<int> GetRows(int cells)
    {
        var rows = new List<int>();
        for (int i = 0; i < cells; i++)
        {
            int row = FindRow(rows);
            if (row == rows.Count) rows.Add(0);
            rows[row]++;
        }
        return rows;
    }

    int FindRow(List<int> rows)
    {
        for (int width = MinCols; width <= MaxCols; width++)
        {
            int row = rows.FindIndex(cells => cells < width);
            if (row >= 0) return row;
            if (rows.Count < MaxRows) break;
        }
        return rows.Count; // a new row, even beyond MaxRows if all other rows are full
    }
}
