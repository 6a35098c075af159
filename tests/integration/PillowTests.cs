/*
 * Follows the pillow of a slot through the animation states Free, Occupied, Rise and Sink while an
 * animal is added, lifted and put back, with simulated pointer input and time.
 */
using System.Numerics;

namespace Tests;

/// <summary>Tests the pillow that each slot has in the event with the pet party.</summary>
public class PillowTests : WholeGameTest
{
    static string GetPillowState(int index)
    {
        var pillow = Slots[index].Object.GetInChildren<AnimalSlotPillowController>()!;
        return pillow.Get<Animator>()!.StateName!;
    }

    [Fact]
    public void A_pillow_rises_when_its_animal_is_lifted_and_sinks_shortly_after_the_animal_has_returned()
    {
        Start();
        EventManager.RefreshEventSkin(Party.Event);
        Change(Party.Event.Value.GameModeDefinition);
        Mode.UnitBoxManager.Suspend();
        Assert.Equal("Free", GetPillowState(0));
        Mode.SlotContentManager.AddUnitToSlot(1, Slots[0]);
        Mode.SlotContentManager.SpawnItemInSlot(new UnitBoxSO { UnitLevel = 1 }, Slots[1]);
        Advance(1);
        // A box does not count as an animal, so its pillow stays free.
        Assert.Equal(("Occupied", "Free"), (GetPillowState(0), GetPillowState(1)));

        var (home, near) = (MiddleOf(Slots[0].Object), MiddleOf(Slots[0].Object) + new Vector2(30, 0));
        Pointer.Feed(home, isDown: true);
        Advance(0.05);
        // The pointer moves 30 units while pressed, which turns the press into a drag.
        Pointer.Feed(near, isDown: true);
        Advance(0.05);
        Assert.Equal("Rise", GetPillowState(0));
        Pointer.Feed(near, isDown: false);
        // Sinking is delayed: it has not begun 0.15 seconds after the release, but has after 0.25.
        Advance(0.15);
        Assert.NotEqual("Sink", GetPillowState(0));
        Advance(0.1);
        Assert.Equal("Sink", GetPillowState(0));
    }
}
