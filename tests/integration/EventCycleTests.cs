using System.Globalization;

namespace Tests;

/// <summary>Events come, go and pay.</summary>
public class EventCycleTests : WholeGameTest
{
    const int Car = 6;

    static EventManager Events => EventManager.Instance!;
    static EventDataSO Data => Events.Data;
    static MainScreenController Screen => SceneObject.FindFirst<MainScreenController>()!;
    static double Diamonds => Currency.Instance!.GetCurrency(CurrencyID.Diamonds);

    /// <summary>When the next step comes, to the second.</summary>
    static DateTime Due => new(
        (long)Math.Round(TimerManager.Instance!.Tm.GetRunningTimerInfo(EventManager.TimerID)!.ExpireTicks / 1e7) * TimeSpan.TicksPerSecond);

    /// <summary>The event after the mine.</summary>
    static string Second => Assets.All<EventDefinition>().OrderBy(definition => definition.Order).ElementAt(1).EventID;

    static string State => $"{Data.CurrentEventID ?? "-"} {Data.NextEventID ?? "-"} {Data.LastEventID ?? "-"} {Data.EventCounter}";

    /// <summary>To the moment at which the next step of the cycle is due.</summary>
    void Wait()
    {
        Time.Move(Events.GetSecondsRemaining());
        do Advance(1);
        while (TapInterruptionAway());
    }

    /// <summary>The player is on the island, and the mine is open.</summary>
    void OpenMine()
    {
        Start();
        Discover(Car);
        Wait();
        Assert.Equal("gems - gems 1", State);
    }

    /// <summary>Two gems of a level, and something of all that an event may leave behind.</summary>
    void PlayMine(int level)
    {
        Change(GameModes.Event);
        Mode.Economy.CurrentLastUnitLevelDiscovered = level;
        Mode.Economy.HighestLifetimeSlotsEarnings = 5000;
        foreach (int index in (int[])[0, 1]) Mode.SlotContentManager.AddUnitToSlot(level, Slots[index]);
        Currency.Instance!.AddCurrency(new(CurrencyID.EventCoins, 5000), save: true);
        TimerManager.Instance!.Tm.CreateTimer("gemsUpgrade", 1e6f);
        Frame();
    }

    [Fact]
    public void Events_follow_one_another_from_the_sixth_car_on()
    {
        Start();
        Discover(Car - 1);
        Assert.Equal("- - - 0", State);
        Events.SignalCurrentEventChanged.AddListener(now => Log.Add($"now:{now?.EventID}"));
        Events.SignalNextEventChanged.AddListener(next => Log.Add($"next:{next?.EventID}"));
        Discover(Car);
        Assert.Equal("- gems - 1", State);
        Assert.Equal(new(2031, 5, 4, 19, 12, 0), Due);
        Assert.Equal("next:gems", TakeLog());
        Wait();
        Assert.Equal("gems - gems 1", State);
        Assert.Equal(new(2031, 5, 7, 19, 0, 0), Due);
        Assert.Equal("now:gems next:", TakeLog());
        Wait();
        Assert.Equal($"- {Second} gems 2", State);
        Assert.InRange((Due - new DateTime(2031, 5, 7, 19, 0, 0)).TotalDays, 0.5, 2);
        Assert.Equal($"now: next:{Second}", TakeLog());
        Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows); // he never went there
        Restart();
        Start();
        Assert.Equal($"- {Second} gems 2", State);
    }

    /// <summary>A time is counted from the beginning of the hour, if it is longer than what has passed of it.</summary>
    [Theory]
    [InlineData("14:20", 3, "07 14:00")]
    [InlineData("14:50", 0.3, "04 21:12")]
    [InlineData("14:50", 0.5 / 24, "04 15:20")]
    public void Events_begin_and_end_on_the_hour(string now, double days, string due)
    {
        WriteRemoteValues($$"""{"event_unlock_delay_days": {{days.ToString(CultureInfo.InvariantCulture)}}}""");
        Time.Move((TimeSpan.Parse(now, CultureInfo.InvariantCulture) - TimeSpan.FromHours(12)).TotalSeconds);
        Start();
        Discover(Car);
        Assert.Equal(due, Due.ToString("dd HH:mm", CultureInfo.InvariantCulture));
    }

    /// <summary>Their turns are 2, 1 and 3.</summary>
    [Theory]
    [InlineData("", "", "b")]
    [InlineData("", "b", "a")]
    [InlineData("", "a b c", "b")]
    [InlineData("a b c", "a a b c", "b")]
    [InlineData("c", "", "c")]
    [InlineData("c", "c", "b")]
    [InlineData("c gone", "a b c", "c")]
    public void The_event_that_came_least_often_is_next(string order, string before, string next)
    {
        string[] priority = order.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        WriteRemoteValues($"{{\"event_priority_order\": {System.Text.Json.JsonSerializer.Serialize(priority)}}}");
        Start();
        Scenes.Active.Add(new SceneObject("events")
        {
            new EventManager { Definitions = new() { MainGameMode = GameModes.Main, Definitions = [Event("a", 2), Event("b", 1), Event("c", 3)] } },
        });
        foreach (string id in before.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Data.IncrementNumTimesEventChosen(id);
        Frame(2);
        Discover(Car);
        Assert.Equal(next, Data.NextEventID);

        static EventDefinition Event(string id, int turn) => new() { EventID = id, Order = turn, GameModeDefinition = GameModes.Event, Skin = Mine.GemsLook };
    }

    [Fact]
    public void Who_is_in_an_event_when_it_ends_is_brought_back_and_paid()
    {
        OpenMine();
        PlayMine(level: 4);
        Advance(1);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile);
        double before = Diamonds;
        Time.Move(Events.GetSecondsRemaining());
        SceneObject.FindFirst<EventPopUpNotificationScheduler>()!.ShowTimeRemainingNotification(); // there is none
        Advance(8);
        Assert.False(Mode.IsMainGameMode);
        Until(() => Mode.IsMainGameMode);
        Until(() => SceneObject.FindFirst<EventOverWindowController>() != null);
        Opened<EventOverWindowController>();
        var summary = Data.Summary!;
        Assert.Equal((4, 2, 1), (summary.MaxCarLevel, summary.MaxCarLevelCount, summary.ProfileLevel));
        Assert.Equal(before, Diamonds);
        UnitorGame.EventAggregator!.Register<EventLiveOpsFinished>(e => Log.Add($"{e.GameModeName} {e.UnitLevelReached} {e.GemsGained}"));
        Press(Key.Escape);
        Press(Key.Escape); // no second answer
        Until(() => UnitorGame.WindowMgr.OpenedWindows.Count == 0);
        Assert.Equal(before + 30, Diamonds);
        Assert.Equal("gems 4 30", TakeLog());

        Assert.Null(TimerManager.Instance!.Tm.GetTimerInfo("gemsUpgrade"));
        do Advance(1);
        while (TapInterruptionAway());
        Wait();
        Change(GameModes.Event);
        Assert.Equal(1000, Currency.Instance!.GetCurrency(CurrencyID.EventCoins));
        Assert.DoesNotContain(Slots, slot => slot.IsOccupied);
        Assert.Equal((1, 1), (Mode.Economy.CurrentLastUnitLevelDiscovered, Mode.Economy.LifetimeLastUnitLevelDiscovered));
        Assert.Equal(72_000, Mode.EarningArea.ComputeEarningsAfterTimeSkip(60).Currency.Value); // what is sold is never nothing
    }

    /// <summary>Neither before the end nor after it does he pay for money that is about to go.</summary>
    /// <param name="seconds">From the end to his return.</param>
    [Theory]
    [InlineData(3600, "island:OfflineEarnings island:EventOver")]
    [InlineData(-5, "island:OfflineEarnings island:EventOver")]
    [InlineData(-62, "mine:OfflineEarnings island:OfflineEarnings island:EventOver")]
    public void Who_comes_back_when_his_event_ends_is_sold_none_of_its_money(double seconds, string windows)
    {
        OpenMine();
        SendOut();
        PlayMine(level: 4);
        SendOut();
        UnitorGame.WindowMgr!.OnWindowEventSignal.AddListener((kind, window) =>
        {
            if (kind == WindowEventType.Opening) Log.Add($"{(Mode.IsMainGameMode ? "island" : "mine")}:{window!.WindowDefinition.ID}");
        });
        MinimiseFor(TimeSpan.FromSeconds(Events.GetSecondsRemaining() + seconds));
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

    /// <summary>Neither what stands open then, nor what he opens while another window keeps him there.</summary>
    [Theory]
    [InlineData(WindowID.Shop)]
    [InlineData(WindowID.Upgrades)]
    [InlineData(WindowID.SpeedUp)]
    [InlineData(WindowID.LuckyWheel)]
    [InlineData("TimePotions")]
    public void In_an_event_that_is_over_nothing_is_sold(string id)
    {
        OpenMine();
        PlayMine(level: 4);
        var windows = UnitorGame.WindowMgr!;
        windows.OpenWindowOnRoot(WindowID.PlayerProfile);
        Open();
        Time.Move(Events.GetSecondsRemaining());
        Advance(1);
        Assert.IsType<PlayerProfileWindowController>(Assert.Single(windows.OpenedWindows).WindowController);
        Open();
        Advance(1);
        Assert.Single(windows.OpenedWindows);
        Assert.False(Mode.IsMainGameMode);

        void Open()
        {
            if (id == WindowID.Shop) UnitorGame.WindowExt!.ShowShop(new ShopContext(Mode));
            else if (id == WindowID.SpeedUp) Mode.EarningArea.OpenSpeedUpWindow();
            else windows.OpenWindowOnRoot(id);
            Until(() => windows.WindowDetailInFocus is { State: WindowState.Opened } window && window.WindowDefinition.ID == id);
        }
    }

    [Fact]
    public void The_wheel_still_shows_what_was_won_as_the_event_ends()
    {
        OpenMine();
        PlayMine(level: 4);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.LuckyWheel);
        var wheel = Opened<LuckyWheelWindowController>();
        Advance(1);
        Tap(wheel.BuySpin.PurchaseButton);
        Time.Move(Events.GetSecondsRemaining());
        Advance(wheel.WheelSpinningDuration);
        Assert.Equal(WindowState.Opened, wheel.State);
        Until(() => UnitorGame.WindowMgr.OpenedWindows.Count == 0);
        Assert.False(Mode.IsMainGameMode);
    }

    [Fact]
    public void A_video_that_outlasts_the_event_still_pays()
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
        Time.Move(Events.GetSecondsRemaining() - 5);
        Watch(video.Button, Outcome.Done);
        Opened<EventOverWindowController>();
        Assert.Equal(before + 6, Diamonds);
    }

    [Fact]
    public void An_event_outlives_the_file_of_the_timers()
    {
        OpenMine();
        Restart();
        foreach (string file in Directory.GetFiles(Folder, "casy.dat", SearchOption.AllDirectories)) File.Delete(file);
        Start();
        Advance(1);
        Assert.Equal("gems - gems 1", State);
        Assert.InRange(Events.GetSecondsRemaining(), 2 * 86400, 3 * 86400);
    }

    /// <summary>It waits behind another window until the event is over.</summary>
    [Fact]
    public void A_late_welcome_to_an_event_that_is_over_is_never_seen()
    {
        OpenMine();
        PlayMine(level: 4);
        Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 4, IsEarning = true }, Slots[2]);
        var other = UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile);
        MinimiseFor(TimeSpan.FromSeconds(Events.GetSecondsRemaining() - 62));
        Advance(64);
        Assert.NotNull(Data.FinishedEventID);
        double before = Currency.Instance!.GetCurrency(CurrencyID.EventCoins);
        UnitorGame.WindowMgr.CloseWindow(other);
        Until(() =>
        {
            Assert.Null(SceneObject.FindFirst<OfflineEarningsWindowController>());
            return !Screen.Ready;
        });
        Assert.True(Currency.Instance.GetCurrency(CurrencyID.EventCoins) > before);
    }

    /// <summary>He was just leaving the island, and comes back after the event.</summary>
    [Fact]
    public void Who_left_on_his_way_to_an_event_is_paid_in_the_money_of_the_island()
    {
        OpenMine();
        Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 4, IsEarning = true }, Slots[2]);
        double before = Coins;
        MainScreenController.ChangeMode(GameModes.Event);
        Advance(0.2);
        MinimiseFor(TimeSpan.FromSeconds(Events.GetSecondsRemaining() + 3600));
        Until(() => Coins > before + 100_000);
    }

    /// <summary>He is on his way there, and only waits for a window to close.</summary>
    [Theory, InlineData(0), InlineData(0.3), InlineData(3), InlineData(12)]
    public void Who_enters_an_event_as_it_ends_is_brought_back(double seconds)
    {
        OpenMine();
        PlayMine(level: 4);
        Change(GameModes.Main);
        var window = UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile);
        Advance(1);
        MainScreenController.ChangeMode(GameModes.Event);
        Time.Move(Events.GetSecondsRemaining());
        Advance(seconds);
        UnitorGame.WindowMgr.CloseWindow(window);
        Advance(30);
        Opened<EventOverWindowController>();
        Assert.True(Mode.IsMainGameMode);
    }

    [Theory, InlineData(0), InlineData(30)]
    public void Who_closes_the_game_after_the_summary_is_paid_once(int frames)
    {
        OpenMine();
        PlayMine(level: 4);
        Time.Move(Events.GetSecondsRemaining());
        Opened<EventOverWindowController>();
        double before = Diamonds;
        Press(Key.Escape);
        for (int i = 0; i < frames; i++) Frame();
        Restart();
        Start();
        Advance(2);
        Assert.Equal((before + 30, false), (Diamonds, Data.IsRewardDue));
    }

    [Fact]
    public void Who_leaves_an_event_as_it_ends_goes_home_once()
    {
        OpenMine();
        PlayMine(level: 4);
        GameMode.OnGameModeStartChanging.AddListener(next => Log.Add(next.Name));
        Time.Move(Events.GetSecondsRemaining() - 1);
        MainScreenController.ChangeMode(GameModes.Main);
        Opened<EventOverWindowController>();
        Advance(5);
        Assert.Equal("Main", TakeLog());
    }

    [Fact]
    public void Who_cannot_leave_an_event_that_is_over_goes_on_there()
    {
        OpenMine();
        PlayMine(level: 4);
        var skin = GameModes.Main.Value.GameModeSkin;
        var buttons = skin.MainButtonsTemplate;
        skin.MainButtonsTemplate = new Template<Component>(() => throw new InvalidOperationException("no buttons"));
        Time.Move(Events.GetSecondsRemaining());
        Until(() => !Screen.Ready);
        Until(() => Screen.Ready);
        ExpectFault("no buttons");
        Assert.False(Mode.IsMainGameMode);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile);
        Advance(15);
        Opened<PlayerProfileWindowController>();
        Press(Key.Escape);
        Until(() => UnitorGame.WindowMgr.OpenedWindows.Count == 0);

        skin.MainButtonsTemplate = buttons;
        Change(GameModes.Main);
        Opened<EventOverWindowController>();
    }

    [Fact]
    public void Who_comes_back_is_welcomed_before_he_hears_of_a_new_event()
    {
        Start();
        Mode.SlotContentManager.SpawnItemInSlot(new UnitSO { Level = 4, IsEarning = true }, Slots[2]);
        Discover(Car);
        Advance(60);
        MinimiseFor(TimeSpan.FromSeconds(Events.GetSecondsRemaining() + 60));
        Opened<OfflineEarningsWindowController>();
        Assert.False(FeatureUnlockAnim.Instance!.Content.Active);
        Press(Key.Escape);
        Advance(40);
        Assert.False(FeatureUnlockAnim.Instance.Content.Active);
        Until(() => FeatureUnlockAnim.Instance.Content.Active);
    }

    [Fact]
    public void After_weeks_without_a_player_only_the_last_news_is_told()
    {
        Start();
        Discover(Car);
        var banner = FeatureUnlockAnim.Instance!;
        for (int i = 0; i < 6; i++)
        {
            Mode.SlotContentManager.ClearAllSlots(); // nothing earns, so nobody is welcomed
            Time.Move(Events.GetSecondsRemaining());
            Advance(60); // the first banner waits for a tap
        }
        Assert.True(banner.Content.Active);
        string first = banner.Title.Term, last = (Events.CurrentEvent ?? Events.NextEvent)!.ButtonSkin.NameTerm;
        for (int i = 0; i < 200; i++, Advance(1))
        {
            if (banner.Content.Active && banner.Title.Term != Log.LastOrDefault()) Log.Add(banner.Title.Term);
            TapInterruptionAway();
        }
        Assert.Equal($"{first} {last}", TakeLog());
    }

    /// <summary>Also an event that the game no longer has comes to its end; nobody can say what it would pay.</summary>
    [Theory, InlineData("gems", 30), InlineData("gone", 0)]
    public void Killed_in_any_frame_of_its_end_an_event_pays_and_is_put_away_once(string id, int reward)
    {
        OpenMine();
        PlayMine(level: 4);
        Change(GameModes.Main);
        Data.CurrentEventID = id;
        Frame();
        double before = Diamonds;
        Run.ShutDown();
        Time.Move(4 * 86400);
        string saves = Folder + "-before";
        Copy(Folder, saves);
        int last = 0;
        for (int frames = 0; frames <= last + 1; frames++)
        {
            Directory.Delete(Folder, recursive: true);
            Copy(saves, Folder);
            Restart(killed: true);
            Start();
            for (int i = 0; i < frames; i++) Frame();
            bool isOver = Data.FinishedEventID == null && Data.CurrentEventID == null
                && !Data.IsRewardDue | SceneObject.FindFirst<EventOverWindowController>() != null;
            if (!isOver) last = frames;
            Restart(killed: true);
            Start();
            Until(() => Data.FinishedEventID == null && Data.CurrentEventID == null);
            if (reward > 0)
            {
                Opened<EventOverWindowController>();
                Press(Key.Escape);
            }
            Advance(2);
            Assert.Equal((before + reward, false), (Diamonds, Data.IsRewardDue));
            Assert.Equal($"- {Second} gems 2", State);
            Assert.Equal(1000, Currency.Instance!.GetCurrency(CurrencyID.EventCoins));
            if (reward > 0) Assert.Equal(1, GameModeSaveData.GetSaveData(id).Economy.CurrentLastUnitLevelDiscovered);
        }
        Directory.Delete(saves, recursive: true);
        Assert.True(last > 0);

        static void Copy(string from, string to)
        {
            foreach (string file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
            {
                string target = Path.Combine(to, Path.GetRelativePath(from, file));
                Directory.CreateDirectory(Path.GetDirectoryName(target)!);
                File.Copy(file, target);
            }
        }
    }
}
