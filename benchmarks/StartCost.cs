using System.Collections;
using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace Benchmarks;

/// <summary>From the start of the process to the loading picture and to the island, beside an empty window.</summary>
static class StartCost
{
    public const string Name = "start";

    const int Tries = 5;

    /// <summary>Its pictures are about as large as those of the last car: larger ones take longer to read.</summary>
    const int UsualCar = 39;

    /// <param name="Program">As it was published.</param>
    /// <param name="Folder">With the saves. None for somebody who starts for the first time.</param>
    readonly record struct Kind(string Program, string What, string? Folder = null);

    /// <summary>Tells the moments by writing them, and leaves.</summary>
    sealed class Watch(bool isEmpty) : Component
    {
        /// <summary>The first step begins with this. Its picture has been shown when the next one does.</summary>
        protected internal override void OnStarted()
        {
            Run.Post(Tell);
            StartRoutine(Steps());
        }

        IEnumerator Steps()
        {
            yield return null;
            if (isEmpty)
            {
                Run.Quit();
                yield break;
            }
            yield return Wait.While(static () => UnitorGameLoader.IsOnScreen);
            yield return null;
            Tell();
            yield return Wait.RealSeconds(1);
            TellMemory();
        }

        /// <summary>What the game holds. The process keeps more, as the allocator likes.</summary>
        static void TellMemory()
        {
            double megabytes = GC.GetTotalMemory(forceFullCollection: true) / 1e6 + Texture.PixelsOnCard * 4 / 1e6;
            Console.WriteLine(megabytes.ToString(CultureInfo.InvariantCulture));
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
        using var deafServer = new TcpListener(IPAddress.Loopback, 0);
        deafServer.Start();
        using FreshGame usualCar = WithCar(UsualCar), lastCar = WithCar(int.MaxValue);
        using var waiting = WithCar(UsualCar, $"http://{deafServer.LocalEndpoint}");
        string published = Directory.CreateTempSubdirectory("unitor-published").FullName;
        string players = Published.ForPlayers(Path.Combine(published, "players"));
        string whole = Published.Whole(Path.Combine(published, "whole")), alone = Published.IslandAlone(whole, Path.Combine(published, "island"));
        var best = Best(
            new(players, "empty"), new(players, "game"), new(players, "game", usualCar.Folder), new(players, "game", lastCar.Folder),
            new(players, "game", waiting.Folder), new(whole, "game"), new(alone, "game"));
        Directory.Delete(published, recursive: true);
        var (empty, game, usual, last, waited, all, island) = (best[0], best[1], best[2], best[3], best[4], best[5], best[6]);
        Report.Title("From the start of the process, as a share of an empty window");
        Report.Line("an empty window", empty[0], empty[0]);
        Report.Line("the loading picture", game[0], empty[0], limit: 2);
        Report.Line("the island", game[1], empty[0], limit: 4);
        Report.Title("With the last car, as a share of that with car " + UsualCar);
        Report.Line("the island", last[1], usual[1], limit: 1.1);
        Report.Line("memory", last[2], usual[2], limit: 1.02, unit: "MB");
        Report.Title("How much longer a start takes whose server does not answer, as a share of a second");
        Report.Line("the island", waited[1] - usual[1], 1000, limit: 2.2);
        Report.Title("With the worlds of all events, as a share of the island alone");
        Report.Line("the island", all[1], island[1], limit: 1.05);
        Report.Line("memory", all[2], island[2], limit: 1.02, unit: "MB");
    }

    /// <summary>Of somebody whose board holds his best cars.</summary>
    /// <param name="server">Its address.</param>
    static FreshGame WithCar(int best, string? server = null)
    {
        var game = new FreshGame();
        if (server != null) ServedGame.Name(server, game.Folder);
        FreshGame.OpenMainScreen();
        var mode = GameMode.Current!;
        best = Math.Min(best, mode.Definition.GetMaxUnitLevel());
        mode.Economy.CurrentLastUnitLevelDiscovered = best;
        for (int i = 0; i < mode.SlotManager.Slots.Count; i++) mode.SlotContentManager.AddUnitToSlot(best - i, mode.SlotManager.Slots[i]);
        game.Run.ShutDown();
        return game;
    }

    /// <param name="folder">With the saves.</param>
    public static void Start(string what, string folder)
    {
        bool isEmpty = what == "empty";
        var run = new Run(new RunOptions { IsInteractive = true, DataFolder = folder, Content = [GameStart.Assembly] });
        Scenes.KeepAcrossScenes(Scenes.Active.Add(new SceneObject("watch") { new Watch(isEmpty) }));
        var beginning = isEmpty ? Run.Work(() => run.Step()) : GameStart.BeginInBackground();
        using var window = new GameWindow(360, 640);
        beginning.Wait();
        window.Play(run);
    }

    /// <summary>In turns, so that what else the machine does meets all of them.</summary>
    static double[][] Best(params Kind[] starts)
    {
        double[][] best = [.. starts.Select(_ => new double[] { double.PositiveInfinity, double.PositiveInfinity, double.PositiveInfinity })];
        for (int i = 0; i < Tries * starts.Length; i++)
        {
            var (program, what, saves) = starts[i % starts.Length];
            double[] figures = best[i % starts.Length];
            string folder = saves ?? Directory.CreateTempSubdirectory("unitor-start").FullName;
            using var child = Child.Run([Name, what, folder], reads: true, program, ("DOTNET_TieredCompilation", "1")); // as players start it
            for (int figure = 0; child.StandardOutput.ReadLine() is { } line; figure++)
                figures[figure] = Math.Min(figures[figure], double.Parse(line, CultureInfo.InvariantCulture));
            child.WaitForExit();
            if (saves == null) Directory.Delete(folder, recursive: true);
        }
        return best;
    }
}
