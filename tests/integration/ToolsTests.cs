/*
 * Operates the developers' tools through their buttons and checks the effect on the game, then
 * checks that players do not get them. Whether the tools exist is decided by the constructor
 * argument of the base class, which is why there are two test classes. In the first one, Use does
 * the work: it opens the tools window if necessary, finds a row by name, lets ShowInList scroll to
 * it and taps a button. The steps of the long test build on each other, so their order matters.
 */
namespace Tests;

/// <summary>Tests the tools for developers of the game.</summary>
public class ToolsTests() : WholeGameTest(hasTools: true)
{
    /// <summary>
    /// Throws if no button or more than one has this name.
    /// </summary>
    static Button Find(string name) => SceneObject.FindAll<Button>().Single(button => button.Object.Name == name);

    /// <summary>
    /// Translates the role into the currency of the current game mode, so the same checks work in
    /// the main game and in an event.
    /// </summary>
    static double Money(GameModeCurrencyID role) => Currency.Instance!.GetCurrency(GameMode.GetGameModeCurrency(role));

    /// <summary>Presses a button in the window with the developers' tools.</summary>
    void Use(string row, string caption)
    {
        if (!UnitorGame.WindowMgr!.IsWindowOpened(ToolsWindow.Definition)) Tap(Find("Tools"));
        var window = Opened<WindowControllerExtended>();
        var rows = new List<Row>();
        window.Object.GetComponentsWithChildren(rows);
        // Rows of the same name that contain no button are passed over. An empty name finds the
        // first unnamed row with a button.
        var line = rows.Select(found => found.Object).First(sceneObject => sceneObject.Name == row && sceneObject.GetInChildren<Button>() != null);
        var buttons = new List<Button>();
        line.GetComponentsWithChildren(buttons);
        ShowInList(window.Object.GetInChildren<ScrollView>()!, line);
        // An empty caption stands for the first button of the row, for buttons whose name is not
        // fixed or not of interest.
        Tap(caption == "" ? buttons[0] : buttons.Single(button => button.Object.Name == caption));
    }

    void ShowInList(ScrollView list, SceneObject line)
    {
        // Tries the scroll positions from 1 downwards in steps of 0.2 and stops at the first one
        // that shows the whole line. The two frames let the list move before the areas are
        // measured.
        for (float fraction = 1; fraction >= 0; fraction -= 0.2f)
        {
            list.NormalisedPosition = new(0, fraction);
            Frame(2);
            var (visible, target) = (AreaOf(list.Object), AreaOf(line));
            if (target.Bottom >= visible.Bottom && target.Top <= visible.Top + 1) return;
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Buttons_of_the_developer_tools_change_currencies_and_board_slots_and_timers_and_game_modes_as_their_captions_say(bool isEvent)
    {
        Start();
        Discover(9); // a car level at which special offers are available
        if (isEvent) Change(Mine.Event.Value.GameModeDefinition);

        Use("Coins", "more");
        // The range leaves room for the coins that the player had before and for those earned
        // during the taps.
        Assert.InRange(Money(GameModeCurrencyID.Primary), 1e9, 1.1e9);
        Use("Coins", "+");
        Assert.InRange(Money(GameModeCurrencyID.Primary), 1.6e9, 2.6e9);
        Use("Coins", "all");
        Assert.Equal(double.MaxValue, Money(GameModeCurrencyID.Primary));
        Use("Diamonds", "+");
        Assert.Equal(143, Money(GameModeCurrencyID.Rare));
        Use("Town keys", "+");
        Assert.Equal(1, Money(GameModeCurrencyID.PrestigeKeys));
        Use("Experience", "all");
        Assert.Equal((2, 0), (Mode.Economy.GetPlayerLevel(), Mode.Economy.PlayerLevelXP));

        // With 5 places at first, "+" makes 6. The loop then presses "−" while the counter is 5
        // and 4, which is twice, and leaves 4.
        int slotCount = Slots.Count;
        Use("Places", "+");
        Assert.Equal(slotCount + 1, Slots.Count);
        while (slotCount-- >= 4) Use("Places", "−");
        Assert.Equal(4, Slots.Count);
        AssertConsistent();
        Use("Free box", "1 s sooner");
        Use("Crowds", "in the zoo");
        Assert.Null(SceneObject.FindFirst<DensityMapDebugPreview>());
        double diamonds = Money(GameModeCurrencyID.Rare);
        Use("Presents", "many");
        Assert.Equal(diamonds + 10, Money(GameModeCurrencyID.Rare));

        Use("Offer", "ends in 10 s");
        // The button starts an offer in the main game only; in an event there must be none. Eleven
        // seconds later the offer of ten seconds is over in both cases.
        Assert.Equal(isEvent, SpecialOffersManager.Instance!.ActiveOffer == null);
        Advance(11);
        Assert.Null(SpecialOffersManager.Instance!.ActiveOffer);

        TimerManager.Instance!.Tm.CreateTimer("A", 3700);
        Use("Timers", ">");
        var panel = SceneObject.FindFirst<TimerDebugPanel>()!.Get<TimerController>()!;
        Assert.Equal(("A", TimerState.Running), (panel.TimerID, panel.State));
        Use("", "+1 h");
        // Of the 3700 seconds, 100 remain after an hour is taken off, less the few that the taps
        // need. Taking off a whole day then goes past the end, and the timer must expire instead
        // of running on.
        Assert.InRange(panel.GetRemainingTimeInSeconds(), 90, 100);
        Use("", "+1 day");
        Advance(1);
        Assert.Equal(TimerState.Expired, panel.State);

        string? raised = null;
        UnitorGame.EventAggregator!.Register<EventTownKeysObtained>(e => raised = "keys");
        Use("Events", "keys");
        Assert.Equal("keys", raised);
        Assert.Contains("raised: EventTownKeysObtained", GameLog.LastLines[^1]);
        // Six presses are enough to reach the limit of 0.5, and the last one must report that
        // nothing higher is possible.
        for (int i = 0; i < 6; i++) Use("Town bonus", "faster, up to a half");
        Assert.Equal(0.5f, Mode.Economy.PrestigeSpeedUpgrade);
        Assert.Contains("as high as it gets", GameLog.LastLines[^1]);
        Use("Quests", "begin anew");
        Use("60 frames", "");
        Assert.Equal((30, 30), (Device.FrameRate, FrameRateSetter.GetDefaultSavedFPSValue()));
        Use("Language", "next");
        // The game has to survive the stall and the crash, since the following steps use the same
        // running game.
        Use("Trouble", "stall");
        Use("Trouble", "crash");
        Use("Trouble", "report");
        Frame(2);
        Assert.Equal([".png", ".txt"], Directory.GetFiles(Path.Combine(Folder, "reports")).Select(Path.GetExtension).Order());
        Use("Files", "show");
        Use("Mode", "to the event and back");
        // The switch leads to the other mode: a test that began in the event must arrive in the
        // main game and vice versa. CurrentIfReady is awaited too, because the next step needs a
        // mode that is completely loaded.
        Until(() => Mode.IsMainGameMode == isEvent && GameMode.CurrentIfReady != null);
        Use("Gallery", "enter");
        Until(() => UnitorGame.ScreenMgr!.CurrentScreenID == GalleryController.ID);
    }

    [Fact]
    public void The_first_tutorial_is_hidden_in_the_developers_gallery_and_does_not_block_the_back_key()
    {
        StartForTheFirstTime();
        Until(() => SceneObject.FindFirst<TutorialLayer>() != null);
        var tutorial = SceneObject.FindFirst<TutorialLayer>()!;
        Visit(GalleryController.ID);
        // The tutorial stays in the scene but is transparent and lets the pointer through.
        // Otherwise the tap on the gallery's button would not arrive.
        Assert.Equal((0, false), (tutorial.Group.Alpha, tutorial.Group.BlocksPointer));
        var gallery = SceneObject.FindFirst<GalleryController>()!;
        gallery.Show(WaysOfOpening.Exhibit);
        Frame();
        Tap(gallery.GetInChildren<OpenWindowButton>()!);
        Opened<WindowControllerExtended>();
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Assert.Equal(1, Run.Clock.Scale);
        Visit(ScreenIDs.MAIN_SCREEN);
        Assert.Equal((1, true), (tutorial.Group.Alpha, tutorial.Group.BlocksPointer));

        void Visit(string screen)
        {
            UnitorGame.ScreenMgr!.ChangeScreen(screen);
            // The change is complete only when no further screen is pending and the new screen has
            // the focus.
            Until(() => UnitorGame.ScreenMgr is { NextScreenName: null, ActiveSceneController.HasFocus: true });
            Frame(2);
        }
    }

    [Fact]
    public void Each_click_on_the_developer_tool_NextCar_unlocks_one_more_car_until_the_last_one()
    {
        Start();
        // Level 1 is known from the start, so the first click unlocks level 2.
        for (int level = 2; level <= Mode.Definition.GetMaxUnitLevel(); level++)
        {
            Advance(0.4); // without this pause, the click would be ignored as the second one of a double click
            Tap(Find("NextCar"));
            Assert.Equal(level, Mode.Economy.CurrentLastUnitLevelDiscovered);
        }
        string board = Describe();
        Tap(Find("NextCar"));
        Assert.Equal(board, Describe());
        AssertConsistent();

        static string Describe() => string.Join(' ', Slots.Select(slot => BoardTest.Describe(slot.Data.Content)));
    }

    [Fact]
    public void Holding_the_space_key_makes_the_game_five_times_as_fast_unless_the_game_is_paused()
    {
        Start();
        Assert.Equal(1, SpeedWith(held: false));
        Assert.Equal(5, SpeedWith(held: true));
        // The pause begins while the key is still held. Releasing the key must therefore leave the
        // speed at 0 and not set it back to 1.
        Run.Clock.Scale = 0; // pauses the game
        Assert.Equal(0, SpeedWith(held: false));
        Assert.Equal(0, SpeedWith(held: true));
        Assert.Equal(0, SpeedWith(held: false));

        float SpeedWith(bool held)
        {
            Keys.Feed(Key.Space, held);
            // The new state of the key takes effect in a frame, so the speed is read only after
            // two of them.
            Frame(2);
            return Run.Clock.Scale;
        }
    }
}

/// <summary>
/// Uses the base class without the argument that turns on the tools, so the space key must leave
/// the speed at 1.
/// </summary>
public class NoToolsTests : WholeGameTest
{
    [Fact]
    public void Players_do_not_get_the_developer_tools()
    {
        Start();
        Keys.Feed(Key.Space, isDown: true);
        Frame(2);
        Assert.Equal(1, Run.Clock.Scale);
        // Recognises the buttons of the tools by a PlatformObjectDisabler on the button or above
        // it.
        Assert.DoesNotContain(SceneObject.FindAll<Button>(), button => button.Object.GetComponentInParent<PlatformObjectDisabler>() != null);
    }
}
