namespace Tests;

public class LevelHighlightTests : BoardTest
{
    /// <summary>One character for each unit: # if its level is highlighted, ~ if the highlight is fading, and . if it has none.</summary>
    string HighlightedLevels => string.Concat(Slots.Where(slot => slot.IsOccupied)
        .Select(slot => slot.Content!.GetInChildren<CanvasGroup>(inactive: true)!.Alpha switch { 0 => '.', 1 => '#', _ => '~' }));

    [Fact]
    public void Only_the_unit_that_was_added_or_pressed_last_has_its_level_highlighted()
    {
        Board = "1 2 2 .";
        Assert.Equal("..#", HighlightedLevels);
        Tap(Slots[0].Object);
        Advance(0.2);
        Assert.Equal("#.~", HighlightedLevels);
        Drag(Slots[1].Object, Slots[2].Object);
        Advance(0.2);
        Assert.Equal("~#", HighlightedLevels);
        Advance(3.2);
        Assert.Equal("..", HighlightedLevels);
    }
}
