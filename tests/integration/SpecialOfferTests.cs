using System.Globalization;

namespace Tests;

/// <summary>Much for little toy money, now and then.</summary>
public class SpecialOfferTests : WholeGameTest
{
    static double Diamonds => Currency.Instance!.GetCurrency(CurrencyID.Diamonds);
    static SpecialOffersManager Offers => SpecialOffersManager.Instance!;
    static bool IsOnScreen => SceneObject.FindFirst<SpecialOfferButton>() is { OfferButton.Object.Active: true };

    void Begin(int best)
    {
        WriteRemoteValues("""{"toy_money": {"InitialDeposit": 3000, "RegenMax": 3000, "RegenPerDay": 50}}""");
        Start();
        Mode.UnitBoxManager.Suspend();
        Until(() => AGame.Service<IPurchasingManager>()!.Initialized);
        Mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = Mode.SaveData.Economy.LifetimeLastUnitLevelDiscovered = best;
    }

    /// <param name="past">For each offer how often it was shown, and how often bought then.</param>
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
    public void Better_offers_come_for_those_who_buy(int best, string past, string weights)
    {
        Begin(best);
        foreach (var (i, record) in past.Split(' ', StringSplitOptions.RemoveEmptyEntries).Index())
        {
            string id = SpecialOffersManager.SpecialOffers[i].ID;
            for (int shown = 0; shown < record[0] - '0'; shown++) SaveData.AppData.RegisterSpecialOfferStarted(id);
            for (int bought = 0; bought < record[2] - '0'; bought++) SaveData.AppData.RegisterSpecialOfferBought(id);
            SaveData.AppData.RegisterSpecialOfferShown(id);
        }
        Time.Move(100);
        var now = SpecialOffersManager.GetOfferWeights().Select(weight => Math.Round(weight, 2).ToString(CultureInfo.InvariantCulture));
        Assert.Equal(weights, string.Join(" ", now));
    }

    [Fact]
    public void A_no_lets_the_countdown_go_on_and_a_yes_brings_the_whole_pack()
    {
        Begin(best: 10);
        Assert.True(Offers.TryStartOffer());
        Tap(SceneObject.FindFirst<SpecialOfferButton>()!.OfferButton);
        var window = Opened<SpecialOfferWindowController>();
        Advance(5);
        Buy("No");
        Advance(1);
        Assert.InRange(Offers.SpecialOfferTimer.GetRemainingTimeInSeconds(), 3580, 3596);

        double before = Diamonds;
        Buy("Buy");
        Until(() => Offers.ActiveOffer == null);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Assert.False(IsOnScreen);
        Assert.Equal((before + 100, 8), (Diamonds, Boxes));
        Assert.Equal(10, Slots.Max(slot => slot.Content.OrNull() is SlotUnitController unit ? unit.Level : 0));
        Assert.True(SaveData.AppData.HasRemoveAds);
        Assert.False(Offers.TryStartOffer());
        Assert.InRange(Offers.SpecialOfferCooldownTimer.GetRemainingTimeInSeconds() / 3600, 19.9, 20);
        Time.Move(21 * 3600);
        Assert.True(Offers.TryStartOffer());

        void Buy(string answer)
        {
            Tap(window.Object.GetInChildren<SpecialOfferPurchaseButton>()!.Button);
            Opened<ConfirmationWindowController>();
            Tap(SceneObject.FindAll<Button>().Single(button => button.Object.GetInChildren<Label>()?.Text == answer));
        }
    }

    /// <summary>Whatever offer stands, and one that is not sold never does.</summary>
    /// <param name="isOpen">Else the purchase arrives while the window still opens.</param>
    [Theory, InlineData(true), InlineData(false)]
    public void An_offer_begins_with_its_window_and_is_sold_once(bool isOpen)
    {
        Begin(best: 10);
        Assert.True(Offers.TryStartOffer());
        Offers.OpenSpecialOfferWindow(SpecialOfferSource.PopUp, SpecialOffersManager.SpecialOffers[1]);
        if (isOpen) Opened<SpecialOfferWindowController>();
        Assert.Equal((1, true), (Offers.ActiveOfferIndex, Offers.IsOfferTimerRunning));
        ((IAPManager)AGame.Service<IPurchasingManager>()!).OnPurchaseComplete(new("1", SpecialOffersManager.SpecialOffers[1].ID));
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Assert.Null(Offers.ActiveOffer);

        SpecialOfferRewardPack gone = new() { ID = "gone" };
        Offers.OpenSpecialOfferWindow(SpecialOfferSource.PopUp, gone);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.SpecialOffer, new SpecialOfferContext(SpecialOfferSource.PopUp, gone));
        Assert.Equal((0, false), (UnitorGame.WindowMgr.OpenedWindows.Count, SaveData.AppData.TryGetSpecialOfferLastShownTime("gone", out _)));
    }

    /// <summary>With a picture in place of the car that is put together.</summary>
    [Fact]
    public void A_look_brings_its_own_display_for_the_car_of_an_offer()
    {
        Begin(best: 10);
        Assert.True(Offers.TryStartOffer());
        var (image, percent) = (new Image(), new Label());
        Mode.GameModeSkin.SpecialOfferUnitDisplayTemplate = new(() => new("own")
        {
            image, percent, new SpecialOfferUnitDisplay_FrontSprite { UnitImage = image, DiscountPercentageDisplay = percent },
        });
        SpecialOfferWindowResult? result = null;
        Offers.OpenSpecialOfferWindow(SpecialOfferSource.PopUp, onClosed: closed => result = closed);
        var shown = Opened<SpecialOfferWindowController>().SpecialOfferDisplay.RewardsDisplay;
        Assert.Equal((Mode.GameModeSkin.GetUnitSkinByLevel(10).GetFrontSprite(), "-75%", false), (image.Sprite, percent.Text, shown.UnitDisplay.Object.Active));
        Press(Key.Escape);
        Until(() => result != null);
        Assert.False(result!.Bought);
    }

    /// <param name="offered">Whether he gets to see an offer.</param>
    [Theory]
    [InlineData(10, "", true)]
    [InlineData(7, "", false)]
    [InlineData(10, "event", false)]
    [InlineData(10, "shown", false)]
    [InlineData(10, "lesson", false)]
    public void Who_lacks_diamonds_is_shown_an_offer_or_where_to_get_them(int best, string why, bool offered)
    {
        Begin(best);
        if (why == "event") Change(GameModes.Event);
        if (why == "shown") SaveData.AppData.RegisterSpecialOfferShown("offer_1");
        if (why == "lesson") Offers.SuppressPopUps();
        UnitorGame.WindowExt!.OnInsufficientGems();
        if (offered) Opened<SpecialOfferWindowController>();
        else Opened<IAPShopWindowController>();
    }

    [Fact]
    public void On_the_board_an_offer_gives_way_to_the_last_places()
    {
        Begin(best: 10);
        BuildPlaces(9);
        Advance(4); // the next place comes
        Assert.True(Offers.TryStartOffer());
        var place = SceneObject.FindFirst<SpecialOfferSlot>()!;
        Until(() => place.CanvasGroup.Alpha == 1);
        Tap(place.OfferButton);
        Opened<SpecialOfferWindowController>().CloseWindow();
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Advance(1);
        Assert.Equal(1, place.CanvasGroup.Alpha);

        BuildPlaces(11);
        Until(() => place.CanvasGroup.Alpha == 0);
        Assert.Equal((0, true), (place.CanvasGroup.Alpha, IsOnScreen));
        Change(GameModes.Event);
        Change(GameModes.Main);
        Assert.Equal((0, true), (place.CanvasGroup.Alpha, IsOnScreen));
    }

    void BuildPlaces(int count)
    {
        while (Slots.Count < count)
        {
            Mode.SlotManager.AddSlotController(save: true);
            Frame();
        }
    }

    /// <summary>On the board or on their way there.</summary>
    static int Boxes => GameModeSaveData.Main.Slots.NumEnqueuedGoldCrates
        + Slots.Count(slot => slot.Content.OrNull() is UnitBoxController { AData: UnitBoxSO { BoxQuality: BoxQuality.Golden } });

    /// <param name="where">The player is when the purchase arrives.</param>
    [Theory, InlineData("event"), InlineData("full board")]
    public void A_car_that_finds_no_place_waits_in_a_box(string where)
    {
        Begin(best: 10);
        Assert.True(Offers.TryStartOffer());
        if (where == "event") Change(GameModes.Event);
        else foreach (var slot in Slots) Mode.SlotContentManager.AddUnitToSlot(10, slot);
        Assert.Equal(where != "event", IsOnScreen);
        ((IAPManager)AGame.Service<IPurchasingManager>()!).OnPurchaseComplete(new("1", "offer_1"));
        var board = GameModeSaveData.Main.Slots;
        Assert.Equal((1, 8), (board.NumQueuedUnitBoxes, board.NumEnqueuedGoldCrates));
        Assert.Equal(10, board.DequeueUnitBox().UnitLevel);
    }

    [Fact]
    public void The_same_pack_brings_a_lower_car_the_next_time()
    {
        Begin(best: 10);
        Assert.True(SpecialOffersManager.TryGetOfferByID("offer_1", out var pack));
        string levels = "";
        for (int i = 0; i < 4; i++)
        {
            levels += pack.GetUnitLevel() + " ";
            SaveData.AppData.RegisterSpecialOfferBought(pack.ID);
            levels += pack.GetUnitLevel() + " "; // it shows what it has just given
            Time.Move(100);
        }
        Assert.Equal("10 10 9 9 8 8 8 8 ", levels);
    }

    [Fact]
    public void An_offer_outlives_a_restart_and_a_store_that_is_closed_but_not_its_hour()
    {
        Begin(best: 10);
        Assert.True(Offers.TryStartOffer());
        WriteServiceSettings("""{"online": false}""");
        Restart();
        Start();
        Advance(2);
        Assert.True(IsOnScreen);
        Time.Move(3601);
        Advance(1);
        Assert.False(IsOnScreen);
        Assert.False(Offers.TryStartOffer());
    }

    /// <param name="answer">To the question whether he pays; none: the game is killed while it is open.</param>
    [Theory, InlineData(null, true), InlineData("Buy", false)]
    public void Only_a_purchase_ends_the_offer_of_a_killed_game(string? answer, bool goesOn)
    {
        Begin(best: 10);
        Assert.True(Offers.TryStartOffer());
        Tap(SceneObject.FindFirst<SpecialOfferButton>()!.OfferButton);
        Tap(Opened<SpecialOfferWindowController>().Object.GetInChildren<SpecialOfferPurchaseButton>()!.Button);
        Opened<ConfirmationWindowController>();
        if (answer != null) Tap(SceneObject.FindAll<Button>().Single(button => button.Object.GetInChildren<Label>()?.Text == answer));
        Restart(killed: true);
        Start();
        Advance(3);
        Assert.Equal((goesOn, goesOn ? 0 : 8), (IsOnScreen, Boxes));
        if (goesOn) Assert.InRange(Offers.SpecialOfferTimer.GetRemainingTimeInSeconds(), 3500, 3600);
    }

    /// <summary>The clock was an hour ahead when he last saw an offer.</summary>
    [Fact]
    public void A_clock_that_ran_ahead_keeps_no_offer_away()
    {
        Begin(best: 10);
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
    public void Prices_are_written_as_people_do_who_pay_them(double price, int discount, string currency, string now, string before)
    {
        decimal amount = (decimal)price;
        Assert.Equal((now, before), (Write(amount), Write(LocalPrices.BeforeDiscount(amount, discount))));

        string Write(decimal value) => LocalPrices.Write(value, currency, FontFace.Heavy);
    }

    [Fact]
    public void Whatever_is_sold_brings_something()
    {
        Begin(best: 30);
        foreach (var entry in Products.Catalogue)
        {
            double before = Diamonds;
            ((IAPManager)AGame.Service<IPurchasingManager>()!).OnPurchaseComplete(new(entry.ProductID, entry.ProductID));
            Assert.True(Diamonds > before, entry.ProductID);
        }
        Assert.All(SpecialOffersManager.SpecialOffers, offer => Assert.Contains(Products.Catalogue, entry => entry.ProductID == offer.ID));
    }

    /// <param name="answer">To the question whether he wants more of them for a video.</param>
    [Theory]
    [InlineData("Just this", 3)]
    [InlineData("video", 6)]
    [InlineData("", 0)]
    public void Free_diamonds_come_every_eight_hours(string answer, int diamonds)
    {
        Begin(best: 9);
        Advance(1);
        double before = Diamonds;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Shop)!.WindowController.CloseWindowImmediately();
        Assert.True(TellsOfFreeDiamonds);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop);
        var shop = Opened<IAPShopWindowController>();
        var free = shop.Object.GetInChildren<ShopFreeGems>()!;
        Tap(free.ClaimButton);
        var more = Opened<MultiplyRewardWindowController>();
        if (answer == "") Press(Key.Escape);
        else if (answer == "video") Watch(more.Object.GetInChildren<Game.VideoButton>()!.Button, Outcome.Done);
        else Tap(SceneObject.FindAll<Button>().Single(button => button.Object.GetInChildren<Label>()?.Text == answer));
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 1);
        Assert.Equal((before + diamonds, answer == ""), (Diamonds, free.ClaimButton.Object.Active));
        if (answer == "") return;
        Restart();
        Start();
        Advance(2);
        Assert.False(TellsOfFreeDiamonds);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop);
        Assert.False(Opened<IAPShopWindowController>().Object.GetInChildren<ShopFreeGems>()!.ClaimButton.Object.Active);
        Time.Move(8 * 3600);
        Press(Key.Escape);
        Until(() => TellsOfFreeDiamonds);
    }

    [Fact]
    public void The_tab_of_the_diamond_shop_leads_to_the_offers_and_back()
    {
        Begin(best: 9);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop);
        var shop = Opened<IAPShopWindowController>();
        float diamonds = shop.Scroller.Content.AnchoredPosition.Y;
        foreach (var (isInFront, place) in ((bool, float)[])[(true, 0), (false, diamonds)])
        {
            Tap(shop.OffersTab);
            Advance(2);
            Assert.Equal((isInFront, place), (shop.OffersTabInFront.State, shop.Scroller.Content.AnchoredPosition.Y));
        }
        Assert.NotEqual(0, diamonds);
    }

    [Fact]
    public void Scrolling_through_the_diamond_shop_makes_no_garbage()
    {
        Begin(best: 9);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop);
        var list = Opened<IAPShopWindowController>().Object.GetInChildren<ScrollView>()!;
        Advance(2);
        Assert.Equal(0, Garbage.Of(40, i =>
        {
            list.Content.AnchoredPosition = new(0, 734 - i * 5, 0); // the tutor says something else only half-way
            Frame(seconds: 0.001f);
        }));
    }

    static bool TellsOfFreeDiamonds => SceneObject.FindFirst<ShopFreeGemsNotificationActivator>()!.HintObject.IsActiveMutex();

}
