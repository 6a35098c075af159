/*
 * Checks the remote switch that closes the road: units then earn in their slots, and dragging or
 * tapping changes nothing.
 */
namespace Tests;

public class ClosedRoadTests : ModeTest
{
    [Theory]
    [InlineData("true", true)]
    [InlineData("maybe", false)]
    public void Units_earn_money_in_their_slots_instead_of_on_the_road_if_a_remote_value_disables_the_road(string value, bool isClosed)
    {
        // The extra quotes make the value a JSON string. "maybe" is no valid switch, so the road
        // stays open and one complaint is logged.
        SetRemotely("disable_track_interaction", $"\"{value}\"");
        var mode = Play(Skins.Cars);
        var unit = (SlotUnitController)mode.SlotContentManager.AddUnit(1)!.Content!;
        Assert.Equal((isClosed, isClosed), (unit.IsEarning, mode.EarningArea.IsFull()));
        Drag(mode.SlotManager.Slots[0].Object, ((AEarningArea)mode.EarningArea).InteractableZones[0].Object);
        // With an open road, the drag starts the earning and hides the picture in the slot.
        Assert.Equal((true, isClosed), (unit.IsEarning, unit.Picture.Object.Active));
        Tap(mode.SlotManager.Slots[0].Object);
        Assert.Equal(isClosed, unit.IsEarning);
        int complaints = GameLog.LastLines.Count(line => line.Contains("disable_track_interaction", StringComparison.Ordinal));
        Assert.Equal(isClosed ? 0 : 1, complaints);
    }
}
