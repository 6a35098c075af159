using System.Collections;
using System.Diagnostics;
using Content;
using Content.Boot;
using Engine;
using Framework.Core.Boot;
using Game.Model.Modes;
using Game.Model.Root;
using Game.Model.Screens;
using Game.Model.Wallet;

namespace Benchmarks;

/// <summary>What a frame costs without drawing it, and what it leaves to the garbage collector.</summary>
static class FrameCost
{
    const int Frames = 500, Turns = 7;

    internal sealed class Stepper : Component
    {
        protected internal override void OnFrame() => Object.Layer = (Object.Layer + 1) % 32;
    }

    sealed class Idler : Component;

    public static void Show()
    {
        Report.Title("One frame, as a share of that of 5,000 components");
        var baseline = Measure(() => Repeat(5000, () => Place(new Stepper())));
        Report.Line("5,000 components", baseline.Milliseconds, baseline.Milliseconds, bytes: baseline.Bytes);
        Show("1,000 tweens", () => Repeat(1000, Tween), limit: 2);
        Show("1,000 routines", () => Repeat(1000, () => Place(new Idler()).StartRoutine(Steps())), limit: 2);
        Show("1,000 animators", () => Repeat(1000, () => Place(Animator())));
        Show("loading screen", LoadingScreen);
        var atRest = Measure(() => MainScreen(isHelped: false));
        Report.Line("main screen at rest", atRest.Milliseconds, baseline.Milliseconds, limit: 5, atRest.Bytes);
        var searching = Measure(() => MainScreen(isHelped: true));
        Report.Title("The main screen, as a share of it at rest");
        Report.Line("while it looks for a hint", searching.Milliseconds, atRest.Milliseconds, limit: 2, searching.Bytes);

        void Show(string what, Action build, double limit = double.PositiveInfinity)
        {
            var cost = Measure(build);
            Report.Line(what, cost.Milliseconds, baseline.Milliseconds, limit, cost.Bytes);
        }
    }

    static void Repeat(int count, Action make)
    {
        for (int i = 0; i < count; i++) make();
    }

    static T Place<T>(T component) where T : Component
    {
        Scenes.Active.Add(new SceneObject("thing") { component });
        return component;
    }

    static void Tween()
    {
        float x = 0;
        Engine.Tween.To(() => x, v => x = v, 1, seconds: 1e6f);
    }

    static IEnumerator Steps()
    {
        while (true) yield return null;
    }

    static Animator Animator()
    {
        float x = 0, y = 0;
        return new Animator().With(new State("turn", new Clip(1, loop: true).Move(v => x = v, 0, 1).Move(v => y = v, 1, 0)));
    }

    /// <summary>The picture alone: its loader would lead on to the main screen.</summary>
    static void LoadingScreen()
    {
        var screen = LoaderScene.Loader.Build().Last();
        screen.Get<GameLoader>()!.DestroyNow();
        Scenes.Active.Add(screen);
    }

    /// <summary>An empty board and no money: there is nothing to point at.</summary>
    static void MainScreen(bool isHelped)
    {
        GameStart.Begin();
        while (UnitorGame.ScreenMgr.OrNone()?.ActiveSceneController is not MainScreenController { Ready: true }) Run.Current.Step();
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 0));
        GameMode.Current!.HelpHandManager.Enabled = isHelped;
        for (double end = Run.Clock.RealNow + 3; Run.Clock.RealNow < end;) Run.Current.Step();
    }

    /// <param name="build">Brings what is measured into the game.</param>
    /// <param name="work">What is done again and again; none plays on.</param>
    internal static (double Milliseconds, long Bytes) Measure(Action build, Action? work = null)
    {
        string folder = Directory.CreateTempSubdirectory("unitor-frames").FullName;
        using var run = new Run(new RunOptions { DataFolder = folder, Content = [GameStart.Assembly] });
        work ??= () => run.Step();
        build();
        Repeat(Frames, work); // compiles, and lets lists grow
        double best = double.PositiveInfinity;
        long bytes = long.MaxValue; // the least of all turns too: in some of them a text changes
        for (int turn = 0; turn < Turns; turn++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            Repeat(Frames, work);
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames);
            bytes = Math.Min(bytes, (GC.GetAllocatedBytesForCurrentThread() - before) / Frames);
        }
        Directory.Delete(folder, recursive: true);
        return (best, bytes);
    }
}
