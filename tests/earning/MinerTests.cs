namespace Tests;

public class MinerTests : ModeTest
{
    /// <summary>In the speed of his work.</summary>
    [Fact]
    public void The_miner_works_while_gems_are_out_faster_with_each_deed_and_calms_down_between_them()
    {
        var mode = Play(Mine.GemsLook, CurrencyID.EventCoins);
        var animator = Find<DwarfMiner>().Get<Animator>()!;
        Advance(5);
        Assert.Equal(("Rest", 0.5f), (animator.StateName, animator.Value(DwarfMiner.SpeedParameter)));

        mode.SlotContentManager.AddUnitToSlot(1, mode.SlotManager.Slots[0])!.IsEarning = true;
        Advance(0.1);
        Assert.Equal("Work", animator.StateName);
        for (int deed = 0; deed < 6; deed++) mode.SlotInteractionManager.SignalOnMergeUnits.Dispatch(2);
        Frame();
        Assert.Equal(1, animator.Value(DwarfMiner.SpeedParameter));
        Advance(60);
        Assert.InRange(animator.Value(DwarfMiner.SpeedParameter), 0.5f, 0.62f);
    }
}
