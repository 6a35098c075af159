namespace Tests;

public class SpeedUpTests : WholeGameTest
{
    static double TurboSeconds => Math.Round(Mode.EarningArea.DoubleSpeed.GetRemainingTimeInSeconds());

    [Fact]
    public void Turbo_time_bought_with_diamonds_starts_the_nitro_boost_when_enough_has_accumulated_and_is_limited_to_a_maximum()
    {
        Start();
        UnitorGame.EventAggregator!.Register<EventSpeedUpNotify>(notification => Log.Add(notification.IsNitro ? "nitro" : "turbo"));
        Assert.Null(SceneObject.FindFirst<SpeedUpButton>());
        Discover(3);
        Currency.Instance!.AddCurrency(new(CurrencyID.Diamonds, 100 - Diamonds), save: true);

        Close(Open()); // opening the window must not cost diamonds
        var window = Open();
        var free = Button(window, "Free +00:30");
        Mode.EarningArea.DoubleSpeed.StartTimer(1775);
        Advance(0.5);
        Tap(free); // refused, because the remaining turbo time is less than 30 seconds below its maximum
        Mode.EarningArea.DoubleSpeed.StartTimer(1);
        Advance(2);
        Tap(free);
        Click(free); // the second half of a double click must not press the diamond button, which has replaced the free button
        Assert.Equal((32, 100), (TurboSeconds, Diamonds));
        Advance(0.5);
        var diamonds = window.GetInChildren<PurchaseWithDiamondsButton>()!;
        for (int press = 0; press < 12; press++, Advance(0.2)) Tap(diamonds); // every second tap counts as part of a double click and buys nothing
        Assert.Equal((28 + 6 * 152, 100 - 6 * 3), (TurboSeconds, Diamonds));
        Close(window);
        Assert.Equal("nitro", TakeLog());

        window = Open();
        Mode.EarningArea.DoubleSpeed.StartTimer(1775);
        Advance(0.5);
        diamonds = window.GetInChildren<PurchaseWithDiamondsButton>()!;
        Tap(diamonds);
        Assert.Equal((1774, 82), (TurboSeconds, Diamonds));
        Advance(5); // the remaining turbo time is now more than 30 seconds below its maximum, so more can be bought
        Tap(diamonds);
        Assert.Equal((1802, 79), (TurboSeconds, Diamonds));
        Close(window);
        Assert.Equal("nitro", TakeLog());

        Close(Open());
        Assert.Equal("", TakeLog());
    }

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void During_a_boost_the_displayed_earnings_are_doubled_and_sparks_fly(bool isTurbo, int sources)
    {
        Start();
        Discover(3);
        Mode.SlotContentManager.AddUnitToSlot(3, Slots[0])!.IsEarning = true;
        Advance(2);
        Assert.Equal(("19/s", 0), Shown());
        (isTurbo ? Mode.EarningArea.DoubleSpeed : Mode.EarningArea.EarningsMultiplier).StartTimer(3);
        Advance(2);
        Assert.Equal(("38/s", sources), Shown());
        Advance(2);
        Assert.Equal(("19/s", 0), Shown());

        static (string Earnings, int SparkSources) Shown() => (SceneObject.FindFirst<EarningsPerSecDisplay>()!.EarningsDisplayText.Text,
            SceneObject.FindAll<Particles>().Count(particles => particles.IsPlaying));
    }

    SceneObject Open()
    {
        Tap(SceneObject.FindFirst<SpeedUpButton>()!.GetInChildren<Button>()!);
        Until(() => UnitorGame.WindowMgr!.WindowDetailInFocus is { State: WindowState.Opened });
        return SceneObject.FindFirst<SpeedUpWindowController>()!.Object;
    }

    /// <summary>Clicks at the position of <paramref name="target"/>, even if another object has replaced it.</summary>
    void Click(Component target)
    {
        var middle = AreaOf(target.Object).Centre;
        Drag(middle, () => middle, 0);
    }

    void Close(SceneObject window)
    {
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Advance(0.5);
    }

    static Button Button(SceneObject window, string text)
    {
        var buttons = new List<Button>();
        window.GetComponentsWithChildren(buttons);
        return buttons.Single(button => button.GetInChildren<Label>()?.Text == text);
    }
}
