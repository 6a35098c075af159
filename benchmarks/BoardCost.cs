using System.Diagnostics;
using Content;
using Engine;
using Framework.Core.Singletons;
using Game.Board.Items;
using Game.Model.Modes;
using Game.Model.Root;
using Game.Model.Screens;
using Game.Visuals.Units;
using Raylib_cs;

namespace Benchmarks;

/// <summary>What units on the board and on the road add to a frame of the main screen. The driver is told to do nothing.</summary>
static class BoardCost
{
    public const string Name = "board";

    const int Places = 12, WarmUp = 1500, Frames = 1500;

    public static void ShowApart()
    {
        using var child = Child.Run([Name], variables: ("GALLIUM_NOOP", "true"));
        child.WaitForExit();
    }

    public static void Show()
    {
        using var window = new GameWindow(720, 1280);
        var (empty, _) = Measure(units: 0);
        var (full, withPicture) = Measure(units: Places);
        Report.Title("A frame of the main screen");
        Report.Line("with an empty board", empty, empty);
        Report.Line("with 12 units, 8 of them in turbo", full, empty, limit: 2);
        Report.Title("The same, as a share of that with 12 units");
        Report.Line("while a car's picture is taken", withPicture, full, limit: 2);
    }

    static (double Usual, double WithPicture) Measure(int units)
    {
        var saves = Directory.CreateTempSubdirectory("unitor-");
        try
        {
            using var run = new Run(new RunOptions { Content = [GameStart.Assembly], DataFolder = saves.FullName });
            Open(units);
            var renderer = new Renderer();
            Time(run, renderer, WarmUp);
            double usual = Time(run, renderer, Frames);
            return (usual, Time(run, renderer, ForgetPictures()));
        }
        finally
        {
            saves.Delete(recursive: true);
        }
    }

    /// <returns>What the fastest tenth stays below: other programs disturb the rest.</returns>
    static double Time(Run run, Renderer renderer, int frames)
    {
        var times = new double[frames];
        for (int i = 0; i < frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            run.Step();
            renderer.Draw(Canvas.Frame, new Fit(720, 1280));
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            Raylib.SwapScreenBuffer();
        }
        return times.Order().ElementAt(frames / 10);
    }

    /// <summary>Those of units that the player has not seen are taken again, one a frame.</summary>
    /// <returns>In so many frames.</returns>
    static int ForgetPictures()
    {
        var mode = GameMode.Current!;
        foreach (var unit in mode.GameModeSkin.UnitSkins) unit.SpriteFront = Sprite.Empty;
        Singleton.GetInstance<UnitSpritePrerenderer>()!.RenderUnits(mode);
        return 2 * (mode.GameModeSkin.UnitSkins.Count - mode.Economy.CurrentLastUnitLevelDiscovered - 1);
    }

    /// <summary>A board of twelve places. All units but the first four drive in turbo.</summary>
    public static void Open(int units)
    {
        const int level = 20;
        GameStart.Begin();
        StepUntil(() => UnitorGame.ScreenMgr.OrNone()?.ActiveSceneController is MainScreenController { Ready: true });
        var mode = GameMode.Current!;
        mode.UnitBoxManager.Suspend();
        mode.Economy.State.PlayerLevel = level;
        mode.Economy.SignalOnPlayerLevelChanged.Dispatch(level, new Dictionary<string, double>());
        StepUntil(() => mode.SlotManager.Slots.Count >= Places && !mode.SlotManager.IsTransitionInProgress);
        for (int i = 0; i < units; i++) ((SlotUnitController)mode.SlotContentManager.AddUnit(i + 1)!.Content!).IsEarning = i >= 4;
        if (units > 0) mode.EarningArea.DoubleSpeed.AddTimeOrStart(600);
    }

    static void StepUntil(Func<bool> condition)
    {
        for (long start = Stopwatch.GetTimestamp(); !condition(); Run.Current.Step())
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > 30) throw new TimeoutException("The main screen does not come.");
    }
}
