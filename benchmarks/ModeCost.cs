using System.Diagnostics;
using Raylib_cs;

namespace Benchmarks;

/// <summary>The pictures of a world come and go with it: what changes from mode to mode take, and what they leave behind.</summary>
static class ModeCost
{
    public const string Name = "modes";

    const int Visits = 4;

    /// <summary>The splash need not stand for its second and a half.</summary>
    sealed class Hurry : TimeProvider
    {
        public override long GetTimestamp() => 20 * Stopwatch.GetTimestamp();
    }

    public static void ShowApart()
    {
        using var child = Child.Run([Name]);
        child.WaitForExit();
    }

    public static void Show()
    {
        using var window = new GameWindow(720, 1280);
        var renderer = new Renderer();
        ShowStart(renderer);
        ShowWay(renderer);
        ShowRest(renderer);
    }

    static FreshGame Open(Renderer renderer, TimeProvider? time = null)
    {
        var game = new FreshGame(time, isPlayed: true);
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

    /// <summary>As the player sees it.</summary>
    static double Change(Renderer renderer, GameModeDefinition mode)
    {
        long start = Stopwatch.GetTimestamp();
        MainScreenController.ChangeMode(mode);
        FreshGame.StepUntil(() =>
        {
            Draw(renderer);
            return SceneObject.FindFirst<MainScreenController>()!.Ready && GameMode.Current!.Definition == mode;
        });
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static void ShowStart(Renderer renderer)
    {
        using var game = Open(renderer);
        ShowRead("Pictures of worlds that a start reads");
    }

    static void ShowRead(string title)
    {
        var looks = Assets.All<EventDefinition>().Select(definition => definition.GameModeSkin).Prepend(Skins.Cars);
        string[] sets = [.. looks.SelectMany(SetsOf).Append(WorldMapWindow.Art.Set).Distinct()];
        double shown = Megabytes(Skins.Cars.Value.GetPictures(1)), all = Megabytes(sets);
        Array.ForEach(sets, Art.Unload); // who asks for them also reads them
        Report.Title($"{title}, as a share of those that are shown");
        Report.Line("those that are shown", shown, shown, unit: "MB");
        Report.Line("all", all, shown, limit: 1, unit: "MB");

        static double Megabytes(IEnumerable<string> sets) =>
            sets.SelectMany(Art.Pages).Where(page => page.Load().IsCompleted).Sum(page => page.Bytes) / 1e6;
    }

    /// <summary>Whatever the best unit is.</summary>
    public static IEnumerable<string> SetsOf(AGameModeSkin skin) => Enumerable.Range(1, skin.GetUnitSkinCount()).SelectMany(skin.GetPictures).Distinct();

    static void ShowWay(Renderer renderer)
    {
        using var game = Open(renderer);
        double read = double.PositiveInfinity, unread = double.PositiveInfinity;
        for (int visit = 0; visit < Visits; visit++)
        {
            unread = Math.Min(unread, Change(renderer, GameModes.Event));
            Change(renderer, GameModes.Main);
            var reading = Art.Load(Mine.GemsLook.Value.GetPictures(1));
            FreshGame.StepUntil(() => !reading.KeepWaiting);
            read = Math.Min(read, Change(renderer, GameModes.Event));
            Change(renderer, GameModes.Main);
        }
        Report.Title("A change to the crystal mine");
        Report.Line("with its pictures read", read, read);
        Report.Line("with its pictures still to be read", unread, read, limit: 1.25);

        var largest = Assets.All<EventDefinition>().MaxBy(definition => SetsOf(definition.GameModeSkin).SelectMany(Art.Pages).Sum(page => page.Bytes))!;
        double largestUnread = double.PositiveInfinity;
        for (int visit = 0; visit < Visits; visit++)
        {
            largestUnread = Math.Min(largestUnread, Visit(renderer, largest));
            Change(renderer, GameModes.Main);
        }
        Report.Line($"to {largest.EventID}, the largest, unread", largestUnread, unread, limit: 1.5);
    }

    static double Visit(Renderer renderer, EventDefinition world)
    {
        EventManager.RefreshEventSkin(world);
        return Change(renderer, world.GameModeDefinition);
    }

    static void ShowRest(Renderer renderer)
    {
        using var game = Open(renderer, new Hurry());
        double first = VisitAll(), second = VisitAll();
        Report.Title("Memory after a second visit to all worlds, as a share of that after the first");
        Report.Line("after the first", first, first, unit: "MB");
        Report.Line("after the second", second, first, limit: 1.01, unit: "MB");
        ShowRead("Pictures of worlds on the card after that");

        double VisitAll()
        {
            foreach (var world in Assets.All<EventDefinition>())
            {
                Visit(renderer, world);
                Change(renderer, GameModes.Main);
            }
            return GC.GetTotalMemory(forceFullCollection: true) / 1e6;
        }
    }
}
