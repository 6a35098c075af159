/*
 * Runs three measurements with one shared window and renderer, but with a new game for each: the
 * textures loaded at the start, the time of a mode change, and the memory after visiting all
 * worlds twice. Change does the work for the last two: it requests a mode, then steps and draws
 * until that mode is ready. The changes back to the main mode are not reported, but each visit has
 * to begin there.
 */
using System.Diagnostics;
using Raylib_cs;

namespace Benchmarks;

/// <summary>
/// Measures how long a change of the game mode takes, with and without loading sprites, and how much memory stays in use afterwards.
/// </summary>
static class ModeCost
{
    public const string Name = "modes";

    const int Visits = 4;

    /// <summary>A clock that is 20 times too fast, so that the splash screen between two modes takes less time.</summary>
    sealed class FastTime : TimeProvider
    {
        /// <summary>
        /// Scales only the readings and leaves the timestamp frequency alone, so 50 ms of real time
        /// count as one second.
        /// </summary>
        public override long GetTimestamp() => 20 * Stopwatch.GetTimestamp();
    }

    public static void ShowInChildProcess() => ChildProcess.Run(Name);

    public static void Show()
    {
        using var window = new GameWindow(720, 1280);
        var renderer = new Renderer();
        ShowStart(renderer);
        ShowChange(renderer);
        ShowMemory(renderer);
    }

    /// <summary>
    /// Draws one frame before it returns, so the work of the first frame stays out of the times
    /// that Change measures. The caller has to dispose the game.
    /// </summary>
    static FreshGame Open(Renderer renderer, TimeProvider? time = null)
    {
        var game = new FreshGame(time, isInteractive: true);
        FreshGame.OpenMainScreen();
        EventManager.RefreshEventSkin(Mine.Event);
        Draw(renderer);
        return game;
    }

    static void Draw(Renderer renderer)
    {
        renderer.Draw(Canvas.Frame, new Fit(720, 1280));
        Raylib.SwapScreenBuffer();
    }

    /// <summary>Changes the game mode, and measures how long the change takes.</summary>
    /// <returns>The duration of the change in milliseconds.</returns>
    static double Change(Renderer renderer, GameModeDefinition mode)
    {
        // Reads the system's stopwatch instead of the game's clock, so the result is in real
        // milliseconds even with FastTime.
        long start = Stopwatch.GetTimestamp();
        MainScreenController.ChangeMode(mode);
        FreshGame.StepUntil(() =>
        {
            // Draws before each check, so the result includes rendering, up to the frame in which
            // the mode is ready.
            Draw(renderer);
            return SceneObject.FindFirst<MainScreenController>()!.Ready && GameMode.Current!.Definition == mode;
        });
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static void ShowStart(Renderer renderer)
    {
        using var game = Open(renderer);
        ShowLoadedSprites("Sprites of worlds that are loaded at the start");
    }

    static void ShowLoadedSprites(string title)
    {
        var skins = Assets.All<EventDefinition>().Select(definition => definition.GameModeSkin).Prepend(Skins.Cars);
        // Distinct is needed because a set that several skins share would otherwise be counted
        // more than once.
        string[] sets = [.. skins.SelectMany(SetsOf).Append(WorldMapWindow.Art.Set).Distinct()];
        double shown = Megabytes(Skins.Cars.Value.GetPictures(1)), all = Megabytes(sets);
        Array.ForEach(sets, Art.Unload); // necessary because the function Megabytes starts to load every texture that it checks
        Report.Title($"{title}, as a share of the visible ones");
        Report.Line("visible", shown, shown, unit: "MB");
        Report.Line("all", all, shown, limit: 1, unit: "MB");

        // A page counts only if its loading is already complete when asked for, which tells the
        // loaded pages from those that this call has only begun to load.
        static double Megabytes(IEnumerable<string> sets) =>
            sets.SelectMany(Art.Pages).Where(page => page.Load().IsCompleted).Sum(page => page.Bytes) / 1e6;
    }

    /// <summary>Returns the names of all sets of textures that a skin needs between the first and the last unit level.</summary>
    public static IEnumerable<string> SetsOf(AGameModeSkin skin) => Enumerable.Range(1, skin.GetUnitSkinCount()).SelectMany(skin.GetPictures).Distinct();

    static void ShowChange(Renderer renderer)
    {
        using var game = Open(renderer);
        double loaded = double.PositiveInfinity, unloaded = double.PositiveInfinity;
        for (int visit = 0; visit < Visits; visit++)
        {
            // Keeps the fastest of the visits, so that a single slow one does not distort the
            // result. This change comes without loading in advance, the one below after the
            // sprites for unit level 1 have arrived.
            unloaded = Math.Min(unloaded, Change(renderer, GameModes.Event));
            Change(renderer, GameModes.Main);
            var loading = Art.Load(Mine.GemsLook.Value.GetPictures(1));
            // Waits outside of Change, so the loading is not part of the measured time.
            FreshGame.StepUntil(() => !loading.KeepWaiting);
            loaded = Math.Min(loaded, Change(renderer, GameModes.Event));
            Change(renderer, GameModes.Main);
        }
        Report.Title("A change to the crystal mine");
        Report.Line("with loaded sprites", loaded, loaded);
        Report.Line("that has to load the sprites", unloaded, loaded, limit: 1.25);

        // Compares the worlds by the bytes of all their pages over all unit levels, and reads
        // these sizes without loading the pages.
        var largest = Assets.All<EventDefinition>().MaxBy(definition => SetsOf(definition.GameModeSkin).SelectMany(Art.Pages).Sum(page => page.Bytes))!;
        double largestUnloaded = double.PositiveInfinity;
        for (int visit = 0; visit < Visits; visit++)
        {
            largestUnloaded = Math.Min(largestUnloaded, Visit(renderer, largest));
            Change(renderer, GameModes.Main);
        }
        // The baseline is the mine without loaded sprites: if that takes 200 ms, a change of 300
        // ms is a ratio of 1.5.
        Report.Line($"to {largest.EventID}, the largest", largestUnloaded, unloaded, limit: 1.5);
    }

    static double Visit(Renderer renderer, EventDefinition world)
    {
        // Selects the world before the stopwatch in Change starts, so this step is not measured.
        EventManager.RefreshEventSkin(world);
        return Change(renderer, world.GameModeDefinition);
    }

    static void ShowMemory(Renderer renderer)
    {
        using var game = Open(renderer, new FastTime());
        // The initializers run from left to right, so the first tour is complete before the second
        // begins.
        double first = VisitAll(), second = VisitAll();
        Report.Title("Memory after a second visit to all worlds, as a share of that after the first");
        Report.Line("after the first", first, first, unit: "MB");
        Report.Line("after the second", second, first, limit: 1.01, unit: "MB");
        ShowLoadedSprites("Sprites of worlds that are still loaded after that");

        double VisitAll()
        {
            foreach (var world in Assets.All<EventDefinition>())
            {
                Visit(renderer, world);
                Change(renderer, GameModes.Main);
            }
            // Collects garbage first, so that only objects still in use count. This covers managed
            // memory; ShowLoadedSprites reports the textures.
            return GC.GetTotalMemory(forceFullCollection: true) / 1e6;
        }
    }
}
