/*
 * Plays the turbo and the shop by clicking at fixed points of a 720x1280 window and recognising
 * the result by the colours of small areas. Each test starts its own game, and Begin then changes
 * the save and restarts the game before the first click. Because the game runs in another process,
 * a test waits with Until for each visible change before it clicks again. What was paid or
 * received is checked with Read, which loads a copy of the save files.
 */
using System.Numerics;

namespace Tests;

/// <summary>Tests the turbo and the car shop in the real program.</summary>
public class GarageMouseTests : MouseTest
{
    static readonly Vector2 Shop = new(540, 1208), FirstPrice = new(600, 392), SecondPrice = new(600, 522), Upgrades = new(514, 290),
        Turbo = new(64, 1208), TurboOffer = new(330, 970), CloseAdvert = new(640, 78);

    [Fact]
    public void Merging_two_cars_of_level_2_unlocks_the_turbo_button()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 2, static () =>
        {
            for (int i = 0; i < 2; i++) GameMode.Current!.SlotContentManager.AddUnitToSlot(2, GameMode.Current.SlotManager.Slots[i]);
        });
        // Makes sure that the button is missing before the merge, as otherwise the wait for it
        // below would prove nothing.
        Assert.False(ShowsTurbo());
        game.Press(First, Second);
        game.Until(() => ShowsButton(game, Close), "the new car");
        PressUntil(game, RightEndOfClose, ShowsTurbo, "the turbo");

        // The area has 12 * 50 = 600 pixels, and more than half of them must be red.
        bool ShowsTurbo() => CountPixels(game, Area.At(22, 1180, 12, 50), static color => color is [> 220, < 130, < 130]) > 300;
    }

    [Fact]
    public void Turbo_time_that_is_bought_for_3_diamonds_and_brings_the_total_above_15_minutes_starts_the_nitro_boost()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 3, static () =>
        {
            // Five diamonds pay for one purchase at 3 and leave 2, which the last check expects.
            // The 860 s of turbo are 40 s short of 15 minutes.
            Currency.Instance!.SetCurrency(new(CurrencyID.Diamonds, 5), save: true);
            GameMode.Current!.EarningArea.DoubleSpeed.AddTimeOrStart(860);
        });
        game.Press(Turbo);
        game.Until(() => ShowsButton(game, TurboOffer), "some turbo for nothing");
        game.Press(TurboOffer);
        // The second offer appears at the same point but without the green button. Without this
        // wait, the next click could still hit the free offer.
        game.Until(() => !ShowsButton(game, TurboOffer), "turbo for diamonds");
        game.Press(TurboOffer);
        game.Until(() => CountPixels(game, Area.At(560, 670, 80, 30), static color => color is [0xFF, 0xE3, 0x6B]) > 300, "the time of the nitro");
        game.Kill();
        Assert.Equal(2, Read(game.SaveFolder, static () => Currency.Instance!.GetCurrency(CurrencyID.Diamonds)));
    }

    [Fact]
    public void The_shop_gives_a_free_car_only_after_the_whole_video_was_watched()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 5, static () =>
        {
            // Fills all four slots with levels 1 to 4, so a new car can only come in by replacing
            // one of them.
            for (int i = 0; i < 4; i++) GameMode.Current!.SlotContentManager.AddUnitToSlot(1 + i, GameMode.Current.SlotManager.Slots[i]);
        });
        game.Press(Shop);
        game.Until(IsOffered, "a free car");
        game.Press(SecondPrice);
        game.Until(() => !ShowsSign(game), "a video");
        // Closes the video early. The board that is read afterwards must be unchanged.
        game.Press(CloseAdvert);
        game.Until(() => ShowsSign(game), "the shop again");
        Assert.Equal("1 2 3 4", Read(game.SaveFolder).Board);
        PressUntil(game, SecondPrice, () => !ShowsSign(game), "another video"); // after a video, it takes a moment until the next one is available
        // This time nothing closes the video, so the shop returns only when it has ended.
        game.Until(() => ShowsSign(game), "the shop once more");
        // The free car is a box of level 2, written b2, and it takes the slot of the level 1 car,
        // the lowest on the board. The game is still running, so the save is read repeatedly until
        // it contains the box.
        game.Until(() => Read(game.SaveFolder).Board == "b2 2 3 4", "the free car in the place of a worse one");
        game.Until(() => !IsOffered(), "its price again");

        bool IsOffered() => CountPixels(game, Area.At(476, 505, 14, 40), static color => color is [> 120 and < 220, < 150, > 210]) > 400;
    }

    [Fact]
    public void A_car_from_the_shop_can_be_bought_with_the_last_coins()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        // The 200 coins are exactly the price, as the save must contain 0 coins after the
        // purchase.
        Begin(game, bestCar: 4, static () => Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 200), save: true));
        game.Press(Shop);
        game.Until(() => ShowsButton(game, FirstPrice), "a car to buy");
        game.Press(FirstPrice);
        game.Until(() => !ShowsButton(game, FirstPrice), "that the money is gone");
        // The new box can be in any slot, because a box with a boost may already be in the first slot.
        game.Until(() => Read(game.SaveFolder) is (0, var board) && board.Contains("b1"), "the box in its save");
    }

    [Fact]
    public void A_road_upgrade_in_the_shop_costs_coins_and_a_watched_video_and_is_saved()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 4, static () => Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 40_000), save: true));
        game.Press(Shop);
        game.Until(() => ShowsButton(game, FirstPrice), "the shop");
        game.Press(Upgrades);
        game.Until(() => Shows(Area.At(480, 400, 60, 20), static color => color is [> 120 and < 200, < 110, > 210]), "an upgrade");
        game.Press(FirstPrice);
        game.Until(() => !ShowsSign(game), "a video");
        game.Until(() => ShowsSign(game), "the shop again");
        // The save is read only once after this, so the upgrade must already be stored when the
        // shop is visible again.
        game.Kill();
        // The upgrade costs 5,000 of the 40,000 coins and raises the track upgrade to level 1.
        Assert.Equal((35_000, 1), Read(game.SaveFolder, static () => (
            Currency.Instance!.GetCurrency(CurrencyID.Coins), GameMode.Current!.Economy.GetShopUpgradeCurrentLevel(UpgradeType.Track))));

        // The limit suits the area of 60 * 20 = 1200 pixels that is passed in, of which two thirds
        // must match.
        bool Shows(Area area, Predicate<byte[]> matches) => CountPixels(game, area, matches) > 800;
    }

    /// <summary>Whether the title of the shop is visible. It is not visible while a video is shown.</summary>
    static bool ShowsSign(PlayedGame game) =>
        CountPixels(game, Area.At(230, 190, 260, 10), static color => color is [< 100, > 130 and < 200, > 220]) > 800;
}
