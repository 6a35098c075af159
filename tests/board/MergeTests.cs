/*
 * Each test sets a board string, makes one tap or drag, and compares the board string afterwards.
 * An asterisk marks a unit on the road. Remote values are set before the board is filled.
 */
namespace Tests;

/// <summary>Tests merges by a button or a tap, and merges that a remote value forbids.</summary>
public class MergeTests : BoardTest
{
    /// <summary>
    /// One tap makes one merge: "2 2 1 1" becomes "2 2 . 2", because the pair of level 1 goes first
    /// and the pair of level 2 stays. In "3 3* b3 3" the unit in the box merges into the last slot.
    /// </summary>
    [Theory]
    [InlineData("2 2 1 1", "2 2 . 2")]
    [InlineData("3 3* b3 3", "3 3* . 4")] // units on the road are merged last
    [InlineData("1* 1 2 .", ". 2 2 .")]
    [InlineData("1 2 3 4", "1 2 3 4")]
    [InlineData("20 20 1 2", "20 20 1 2")]
    public void The_merge_button_merges_the_pair_with_the_lowest_level(string board, string boardAfter)
    {
        Scenes.Active.Add(HintMessages.Manager());
        Board = board;
        Tap(Find<MergeButtonController>());
        // The failure sound must be heard exactly when the board stays the same.
        Assert.Equal((boardAfter, boardAfter == board), (Board, Log.Contains("insufficient-funds")));
    }

    /// <summary>
    /// The merged unit appears in the slot of the partner, not in the tapped one: slot 0 is emptied
    /// and slot 2 gets level 2.
    /// </summary>
    [Theory]
    [InlineData("1 2 1 .", ". 2 2 .", "merge-effect")]
    [InlineData("1 2 3 .", "1 2 3 .", "insufficient-funds")]
    [InlineData("20 20 1 .", "20 20 1 .", "insufficient-funds")]
    public void If_tap_to_merge_is_enabled_a_tapped_unit_merges_with_an_equal_one(string board, string boardAfter, string sounds)
    {
        SetRemotely("tap_to_merge", "true");
        Scenes.Active.Add(HintMessages.Manager());
        Board = board;
        Tap(Slots[0].Object);
        Assert.Equal((boardAfter, sounds), (Board, TakeLog()));
    }

    [Theory]
    [InlineData("allow_merge_into_box", "1 b1 . .")]
    [InlineData("allow_drag_units_on_track", "1* 1 . .")]
    public void Remote_values_can_forbid_merging_a_unit_into_a_box_and_dragging_a_unit_that_is_on_the_road(string rule, string board)
    {
        SetRemotely(rule, "false");
        Board = board;
        Drag(Slots[0].Object, Slots[1].Object);
        // An unchanged string also rules out a swap and an opened box.
        Assert.Equal(board, Board);
    }
}
