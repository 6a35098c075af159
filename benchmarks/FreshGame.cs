using System.Diagnostics;

namespace Benchmarks;

/// <summary>A run in which nothing was saved, and which leaves nothing behind.</summary>
sealed class FreshGame : IDisposable
{
    /// <param name="isPlayed">Reads pictures ahead, as for a player.</param>
    public FreshGame(TimeProvider? time = null, bool isPlayed = false) => Run = new Run(new RunOptions
    {
        Content = [GameStart.Assembly],
        DataFolder = Folder,
        Time = time ?? TimeProvider.System,
        IsInteractive = isPlayed,
    });

    public string Folder { get; } = Directory.CreateTempSubdirectory("unitor-").FullName;
    public Run Run { get; }

    public void Dispose()
    {
        Run.MakeCurrent(); // a second game may have been the last
        Run.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    /// <summary>Without lessons, which would come before long.</summary>
    public static void OpenMainScreen()
    {
        GameStart.Begin();
        if (ConsentManager.HasQuestions) ServedGame.AnswerQuestions();
        StepUntilMainScreen();
        Tests.WholeGameTest.LearnEverything();
    }

    public static void StepUntilMainScreen() =>
        StepUntil(static () => UnitorGame.ScreenMgr?.ActiveSceneController is MainScreenController { Ready: true });

    /// <summary>Steps the game until a condition holds, at least once.</summary>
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
