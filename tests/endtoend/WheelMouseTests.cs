using System.Numerics;

namespace Tests;

/// <summary>A player who has found the ninth car.</summary>
public class WheelMouseTests : MouseTest
{
    static readonly Vector2 Wheel = new(663, 125), PaidSpin = new(515, 1038);

    [Fact]
    public void Who_leaves_the_turning_wheel_keeps_the_prize_and_can_come_back()
    {
        const double before = 1000, price = 5, jackpot = 100;
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 9, static () => Currency.Instance!.SetCurrency(new(CurrencyID.Diamonds, before), save: true));
        Spin();
        game.Until(() => Diamonds() == before - price + jackpot, "the prize in the save");
        while (!Leave()) Spin(); // a slow machine may miss what is seen for a second
        Spin();
        game.Kill();

        bool Leave()
        {
            game.Hand("key", "Escape");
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

        double Diamonds() => Read(game.SaveFolder, static () => Currency.Instance!.GetCurrency(CurrencyID.Diamonds));
    }

    /// <summary>By the red button in its middle.</summary>
    static bool ShowsWheel(PlayedGame game) =>
        Count(game, Area.At(325, 580, 70, 16), static color => color is [> 180, < 110, < 120]) > 500;

    /// <summary>By the orange of the way out.</summary>
    static bool ShowsClose(PlayedGame game) =>
        Count(game, Area.At(640, 127, 48, 45), static color => color is [> 220, > 60 and < 170, < 80]) > 800;

    /// <summary>Whether the pop-up is seen, by its violet band.</summary>
    static bool ShowsPopUp(PlayedGame game) =>
        Count(game, Area.At(0, 400, 20, 40), static color => color is [> 70 and < 140, > 40 and < 100, > 130]) > 500;
}
