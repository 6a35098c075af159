using System.Diagnostics;
using System.Numerics;

namespace Tests;

/// <summary>
/// Runs the real program for a test. Each game has a data folder and a virtual screen of its own, so that several games can run in
/// parallel. The test observes the game through its log, its screenshots and its save files.
/// </summary>
sealed class PlayedGame : IDisposable
{
    /// <summary>
    /// The seconds after which a test stops waiting and fails. They must suffice for <c>dotnet run</c> on a slow machine, which builds the
    /// program first.
    /// </summary>
    const double MaxWaitSeconds = 180;

    readonly string _folder = Directory.CreateTempSubdirectory("unitor-played").FullName;
    readonly VirtualScreen _screen;
    readonly ProcessStartInfo _start;
    Process _process;
    string? _window;

    /// <param name="command">The command that starts the game. Arguments for the window size and the screenshots are added to it.</param>
    public PlayedGame(string size, params string[] command)
    {
        _start = new ProcessStartInfo(command[0], [.. command[1..], "--size", size, "--picture", ScreenshotFile])
        {
            WorkingDirectory = Repository,
            RedirectStandardError = true,
        };
        _start.Environment["XDG_DATA_HOME"] = _folder;
        _start.Environment["XDG_CONFIG_HOME"] = Path.Combine(_folder, "configuration");
        string services = Directory.CreateDirectory(Path.Combine(SaveFolder, "services")).FullName;
        // Prevents free boxes, which would take up slots. A slow machine would get more of them than a fast one.
        File.WriteAllText(Path.Combine(services, "remote-config.json"), """{"free_unit_box_frequency": 100000}""");
        _screen = new VirtualScreen();
        try
        {
            _process = _screen.Start(_start);
        }
        catch
        {
            CleanUp();
            throw;
        }
    }

    public static string Repository { get; } = FindRepository(AppContext.BaseDirectory);

    /// <summary>The folder with the built game.</summary>
    public static string Program =>
        Path.Combine(Repository, "desktop", Path.GetRelativePath(Path.Combine(Repository, "tests"), AppContext.BaseDirectory));

    public string SaveFolder => Path.Combine(_folder, Device.ProductName);

    string LogFile => Path.Combine(SaveFolder, "game.log");
    string ScreenshotFile => Path.Combine(_folder, "picture.png");

    public string[] Log => File.Exists(LogFile) ? File.ReadAllLines(LogFile) : [];

    /// <summary>Runs xdotool, which controls the mouse, the keyboard and the windows, and returns its output.</summary>
    public string RunXdotool(params string[] arguments)
    {
        using var xdotool = _screen.Start(new ProcessStartInfo("xdotool", arguments) { RedirectStandardOutput = true });
        string output = xdotool.StandardOutput.ReadToEnd();
        xdotool.WaitForExit();
        return output.Trim();
    }

    /// <summary>Brings the game's window to the front, so that it receives key presses.</summary>
    public void Activate()
    {
        RunWindowCommand("windowactivate");
        Until(() => IsActive, "itself in front");
    }

    public bool IsActive => RunXdotool("getactivewindow") == Window;

    /// <summary>Opens another window, which takes the focus from the game, and closes it again.</summary>
    /// <param name="whileUnfocused">Called while the game does not have the focus.</param>
    public void TakeFocusAway(Action? whileUnfocused = null)
    {
        var program = new ProcessStartInfo(Path.Combine(Program, "Unitor"), ["--size", "100x100"]);
        program.Environment["XDG_DATA_HOME"] = program.Environment["XDG_CONFIG_HOME"] = Path.Combine(_folder, "other");
        using var other = _screen.Start(program);
        Until(() => !IsActive, "another window in front");
        WaitForNewFrame();
        whileUnfocused?.Invoke();
        other.Kill();
        other.WaitForExit();
    }

    /// <summary>Runs an xdotool command for the game's window, and returns its output.</summary>
    public string RunWindowCommand(string action, params string[] rest) => RunXdotool([action, Window, .. rest]);

    string Window
    {
        get
        {
            string[] search = ["search", "--onlyvisible", "--name", $"^{Device.ProductName}$"];
            if (_window == null) Until(() => (_window = RunXdotool(search)) != "", "a window");
            return _window!;
        }
    }

    /// <summary>Clicks on a position, or drags from the first of several positions to the last.</summary>
    /// <param name="positions">The positions in pixels, from the upper left corner of the game's window.</param>
    public void Press(params ReadOnlySpan<Vector2> positions)
    {
        Hold(positions);
        Release();
    }

    public void Release() => RunXdotool("mouseup", "1");

    /// <summary>
    /// Presses the mouse button at the first position and moves the mouse to the other positions. The button stays pressed.
    /// </summary>
    public void Hold(params ReadOnlySpan<Vector2> positions)
    {
        const int steps = 10;
        MoveTo(positions[0]);
        RunXdotool("mousedown", "1", "sleep", "0.1");
        WaitForNewFrame();
        List<string> arguments = [];
        for (int i = 1; i < positions.Length; i++)
            for (int step = 1; step <= steps; step++) arguments.AddRange(GetMoveCommand(Vector2.Lerp(positions[i - 1], positions[i], (float)step / steps)));
        if (arguments.Count == 0) return;
        RunXdotool([.. arguments]);
        WaitForNewFrame();
    }

    public void MoveTo(Vector2 position)
    {
        RunXdotool(GetMoveCommand(position));
        WaitForNewFrame();
    }

    string[] GetMoveCommand(Vector2 position) => ["mousemove", "--window", Window, $"{position.X:0}", $"{position.Y:0}", "sleep", "0.05"];

    /// <summary>Ends the game's process at once, without saving, like a crash.</summary>
    public void Kill()
    {
        _process.Kill(entireProcessTree: true);
        _process.WaitForExit();
    }

    /// <summary>Starts the game again with the same saves, after its process has ended.</summary>
    public void StartAgain()
    {
        File.Delete(LogFile);
        _window = null;
        var ended = _process; // still needed by Dispose if the start fails
        _process = _screen.Start(_start);
        ended.Dispose();
    }

    /// <summary>Starts a second game with the same saves, waits until it exits, and returns its error message.</summary>
    public string StartSecondGame()
    {
        using var second = _screen.Start(_start);
        return second.StandardError.ReadToEnd();
    }

    /// <inheritdoc cref="VirtualScreen.RunWithoutWindowManager"/>
    public void RunWithoutWindowManager(Action action)
    {
        RunXdotool("mousemove", "0", "0"); // without a window manager, the window under the mouse gets the focus
        _screen.RunWithoutWindowManager(action);
    }

    /// <summary>Asks the game to exit, with the same signal as an operating system that shuts down.</summary>
    public void Terminate() => Process.Start("kill", RunWindowCommand("getwindowpid")).Dispose();

    public void Until(Func<bool> condition, string awaited)
    {
        var time = Stopwatch.StartNew();
        while (!condition())
        {
            if (time.Elapsed.TotalSeconds > MaxWaitSeconds || _process.HasExited)
                Assert.Fail($"The game never showed {awaited}.{Environment.NewLine}{string.Join(Environment.NewLine, Log)}");
            Thread.Sleep(50);
        }
    }

    public void UntilLogged(string text) => Until(() => Log.Any(line => line.Contains(text)), $"\"{text}\" in its log");

    /// <summary>Waits until the game has drawn a new frame, so that even a slow game notices the current position of the mouse.</summary>
    void WaitForNewFrame()
    {
        var asked = DateTime.Now;
        Until(() => File.GetLastWriteTime(ScreenshotFile) > asked, "a new picture");
    }

    /// <summary>Returns a new screenshot of the game's window, as soon as the window has the given size.</summary>
    public Bitmap TakeScreenshot(int width, int height)
    {
        Bitmap? picture = null;
        var asked = DateTime.Now;
        Until(
            () => File.GetLastWriteTime(ScreenshotFile) > asked && (picture = Engine.Bitmap.Load(ScreenshotFile)) is { } now
                && (now.Width, now.Height) == (width, height),
            $"a picture of {width} × {height}");
        return picture!;
    }

    /// <summary>Waits for the tutorial that greets a new player and darkens most of the screen, and skips it.</summary>
    public void SkipTutorial()
    {
        Until(() => IsTutorialOpen, "the first tutorial");
        while (IsTutorialOpen) Press(new Vector2(650, 216));
    }

    /// <summary>Whether the first tutorial is open, recognised by the violet left end of its "Skip" button.</summary>
    public bool IsTutorialOpen => TakeScreenshot(720, 1280).Crop(604, 225, 1, 1).Pixels is [< 112, < 90, > 180, _];

    /// <summary>
    /// Checks that the game exits without an error after it was asked to. Usually it needs less than a second, but a slow machine may need
    /// more.
    /// </summary>
    public void AssertExited()
    {
        Assert.True(_process.WaitForExit(TimeSpan.FromSeconds(10)), "The game stays.");
        Assert.Equal(0, _process.ExitCode);
        Assert.EndsWith("left", Log[^1]);
    }

    /// <summary>Waits until the game exits by itself, and returns its exit code and its error messages.</summary>
    public (int ExitCode, string Errors) WaitForExit()
    {
        string errors = _process.StandardError.ReadToEnd();
        _process.WaitForExit();
        return (_process.ExitCode, errors);
    }

    public void Dispose()
    {
        if (!_process.HasExited) _process.Kill(entireProcessTree: true);
        _process.Dispose();
        CleanUp();
    }

    void CleanUp()
    {
        _screen.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    static string FindRepository(string folder) =>
        File.Exists(Path.Combine(folder, "Game.slnx")) ? folder : FindRepository(Path.GetDirectoryName(folder)!);
}
