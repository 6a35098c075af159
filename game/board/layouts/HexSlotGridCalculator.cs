/*
 * Splits the cells into rows whose lengths differ by one, so that the inherited centring shifts
 * neighbours by half a cell.
 */
namespace Game;

/// <summary>Arranges slots like a honeycomb: short and long rows alternate.</summary>
public sealed class HexSlotGridCalculator : ASlotLayoutCalculator
{
    public override IReadOnlyList<int> GetRows(int cells)
    {
        int narrow = cells <= 8 ? 1 : 2, pairs = cells / (2 * narrow + 1), rest = cells % (2 * narrow + 1);
        var rows = new List<int>();
        for (int i = 0; i < pairs; i++) rows.AddRange([narrow, narrow + 1]);
        // Leftover cells go where neighbouring rows still differ by one: 9 cells give 1, 2, 3, 2,
        // 1.
        return (narrow, rest) switch
        {
            (_, 0) => rows,
            (1, 1) => [.. rows, 1],
            (1, _) => [2, .. rows],
            (_, 2) => [.. rows, 2],
            (_, 4) => [1, .. rows, 2, 1],
            _ => [rest, .. rows],
        };
    }
}
