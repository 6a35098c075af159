/*
 * Plays the game against a test store and checks the life of a special offer: how it is chosen,
 * how long it runs, what a purchase brings, and how long the pause until the next offer lasts.
 * Most tests first call the shared setup, which waits for the store and sets the player's best
 * level, and then start an offer through the manager or by opening a window. Purchases arrive
 * either through taps in the windows or directly through the callback of the store. The remaining
 * tests cover prices, free diamonds and scrolling in the diamond shop. Offer history and timers
 * live in the saved data, so the order of registrations, clock jumps and restarts matters.
 */
using System.Globalization;

namespace Tests;

/// <summary>Tests the special offers, which are sold for a short time, and the diamond shop.</summary>
public class SpecialOfferTests : WholeGameTest
{
    static SpecialOffersManager Offers => SpecialOffersManager.Instance!;
    /// <summary>
    /// The pattern also covers a missing button: the result is then false, not an exception.
    /// </summary>
    static bool IsButtonVisible => SceneObject.FindFirst<SpecialOfferButton>() is { OfferButton.Object.Active: true };

    /// <param name="otherValues">More remote values in JSON, each followed by a comma.</param>
    void Begin(int best, string otherValues = "")
    {
        // With three dollar signs, three braces open a placeholder, so the first of the four
        // braces is plain JSON text. The other values stand before "toy_money", which is why they
        // must end with a comma.
        WriteRemoteValues($$$"""{{{{otherValues}}}"toy_money": {"InitialDeposit": 3000, "RegenMax": 3000, "RegenPerDay": 50}}""");
        Start();
        Mode.UnitBoxManager.Suspend();
        // Offers depend on the store, so a test that starts one right after this setup needs the
        // store to be ready.
        Until(() => AGame.Service<IPurchasingManager>()!.Initialized);
        // Sets the best level directly instead of merging cars up to it. The board stays empty,
        // and the offers see the level at their next check.
        Mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = Mode.SaveData.Economy.LifetimeLastUnitLevelDiscovered = best;
    }

    /// <param name="past">The history of the offers, such as "2/1 1/0": how often each has started, and how often it was bought.</param>
    [Theory]
    [InlineData(7, "", "0 0 0")]
    [InlineData(8, "", "1 0 0")]
    [InlineData(30, "", "1 0 0")]
    [InlineData(30, "1/0", "0.33 0 0")]
    [InlineData(30, "3/0", "0.2 0 0")]
    [InlineData(30, "1/1", "0 2 0")]
    [InlineData(11, "1/1", "1 0 0")]
    [InlineData(30, "2/1", "0 2 0")]
    [InlineData(30, "1/1 1/0", "1 0.33 0")]
    [InlineData(30, "1/1 1/1", "0 0 3")]
    [InlineData(30, "2/1 2/1", "0 0 3")]
    [InlineData(30, "2/1 2/1 1/0", "0 1 0.33")]
    public void Players_who_have_bought_a_special_offer_get_better_special_offers_than_players_who_have_not(int best, string past, string weights)
    {
        Begin(best);
        // The position in the text selects the offer: in "2/1 1/0", the first offer has started
        // twice and was bought once, and the second has started once without a purchase. The
        // history is read by character position, so each number must have a single digit.
        foreach (var (i, record) in past.Split(' ', StringSplitOptions.RemoveEmptyEntries).Index())
        {
            string id = SpecialOffersManager.SpecialOffers[i].ID;
            for (int shown = 0; shown < record[0] - '0'; shown++) SaveData.AppData.RegisterSpecialOfferStarted(id);
            for (int bought = 0; bought < record[2] - '0'; bought++) SaveData.AppData.RegisterSpecialOfferBought(id);
            SaveData.AppData.RegisterSpecialOfferShown(id);
        }
        Time.Move(100);
        // Rounding turns a third into "0.33", and the invariant culture keeps the decimal point on
        // machines that write a comma. An offer that was started but not bought loses weight: 1 at
        // first, 0.33 after one start, 0.2 after three. If the unsold offer is the second one, the
        // first comes back with weight 1 beside it.
        var now = SpecialOffersManager.GetOfferWeights().Select(weight => Math.Round(weight, 2).ToString(CultureInfo.InvariantCulture));
        Assert.Equal(weights, string.Join(" ", now));
    }

    [Fact]
    public void A_special_offer_continues_after_a_cancelled_purchase_and_ends_with_a_paid_one()
    {
        Begin(best: 10);
        Assert.True(Offers.TryStartOffer());
        Tap(SceneObject.FindFirst<SpecialOfferButton>()!.OfferButton);
        var window = Opened<SpecialOfferWindowController>();
        Advance(5);
        Buy("No");
        Advance(1);
        // The offer lasts 3600 seconds. The six seconds spent here, plus the time for taps and
        // windows, must have been counted, and the cancelled purchase must neither restart nor end
        // the timer.
        Assert.InRange(Offers.SpecialOfferTimer.GetRemainingTimeInSeconds(), 3580, 3596);

        // Read after the cancelled purchase, so the difference of 100 diamonds below belongs to
        // the paid one.
        double before = Diamonds;
        Buy("Buy");
        Until(() => Offers.ActiveOffer == null);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Assert.False(IsButtonVisible);
        Assert.Equal((before + 100, 8), (Diamonds, GoldenBoxes));
        Assert.Equal(10, Slots.Max(slot => slot.Content.OrNull() is SlotUnitController unit ? unit.Level : 0));
        Assert.True(SaveData.AppData.HasRemoveAds);
        // The purchase ends the offer but begins a pause of 20 hours, in which no other offer may
        // start. Moving the clock by 21 hours passes it.
        Assert.False(Offers.TryStartOffer());
        Assert.InRange(Offers.SpecialOfferCooldownTimer.GetRemainingTimeInSeconds() / 3600, 19.9, 20);
        Time.Move(21 * 3600);
        Assert.True(Offers.TryStartOffer());

        // Works on the offer window found above, so that window must still be open, as it is after
        // the answer "No". Single makes the test fail if no button, or more than one, has the
        // wanted text.
        void Buy(string answer)
        {
            Tap(window.Object.GetInChildren<SpecialOfferPurchaseButton>()!.Button);
            Opened<ConfirmationWindowController>();
            Tap(SceneObject.FindAll<Button>().Single(button => button.Object.GetInChildren<Label>()?.Text == answer));
        }
    }

    /// <summary>
    /// The offer in the window replaces another one that was active before. The test also checks that no window opens for an offer that is
    /// not for sale.
    /// </summary>
    /// <param name="isOpen">Whether the window is fully open when the purchase arrives. Otherwise, it is still opening.</param>
    [Theory, InlineData(true), InlineData(false)]
    public void A_special_offer_starts_when_its_window_opens_and_ends_when_it_is_bought(bool isOpen)
    {
        Begin(best: 10);
        Assert.True(Offers.TryStartOffer());
        Offers.OpenSpecialOfferWindow(SpecialOfferSource.PopUp, SpecialOffersManager.SpecialOffers[1]);
        if (isOpen) Opened<SpecialOfferWindowController>();
        // At level 10 without a history the first offer is the one that starts, so index 1 shows
        // that the window has replaced it. The timer must already run, even while the window is
        // still opening.
        Assert.Equal((1, true), (Offers.ActiveOfferIndex, Offers.IsOfferTimerRunning));
        ((IAPManager)AGame.Service<IPurchasingManager>()!).OnPurchaseComplete(new("1", SpecialOffersManager.SpecialOffers[1].ID));
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Assert.Null(Offers.ActiveOffer);

        // This ID is missing from the store. Both ways to open the window are tried, through the
        // offers manager and directly through the window manager. Neither may leave a window or
        // record the offer as shown, since that record would start a pause.
        SpecialOfferRewardPack gone = new() { ID = "gone" };
        Offers.OpenSpecialOfferWindow(SpecialOfferSource.PopUp, gone);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.SpecialOffer, new SpecialOfferContext(SpecialOfferSource.PopUp, gone));
        Assert.Equal((0, false), (UnitorGame.WindowMgr.OpenedWindows.Count, SaveData.AppData.TryGetSpecialOfferLastShownTime("gone", out _)));
    }

    /// <summary>The display from the skin shows an image of the car, and the usual display of the car is hidden.</summary>
    [Fact]
    public void A_skin_can_have_its_own_display_for_the_car_in_a_special_offer()
    {
        Begin(best: 10);
        Assert.True(Offers.TryStartOffer());
        var (image, percent) = (new Image(), new Label());
        // The template is set before the window opens, because the window builds its display from
        // the skin at that time. The test keeps references to the image and the label to read what
        // the display has written into them.
        Mode.GameModeSkin.SpecialOfferUnitDisplayTemplate = new(() => new("own")
        {
            image, percent, new SpecialOfferUnitDisplay_FrontSprite { UnitImage = image, DiscountPercentageDisplay = percent },
        });
        // Stays null until the callback runs, so waiting for a value shows that closing the window
        // reports a result even without a purchase.
        SpecialOfferWindowResult? result = null;
        Offers.OpenSpecialOfferWindow(SpecialOfferSource.PopUp, onClosed: closed => result = closed);
        var shown = Opened<SpecialOfferWindowController>().SpecialOfferDisplay.RewardsDisplay;
        Assert.Equal((Mode.GameModeSkin.GetUnitSkinByLevel(10).GetFrontSprite(), "-75%", false), (image.Sprite, percent.Text, shown.UnitDisplay.Object.Active));
        Press(Key.Escape);
        Until(() => result != null);
        Assert.False(result!.Bought);
    }

    /// <param name="seesOffer">Whether the player sees a special offer. Otherwise, the diamond shop opens.</param>
    [Theory]
    [InlineData(10, "", true)]
    [InlineData(7, "", false)]
    [InlineData(10, "event", false)]
    [InlineData(10, "shown", false)]
    [InlineData(10, "tutorial", false)]
    public void A_player_with_too_few_diamonds_sees_a_special_offer_if_one_is_available_and_otherwise_the_diamond_shop(
        int best, string obstacle, bool seesOffer)
    {
        // Level 7 is one below the level at which the first offer becomes available. The obstacles
        // below block an offer that level 10 would otherwise allow.
        Begin(best);
        if (obstacle == "event") Change(GameModes.Event);
        // Recording the offer as shown is enough to begin the pause, although no offer has run.
        if (obstacle == "shown") SaveData.AppData.RegisterSpecialOfferShown("offer_1");
        if (obstacle == "tutorial") Offers.SuppressPopUps();
        UnitorGame.WindowExt!.OnInsufficientGems();
        if (seesOffer) Opened<SpecialOfferWindowController>();
        else Opened<IAPShopWindowController>();
    }

    [Fact]
    public void The_special_offer_that_is_shown_on_the_board_disappears_when_new_board_slots_need_its_space()
    {
        Begin(best: 10);
        AddSlots(9);
        Advance(4); // until the construction site of the next slot appears
        Assert.True(Offers.TryStartOffer());
        var offerSlot = SceneObject.FindFirst<SpecialOfferSlot>()!;
        Until(() => offerSlot.CanvasGroup.Alpha == 1);
        Tap(offerSlot.OfferButton);
        Opened<SpecialOfferWindowController>().CloseWindow();
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Advance(1);
        // This check comes before the new slots are added. It rules out that closing the window
        // has hidden the offer on the board.
        Assert.Equal(1, offerSlot.CanvasGroup.Alpha);

        AddSlots(11);
        Until(() => offerSlot.CanvasGroup.Alpha == 0);
        // Only the place on the board is given up; the offer goes on and can still be reached
        // through its button.
        Assert.Equal((0, true), (offerSlot.CanvasGroup.Alpha, IsButtonVisible));
        // Changing to the event and back must not bring the offer back onto the board, where the
        // new slots now need the space.
        Change(GameModes.Event);
        Change(GameModes.Main);
        Assert.Equal((0, true), (offerSlot.CanvasGroup.Alpha, IsButtonVisible));
    }

    void AddSlots(int count)
    {
        // The argument is the wanted total, not the number of slots to add: after 9, a call with
        // 11 adds two. A frame after each slot lets the game react before the next one.
        while (Slots.Count < count)
        {
            Mode.SlotManager.AddSlotController(save: true);
            Frame();
        }
    }

    /// <summary>The number of golden boxes that are on the board or will still be put there.</summary>
    static int GoldenBoxes => GameModeSaveData.Main.Slots.NumEnqueuedGoldCrates
        + Slots.Count(slot => slot.Content.OrNull() is UnitBoxController { AData: UnitBoxSO { BoxQuality: BoxQuality.Golden } });

    /// <param name="situation">The situation in which the purchase arrives: the player is in the event or has a full board.</param>
    [Theory, InlineData("event"), InlineData("full board")]
    public void If_a_bought_car_cannot_be_put_on_the_board_at_once_a_box_with_the_car_is_queued_for_the_board(string situation)
    {
        Begin(best: 10);
        Assert.True(Offers.TryStartOffer());
        // Either the main board is not in play, or cars of level 10 leave no free slot. Both must
        // lead to the same queue.
        if (situation == "event") Change(GameModes.Event);
        else foreach (var slot in Slots) Mode.SlotContentManager.AddUnitToSlot(10, slot);
        Assert.Equal(situation != "event", IsButtonVisible);
        ((IAPManager)AGame.Service<IPurchasingManager>()!).OnPurchaseComplete(new("1", "offer_1"));
        // Reads the main board's saved data and not that of the current mode, which is the event
        // in one of the two cases.
        var board = GameModeSaveData.Main.Slots;
        Assert.Equal((1, 8), (board.NumQueuedUnitBoxes, board.NumEnqueuedGoldCrates));
        // Taking the box out of the queue changes its count, so this comes after the count has
        // been checked.
        Assert.Equal(10, board.DequeueUnitBox().UnitLevel);
    }

    [Fact]
    public void The_level_of_the_car_in_a_special_offer_drops_by_one_after_each_of_the_first_two_purchases_of_that_offer()
    {
        Begin(best: 10);
        Assert.True(SpecialOffersManager.TryGetOfferByID("offer_1", out var pack));
        string levels = "";
        // Each round notes the level before and after a purchase: "10 10", then "9 9", "8 8" and
        // again "8 8". The third and fourth purchases no longer lower it.
        for (int i = 0; i < 4; i++)
        {
            levels += pack.GetUnitLevel() + " ";
            SaveData.AppData.RegisterSpecialOfferBought(pack.ID);
            levels += pack.GetUnitLevel() + " "; // right after the purchase, the offer must still show the level of the bought car
            // The lower level takes effect only after some time has passed, so without this step
            // the next round would still read the old one.
            Time.Move(100);
        }
        Assert.Equal("10 10 9 9 8 8 8 8 ", levels);
    }

    [Fact]
    public void A_special_offer_lasts_an_hour_even_if_the_game_is_restarted_while_the_store_is_offline()
    {
        Begin(best: 10);
        Assert.True(Offers.TryStartOffer());
        // Written before the restart, so that the game comes up without a store and must restore
        // the running offer from its saved data.
        WriteServiceSettings("""{"online": false}""");
        Restart();
        Start();
        Advance(2);
        Assert.True(IsButtonVisible);
        Time.Move(3601);
        Advance(1);
        Assert.False(IsButtonVisible);
        Assert.False(Offers.TryStartOffer());
    }

    /// <param name="answer">The player's answer to the question about the payment; null if the game is killed before an answer.</param>
    [Theory, InlineData(null, true), InlineData("Buy", false)]
    public void A_special_offer_continues_after_the_game_was_killed_unless_the_offer_was_bought(string? answer, bool continues)
    {
        Begin(best: 10);
        Assert.True(Offers.TryStartOffer());
        Tap(SceneObject.FindFirst<SpecialOfferButton>()!.OfferButton);
        Tap(Opened<SpecialOfferWindowController>().Object.GetInChildren<SpecialOfferPurchaseButton>()!.Button);
        Opened<ConfirmationWindowController>();
        // The game is killed right after this tap, without waiting for the window to close. A paid
        // purchase must survive that and deliver its eight golden boxes after the restart, while
        // an open question leaves the offer running.
        if (answer != null) Tap(SceneObject.FindAll<Button>().Single(button => button.Object.GetInChildren<Label>()?.Text == answer));
        Restart(killed: true);
        Start();
        Advance(3);
        Assert.Equal((continues, continues ? 0 : 8), (IsButtonVisible, GoldenBoxes));
        if (continues) Assert.InRange(Offers.SpecialOfferTimer.GetRemainingTimeInSeconds(), 3500, 3600);
    }

    [Fact]
    public void If_a_special_offer_ends_while_its_window_is_open_the_full_pause_until_the_next_offer_begins_then()
    {
        Begin(best: 10);
        Assert.True(Offers.TryStartOffer());
        Offers.OpenSpecialOfferWindow(SpecialOfferSource.PopUp);
        Opened<SpecialOfferWindowController>();
        Time.Move(3600);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        // Counted from the start of the offer, the pause would have only about 19 hours left. The
        // open window makes it begin when the offer ends.
        Assert.InRange(Offers.SpecialOfferCooldownTimer.GetRemainingTimeInSeconds() / 3600, 19.9, 20);
    }

    /// <summary>The test moves the saved time of the last offer forward by an hour, instead of setting the local time back.</summary>
    [Fact]
    public void The_diamond_shop_shows_the_time_until_the_next_special_offer_even_if_the_clocks_went_back_for_the_winter()
    {
        Begin(best: 10);
        Assert.True(Offers.TryStartOffer());
        var section = OpenOffersInShop();
        Time.Move(3600);
        Until(() => section.CooldownObject.Active);
        // The pause of 20 hours counts from this saved time. The offer was shown at hour 0, which
        // now becomes hour 1, so the pause ends at hour 21. The clock reaches 20 hours and a
        // second below, which leaves 59m59s. Without the shift, the pause would be over by then.
        SaveData.AppData.LastShownSpecialOfferTime += TimeSpan.FromHours(1);
        Time.Move(19 * 3600);
        Advance(1);
        Assert.Equal((true, "Next one in 59m59s"), (section.CooldownObject.ActiveInHierarchy, section.CooldownTimerDisplay.TimeText.Text));
        Time.Move(3600);
        Until(() => section.ActiveOfferObject.Active);
    }

    [Fact]
    public void When_a_special_offer_ends_the_open_diamond_shop_shows_the_next_one_at_once_if_no_pause_is_left()
    {
        // The pause of half an hour counts from when the offer was shown, so it is already over
        // when the offer ends after an hour. With a single offer in the list, the next one must be
        // the same offer again.
        Begin(best: 10, """ "special_offers_v2": {"SharedParameters": {"MinDelayHours": 0.5}, "SpecialOffers": [{"ID": "offer_1"}]}, """);
        var section = OpenOffersInShop();
        Time.Move(3600);
        Advance(1);
        Assert.True(section.ActiveOfferObject.Active);
        Assert.InRange(Offers.SpecialOfferTimer.GetRemainingTimeInSeconds(), 3590, 3600);
        // Opening the shop caused the first start and the end of that offer the second. The count
        // tells a new start from an old offer that merely stayed visible.
        Assert.Equal(2, SaveData.AppData.GetNumTimesSpecialOfferStarted("offer_1"));
    }

    [Fact]
    public void After_the_purchase_of_a_special_offer_the_open_diamond_shop_shows_the_level_of_the_car_in_the_next_one()
    {
        Begin(best: 10, """ "special_offers_v2": {"SharedParameters": {"MinDelayHours": 0}, "SpecialOffers": [{"ID": "offer_1"}]}, """);
        var section = OpenOffersInShop();
        ((IAPManager)AGame.Service<IPurchasingManager>()!).OnPurchaseComplete(new("1", "offer_1"));
        // The car keeps its old level right after a purchase. The clock must move on before the
        // next offer can show level 9 instead of 10.
        Time.Move(100);
        Advance(1);
        Assert.Equal((true, "9"), (section.ActiveOfferObject.Active, section.SpecialOfferDisplay.RewardsDisplay.UnitLevel.Text));
    }

    [Fact]
    public void If_the_diamond_shop_is_opened_before_the_store_is_ready_a_special_offer_appears_as_soon_as_the_store_is_ready()
    {
        // Does not use the shared setup, because that waits for the store, and here the shop must
        // open before the store is ready.
        Start();
        Mode.SaveData.Economy.LifetimeLastUnitLevelDiscovered = 10;
        var section = OpenOffersInShop();
        Assert.False(section.ActiveOfferObject.Active);
        Until(() => AGame.Service<IPurchasingManager>()!.Initialized);
        // Nothing is advanced after the wait, so the open shop must show the offer as soon as the
        // store reports that it is ready.
        Assert.True(section.ActiveOfferObject.Active);
    }

    /// <summary>
    /// Returns the section without waiting for the window to finish opening. Callers keep it and
    /// watch it change while the shop stays open.
    /// </summary>
    static ShopSpecialOfferDisplay OpenOffersInShop()
    {
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop, new IAPShopWindowContext(IAPShopTabType.Offers));
        return SceneObject.FindFirst<ShopSpecialOfferDisplay>()!;
    }

    /// <summary>The system clock was an hour ahead when the last offer was shown.</summary>
    [Fact]
    public void A_new_special_offer_can_start_after_the_system_clock_was_set_back()
    {
        Begin(best: 10);
        // A saved time in the future must not count as a recent offer; otherwise the pause would
        // last even longer than usual.
        SaveData.AppData.LastShownSpecialOfferTime = Run.Clock.LocalNow.AddHours(1);
        Assert.True(Offers.TryStartOffer());
    }

    [Theory]
    [InlineData(4.99, 75, "USD", "$4.99", "$19.99")]
    [InlineData(0.99, 50, "USD", "$0.99", "$1.99")]
    [InlineData(4.99, 100, "usd", "$4.99", "$4.99")]
    [InlineData(4.99, 0, "USD", "$4.99", "$4.99")]
    [InlineData(4.99, 75, "QQQ", "4.99 QQQ", "19.99 QQQ")]
    [InlineData(4.99, 75, "AMD", "4.99 AMD", "19.99 AMD")]
    [InlineData(4.99, 75, "KGS", "4,99 сом", "19,99 сом")]
    public void Prices_show_the_sign_of_their_currency_or_the_currency_code_if_the_font_has_no_such_sign(
        double price, int discount, string currency, string now, string before)
    {
        // Attribute arguments cannot be decimal, so the price arrives as a double and is converted
        // here.
        decimal amount = (decimal)price;
        // The old price is the price divided by the part still paid, raised to the next ending in
        // 99: 4.99 / 0.25 = 19.96 becomes 19.99, and 0.99 / 0.5 = 1.98 becomes 1.99. A discount of
        // 100 percent would divide by zero, so the price stays as it is.
        Assert.Equal((now, before), (Write(amount), Write(LocalPrices.BeforeDiscount(amount, discount))));

        string Write(decimal value) => LocalPrices.Write(value, currency, FontFace.Heavy);
    }

    [Fact]
    public void Each_product_in_the_catalogue_gives_the_player_diamonds()
    {
        Begin(best: 30);
        foreach (var entry in Products.Catalogue)
        {
            // Read anew for each product, since the diamonds from the earlier products stay in the
            // account.
            double before = Diamonds;
            ((IAPManager)AGame.Service<IPurchasingManager>()!).OnPurchaseComplete(new(entry.ProductID, entry.ProductID));
            Assert.True(Diamonds > before, entry.ProductID);
        }
        // The check in the other direction: an offer whose ID has no entry in the catalogue could
        // not be bought.
        Assert.All(SpecialOffersManager.SpecialOffers, offer => Assert.Contains(Products.Catalogue, entry => entry.ProductID == offer.ID));
    }

    /// <param name="answer">The player's answer to the offer of more diamonds for a video; empty if the player closes the window.</param>
    [Theory]
    [InlineData("Just this", 3)]
    [InlineData("video", 6)]
    [InlineData("", 0)]
    public void Free_diamonds_can_be_claimed_every_eight_hours_and_doubled_by_a_video(string answer, int diamonds)
    {
        Begin(best: 9);
        Advance(1);
        double before = Diamonds;
        // The hint appears after a window has closed, so the test opens one and closes it at once.
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Shop)!.WindowController.CloseWindowImmediately();
        Assert.True(HasFreeDiamondsHint);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop);
        var shop = Opened<IAPShopWindowController>();
        var free = shop.Object.GetInChildren<ShopFreeGems>()!;
        Tap(free.ClaimButton);
        var more = Opened<MultiplyRewardWindowController>();
        if (answer == "") Press(Key.Escape);
        else if (answer == "video") Watch(more.Object.GetInChildren<Game.VideoButton>()!.Button, Outcome.Done);
        else Tap(SceneObject.FindAll<Button>().Single(button => button.Object.GetInChildren<Label>()?.Text == answer));
        // One window remains because the shop stays open below the reward window.
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 1);
        Assert.Equal((before + diamonds, answer == ""), (Diamonds, free.ClaimButton.Object.Active));
        // Closing the window claims nothing and leaves the button active, so there is no waiting
        // time to check.
        if (answer == "") return;
        // The restart shows that the time of the claim is saved: the hint and the button must stay
        // away until eight hours have passed.
        Restart();
        Start();
        Advance(2);
        Assert.False(HasFreeDiamondsHint);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop);
        Assert.False(Opened<IAPShopWindowController>().Object.GetInChildren<ShopFreeGems>()!.ClaimButton.Object.Active);
        Time.Move(8 * 3600);
        Press(Key.Escape);
        Until(() => HasFreeDiamondsHint);
    }

    [Fact]
    public void The_hint_about_free_diamonds_grows_after_a_window_has_closed_and_shrinks_when_the_next_one_opens()
    {
        Begin(best: 9);
        var hint = SceneObject.FindFirst<ShopFreeGemsNotificationActivator>()!.HintObject.Object;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Shop)!.WindowController.CloseWindowImmediately();
        Advance(0.4);
        // The hint is already active but still has no size, so its growth begins after a short
        // delay. It must be complete 0.9 seconds after the window has closed.
        Assert.Equal((true, 0), (hint.Active, hint.LocalScale.X));
        Advance(0.5);
        Assert.Equal(1, hint.LocalScale.X);
        UnitorGame.WindowMgr.OpenWindowOnRoot(WindowID.Shop);
        Advance(0.25);
        // The hint is caught in the middle of shrinking. A tenth of a second later it must be
        // inactive, not just small.
        Assert.InRange(hint.LocalScale.X, 0.1f, 0.9f);
        Advance(0.1);
        Assert.False(hint.Active);
    }

    [Fact]
    public void A_click_on_the_offers_tab_of_the_diamond_shop_scrolls_to_the_offers_and_a_second_click_scrolls_back()
    {
        Begin(best: 9);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop);
        var shop = Opened<IAPShopWindowController>();
        // The shop opens at the diamonds. This position is noted before the first click, because
        // the second click must return exactly to it.
        float diamonds = shop.Scroller.Content.AnchoredPosition.Y;
        foreach (var (isInFront, scrollY) in ((bool, float)[])[(true, 0), (false, diamonds)])
        {
            Tap(shop.OffersTab);
            Advance(2);
            Assert.Equal((isInFront, scrollY), (shop.OffersTabInFront.State, shop.Scroller.Content.AnchoredPosition.Y));
        }
        // If both positions were 0, the loop would pass without any scrolling.
        Assert.NotEqual(0, diamonds);
    }

    [Fact]
    public void Scrolling_through_the_diamond_shop_allocates_no_memory()
    {
        Begin(best: 9);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop);
        var list = Opened<IAPShopWindowController>().Object.GetInChildren<ScrollView>()!;
        // Lets the opening of the window finish, so that its own work is not counted as memory
        // used by scrolling.
        Advance(2);
        Assert.Equal(0, Garbage.Of(40, i =>
        {
            // stays within one section of the shop; another section would give the tutor character a new text, which allocates memory
            list.Content.AnchoredPosition = new(0, 734 - i * 5, 0);
            Frame(seconds: 0.001f);
        }));
    }

    /// <summary>
    /// Throws if the scene has no such activator, so a missing hint object is not mistaken for a
    /// hidden hint.
    /// </summary>
    static bool HasFreeDiamondsHint => SceneObject.FindFirst<ShopFreeGemsNotificationActivator>()!.HintObject.IsActiveMutex();

}
