/*
 * The tests run the game as a separate process and judge it by screenshots and by its save, which
 * they read from their own process. Two of them first edit that save: they wait for "loaded in",
 * kill the game, use Open to get a run on the save, change its state and shut the run down before
 * the game starts again. Kill plays the part of the crash, so only what the game has already saved
 * can return.
 */
namespace Tests;

/// <summary>Restarts the real program, often after a crash, and checks that progress is kept and rewards are paid only once.</summary>
public class ReturnMouseTests : MouseTest
{
    [Fact]
    public void The_level_up_pop_up_returns_after_a_crash_and_pays_its_reward_once()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.UntilLogged("loaded in");
        game.Kill();
        var run = Open(game.SaveFolder, DateTimeOffset.UtcNow);
        var mode = GameMode.Current!;
        mode.Economy.AddPlayerXP(4);
        mode.Economy.CurrentLastUnitLevelDiscovered = 2;
        for (int i = 0; i < 2; i++) mode.SlotContentManager.AddUnit(1);
        run.ShutDown();
        game.StartAgain();
        game.UntilLogged("loaded in");
        game.Until(() => ShowsHand(game, FirstRow), "a hand that merges two cars");
        game.Press(First, Second);
        game.Until(ShowsLevelUp, "a level-up pop-up");
        // Without this wait, the crash could come before the new level is saved. The 1000 coins
        // read afterwards show that the reward was still unpaid at that moment.
        game.Until(() => Read(game.SaveFolder, static () => GameMode.Current!.Economy.GetPlayerLevel()) == 2, "a new level in its save");
        game.Kill();
        Assert.Equal(1000, Read(game.SaveFolder).Coins);

        game.StartAgain();
        game.Until(ShowsLevelUp, "it again");
        PressUntil(game, Sea, () => !ShowsLevelUp(), "its end");
        game.Until(() => Read(game.SaveFolder).Coins > 1000, "what it brings");
        Thread.Sleep(3000); // time in which the game would save a second payment, if it made one by mistake
        game.Kill();
        // The reward is 600 coins, so a second payment would give 2200.
        Assert.Equal(1600, Read(game.SaveFolder).Coins);

        // Whether the level-up pop-up is visible, recognised by its violet star.
        bool ShowsLevelUp() => CountPixels(game, Area.At(270, 270, 180, 180), static color => color is [> 120 and < 200, < 110, > 220]) > 2000;
    }

    [Fact]
    public void The_player_can_pay_for_a_fifth_board_slot_and_open_the_slot_when_its_construction_has_ended()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 2, static () =>
        {
            var player = GameMode.Current!.SaveData.Economy;
            // With both values at 2, no level-up reward is due that could disturb the exact 700
            // coins expected below.
            player.PlayerLevel = player.LastPlayerLevelRewardedFor = 2;
        });
        PressUntil(game, Fifth, () => Read(game.SaveFolder).Coins == 700, "the digger");
        // These clicks hit the place that is under construction and must cost nothing: the last
        // check still finds 700 coins.
        PressUntil(game, Fifth, () => CountSlots() == 5, "a new place");
        game.Kill();
        Assert.Equal((700, 5), (Read(game.SaveFolder).Coins, CountSlots()));

        // Board has one word for each slot, so "3* . . ." counts as 4.
        int CountSlots() => Read(game.SaveFolder).Board.Split(' ').Length;
    }

    [Fact]
    public void Earnings_for_ten_minutes_offline_survive_a_crash_and_are_paid_once()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.UntilLogged("loaded in");
        game.Kill();
        // The clock of this run is ten minutes slow, so the game, which uses the real time, takes
        // the player to have been away for 600 seconds.
        var run = Open(game.SaveFolder, DateTimeOffset.UtcNow.AddMinutes(-10));
        var mode = GameMode.Current!;
        mode.Economy.CurrentLastUnitLevelDiscovered = 4;
        for (int i = 0; i < 2; i++) mode.SlotContentManager.AddUnitToSlot(4, mode.SlotManager.Slots[i])!.IsEarning = true;
        run.ShutDown();
        game.StartAgain();
        game.Until(ShowsOfflineEarnings, "an offer");
        game.Kill();

        game.StartAgain();
        game.Until(ShowsOfflineEarnings, "it again");
        PressUntil(game, Claim, () => !ShowsOfflineEarnings(), "its end");
        game.Until(() => Read(game.SaveFolder).Coins >= 1000 + 80 * 600 * 0.3, "the pay");
        Thread.Sleep(3000); // time in which the game would save a second payment, if it made one by mistake
        game.Kill();
        // The limits are 15400 and 20200. The 4800 between them leave room for what the cars earn
        // while the game runs, but not for a second payment of 14400.
        Assert.InRange(Read(game.SaveFolder).Coins, 1000 + 80 * 600 * 0.3, 1000 + 80 * 600 * 0.3 + 80 * 60);

        game.StartAgain();
        game.UntilLogged("loaded in");
        // The offer needs time to appear, so a check right after loading could pass too early.
        Thread.Sleep(3000);
        Assert.False(ShowsOfflineEarnings());

        bool ShowsOfflineEarnings() => ShowsButton(game, Claim);
    }
}
