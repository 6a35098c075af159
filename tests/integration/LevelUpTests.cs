namespace Tests;

public class LevelUpTests : WholeGameTest
{
    static Button TapControl => SceneObject.FindFirst<LevelUpPopUp>()!.GetInChildren<Button>(inactive: true)!;

    /// <summary>How clearly the diamonds are seen in the currency bar.</summary>
    static float DiamondsShown => SceneObject.FindFirst<CurrencyOverlayItem>()!.Get<CanvasGroup>()!.Alpha;

    [Fact]
    public void A_celebration_that_was_killed_comes_again_and_is_paid_once()
    {
        Start();
        Mode.Economy.AddPlayerXP(6);
        Until(() => TapControl.CanBePressed);
        Advance(1.2); // saved
        Restart(killed: true);
        Start();
        Until(() => TapControl.CanBePressed);
        Assert.Equal(1000, Coins);
        Tap(TapControl);
        Until(() => Coins > 1000);
        Assert.Equal((1600, SlotConstructionState.NewSlotAvailable), (Coins, Mode.NextSlotPlaceholder!.CurrentInstance!.CurrentState));
        Restart();
        Start();
        Advance(3);
        Assert.Equal((1600, false), (Coins, TapControl.Object.ActiveInHierarchy));
    }

    [Fact]
    public void The_star_tells_the_level_once_more_and_what_it_brought()
    {
        Start();
        Mode.Economy.AddPlayerXP(6);
        Until(() => TapControl.CanBePressed);
        Tap(TapControl);
        Until(() => SceneObject.FindFirst<LevelUpPopUp>()!.GetInChildren<Button>() == null);
        Tap(SceneObject.FindFirst<PlayerProgressDisplay>()!.GetInChildren<Button>()!);
        var window = Opened<LevelUpWindowController>();
        var texts = new List<Label>();
        window.Object.GetComponentsWithChildren(texts, inactive: false);
        Assert.Equal(["Level 2", "2", "+600", "+1"], texts.Select(static text => text.Text).Take(4));
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_celebration_waits_under_a_window_or_a_journey_and_then_has_the_screen_for_itself(bool travels)
    {
        Start();
        Until(() => DiamondsShown == 1);
        var windows = UnitorGame.WindowMgr!;
        if (!travels) Assert.NotNull(windows.OpenWindowOnRoot(WindowID.NewUnitDiscovered));
        Mode.Economy.AddPlayerXP(5);
        if (travels)
        {
            Change(GameModes.Event);
            Change(GameModes.Main);
        }
        else
        {
            Advance(4);
            Assert.False(TapControl.Object.ActiveInHierarchy);
            windows.CloseWindow(WindowID.NewUnitDiscovered);
        }
        Until(() => TapControl.CanBePressed);
        Advance(1);
        Assert.Equal(0, DiamondsShown);
        Tap(TapControl);
        Advance(1);
        Assert.Equal(1, DiamondsShown);
    }

    [Fact]
    public void However_many_levels_and_new_units_come_nothing_piles_up()
    {
        Start();
        Mode.UnitBoxManager.Suspend();
        List<int> waiting = [];
        for (int round = 0; round < 12; round++)
        {
            Mode.Economy.AddPlayerXP(10, new(0, -200, 0));
            Currency.Instance!.AddCurrency(new(CurrencyID.Diamonds, 5));
            UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.NewUnitDiscovered);
            Advance(2);
            UnitorGame.WindowMgr.CloseWindow(WindowID.NewUnitDiscovered);
            Advance(4);
            while (Mode.Economy.LastPlayerLevelRewardedFor < Mode.Economy.GetPlayerLevel())
            {
                Until(() => TapControl.CanBePressed);
                Tap(TapControl);
                Advance(1);
            }
            Advance(5);
            waiting.Add(SceneObject.FindAll<SpawnPool>(inactive: true).Sum(pool => pool.Object.ChildCount));
        }
        Assert.Equal(waiting[7], waiting[^1]); // by then two places have come at once
    }
}
