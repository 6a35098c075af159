/*
 * Checks how slots are divided into rows and where they end up on the board. GetRows only plans
 * the number of slots per row, while Recalculate positions the given cells and also sets
 * SlotScale. That value is static and shared by the layouts, so it has to be read before another
 * layout is calculated.
 */
using System.Numerics;

namespace Tests;

public class SlotLayoutTests : GameTest
{
    static ASlotLayoutCalculator Layout(string name) => name switch
    {
        "standard" => new StandardSlotGridCalculator(),
        "board" => new StandardSlotGridCalculator { MaxRows = 3 },
        "hex" => new HexSlotGridCalculator(),
        "three rows" => new ThreeRowsSlotGridCalculator(),
        _ => new ManualSlotGridCalculator(),
    };

    [Theory]
    [InlineData("standard", "", "1", "2", "2 1", "2 2", "2 2 1", "2 2 2", "2 2 2 1", "2 2 2 2", "2 2 2 2 1", "2 2 2 2 2", "3 2 2 2 2")]
    [InlineData("standard", "3 3 3 3 3 1", "3 3 3 3 3 3 1")]
    [InlineData("board", "2 2", "2 2 1", "2 2 2", "3 3 2", "3 3 3", "3 3 3 1", "3 3 3 2", "3 3 3 3")]
    [InlineData("hex", "1 2", "1 2 1", "2 1 2", "2 1 2 1 2", "1 2 3 2 1", "2 3 2 3", "3 2 3 2 3", "1 2 3 2 3 2 1")]
    [InlineData("three rows", "2 1", "1 2 2", "2 2 2", "2 3 2", "2 3 3", "3 4 3", "4 5 4")]
    [InlineData("manual", "2 3", "2 3 3 1", "2 3 3 2 2")]
    public void Each_slot_layout_distributes_any_number_of_slots_over_its_rows(string layout, params string[] rows)
    {
        foreach (string expected in rows)
        {
            // The expected string also supplies the input: 3 2 2 2 2 means 11 slots. The empty
            // string means no slots, and dropping empty entries keeps int.Parse from failing on
            // it.
            int cells = expected.Split(' ', StringSplitOptions.RemoveEmptyEntries).Sum(int.Parse);
            Assert.Equal(expected, string.Join(' ', Layout(layout).GetRows(cells)));
        }
    }

    [Fact]
    public void Slots_glide_to_new_positions_one_after_another_but_a_new_slot_is_placed_at_once()
    {
        var board = Scenes.Active.Add(new SceneObject("board"));
        List<SceneObject> cells = [];
        var layout = new StandardSlotGridCalculator { MaxRows = 3, MaxSlotContentScale = 1.5f };
        float Add()
        {
            var cell = new SceneObject("cell") { new SceneObject("content", Rect.Centre(172, 172)) };
            board.Add(cell);
            cells.Add(cell);
            return layout.Recalculate(cells, new(516, 688), animate: true);
        }
        for (int i = 0; i < 4; i++) Add();
        Frame(20);
        // Two columns in 516 units give cells 258 wide, 1.5 times the content of 172, with centres
        // 129 from the middle.
        Assert.Equal(1.5f, ASlotLayoutCalculator.SlotScale);
        Assert.Equal(new Vector3(-129, 129, 0), cells[0].AnchoredPosition);
        Assert.Equal(1.15f, Add(), 3);
        // No frame has run since the fifth cell was added, so it was placed without gliding. Three
        // rows of 688 / 3 = 229.33 units later put the first row that far above the middle.
        Assert.Equal(0, cells[4].AnchoredPosition.X);
        Frame(20);
        Assert.Equal(229.33f, cells[0].AnchoredPosition.Y, 2);
        Assert.Equal(0, layout.Recalculate(cells, new(516, 688), animate: true));
    }

    [Fact]
    public void Isometric_rows_of_slots_run_down_to_the_right_and_each_row_starts_further_left_than_the_previous_one()
    {
        var cells = Enumerable.Range(0, 4).Select(_ => new SceneObject("cell") { new SceneObject("content", Rect.Centre(100, 100)) }).ToList();
        // The single column count of 2 serves both rows. Four slots exceed the entry for 3 but not
        // the one for 5, so the scale is 0.8.
        var layout = new IsometricSlotGridCalculator { ColumnCountByRow = [2], ForcedSlotScales = [new(3, 1), new(5, 0.8f)] };
        layout.Recalculate(cells, new(200, 200), animate: false);
        Assert.Equal(["0 50", "87 0", "-87 0", "0 -50"], cells.Select(cell => $"{cell.AnchoredPosition.X:0} {cell.AnchoredPosition.Y:0}"));
        Assert.Equal(0.8f, ASlotLayoutCalculator.SlotScale);
    }
}
