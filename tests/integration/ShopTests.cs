namespace Tests;

public class ShopTests : WholeGameTest
{
    static IEnumerable<ShopUnitEntryDisplay> Rows => SceneObject.FindAll<ShopUnitEntryDisplay>().OrderBy(row => row.Level);

    /// <summary>As after the discovery of that car, with the shop open.</summary>
    void Open(int best, double coins)
    {
        Start();
        Discover(best);
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, coins));
        Tap(SceneObject.FindFirst<ShopButton>()!);
        Advance(1);
    }

    /// <summary>Name and earnings, then what the button says, and whether it can be pressed.</summary>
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
        return $"{said}{(isRare ? " diamonds" : "")}{(isLocked ? " locked" : "")}{(isDark ? " dark" : "")}{(canPress ? " !" : "")}";
    }

    [Theory]
    [InlineData(4, 1, "Rusty 4/s 200 !")]
    [InlineData(4, 2, "Cherry Pip 9/s 6 diamonds !")] // can be pressed without them too
    [InlineData(4, 4, "Blue Bean 40/s Lv. 8 locked")]
    [InlineData(4, 5, "???? locked dark")]
    [InlineData(8, 3, "Honey Picnic 19/s 2,000 !")]
    [InlineData(8, 4, "Blue Bean 40/s 6,000")]
    [InlineData(8, 6, "Rally Frog 180/s 10 diamonds !")]
    [InlineData(8, 7, "Lagoon Van 400/s Lv. 11 locked")]
    public void Each_car_has_its_price_or_tells_when_it_will_have_one(int best, int level, string row) => Assert.Equal(row, Describe(best, level));

    /// <summary>There is no level at which it would be for sale.</summary>
    [Fact]
    public void The_last_car_is_locked_for_good()
    {
        var last = CarLevels.All[^1];
        string row = Describe(last.Number, last.Number);
        Assert.StartsWith(last.DisplayName, row);
        Assert.EndsWith("/s locked", row);
    }

    string Describe(int best, int level)
    {
        Open(best, coins: 5000);
        SceneObject.FindFirst<RecyclingList>()!.ScrollPosition = (level - 1) * 130;
        return Describe(Rows.Single(entry => entry.Level == level));
    }

    [Fact]
    public void The_car_for_a_video_has_its_price_while_there_is_no_video()
    {
        Open(best: 8, coins: 0);
        var row = Rows.Single(row => row.Level == Mode.FreeUnitOfferManager!.GetBestAvailableFreeUnitLevel()).UnitPurchaseDisplay;
        Until(() => IsFree());
        AdvertNetwork.Next = Outcome.Failed;
        AdvertNetwork.ShowVideo();
        Until(() => !IsFree(), seconds: 0.1);
        Until(() => IsFree());

        Mode.UnitBoxManager.Suspend();
        int places = Mode.SlotManager.GetNumFreeSlots();
        Watch(row.VideoButton!.Button, Outcome.Done);
        Advance(3);
        Assert.Equal((false, places - 1), (IsFree(), Mode.SlotManager.GetNumFreeSlots()));

        bool IsFree()
        {
            bool isFree = row.VideoButton!.Object.Active;
            Assert.Equal(!isFree, row.Button.Object.Active);
            return isFree;
        }
    }

    /// <summary>Not even when he comes back to the shop for that. The next video comes at its time, and so does the price.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Who_presses_on_after_a_video_pays_no_diamonds(bool isWatched)
    {
        Open(best: 8, coins: 0);
        Currency.Instance!.SetCurrency(new(CurrencyID.Diamonds, 50));
        Mode.UnitBoxManager.Suspend(); // somebody else has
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
        Tap(Offer());
        Assert.Equal((isWatched, true), (SceneObject.FindFirst<AdvertScreen>() == null, Mode.UnitBoxManager.IsSuspended));
        Advance(3);
        Mode.UnitBoxManager.Resume();
        Assert.Equal((!isWatched, !isWatched), (Offer().Active, Mode.UnitBoxManager.IsSuspended)); // another video plays, or none
        Assert.Equal(50, Currency.Instance.GetCurrency(CurrencyID.Diamonds));

        SceneObject Offer() => Rows.Single(row => row.Level == level).UnitPurchaseDisplay.VideoButton!.Object;
    }

    [Fact]
    public void The_last_coins_buy_a_car()
    {
        Open(best: 4, coins: 200);
        int boxes = Mode.SlotManager.GetNumFreeSlots();
        Tap(Rows.First().UnitPurchaseDisplay.Button);
        Assert.Equal((0, boxes - 1, 1), (Coins, Mode.SlotManager.GetNumFreeSlots(), Mode.Economy.GetNumUnitsBought(1)));
        Assert.False(Rows.First().UnitPurchaseDisplay.Button.Button.Interactable);
    }

    /// <summary>Its offer changes with the coins, also while it is held; and what is bought gets dearer.</summary>
    [Fact]
    public void The_big_button_sells_what_was_pressed_and_then_what_the_rest_pays()
    {
        const int cheap = 5, dear = 6; // the dearest that it offers beside the eleventh
        Start();
        Change(Mine.Event.Value.GameModeDefinition);
        Discover(11);
        var (economy, button) = (Mode.Economy, Mode.UnitInstantBuyController!.Button);
        SetMoney(Price(cheap));
        Pointer.Feed(MiddleOf(button.Object), isDown: true);
        Frame();
        SetMoney(Price(cheap) + 2 * Price(dear));
        Pointer.Feed(MiddleOf(button.Object), isDown: false);
        Frame();
        Assert.Equal((2 * Price(dear), 1, dear), (Currency.Instance!.GetCurrency(economy.PrimaryCurrency), economy.GetNumUnitsBought(cheap), button.Level));

        Tap(button);
        Assert.Equal((1, cheap, true), (economy.GetNumUnitsBought(dear), button.Level, button.Button.CanBePressed));
        Assert.Equal(0, button.PercentageAffordableProgressBar!.DisplayedProgress);

        double Price(int level) => economy.GetUnitCoinPrice(level).Value;

        void SetMoney(double amount) => Currency.Instance!.SetCurrency(new(economy.PrimaryCurrency, amount));
    }

    [Fact]
    public void The_list_is_where_the_player_left_it_and_upgrades_begin_at_the_top()
    {
        Open(best: 20, coins: 0);
        var list = SceneObject.FindFirst<RecyclingList>()!;
        list.ScrollPosition = 1000;
        Advance(0.1);
        Press("Upgrades");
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
    public void A_shop_below_another_window_gives_way_to_a_new_one()
    {
        Open(best: 4, coins: 0);
        var windows = UnitorGame.WindowMgr!;
        windows.OpenWindowOnRoot("LeaveConfirmation", ConfirmationWindows.Leave);
        Advance(1);
        UnitorGame.WindowExt!.ShowShop(new(Mode));
        Advance(1);
        Assert.Equal(["LeaveConfirmation", WindowID.Shop], windows.OpenedWindows.Select(window => window.WindowDefinition.ID));
    }

    [Fact]
    public void The_picture_behind_a_window_is_whole_only_while_that_moves()
    {
        Open(best: 4, coins: 0);
        var window = UnitorGame.WindowMgr!.OpenedWindows[0];
        var picture = window.RootSceneObject.GetInChildren<TextureImage>()!;
        Assert.Equal(new Area(-283, -551, 283, 397), picture.Hole); // 60 inside of the frame
        window.WindowController.CloseWindow();
        Frame();
        Assert.Equal(default, picture.Hole);
    }

    [Fact]
    public void Coins_won_on_the_island_fly_to_the_big_amount_also_after_a_visit_to_the_shop()
    {
        Open(best: 4, coins: 0);
        UnitorGame.WindowMgr!.CloseAllWindowsImmediately();
        Advance(2);
        Currency.Instance!.AddCurrency(new(CurrencyID.Coins, 100), default);
        for (int i = 0; i < 20; i++)
        {
            Advance(0.1);
            Assert.Equal(0, SceneObject.FindAll<CurrencyOverlayItem>().Single(IsForCoins).Get<CanvasGroup>()!.Alpha);
        }
        Assert.Equal(100, Currency.Instance.GetDisplayValue(CurrencyID.Coins));

        static bool IsForCoins(CurrencyOverlayItem item) => item.CurrencyController.CurrentCurrencyID == CurrencyID.Coins;
    }
}
