/*
 * Plays the shop and the buy button with simulated taps, and checks the texts of the rows and the
 * effect on money, slots and windows. Most tests begin with Open, which sets the best car and the
 * coins before it opens the shop. Rows then finds the car entries in the scene, and Describe turns
 * one into a short text that can be compared. Tests that count slots or watch the free boxes
 * suspend those boxes first, if boxes could disturb the result during a wait.
 */
namespace Tests;

public class ShopTests : WholeGameTest
{
    /// <summary>
    /// Evaluated anew at each use, because the list recycles its rows while it scrolls and the tab
    /// or window can change.
    /// </summary>
    static IEnumerable<ShopUnitEntryDisplay> Rows => SceneObject.FindAll<ShopUnitEntryDisplay>().OrderBy(row => row.Level);

    /// <summary>Starts the game with this many coins and with a car of this level as the best one, and opens the shop.</summary>
    void Open(int best, double coins)
    {
        Start();
        Discover(best);
        // Set after the start and the discovery, so that the shop opens with exactly this amount.
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, coins));
        Tap(SceneObject.FindFirst<ShopButton>()!);
        Advance(1);
    }

    /// <summary>Returns the texts of a row in the shop, words for its icons, and "!" if its button can be pressed.</summary>
    static string Describe(ShopUnitEntryDisplay row)
    {
        var labels = new List<Label>();
        row.Object.GetComponentsWithChildren(labels);
        var images = new List<Image>();
        row.Object.GetComponentsWithChildren(images);
        string said = string.Join(" ", labels.Where(label => label.Enabled && label.Object.Name != "Number").Select(label => label.Text));
        bool isLocked = images.Any(image => image.Sprite == Sprite.Of("icons/lock")), isDark = images.Any(image => image.Material == Material.Silhouette);
        bool isRare = images.Any(image => image.Sprite == Sprite.Of("icons/diamond"));
        bool canPress = row.UnitPurchaseDisplay.Button.Button.CanBePressed;
        // The words always come in this order, so the expected texts must keep it: a car for 6
        // diamonds that can be bought ends in "6 diamonds !".
        return $"{said}{(isRare ? " diamonds" : "")}{(isLocked ? " locked" : "")}{(isDark ? " dark" : "")}{(canPress ? " !" : "")}";
    }

    /// <summary>
    /// The player has 5000 coins, so at best car 8 the car for 2,000 can be bought and the one for
    /// 6,000 cannot. A discovered but locked car names the level that unlocks it, such as Lv. 8 for
    /// car 4; an undiscovered one is a dark picture without a name.
    /// </summary>
    [Theory]
    [InlineData(4, 1, "Rusty 4/s 200 !")]
    [InlineData(4, 2, "Cherry Pip 9/s 6 diamonds !")]
    [InlineData(4, 4, "Blue Bean 40/s Lv. 8 locked")]
    [InlineData(4, 5, "???? locked dark")]
    [InlineData(8, 3, "Honey Picnic 19/s 2,000 !")]
    [InlineData(8, 4, "Blue Bean 40/s 6,000")]
    [InlineData(8, 6, "Rally Frog 180/s 10 diamonds !")]
    [InlineData(8, 7, "Lagoon Van 400/s Lv. 11 locked")]
    public void The_shop_shows_the_price_of_a_discovered_car_or_if_the_car_is_locked_the_level_that_unlocks_it(int best, int level, string row) =>
        Assert.Equal(row, Describe(best, level));

    [Fact]
    public void The_shop_shows_the_last_car_as_locked_but_names_no_level_that_unlocks_it()
    {
        var last = CarLevels.All[^1];
        string row = Describe(last.Number, last.Number);
        Assert.StartsWith(last.DisplayName, row);
        // Nothing may stand between the earnings and the lock, where other locked cars name their
        // level.
        Assert.EndsWith("/s locked", row);
    }

    string Describe(int best, int level)
    {
        Open(best, coins: 5000);
        // Scrolls 130 units for each row above the wanted one, for example 390 for car 4, so that
        // its row is present when it is looked up.
        SceneObject.FindFirst<RecyclingList>()!.ScrollPosition = (level - 1) * 130;
        return Describe(Rows.Single(entry => entry.Level == level));
    }

    [Fact]
    public void A_car_that_is_free_for_a_video_shows_its_price_while_no_video_is_available()
    {
        Open(best: 8, coins: 0);
        var row = Rows.Single(row => row.Level == Mode.FreeUnitOfferManager!.GetBestAvailableFreeUnitLevel()).UnitPurchaseDisplay;
        Until(() => IsFree());
        // Makes the next video fail, which leaves none available for a moment. The price must be
        // back within 0.1 seconds, and the offer returns when another video is ready.
        AdvertNetwork.Next = Outcome.Failed;
        AdvertNetwork.ShowVideo();
        Until(() => !IsFree(), seconds: 0.1);
        Until(() => IsFree());

        // A free box could fill a slot during the wait and spoil the count of free slots.
        Mode.UnitBoxManager.Suspend();
        int freeSlots = Mode.SlotManager.GetNumFreeSlots();
        Watch(row.VideoButton!.Button, Outcome.Done);
        Advance(3);
        Assert.Equal((false, freeSlots - 1), (IsFree(), Mode.SlotManager.GetNumFreeSlots()));

        bool IsFree()
        {
            bool isFree = row.VideoButton!.Object.Active;
            // Checked at each poll of the waits above: either the video button or the price button
            // is active, never both or neither.
            Assert.Equal(!isFree, row.Button.Object.Active);
            return isFree;
        }
    }

    /// <summary>
    /// The car's price stays hidden for some seconds after the video, even if the player reopens the shop. If the video was not watched to
    /// its end, the shop offers another video instead of the price.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void More_clicks_after_the_video_for_a_free_car_do_not_spend_diamonds(bool isWatched)
    {
        Open(best: 8, coins: 0);
        // Enough to make an unwanted purchase possible, so the unchanged balance at the end means
        // something.
        Currency.Instance!.SetCurrency(new(CurrencyID.Diamonds, 50));
        Mode.UnitBoxManager.Suspend(); // the free boxes must stay suspended even after the video, which calls Suspend and Resume itself
        // Stored now, because the level on offer may be a different one after the video.
        int level = Mode.FreeUnitOfferManager!.GetBestAvailableFreeUnitLevel();
        Until(() => Offer().Active);
        Tap(Offer());
        if (isWatched) Until(() => SceneObject.FindFirst<AdvertScreen>() == null);
        else Tap(SceneObject.FindFirst<AdvertScreen>()!.GetInChildren<Button>()!);
        for (int i = 0; i < 3; i++)
        {
            Advance(0.4);
            Tap(Offer());
            Assert.Equal("Try again later", SceneObject.FindFirst<HintMessageController>()!.GetInChildren<Label>()!.Text);
        }
        Press(Key.Escape);
        Advance(0.5);
        Tap(SceneObject.FindFirst<ShopButton>()!);
        Advance(0.8);
        // This tap starts a second video if the first was broken off, but nothing if it was
        // watched. Either way the boxes are still suspended.
        Tap(Offer());
        Assert.Equal((isWatched, true), (SceneObject.FindFirst<AdvertScreen>() == null, Mode.UnitBoxManager.IsSuspended));
        Advance(3);
        // Takes back only the suspension made by this test; that of a running video stays in
        // force.
        Mode.UnitBoxManager.Resume();
        // if the first video was cancelled, a second one is running now, so the free boxes are suspended
        Assert.Equal((!isWatched, !isWatched), (Offer().Active, Mode.UnitBoxManager.IsSuspended));
        Assert.Equal(50, Currency.Instance.GetCurrency(CurrencyID.Diamonds));

        SceneObject Offer() => Rows.Single(row => row.Level == level).UnitPurchaseDisplay.VideoButton!.Object;
    }

    [Fact]
    public void A_car_can_be_bought_with_the_last_coins()
    {
        // Exactly the price of car 1 when car 4 is the best, so the purchase leaves 0 coins and
        // the button must turn itself off.
        Open(best: 4, coins: 200);
        int freeSlots = Mode.SlotManager.GetNumFreeSlots();
        Tap(Rows.First().UnitPurchaseDisplay.Button);
        Assert.Equal((0, freeSlots - 1, 1), (Coins, Mode.SlotManager.GetNumFreeSlots(), Mode.Economy.GetNumUnitsBought(1)));
        Assert.False(Rows.First().UnitPurchaseDisplay.Button.Button.Interactable);
    }

    /// <summary>The button offers the best car that the player can pay for. Each purchase makes the bought car more expensive.</summary>
    [Fact]
    public void The_buy_button_sells_the_car_that_it_showed_when_the_press_began()
    {
        const int cheap = 5, dear = 6; // the two best cars that the buy button offers to a player who has discovered car 11
        Start();
        Change(Mine.Event.Value.GameModeDefinition);
        Discover(11);
        var (economy, button) = (Mode.Economy, Mode.UnitInstantBuyController!.Button);
        SetMoney(Price(cheap));
        Pointer.Feed(MiddleOf(button.Object), isDown: true);
        Frame();
        // While the button is held, the player becomes rich enough for the dearer car. The release
        // must still sell the cheaper one, which leaves twice the price of the dearer.
        SetMoney(Price(cheap) + 2 * Price(dear));
        Pointer.Feed(MiddleOf(button.Object), isDown: false);
        Frame();
        Assert.Equal((2 * Price(dear), 1, dear), (Currency.Instance!.GetCurrency(economy.PrimaryCurrency), economy.GetNumUnitsBought(cheap), button.Level));

        Tap(button);
        // One old price of the dearer car is left, but its purchase has raised that price. The
        // button therefore falls back to the cheaper car, which can still be paid for.
        Assert.Equal((1, cheap, true), (economy.GetNumUnitsBought(dear), button.Level, button.Button.CanBePressed));
        Assert.Equal(0, button.PercentageAffordableProgressBar!.DisplayedProgress);

        double Price(int level) => economy.GetUnitCoinPrice(level).Value;

        // The event's economy has its own primary currency, so the amount is not set in coins by
        // name.
        void SetMoney(double amount) => Currency.Instance!.SetCurrency(new(economy.PrimaryCurrency, amount));
    }

    [Fact]
    public void The_shop_remembers_the_scroll_position_of_the_cars_and_shows_the_upgrades_from_the_top()
    {
        Open(best: 20, coins: 0);
        var list = SceneObject.FindFirst<RecyclingList>()!;
        list.ScrollPosition = 1000;
        Advance(0.1);
        Press("Upgrades");
        // Both tabs use the same list. The upgrades start at 0 and show no car rows, while the
        // position of the cars has to be kept aside for the return.
        Assert.Equal((0, 0), (list.ScrollPosition, Rows.Count()));
        Press("Cars");
        Assert.Equal(1000, list.ScrollPosition, 0.5f);
        UnitorGame.WindowMgr!.CloseAllWindowsImmediately();
        Advance(1);
        Tap(SceneObject.FindFirst<ShopButton>()!);
        Advance(1);
        Assert.Equal(1000, list.ScrollPosition, 0.5f);

        void Press(string tab)
        {
            Tap(SceneObject.FindAll<Button>().Single(button => button.Object.Name == "Tab" && button.GetInChildren<Label>()!.Text == tab));
            Advance(0.1);
        }
    }

    [Fact]
    public void A_shop_below_another_window_is_replaced_when_the_shop_is_opened_again()
    {
        Open(best: 4, coins: 0);
        var windows = UnitorGame.WindowMgr!;
        windows.OpenWindowOnRoot("LeaveConfirmation", ConfirmationWindows.Leave);
        Advance(1);
        UnitorGame.WindowExt!.ShowShop(new(Mode));
        Advance(1);
        // The windows are listed from bottom to top. The shop was below the confirmation and is
        // now above it, and there is still only one shop.
        Assert.Equal(["LeaveConfirmation", WindowID.Shop], windows.OpenedWindows.Select(window => window.WindowDefinition.ID));
    }

    [Fact]
    public void The_blurred_background_has_a_hole_behind_an_open_window_but_not_behind_a_closing_window()
    {
        Open(best: 4, coins: 0);
        var window = UnitorGame.WindowMgr!.OpenedWindows[0];
        var background = window.RootSceneObject.GetInChildren<TextureImage>()!;
        Assert.Equal(new Area(-283, -551, 283, 397), background.Hole); // the hole ends 60 units inside the edges of the window
        window.WindowController.CloseWindow();
        // A single frame is enough: the hole must vanish when closing begins, not when the window
        // is gone.
        Frame();
        Assert.Equal(default, background.Hole);
    }

    [Fact]
    public void The_small_coin_counter_of_the_shop_disappears_with_the_shop_and_stays_hidden_when_the_player_gets_coins()
    {
        Open(best: 4, coins: 0);
        UnitorGame.WindowMgr!.CloseAllWindows();
        Until(() => UnitorGame.WindowMgr.OpenedWindows.Count == 0);
        Currency.Instance!.AddCurrency(new(CurrencyID.Coins, 100), default);
        // Looks 20 times in two seconds, so that even a short flash of the counter is noticed.
        for (int i = 0; i < 20; i++)
        {
            Assert.Equal(0, SceneObject.FindAll<CurrencyOverlayItem>().Single(IsForCoins).Get<CanvasGroup>()!.Alpha);
            Advance(0.1);
        }
        // Shows that the displayed amount did count up to the new coins while the counter was
        // hidden.
        Assert.Equal(100, Currency.Instance.GetDisplayValue(CurrencyID.Coins));

        static bool IsForCoins(CurrencyOverlayItem item) => item.CurrencyController.CurrentCurrencyID == CurrencyID.Coins;
    }
}
