/*
 * Runs the whole game against a toy message bus and checks which reminders it plans, shows and
 * hands to the system's scheduler. Reminders are observed at two places: Planned reads the ones
 * that wait inside the running game, and Scheduled works out the net effect of the commands
 * recorded in _commands. A typical test sets the "reminders" preference, calls StartOnDesktop, and
 * then calls Minimise, which makes the game plan its reminders; stepping normal frames afterwards
 * cancels them. Run.ShutDown is the step after which the scheduler's commands are checked.
 * Connecting the desktop has to come before the start, and again after each Restart.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Tests;

/// <summary>Tests the reminders that the desktop shows to a player who is away.</summary>
public sealed class ReminderTests : WholeGameTest, IDisposable
{
    /// <summary>
    /// One toy desktop serves a test case from beginning to end, also across a Restart. xUnit
    /// creates a new instance of the class for each case, so notifications from one case do not
    /// show up in another.
    /// </summary>
    readonly ToyDesktop _desktop = new();

    /// <summary>The commands that the game has sent to the system's scheduler.</summary>
    readonly List<string> _commands = [];

    /// <summary>
    /// The test runner disposes through the interface, so it gets this method. The inner call
    /// without a receiver finds the inherited Dispose, because an explicit implementation cannot be
    /// called by its simple name; therefore it does not call itself.
    /// </summary>
    void IDisposable.Dispose()
    {
        _desktop.Dispose();
        Dispose();
    }

    /// <summary>
    /// Asks for the service at each use, so that no test holds on to a manager from before a
    /// Restart.
    /// </summary>
    static NotificationsManager Manager => AGame.Service<NotificationsManager>()!;

    /// <summary>The names of the waiting reminders, each with the minutes until it is shown.</summary>
    static string[] Planned =>
    [
        .. from reminder in Reminders.Waiting.Values
           let minutes = (reminder.At - Run.Clock.UtcNow).TotalMinutes
           select $"{Manager.GetNotificationPresetByID(reminder.Id)!.Name} {Math.Round(minutes)}" into text
           orderby text
           select text,
    ];

    /// <summary>
    /// The titles of the reminders in the system's scheduler, according to <see cref="_commands"/>. They must also be in the file from which
    /// the program reads the texts.
    /// </summary>
    string[] Scheduled
    {
        // Replays the recorded commands in order: a command that starts a timer adds an entry, and
        // any other command removes the timers that it names. What is left is what the scheduler
        // would still show.
        get
        {
            // Maps the name of the timer's unit to the ID of the reminder. Add throws if a unit is
            // started twice without being stopped in between, so that mistake fails the test too.
            var timers = new Dictionary<string, int>();
            foreach (string command in _commands)
            {
                // For example, a command with "--unit=unitor-reminder-9-1" that ends in "--remind
                // 9" adds the entry "unitor-reminder-9-1.timer" with the value 9. The suffix is
                // needed because the commands that stop timers name them with it. Other words of
                // such a command, like "--user", match no key and have no effect.
                if (Regex.Match(command, @"--unit=(\S+) .* --remind (\d+)$") is { Success: true, Groups: var groups })
                    timers.Add(groups[1].Value + ".timer", int.Parse(groups[2].ValueSpan, CultureInfo.InvariantCulture));
                else foreach (string timer in command.Split(' ')) timers.Remove(timer);
            }
            // Sorting by title makes the result independent of the order in which the timers were
            // started.
            return [.. timers.Values.Select(id => ReminderTimers.Find(id, Folder)!.Title).Order()];
        }
    }

    /// <summary>
    /// The address of the bus must be set before the game starts.
    /// </summary>
    void StartOnDesktop()
    {
        ConnectDesktop();
        Start();
    }

    /// <summary>
    /// Adds one more handler at each call, so call it once per start of the game. With two handlers
    /// on the same event each command would be recorded twice, and Scheduled would throw on the
    /// repeated unit name.
    /// </summary>
    void ConnectDesktop()
    {
        DesktopBus.Address = _desktop.Address;
        ReminderTimers.CommandSent += command => _commands.Add(string.Join(" ", command));
    }

    /// <summary>Waits for the first event, and discovers the second unit there.</summary>
    void PlayEvent()
    {
        Discover(6);
        // While no event is running, the remaining seconds count down to the start of the next
        // one, so this jump lands on its beginning.
        Time.Move(EventManager.Instance!.GetSecondsRemaining());
        Until(() => EventManager.Instance!.CurrentEvent != null);
        Change(GameModes.Event);
        Mode.Economy.CurrentLastUnitLevelDiscovered = 2;
    }

    /// <summary>
    /// Presses the same button as a player would. It is a toggle: it switches reminders on if they
    /// were off, and off if they were on. The profile stays open afterwards.
    /// </summary>
    void SwitchReminders()
    {
        UnitorGame.WindowExt!.OpenOnTop(WindowID.PlayerProfile);
        Opened<PlayerProfileWindowController>();
        Tap(SceneObject.FindAll<Button>().Single(button => button.Object.Name == "Reminders"));
    }

    /// <summary>Waits in real time, because the answers of the desktop's message bus arrive on other threads.</summary>
    static void Await(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(condition, TimeSpan.FromSeconds(10)));

    /// <summary>
    /// Lets time pass for the minimised game. The first call pauses the game, which schedules the reminders. Further calls show the
    /// reminders that are due.
    /// </summary>
    void Minimise(double seconds)
    {
        // The clock moves first, so that the step already sees the later time. However long the
        // time is, it is a single step of the game.
        Time.Move(seconds);
        Run.Step((float)seconds, minimised: true);
    }

    [Fact]
    public void Reminders_can_be_switched_on_and_off_in_the_players_profile()
    {
        StartOnDesktop();
        Await(() => Reminders.IsAvailable);
        Advance(5);
        // With reminders switched off, even a pause of three hours must leave nothing waiting.
        // This is the state to compare with after the switch.
        Minimise(3 * 3600);
        Assert.Empty(Reminders.Waiting);
        SwitchReminders();
        Advance(3);
        // Switching on shows a notification at once as a confirmation. It comes through the bus,
        // hence the wait in real time.
        Await(() => _desktop.Shown.Length == 1);
        Assert.Equal("1 Reminders are on: They come while the game is closed.", _desktop.Shown[0]);
        // The profile is still open, so a second press of the button switches the reminders off
        // again.
        Tap(SceneObject.FindAll<Button>().Single(button => button.Object.Name == "Reminders"));
        // The first call would plan reminders and the second, eight hours later, would show those
        // that are due. The confirmation must therefore remain the single notification.
        Minimise(1);
        Minimise(8 * 3600);
        Assert.Empty(Reminders.Waiting);
        Assert.Single(_desktop.Shown);
    }

    /// <summary>The button for help is centred, because it is alone in its row.</summary>
    [Fact]
    public void The_profile_has_no_button_for_reminders_if_the_desktop_cannot_show_reminders()
    {
        // Start is called without ConnectDesktop, so the game has no desktop that could show
        // reminders.
        Start();
        UnitorGame.WindowExt!.OpenOnTop(WindowID.PlayerProfile);
        Opened<PlayerProfileWindowController>();
        Assert.DoesNotContain(SceneObject.FindAll<Button>(), button => button.Object.Name == "Reminders");
        Assert.Equal(0, SceneObject.FindAll<Button>().Single(button => button.Object.Name == "HowToPlay").Object.ToWorld(default).X, 1f);
    }

    /// <summary>
    /// Offline earnings with a limit of 7200 seconds are full after 120 minutes, so "FullUp 120" is
    /// expected there in place of "Earnings 480".
    /// </summary>
    [Theory]
    [InlineData("{}", "Earnings 480")]
    [InlineData("""{"offline_earnings_settings": {"limitSeconds": 7200}}""", "FullUp 120")]
    public void Each_desktop_reminder_is_planned_unless_a_more_important_reminder_is_due_at_nearly_the_same_time(string values, string earningsReminder)
    {
        // The preference and the remote values are written before the start, so that the game
        // finds them when it loads.
        Preferences.Set("reminders", 1);
        WriteRemoteValues(values);
        StartOnDesktop();
        Advance(2);
        AssertPlanned("RoomOnTheRoad 30", "NextCar 1440");
        // The reminder about earnings depends on a unit that earns; without one, just the other
        // two were planned above.
        Mode.SlotContentManager.AddUnitToSlot(1, Slots[0]);
        ((SlotUnitController)Slots[0].Content!).IsEarning = true;
        AssertPlanned(earningsReminder, "RoomOnTheRoad 30", "NextCar 1440");
        var timers = TimerManager.Instance!.Tm;
        // Timers count seconds and Planned shows minutes: 5 * 3600 seconds become 300, and the 4.5
        // * 3600 seconds below become 270, which is only 30 minutes away.
        timers.CreateTimer("promoCodeChest", 5 * 3600);
        AssertPlanned("LockedBox 300", earningsReminder, "RoomOnTheRoad 30", "NextCar 1440");
        timers.CreateTimer("shop_free_gems", 4.5f * 3600); // the more important reminder about free diamonds replaces the one about the locked box
        AssertPlanned("FreeDiamonds 270", earningsReminder, "RoomOnTheRoad 30", "NextCar 1440");
    }

    [Fact]
    public void Desktop_reminders_are_planned_for_free_lucky_wheel_spins_and_new_or_completed_quests_and_the_next_event()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        // Null means that no two of the game's own presets share an ID.
        Assert.Null(Manager.CheckIdDuplicity());
        Discover(9);
        Until(() => EventManager.Instance!.NextEvent != null && Mode.QuestsManager!.ActiveQuests.Count > 0);
        // The start of the event depends on the clock, so the expected text is calculated, with
        // the same rounding to minutes as in Planned.
        string eventStart = $"EventStart {Math.Round(EventManager.Instance!.GetSecondsRemaining() / 60)}";
        AssertPlanned(eventStart, "NewQuest 120", "RoomOnTheRoad 30", "NextCar 1440");
        // Without the refill timer there is no time for a new quest, so "NewQuest 120" must
        // disappear from the next list.
        TimerManager.Instance!.Tm.RemoveTimer(QuestsManager.RefillTimerID);
        // The signal is sent until the quest can be claimed, so the test does not depend on how
        // many steps this quest needs.
        var quest = Mode.QuestsManager!.ActiveQuests[0];
        while (!quest.IsClaimable) quest.Definition.IncrementSignal.Dispatch();
        // "QuestDone 60" displaces "RoomOnTheRoad 30", which is due 30 minutes earlier. After the
        // counter of the lucky wheel is lowered, "FreeSpin 60" in turn displaces "QuestDone 60",
        // which is due at the same minute.
        AssertPlanned(eventStart, "QuestDone 60", "NextCar 1440");
        LuckyWheel.AdsPerDay.CurrentValue--;
        AssertPlanned(eventStart, "FreeSpin 60", "NextCar 1440");
    }

    [Fact]
    public void The_text_of_the_reminder_about_the_next_car_is_updated_when_the_game_is_minimised()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        Advance(2);
        Minimise(1);
        string before = Text();
        // Returning to the game cancels the waiting reminders, so the second text comes from a new
        // plan and not from the first one. Single also makes the test fail if this reminder is
        // missing.
        Frame(5);
        Discover(5);
        Minimise(1);
        Assert.NotEqual(before, Text());

        static string Text() => Reminders.Waiting.Values.Single(reminder => Manager.GetNotificationPresetByID(reminder.Id)!.Name == "NextCar").Text;
    }

    [Fact]
    public void There_is_no_reminder_about_the_next_car_after_the_player_has_discovered_the_last_car()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        Advance(2);
        int last = Mode.Definition.GetMaxUnitLevel();
        // One level below the maximum there is still a car to discover, so this is the last value
        // with a reminder.
        Mode.Economy.CurrentLastUnitLevelDiscovered = last - 1;
        AssertPlanned("RoomOnTheRoad 30", "NextCar 1440");
        Mode.Economy.CurrentLastUnitLevelDiscovered = last;
        AssertPlanned("RoomOnTheRoad 30");
    }

    [Fact]
    public void In_an_event_without_a_road_there_is_no_reminder_about_room_on_the_road()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        EventManager.RefreshEventSkin(Reef.Event);
        Change(Reef.Event.Value.GameModeDefinition);
        // Three days are 4320 minutes, so the event ends well after the 1440 minutes of "NextCar".
        // With an earlier end that reminder would be left out for another reason than the one
        // tested here.
        TimerManager.Instance!.Tm.CreateTimer(EventManager.TimerID, 3 * 86400);
        Minimise(1);
        Assert.Contains("NextCar 1440", Planned);
        Assert.DoesNotContain("RoomOnTheRoad 30", Planned);
    }

    /// <summary>
    /// Reminders about things in an event do not come after its end, because everything in the event is deleted then. There are no
    /// reminders about quests, which exist only in the main mode.
    /// </summary>
    /// <param name="hours">The hours until the event ends; 0 if it has ended while the player is still in it.</param>
    [Theory]
    [InlineData(71.7, "Earnings 480", "EventEnd 4302", "NextCar 1440", "RoomOnTheRoad 30")]
    [InlineData(20, "Earnings 480", "EventEnd 1200", "RoomOnTheRoad 30")]
    [InlineData(6, "EventEnd 360", "RoomOnTheRoad 30")]
    [InlineData(0.25, "EventEnd 15")]
    [InlineData(0)]
    public void Reminders_for_a_player_in_an_event_come_no_later_than_the_end_of_the_event(double hours, params string[] planned)
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        Discover(9);
        Until(() => Mode.QuestsManager!.ActiveQuests.Count > 0);
        // Jumps to the start of the event; the later call with the same method is relative to its
        // end, because the event is running by then.
        Time.Move(EventManager.Instance!.GetSecondsRemaining());
        Until(() => EventManager.Instance!.CurrentEvent != null);
        Minimise(1);
        Frame(5);
        Change(GameModes.Event);
        Mode.Economy.CurrentLastUnitLevelDiscovered = 2;
        Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 1, IsEarning = true }, Slots[0]);
        if (hours == 0) UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile);
        // Leaves the given hours until the end, such as 71.7 * 60 = 4302 minutes; rounding hides
        // the two seconds that pass below. With 20 hours "NextCar 1440" falls after the end at
        // 1200 and is left out, with 6 hours "Earnings 480" too, and with 15 minutes also
        // "RoomOnTheRoad 30".
        Time.Move(EventManager.Instance!.GetSecondsRemaining() - hours * 3600);
        Advance(1);
        Minimise(1);
        // Planned is sorted by text and the expected names are not sorted here, so the data of the
        // theory must be in that order.
        Assert.Equal(planned, Planned);
    }

    [Fact]
    public void A_reminder_about_the_end_of_a_played_event_is_planned_even_after_a_restart_in_the_main_game_mode()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        PlayEvent();
        Restart();
        StartOnDesktop();
        Advance(2);
        // The player is now outside the event, so the reminder cannot come from the current game
        // mode.
        Assert.True(Mode.IsMainGameMode);
        Minimise(1);
        // The number of minutes depends on the clock, so just the name is compared.
        Assert.Contains(Planned, reminder => reminder.StartsWith("EventEnd ", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_system_scheduler_has_the_same_reminders_after_the_game_was_closed_at_any_moment_of_its_start(bool minimised)
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        PlayEvent();
        Change(GameModes.Main);
        Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 1, IsEarning = true }, Slots[0]);
        Run.ShutDown();
        // This is the reference. _commands is not cleared later, so each further reading of
        // Scheduled includes the effect of all starts so far.
        string[] scheduled = Scheduled;
        Assert.Equal(["A reward waits", "The event is over", "What comes next?", "While you were away"], scheduled);
        bool isStarted = false;
        // Closes the game after 0 frames, then after 1, and so on. The pass in which loading has
        // finished is still checked, and then the loop ends.
        for (int frames = 0; !isStarted; frames++)
        {
            Restart(clicked: null);
            ConnectDesktop();
            // Begins the start without the helper Start, so that the number of frames before the
            // game is closed is under control.
            GameStart.Begin();
            Frame(frames);
            isStarted = UnitorGameLoader.IsFinished;
            if (minimised) Minimise(0.1);
            Run.ShutDown();
            Assert.Equal(scheduled, Scheduled);
            AssertNoFaults();
        }
    }

    [Fact]
    public void Switching_reminders_off_also_removes_them_from_the_system_scheduler()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        Run.ShutDown();
        // Without this check the test would also pass if nothing had ever been scheduled.
        Assert.NotEmpty(Scheduled);
        for (int i = 0; i < 2; i++)
        {
            Restart(clicked: null);
            StartOnDesktop();
            // Switched off in the first round only, because another press would switch reminders
            // on again. The second round shows that the choice is kept and that a new start does
            // not bring the timers back.
            if (i == 0) SwitchReminders();
            Run.ShutDown();
            Assert.Empty(Scheduled);
        }
    }

    [Fact]
    public void Reminders_can_be_planned_in_each_frame_of_a_change_of_the_game_mode()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        // Starts the change without waiting for its end, so that the loop can ask for a new plan
        // in each frame while the screen is covered. An exception from any of these calls fails
        // the test.
        MainScreenController.ChangeMode(GameModes.Event);
        do
        {
            Frame();
            Manager.RescheduleNotifications(ScheduleModes.OnSwitchToBackground);
        }
        while (MainScreenController.IsCovered);
        Assert.False(Mode.IsMainGameMode);
    }

    [Fact]
    public void The_check_for_reminders_with_the_same_ID_returns_the_names_of_those_reminders()
    {
        // The check needs nothing but the presets, so this manager works without an
        // implementation.
        var manager = new NotificationsManager
        {
            Implementation = null!,
            NotificationPresetsByPriority = [Message("One", 1), Message("Two", 2), Message("Three", 1)],
        };
        // ID 1 belongs to "One" and "Three"; "Two" has an ID of its own and must not be named.
        Assert.EndsWith("\nduplicate ID 1: One, Three", manager.CheckIdDuplicity());

        static NotificationProbability Message(string name, int id) =>
            new(new LocalNotificationPreset { Name = name, UniqueID = id, TitleTerm = "", TextTerm = "" }, 0);
    }

    /// <summary>
    /// Checks one round of leaving and returning. It ends with no waiting reminders, so calls can
    /// follow each other, and times such as 1440 stay the same because they count from the latest
    /// pause.
    /// </summary>
    void AssertPlanned(params string[] planned)
    {
        Minimise(1);
        Assert.Equal(planned.Order(), Planned);
        Frame(5);
        Assert.Empty(Planned); // all reminders are cancelled when the player returns
    }

    [Fact]
    public void A_click_on_a_reminder_restores_the_minimised_game()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        Await(() => Reminders.IsAvailable);
        Advance(2);
        Minimise(1);
        // This reminder is due 30 minutes, or 1800 seconds, after the pause: 1000 seconds are too
        // few, and the 2000 seconds after the next call are enough.
        Minimise(1000);
        Assert.Empty(_desktop.Shown);
        Minimise(1000);
        Await(() => _desktop.Shown.Length == 1);
        Assert.Equal("1 Room for one more: It could be earning out there.", _desktop.Shown[0]);
        Assert.Equal("Unitor", _desktop.ButtonLabel);
        _desktop.Click(1);
        // The click arrives on another thread, so TakeClick is asked repeatedly until it reports
        // one. The frames after it give the game time to record the event.
        Await(Reminders.TakeClick);
        Frame(3);
        Assert.Contains("\"event\":\"notification_clicked\",\"id\":\"road\"", RecordedEvents);
    }

    [Fact]
    public void A_repeating_desktop_reminder_continues_while_the_game_is_minimised_and_after_the_game_was_closed()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        Await(() => Reminders.IsAvailable);
        Advance(2);
        SceneObject.FindFirst<DeviceNotificationsImplementation>()!.ScheduleNotificationRepeating(new(60), 900, "Tea", "Again", 50, "");
        Minimise(1);
        Minimise(60);
        Await(() => _desktop.Shown.Length == 1);
        // Together the two steps are 910 seconds, just more than the interval of 900, so the
        // reminder is shown a second time.
        Minimise(890);
        Minimise(20);
        Await(() => _desktop.Shown.Length == 2);
        Assert.Equal(["1 Tea: Again", "1 Tea: Again"], _desktop.Shown);
        // Each attempt runs a frame, because the game has to continue before it reports what it
        // received. The pattern demands exactly one entry, although the reminder was shown twice.
        Await(() =>
        {
            Frame();
            return Manager.ReceivedNotifications is [{ UniqueID: 50 }];
        });
        Run.ShutDown();
        Assert.Contains(" --on-unit-active=900s ", _commands.Single(command => command.EndsWith(" 50", StringComparison.Ordinal)));
    }

    /// <summary>
    /// Reads the files again at each use, so it includes what was recorded since the last time.
    /// </summary>
    string RecordedEvents => string.Concat(Directory.GetFiles(Path.Combine(Folder, "services", "activity")).Select(File.ReadAllText));

    [Fact]
    public void The_system_scheduler_shows_reminders_while_the_game_is_closed_and_a_click_on_one_starts_the_game()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        Await(() => Reminders.IsAvailable);
        Advance(2);
        TimerManager.Instance!.Tm.CreateTimer("promoCodeChest", 120);
        // Taken before the game is closed, from the same moment as the timer of 120 seconds. The
        // pattern below leaves the seconds open and fixes the time to the minute.
        var due = Run.Clock.UtcNow.AddSeconds(120);
        Run.ShutDown();
        Assert.Matches(
            $"^systemd-run --user .*--on-calendar={due:yyyy-MM-dd HH:mm}:[0-9]+ UTC .*/Unitor --remind 9$",
            _commands.Single(command => command.EndsWith(" 9", StringComparison.Ordinal)));
        Assert.Equal(2, _commands.Count); // one reminder for the timer that this test has created, and one about the next car

        Assert.Null(Reminders.ShowScheduled(11, Folder, _desktop.Address, 10)); // reminder 11 was left out, because it was too close to a more important one
        Assert.Null(Reminders.ShowScheduled(9, Folder, _desktop.Address, 0.2)); // nobody clicks on the notification in time
        Assert.Equal(["1 A locked box: Somebody left it on your island."], _desktop.Shown);
        Await(() => _desktop.Closed is [1]);
        // ShowScheduled blocks this thread until there is a click or the time is over, so the
        // click must come from another one. That thread waits for the second notification, because
        // there is nothing to click before.
        var clickThread = new Thread(() =>
        {
            Await(() => _desktop.Shown.Length == 2);
            _desktop.Click(2);
        });
        clickThread.Start();
        var clicked = Reminders.ShowScheduled(9, Folder, _desktop.Address, 10);
        clickThread.Join();
        Assert.Equal("A locked box", clicked?.Title);

        // Starts the game with the clicked reminder, as if the click had launched it.
        Restart(clicked);
        // Drops the commands of the closed game, so that the checks below see only those of the
        // new start.
        _commands.Clear();
        StartOnDesktop();
        Advance(2);
        Assert.Contains("\"event\":\"notification_clicked\",\"id\":\"locked_box\"", RecordedEvents);
        Assert.Single(_commands);
        // One command stops both timers that were left when the game closed, for reminders 9 and
        // 12. The service is named for reminder 12 but not for the clicked reminder 9.
        Assert.Matches(
            @"^systemctl --user --quiet stop unitor-reminder-9-[0-9]+\.timer unitor-reminder-12-[0-9]+\.timer unitor-reminder-12-[0-9]+\.service$",
            _commands[0]);
    }
}
