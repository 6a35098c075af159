using System.Diagnostics;
using Content;
using Content.Windows;
using Engine;
using Framework.View.Windows;
using Game.Model.Modes;
using Game.Model.Root;
using Game.Model.Screens;
using Game.Windows.Hud;
using Raylib_cs;

namespace Benchmarks;

/// <summary>What lies over the game, as a share of a frame of the main screen. Here filling the pixels counts too.</summary>
static class WindowCost
{
    public const string Name = "windows";

    const int WarmUp = 600, Frames = 100;

    public static void ShowApart()
    {
        using var child = Child.Run([Name]);
        child.WaitForExit();
    }

    public static void Show()
    {
        var saves = Directory.CreateTempSubdirectory("unitor-");
        try
        {
            using var window = new GameWindow(720, 1280);
            using var run = new Run(new RunOptions { Content = [GameStart.Assembly], DataFolder = saves.FullName });
            Show(run, new Renderer());
        }
        finally
        {
            saves.Delete(recursive: true);
        }
    }

    static void Show(Run run, Renderer renderer)
    {
        GameStart.Begin();
        StepUntil(() => UnitorGame.ScreenMgr.OrNone()?.ActiveSceneController is MainScreenController { Ready: true });
        GameMode.Current!.UnitBoxManager.Suspend();
        GameMode.Current.HelpHandManager.Enabled = false;
        var windows = UnitorGame.WindowMgr!;

        Report.Title("What lies over the game, as a share of a frame of the main screen");
        double screen = Measure(out long bytes);
        Report.Line("the main screen alone", screen, screen, bytes: bytes);

        var backdrop = CachedRenderTextures.CreateBackground(new());
        Report.Line("making a backdrop", Usual(() => CachedRenderTextures.RenderBackground(backdrop, new()), out _), screen, limit: 5);
        CachedRenderTextures.ReleaseBackground(backdrop);

        var dialog = windows.OpenWindowOnRoot(ConfirmationWindows.BeforeLeaving, ConfirmationWindows.Leave.Value)!;
        Report.Line("an open dialog", Measure(out bytes), screen, limit: 0.5, bytes);
        windows.CloseWindowImmediately(dialog);

        var unit = windows.OpenWindowOnRoot("NewUnitDiscovered")!;
        Report.Line("a new car that is finished", Measure(out bytes), screen, bytes: bytes);
        windows.CloseWindowImmediately(unit);

        GameMode.Current.Economy.AddPlayerXP(5);
        StepUntil(() => SceneObject.First<LevelUpPopUp>()!.GetDown<Button>(inactive: true)!.CanBePressed);
        Report.Line("a celebration that waits", Measure(out bytes), screen, bytes: bytes);

        double Measure(out long bytes)
        {
            for (int i = 0; i < WarmUp; i++) run.Step(); // until all have arrived
            return Usual(Frame, out bytes);
        }

        void Frame()
        {
            run.Step();
            renderer.Draw(Canvas.Frame, new Fit(720, 1280));
        }
    }

    /// <summary>The quarter that other programs disturb least tells, and of the bytes the least: in some frames a text changes.</summary>
    static double Usual(Action work, out long bytes)
    {
        var times = new double[Frames];
        bytes = long.MaxValue;
        for (int i = 0; i < Frames; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            work();
            bytes = Math.Min(bytes, GC.GetAllocatedBytesForCurrentThread() - before);
            Raylib.SwapScreenBuffer();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return times.Order().ElementAt(Frames / 4);
    }

    static void StepUntil(Func<bool> condition)
    {
        for (long start = Stopwatch.GetTimestamp(); !condition(); Run.Current.Step())
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > 30) throw new TimeoutException("The game does not get there.");
    }
}
