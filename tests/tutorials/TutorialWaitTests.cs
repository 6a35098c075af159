/*
 * Registers callbacks on the wait objects of tutorials, makes the awaited things happen, and
 * checks when and how often the callbacks run. They write to the Log or note the time, and most
 * tests use no tutorial at all but call RegisterCallback and Cancel directly. A wait whose
 * condition already holds may call back during RegisterCallback itself, so whatever should precede
 * the wait has to be set up first. The remaining tests cover steps that do something before they
 * wait, such as paying a reward or scrolling a list.
 */
namespace Tests;

/// <summary>Tests the events for which a tutorial step can wait, including events that have already happened.</summary>
public class TutorialWaitTests : TutorialTest
{
    /// <param name="events">What happens to the window and to the tutorial step, in this order. An exclamation mark follows the event that
    /// ends the wait.</param>
    [Theory]
    [InlineData(WindowEventType.Opening, "wait open! opened close closed")]
    [InlineData(WindowEventType.Opening, "open wait! opened")]
    [InlineData(WindowEventType.Open, "wait other open opened! close closed")]
    [InlineData(WindowEventType.Open, "open wait opened!")]
    [InlineData(WindowEventType.Open, "open opened wait! close closed")]
    [InlineData(WindowEventType.Open, "wait cancel open opened")]
    [InlineData(WindowEventType.Closing, "open opened wait close! closed")]
    [InlineData(WindowEventType.Closing, "open opened close closed wait!")]
    [InlineData(WindowEventType.Closed, "open opened wait close closed!")]
    [InlineData(WindowEventType.AllClosed, "other open opened wait close closed")]
    [InlineData(WindowEventType.AllClosed, "open opened wait close closed! open")]
    public void A_tutorial_step_can_wait_until_a_window_opens_or_closes(WindowEventType awaited, string events)
    {
        Start();
        var windows = UnitorGame.WindowMgr!;
        var (definition, other) = (ClaimCurrencyWindow.Definition.Value, ShopWindow.Definition.Value);
        var wait = new WaitUntilWindow { WindowDefinition = definition, AwaitingEvent = awaited };
        // The query is lazy: each word is carried out, in order, only when string.Join reads the
        // result below. Reading it twice would repeat all the events.
        var actualEvents = events.Split(' ').Select(word => word.TrimEnd('!')).Select(word =>
        {
            // The growth of the log during one word becomes the number of exclamation marks. In
            // "open wait! opened" the callback runs during the registration, and a callback that
            // ran twice would give "!!" and fail the test.
            int calls = Log.Count;
            switch (word)
            {
                case "wait": wait.RegisterCallback(() => Log.Add("told")); break;
                case "cancel": wait.Cancel(); break;
                case "open": windows.OpenWindowOnRoot(definition); break;
                // The other window is left open, so in the row that begins with it closing the
                // awaited window does not mean that all are closed.
                case "other": windows.OpenWindowOnRoot(other); Advance(1); break;
                case "close": windows.CloseWindow(definition); break;
                // A second lets the window finish the movement that the previous word began.
                case "opened" or "closed": Advance(1); break;
            }
            return word + new string('!', Log.Count - calls);
        });
        Assert.Equal(events, string.Join(' ', actualEvents));
    }

    [Fact]
    public void A_tutorial_step_can_wait_until_a_view_is_shown_again()
    {
        var view = new ViewIdentifier();
        var wait = new TutorialWaitUntilShow { ViewIdentifier = view };
        // Nobody is registered yet, and this signal must not count later: the wait is for the next
        // time the view is shown.
        view.ShowSignal.Dispatch();
        wait.RegisterCallback(() => Log.Add("told"));
        wait.RegisterCallback(() => Log.Add("too"));
        Assert.Empty(Log);
        view.ShowSignal.Dispatch();
        // The second signal finds no callbacks left, since each registration is good for one call.
        // Both callbacks of the same wait are told, in the order of registration.
        view.ShowSignal.Dispatch();
        Assert.Equal("told too", TakeLog());
        wait.RegisterCallback(() => Log.Add("told"));
        wait.Cancel();
        view.ShowSignal.Dispatch();
        Assert.Empty(Log);
    }

    /// <summary>
    /// The test framework creates a new instance of the class for each row, so no row sees a wait
    /// that another has used. The two window waits differ in one option: with it the wait ends at
    /// once if no window is open, without it the wait needs a window to close.
    /// </summary>
    readonly Dictionary<string, ATutorialWaitUntil> Waits = new()
    {
        ["windows"] = new WaitForAllWindowsToClose { SkipIfNoWindowsOpened = true },
        ["next window"] = new WaitForAllWindowsToClose(),
        ["queue"] = new WaitUntilSequencerIsClear(),
        ["places"] = new WaitForSlotAnimationsToFinish(),
        ["level"] = new WaitUntilProfileLevel { RequiredLevel = 1 },
        ["higher level"] = new WaitUntilProfileLevel { RequiredLevel = 2 },
        ["unit"] = new WaitUntilUnitLevel { RequiredLevel = 3 },
        ["timer"] = new WaitUntilTimerExpires { TimerID = "tutorial" },
    };

    /// <param name="obstacle">What ends after two seconds: a window, a pop-up or a timer. For "unit", a unit is discovered after two
    /// seconds instead. Empty if nothing happens.</param>
    /// <param name="seconds">The seconds after which the tutorial step continues; null if it keeps waiting.</param>
    [Theory]
    [InlineData("windows", "", 0.0)]
    [InlineData("windows", "window", 2.3)]
    [InlineData("next window", "", null)]
    [InlineData("next window", "window", 2.3)]
    [InlineData("queue", "", 1.0)]
    [InlineData("queue", "pop-up", 2.0)]
    [InlineData("places", "", 0.0)]
    [InlineData("level", "", 0.0)]
    [InlineData("higher level", "", null)]
    [InlineData("unit", "", null)]
    [InlineData("unit", "unit", 2.0)]
    [InlineData("timer", "", 0.0)]
    [InlineData("timer", "timer", 2.0)]
    public void A_tutorial_step_can_wait_for_windows_and_pop_ups_and_player_levels_and_new_units_and_timers(string name, string obstacle, double? seconds)
    {
        Start();
        var popUp = new WaitingSequenceAction();
        if (obstacle == "window") UnitorGame.WindowMgr!.OpenWindowOnRoot(ClaimCurrencyWindow.Definition);
        if (obstacle == "pop-up") AGame.Service<ISequencer>()!.Append(popUp);
        if (obstacle == "timer") TimerManager.Instance!.Tm.CreateTimer("tutorial", 2);
        // The -1 means that the callback has not run, and a null in the row is compared with the
        // same value.
        double start = Run.Clock.Now, waited = -1;
        Waits[name].RegisterCallback(() => waited = Run.Clock.Now - start);
        Advance(2);
        // All obstacles end here, two seconds after the start, whether or not the row has created
        // them. The window rows expect 2.3 because the window still has to close.
        popUp.IsFinished = true;
        UnitorGame.WindowMgr!.CloseWindow(ClaimCurrencyWindow.Definition);
        if (obstacle == "unit") Mode.Economy.CurrentLastUnitLevelDiscovered = 3;
        Advance(1);
        // The tolerance is small enough to tell 2.0 from 2.3. An empty queue takes one second, but
        // a queue that clears after two seconds ends the wait at 2.0 and not at 3.0, so that
        // second runs from the registration.
        Assert.Equal(seconds ?? -1, waited, tolerance: 0.15);
        // Some rows are still waiting at this point, and their callbacks should not outlive the
        // test.
        Waits[name].Cancel();
    }

    [Fact]
    public void A_tutorial_step_that_waits_for_a_unit_level_ignores_other_game_modes()
    {
        Start();
        Mode.Economy.CurrentLastUnitLevelDiscovered = 1;
        new WaitUntilUnitLevel { RequiredLevel = 3 }.RegisterCallback(() => Log.Add("told"));
        Change(GameModes.Event);
        // Mode now stands for the event mode, so the required level is reached there and not in
        // the main mode where the wait began.
        Mode.Economy.CurrentLastUnitLevelDiscovered = 3;
        Advance(1);
        Assert.Empty(Log);
        Change(GameModes.Main);
        Mode.Economy.CurrentLastUnitLevelDiscovered = 3;
        Advance(1);
        Assert.Equal("told", TakeLog());
    }

    [Fact]
    public void A_tutorial_reward_is_paid_at_once_and_the_step_ends_when_the_reward_window_closes()
    {
        Start();
        double before = Coins;
        new GiveTutorialCurrencyReward { CurrencyReward = new(CurrencyID.Coins, 100) }.RegisterCallback(() => Log.Add("told"));
        // The coins and the window are both there before any frame has passed, although the
        // callback has not run yet.
        Assert.Equal((100, 1), (Coins - before, UnitorGame.WindowMgr!.OpenedWindows.Count));
        Advance(1);
        Assert.Empty(Log);
        UnitorGame.WindowMgr.CloseAllWindows();
        Advance(1);
        Assert.Equal("told", TakeLog());
    }

    [Fact]
    public void The_diamonds_of_a_tutorial_fly_above_the_window_that_shows_them()
    {
        Start();
        new GiveTutorialCurrencyReward { CurrencyReward = new(CurrencyID.Diamonds, 10) }.RegisterCallback(static () => { });
        Until(() => SceneObject.FindFirst<ParticleCurrencyFlyInController>() != null);
        // As a child of the top layer the effect is drawn over the open window.
        Assert.Same(UnitorGame.WindowMgr!.TopUI, SceneObject.FindFirst<ParticleCurrencyFlyInController>()!.Object.Parent);
    }

    [Fact]
    public void A_tutorial_step_can_scroll_a_list_until_a_row_is_visible()
    {
        Start();
        // The rows are 1000 high and the list shows 400 of them, so the first row is in view from
        // the start and the last one is not.
        var rows = new SceneObject("rows", Rect.Top(1000));
        SceneObject last = new("last", Rect.At(Anchor.Bottom, 0, 100, 100, 100)), first = new("first", Rect.At(Anchor.Top, 0, -20, 100, 100));
        rows.Add(last);
        rows.Add(first);
        var list = new SceneObject("list", Rect.Centre(300, 400)) { new ScrollView { Content = rows }, rows };
        Mode.MainCanvas.Object.Add(list);
        Frame();
        Scroll(first);
        // No time passes before this check: a row that is already visible ends the wait during the
        // registration.
        Assert.Equal("told", TakeLog());
        Scroll(last);
        Assert.Empty(Log);
        Advance(0.3);
        Assert.Equal("told", TakeLog());
        // The list stops with the last row 20 above its lower edge.
        Assert.Equal(AreaOf(list).Bottom + 20, AreaOf(last).Bottom, 1f);

        void Scroll(SceneObject row) =>
            new ScrollToEntry { Scroller = new Find(() => list), Entry = new Find(() => row) }.RegisterCallback(() => Log.Add("told"));
    }
}
