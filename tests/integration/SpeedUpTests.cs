namespace Tests;

public class SpeedUpTests : WholeGameTest
{
    static double Diamonds => Currency.Instance!.GetCurrency(CurrencyID.Diamonds);
    static double Left => Math.Round(Mode.EarningArea.DoubleSpeed.GetRemainingTimeInSeconds());

    [Fact]
    public void Diamonds_fill_the_tank_up_to_nitro_and_not_beyond_its_rim()
    {
        Start();
        UnitorGame.EventAggregator!.Register<EventSpeedUpNotify>(told => Log.Add(told.IsNitro ? "nitro" : "turbo"));
        Assert.Null(SceneObject.FindFirst<SpeedUpButton>());
        Discover(3);
        Currency.Instance!.AddCurrency(new(CurrencyID.Diamonds, 100 - Diamonds), save: true);

        Close(Open()); // a look costs nothing
        var window = Open();
        var free = Button(window, "Free +00:30");
        Mode.EarningArea.DoubleSpeed.StartTimer(1775);
        Advance(0.5);
        Tap(free); // it would be lost
        Mode.EarningArea.DoubleSpeed.StartTimer(1);
        Advance(2);
        Tap(free);
        Click(free); // the second half of a double click
        Assert.Equal((32, 100), (Left, Diamonds));
        Advance(0.5);
        var diamonds = window.GetInChildren<PurchaseWithDiamondsButton>()!;
        for (int press = 0; press < 12; press++, Advance(0.2)) Tap(diamonds); // each second one belongs to a double click
        Assert.Equal((28 + 6 * 152, 100 - 6 * 3), (Left, Diamonds));
        Close(window);
        Assert.Equal("nitro", TakeLog());

        window = Open();
        Mode.EarningArea.DoubleSpeed.StartTimer(1775);
        Advance(0.5);
        diamonds = window.GetInChildren<PurchaseWithDiamondsButton>()!;
        Tap(diamonds);
        Assert.Equal((1774, 82), (Left, Diamonds));
        Advance(5); // now there is room for half a minute
        Tap(diamonds);
        Assert.Equal((1802, 79), (Left, Diamonds));
        Close(window);
        Assert.Equal("nitro", TakeLog());

        Close(Open());
        Assert.Equal("", TakeLog());
    }

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void The_shown_earnings_double_and_sparks_fly_only_while_a_boost_lasts(bool isTurbo, int sources)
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

    /// <summary>Whatever stands there by now.</summary>
    void Click(Component place)
    {
        var middle = AreaOf(place.Object).Centre;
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
