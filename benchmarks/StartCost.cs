using System.Collections;
using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace Benchmarks;

/// <summary>
/// Measures the time from the start of the process until the loading screen and the main screen are visible, compared with an empty window.
/// </summary>
static class StartCost
{
    public const string Name = "start";

    const int Tries = 5;

    /// <summary>
    /// The number of the car that is compared with the game's last car. Both have larger sprites than most cars, and should load about
    /// equally fast.
    /// </summary>
    const int ComparedCar = 39;

    /// <param name="Program">The path of the published benchmark program.</param>
    /// <param name="What">What the program opens: "game", or "empty" for an empty window.</param>
    /// <param name="Folder">The folder with the saves, or null for a new player.</param>
    readonly record struct Variant(string Program, string What, string? Folder = null);

    /// <summary>
    /// Writes three numbers to the console: the time until the first frame, the time until the main screen is visible, and the memory use.
    /// If the program opens only an empty window, writes just the first number. Then ends the program.
    /// </summary>
    sealed class StartReporter(bool isEmpty) : Component
    {
        protected internal override void OnStarted()
        {
            Run.Post(WriteTime); // at the beginning of the second frame, when the first one is visible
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
            WriteTime();
            yield return Wait.RealSeconds(1);
            WriteMemory();
        }

        /// <summary>
        /// Writes the size of all objects and textures in megabytes, without the mipmaps of the textures. The memory of the whole process
        /// would also depend on the allocator.
        /// </summary>
        static void WriteMemory()
        {
            double megabytes = GC.GetTotalMemory(forceFullCollection: true) / 1e6 + Texture.PixelsOnCard * 4 / 1e6;
            Console.WriteLine(megabytes.ToString(CultureInfo.InvariantCulture));
            Run.Quit();
        }

        static void WriteTime()
        {
            double milliseconds = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
            Console.WriteLine(milliseconds.ToString(CultureInfo.InvariantCulture));
        }
    }

    public static void Show()
    {
        using var silentServer = new TcpListener(IPAddress.Loopback, 0);
        silentServer.Start();
        using FreshGame comparedCar = WithCar(ComparedCar), lastCar = WithCar(int.MaxValue);
        using var withSilentServer = WithCar(ComparedCar, $"http://{silentServer.LocalEndpoint}");
        string published = Directory.CreateTempSubdirectory("unitor-published").FullName;
        string forPlayers = Published.ForPlayers(Path.Combine(published, "players"));
        string withEvents = Published.WithEvents(Path.Combine(published, "with-events"));
        string withoutEvents = Published.WithoutEvents(withEvents, Path.Combine(published, "without-events"));
        var best = MeasureStarts(
            new(forPlayers, "empty"), new(forPlayers, "game"), new(forPlayers, "game", comparedCar.Folder), new(forPlayers, "game", lastCar.Folder),
            new(forPlayers, "game", withSilentServer.Folder), new(withEvents, "game"), new(withoutEvents, "game"));
        Directory.Delete(published, recursive: true);
        var (empty, game, compared, last, delayed, allWorlds, island) = (best[0], best[1], best[2], best[3], best[4], best[5], best[6]);
        Report.Title("From the start of the process, as a share of an empty window");
        Report.Line("an empty window", empty[0], empty[0]);
        Report.Line("the loading screen", game[0], empty[0], limit: 2);
        Report.Line("the main screen", game[1], empty[0], limit: 4);
        Report.Title("With the last car, as a share of that with car " + ComparedCar);
        Report.Line("the main screen", last[1], compared[1], limit: 1.1);
        Report.Line("memory", last[2], compared[2], limit: 1.02, unit: "MB");
        Report.Title("The delay caused by a server that does not answer, as a share of a second");
        Report.Line("the main screen", delayed[1] - compared[1], 1000, limit: 2.2);
        Report.Title("With the worlds of all events, as a share of the game without them");
        Report.Line("the main screen", allWorlds[1], island[1], limit: 1.05);
        Report.Line("memory", allWorlds[2], island[2], limit: 1.02, unit: "MB");
    }

    /// <summary>Creates the saves of a player whose slots are full of the best cars.</summary>
    /// <param name="best">The number of the player's best car. Any number above that of the last car stands for the last car.</param>
    /// <param name="server">The address of the game server, or null for a game that does not use a server.</param>
    static FreshGame WithCar(int best, string? server = null)
    {
        var game = new FreshGame();
        if (server != null) ServedGame.SetServer(server, game.Folder);
        FreshGame.OpenMainScreen();
        var mode = GameMode.Current!;
        best = Math.Min(best, mode.Definition.GetMaxUnitLevel());
        mode.Economy.CurrentLastUnitLevelDiscovered = best;
        for (int i = 0; i < mode.SlotManager.Slots.Count; i++) mode.SlotContentManager.AddUnitToSlot(best - i, mode.SlotManager.Slots[i]);
        game.Run.ShutDown();
        return game;
    }

    /// <summary>
    /// Opens the game or an empty window, and writes the numbers of <see cref="StartReporter"/> to the console. Called in a child process.
    /// </summary>
    /// <param name="what">What to open: "game", or "empty" for an empty window.</param>
    /// <param name="folder">The folder with the saves.</param>
    public static void Start(string what, string folder)
    {
        bool isEmpty = what == "empty";
        var run = new Run(new RunOptions { IsInteractive = true, DataFolder = folder, Content = [GameStart.Assembly] });
        Scenes.KeepAcrossScenes(Scenes.Active.Add(new SceneObject("reporter") { new StartReporter(isEmpty) }));
        var loading = isEmpty ? Run.Work(() => run.Step()) : GameStart.BeginInBackground();
        using var window = new GameWindow(360, 640);
        loading.Wait();
        window.Play(run);
    }

    /// <summary>Starts the variants of the program in turns, so that other programs disturb all of them alike.</summary>
    /// <returns>The shortest start times and the lowest memory use of each variant, in the order in which <see cref="StartReporter"/>
    /// writes them. A variant that opens an empty window has only the first number; its others are infinite.</returns>
    static double[][] MeasureStarts(params Variant[] variants)
    {
        double[][] best = [.. variants.Select(_ => new double[] { double.PositiveInfinity, double.PositiveInfinity, double.PositiveInfinity })];
        for (int i = 0; i < Tries * variants.Length; i++)
        {
            var (program, what, saves) = variants[i % variants.Length];
            double[] values = best[i % variants.Length];
            string folder = saves ?? Directory.CreateTempSubdirectory("unitor-start").FullName;
            // Turns on tiered compilation, because the published game uses it. All other benchmarks run without it.
            using var child = ChildProcess.Start(program, [Name, what, folder], redirectOutput: true, ("DOTNET_TieredCompilation", "1"));
            for (int value = 0; child.StandardOutput.ReadLine() is { } line; value++)
                values[value] = Math.Min(values[value], double.Parse(line, CultureInfo.InvariantCulture));
            child.WaitForExit();
            if (saves == null) Directory.Delete(folder, recursive: true);
        }
        return best;
    }
}
