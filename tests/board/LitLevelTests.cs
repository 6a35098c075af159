/*
 * Follows the lit level signs through a new board, a tap, a merge and a wait, by comparing one
 * character for each occupied slot.
 */
namespace Tests;

public class LitLevelTests : BoardTest
{
    /// <summary>A sign for each unit: lit, fading or not.</summary>
    string Lit => string.Concat(Slots.Where(slot => slot.IsOccupied)
        .Select(slot => slot.Content!.GetInChildren<CanvasGroup>(inactive: true)!.Alpha switch { 0 => '.', 1 => '#', _ => '~' }));

    [Fact]
    public void Only_the_last_unit_that_is_new_or_was_held_has_its_level_lit()
    {
        Board = "1 2 2 .";
        Assert.Equal("..#", Lit);
        Tap(Slots[0].Object);
        Advance(0.2);
        Assert.Equal("#.~", Lit);
        // The merge empties slot 1, which Lit skips, so only two signs are left.
        Drag(Slots[1].Object, Slots[2].Object);
        Advance(0.2);
        Assert.Equal("~#", Lit);
        Advance(3.2);
        Assert.Equal("..", Lit);
    }
}
