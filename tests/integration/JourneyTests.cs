/*
 * Plays through the discovery of new cars and checks which landscape is shown, which towns are
 * unlocked and when a character greets the player. MergeNewCar is the usual driver: it produces a
 * car by a real merge and closes its window, after which the map or a greeting may follow.
 * ShownLandscape then tells what is on the screen, while the town save tells what has been
 * unlocked. Some tests replace the table of landscapes by a remote value, which is written before
 * Start. Others display greetings directly, without a merge.
 */
namespace Tests;

/// <summary>Tests how new cars lead the player from one landscape to the next.</summary>
public class JourneyTests : WholeGameTest
{
    /// <summary>
    /// Two switchers are nested: the current instance of the outer one contains a second one, whose
    /// current instance is the landscape. Both need an instance, so this can only be read after
    /// Start.
    /// </summary>
    static string ShownLandscape =>
        SceneObject.FindFirst<Game.TemplateSwitcher>()!.CurrentInstance!.GetInChildren<MultiTemplateSwitcher>()!.CurrentInstance!.Name;

    /// <summary>Merges two cars into the player's first car of the given level, and closes the window that presents this car.</summary>
    void MergeNewCar(int level)
    {
        // For level 7, car 6 counts as discovered and two cars of level 6 are placed in the first
        // two slots, so that merging them yields car 7 as a new discovery.
        Discover(level - 1);
        Mode.SlotContentManager.ClearAllSlots();
        foreach (int index in (int[])[0, 1])
        {
            Mode.SlotContentManager.RemoveContentFromSlot(Slots[index]); // ClearAllSlots does not remove a box that asks the player to rate the game
            Mode.SlotContentManager.AddUnitToSlot(level - 1, Slots[index]);
        }
        // At least one wait of two seconds takes place, and another after each interruption that
        // was tapped away. The drag below starts only when a pass finds nothing left to close.
        do Advance(2);
        while (TapInterruptionAway());
        Drag(Slots[0].Object, Slots[1].Object);
        Opened<NewUnitDiscoveredWindowController>();
        Advance(4);
        // The method ends right after this tap. What the closed window sets off, such as the map,
        // is still to come, so callers have to wait for it.
        Tap(SceneObject.FindFirst<NewUnitDiscoveredWindowController>()!.GetInChildren<CloseWindowButton>()!);
    }

    [Fact]
    public void The_seventh_car_unlocks_the_desert_landscape_and_after_the_eighth_car_a_camel_greets_the_player()
    {
        Start();
        Assert.Equal("island", ShownLandscape);
        MergeNewCar(7);
        Opened<WorldMapWindowController>();
        Assert.Equal("desert", ShownLandscape);
        // The island has town 0 and the desert town 1. The later towns must stay locked.
        Assert.Equal([0, 1], SaveData.TownState.GetTownWorld()!.Towns.Where(town => !town.IsLocked).Select(town => town.ID));
        Restart(killed: true); // the map is still open when the game is killed
        Start();
        Assert.Equal("desert", ShownLandscape);

        Interruptions.Begin("banner");
        MergeNewCar(8);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Change(GameModes.Event);
        Advance(60);
        Assert.Null(SceneObject.FindFirst<SoldierReportController>()); // the greeting that this controller shows must wait for the main game mode
        Change(GameModes.Main);
        Until(() => SceneObject.FindFirst<SoldierReportController>() != null);
        var camel = SceneObject.FindFirst<SoldierReportController>()!;
        Assert.False(camel.ContinueButton.CanBePressed); // the text of the camel is still being typed
        Advance(5);
        Assert.StartsWith("So, how", camel.MessageText.Text);
        // the player must close the greeting first, so the help hand must not show another move yet
        Assert.DoesNotContain(SceneObject.FindAll<HelpHandController>(), static hand => hand.IsRunning);
        Tap(camel.ContinueButton);
        Advance(1.2);
        // The greeting is continued once by a tap and once by a key, so both kinds of input are
        // used before it must be gone.
        Press(Key.Enter);
        Advance(0.2);
        Assert.Null(SceneObject.FindFirst<SoldierReportController>());
    }

    [Fact]
    public void If_an_open_window_delays_a_game_mode_change_and_a_greeting_by_a_character_the_game_mode_changes_first()
    {
        Start();
        var window = UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile);
        // The event is triggered directly with the level of the first report, so a greeting
        // becomes due without a merge. The open window holds it back.
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelWindowClosed(Mode.GameModeSkin.Reports[0].Level, Mode.Definition));
        Advance(1);
        MainScreenController.ChangeMode(GameModes.Event);
        UnitorGame.WindowMgr.CloseWindow(window);
        // The greeting was requested before the mode change, yet closing the window must let the
        // mode change go first. Checking only when the new screen is ready gives a wrongly ordered
        // greeting time to show itself.
        Until(() => !Mode.IsMainGameMode && SceneObject.FindFirst<MainScreenController>()!.Ready);
        Assert.Null(SceneObject.FindFirst<SoldierReportController>());
        Change(GameModes.Main);
        Until(() => SceneObject.FindFirst<SoldierReportController>() != null);
    }

    [Fact]
    public void A_greeting_typed_letter_by_letter_shows_no_incomplete_rich_text_tags_and_reports_its_end_after_fading_out()
    {
        Start();
        var greeting = Greetings.Speech.Copy(UnitorGame.WindowMgr!.TopUI);
        // The callback logs the opacity at the moment it is called, so "gone 0" proves that the
        // fading was complete by then.
        greeting.Display(new() { RichTextEnabled = true, Messages = [new("<b>So</b>, how")] }, () => Log.Add($"gone {greeting.CanvasGroup.Alpha}"));
        while (!greeting.ContinueButton.CanBePressed)
        {
            Frame();
            // The pattern finds a "<" with no ">" after it. It would match "<b" or "<b>So</", but
            // not "<b>So".
            Assert.DoesNotMatch("<[^>]*$", greeting.MessageText.Text);
        }
        Assert.Equal("<b>So</b>, how", greeting.MessageText.Text);
        Tap(greeting.ContinueButton);
        // Nothing may be reported directly after the tap, because the fading has only begun.
        Assert.Equal("", TakeLog());
        Advance(0.3);
        Assert.Equal("gone 0", TakeLog());
        ExpectFault("there is no text");
    }

    /// <summary>A message is centred in its speech bubble, so its first line would move if another line appeared later.</summary>
    [Fact]
    public void All_lines_of_a_greeting_take_up_their_space_before_they_are_typed()
    {
        Start();
        foreach (var entry in Greetings.All)
        {
            var greeting = Greetings.Speech.Copy(UnitorGame.WindowMgr!.TopUI);
            greeting.Display(entry.ReportPreset, static () => { });
            // Each message is typed on its own, and the tap at the end of a pass leads to the next
            // one.
            foreach (var _ in entry.ReportPreset.Messages)
            {
                List<float> heights = [];
                while (!greeting.ContinueButton.CanBePressed)
                {
                    Frame(seconds: 1 / 60f);
                    heights.Add(greeting.MessageText.PreferredSize.Y);
                }
                // The height of the finished text is the measure for all heights seen during
                // typing; a line added late would make the earlier ones smaller. This must be
                // compared before the tap, which may replace the text.
                Assert.All(heights, height => Assert.Equal(greeting.MessageText.PreferredSize.Y, height));
                Tap(greeting.ContinueButton);
            }
        }
    }

    [Fact]
    public void After_an_update_that_adds_landscapes_an_old_save_can_still_reach_the_last_landscape()
    {
        const int added = 3;
        var landscapes = Landscape.All;
        // The old save knows all landscapes but the last three. The index oldCount thus points at
        // the first added landscape, and next is the car that unlocks it.
        int oldCount = landscapes.Count - added, next = landscapes[oldCount].FirstCar;
        Start();
        Discover(next - 3);
        // The current town save is replaced by one generated from the old towns only. The restart
        // then makes the game load it as it would load a save from before the update.
        SaveData.TownState.WriteDefaults();
        var towns = Enumerable.Range(0, oldCount).Select(id => Landscapes.Towns.Value.GetTownDefinition(id)!);
        SaveData.TownState.GenerateWorldSaveFiles(new() { Towns = [.. towns] });
        Restart();
        Start();
        MergeNewCar(next - 2);
        Until(() => SceneObject.FindFirst<NewUnitDiscoveredWindowController>() == null);
        // Car next - 2 still belongs to the last old landscape, so the old save must work before
        // any added landscape is reached.
        Assert.Equal(landscapes[oldCount - 1].Art.World, ShownLandscape);
        MergeNewCar(landscapes[^1].FirstCar);
        Opened<WorldMapWindowController>();
        Assert.Equal(landscapes[^1].Art.World, ShownLandscape);
        // The jump to the last landscape skips the added ones before it, but their towns must be
        // unlocked as well.
        Assert.DoesNotContain(SaveData.TownState.GetTownWorld()!.Towns, town => town.IsLocked);
        Until(() => SceneObject.FindFirst<WorldMapWindowController>() == null);
        MergeNewCar(CarLevels.All.Count);
        Assert.Equal(CarLevels.All.Count, Mode.Economy.CurrentLastUnitLevelDiscovered);
    }

    [Fact]
    public void The_floating_particles_of_a_landscape_are_visible_after_a_restart()
    {
        Start();
        Discover(7);
        Restart();
        Start();
        // The particles are counted right after Start, with no time advanced in between, so they
        // must exist from the beginning.
        Assert.NotEqual(0, SceneObject.FindFirst<ViewParticleSystemBehavior>()!.Particles.Count);
    }

    /// <summary>
    /// The position in the table decides, not the level: at level 12, winter (5) wins over desert
    /// (10) because it is listed later. If no entry is unlocked yet, as at level 4 with a table
    /// that begins at 5, the island is chosen. A table with unknown names and one that cannot be
    /// read both lead to the desert at level 12.
    /// </summary>
    [Theory]
    [InlineData("", 6, "island")]
    [InlineData("", 20, "jungle")]
    [InlineData("""{"presets": {"main": [{"lvl": 1, "id": "island"}, {"lvl": 10, "id": "desert"}, {"lvl": 5, "id": "winter"}]}}""", 12, "winter")]
    [InlineData("""{"presets": {"main": [{"lvl": 5, "id": "winter"}, {"lvl": 10, "id": "desert"}]}}""", 4, "island")]
    [InlineData("""{"presets": {"main": [{"lvl": 1, "id": "moon"}, {"lvl": 10, "id": "nowhere"}]}}""", 12, "desert")]
    [InlineData("nonsense", 12, "desert")]
    public void Of_all_landscapes_that_the_best_car_has_unlocked_the_last_one_in_the_table_is_chosen(string table, int level, string land)
    {
        if (table != "") WriteLandscapes(table);
        Start();
        Assert.Equal(land, Landscapes.All.Value.GetPresetByUnitLevel(level)?.ID);
    }

    /// <summary>Writes a remote value that replaces the table of landscapes and the cars that unlock them.</summary>
    void WriteLandscapes(string table) => WriteRemoteValues($"{{\"backgrounds_config_v2\": {System.Text.Json.JsonSerializer.Serialize(table)}}}");

    /// <summary>On the map, the desert comes before the winter landscape.</summary>
    [Fact]
    public void The_map_leads_to_the_new_landscape_and_unlocks_its_town_if_a_remote_table_skips_landscapes_or_changes_their_order()
    {
        WriteLandscapes("""{"presets": {"main": [{"lvl": 1, "id": "island"}, {"lvl": 3, "id": "winter"}, {"lvl": 4, "id": "desert"}]}}""");
        Start();
        // Winter is pin 2 and the desert pin 1, so the first journey passes over town 1, which
        // stays locked. The second journey goes back to it and completes the set.
        AssertJourney(3, "winter", pin: 2, towns: [0, 2]);
        AssertJourney(4, "desert", pin: 1, towns: [0, 1, 2]);

        void AssertJourney(int car, string land, int pin, int[] towns)
        {
            MergeNewCar(car);
            var map = Opened<WorldMapWindowController>();
            // Halfway through the reveal, the map has finished moving but is still open, so its
            // position and pins can be read.
            Advance(map.HoldDuration + map.MoveDuration + map.RevealDuration / 2);
            // The pivot of the map equals the position of the pin when the map is centred on the
            // new landscape.
            Assert.Equal((land, map.GetPinPosition(pin)), (ShownLandscape, map.MapObject.Pivot));
            // State 1 marks the current pin, and exactly one pin may have it.
            var current = map.WorldMapPins.Index().Where(static pin => pin.Item.Value(WorldMapWindowController.StateParameter) == 1);
            Assert.Equal(pin, Assert.Single(current).Index);
            Assert.Equal(towns, SaveData.TownState.GetTownWorld()!.Towns.Where(town => !town.IsLocked).Select(town => town.ID));
            // The map must be gone before the next journey, because MergeNewCar drags cars on the
            // board beneath it.
            Until(() => SceneObject.FindFirst<WorldMapWindowController>() == null);
        }
    }

    [Fact]
    public void The_second_car_leads_to_no_journey_even_if_a_remote_table_lets_the_game_begin_in_the_desert()
    {
        // Cars 1 to 4 share the desert in this table, so the second car changes no landscape and
        // the map has no reason to open.
        WriteLandscapes("""{"presets": {"main": [{"lvl": 1, "id": "desert"}, {"lvl": 5, "id": "winter"}]}}""");
        Start();
        new TriggerEventNewUnitDiscovered().Execute(); // the tutorial for new players does this when they buy their first car
        MergeNewCar(2);
        Advance(2);
        Assert.Null(SceneObject.FindFirst<WorldMapWindowController>());
    }
}
