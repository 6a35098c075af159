/*
 * Checks that the dwarf's animation follows the units on the track and the merges, by reading the
 * animator's state and speed after simulated time.
 */
namespace Tests;

public class MinerTests : ModeTest
{
    [Fact]
    public void The_dwarf_in_the_mining_world_works_while_a_unit_is_on_the_track_and_works_faster_for_a_while_after_merges()
    {
        var mode = Play(Mine.GemsLook, CurrencyID.EventCoins);
        var animator = Find<DwarfMiner>().Get<Animator>()!;
        Advance(5);
        Assert.Equal(("Rest", 0.5f), (animator.StateName, animator.Value(DwarfMiner.SpeedParameter)));

        mode.SlotContentManager.AddUnitToSlot(1, mode.SlotManager.Slots[0])!.IsEarning = true;
        Advance(0.1);
        Assert.Equal("Work", animator.StateName);
        // No frame runs between the six signals, so the single frame after them must already show
        // the full speed of 1.
        for (int merge = 0; merge < 6; merge++) mode.SlotInteractionManager.SignalOnMergeUnits.Dispatch(2);
        Frame();
        Assert.Equal(1, animator.Value(DwarfMiner.SpeedParameter));
        Advance(60);
        Assert.InRange(animator.Value(DwarfMiner.SpeedParameter), 0.5f, 0.62f);
    }
}
