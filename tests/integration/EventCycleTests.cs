/*
 * Follows limited time events through their whole cycle: scheduling, opening, ending, summary,
 * reward and reset. OpenMine brings the game to the first open event, PlayMine creates progress in
 * it, and SkipToNextStep moves the clock to the next opening or end. The tests then disturb the
 * end of the event with open windows, a running video, a minimised game, a kill or a failing
 * screen. They read the schedule through State and Due, and often write events to the shared Log,
 * whose order TakeLog returns as one string.
 */
using System.Globalization;

namespace Tests;

/// <summary>Tests how events follow one another, and what happens when they end.</summary>
public class EventCycleTests : WholeGameTest
{
    /// <summary>
    /// Discovering this car schedules the first event; with one car less, nothing is scheduled.
    /// </summary>
    const int UnlockCar = 6;

    static EventManager Events => EventManager.Instance!;
    static EventDataSO Data => Events.Data;
    static MainScreenController Screen => SceneObject.FindFirst<MainScreenController>()!;

    /// <summary>The time at which the next event opens or the current event ends, rounded to seconds.</summary>
    static DateTime Due => new(
        (long)Math.Round(TimerManager.Instance!.Tm.GetRunningTimerInfo(EventManager.TimerID)!.ExpireTicks / 1e7) * TimeSpan.TicksPerSecond);

    /// <summary>
    /// Index 1 is the second event in ascending order. The first one is "gems".
    /// </summary>
    static string SecondEvent => Assets.All<EventDefinition>().OrderBy(definition => definition.Order).ElementAt(1).EventID;

    /// <summary>
    /// Lists the current, next and last event and the counter, with "-" for none. "- gems - 1"
    /// means that "gems" is scheduled but not yet open; "gems - gems 1" means that it is open.
    /// </summary>
    static string State => $"{Data.CurrentEventID ?? "-"} {Data.NextEventID ?? "-"} {Data.LastEventID ?? "-"} {Data.EventCounter}";

    /// <summary>
    /// Moves the clock to the time at which the next event opens or the current event ends, and closes the pop-ups that appear.
    /// </summary>
    void SkipToNextStep()
    {
        Time.Move(Events.GetSecondsRemaining());
        // The game needs to run for a moment to notice the new time, and one pop-up may follow
        // another, so a second passes before each attempt to close one.
        do Advance(1);
        while (TapInterruptionAway());
    }

    /// <summary>Starts the game in the main mode while the first event, the mine, is open.</summary>
    void OpenMine()
    {
        Start();
        Discover(UnlockCar);
        SkipToNextStep();
        Assert.Equal("gems - gems 1", State);
    }

    /// <summary>
    /// Enters the event in the mine and creates progress there: two units of the given level, money, earnings and a timer.
    /// </summary>
    void PlayMine(int level)
    {
        // The change must come first, because Mode, Slots and the economy below belong to the mode
        // that is active.
        Change(GameModes.Event);
        Mode.Economy.CurrentLastUnitLevelDiscovered = level;
        Mode.Economy.HighestLifetimeSlotsEarnings = 5000;
        // Two cars of the same highest level let a test check that the summary counts both.
        foreach (int index in (int[])[0, 1]) Mode.SlotContentManager.AddUnitToSlot(level, Slots[index]);
        Currency.Instance!.AddCurrency(new(CurrencyID.EventCoins, 5000), save: true);
        // A million seconds is more than eleven days and outlasts the event, so this timer can
        // only disappear because the end of the event removes it.
        TimerManager.Instance!.Tm.CreateTimer("gemsUpgrade", 1e6f);
        Frame();
    }

    [Fact]
    public void Limited_time_events_take_place_one_after_another_once_the_sixth_car_has_been_discovered()
    {
        Start();
        Discover(UnlockCar - 1);
        Assert.Equal("- - - 0", State);
        // The listeners are added before the sixth car is discovered, so the log contains the very
        // first announcement.
        Events.SignalCurrentEventChanged.AddListener(now => Log.Add($"now:{now?.EventID}"));
        Events.SignalNextEventChanged.AddListener(next => Log.Add($"next:{next?.EventID}"));
        Discover(UnlockCar);
        Assert.Equal("- gems - 1", State);
        // The game clock starts at 12:00, and the event opens 7 hours and 12 minutes, or 0.3 days,
        // later.
        Assert.Equal(new(2031, 5, 4, 19, 12, 0), Due);
        Assert.Equal("next:gems", TakeLog());
        SkipToNextStep();
        Assert.Equal("gems - gems 1", State);
        // The event ends on the full hour, so it lasts 12 minutes less than three days.
        Assert.Equal(new(2031, 5, 7, 19, 0, 0), Due);
        Assert.Equal("now:gems next:", TakeLog());
        SkipToNextStep();
        // Ending one event schedules the next at once: "gems" moves to the place of the last event
        // and the counter rises to 2.
        Assert.Equal($"- {SecondEvent} gems 2", State);
        Assert.InRange((Due - new DateTime(2031, 5, 7, 19, 0, 0)).TotalDays, 0.5, 2);
        Assert.Equal($"now: next:{SecondEvent}", TakeLog());
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows); // no summary, because the player has not visited the event
        Restart();
        Start();
        Assert.Equal($"- {SecondEvent} gems 2", State);
    }

    /// <summary>
    /// The delay is measured from the beginning of the current hour. If it would already be over, it is measured from now instead.
    /// </summary>
    [Theory]
    [InlineData("14:20", 3, "07 14:00")]
    [InlineData("14:50", 0.3, "04 21:12")]
    [InlineData("14:50", 0.5 / 24, "04 15:20")]
    public void The_delay_before_the_first_limited_time_event_is_measured_from_the_beginning_of_the_current_hour(string now, double days, string due)
    {
        // The invariant culture writes 0.3 with a point, as JSON requires. Of the three closing
        // braces, two end the inserted value and one belongs to the JSON.
        WriteRemoteValues($$"""{"event_unlock_delay_days": {{days.ToString(CultureInfo.InvariantCulture)}}}""");
        // The clock starts at 12:00, so "14:20" moves it by 8400 seconds.
        Time.Move((TimeSpan.Parse(now, CultureInfo.InvariantCulture) - TimeSpan.FromHours(12)).TotalSeconds);
        Start();
        Discover(UnlockCar);
        // At 14:50, a delay of 0.3 days counts from 14:00 and ends at 21:12. A delay of 30 minutes
        // would have ended at 14:30, which is over, so it counts from 14:50 and ends at 15:20.
        Assert.Equal(due, Due.ToString("dd HH:mm", CultureInfo.InvariantCulture));
    }

    /// <param name="priorityOrder">The order of events that were scheduled equally often. Events that are missing here come last, in the
    /// order b, a, c.</param>
    [Theory]
    [InlineData("", "", "b")]
    [InlineData("", "b", "a")]
    [InlineData("", "a b c", "b")]
    [InlineData("a b c", "a a b c", "b")]
    [InlineData("c", "", "c")]
    [InlineData("c", "c", "b")]
    [InlineData("c gone", "a b c", "c")]
    public void The_limited_time_event_that_was_scheduled_least_often_is_scheduled_next(string priorityOrder, string earlierEvents, string next)
    {
        // Without this option, an empty text would become a list with one empty name instead of an
        // empty list.
        string[] priority = priorityOrder.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        WriteRemoteValues($"{{\"event_priority_order\": {System.Text.Json.JsonSerializer.Serialize(priority)}}}");
        Start();
        // Adds an event manager with three events of its own, which must happen before the history
        // is written below. Without a priority, their Order values give the sequence b, a, c.
        Scenes.Active.Add(new SceneObject("events")
        {
            new EventManager { Definitions = new() { MainGameMode = GameModes.Main, Definitions = [Event("a", 2), Event("b", 1), Event("c", 3)] } },
        });
        // The history "a a b c" counts a twice and b and c once, so the priority decides between b
        // and c and selects b. A name without a definition, such as "gone", is never selected.
        foreach (string id in earlierEvents.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Data.IncrementNumTimesEventChosen(id);
        Frame(2);
        Discover(UnlockCar);
        Assert.Equal(next, Data.NextEventID);

        static EventDefinition Event(string id, int order) => new() { EventID = id, Order = order, GameModeDefinition = GameModes.Event, Skin = Mine.GemsLook };
    }

    [Fact]
    public void A_player_who_is_in_an_event_when_it_ends_returns_to_the_main_mode_and_gets_a_reward()
    {
        OpenMine();
        PlayMine(level: 4);
        Advance(1);
        // This window delays the return to the main mode, so that the test can look at the time
        // between the end of the event and the return.
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile);
        double before = Diamonds;
        Time.Move(Events.GetSecondsRemaining());
        SceneObject.FindFirst<EventPopUpNotificationScheduler>()!.ShowTimeRemainingNotification(); // shows nothing, because no time remains
        Advance(8);
        Assert.False(Mode.IsMainGameMode);
        // Nobody closes the profile window, so an open window can delay the return but not prevent
        // it.
        Until(() => Mode.IsMainGameMode);
        Until(() => SceneObject.FindFirst<EventOverWindowController>() != null);
        Opened<EventOverWindowController>();
        var summary = Data.Summary!;
        Assert.Equal((4, 2, 1), (summary.MaxCarLevel, summary.MaxCarLevelCount, summary.ProfileLevel));
        // The summary only announces the reward; the 30 diamonds are paid when the window is
        // closed.
        Assert.Equal(before, Diamonds);
        UnitorGame.EventAggregator!.Register<EventLiveOpsFinished>(e => Log.Add($"{e.GameModeName} {e.UnitLevelReached} {e.GemsGained}"));
        Press(Key.Escape);
        Press(Key.Escape); // a second press must not pay the reward again
        Until(() => UnitorGame.WindowMgr.OpenedWindows.Count == 0);
        Assert.Equal(before + 30, Diamonds);
        Assert.Equal("gems 4 30", TakeLog());

        Assert.Null(TimerManager.Instance!.Tm.GetTimerInfo("gemsUpgrade"));
        do Advance(1);
        while (TapInterruptionAway());
        SkipToNextStep();
        Change(GameModes.Event);
        // The next event uses the same currency, so the 5000 added earlier must be gone and only
        // the 1000 to start with remain.
        Assert.Equal(1000, Currency.Instance!.GetCurrency(CurrencyID.EventCoins));
        Assert.DoesNotContain(Slots, slot => slot.IsOccupied);
        Assert.Equal((1, 1), (Mode.Economy.CurrentLastUnitLevelDiscovered, Mode.Economy.LifetimeLastUnitLevelDiscovered));
        Assert.Equal(72_000, Mode.EarningArea.ComputeEarningsAfterTimeSkip(60).Currency.Value); // a time skip brings money even on an empty board
    }

    /// <summary>If these earnings were offered, the player could pay to multiply money that is deleted when the event ends.</summary>
    /// <param name="seconds">The time from the end of the event to the player's return. Negative if the event is still open then.</param>
    [Theory]
    [InlineData(3600, "island:OfflineEarnings island:EventOver")]
    [InlineData(-5, "island:OfflineEarnings island:EventOver")]
    [InlineData(-62, "mine:OfflineEarnings island:OfflineEarnings island:EventOver")]
    public void Offline_earnings_of_an_event_are_not_offered_when_the_event_is_over_or_in_its_last_minute(double seconds, string windows)
    {
        OpenMine();
        // SendOut works on the active mode. The first call lets a car earn on the island and the
        // second one in the mine, so both modes have offline earnings.
        SendOut();
        PlayMine(level: 4);
        SendOut();
        UnitorGame.WindowMgr!.OnWindowEventSignal.AddListener((kind, window) =>
        {
            if (kind == WindowEventType.Opening) Log.Add($"{(Mode.IsMainGameMode ? "island" : "mine")}:{window!.WindowDefinition.ID}");
        });
        // With -5 the player returns five seconds before the end, within the last minute, and the
        // mine offers nothing. With -62 there is just over a minute left, so the mine still makes
        // its offer.
        MinimiseFor(TimeSpan.FromSeconds(Events.GetSecondsRemaining() + seconds));
        // Waits until the event is over and seven seconds more: 7 seconds for 3600, 12 for -5 and
        // 69 for -62.
        Advance(7 - Math.Min(seconds, 0));
        Until(() => Mode.IsMainGameMode && !MainScreenController.IsCovered);
        Opened<OfflineEarningsWindowController>();
        Advance(1);
        Press(Key.Escape);
        Opened<EventOverWindowController>();
        Assert.Equal(windows, TakeLog());
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr.OpenedWindows.Count == 0);

        static void SendOut() => Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 4, IsEarning = true }, Slots[2]);
    }

    /// <summary>
    /// Each window is opened before the event ends, and again afterwards, while another window delays the return to the main mode.
    /// </summary>
    [Theory]
    [InlineData(WindowID.Shop)]
    [InlineData(WindowID.Upgrades)]
    [InlineData(WindowID.SpeedUp)]
    [InlineData(WindowID.LuckyWheel)]
    [InlineData("TimePotions")]
    public void Windows_that_sell_something_close_by_themselves_if_the_player_is_in_an_event_that_is_over(string id)
    {
        OpenMine();
        PlayMine(level: 4);
        var windows = UnitorGame.WindowMgr!;
        // The profile window sells nothing, so it stays open and holds back the return to the main
        // mode while the other windows are tested.
        windows.OpenWindowOnRoot(WindowID.PlayerProfile);
        Open();
        Time.Move(Events.GetSecondsRemaining());
        Advance(1);
        Assert.IsType<PlayerProfileWindowController>(Assert.Single(windows.OpenedWindows).WindowController);
        Open();
        Advance(1);
        Assert.Single(windows.OpenedWindows);
        // The mode has not changed yet, so it was the end of the event and not the change of mode
        // that closed the windows.
        Assert.False(Mode.IsMainGameMode);

        void Open()
        {
            if (id == WindowID.Shop) UnitorGame.WindowExt!.ShowShop(new ShopContext(Mode));
            else if (id == WindowID.SpeedUp) Mode.EarningArea.OpenSpeedUpWindow();
            else windows.OpenWindowOnRoot(id);
            // The profile window is open as well, so the window in focus must also have the
            // expected ID.
            Until(() => windows.WindowDetailInFocus is { State: WindowState.Opened } window && window.WindowDefinition.ID == id);
        }
    }

    [Fact]
    public void The_lucky_wheel_finishes_its_spin_before_it_is_closed_at_the_end_of_an_event()
    {
        OpenMine();
        PlayMine(level: 4);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.LuckyWheel);
        var wheel = Opened<LuckyWheelWindowController>();
        Advance(1);
        Tap(wheel.BuySpin.PurchaseButton);
        Time.Move(Events.GetSecondsRemaining());
        // The event ends right after the spin has begun. The wheel must still be open after the
        // full duration of the spin and may close only then.
        Advance(wheel.WheelSpinningDuration);
        Assert.Equal(WindowState.Opened, wheel.State);
        Until(() => UnitorGame.WindowMgr.OpenedWindows.Count == 0);
        Assert.False(Mode.IsMainGameMode);
    }

    [Fact]
    public void A_rewarded_video_that_is_still_running_when_a_limited_time_event_ends_pays_its_reward()
    {
        WriteRemoteValues("""{"shop_free_gems": {"Multiplier": 2}}""");
        WriteServiceSettings("""{"videoSeconds": 20}""");
        OpenMine();
        PlayMine(level: 4);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.IAPShop);
        Opened<IAPShopWindowController>();
        double before = Diamonds;
        Tap(SceneObject.FindFirst<ShopFreeGems>()!.ClaimButton);
        var video = Opened<MultiplyRewardWindowController>().VideoButton;
        // Five seconds of the event are left and the video takes 20, so the event ends while the
        // video is running.
        Time.Move(Events.GetSecondsRemaining() - 5);
        Watch(video.Button, Outcome.Done);
        Opened<EventOverWindowController>();
        Assert.Equal(before + 6, Diamonds);
    }

    [Fact]
    public void A_running_limited_time_event_stays_open_if_the_save_file_with_the_timers_is_lost()
    {
        OpenMine();
        Restart();
        // The file is deleted between Restart and Start, so the new session has to manage without
        // the stored timers.
        foreach (string file in Directory.GetFiles(Folder, "casy.dat", SearchOption.AllDirectories)) File.Delete(file);
        Start();
        Advance(1);
        Assert.Equal("gems - gems 1", State);
        // The event gets a new timer of between two and three days instead of ending at once or
        // staying open for ever.
        Assert.InRange(Events.GetSecondsRemaining(), 2 * 86400, 3 * 86400);
    }

    /// <summary>Another window delays the offer of offline earnings until the event is over.</summary>
    [Fact]
    public void Offline_earnings_are_paid_without_their_window_if_the_event_ends_before_that_window_opens()
    {
        OpenMine();
        PlayMine(level: 4);
        Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 4, IsEarning = true }, Slots[2]);
        var other = UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile);
        // With 62 seconds left the earnings could still be offered, but the profile window holds
        // the offer back. The next 64 seconds then carry the game past the end of the event.
        MinimiseFor(TimeSpan.FromSeconds(Events.GetSecondsRemaining() - 62));
        Advance(64);
        // The event has ended, but its end is not yet fully processed, because the profile window
        // is still open.
        Assert.NotNull(Data.FinishedEventID);
        double before = Currency.Instance!.GetCurrency(CurrencyID.EventCoins);
        UnitorGame.WindowMgr.CloseWindow(other);
        // The check runs at every poll until the main screen is being replaced, so even a window
        // that opens only briefly would be noticed.
        Until(() =>
        {
            Assert.Null(SceneObject.FindFirst<OfflineEarningsWindowController>());
            return !Screen.Ready;
        });
        Assert.True(Currency.Instance.GetCurrency(CurrencyID.EventCoins) > before);
    }

    /// <summary>The game is minimised during the change to the event, and restored after the event has ended.</summary>
    [Fact]
    public void Offline_earnings_are_paid_in_coins_if_the_game_is_minimised_while_it_enters_an_event_that_then_ends()
    {
        OpenMine();
        Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 4, IsEarning = true }, Slots[2]);
        double before = Coins;
        MainScreenController.ChangeMode(GameModes.Event);
        // After 0.2 seconds the change to the event has begun but is not complete, and this is the
        // moment at which the game is minimised.
        Advance(0.2);
        MinimiseFor(TimeSpan.FromSeconds(Events.GetSecondsRemaining() + 3600));
        // No window is closed here, so the coins must arrive without any action by the player.
        Until(() => Coins > before + 100_000);
    }

    /// <summary>An open window delays the change to the event until the event has ended.</summary>
    [Theory, InlineData(0), InlineData(0.3), InlineData(3), InlineData(12)]
    public void A_player_who_enters_an_event_as_it_ends_returns_to_the_main_mode(double seconds)
    {
        OpenMine();
        PlayMine(level: 4);
        // The progress stays in the event while the player goes back, so there is something to sum
        // up when the event ends.
        Change(GameModes.Main);
        var window = UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile);
        Advance(1);
        MainScreenController.ChangeMode(GameModes.Event);
        Time.Move(Events.GetSecondsRemaining());
        // The different delays close the window at different moments after the end, so that the
        // requested change to the event meets different stages of the return.
        Advance(seconds);
        UnitorGame.WindowMgr.CloseWindow(window);
        Advance(30);
        Opened<EventOverWindowController>();
        Assert.True(Mode.IsMainGameMode);
    }

    [Theory, InlineData(0), InlineData(30)]
    public void The_reward_of_an_event_is_paid_once_even_if_the_game_is_closed_right_after_the_summary_of_the_event(int frames)
    {
        OpenMine();
        PlayMine(level: 4);
        Time.Move(Events.GetSecondsRemaining());
        Opened<EventOverWindowController>();
        double before = Diamonds;
        Press(Key.Escape);
        // With 0 frames the game is closed immediately after the key press, and with 30 frames a
        // little later. The reward must neither be lost nor be paid again at the next start.
        for (int i = 0; i < frames; i++) Frame();
        Restart();
        Start();
        Advance(2);
        Assert.Equal((before + 30, false), (Diamonds, Data.IsRewardDue));
    }

    [Fact]
    public void Leaving_an_event_as_it_ends_changes_to_the_main_mode_only_once()
    {
        OpenMine();
        PlayMine(level: 4);
        // Each change of mode adds a name, so a second change would make the log read "Main Main".
        GameMode.OnGameModeStartChanging.AddListener(next => Log.Add(next.Name));
        // One second is left when the player leaves, so the event ends while the change is under
        // way.
        Time.Move(Events.GetSecondsRemaining() - 1);
        MainScreenController.ChangeMode(GameModes.Main);
        Opened<EventOverWindowController>();
        Advance(5);
        Assert.Equal("Main", TakeLog());
    }

    [Fact]
    public void The_player_stays_in_an_event_that_is_over_if_the_main_mode_cannot_be_built()
    {
        OpenMine();
        PlayMine(level: 4);
        var skin = GameModes.Main.Value.GameModeSkin;
        var buttons = skin.MainButtonsTemplate;
        // The template throws as soon as the buttons of the main mode are created, which makes
        // building this mode fail.
        skin.MainButtonsTemplate = new Template<Component>(() => throw new InvalidOperationException("no buttons"));
        Time.Move(Events.GetSecondsRemaining());
        // Waiting first for a screen that is not ready and then for a ready one ensures that the
        // attempt has been made and has ended, and that the event screen is usable again.
        Until(() => !Screen.Ready);
        Until(() => Screen.Ready);
        ExpectFault("no buttons");
        Assert.False(Mode.IsMainGameMode);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile);
        // The window stays open for 15 seconds and then closes on Escape, so the player can go on
        // using the event screen after the failure.
        Advance(15);
        Opened<PlayerProfileWindowController>();
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr.OpenedWindows.Count == 0);

        // The buttons must be restored before the change below, which would otherwise fail in the
        // same way.
        skin.MainButtonsTemplate = buttons;
        Change(GameModes.Main);
        Opened<EventOverWindowController>();
    }

    [Fact]
    public void Offline_earnings_are_offered_before_the_banner_of_a_new_event_appears()
    {
        Start();
        Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 4, IsEarning = true }, Slots[2]);
        Discover(UnlockCar);
        Advance(60);
        // The player returns one minute after the event has opened, so the offer of earnings and
        // the banner are due at the same time.
        MinimiseFor(TimeSpan.FromSeconds(Events.GetSecondsRemaining() + 60));
        Opened<OfflineEarningsWindowController>();
        Assert.False(FeatureUnlockAnim.Instance!.Content.Active);
        Press(Key.Escape);
        // The banner does not appear directly after the window is closed: it is still hidden 40
        // seconds later and comes only after that.
        Advance(40);
        Assert.False(FeatureUnlockAnim.Instance.Content.Active);
        Until(() => FeatureUnlockAnim.Instance.Content.Active);
    }

    [Fact]
    public void Banners_announce_only_the_first_and_the_latest_limited_time_event_if_the_open_game_got_no_input_for_weeks()
    {
        Start();
        Discover(UnlockCar);
        var banner = FeatureUnlockAnim.Instance!;
        // An event takes two steps, one to open and one to end. Six steps therefore complete three
        // events and leave the fourth one scheduled.
        for (int i = 0; i < 6; i++)
        {
            Mode.SlotContentManager.ClearAllSlots(); // so that no window with offline earnings opens
            Time.Move(Events.GetSecondsRemaining());
            Advance(60); // the first banner stays open, because the player does not tap on it
        }
        Assert.True(banner.Content.Active);
        // The first banner is still on the screen, so its title is the name of the first event.
        // The latest event is the open one or, if none is open, the scheduled one.
        string first = banner.Title.Term, last = (Events.CurrentEvent ?? Events.NextEvent)!.ButtonSkin.NameTerm;
        for (int i = 0; i < 200; i++, Advance(1))
        {
            // A banner stays visible for several rounds, so its title is logged only if it differs
            // from the last entry.
            if (banner.Content.Active && banner.Title.Term != Log.LastOrDefault()) Log.Add(banner.Title.Term);
            TapInterruptionAway();
        }
        Assert.Equal($"{first} {last}", TakeLog());
    }

    /// <summary>The event "gone" does not exist in this version of the game, which therefore ends it without a reward.</summary>
    [Theory, InlineData("gems", 30), InlineData("gone", 0)]
    public void A_limited_time_event_pays_its_reward_and_is_reset_only_once_even_if_the_game_is_killed_while_the_event_ends(string id, int reward)
    {
        OpenMine();
        PlayMine(level: 4);
        Change(GameModes.Main);
        // Replacing the ID makes the saved game contain an event with this name as the open one;
        // "gone" has no definition.
        Data.CurrentEventID = id;
        Frame();
        double before = Diamonds;
        Run.ShutDown();
        // Four days are longer than the event, so it is over at each of the following starts.
        Time.Move(4 * 86400);
        string saves = Folder + "-before";
        // Each round starts from this copy, so that nothing from the previous round influences the
        // next one.
        Copy(Folder, saves);
        int last = 0;
        // Kills the game after 0 frames, then 1, 2 and so on, until the end of the event is
        // complete before the kill. If it is incomplete after 4 frames but complete after 5, last
        // stays 4 and the loop stops, because 6 is greater than 5.
        for (int frames = 0; frames <= last + 1; frames++)
        {
            // The folder must be removed first, because File.Copy throws an exception if the
            // target file exists.
            Directory.Delete(Folder, recursive: true);
            Copy(saves, Folder);
            Restart(killed: true);
            StartForTheFirstTime();
            UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile); // the end of the event waits until this window is closed
            for (int i = 0; i < frames; i++)
            {
                Frame();
                // The windows are closed after the first frame, which allows the end of the event
                // to proceed from then on.
                UnitorGame.WindowMgr.CloseAllWindows();
            }
            // The single | binds more loosely than != but more tightly than &&. The end is
            // complete if no event is open or finished and, in addition, either no reward is due
            // or the summary window exists.
            bool isOver = Data.FinishedEventID == null && Data.CurrentEventID == null
                && !Data.IsRewardDue | SceneObject.FindFirst<EventOverWindowController>() != null;
            if (!isOver) last = frames;
            Restart(killed: true);
            Start();
            // The second start has to complete whatever the killed session left undone.
            Until(() => Data.FinishedEventID == null && Data.CurrentEventID == null);
            if (reward > 0)
            {
                Opened<EventOverWindowController>();
                Press(Key.Escape);
            }
            Advance(2);
            // The reward must have been paid exactly once, no matter at which frame the game was
            // killed.
            Assert.Equal((before + reward, false), (Diamonds, Data.IsRewardDue));
            Assert.Equal($"- {SecondEvent} gems 2", State);
            Assert.Equal(1000, Currency.Instance!.GetCurrency(CurrencyID.EventCoins));
            if (reward > 0) Assert.Equal(1, GameModeSaveData.GetSaveData(id).Economy.CurrentLastUnitLevelDiscovered);
        }
        Directory.Delete(saves, recursive: true);
        // At least one kill must have come after a frame had run and before the end was complete;
        // otherwise the test would have examined no interruption.
        Assert.True(last > 0);

        static void Copy(string from, string to)
        {
            foreach (string file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
            {
                // The relative path preserves the subfolders of the save. They have to be created
                // before copying, because File.Copy does not create them.
                string target = Path.Combine(to, Path.GetRelativePath(from, file));
                Directory.CreateDirectory(Path.GetDirectoryName(target)!);
                File.Copy(file, target);
            }
        }
    }
}
