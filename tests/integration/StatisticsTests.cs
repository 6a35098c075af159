/*
 * Checks the statistics that each game mode keeps in its save: totals of money and units, the
 * times of free upgrade offers, how often they are saved, and the player name that old saves hold
 * there. The tests change the game through the wallet, signals and slots, then read the statistics
 * from Mode.SaveData. Because Mode refers to the current game mode, a test that needs the main
 * mode's statistics after a change has to keep a reference to them.
 */
namespace Tests;

public class StatisticsTests : WholeGameTest
{
    /// <summary>
    /// Packs the totals into one string, so that one comparison covers them all, in the order
    /// earned, spent, best rate, merged, bought. The invariant culture keeps the decimal separator
    /// the same on every machine.
    /// </summary>
    static string Totals(StatisticsSO totals) => FormattableString.Invariant(
        $"+{totals.TotalEarnings} -{totals.TotalSpendings} {totals.MaxEarningsPerSec}/s {totals.TotalMergedUnits} {totals.TotalUnitsBought}");

    [Fact]
    public void Each_game_mode_has_its_own_statistics()
    {
        Start();
        Buy();
        Buy();
        Until(() => Slots.Count(slot => slot.IsOccupied) == 2);
        Advance(1);
        var wallet = Currency.Instance!;
        wallet.AddCurrency(new(CurrencyID.Coins, 40));
        wallet.SpendCurrency(new(CurrencyID.Diamonds, 5));
        wallet.AddCurrency(new(CurrencyID.EventCoins, 70));
        // Only the signal is sent and no units are merged, which is enough to raise the merge
        // count to 1.
        Mode.SlotInteractionManager.SignalOnMergeUnits.Dispatch(2);
        var main = Mode.SaveData.Statistics;
        // Only coins count here: the 40 added and the 420 paid for two cars. The 5 diamonds and 70
        // event coins leave the totals alone.
        Assert.Equal("+40 -420 0/s 1 2", Totals(main));

        var eventMode = Assets.All<GameModeDefinition>().Single(mode => mode != GameMode.Main);
        Change(eventMode);
        // In the event mode the roles are swapped: the 1000 coins count nowhere, and only the 30
        // event coins are earnings.
        wallet.AddCurrency(new(CurrencyID.Coins, 1000));
        wallet.AddCurrency(new(CurrencyID.EventCoins, 30));
        Assert.Equal("+40 -420 0/s 1 2", Totals(main));
        Assert.Equal("+30 -0 0/s 0 0", Totals(Mode.SaveData.Statistics));
    }

    [Fact]
    public void A_better_unit_than_the_one_just_bought_is_offered_only_after_a_pause_and_only_a_few_times_a_day()
    {
        Start();
        var (economy, statistics) = (Mode.Economy, Mode.StatisticsManager);
        Assert.False(IsOffered());
        economy.CurrentLastUnitLevelDiscovered = 10;
        Assert.True(IsOffered());
        // A refused offer starts the pause too, but does not use up the daily number, because the
        // loop below still gets the full number of accepted offers.
        statistics.AddNewFreeUpgradeTimestamp(accepted: false);
        Time.Move(economy.FreeUpgradeTime - 1);
        Assert.False(IsOffered());
        for (int i = 0; i < EconomyDefinition.FreeUpgradeUnitsPerDay; i++)
        {
            Time.Move(economy.FreeUpgradeTime);
            Assert.True(IsOffered());
            statistics.AddNewFreeUpgradeTimestamp(accepted: true);
        }
        // The limit still holds 23 hours after the last accepted offer and is lifted at 24.
        Time.Move(TimeSpan.FromHours(23).TotalSeconds);
        Assert.False(IsOffered());
        Time.Move(TimeSpan.FromHours(1).TotalSeconds);
        Assert.True(IsOffered());

        bool IsOffered() => statistics.IsFreeUpgradeAvailable(economy.LevelOfFirstItemLockedForBuy - 1);
    }

    [Fact]
    public void Laps_are_saved_at_most_once_a_second()
    {
        Start();
        while (Slots.Count < 8) Mode.SlotManager.AddSlotController(save: true);
        foreach (var slot in Slots) Mode.SlotContentManager.AddUnitToSlot(8, slot)!.IsEarning = true;
        // 60 seconds of turbo outlast the 13 seconds simulated below, so the speed stays the same
        // while laps are counted.
        Mode.EarningArea.DoubleSpeed.AddTimeOrStart(60);
        Advance(3);
        int laps = 0, saves = 0;
        Mode.EarningArea.OnFinishReached.AddListener(_ => laps++);
        // The event also fires when the save becomes dirty, so only changes back to clean are
        // counted, one for each save.
        Mode.SaveData.Statistics.OnDirtyChangeEvent += (save, _) => saves += save.IsDirty() ? 0 : 1;
        Advance(10);
        // At least 20 laps in ten seconds make the limit of 10 saves meaningful, since one save
        // per lap would exceed it.
        Assert.InRange(laps, 20, 100);
        Assert.InRange(saves, 1, 10);
    }

    [Fact]
    public void A_player_name_in_the_statistics_of_an_old_save_is_moved_to_the_app_data()
    {
        Start();
        Mode.SaveData.Statistics.PlayerName = "Ada";
        var statistics = SceneObject.FindFirst<StatisticsManager>()!;
        // The order matters: GetPlayerName runs first and moves the name, and only then is the app
        // data read.
        Assert.Equal(("Ada", "Ada"), (statistics.GetPlayerName(), SaveData.AppData.PlayerName));
        StatisticsManager.UpdatePlayerName("Bo");
        Assert.Equal("Bo", statistics.GetPlayerName());

        Mode.SaveData.Statistics.PlayerName = "Cleo";
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile);
        Assert.Equal("Cleo", SceneObject.FindFirst<PlayerProfileNameDisplay>()!.Get<Label>()!.Text);
    }
}
