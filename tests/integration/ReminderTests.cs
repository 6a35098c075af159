namespace Tests;

/// <summary>What the desktop tells a player who is away.</summary>
public sealed class ReminderTests : WholeGameTest, IDisposable
{
    readonly ToyDesktop _desktop = new();

    /// <summary>What the scheduler was told.</summary>
    readonly List<string> _orders = [];

    void IDisposable.Dispose()
    {
        _desktop.Dispose();
        Dispose();
    }

    static NotificationsManager Manager => AGame.Service<NotificationsManager>()!;

    /// <summary>With the minutes until they come.</summary>
    static string[] Planned =>
    [
        .. from reminder in Reminders.Waiting.Values
           let minutes = (reminder.At - Run.Clock.UtcNow).TotalMinutes
           select $"{Manager.GetNotificationPresetByID(reminder.Id)!.Name} {Math.Round(minutes)}" into told
           orderby told
           select told,
    ];

    void StartOnDesktop()
    {
        DesktopBus.Address = _desktop.Address;
        ReminderTimers.CommandSent += command => _orders.Add(string.Join(" ", command));
        Start();
    }

    void SwitchReminders()
    {
        UnitorGame.WindowExt!.OpenOnTop(WindowID.PlayerProfile);
        Opened<PlayerProfileWindowController>();
        Tap(SceneObject.FindAll<Button>().Single(button => button.Object.Name == "Reminders"));
    }

    /// <summary>Answers of the bus come on threads of their own.</summary>
    static void Await(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(condition, TimeSpan.FromSeconds(10)));

    /// <summary>The first second ends the frame in which the game is left.</summary>
    void Minimise(double seconds)
    {
        Time.Move(seconds);
        Run.Step((float)seconds, minimised: true);
    }

    [Fact]
    public void The_player_switches_them_on_and_off_in_his_profile()
    {
        StartOnDesktop();
        Await(() => Reminders.IsAvailable);
        Advance(5);
        Minimise(3 * 3600);
        Assert.Empty(Reminders.Waiting);
        SwitchReminders();
        Advance(3);
        Await(() => _desktop.Shown.Length == 1);
        Assert.Equal("1 Reminders are on: They come while the game is closed.", _desktop.Shown[0]);
        Tap(SceneObject.FindAll<Button>().Single(button => button.Object.Name == "Reminders"));
        Minimise(1);
        Minimise(8 * 3600);
        Assert.Empty(Reminders.Waiting);
        Assert.Single(_desktop.Shown);
    }

    /// <summary>Where nothing can remind, the help has the row for itself.</summary>
    [Fact]
    public void Without_a_desktop_the_profile_knows_no_reminders()
    {
        Start();
        UnitorGame.WindowExt!.OpenOnTop(WindowID.PlayerProfile);
        Opened<PlayerProfileWindowController>();
        Assert.DoesNotContain(SceneObject.FindAll<Button>(), button => button.Object.Name == "Reminders");
        Assert.Equal(0, SceneObject.FindAll<Button>().Single(button => button.Object.Name == "HowToPlay").Object.ToWorld(default).X, 1f);
    }

    [Theory]
    [InlineData("{}", "Earnings 480")]
    [InlineData("""{"offline_earnings_settings": {"limitSeconds": 7200}}""", "FullUp 120")]
    public void Each_reason_is_told_in_its_time_an_hour_from_more_important_ones(string values, string ofEarnings)
    {
        Preferences.Set("reminders", 1);
        WriteRemoteValues(values);
        StartOnDesktop();
        Advance(2);
        AssertPlanned("RoomOnTheRoad 30", "NextCar 1440");
        Mode.SlotContentManager.AddUnitToSlot(1, Slots[0]);
        ((SlotUnitController)Slots[0].Content!).IsEarning = true;
        AssertPlanned(ofEarnings, "RoomOnTheRoad 30", "NextCar 1440");
        var timers = TimerManager.Instance!.Tm;
        timers.CreateTimer("promoCodeChest", 5 * 3600);
        AssertPlanned("LockedBox 300", ofEarnings, "RoomOnTheRoad 30", "NextCar 1440");
        timers.CreateTimer("shop_free_gems", 4.5f * 3600); // a more important one keeps the box away
        AssertPlanned("FreeDiamonds 270", ofEarnings, "RoomOnTheRoad 30", "NextCar 1440");
    }

    [Fact]
    public void Wheel_quests_and_events_have_something_to_tell()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        Assert.Null(Manager.CheckIdDuplicity());
        Discover(9);
        Until(() => EventManager.Instance!.NextEvent != null && Mode.QuestsManager!.ActiveQuests.Count > 0);
        string eventStart = $"EventStart {Math.Round(EventManager.Instance!.GetSecondsRemaining() / 60)}";
        AssertPlanned(eventStart, "NewQuest 120", "RoomOnTheRoad 30", "NextCar 1440");
        TimerManager.Instance!.Tm.RemoveTimer(QuestsManager.RefillTimerID);
        var quest = Mode.QuestsManager!.ActiveQuests[0];
        while (!quest.IsClaimable) quest.Definition.IncrementSignal.Dispatch();
        AssertPlanned(eventStart, "QuestDone 60", "NextCar 1440");
        LuckyWheel.AdsPerDay.CurrentValue--;
        AssertPlanned(eventStart, "FreeSpin 60", "NextCar 1440");
    }

    [Fact]
    public void The_next_car_is_named_as_it_is_when_the_player_leaves()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        Advance(2);
        string before = Text();
        Discover(5);
        Minimise(1);
        Assert.NotEqual(before, Text());

        static string Text() => Reminders.Waiting.Values.Single(reminder => Manager.GetNotificationPresetByID(reminder.Id)!.Name == "NextCar").Text;
    }

    [Fact]
    public void Where_there_is_no_road_nobody_is_told_of_room_on_it()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        EventManager.RefreshEventSkin(Reef.Event);
        Change(Reef.Event.Value.GameModeDefinition);
        TimerManager.Instance!.Tm.CreateTimer(EventManager.TimerID, 3 * 86400);
        Minimise(1);
        Assert.Contains("NextCar 1440", Planned);
        Assert.DoesNotContain("RoomOnTheRoad 30", Planned);
    }

    /// <summary>What he is promised there lasts as long as the event. Quests he has only on the island, where all their places are taken.</summary>
    /// <param name="hours">Until the event ends; 0 for one that is over while he still stands there.</param>
    [Theory]
    [InlineData(71.7, "Earnings 480", "EventEnd 4302", "NextCar 1440", "RoomOnTheRoad 30")]
    [InlineData(20, "Earnings 480", "EventEnd 1200", "RoomOnTheRoad 30")]
    [InlineData(6, "EventEnd 360", "RoomOnTheRoad 30")]
    [InlineData(0.25, "EventEnd 15")]
    [InlineData(0)]
    public void Who_leaves_in_an_event_is_told_only_of_what_will_still_be_there(double hours, params string[] planned)
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        Discover(9);
        Until(() => Mode.QuestsManager!.ActiveQuests.Count > 0);
        Time.Move(EventManager.Instance!.GetSecondsRemaining());
        Until(() => EventManager.Instance!.CurrentEvent != null);
        Minimise(1);
        Frame(5);
        Change(GameModes.Event);
        Mode.Economy.CurrentLastUnitLevelDiscovered = 2;
        Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 1, IsEarning = true }, Slots[0]);
        if (hours == 0) UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile);
        Time.Move(EventManager.Instance!.GetSecondsRemaining() - hours * 3600);
        Advance(1);
        Minimise(1);
        Assert.Equal(planned, Planned);
    }

    [Fact]
    public void The_end_of_a_played_event_is_announced_when_the_player_stays_on_the_island_after_a_restart()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        Discover(6);
        Time.Move(EventManager.Instance!.GetSecondsRemaining());
        Until(() => EventManager.Instance!.CurrentEvent != null);
        Change(GameModes.Event);
        Mode.Economy.CurrentLastUnitLevelDiscovered = 2;
        Restart();
        StartOnDesktop();
        Advance(2);
        Assert.True(Mode.IsMainGameMode);
        Minimise(1);
        Assert.Contains(Planned, reminder => reminder.StartsWith("EventEnd ", StringComparison.Ordinal));
    }

    [Fact]
    public void Messages_that_would_replace_each_other_are_told_by_name()
    {
        var manager = new NotificationsManager
        {
            Implementation = null!,
            NotificationPresetsByPriority = [Message("One", 1), Message("Two", 2), Message("Three", 1)],
        };
        Assert.EndsWith("\nduplicate ID 1: One, Three", manager.CheckIdDuplicity());

        static NotificationProbability Message(string name, int id) =>
            new(new LocalNotificationPreset { Name = name, UniqueID = id, TitleTerm = "", TextTerm = "" }, 0);
    }

    void AssertPlanned(params string[] planned)
    {
        Minimise(1);
        Assert.Equal(planned.Order(), Planned);
        Frame(5);
        Assert.Equal(["NextCar 1440"], Planned); // the rest was for a player who is away
    }

    [Fact]
    public void A_click_brings_the_player_back_to_a_minimised_game()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        Await(() => Reminders.IsAvailable);
        Advance(2);
        Minimise(1);
        Minimise(1000);
        Assert.Empty(_desktop.Shown);
        Minimise(1000);
        Await(() => _desktop.Shown.Length == 1);
        Assert.Equal("1 Room for one more: It could be earning out there.", _desktop.Shown[0]);
        _desktop.Click(1);
        Await(Reminders.TakeCall);
        Frame(3);
        Assert.Contains("\"event\":\"notification_clicked\",\"id\":\"road\"", Noted);
    }

    [Fact]
    public void A_repeated_message_comes_again_while_the_game_is_minimised_and_after_it_has_ended()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        Await(() => Reminders.IsAvailable);
        Advance(2);
        SceneObject.FindFirst<DeviceNotificationsImplementation>()!.ScheduleNotificationRepeating(new(60), 900, "Tea", "Again", 50, "");
        Minimise(1);
        Minimise(60);
        Await(() => _desktop.Shown.Length == 1);
        Minimise(890);
        Minimise(20);
        Await(() => _desktop.Shown.Length == 2);
        Assert.Equal(["1 Tea: Again", "1 Tea: Again"], _desktop.Shown);
        Await(() =>
        {
            Frame();
            return Manager.ReceivedNotifications is [{ UniqueID: 50 }];
        });
        Run.ShutDown();
        Assert.Contains(" --on-unit-active=900s ", _orders.Single(order => order.EndsWith(" 50", StringComparison.Ordinal)));
    }

    string Noted => string.Concat(Directory.GetFiles(Path.Combine(Folder, "services", "activity")).Select(File.ReadAllText));

    [Fact]
    public void The_scheduler_reminds_while_the_game_is_closed_and_a_click_starts_it()
    {
        Preferences.Set("reminders", 1);
        StartOnDesktop();
        Await(() => Reminders.IsAvailable);
        Advance(2);
        TimerManager.Instance!.Tm.CreateTimer("promoCodeChest", 120);
        var due = Run.Clock.UtcNow.AddSeconds(120);
        Run.ShutDown();
        Assert.Matches(
            $"^systemd-run --user .*--on-calendar={due:yyyy-MM-dd HH:mm}:[0-9]+ UTC .*/Unitor --remind 9$",
            _orders.Single(order => order.EndsWith(" 9", StringComparison.Ordinal)));
        Assert.Equal(2, _orders.Count); // and the next car, tomorrow

        Assert.Null(Reminders.ShowScheduled(11, Folder, _desktop.Address, 10)); // it was too near
        Assert.Null(Reminders.ShowScheduled(9, Folder, _desktop.Address, 0.2)); // nobody is there
        Assert.Equal(["1 A locked box: Somebody left it on your island."], _desktop.Shown);
        Await(() => _desktop.Closed is [1]);
        var hand = new Thread(() =>
        {
            Await(() => _desktop.Shown.Length == 2);
            _desktop.Click(2);
        });
        hand.Start();
        var clicked = Reminders.ShowScheduled(9, Folder, _desktop.Address, 10);
        hand.Join();
        Assert.Equal("A locked box", clicked?.Title);

        Restart(clicked);
        _orders.Clear();
        StartOnDesktop();
        Advance(2);
        Assert.Contains("\"event\":\"notification_clicked\",\"id\":\"locked_box\"", Noted);
        Assert.Single(_orders);
        Assert.Matches(
            @"^systemctl --user --quiet stop unitor-reminder-12-[0-9]+\.timer unitor-reminder-9-[0-9]+\.timer unitor-reminder-12-[0-9]+\.service$",
            _orders[0]);
    }
}
