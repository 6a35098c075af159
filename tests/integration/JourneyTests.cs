namespace Tests;

/// <summary>The best car leads through the landscapes.</summary>
public class JourneyTests : WholeGameTest
{
    static string Land => SceneObject.FindFirst<Game.TemplateSwitcher>()!.CurrentInstance!.GetInChildren<MultiTemplateSwitcher>()!.CurrentInstance!.Name;

    /// <summary>Two equal cars of the level before it become the new one.</summary>
    void Make(int level)
    {
        Discover(level - 1);
        Mode.SlotContentManager.ClearAllSlots();
        foreach (int index in (int[])[0, 1])
        {
            Mode.SlotContentManager.RemoveContentFromSlot(Slots[index]); // a box that asks for a rating
            Mode.SlotContentManager.AddUnitToSlot(level - 1, Slots[index]);
        }
        do Advance(2);
        while (TapInterruptionAway());
        Drag(Slots[0].Object, Slots[1].Object);
        Opened<NewUnitDiscoveredWindowController>();
        Advance(4);
        Tap(SceneObject.FindFirst<NewUnitDiscoveredWindowController>()!.GetInChildren<CloseWindowButton>()!);
    }

    [Fact]
    public void The_seventh_car_leads_over_the_map_to_the_desert_where_a_camel_greets_the_eighth()
    {
        Start();
        Assert.Equal("island", Land);
        Make(7);
        Opened<WorldMapWindowController>();
        Assert.Equal("desert", Land);
        Assert.Equal([0, 1], SaveData.TownState.GetTownWorld()!.Towns.Where(town => !town.IsLocked).Select(town => town.ID));
        Restart(killed: true); // with the map open
        Start();
        Assert.Equal("desert", Land);

        Interruptions.Begin("banner");
        Make(8);
        Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        Change(GameModes.Event);
        Advance(60);
        Assert.Null(SceneObject.FindFirst<SoldierReportController>()); // it waits at home
        Change(GameModes.Main);
        Until(() => SceneObject.FindFirst<SoldierReportController>() != null);
        var camel = SceneObject.FindFirst<SoldierReportController>()!;
        Assert.False(camel.ContinueButton.CanBePressed); // he is still speaking
        Advance(5);
        Assert.StartsWith("So, how", camel.MessageText.Text);
        Assert.DoesNotContain(SceneObject.FindAll<HelpHandController>(), static hand => hand.IsRunning); // nothing below can be pressed
        Tap(camel.ContinueButton);
        Advance(1.2);
        Press(Key.Enter);
        Advance(0.2);
        Assert.Null(SceneObject.FindFirst<SoldierReportController>());
    }

    /// <summary>The window that both wait for closes.</summary>
    [Fact]
    public void A_journey_goes_before_a_greeting()
    {
        Start();
        var window = UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.PlayerProfile);
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelWindowClosed(Mode.GameModeSkin.Reports[0].Level, Mode.Definition));
        Advance(1);
        MainScreenController.ChangeMode(GameModes.Event);
        UnitorGame.WindowMgr.CloseWindow(window);
        Until(() => !Mode.IsMainGameMode && SceneObject.FindFirst<MainScreenController>()!.Ready);
        Assert.Null(SceneObject.FindFirst<SoldierReportController>());
        Change(GameModes.Main);
        Until(() => SceneObject.FindFirst<SoldierReportController>() != null);
    }

    [Fact]
    public void A_greeting_types_no_tags_and_what_comes_next_waits_until_it_has_gone()
    {
        Start();
        var greeting = Greetings.Speech.Copy(UnitorGame.WindowMgr!.TopUI);
        greeting.Display(new() { RichTextEnabled = true, Messages = [new("<b>So</b>, how")] }, () => Log.Add($"gone {greeting.CanvasGroup.Alpha}"));
        while (!greeting.ContinueButton.CanBePressed)
        {
            Frame();
            Assert.DoesNotMatch("<[^>]*$", greeting.MessageText.Text);
        }
        Assert.Equal("<b>So</b>, how", greeting.MessageText.Text);
        Tap(greeting.ContinueButton);
        Assert.Equal("", TakeLog());
        Advance(0.3);
        Assert.Equal("gone 0", TakeLog());
        ExpectFault("there is no text");
    }

    [Fact]
    public void Who_had_come_to_the_end_of_a_shorter_road_goes_on_to_its_new_end()
    {
        const int further = 3;
        var road = Landscape.All;
        int old = road.Count - further, next = road[old].FirstCar;
        Start();
        Discover(next - 3);
        SaveData.TownState.WriteDefaults();
        SaveData.TownState.GenerateWorldSaveFiles(new() { Towns = [.. Enumerable.Range(0, old).Select(id => Landscapes.Towns.Value.GetTownDefinition(id)!)] });
        Restart();
        Start();
        Make(next - 2);
        Until(() => SceneObject.FindFirst<NewUnitDiscoveredWindowController>() == null);
        Assert.Equal(road[old - 1].Art.World, Land);
        Make(road[^1].FirstCar);
        Opened<WorldMapWindowController>();
        Assert.Equal(road[^1].Art.World, Land);
        Assert.DoesNotContain(SaveData.TownState.GetTownWorld()!.Towns, town => town.IsLocked);
        Until(() => SceneObject.FindFirst<WorldMapWindowController>() == null);
        Make(CarLevels.All.Count);
        Assert.Equal(CarLevels.All.Count, Mode.Economy.CurrentLastUnitLevelDiscovered);
    }

    [Fact]
    public void Snow_falls_after_a_start_as_it_did_before()
    {
        Start();
        Discover(7);
        Restart();
        Start();
        Assert.NotEqual(0, SceneObject.FindFirst<ViewParticleSystemBehavior>()!.Particles.Count);
    }

    [Theory]
    [InlineData("", 6, "island")]
    [InlineData("", 20, "jungle")]
    [InlineData("""{"presets": {"main": [{"lvl": 1, "id": "island"}, {"lvl": 10, "id": "desert"}, {"lvl": 5, "id": "winter"}]}}""", 12, "winter")]
    [InlineData("""{"presets": {"main": [{"lvl": 5, "id": "winter"}, {"lvl": 10, "id": "desert"}]}}""", 4, "island")]
    [InlineData("""{"presets": {"main": [{"lvl": 1, "id": "moon"}, {"lvl": 10, "id": "nowhere"}]}}""", 12, "desert")]
    [InlineData("nonsense", 12, "desert")]
    public void The_last_land_of_the_table_that_the_best_car_has_reached_is_shown(string table, int level, string land)
    {
        if (table != "") WriteRemoteValues($"{{\"backgrounds_config_v2\": {System.Text.Json.JsonSerializer.Serialize(table)}}}");
        Start();
        Assert.Equal(land, Landscapes.All.Value.GetPresetByUnitLevel(level)?.ID);
    }
}
