/*
 * Opens one separate game for each landscape and event, and compares the time of its frames with
 * that of the island. Show warms up all landscapes, measures them by turns and reports them; its
 * local function ShowEvents then does the same for each event in a normal and a turbo game. All
 * games share one window and renderer, and a frame steps whichever game is current in Run.Current.
 * Enter must therefore run before Frame.
 */
using System.Text.Json;
using Raylib_cs;

namespace Benchmarks;

/// <summary>
/// Measures how long a frame takes in several landscapes and in each event, compared with the first landscape, the island.
/// </summary>
static class WorldCost
{
    public const string Name = "worlds";

    const int Units = 12, WarmUp = 1000, Turns = 400, Frames = 4;

    /// <summary>
    /// Two times of the day with different light, on a scale from 0 (morning) to 1 (next morning). A change from one to the other changes
    /// the colours of the landscape.
    /// </summary>
    const float Dusk = 0.55f, Night = 0.6f;

    /// <summary>
    /// Limit goes to Report.Line with the cost of the world and that of the island. The island is
    /// the yardstick itself, so its limit is infinite.
    /// </summary>
    sealed record World(string What, double Limit, FreshGame Game, bool IsDusk = false);

    public static void ShowInChildProcess() => ChildProcess.Run(Name, ChildProcess.NoDrawing);

    public static void Show()
    {
        using var window = new GameWindow(720, 1280);
        var renderer = new Renderer();
        var fit = new Fit(720, 1280);
        World[] worlds =
        [
            new("the island", double.PositiveInfinity, OpenLandscape("island")),
            new("the same through a camera of its own", 1.05, OpenLandscape("island", UseCamera)),
            new("the desert", 1.3, OpenLandscape("desert")),
            new("the winter with its snow", 1.3, OpenLandscape("winter")),
            new("the same at dusk", 1.5, OpenLandscape("winter"), IsDusk: true),
            new("the jungle", 1.3, OpenLandscape("jungle")),
            new("the moon", 1.3, OpenLandscape("moon")),
        ];
        // The result of this warm-up is dropped.
        Cost.Of(1, WarmUp, [.. worlds.Select(Enter)]);
        // Enter(world) switches to the game of this world. The time for that is not reported, because the first frames after a switch are
        // slower.
        var costs = Cost.Of(Turns, Frames, [.. worlds.SelectMany(world => (Action[])[Enter(world), () => Frame(world.IsDusk)])]);

        Report.Title($"{Frames} frames with eight units on the track, as a share of those on the island");
        for (int i = 0; i < worlds.Length; i++)
        {
            // Each world has two actions, so its entry is at 2 * i and its measured frames are at
            // 2 * i + 1. The desert, with i = 2, reads costs[5]; costs[1] belongs to the island.
            Report.Line(worlds[i].What, costs[2 * i + 1], costs[1], worlds[i].Limit);
            // The island stays open, because ShowEvents measures it again beside each event.
            if (i > 0) worlds[i].Game.Dispose();
        }
        ShowEvents(worlds[0]);

        void ShowEvents(World island)
        {
            island.Game.Run.MakeCurrent();
            Report.Title("The same in the worlds of all events");
            // The list holds IDs instead of definitions, because OpenEvent looks up the definition
            // again in the game that it has just opened.
            foreach (var definition in Assets.All<EventDefinition>().Select(definition => definition.EventID).ToList())
            {
                World[] pair =
                [
                    new(definition, 2, OpenEvent(definition, isTurbo: false)),
                    new($"{definition}, in turbo", 2, OpenEvent(definition, isTurbo: true)),
                ];
                // The island comes first, so costs[1] is again its time, measured in the same
                // turns as the pair.
                World[] all = [island, .. pair];
                Cost.Of(1, WarmUp, [.. all.Select(Enter)]);
                var costs = Cost.Of(Turns / 4, Frames, [.. all.SelectMany(world => (Action[])[Enter(world), () => Frame(isDusk: false)])]);
                for (int i = 1; i < all.Length; i++)
                {
                    Report.Line(all[i].What, costs[2 * i + 1], costs[1], all[i].Limit);
                    // Disposing of the pair here keeps no more than the island and two event games
                    // open at a time.
                    all[i].Game.Dispose();
                }
            }
            island.Game.Dispose();
        }

        Action Enter(World world) => () =>
        {
            world.Game.Run.MakeCurrent();
            Frame(world.IsDusk);
        };

        void Frame(bool isDusk)
        {
            // Each frame at dusk jumps to the other time: 0.55 is below Night and becomes 0.6,
            // which then becomes 0.55 again. The light thus changes in every measured frame.
            if (isDusk) DayNightCyclePlayer.CurrentTime = DayNightCyclePlayer.CurrentTime < Night ? Night : Dusk;
            Run.Current.Step();
            renderer.Draw(Canvas.Frame, fit);
            Raylib.SwapScreenBuffer();
        }
    }

    /// <summary>Opens the main mode with this landscape instead of the usual ones.</summary>
    static FreshGame OpenLandscape(string id, Action? change = null)
    {
        var game = new FreshGame();
        string services = Directory.CreateDirectory(Path.Combine(game.Folder, "services")).FullName;
        // The setting is a string that itself contains JSON, so the table is serialized once more
        // to escape its quotes. The file must exist before the main screen opens.
        string table = $$$"""{"presets": {"main": [{"lvl": 1, "id": "{{{id}}}"}]}}""";
        File.WriteAllText(Path.Combine(services, "remote-config.json"), $"{{\"backgrounds_config_v2\": {JsonSerializer.Serialize(table)}}}");
        FreshGame.OpenMainScreen();
        BoardCost.Fill(Units);
        var background = Landscapes.All.Value.AvailablePresets.Single(land => land.ID == id).Background;
        // Without this check, a wrong landscape would be measured under this name. It also throws
        // if there is no switcher at all, since All is true for an empty sequence.
        if (SceneObject.FindAll<MultiTemplateSwitcher>().All(switcher => switcher.TemplateSwitcher.CurrentTemplate != background))
            throw new InvalidOperationException($"The game does not show the landscape \"{id}\".");
        change?.Invoke();
        return game;
    }

    static FreshGame OpenEvent(string id, bool isTurbo)
    {
        var game = new FreshGame();
        FreshGame.OpenMainScreen();
        var definition = Assets.All<EventDefinition>().First(definition => definition.EventID == id);
        EventManager.RefreshEventSkin(definition);
        MainScreenController.ChangeMode(definition.GameModeDefinition);
        FreshGame.StepUntilMainScreen();
        BoardCost.Fill(Units, isTurbo);
        return game;
    }

    static void UseCamera()
    {
        // One camera serves all canvases found at this moment, so this runs after the main screen
        // is open and the board is filled.
        var camera = new Engine.Camera { Position = new(1, 1), Size = Screen.Size };
        foreach (var canvas in SceneObject.FindAll<Canvas>()) canvas.WorldCamera = camera;
    }
}
