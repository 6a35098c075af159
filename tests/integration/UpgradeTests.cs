/*
 * Buys, speeds up and claims upgrades in the shop and compares the visible texts, the logged
 * events and the coins. Open prepares the level, the coins and a timer, starts to log events and
 * goes to the tab with the upgrades. Row and Text then read the row of one upgrade, and Press taps
 * its button. Tests that open the separate upgrade window use the same helpers, because these
 * search the whole scene for the row.
 */
namespace Tests;

public class UpgradeTests : WholeGameTest
{
    /// <summary>
    /// The main game uses plain "UpgradeTrack"; other modes put their prefix before it. The result
    /// depends on the mode at the time of the call.
    /// </summary>
    static string TimerID => (Mode.IsMainGameMode ? "" : Mode.Definition.GameModePrefix) + "UpgradeTrack";

    /// <summary>The row of the upgrade that increases the earnings of each lap.</summary>
    static ShopUpgradeEntryDisplay Row => SceneObject.FindAll<ShopUpgradeEntryDisplay>().Single(row => row.Row == 0);

    static string Text
    {
        get
        {
            var labels = new List<Label>();
            Row.Object.GetComponentsWithChildren(labels);
            // A label is left out if its parent has a CanvasGroup with alpha 0, since such parts
            // of the row exist but cannot be seen.
            var seen = labels.Where(label => label.Object.Parent!.Get<CanvasGroup>() is null or { Alpha: > 0 });
            return string.Join(" ", seen.Select(label => label.Text));
        }
    }

    void Open(double coins, int level = 0, bool timers = false, TimerState timer = TimerState.NotRunning)
    {
        // The remote values must be written before the start, so that the game already has them
        // when it loads.
        WriteRemoteValues($$"""{ "shopupgrades_enable_timers": {{(timers ? "true" : "false")}} }""");
        Start();
        Mode.Economy.SetShopUpgradeLevel(UpgradeType.Track, level);
        Discover(4);
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, coins));
        // A duration of 0 gives a timer that has already expired. The 2000 seconds of a running
        // one have dropped to 1997, shown as 33m17s, when the shop is open.
        if (timer != TimerState.NotRunning) TimerManager.Instance!.Tm.CreateTimer(TimerID, timer == TimerState.Expired ? 0 : 2000);
        UnitorGame.EventAggregator!.Register<EventShopUpgradePurchase>(LogEvent);
        UnitorGame.EventAggregator.Register<EventShopUpgradeSkip>(LogEvent);
        UnitorGame.EventAggregator.Register<EventShopUpgradeClaim>(LogEvent);
        Advance(1);
        Tap(SceneObject.FindFirst<ShopButton>()!);
        Advance(1);
        Tap(SceneObject.FindAll<Button>().Single(button => button.Object.Name == "Tab" && button.GetInChildren<Label>()!.Text == "Upgrades"));
        Advance(0.1);
    }

    /// <summary>
    /// Cuts the common beginning off the type name. A purchase of level 2 with a timer of ten
    /// minutes becomes "Purchase 2 600 600": the level, the whole duration and the remaining
    /// seconds.
    /// </summary>
    void LogEvent(AEventShopUpgradeAnalytics e) =>
        Log.Add($"{e.GetType().Name["EventShopUpgrade".Length..]} {e.Level} {e.TotalTimerSeconds} {e.CurrentTimerSeconds}");

    /// <param name="row">Four parts, separated by "|": the texts in the upgrade's row, the result of pressing its button, the new texts in
    /// the row, and the remaining coins.</param>
    [Theory]
    [InlineData(false, 0, 40_000, TimerState.NotRunning,
        "Busy road +5% 5,000 2 | Purchase 1 0 0 | 1 Busy road +5% +10% 30,000 1 | 35000")]
    [InlineData(false, 0, 4_999, TimerState.NotRunning, "Busy road +5% 5,000 | Not enough money | Busy road +5% 5,000 | 4999")]
    [InlineData(true, 1, 40_000, TimerState.NotRunning,
        "1 Busy road +5% +10% 30,000 10m00s | Purchase 2 600 600 | 1 Busy road 9m48s -30m | 10000")]
    [InlineData(true, 1, 0, TimerState.NotRunning,
        "1 Busy road +5% +10% 30,000 10m00s | Not enough money | 1 Busy road +5% +10% 30,000 10m00s | 0")]
    [InlineData(true, 1, 0, TimerState.Running, "1 Busy road 33m17s -30m | Skip 2 600 1997 | 1 Busy road 3m05s -30m | 0")]
    [InlineData(true, 9, 0, TimerState.Expired, "9 Busy road +45% +50% Done! | Claim 10 43200 0 | 10 Busy road +50% | 0")]
    public void An_upgrade_can_be_bought_and_sped_up_and_claimed_in_its_row_of_the_shop(bool timers, int level, double coins, TimerState timer, string row)
    {
        Open(coins, level, timers, timer);
        string before = Text;
        Press();
        // A refused purchase raises no event but shows a message, so its text takes the place of
        // the event in the log. It is read right after the press, before the wait.
        if (SceneObject.FindFirst<HintMessageController>() is { } message) Log.Add(message.GetInChildren<Label>()!.Text);
        // The wait shows whether the timer runs: after a purchase, 600 seconds become 588 or
        // 9m48s. After a skip, 1997 - 1800 - 12 = 185 seconds remain, shown as 3m05s.
        Advance(12);
        Assert.Equal(row, $"{before} | {TakeLog()} | {Text} | {Coins}");
    }

    [Theory]
    [InlineData(30_000, "Purchase 2 0 0", "2 Busy road +10% +15% 180,000", 0)]
    [InlineData(29_999, "Try again later", "1 Busy road +5% +10% 30,000", 29_999)]
    public void A_press_on_the_image_of_an_upgrade_opens_a_window_that_sells_it(double coins, string expectedLog, string row, double left)
    {
        Open(coins, level: 1);
        // The first button of the row is the image.
        Tap(Row.Object.GetInChildren<Button>()!);
        Until(() => SceneObject.FindFirst<ShopUpgradePurchaseWindowController>() is { IsVisible: true });
        var window = SceneObject.FindFirst<ShopUpgradePurchaseWindowController>()!.Object;
        var labels = new List<Label>();
        window.GetComponentsWithChildren(labels);
        Assert.Equal("Busy road, Each lap pays more., Level 1, Cars earn +5%, Level 2, Cars earn +10%, 30,000",
            string.Join(", ", labels.Select(label => label.Text)));
        Advance(1);
        Tap(window.GetInChildren<VideoButton>()!);
        if (SceneObject.FindFirst<HintMessageController>() is { } message) Log.Add(message.GetInChildren<Label>()!.Text);
        Advance(12);
        // With 29,999 coins, one less than the price, the level and the coins must stay as they
        // were.
        Assert.Equal((expectedLog, row, left), (TakeLog(), Text, Coins));
    }

    [Fact]
    public void The_upgrades_can_be_opened_in_a_window_of_their_own()
    {
        Start();
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Upgrades);
        Advance(1);
        Assert.Equal("Busy road +5% 5,000", Text);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_longest_price_of_an_upgrade_fits_into_its_button_with_a_margin(bool timers)
    {
        const float margin = 12;
        WriteRemoteValues($$"""{ "shopupgrades_enable_timers": {{(timers ? "true" : "false")}} }""");
        Start();
        // At this level the next price is the long text that is searched for below. If the price
        // changes, Single throws instead of measuring a shorter text.
        Mode.Economy.SetShopUpgradeLevel(UpgradeType.Nitro, 1);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Upgrades);
        Advance(1);
        var price = SceneObject.FindAll<Label>().Single(label => label.Text == "500,000M").Object;
        Area button = AreaOf(price.GetComponentInParent<Button>()!.Object), text = AreaOf(price);
        // The upper limit is the real check: the text must end 12 units before the button's right
        // edge. The 0.01 allows for rounding.
        Assert.InRange(text.Right, text.Left, button.Right - margin + 0.01f);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_timer_of_an_upgrade_continues_while_the_game_is_closed(bool killed)
    {
        Open(coins: 5_000, timers: true);
        Press();
        Restart(killed);
        // The first level takes 300 seconds, so the timer ends exactly while the game is closed.
        // It must be shown as done but is claimed only by the next press.
        Time.Move(300);
        Start();
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Upgrades);
        Advance(1);
        Assert.Equal(("Busy road +5% Done!", 0), (Text, Coins));
        Press();
        Assert.Equal("1 Busy road +5% +10% 30,000 10m00s", Text);
    }

    [Fact]
    public void Upgrades_use_a_separate_timer_and_a_separate_currency_in_each_game_mode()
    {
        WriteRemoteValues("""{ "shopupgrades_enable_timers": true }""");
        Start();
        // This timer of the main game has already expired. If the event used the same one, the
        // press below would claim an upgrade instead of buying one.
        TimerManager.Instance!.Tm.CreateTimer(TimerID, 0);
        Change(GameModes.Event);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.Upgrades);
        Advance(1);
        Currency.Instance!.SetCurrency(new(CurrencyID.EventCoins, 5_000));
        // Without ordinary coins, the purchase can only be paid with the coins of the event.
        Currency.Instance.SetCurrency(new(CurrencyID.Coins, 0));
        Press();
        Advance(1);
        Assert.Equal(("Better pay 4m59s -30m", 0), (Text, Currency.Instance.GetCurrency(CurrencyID.EventCoins)));
    }

    /// <summary>Presses the button that buys, speeds up or claims the tested upgrade in the shop.</summary>
    void Press()
    {
        // The row offers different buttons depending on the state of the upgrade, so the same call
        // buys, speeds up or claims. Last throws if none can be pressed.
        var buttons = new List<Button>();
        Row.Object.GetComponentsWithChildren(buttons);
        Tap(buttons.Last(button => button.CanBePressed)); // the first button is the upgrade's image, which opens a window
    }
}
