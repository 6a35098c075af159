using System.Diagnostics;
using Content;
using Content.Modes;
using Engine;
using Game.Model.Root;
using Game.Model.Screens;

namespace Benchmarks;

/// <summary>What changes from mode to mode leave in memory.</summary>
static class ModeCost
{
    const int Changes = 40, WarmUp = 4;

    /// <summary>The splash need not stand for its second and a half.</summary>
    sealed class Hurry : TimeProvider
    {
        public override long GetTimestamp() => 20 * Stopwatch.GetTimestamp();
    }

    public static void Show()
    {
        string folder = Directory.CreateTempSubdirectory("unitor-modes").FullName;
        using var run = new Run(new RunOptions { Content = [GameStart.Assembly], DataFolder = folder, Time = new Hurry() });
        GameStart.Begin();
        StepUntilReady();
        double afterFew = 0;
        for (int change = 1; change <= Changes; change++)
        {
            MainScreenController.ChangeMode(change % 2 == 1 ? GameModes.Event : GameModes.Main);
            StepUntilReady();
            if (change == WarmUp) afterFew = Megabytes();
        }
        Report.Title("Memory of the game");
        Report.Line("after 4 changes of its mode", afterFew, afterFew, unit: "MB");
        Report.Line("after 40", Megabytes(), afterFew, limit: 1.01, unit: "MB");
        Directory.Delete(folder, recursive: true);
    }

    static void StepUntilReady()
    {
        do Run.Current.Step();
        while (UnitorGame.ScreenMgr.OrNone()?.ActiveSceneController is not MainScreenController { Ready: true });
    }

    static double Megabytes() => GC.GetTotalMemory(forceFullCollection: true) / 1e6;
}
