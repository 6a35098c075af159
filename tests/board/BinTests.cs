/*
 * Plays drags and taps on a four-slot board to check how the trash bin and the buy button share
 * their place on the screen. Most tests set Board, feed the pointer and let game time pass, then
 * compare the board text, sprites or opacities. Pointer input only takes effect as frames run, so
 * the tests advance the clock between pointer positions.
 */
using System.Numerics;

namespace Tests;

public class BinTests : BoardTest
{
    /// <summary>
    /// In the second case the tap opens the box, so its unit keeps slot 0 and the bought box goes
    /// to slot 1.
    /// </summary>
    [Theory]
    [InlineData("1 . . .", "1 b1 . .")]
    [InlineData("b1 . . .", "1 b1 . .")]
    public void A_unit_can_be_bought_right_after_a_tap_on_a_slot(string board, string boardAfter)
    {
        Board = board;
        Tap(Slots[0].Object);
        Tap(Mode.UnitInstantBuyController!.Button);
        Assert.Equal(boardAfter, Board);
    }

    /// <summary>Right after a drop, the trash bin still covers the buy button, but must not block a click on it.</summary>
    [Theory]
    [InlineData("a slot", "b1 1 . .")]
    [InlineData("the bin", "b1 . . .")]
    public void A_click_on_the_buy_button_right_after_a_unit_was_dropped_buys_a_unit(string target, string boardAfter)
    {
        Mode.Economy.CurrentLastUnitLevelDiscovered = 2; // otherwise level 1 would be the best level, and selling the best unit needs a confirmation
        Board = "1 . . .";
        // Either target empties slot 0, which is why the bought box (b1) lands there in both
        // cases; only a drop on slot 1 keeps the old unit.
        Drag(Slots[0].Object, target == "the bin" ? Find<TrashBin>().Object : Slots[1].Object);
        Tap(Mode.UnitInstantBuyController!.Button);
        Assert.Equal(boardAfter, Board);
    }

    [Fact]
    public void The_trash_bin_and_the_buy_button_are_never_visible_at_the_same_time()
    {
        Board = "1 . . .";
        SceneObject bin = Find<TrashBin>().Object, button = Mode.UnitInstantBuyController!.Object;
        var position = MiddleOf(Slots[0].Object);
        Pointer.Feed(position, isDown: true);
        AdvanceWithoutOverlap(0.1);
        Pointer.Feed(position + new Vector2(50, 0), isDown: true);
        AdvanceWithoutOverlap(0.5);
        Assert.Equal((1, 0), (OpacityOf(bin), OpacityOf(button)));
        Pointer.Feed(position, isDown: false);
        AdvanceWithoutOverlap(1);
        Assert.Equal((0, 1), (OpacityOf(bin), OpacityOf(button)));

        // The product is 0 only if at least one of the two is fully invisible. Checking it before
        // each frame of 1/60 second also catches a short overlap while they fade.
        void AdvanceWithoutOverlap(double seconds)
        {
            for (double end = Run.Clock.UnscaledNow + seconds; Run.Clock.UnscaledNow < end; Frame(seconds: 1 / 60f))
                Assert.Equal(0, OpacityOf(bin) * OpacityOf(button));
        }
    }

    [Fact]
    public void The_trash_bin_is_open_only_while_a_unit_is_held_over_the_bin()
    {
        Board = "1 . . .";
        var bin = Find<TrashBin>();
        var image = bin.Get<Image>()!;
        Vector2 position = MiddleOf(Slots[0].Object), above = MiddleOf(bin.Object), beside = above + new Vector2(150, 0);
        Move(position, above, above + Vector2.One);
        // Setting Board cleared the log, so Single also proves that the drag has played just one
        // sound so far.
        Assert.Equal((Sprites.OpenBin, "highlight-slot"), (image.Sprite, Log.Single()));
        Move(beside);
        Assert.Equal(Sprites.Bin, image.Sprite);
        Move(above);
        // Cancelling over the bin must not count as a drop: the bin closes and the unit stays in
        // its slot.
        Pointer.Cancel();
        Assert.Equal((Sprites.Bin, "1 . . ."), (image.Sprite, Board));

        void Move(params ReadOnlySpan<Vector2> points)
        {
            foreach (var point in points)
            {
                Pointer.Feed(point, isDown: true);
                Advance(0.1);
            }
        }
    }
}
