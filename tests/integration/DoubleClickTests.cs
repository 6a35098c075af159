using System.Numerics;

namespace Tests;

public class DoubleClickTests : WholeGameTest
{
    /// <summary>Where the lower edge of "Great!" lies over the buy control. A celebration takes a tap anywhere.</summary>
    static readonly Vector2 Place = new(360, 100);

    [Theory, InlineData("window"), InlineData("celebration")]
    public void It_ends_what_covers_the_game_and_presses_nothing_below(string cover)
    {
        Start();
        var car = Mode.SlotContentManager.AddUnit(1)!;
        if (cover == "window") UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.NewUnitDiscovered);
        else Mode.Economy.AddPlayerXP(5);
        var end = cover == "window"
            ? SceneObject.FindFirst<NewUnitDiscoveredWindowController>()!.GetInChildren<Button>(inactive: true)!
            : SceneObject.FindFirst<LevelUpPopUp>()!.GetInChildren<Button>(inactive: true)!;
        Until(() => end.CanBePressed);
        Advance(2);

        Click();
        Assert.False(end.CanBePressed);
        double before = Coins;
        Advance(0.28);
        Click();
        Assert.True(Coins >= before);
        Drag(car.Object, Slots[1].Object); // elsewhere at once
        Assert.IsType<SlotUnitController>(Slots[1].Content.OrNull());
        Advance(2);
        before = Coins;
        Click();
        Assert.True(Coins < before);
    }

    [Fact]
    public void A_click_that_comes_just_after_a_video_presses_nothing_below_its_window()
    {
        Start();
        Mode.BoostBoxBonusManager!.ShowBonusWindow(BonusType.EarningsMultiplier);
        var video = Opened<BoxWindowController>().VideoButton;
        Until(() => AdvertNetwork.IsVideoAvailable);
        Tap(video);
        Pointer.Feed(Place, isDown: false);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        double before = Coins;
        Click();
        Assert.True(Coins >= before);
        Advance(0.4);
        before = Coins;
        Click();
        Assert.True(Coins < before);
    }

    /// <summary>Who clicks on and on at something else has time to see the window.</summary>
    [Theory, InlineData(WindowID.OfflineEarnings), InlineData(WindowID.FreeUpgrade), InlineData(WindowID.BoxWindow)]
    public void A_window_that_opens_by_itself_sells_nothing_to_clicks_that_were_on_their_way(string window)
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

    /// <summary>A car that costs diamonds lies over its button.</summary>
    [Fact]
    public void Who_clicks_twice_to_open_the_shop_buys_nothing_there_and_one_car_with_two_clicks_on_its_price()
    {
        Start();
        Discover(9);
        Currency.Instance!.SetCurrency(new(CurrencyID.Diamonds, 40));
        var position = MiddleOf(SceneObject.FindFirst<ShopButton>()!.Object);
        foreach (var (pause, left) in ((double, double)[])[(0.4, 40), (0.4, 40), (0.2, 29), (0, 29)]) // the third one means it
        {
            Click(position);
            Advance(pause);
            Assert.Equal(left, Currency.Instance.Diamonds);
        }
    }

    /// <summary>The button is pressed before the animation of the opening has ended, and released afterwards.</summary>
    [Fact]
    public void The_second_half_of_a_double_click_on_the_shop_button_buys_no_car()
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

    /// <summary>Only further clicks at the position of the first one are ignored.</summary>
    [Theory, InlineData("Claim"), InlineData("Shop")]
    public void A_window_that_a_click_has_opened_takes_a_click_elsewhere_at_once(string opener)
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

    void Click() => Click(Place);

    void Click(Vector2 position)
    {
        foreach (bool isDown in new[] { false, true, false })
        {
            Pointer.Feed(position, isDown);
            Frame(seconds: 1 / 60f);
        }
    }

    [Fact]
    public void A_button_is_heard_when_it_answers()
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
