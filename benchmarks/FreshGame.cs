using System.Diagnostics;
using Content;
using Content.Tutorials;
using Engine;
using Framework.Core.Root;
using Game.Model.Root;
using Game.Model.Screens;
using Game.Tutorials.Engine;

namespace Benchmarks;

/// <summary>A run in which nothing was saved, and which leaves nothing behind.</summary>
sealed class FreshGame : IDisposable
{
    public FreshGame(TimeProvider? time = null) =>
        Run = new Run(new RunOptions { Content = [GameStart.Assembly], DataFolder = Folder, Time = time ?? TimeProvider.System });

    public string Folder { get; } = Directory.CreateTempSubdirectory("unitor-").FullName;
    public Run Run { get; }

    public void Dispose()
    {
        Run.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    /// <summary>Without the player's first lesson, which would come before long.</summary>
    public static void OpenMainScreen()
    {
        GameStart.Begin();
        StepUntilMainScreen();
        AGame.Service<ITutorialsManager>()!.SetTutorialFlagCompleted(Lessons.IntroTutorialFlag, true);
    }

    public static void StepUntilMainScreen() =>
        StepUntil(static () => UnitorGame.ScreenMgr.OrNone()?.ActiveSceneController is MainScreenController { Ready: true });

    /// <summary>At least one step.</summary>
    public static void StepUntil(Func<bool> condition)
    {
        long start = Stopwatch.GetTimestamp();
        do
        {
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > 30) throw new TimeoutException("The game does not get there.");
            Run.Current.Step();
        }
        while (!condition());
    }
}
