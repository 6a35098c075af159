namespace Game;

/// <summary>Arranges slots in up to three rows. If a row has more than three slots, all rows curve like a smile.</summary>
public sealed class ThreeRowsSlotGridCalculator : ASlotLayoutCalculator
{
    public float BendCenter { get; init; } = -100;
    public float BendEdge { get; init; } = 20;
    public float FrontRowOffset { get; init; }

    public override IReadOnlyList<int> GetRows(int cells)
    {
        if (cells <= 4) return cells switch { 0 => [], 1 or 2 => [cells], _ => [2, cells - 2] };
        int[] rows = [1, 2, 2];
        for (int i = 5, limit = 1; i < cells; i++)
        {
            int row;
            while ((row = rows[1] <= limit ? 1 : rows[2] <= limit ? 2 : rows[0] <= limit ? 0 : -1) < 0) limit++;
            rows[row]++;
        }
        return rows;
    }

    protected override float GetCellYPos(float y, int row, float fraction, int longestRow)
    {
        if (longestRow <= 3) return y;
        float bend = BendCenter + (BendEdge - BendCenter) * Math.Min(1, fraction * fraction);
        return y + bend + (row >= 2 ? FrontRowOffset : 0);
    }
}
