/*
 * The game is started with "--developer", and the tests use its tools by mouse and keyboard.
 * Results are read from the save and not from the screen. The speed of the game is measured
 * indirectly, by the coins that one car earns in 20 seconds.
 */
using System.Numerics;

namespace Tests;

/// <summary>Tests the developers' tools in the real program.</summary>
public class ToolMouseTests : MouseTest
{
    static readonly Vector2 NextCar = new(20, 680);

    static PlayedGame Play() => new("720x1280", Path.Combine(PlayedGame.Program, "Unitor"), "--developer");

    [Fact]
    public void A_new_player_gets_car_30_after_29_clicks_on_the_developers_button_for_the_next_car()
    {
        using var game = Play();
        game.Until(() => game.IsTutorialOpen, "the first tutorial");
        // A new player has car 1, and each click adds one: 1 + 29 = 30.
        for (int i = 0; i < 29; i++) game.Press(NextCar);
        game.Until(() => Read(game.SaveFolder, static () => GameMode.Current!.Economy.CurrentLastUnitLevelDiscovered) == 30, "car 30 in the save");
    }

    [Fact]
    public void Holding_the_space_key_speeds_up_the_game_only_while_the_game_has_the_focus()
    {
        using var game = Play();
        Begin(game, bestCar: 5, static () =>
        {
            var mode = GameMode.Current!;
            mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 5, IsEarning = true }, mode.SlotManager.Slots[0]);
        });
        game.Activate();
        double usual = Earn(), fast, unfocused = 0;
        game.RunXdotool("keydown", "space");
        fast = Earn();
        // The space key is still held down during this measurement, so only the missing focus can
        // bring the speed back to normal.
        game.TakeFocusAway(() => unfocused = Earn());
        game.RunXdotool("keyup", "space");
        double halfway = Math.Sqrt(5); // between the speeds 1 and 5; closer limits could fail, because 20 seconds contain only three laps
        // In numbers, the game with the focus must earn about 2.2 to 11.2 times as much as usual,
        // and the one without it 0.45 to 2.2 times.
        Assert.InRange(fast / usual, halfway, 5 * halfway);
        Assert.InRange(unfocused / usual, 1 / halfway, halfway);

        double Earn()
        {
            double before = Coins();
            Thread.Sleep(20_000);
            return Coins() - before;
        }

        double Coins() => Read(game.SaveFolder, static () => Currency.Instance!.GetCurrency(CurrencyID.Coins));
    }
}
