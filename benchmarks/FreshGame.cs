using System.Diagnostics;

namespace Benchmarks;

/// <summary>A new game without saves, whose files are deleted when it is disposed of.</summary>
sealed class FreshGame : IDisposable
{
    /// <param name="isInteractive">Whether the game behaves as it does for a player. For example, it then loads the sprites of a scene in
    /// advance.</param>
    public FreshGame(TimeProvider? time = null, bool isInteractive = false) => Run = new Run(new RunOptions
    {
        Content = [GameStart.Assembly],
        DataFolder = Folder,
        Time = time ?? TimeProvider.System,
        IsInteractive = isInteractive,
    });

    public string Folder { get; } = Directory.CreateTempSubdirectory("unitor-").FullName;
    public Run Run { get; }

    public void Dispose()
    {
        Run.MakeCurrent(); // only the current game can be disposed of, and a benchmark can have several
        Run.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    /// <summary>
    /// Starts the game and opens its main screen. All tutorials are marked as completed, except the one about mystery boxes.
    /// </summary>
    public static void OpenMainScreen()
    {
        GameStart.Begin();
        if (ConsentManager.HasQuestions) ServedGame.AnswerQuestions();
        StepUntilMainScreen();
        Tests.WholeGameTest.LearnEverything();
    }

    public static void StepUntilMainScreen() =>
        StepUntil(static () => UnitorGame.ScreenMgr?.ActiveSceneController is MainScreenController { Ready: true });

    /// <summary>Steps the game at least once, until the condition is true. Throws an exception after 30 seconds.</summary>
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
