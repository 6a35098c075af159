using System.Numerics;

namespace Tests;

/// <summary>Each place of the garden has one.</summary>
public class PillowTests : WholeGameTest
{
    static string Pillow(int index)
    {
        var pillow = Slots[index].Object.GetInChildren<AnimalSlotPillowController>()!;
        return pillow.Get<Animator>()!.StateName!;
    }

    [Fact]
    public void It_springs_up_when_the_guest_is_lifted_and_sinks_a_little_after_he_is_back()
    {
        Start();
        EventManager.RefreshEventSkin(Party.Event);
        Change(Party.Event.Value.GameModeDefinition);
        Mode.UnitBoxManager.Suspend();
        Assert.Equal("Free", Pillow(0));
        Mode.SlotContentManager.AddUnitToSlot(1, Slots[0]);
        Mode.SlotContentManager.SpawnItemInSlot(new UnitBoxSO { UnitLevel = 1 }, Slots[1]);
        Advance(1);
        Assert.Equal(("Occupied", "Free"), (Pillow(0), Pillow(1)));

        var (home, near) = (MiddleOf(Slots[0].Object), MiddleOf(Slots[0].Object) + new Vector2(30, 0));
        Pointer.Feed(home, isDown: true);
        Advance(0.05);
        Pointer.Feed(near, isDown: true);
        Advance(0.05);
        Assert.Equal("Rise", Pillow(0));
        Pointer.Feed(near, isDown: false);
        Advance(0.15);
        Assert.NotEqual("Sink", Pillow(0));
        Advance(0.1);
        Assert.Equal("Sink", Pillow(0));
    }
}
