/*
 * Drags a car to points beyond the edges of the window and checks whether it is sold, drives on
 * the road or stays in its slot.
 */
namespace Tests;

public class FlingTests : WholeGameTest
{
    [Theory]
    [InlineData(-300, 700, "out")]
    [InlineData(1100, 500, "out")]
    [InlineData(360, 1500, "out")]
    [InlineData(360, -200, "sold")]
    [InlineData(60, -200, "home")]
    public void A_unit_dropped_outside_the_game_window_is_treated_as_dropped_at_the_nearest_point_inside_the_window(float x, float y, string outcome)
    {
        Start();
        Mode.Economy.CurrentLastUnitLevelDiscovered = 2;
        var slot = Mode.SlotContentManager.AddUnit(1)!;
        Advance(0.5);
        Drag(MiddleOf(slot.Object), () => new(x, y));
        Advance(0.5);
        // An empty slot means sold, and an earning car is on the road.
        Assert.Equal(outcome, slot.Content switch { null => "sold", SlotUnitController { IsEarning: true } => "out", _ => "home" });
    }
}
