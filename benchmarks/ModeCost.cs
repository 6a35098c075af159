using System.Diagnostics;
using Content.Modes;
using Content.Windows;
using Content.Worlds.Gems;
using Engine;
using Game.Meta.Events;
using Game.Model.Modes;
using Game.Model.Screens;
using Game.Visuals.Skins;
using Raylib_cs;

namespace Benchmarks;

/// <summary>The pictures of a world come and go with it: what changes from mode to mode take, and what they leave behind.</summary>
static class ModeCost
{
    public const string Name = "modes";

    const int Changes = 40, WarmUp = 4, Visits = 4;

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
            return SceneObject.First<MainScreenController>()!.Ready && GameMode.Current!.Definition == mode;
        });
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static void ShowStart(Renderer renderer)
    {
        using var game = Open(renderer);
        IEnumerable<AGameModeSkin> looks = [Skins.Cars.Value, .. Assets.All<EventDefinition>().Select(definition => definition.GameModeSkin)];
        var worlds = from look in looks from level in Enumerable.Range(1, look.GetUnitSkinCount()) from set in look.GetPictures(level) select set;
        string[] sets = [.. worlds.Append(WorldMapWindow.Art.Set).Distinct()];
        double shown = Megabytes(Skins.Cars.Value.GetPictures(1)), all = Megabytes(sets);
        Array.ForEach(sets, Art.Forget); // who asks for them also reads them
        Report.Title("Pictures of worlds that a start reads, as a share of those that it shows");
        Report.Line("those that it shows", shown, shown, unit: "MB");
        Report.Line("all that it has read", all, shown, limit: 1, unit: "MB");

        static double Megabytes(IEnumerable<string> sets) =>
            sets.SelectMany(Art.Pages).Where(page => page.Load().IsCompleted).Sum(page => page.Bytes) / 1e6;
    }

    static void ShowWay(Renderer renderer)
    {
        using var game = Open(renderer);
        double read = double.PositiveInfinity, unread = double.PositiveInfinity;
        for (int visit = 0; visit < Visits; visit++)
        {
            unread = Math.Min(unread, Change(renderer, GameModes.Event));
            Change(renderer, GameModes.Main);
            var reading = Art.Read(Mine.GemsLook.Value.GetPictures(1));
            FreshGame.StepUntil(() => !reading.KeepWaiting);
            read = Math.Min(read, Change(renderer, GameModes.Event));
            Change(renderer, GameModes.Main);
        }
        Report.Title("A change to the crystal mine");
        Report.Line("with its pictures read", read, read);
        Report.Line("with its pictures still to be read", unread, read, limit: 1.25);
    }

    static void ShowRest(Renderer renderer)
    {
        using var game = Open(renderer, new Hurry());
        var (memory, card) = (0.0, 0.0);
        for (int change = 1; change <= Changes; change++)
        {
            Change(renderer, change % 2 == 1 ? GameModes.Event : GameModes.Main);
            if (change == WarmUp) (memory, card) = (Memory(), CardMemory.Megabytes());
        }
        Report.Title($"After {Changes} changes of the mode, as a share of that after {WarmUp}");
        Report.Line("memory", Memory(), memory, limit: 1.01, unit: "MB");
        Report.Line("pictures on the card", CardMemory.Megabytes(), card, limit: 1.01, unit: "MB");

        static double Memory() => GC.GetTotalMemory(forceFullCollection: true) / 1e6;
    }
}
