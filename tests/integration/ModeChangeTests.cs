/*
 * Plays the whole game in simulated time to check how it switches between the main mode and
 * events. The tests request a change through MainScreenController.ChangeMode and then wait,
 * because a change spans several frames and can be held back by an open window, a running video or
 * an earlier change. The two nested loggers write their links and unlinks into the test's log, so
 * that one string shows the order of the steps; TakeLog returns that string and empties the log.
 * The other tests read coins, slots and windows to see what a change keeps, hides or undoes.
 */
namespace Tests;

public class ModeChangeTests : WholeGameTest
{
    sealed class LoggingView(List<string> log) : AAutoGameModeBehaviour
    {
        protected override void OnGameModeLinked() => log.Add($"view+{GameMode!.Definition.Name}");
        /// <summary>
        /// The entry names the mode that is being left, so GameMode must still be set while this
        /// callback runs.
        /// </summary>
        protected override void OnGameModeWillUnlink() => log.Add($"view-{GameMode!.Definition.Name}");
    }

    /// <summary>
    /// Mode.GetService must find this service while it is linked, and return null in the middle of
    /// a change.
    /// </summary>
    sealed class LoggingService(List<string> log) : GameModeService<LoggingService>
    {
        protected override void OnGameModeLinked() => log.Add($"service+{GameMode!.Definition.Name}");
        protected override void OnGameModeWillUnlink() => log.Add($"service-{GameMode!.Definition.Name}");
    }

    static MainScreenController Screen => SceneObject.FindFirst<MainScreenController>()!;

    [Fact]
    public void Requested_game_mode_changes_happen_one_after_another_in_the_requested_order()
    {
        // Registered before the game starts, this action has to wait for the first mode. The
        // expected log puts it after the service is linked and before the view is.
        GameMode.DoWhenLoaded(() => Log.Add("first"));
        GameStart.Begin();
        GameMode.OnGameModeChanged.AddListener(() => Log.Add("changed"));
        GameMode.OnGameModeStartChanging.AddListener(next => Log.Add($"to {next.Name}:"));
        UnitorGame.EventAggregator!.Register<EventGameModeTransition>(e => Log.Add(e.Finished ? "done" : "begun"));
        Until(() => SceneObject.FindFirst<MainScreenController>() != null);
        var loggers = new SceneObject("followers") { new LoggingView(Log), new LoggingService(Log) };
        Screen.Object.Add(loggers);

        EventManager.RefreshEventSkin(Mine.Event);
        MainScreenController.ChangeMode(GameModes.Event); // the game delays this change until the main mode is ready
        Until(() => Log.Contains("done"));
        // The service comes before the view in both directions, when linking and when unlinking.
        // "begun" follows once both are unlinked, and "done" once both are linked again.
        Assert.Equal("changed service+Main first view+Main to Event: service-Main view-Main begun changed service+Event view+Event done", TakeLog());
        Assert.NotNull(Mode.GetService<LoggingService>());
        // A mode is ready now, so the action runs without waiting, and its entry precedes those of
        // the changes requested next.
        GameMode.DoWhenLoaded(() => Log.Add("at once"));

        MainScreenController.ChangeMode(GameModes.Main);
        // This request arrives while the previous one is pending and must not replace it: the log
        // has to show two full changes, to Main and then to Event.
        MainScreenController.ChangeMode(GameModes.Event);
        Frame();
        Assert.Null(Mode.GetService<LoggingService>());
        Until(() => Log.Count(entry => entry == "done") == 2);
        Assert.Equal("at once to Main: service-Event view-Event begun changed service+Main view+Main done "
            + "to Event: service-Main view-Main begun changed service+Event view+Event done", TakeLog());

        // Destroying the followers unlinks the view first, unlike a mode change. The next change
        // must no longer reach them, so its log has no link entries.
        loggers.DestroyNow();
        Assert.Equal("view-Event service-Event", TakeLog());
        MainScreenController.ChangeMode(GameModes.Main);
        Until(() => Log.Contains("done"));
        Assert.Equal("to Main: begun changed done", TakeLog());
    }

    [Fact]
    public void The_money_counter_does_not_roll_from_the_coins_of_one_game_mode_to_the_money_of_another()
    {
        Start();
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 500_000));
        Advance(3);
        MainScreenController.ChangeMode(GameModes.Event);
        Until(() => MainCurrencyDisplay.ActiveInstance!.CurrencyDisplay.CurrentCurrencyID == CurrencyID.EventCoins);
        // A counter that rolled down from 500,000 would show an amount in between after a tenth of
        // a second. The event's own 1,000 coins must be there already.
        Frame(seconds: 0.1f);
        Assert.Equal("1,000", MainCurrencyDisplay.ActiveInstance!.CurrencyDisplay.GetInChildren<Label>()!.Text);
    }

    [Fact]
    public void The_game_mode_changes_only_after_all_windows_are_closed_and_a_view_created_during_the_change_belongs_to_the_new_mode()
    {
        Start();
        var window = UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.ClaimCurrency, new ClaimCurrencyContext(new(CurrencyID.Coins, 5), default))!;
        MainScreenController.ChangeMode(GameModes.Event);
        Advance(3);
        Assert.Same(GameModes.Main.Value, GameMode.CurrentIfReady?.Definition); // the open window belongs to the main mode, so the mode must not change yet
        UnitorGame.WindowMgr.CloseWindow(window);
        // CurrentIfReady is null between two modes, and the follower is added in that gap. The
        // empty log then shows that it was linked neither to the old mode nor too early to the new
        // one.
        Until(() => GameMode.CurrentIfReady == null);
        Screen.Object.Add(new SceneObject("follower") { new LoggingView(Log) });
        Frame();
        Assert.Equal("", TakeLog());
        Until(() => Screen.Ready);
        Assert.Equal("view+Event", TakeLog());
    }

    [Fact]
    public void A_game_mode_change_waits_until_a_running_video_has_ended_and_the_free_unit_from_that_video_has_arrived()
    {
        Start();
        Discover(12);
        Until(() => SceneObject.FindFirst<InstantFreeUnitVideoButton>() is { Button.CanBePressed: true } && AdvertNetwork.IsVideoAvailable);
        Tap(SceneObject.FindFirst<InstantFreeUnitVideoButton>()!.Button);
        Advance(ServiceSettings.Current.VideoSeconds - 0.3);
        // The request comes 0.3 seconds before the end of the video, so both the rest of the video
        // and the arrival of the unit have to delay it.
        MainScreenController.ChangeMode(GameModes.Event);
        Until(() => !Mode.IsMainGameMode);
        // The visible board belongs to the event by now, so the unit is looked for in the saved
        // slots of the main mode.
        Assert.Contains(GameModeSaveData.Main.Slots.Slots, slot => slot.Content != null);
    }

    /// <summary>While the splash picture is shown, the player must not be able to press a button, and no window may open.</summary>
    [Theory, InlineData(720, 1280), InlineData(960, 1280), InlineData(720, 1680)]
    public void The_splash_picture_covers_the_whole_game_while_the_game_mode_changes(float width, float height)
    {
        Start();
        Engine.Screen.Size = new(width, height);
        Frame();
        // The pointer rests on the buy button before the change starts, so a press that got
        // through the splash picture would buy a unit.
        Pointer.Feed(MiddleOf(Mode.UnitInstantBuyController!.Button.Object), isDown: false);
        MainScreenController.ChangeMode(GameModes.Event);
        Frame();
        UnitorGame.WindowExt!.EnqueuePopUp(WindowID.ClaimCurrency, new ClaimCurrencyContext(new(CurrencyID.Coins, 5), default));
        // The pop-up is queued before this request. It must open in the event, and its window then
        // holds back the return to Main, which is why the mode is still Event at the end.
        MainScreenController.ChangeMode(GameModes.Main);
        // Even rounds press and odd rounds release, which makes 20 presses. Single throws if the
        // picture is missing, so all 40 rounds must fit into the change.
        for (int i = 0; i < 40; i++)
        {
            Pointer.Feed(Pointer.Position, isDown: i % 2 == 0);
            Press(Key.Escape);
            var splash = AreaOf(SceneObject.FindAll<Image>().Single(image => image.Name == "Splash").Object);
            // The picture may be larger than the screen, so it is cut to the screen before the
            // comparison.
            Assert.Equal(new Area(0, 0, width, height), splash.Intersect(new(0, 0, width, height)));
            Assert.Empty(UnitorGame.WindowMgr!.OpenedWindows);
        }
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 1);
        Assert.Same(GameModes.Event.Value, Mode.Definition);
        Assert.DoesNotContain(Slots, slot => slot.IsOccupied);
    }

    [Fact]
    public void Every_game_mode_and_every_limited_time_event_can_be_entered()
    {
        Start();
        foreach (var definition in Assets.All<EventDefinition>())
        {
            EventManager.RefreshEventSkin(definition);
            Change(definition.GameModeDefinition);
            // The prefix of the entered mode must lead back to the same event.
            Assert.Same(definition, EventManager.Instance!.GetEventByID(Mode.Definition.GameModePrefix));
        }
        foreach (var mode in Assets.All<GameModeDefinition>()) Change(mode);
    }

    /// <summary>
    /// In each case, a different step of the change to the event fails. When the cause is removed, the event can be entered.
    /// </summary>
    [Theory]
    [InlineData("look", "NullReferenceException")]
    [InlineData("name of its saves", "ArgumentNullException")]
    [InlineData("items", "no items")]
    [InlineData("board", "The look of the mode has no SlotManager")]
    [InlineData("buttons", "no buttons")]
    public void The_player_returns_to_the_main_mode_if_an_event_cannot_be_entered(string missing, string fault)
    {
        Start();
        Buy();
        Until(() => Slots.Any(slot => slot.IsOccupied));
        var skin = Mine.GemsLook.Value;
        // The test damages one of these templates and needs the intact ones again for the second
        // attempt.
        var (item, board, buttons) = (skin.UnitTemplate, skin.SlotManagerTemplate, skin.MainButtonsTemplate);
        if (missing == "look") GameModes.Event.Value.GameModeSkin = null!;
        if (missing == "name of its saves") NameSaves(null);
        // The factory throws when the template is used, so the fault occurs during the change and
        // not here.
        if (missing == "items") skin.UnitTemplate = new(() => throw new InvalidOperationException("no items"));
        if (missing == "board") skin.SlotManagerTemplate = null;
        if (missing == "buttons") skin.MainButtonsTemplate = new Template<Component>(() => throw new InvalidOperationException("no buttons"));
        MainScreenController.ChangeMode(GameModes.Event);
        Frame();
        Until(() => Screen.Ready);
        // One cause may produce several faults. The loop demands at least one, and each must match
        // the expected text.
        do ExpectFault(fault);
        while (!Run.Faults.IsEmpty);
        Assert.True(Mode.IsMainGameMode);
        // Exactly one unit shows that the board came back without losing or doubling it.
        Assert.Equal(1, Slots.Count(slot => slot.IsOccupied));
        Buy();
        Assert.Equal(580, Coins);
        Press(Key.Escape);
        Assert.Single(UnitorGame.WindowMgr!.OpenedWindows);
        // An open window would hold back the change to the event below.
        UnitorGame.WindowMgr.CloseAllWindowsImmediately();

        GameModes.Event.Value.GameModeSkin = skin;
        skin.UnitTemplate = item;
        skin.SlotManagerTemplate = board;
        skin.MainButtonsTemplate = buttons;
        NameSaves("gems");
        Change(GameModes.Event);
        Buy();
        Assert.Equal((2, 1), (GameModeSaveData.Main.Statistics.TotalUnitsBought, Mode.SaveData.Statistics.TotalUnitsBought));

        // Reflection can call the setter even if it is not public.
        void NameSaves(string? name) => typeof(AGameModeSkin).GetProperty(nameof(AGameModeSkin.EventGameModePrefix))!.SetValue(skin, name);
    }

    [Fact]
    public void Each_game_mode_keeps_its_board_and_road_while_another_game_mode_is_played()
    {
        Start();
        Buy();
        Buy();
        Change(GameModes.Event);
        Assert.DoesNotContain(Slots, slot => slot.IsOccupied);
        Buy();
        Advance(1);
        Drag(Slots[0].Object, ((AEarningArea)Mode.EarningArea).InteractableZones[0].Object);
        // Eight seconds contain the end of the first lap at 6.9 seconds but not of a second one at
        // 13.8, so one lap is paid: 800 + 27.6 = 827.6.
        Advance(8);
        Assert.Equal(580, Coins);
        // a car cost 200 of the player's 1,000 coins, and then earned 4 coins per second for a lap of 6.9 seconds
        Assert.Equal(800 + 4 * 6.9, Currency.Instance!.GetCurrency(CurrencyID.EventCoins), tolerance: 0.01);

        Change(GameModes.Main);
        Assert.Equal((2, 0), (Slots.Count(slot => slot.IsOccupied), Mode.EarningArea.GetNumberOfUnitsOnRoad()));
        Change(GameModes.Event);
        // A unit on the road keeps its slot, so the same car counts once in each number.
        Assert.Equal((1, 1), (Slots.Count(slot => slot.IsOccupied), Mode.EarningArea.GetNumberOfUnitsOnRoad()));
    }
}
