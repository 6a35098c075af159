/*
 * Builds an exhibit in which five slot layout calculators arrange the same nine cells. Build pairs
 * the calculators with captions and sets the boards two to a row; Board creates the cells, lets
 * its calculator place them and adds the caption. The calculators get a forced scale equal to the
 * static SlotScale, and Board divides by that same static, so both must be read while it has the
 * same value.
 */
namespace Content;

public static class Layouts
{
    public static readonly Asset<Exhibit> Exhibit = new(() => new() { Number = 14, Title = "Nine places in each layout", Template = new(Build) });

    static SceneObject Build()
    {
        // Keeps the global SlotScale as it is. Otherwise, the layouts below would also change it for the game's board.
        IReadOnlyList<ForcedSlotScale> boardScale = [new(int.MaxValue, ASlotLayoutCalculator.SlotScale)];
        (string Name, ASlotLayoutCalculator Layout)[] layouts =
        [
            ("Standard", new StandardSlotGridCalculator { ForcedSlotScales = boardScale, MaxRows = 4 }),
            ("By hand", new ManualSlotGridCalculator { ForcedSlotScales = boardScale }),
            ("Honeycomb", new HexSlotGridCalculator { ForcedSlotScales = boardScale }),
            ("Three rows", new ThreeRowsSlotGridCalculator { ForcedSlotScales = boardScale, BendCenter = -25 }),
            ("From a corner", new IsometricSlotGridCalculator { ForcedSlotScales = boardScale, ColumnCountByRow = [3] }),
        ];
        var exhibit = new SceneObject("Exhibit", Rect.Fill());
        foreach (var (i, (name, layout)) in layouts.Index())
        {
            var (row, column) = Math.DivRem(i, 2);
            // A last board that starts a row gets the full width of 600. With five layouts, index
            // 4 gives row 2, column 0 and is widened; a sixth layout would fill the row and leave
            // 290 for both.
            bool isAlone = i == layouts.Length - 1 && column == 0;
            exhibit.Add(Board(Rect.FromTopLeft(310 * column, 282 * row, isAlone ? 600 : 290, 276), name, layout));
        }
        return exhibit;
    }

    static SceneObject Board(Rect rect, string name, ASlotLayoutCalculator layout)
    {
        const int slots = 9;
        const float caption = 40, slotSize = 58;
        // The shift of 20, half the caption height, centres the places in the space that the
        // caption leaves free.
        var area = new SceneObject("Places", Rect.Centre(266, 216, 0, caption / 2));
        List<SceneObject> cells = [];
        for (int car = 1; car <= slots; car++)
        {
            // Cancels the scale that a cell gets later: with a SlotScale of 0.5 the side is 116,
            // which shows as 58.
            float side = slotSize / ASlotLayoutCalculator.SlotScale;
            cells.Add(new("Place", default)
            {
                new SceneObject("Content", Rect.Centre(side, side))
                {
                    Ui.Decoration("Pad", Rect.Fill(), Sprites.SandPicture), Ui.Decoration("Car", Rect.Fill(), Cars.FromSide(car)),
                },
            });
            area.Add(cells[^1]);
        }
        // Runs once the list is complete, because the calculator places the cells as a group.
        layout.Recalculate(cells, area.SizeDelta, animate: false);
        var text = Ui.Text("Name", Rect.Bottom(caption, margin: 4), new TextStyle(24).OnCream);
        text.Text = name;
        return new(name, rect) { Ui.Decoration("Ground", Rect.Fill(), Sprites.Inset), area, text };
    }
}
