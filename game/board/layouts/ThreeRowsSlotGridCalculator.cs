namespace Game;

/// <summary>Arranges slots in up to three rows. If a row has more than three slots, all rows curve like a smile.</summary>
public sealed class ThreeRowsSlotGridCalculator : ASlotLayoutCalculator
{
    public float BendCenter { get; init; } = -100;
    public float BendEdge { get; init; } = 20;
    public float FrontRowOffset { get; init; }

    public override IReadOnlyList<int> GetRows(int cells) => cells switch
    {
        0 => [],
        1 or 2 => [cells],
        3 or 4 => [2, cells - 2],
        _ => [cells / 3, (cells + 2) / 3, (cells + 1) / 3], // one more slot goes to the middle row, and the next one to the last row
    };

    protected override float GetCellYPos(float y, int row, float fraction, int longestRow)
    {
        if (longestRow <= 3) return y;
        float bend = BendCenter + (BendEdge - BendCenter) * Math.Min(1, fraction * fraction);
        return y + bend + (row >= 2 ? FrontRowOffset : 0);
    }
}
