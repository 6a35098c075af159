using System.Numerics;

namespace Tests;

public class BinTests : BoardTest
{
    [Theory]
    [InlineData("1 . . .", "1 b1 . .")]
    [InlineData("b1 . . .", "1 b1 . .")]
    public void A_press_that_is_no_drag_leaves_the_buttons_where_they_are(string board, string then)
    {
        Board = board;
        Tap(Slots[0].Object);
        Tap(Mode.UnitInstantBuyController!.Button);
        Assert.Equal(then, Board);
    }

    /// <summary>The bin is still drawn above the buy control.</summary>
    [Theory]
    [InlineData("a slot", "b1 1 . .")]
    [InlineData("the bin", "b1 . . .")]
    public void A_click_on_buy_right_after_a_drop_buys_a_unit(string target, string then)
    {
        Mode.Economy.CurrentLastUnitLevelDiscovered = 2; // the best unit would be sold only after a question
        Board = "1 . . .";
        Drag(Slots[0].Object, target == "the bin" ? Find<TrashBin>().Object : Slots[1].Object);
        Tap(Mode.UnitInstantBuyController!.Button);
        Assert.Equal(then, Board);
    }

    [Fact]
    public void The_bin_opens_for_what_is_held_above_it()
    {
        Board = "1 . . .";
        var bin = Find<TrashBin>();
        var image = bin.Get<Image>()!;
        Vector2 position = MiddleOf(Slots[0].Object), above = MiddleOf(bin.Object), beside = above + new Vector2(150, 0);
        Move(position, above, above + Vector2.One);
        Assert.Equal((Sprites.OpenBin, "highlight-slot"), (image.Sprite, Log.Single()));
        Move(beside);
        Assert.Equal(Sprites.Bin, image.Sprite);
        Move(above);
        Pointer.Cancel();
        Assert.Equal((Sprites.Bin, "1 . . ."), (image.Sprite, Board));

        void Move(params ReadOnlySpan<Vector2> way)
        {
            foreach (var point in way)
            {
                Pointer.Feed(point, isDown: true);
                Advance(0.1);
            }
        }
    }
}
