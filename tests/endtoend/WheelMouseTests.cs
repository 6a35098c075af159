using System.Numerics;

namespace Tests;

/// <summary>Tests the lucky wheel in the real program.</summary>
public class WheelMouseTests : MouseTest
{
    static readonly Vector2 Wheel = new(663, 125), PaidSpin = new(515, 1038);

    [Fact]
    public void A_player_who_closes_the_spinning_lucky_wheel_gets_the_prize_and_can_spin_again()
    {
        const double before = 1000, price = 5, jackpot = 100;
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 9, static () => Currency.Instance!.SetCurrency(new(CurrencyID.Diamonds, before), save: true));
        Spin();
        game.Until(() => Diamonds(game) == before - price + jackpot, "the prize in the save");
        while (!Leave()) Spin(); // tries again, because a slow computer can miss the pop-up with the prize, which is visible for less than two seconds
        Spin();
        game.Kill();

        bool Leave()
        {
            game.RunXdotool("key", "Escape");
            bool toldOfPrize = false;
            game.Until(() => (toldOfPrize |= ShowsPopUp(game)) || !ShowsWheel(game), "the island again");
            for (int i = 0; i < 5 && !toldOfPrize; i++) toldOfPrize = ShowsPopUp(game);
            game.Until(() => !ShowsWheel(game), "the island alone");
            return toldOfPrize;
        }

        void Spin()
        {
            PressUntil(game, Wheel, () => ShowsWheel(game), "the wheel");
            game.Activate();
            PressUntil(game, PaidSpin, () => !ShowsClose(game), "it turning");
        }
    }

    /// <summary>Whether the lucky wheel is visible, recognised by the red hub in its middle.</summary>
    static bool ShowsWheel(PlayedGame game) =>
        CountPixels(game, Area.At(325, 580, 70, 16), static color => color is [> 180, < 110, < 120]) > 500;

    /// <summary>Whether the close button of the lucky wheel is visible, recognised by its orange colour.</summary>
    static bool ShowsClose(PlayedGame game) =>
        CountPixels(game, Area.At(640, 127, 48, 45), static color => color is [> 220, > 60 and < 170, < 80]) > 800;

    /// <summary>Whether the pop-up with the prize of the lucky wheel is visible, recognised by its violet stripe.</summary>
    static bool ShowsPopUp(PlayedGame game) =>
        CountPixels(game, Area.At(0, 400, 20, 40), static color => color is [> 70 and < 140, > 40 and < 100, > 130]) > 500;
}
