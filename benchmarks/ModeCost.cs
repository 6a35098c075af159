using System.Diagnostics;
using Content.Modes;
using Content.Worlds.Gems;
using Game.Meta.Events;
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
        using var game = new FreshGame(new Hurry());
        FreshGame.OpenMainScreen();
        EventManager.RefreshEventSkin(Mine.Event);
        double afterFew = 0;
        for (int change = 1; change <= Changes; change++)
        {
            MainScreenController.ChangeMode(change % 2 == 1 ? GameModes.Event : GameModes.Main);
            FreshGame.StepUntilMainScreen();
            if (change == WarmUp) afterFew = Megabytes();
        }
        Report.Title("Memory of the game");
        Report.Line("after 4 changes of its mode", afterFew, afterFew, unit: "MB");
        Report.Line("after 40", Megabytes(), afterFew, limit: 1.01, unit: "MB");
    }

    static double Megabytes() => GC.GetTotalMemory(forceFullCollection: true) / 1e6;
}
