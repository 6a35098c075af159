using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The game's window: hands the run its time and input, and shows what it recorded. One can be open in a process.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    const float ShareOfMonitor = 0.85f;
    const double PollSeconds = 0.002, SecondsPaused = 0.05, SecondsHurried = 0.0005;

    /// <summary>The shortest time from one frame to the next while another window has the focus.</summary>
    const double SecondsWithoutFocus = 1 / 30.0;

    /// <summary>Seconds that a picture may come later while the game hurries.</summary>
    const double LongestHurry = 0.06;

    /// <summary>In seconds. Some desktops choose the size themselves, and answer nothing.</summary>
    const double LongestResize = 0.2;

    static int _opened;

    readonly Renderer _renderer;
    readonly ScreenSleep _awake = new();
    volatile bool _isToldToEnd;

    /// <param name="width">In pixels; without a size, the window is as tall as the monitor allows.</param>
    /// <param name="height">In pixels.</param>
    public GameWindow(int? width = null, int? height = null)
    {
        LibraryMessages.Catch();
        // Without "always run" a minimised window would stop the whole game.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.HiddenWindow);
        Raylib.InitWindow(width ?? 720, height ?? 1280, Device.ProductName);
        Number = ++_opened;
        Texture.PixelsOnCard = 0;
        Raylib.SetExitKey(KeyboardKey.Null);
        if (width == null) FitMonitor();
        _renderer = new Renderer();
    }

    /// <summary>Gets a picture of the first frame, then of the current one every second.</summary>
    public string? PictureFile { private get; init; }

    /// <summary>What the desktop shows for the game.</summary>
    public Bitmap Icon
    {
        set
        {
            fixed (byte* pixels = value.Pixels)
            {
                Raylib.SetWindowIcon(new Raylib_cs.Image
                {
                    Data = pixels,
                    Width = value.Width,
                    Height = value.Height,
                    Mipmaps = 1,
                    Format = PixelFormat.UncompressedR8G8B8A8,
                });
            }
        }
    }

    /// <summary>Counts the windows of this process; 0 while none is open. What lies on the card ends with its window.</summary>
    internal static int Number { get; private set; }

    static Fit Fit => new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight(), Screen.LeastHeight);

    static void FitMonitor()
    {
        int monitor = Raylib.GetCurrentMonitor();
        int screen = Raylib.GetMonitorHeight(monitor), height = (int)(ShareOfMonitor * screen), width = height * 9 / 16;
        Raylib.SetWindowSize(width, height);
        var corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowPosition((int)corner.X + (Raylib.GetMonitorWidth(monitor) - width) / 2, (int)corner.Y + (screen - height) / 2);
        // The window hears of its size later; drawn for the old one, the first picture would be cut.
        for (int i = 0; i < LongestResize / PollSeconds && Raylib.GetRenderWidth() != width; i++)
        {
            Raylib.WaitTime(PollSeconds);
            Raylib.PollInputEvents();
        }
        Raylib.SwapScreenBuffer(); // the next picture still has the old size
    }

    /// <summary>Runs the game until it ends. The window comes into sight with its first picture.</summary>
    public void Play(Run run)
    {
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End); // its terminal was closed
        SessionEnd.Listen();
        var album = PictureFile == null ? null : new WindowSnapshot(PictureFile);
        var time = Stopwatch.StartNew();
        double last = 0, due = 0;
        bool hasFocus = true;
        if (Vector2.Distance(Screen.Size, Fit.Canvas) < 2) Show(run, album, now: 0); // what it has recorded while the window opened
        while (!run.IsQuitting)
        {
            double now = time.Elapsed.TotalSeconds;
            if (hasFocus != Raylib.IsWindowFocused()) run.SetFocus(hasFocus = !hasFocus);
            Step(run, (float)(now - last));
            last = now;
            if (Device.PrioritizesLoading && now < due + LongestHurry)
            {
                WaitUntil(now + SecondsHurried, time);
                continue;
            }
            if (!run.IsPaused && !Raylib.IsWindowMinimized()) Show(run, album, now);
            double frame = run.IsPaused ? SecondsPaused : Math.Max(1.0 / Device.FrameRate, hasFocus ? 0 : SecondsWithoutFocus);
            due = Math.Max(due + frame, now);
            WaitUntil(due, time, run.IsPaused || !hasFocus ? frame : PollSeconds);
        }
        run.Step(1 / 60f, Raylib.IsWindowMinimized()); // a click just before the end still counts
        run.ShutDown();
    }

    void Step(Run run, float seconds)
    {
        if (Reminders.TakeCall() || SecondInstance.TakeCall()) ComeBack();
        bool minimised = Raylib.IsWindowMinimized();
        if (!minimised) (Screen.Size, Screen.Pixels) = (Fit.Canvas, Fit.Viewport.Size);
        _awake.Prevent(Screen.NeverSleeps && Raylib.IsWindowFocused());
        if (run.MissingFile == null) run.Step(seconds, minimised);
    }

    void Show(Run run, WindowSnapshot? album, double now)
    {
        Paint(run);
        album?.Add(now);
        if (Raylib.IsWindowHidden()) Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
    }

    /// <summary>What the run has recorded; not yet shown.</summary>
    void Paint(Run run)
    {
        try
        {
            if (run.MissingFile is { } file) ShowMissingFile(file);
            else _renderer.Draw(Canvas.Frame, Fit);
        }
        catch (Exception e)
        {
            run.Report(e, null, "drawing");
        }
    }

    /// <summary>The game's own letters and words may be what is missing.</summary>
    static void ShowMissingFile(string missingFile)
    {
        string[] lines = ["The game cannot start:", $"\"{missingFile}\"", "could not be loaded.", "Your progress is safe."];
        int width = Raylib.GetScreenWidth(), size = width / 20, top = (Raylib.GetScreenHeight() - lines.Length * 2 * size) / 2;
        Raylib.ClearBackground(Raylib_cs.Color.DarkBlue);
        for (int i = 0; i < lines.Length; i++)
            Raylib.DrawText(lines[i], (width - Raylib.MeasureText(lines[i], size)) / 2, top + i * 2 * size, size, Raylib_cs.Color.White);
    }

    static void ComeBack()
    {
        if (Raylib.IsWindowMinimized()) Raylib.RestoreWindow(); // which also makes a maximised one small
        Raylib.SetWindowFocused();
    }

    /// <summary>The run's next frame as the window would show it.</summary>
    public Bitmap Draw(Run run, float seconds = 1 / 60f)
    {
        Step(run, seconds);
        Paint(run);
        return Bitmap.OfScreen(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>Reads mouse and keyboard while it waits, at least once. A quick click may begin and end between two frames.</summary>
    /// <param name="pollSeconds">The time between two readings; 0 for a wait that is shorter than any sleep, and keeps the processor busy.</param>
    void WaitUntil(double due, Stopwatch time, double pollSeconds = 0)
    {
        double left = due - time.Elapsed.TotalSeconds;
        do
        {
            if (left > 0 && pollSeconds == 0) Raylib.WaitTime(left);
            else if (left > 0) Thread.Sleep((int)Math.Ceiling(1000 * Math.Min(left, pollSeconds)));
            WindowInput.Poll(Fit);
            if (_isToldToEnd || Raylib.WindowShouldClose()) Run.Quit();
            left = due - time.Elapsed.TotalSeconds;
        }
        while (left > 0);
    }

    /// <summary>Arrives on a thread of its own, and the game ends in its own time.</summary>
    void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        _isToldToEnd = true;
    }

    public void Dispose()
    {
        Number = 0;
        Raylib.CloseWindow();
    }
}
