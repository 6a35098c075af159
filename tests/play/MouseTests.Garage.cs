/*
 * Buys a car and a lasting upgrade in the shop of the real window. Each test first writes its
 * coins into the save, then presses its way through the shop by the colours it sees, and at last
 * reads the save for what was paid and received.
 */
using System.Numerics;
using Engine;
using Game.Model.Economics;
using Game.Model.Modes;
using Game.Model.Wallet;

namespace Tests;

/// <summary>A player who has found the fourth car.</summary>
public partial class MouseTests
{
    /// <summary>
    /// FirstPrice serves both pages, as the first price stands at the same spot among the cars and
    /// among the upgrades.
    /// </summary>
    static readonly Vector2 Shop = new(540, 1208), FirstPrice = new(600, 392), Upgrades = new(514, 290);

    [Fact]
    public void The_shop_sells_a_car_for_the_last_coins()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 4, static () => Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 200), save: true));
        game.Press(Shop);
        game.Until(() => ShowsButton(game, FirstPrice), "a car to buy");
        game.Press(FirstPrice);
        game.Until(() => !ShowsButton(game, FirstPrice), "that the money is gone");
        // A boost box may have come first.
        game.Until(() => Read(game.SaveFolder) is (0, var board) && board.Contains("b1"), "the box in its save");
    }

    [Fact]
    public void A_video_and_coins_make_the_road_pay_more_for_ever()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 4, static () => Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 40_000), save: true));
        game.Press(Shop);
        game.Until(() => ShowsButton(game, FirstPrice), "the shop");
        game.Press(Upgrades);
        game.Until(() => Shows(Area.At(480, 400, 60, 20), static color => color is [> 120 and < 200, < 110, > 210]), "an upgrade");
        game.Press(FirstPrice);
        // The sign at the top of the shop is covered while the video runs, so its going and coming
        // back mark the start and the end.
        game.Until(() => !ShowsSign(), "a video");
        game.Until(ShowsSign, "the shop again");
        game.Kill();
        // 40,000 less 5,000 leaves 35,000, and the upgrade stands at level 1.
        Assert.Equal((35_000, 1), Read(game.SaveFolder, static () => (
            Currency.Instance!.GetCurrency(CurrencyID.Coins), GameMode.Current!.Economy.GetShopUpgradeCurrentLevel(UpgradeType.Track))));

        bool ShowsSign() => Shows(Area.At(230, 190, 260, 10), static color => color is [< 100, > 130 and < 200, > 220]);
        bool Shows(Area area, Predicate<byte[]> isMeant) => Count(game, area, isMeant) > 800;
    }
}
