namespace Tests;

/// <summary>Whoever comes back finds what he had, and what he had not seen yet.</summary>
public class ReturnMouseTests : MouseTest
{
    [Fact]
    public void A_celebration_outlives_a_crash_and_is_paid_once()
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
        game.Until(Celebrates, "a celebration");
        game.Until(() => Read(game.SaveFolder, static () => GameMode.Current!.Economy.GetPlayerLevel()) == 2, "a new level in its save");
        game.Kill();
        Assert.Equal(1000, Read(game.SaveFolder).Coins);

        game.StartAgain();
        game.Until(Celebrates, "it again");
        PressUntil(game, Sea, () => !Celebrates(), "its end");
        game.Until(() => Read(game.SaveFolder).Coins > 1000, "what it brings");
        Thread.Sleep(3000); // a second pay would be in the save too
        game.Kill();
        Assert.Equal(1600, Read(game.SaveFolder).Coins);

        // By its violet star.
        bool Celebrates() => Count(game, Area.At(270, 270, 180, 180), static color => color is [> 120 and < 200, < 110, > 220]) > 2000;
    }

    [Fact]
    public void The_fifth_place_is_paid_built_and_collected()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 2, static () =>
        {
            var player = GameMode.Current!.SaveData.Economy;
            player.PlayerLevel = player.LastPlayerLevelRewardedFor = 2;
        });
        PressUntil(game, Fifth, () => Read(game.SaveFolder).Coins == 700, "the digger");
        PressUntil(game, Fifth, () => CountPlaces() == 5, "a new place");
        game.Kill();
        Assert.Equal((700, 5), (Read(game.SaveFolder).Coins, CountPlaces()));

        int CountPlaces() => Read(game.SaveFolder).Board.Split(' ').Length;
    }

    [Fact]
    public void Pay_for_ten_minutes_away_outlives_a_crash_and_comes_once()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.UntilLogged("loaded in");
        game.Kill();
        var run = Open(game.SaveFolder, DateTimeOffset.UtcNow.AddMinutes(-10));
        var mode = GameMode.Current!;
        mode.Economy.CurrentLastUnitLevelDiscovered = 4;
        for (int i = 0; i < 2; i++) mode.SlotContentManager.AddUnitToSlot(4, mode.SlotManager.Slots[i])!.IsEarning = true;
        run.ShutDown();
        game.StartAgain();
        game.Until(Offers, "an offer");
        game.Kill();

        game.StartAgain();
        game.Until(Offers, "it again");
        PressUntil(game, Claim, () => !Offers(), "its end");
        game.Until(() => Read(game.SaveFolder).Coins >= 1000 + 80 * 600 * 0.3, "the pay");
        Thread.Sleep(3000); // a second one would be in the save too
        game.Kill();
        Assert.InRange(Read(game.SaveFolder).Coins, 1000 + 80 * 600 * 0.3, 1000 + 80 * 600 * 0.3 + 80 * 60);

        game.StartAgain();
        game.UntilLogged("loaded in");
        Thread.Sleep(3000);
        Assert.False(Offers());

        bool Offers() => ShowsButton(game, Claim);
    }
}
