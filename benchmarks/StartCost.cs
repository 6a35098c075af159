using System.Collections;
using System.Diagnostics;
using System.Globalization;
using Content;
using Engine;
using Framework.Core.Boot;

namespace Benchmarks;

/// <summary>From the start of the process to the loading picture and to its end, beside an empty window.</summary>
static class StartCost
{
    public const string Name = "start";

    const int Tries = 5;

    /// <summary>Tells the moments by writing them, and leaves.</summary>
    sealed class Watch(bool isEmpty) : Component
    {
        protected internal override void OnStarted() => StartRoutine(Steps());

        IEnumerator Steps()
        {
            while (!isEmpty && SceneObject.First<GameLoader>() == null) yield return null;
            if (!isEmpty) SceneObject.First<GameLoader>()!.SignalOnProgressChanged.AddListener(Follow);
            yield return null; // now the frame has been shown
            Tell();
            if (isEmpty) Run.Quit();
        }

        static void Follow(float progress)
        {
            if (progress < 1) return;
            Tell();
            Run.Quit();
        }

        static void Tell()
        {
            double milliseconds = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
            Console.WriteLine(milliseconds.ToString(CultureInfo.InvariantCulture));
        }
    }

    public static void Show()
    {
        var (empty, game) = (Best("empty", moments: 1), Best("game", moments: 2));
        Report.Title("From the start of the process, as a share of an empty window");
        Report.Line("an empty window", empty[0], empty[0]);
        Report.Line("the loading picture", game[0], empty[0], limit: 2);
        Report.Line("100 %", game[1], empty[0], limit: 4);
    }

    public static void Start(string what)
    {
        string folder = Directory.CreateTempSubdirectory("unitor-start").FullName;
        var run = new Run(new RunOptions { IsPlayed = true, DataFolder = folder, Content = [GameStart.Assembly] });
        if (what == "game") GameStart.Begin();
        Scenes.Keep(Scenes.Active.Add(new SceneObject("watch") { new Watch(isEmpty: what == "empty") }));
        using (var window = new GameWindow(360, 640)) window.Play(run);
        Directory.Delete(folder, recursive: true);
    }

    static double[] Best(string what, int moments)
    {
        double[] best = [.. Enumerable.Repeat(double.PositiveInfinity, moments)];
        for (int i = 0; i < Tries; i++)
        {
            using var child = Child.Run([Name, what], reads: true, ("DOTNET_TieredCompilation", "1")); // as players start it
            for (int moment = 0; moment < moments; moment++)
                best[moment] = Math.Min(best[moment], double.Parse(child.StandardOutput.ReadLine()!, CultureInfo.InvariantCulture));
            child.WaitForExit();
        }
        return best;
    }
}
