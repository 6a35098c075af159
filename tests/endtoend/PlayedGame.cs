using System.Diagnostics;
using System.Numerics;

namespace Tests;

/// <summary>
/// The real program in its window, with a data folder and a virtual screen of its own, so that several can be played side by side.
/// Its log and its picture file tell what it does.
/// </summary>
sealed class PlayedGame : IDisposable
{
    /// <summary>In seconds. A slow machine may have to build the program first.</summary>
    const double Patience = 180;

    readonly string _folder = Directory.CreateTempSubdirectory("unitor-played").FullName;
    readonly VirtualScreen _screen = new();
    readonly ProcessStartInfo _start;
    Process _process;
    string? _window;

    /// <param name="command">What comes before the game's own arguments.</param>
    public PlayedGame(string size, params string[] command)
    {
        _start = new ProcessStartInfo(command[0], [.. command[1..], "--size", size, "--picture", PictureFile])
        {
            WorkingDirectory = Repository,
            RedirectStandardError = true,
        };
        _start.Environment["XDG_DATA_HOME"] = _folder;
        _start.Environment["XDG_CONFIG_HOME"] = Path.Combine(_folder, "configuration");
        string services = Directory.CreateDirectory(Path.Combine(SaveFolder, "services")).FullName;
        // Free boxes would get in the way, sooner on a slow machine.
        File.WriteAllText(Path.Combine(services, "remote-config.json"), """{"free_unit_box_frequency": 100000}""");
        _process = _screen.Start(_start);
    }

    public static string Repository { get; } = FindRepository(AppContext.BaseDirectory);

    /// <summary>Where the built program lies.</summary>
    public static string Program => AppContext.BaseDirectory.Replace("/tests/", "/desktop/", StringComparison.Ordinal);

    public string SaveFolder => Path.Combine(_folder, Device.ProductName);

    string LogFile => Path.Combine(SaveFolder, "game.log");
    string PictureFile => Path.Combine(_folder, "picture.png");

    public string[] Log => File.Exists(LogFile) ? File.ReadAllLines(LogFile) : [];

    /// <summary>A hand on mouse and keyboard.</summary>
    public string Hand(params string[] words)
    {
        using var hand = _screen.Start(new ProcessStartInfo("xdotool", words) { RedirectStandardOutput = true });
        string said = hand.StandardOutput.ReadToEnd();
        hand.WaitForExit();
        return said.Trim();
    }

    /// <summary>Brings its window to the front, where keys reach it.</summary>
    public void Activate()
    {
        OnWindow("windowactivate");
        Until(() => IsActive, "itself in front");
    }

    bool IsActive => Hand("getactivewindow") == Window;

    /// <summary>Gives it to another window, until the game has noticed.</summary>
    public void TakeFocusAway(Action? meanwhile = null)
    {
        var program = new ProcessStartInfo(Path.Combine(Program, "Unitor"), ["--size", "100x100"]);
        program.Environment["XDG_DATA_HOME"] = program.Environment["XDG_CONFIG_HOME"] = Path.Combine(_folder, "other");
        using var other = _screen.Start(program);
        Until(() => !IsActive, "another window in front");
        UntilDrawn();
        meanwhile?.Invoke();
        other.Kill();
        other.WaitForExit();
    }

    /// <summary>Does something to the game's window.</summary>
    public string OnWindow(string action, params string[] rest) => Hand([action, Window, .. rest]);

    string Window
    {
        get
        {
            string[] search = ["search", "--onlyvisible", "--name", $"^{Device.ProductName}$"];
            if (_window == null) Until(() => (_window = Hand(search)) != "", "a window");
            return _window!;
        }
    }

    /// <summary>The window is 720 × 1280, and places count from its upper left corner. One alone is a click, more are a drag.</summary>
    public void Press(params ReadOnlySpan<Vector2> way)
    {
        Hold(way);
        Release();
    }

    public void Release() => Hand("mouseup", "1");

    /// <summary>Moves the mouse with its button down, and leaves it down.</summary>
    public void Hold(params ReadOnlySpan<Vector2> way)
    {
        const int steps = 10;
        Hand(Move(way[0]));
        UntilDrawn();
        Hand("mousedown", "1", "sleep", "0.1");
        UntilDrawn();
        List<string> words = [];
        for (int i = 1; i < way.Length; i++)
            for (int step = 1; step <= steps; step++) words.AddRange(Move(Vector2.Lerp(way[i - 1], way[i], (float)step / steps)));
        if (words.Count == 0) return;
        Hand([.. words]);
        UntilDrawn();

        string[] Move(Vector2 position) => ["mousemove", "--window", Window, $"{position.X:0}", $"{position.Y:0}", "sleep", "0.05"];
    }

    /// <summary>As a crash ends it.</summary>
    public void Kill()
    {
        _process.Kill(entireProcessTree: true);
        _process.WaitForExit();
    }

    /// <summary>Starts the game once more, over the same saves.</summary>
    public void StartAgain()
    {
        File.Delete(LogFile);
        _window = null;
        _process.Dispose();
        _process = _screen.Start(_start);
    }

    /// <summary>A second time over the same saves. What it says on the way out tells why it did not begin.</summary>
    public string StartBeside()
    {
        using var second = _screen.Start(_start);
        return second.StandardError.ReadToEnd();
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

    /// <summary>Until the game has seen the mouse there: between two slow frames it would take the shortest way.</summary>
    void UntilDrawn()
    {
        var asked = DateTime.Now;
        Until(() => File.GetLastWriteTime(PictureFile) > asked, "a new picture");
    }

    /// <summary>What the window shows, once it has that size.</summary>
    public Bitmap Picture(int width, int height)
    {
        Bitmap? picture = null;
        var asked = DateTime.Now;
        Until(
            () => File.GetLastWriteTime(PictureFile) > asked && (picture = Engine.Bitmap.Load(PictureFile)) is { } now
                && (now.Width, now.Height) == (width, height),
            $"a picture of {width} × {height}");
        return picture!;
    }

    /// <summary>A new player is greeted, and everything but the buy control is dark. This one needs no lesson.</summary>
    public void SkipTutorial()
    {
        Until(() => IsGreeted, "the first lesson");
        while (IsGreeted) Press(new Vector2(650, 216));
    }

    /// <summary>By the violet left end of the button that skips.</summary>
    public bool IsGreeted => Picture(720, 1280).Cut(604, 225, 1, 1).Pixels is [< 112, < 90, > 180, _];

    /// <summary>The game was asked to end. It needs no second for that, but a slow machine may.</summary>
    public void AssertLeft()
    {
        Assert.True(_process.WaitForExit(TimeSpan.FromSeconds(10)), "The game stays.");
        Assert.Equal(0, _process.ExitCode);
        Assert.EndsWith("left", Log[^1]);
    }

    public void Dispose()
    {
        if (!_process.HasExited) _process.Kill(entireProcessTree: true);
        _process.Dispose();
        _screen.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    static string FindRepository(string folder) =>
        File.Exists(Path.Combine(folder, "Game.slnx")) ? folder : FindRepository(Path.GetDirectoryName(folder)!);
}
