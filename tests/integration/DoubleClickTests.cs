using System.Numerics;

namespace Tests;

public class DoubleClickTests : WholeGameTest
{
    /// <summary>
    /// A point on the buy button. While a level-up pop-up or the window of a new car covers this button, a click at this point closes the
    /// pop-up or window.
    /// </summary>
    static readonly Vector2 OverlapPoint = new(360, 100);

    [Theory, InlineData("window"), InlineData("level-up")]
    public void A_double_click_closes_a_window_or_pop_up_without_pressing_the_buy_button_below(string cover)
    {
        Start();
        var car = Mode.SlotContentManager.AddUnit(1)!;
        if (cover == "window") UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.NewUnitDiscovered);
        else Mode.Economy.AddPlayerXP(5);
        var closeButton = cover == "window"
            ? SceneObject.FindFirst<NewUnitDiscoveredWindowController>()!.GetInChildren<Button>(inactive: true)!
            : SceneObject.FindFirst<LevelUpPopUp>()!.GetInChildren<Button>(inactive: true)!;
        Until(() => closeButton.CanBePressed);
        Advance(2);

        Click();
        Assert.False(closeButton.CanBePressed);
        double before = Coins;
        Advance(0.28);
        Click();
        Assert.True(Coins >= before);
        Drag(car.Object, Slots[1].Object); // this drag begins at another position, so it is not ignored as part of a double click
        Assert.IsType<SlotUnitController>(Slots[1].Content.OrNull());
        Advance(2);
        before = Coins;
        Click();
        Assert.True(Coins < before);
    }

    [Fact]
    public void A_click_right_after_a_video_does_not_press_the_buy_button_below_the_closed_window()
    {
        Start();
        Mode.BoostBoxBonusManager!.ShowBonusWindow(BonusType.EarningsMultiplier);
        var video = Opened<BoxWindowController>().VideoButton;
        Until(() => AdvertNetwork.IsVideoAvailable);
        Tap(video);
        Pointer.Feed(OverlapPoint, isDown: false);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        double before = Coins;
        Click();
        Assert.True(Coins >= before);
        Advance(0.4);
        before = Coins;
        Click();
        Assert.True(Coins < before);
    }

    /// <summary>A player who is clicking quickly when a window opens must not buy something there by accident.</summary>
    [Theory, InlineData(WindowID.OfflineEarnings), InlineData(WindowID.FreeUpgrade), InlineData(WindowID.BoxWindow)]
    public void In_a_window_that_opens_by_itself_a_player_who_is_clicking_quickly_buys_nothing(string window)
    {
        var price = new Vector2(360, 380);
        Start();
        Currency.Instance!.SetCurrency(new(CurrencyID.Diamonds, 20));
        UnitorGame.WindowMgr!.OpenWindowOnRoot(window, window switch
        {
            WindowID.FreeUpgrade => new FreeUpgradeContext(1, Mode, Slots[0]),
            WindowID.BoxWindow => new BonusWindowContext(BonusType.GoldenBox),
            _ => new OfflineEarningsContext(new(CurrencyID.Coins, 500), Mode, 600, 7200),
        });
        for (int i = 0; i < 36; i++)
        {
            Pointer.Feed(price, isDown: i % 4 < 3);
            Frame(seconds: 1 / 60f);
        }
        Assert.Equal(20, Currency.Instance.GetCurrency(CurrencyID.Diamonds));
        Advance(0.4);
        Click(price);
        Assert.InRange(Currency.Instance.GetCurrency(CurrencyID.Diamonds), 0, 17);
    }

    /// <summary>In the open shop, the price of a car in diamonds is at the position of the shop button.</summary>
    [Fact]
    public void A_double_click_on_the_shop_button_buys_no_car_and_a_double_click_on_a_price_buys_only_one_car()
    {
        Start();
        Discover(9);
        Currency.Instance!.SetCurrency(new(CurrencyID.Diamonds, 40));
        var position = MiddleOf(SceneObject.FindFirst<ShopButton>()!.Object);
        foreach (var (pause, diamondsLeft) in ((double, double)[])[(0.4, 40), (0.4, 40), (0.2, 29), (0, 29)]) // of these clicks, only the third one buys a car
        {
            Click(position);
            Advance(pause);
            Assert.Equal(diamondsLeft, Currency.Instance.Diamonds);
        }
    }

    /// <summary>When the wheel opens, the "+" of the diamonds grows and covers the upper edge of the button that has opened the wheel.</summary>
    [Fact]
    public void A_double_click_on_the_upper_edge_of_the_wheel_button_opens_the_wheel_but_not_the_diamond_shop()
    {
        Start();
        Discover(9);
        var button = AreaOf(SceneObject.FindFirst<LuckyWheelButton>()!.Object);
        var position = new Vector2(button.Centre.X, button.Top - 2);
        foreach (var (pause, windows) in ((double, string[])[])
            [(0.15, [WindowID.LuckyWheel]), (0.4, [WindowID.LuckyWheel]), (0, [WindowID.LuckyWheel, WindowID.IAPShop])])
        {
            Click(position);
            Assert.Equal(windows, UnitorGame.WindowMgr!.OpenedWindows.Select(window => window.WindowDefinition.ID));
            Advance(pause);
        }
    }

    /// <summary>The mouse button is pressed before the opening animation of the shop has ended, and released afterwards.</summary>
    [Fact]
    public void A_click_that_begins_while_the_shop_is_still_opening_buys_no_car()
    {
        Start();
        Discover(9);
        Currency.Instance!.SetCurrency(new(CurrencyID.Diamonds, 40));
        var position = MiddleOf(SceneObject.FindFirst<ShopButton>()!.Object);
        Click(position);
        Advance(0.2);
        Pointer.Feed(position, isDown: true);
        Opened<ShopItemWindowController>();
        Pointer.Feed(position, isDown: false);
        Frame();
        Assert.Equal(40, Currency.Instance.Diamonds);
    }

    /// <summary>
    /// After a click has opened the shop or the window that multiplies a reward, further clicks at the same position are ignored for a
    /// moment.
    /// </summary>
    [Theory, InlineData("Claim"), InlineData("Shop")]
    public void A_window_that_was_opened_by_a_click_accepts_a_click_at_another_position_at_once(string opener)
    {
        Start();
        Discover(9);
        if (opener == "Claim")
        {
            UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop);
            Tap(Opened<IAPShopWindowController>().Object.GetInChildren<ShopFreeGems>()!.ClaimButton);
        }
        else Tap(SceneObject.FindFirst<ShopButton>()!);
        var window = UnitorGame.WindowMgr!.OpenedWindows[^1];
        var button = window.WindowController is MultiplyRewardWindowController { DeclineButton: var decline }
            ? decline.Object : window.WindowController.Object.GetInChildren<CloseWindowButton>()!.Object;
        Until(() =>
        {
            Pointer.Feed(MiddleOf(button), isDown: false);
            return window.State == WindowState.Opened;
        });
        Click(MiddleOf(button));
        Assert.Equal(WindowState.Closing, window.State);
    }

    void Click() => Click(OverlapPoint);

    void Click(Vector2 position)
    {
        foreach (bool isDown in new[] { false, true, false })
        {
            Pointer.Feed(position, isDown);
            Frame(seconds: 1 / 60f);
        }
    }

    [Fact]
    public void A_button_makes_a_click_sound_only_while_it_is_enabled()
    {
        Start();
        Heard.Clear();
        Buy();
        Assert.Single(Heard, sound => sound.Clip == Sounds.Toys.Value.ButtonClick);
        Mode.UnitInstantBuyController!.Button.Button.Interactable = false;
        Buy();
        Assert.Single(Heard, sound => sound.Clip == Sounds.Toys.Value.ButtonClick);
    }
}
