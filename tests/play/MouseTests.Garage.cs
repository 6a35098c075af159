using System.Numerics;
using Game.Model.Modes;
using Game.Model.Wallet;

namespace Tests;

/// <summary>A player who has found the fourth car.</summary>
public partial class MouseTests
{
    static readonly Vector2 Shop = new(540, 1208), FirstPrice = new(600, 392);

    [Fact]
    public void The_shop_sells_a_car_for_the_last_coins()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.UntilLogged("loaded in");
        game.Kill();
        var run = Open(game.SaveFolder, DateTimeOffset.UtcNow);
        GameMode.Current!.Economy.CurrentLastUnitLevelDiscovered = 4;
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 200), save: true);
        run.Leave();
        game.StartAgain();
        WaitForIsland(game);
        game.Press(Shop);
        game.Until(() => ShowsButton(game, FirstPrice), "a car to buy");
        game.Press(FirstPrice);
        game.Until(() => !ShowsButton(game, FirstPrice), "that the money is gone");
        game.Until(() => Read(game.SaveFolder) is (0, "b1 . . ."), "the box in its save");
    }
}
