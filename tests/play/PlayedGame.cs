using System.Diagnostics;
using Engine;

namespace Tests;

/// <summary>The real program in its window, with a data folder of its own. Its log and its picture file tell what it does.</summary>
sealed class PlayedGame : IDisposable
{
    const double Patience = 60;

    readonly string _folder = Directory.CreateTempSubdirectory("unitor-played").FullName;
    readonly Process _process;
    string? _window;

    /// <param name="command">What comes before the game's own arguments.</param>
    public PlayedGame(string size, params string[] command)
    {
        var start = new ProcessStartInfo(command[0], [.. command[1..], "--size", size, "--picture", PictureFile])
        {
            WorkingDirectory = Repository,
            RedirectStandardError = true,
        };
        start.Environment["XDG_DATA_HOME"] = _folder;
        _process = Process.Start(start)!;
    }

    public static string Repository { get; } = FindRepository(AppContext.BaseDirectory);

    /// <summary>Where the built program lies.</summary>
    public static string Program => AppContext.BaseDirectory.Replace("/tests/", "/desktop/", StringComparison.Ordinal);

    string PictureFile => Path.Combine(_folder, "picture.png");

    public string[] Log
    {
        get
        {
            string file = Path.Combine(_folder, Device.ProductName, "game.log");
            return File.Exists(file) ? File.ReadAllLines(file) : [];
        }
    }

    /// <summary>A hand on mouse and keyboard.</summary>
    public static string Hand(params string[] words)
    {
        using var hand = Process.Start(new ProcessStartInfo("xdotool", words) { RedirectStandardOutput = true })!;
        string said = hand.StandardOutput.ReadToEnd();
        hand.WaitForExit();
        return said.Trim();
    }

    /// <summary>Does something to the game's window.</summary>
    public string OnWindow(string action, params string[] rest)
    {
        string[] search = ["search", "--onlyvisible", "--name", $"^{Device.ProductName}$"];
        if (_window == null) Until(() => (_window = Hand(search)) != "", "a window");
        return Hand([action, _window!, .. rest]);
    }

    /// <summary>As the system does it when it shuts down.</summary>
    public void Terminate() => Process.Start("kill", OnWindow("getwindowpid")).Dispose();

    public void Until(Func<bool> condition, string what)
    {
        var time = Stopwatch.StartNew();
        while (!condition())
        {
            if (time.Elapsed.TotalSeconds > Patience || _process.HasExited)
                Assert.Fail($"The game never showed {what}.{Environment.NewLine}{string.Join(Environment.NewLine, Log)}");
            Thread.Sleep(50);
        }
    }

    public void UntilLogged(string words) => Until(() => Log.Any(line => line.Contains(words)), $"\"{words}\" in its log");

    /// <summary>What the window shows, once it has that size.</summary>
    public Picture Picture(int width, int height)
    {
        Picture? picture = null;
        var asked = DateTime.Now;
        Until(
            () => File.GetLastWriteTime(PictureFile) > asked && (picture = Engine.Picture.Load(PictureFile)) is { } now
                && (now.Width, now.Height) == (width, height),
            $"a picture of {width} × {height}");
        return picture!;
    }

    /// <summary>The game was asked to end, and has this long for it.</summary>
    public void AssertLeft(double seconds = 1)
    {
        // What starts the program needs a moment of its own to end.
        Assert.True(_process.WaitForExit(TimeSpan.FromSeconds(seconds + 1)), "The game stays.");
        Assert.Equal(0, _process.ExitCode);
        Assert.EndsWith("left", Log[^1]);
    }

    public void Dispose()
    {
        if (!_process.HasExited) _process.Kill(entireProcessTree: true);
        _process.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    static string FindRepository(string folder) =>
        File.Exists(Path.Combine(folder, "Game.slnx")) ? folder : FindRepository(Path.GetDirectoryName(folder)!);
}
