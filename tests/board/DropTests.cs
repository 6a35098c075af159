/*
 * Plays drag and drop on a board of four slots and compares the board string, sounds and coins
 * with the expected ones. In a board string a number is the level of a unit, a dot is an empty
 * slot, and b marks a unit in a box. The first test finds its target by name through
 * FindDropTarget, which uses Sign for targets that forward the drop. The other tests limit where a
 * drop can land, or step through a swap and read the scales of the shadow and the picture.
 */
namespace Tests;

public class DropTests : BoardTest
{
    /// <summary>
    /// A digit is the index of a slot, so "3" gives Slots[3]. "sign" leads to the same slot by a
    /// detour, which is why both rows expect ". 2 . 1".
    /// </summary>
    SceneObject FindDropTarget(string name) => name switch
    {
        "bin" => Find<TrashBin>().Object,
        "sign" => Sign(Slots[3].Object),
        "sign of the bin" => Sign(Find<TrashBin>().Object),
        "sea" => Screen.GetInChildren<Game.MergeButtonController>()!.Object,
        _ => Slots[name[0] - '0'].Object,
    };

    /// <summary>
    /// Adds an object to the screen. A unit that is dropped on this object counts as dropped on <paramref name="target"/>.
    /// </summary>
    SceneObject Sign(SceneObject target)
    {
        var sign = new SceneObject("Sign", Rect.FromTopLeft(10, 10, 80, 80)) { new Image(), new RaycastExtension { TargetSceneObject = target } };
        Screen.Add(sign);
        return sign;
    }

    [Theory]
    [InlineData("1 1 . .", "1", ". 2 . .", "merge-effect")]
    [InlineData("1 2 . .", "1", "2 1 . .", "swap-effect")]
    [InlineData("1 2 . .", "3", ". 2 . 1", "swap-effect")]
    [InlineData("1 2 . .", "sea", "1 2 . .", "")]
    [InlineData("1 2 . .", "sign", ". 2 . 1", "swap-effect")]
    [InlineData("1 2 . .", "sign of the bin", ". 2 . .", "", 1)]
    [InlineData("1 2 . .", "0", "1 2 . .", "")]
    [InlineData("1 2 . .", "bin", ". 2 . .", "", 1)]
    [InlineData("2 1 . .", "bin", "2 1 . .", "")] // the best unit cannot be sold, because the window for the confirmation is missing
    [InlineData("b1 1 . .", "1", ". 2 . .", "open-box merge-effect")]
    [InlineData("b1 2 . .", "2", ". 2 1 .", "open-box swap-effect")]
    [InlineData("1 b1 . .", "1", ". 2 . .", "merge-effect")] // a unit can merge with an equal one in a box
    [InlineData("1 b2 . .", "1", "b2 1 . .", "swap-effect")]
    [InlineData("20 20 . .", "1", "20 20 . .", "swap-effect")] // units of the highest level cannot merge
    public void A_dropped_unit_merges_with_an_equal_unit_and_swaps_slots_with_a_different_unit_and_is_sold_in_the_trash_bin(
        string board, string target, string boardAfter, string sounds, double earned = 0)
    {
        Mode.Economy.CurrentLastUnitLevelDiscovered = 2;
        Board = board;
        double coins = Wallet.GetCurrency(CurrencyID.Coins);
        Drag(Slots[0].Object, FindDropTarget(target));
        Assert.Equal(boardAfter, Board);
        // Distinct keeps the first occurrence of each sound in order, so "open-box merge-effect"
        // also demands that the box opens before the merge.
        Assert.Equal(sounds, string.Join(' ', Log.Distinct().Except(["coin-splash", "highlight-slot"])));
        Assert.Equal(earned, Wallet.GetCurrency(CurrencyID.Coins) - coins);
        // The board must be right as soon as the unit is dropped, and must still be right after 2
        // more seconds of animation.
        Advance(2);
        AssertConsistent();
        Assert.Equal(boardAfter, Board);
        foreach (var slot in Slots)
        {
            // The default position is zero, so a picture that was dragged or swapped must have no
            // offset left.
            if (slot.Content is SlotUnitController unit)
                Assert.Equal((true, true, default), (unit.Object.Active, unit.Picture.Object.Active, unit.Picture.Object.LocalPosition));
        }
    }

    [Fact]
    public void A_unit_that_is_dropped_outside_the_DragClampArea_lands_in_the_nearest_slot_of_this_area()
    {
        Board = "1 . . .";
        Mode.DragClampArea = Slots[1].Object;
        Drag(Slots[0].Object, Slots[3].Object);
        Assert.Equal(". 1 . .", Board);
        // Without the area, the same kind of drop reaches slot 3.
        Mode.DragClampArea = null;
        Drag(Slots[1].Object, Slots[3].Object);
        Assert.Equal(". . . 1", Board);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_shadow_of_a_unit_that_swaps_slots_grows_steadily_from_nothing_to_its_full_size(bool flies)
    {
        Board = "1 . . .";
        var unit = (SlotUnitController)Slots[0].Content!;
        unit.TweenScaleSwapAnim(0.3f);
        if (flies) unit.TweenFrom(Slots[1].Object.Position, 0.2f);
        List<float> sizes = [];
        // 40 frames of 0.01 seconds outlast the tween of 0.3 seconds. Each size is read before its
        // frame, so the first one shows the shadow before any time has passed.
        for (int i = 0; i < 40; i++)
        {
            sizes.Add(unit.Parts.Shadow.Object.LocalScale.X);
            Frame(seconds: 0.01f);
        }
        Assert.Equal((0, 1), (sizes[0], sizes[^1]));
        // The list equals its sorted copy only if no size is smaller than the one before it.
        Assert.Equal(sizes.Order(), sizes);
    }

    [Fact]
    public void The_shadows_of_units_that_swap_slots_are_half_grown_when_the_units_are_largest()
    {
        Board = "1 2 . .";
        Mode.SlotInteractionManager.SwapSlotContents(Slots[0], Slots[1]);
        Frame(seconds: 0.15f);
        foreach (var slot in Slots.Take(2))
        {
            var parts = ((SlotUnitController)slot.Content!).Parts;
            Assert.Equal((1.5f, 0.5f), (parts.Image.Object.LocalScale.X, parts.Shadow.Object.LocalScale.X));
        }
    }
}
