/*
 * Both tests buy or claim something in the diamond shop by mouse and then compare the diamonds
 * with the number before. Begin prepares a save in which car 5 has been reached, and PressUntil
 * opens the shop and repeats clicks until the expected picture appears. Whether free diamonds are
 * available is recognised by movement: their stones turn only then, which AreStonesTurning finds
 * out from two screenshots.
 */
using System.Diagnostics;
using System.Numerics;

namespace Tests;

/// <summary>Tests the diamond shop in the real program.</summary>
public class ShopMouseTests : MouseTest
{
    static readonly Vector2 MoreDiamonds = new(628, 43), ThreeDiamonds = new(228, 522), Offers = new(113, 160), BuyOffer = new(450, 772),
        No = new(225, 838), Yes = new(510, 838), FreeDiamonds = new(512, 862), JustThis = new(360, 842);

    [Fact]
    public void A_special_offer_is_delivered_only_after_the_player_confirms_the_purchase()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        File.WriteAllText(Path.Combine(game.SaveFolder, "services", "remote-config.json"), """
            {
              "free_unit_box_frequency": 100000,
              "special_offers_v2": { "SpecialOffers": [{ "ID": "offer_1", "ShowAfterUnitLvlUnlocked": 5 }] }
            }
            """);
        Begin(game, bestCar: 5, static () => { });
        PressUntil(game, MoreDiamonds, () => ShowsButton(game, ThreeDiamonds), "the diamond shop");
        game.Until(ShowsOffer, "an offer");
        double before = Diamonds(game);
        // The order matters: refusing comes first and must leave the diamonds unchanged, so that
        // the same offer can then be bought. The button Yes serves in both rounds as the sign that
        // the question is open.
        foreach (var answer in (Vector2[])[No, Yes])
        {
            PressUntil(game, BuyOffer, () => ShowsButton(game, Yes), "a question");
            PressUntil(game, answer, () => !ShowsButton(game, Yes), "the shop again");
            if (answer == No) Assert.Equal(before, Diamonds(game));
        }
        game.Until(() => Diamonds(game) == before + 100, "the diamonds");
        game.Kill();
        // Besides the 100 diamonds, the offer brings a car 5 on the board and at least one box in
        // the queue. Both are read after the game has ended, so they must have been saved.
        var (car, boxes) = Read(game.SaveFolder, static () => (
            GameMode.Current!.SlotManager.Slots.Any(slot => BoardTest.Describe(slot.Data.Content) == "5"),
            GameMode.Current.SaveData.Slots.NumEnqueuedGoldCrates));
        Assert.True(car && boxes > 0);

        // Returns whether the special offer is visible. If the shop shows diamonds instead, opens the tab with special offers and returns
        // false.
        bool ShowsOffer()
        {
            if (ShowsButton(game, BuyOffer)) return true;
            if (ShowsButton(game, ThreeDiamonds)) game.Press(Offers); // only while the shop shows diamonds, because a second click would close the offers
            return false;
        }
    }

    [Fact]
    public void Free_diamonds_cannot_be_claimed_a_second_time_right_after_a_restart()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 5, static () => { });
        double before = Diamonds(game);
        PressUntil(game, MoreDiamonds, () => ShowsButton(game, ThreeDiamonds), "the diamond shop");
        // Anything that moves in this part of the picture looks like turning stones, so the shop
        // must come to rest before the wait for a real turn begins.
        game.Until(() => !AreStonesTurning(), "resting stones");
        game.Until(AreStonesTurning, "turning stones");
        PressUntil(game, FreeDiamonds, ShowsJustThis, "an offer of more");
        PressUntil(game, JustThis, () => !ShowsJustThis(), "the shop again");
        // Declining the offer of more leaves the plain reward of 3 diamonds.
        game.Until(() => Diamonds(game) == before + 3, "the diamonds");
        game.Kill();

        game.StartAgain();
        WaitForIsland(game);
        PressUntil(game, MoreDiamonds, () => ShowsButton(game, ThreeDiamonds), "the diamond shop");
        game.Until(() => !AreStonesTurning(), "resting stones");
        // One look takes at least 0.3 seconds, so these 6 seconds allow at most about 20 looks,
        // and a single turn fails the test.
        var start = Stopwatch.StartNew();
        while (start.Elapsed.TotalSeconds < 6) Assert.False(AreStonesTurning());
        // A single click instead of PressUntil, because nothing is expected to happen. The second
        // that follows gives a wrong payment or pop-up time to show.
        game.Press(FreeDiamonds);
        Thread.Sleep(1000);
        Assert.Equal((before + 3, false), (Diamonds(game), ShowsJustThis()));

        bool AreStonesTurning()
        {
            var before = CaptureStones();
            Thread.Sleep(300);
            // One differing byte is enough to count as movement.
            return !before.SequenceEqual(CaptureStones());
        }

        // The square is centred at x = 512, straight above the button for the free diamonds.
        byte[] CaptureStones() => game.TakeScreenshot(720, 1280).Crop(442, 614, 140, 140).Pixels;

        // Whether the button "Just this" is visible, recognised by its orange left end.
        bool ShowsJustThis() => CountPixels(game, Area.At(240, 812, 24, 60), static color => color is [> 210, > 60 and < 180, < 110]) > 600;
    }
}
