using System.Numerics;

namespace Tests;

/// <summary>Somebody who works on the game.</summary>
public class ToolMouseTests : MouseTest
{
    static readonly Vector2 NextCar = new(20, 680);

    static PlayedGame Play() => new("720x1280", Path.Combine(PlayedGame.Program, "Unitor"), "--developer");

    [Fact]
    public void A_new_player_has_the_thirtieth_car_after_29_clicks()
    {
        using var game = Play();
        game.Until(() => game.IsGreeted, "the first lesson");
        for (int i = 0; i < 29; i++) game.Press(NextCar);
        game.Until(() => Read(game.SaveFolder, static () => GameMode.Current!.Economy.CurrentLastUnitLevelDiscovered) == 30, "car 30 in the save");
    }

    [Fact]
    public void Laps_are_quick_while_the_game_hears_the_space_key()
    {
        using var game = Play();
        Begin(game, bestCar: 5, static () =>
        {
            var mode = GameMode.Current!;
            mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 5, IsEarning = true }, mode.SlotManager.Slots[0]);
        });
        game.Activate();
        double usual = Earn(), fast, unheard = 0;
        game.Hand("keydown", "space");
        fast = Earn();
        game.TakeFocusAway(() => unheard = Earn());
        game.Hand("keyup", "space");
        Assert.InRange(fast / usual, 3, 7);
        Assert.InRange(unheard / usual, 0.5, 1.6);

        double Earn()
        {
            double before = Coins();
            Thread.Sleep(20_000);
            return Coins() - before;
        }

        double Coins() => Read(game.SaveFolder, static () => Currency.Instance!.GetCurrency(CurrencyID.Coins));
    }
}
