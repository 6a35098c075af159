using System.Collections;
using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// The game's window. It gives time and input to a <see cref="Run"/>, and shows its frames. A process can have one open window.
/// </summary>
public sealed unsafe class GameWindow : IDisposable
{
    const float FractionOfMonitorHeight = 0.85f;
    const double PollSeconds = 0.002, PausedFrameSeconds = 0.05, LoadingFrameSeconds = 0.0005;

    const int MaxFrameRateWithoutFocus = 30;

    /// <summary>
    /// How long before its exact moment a frame should be ready, in seconds. It then appears in time even if it takes a little longer than
    /// the last one.
    /// </summary>
    const double SpareSeconds = 0.002;

    /// <summary>
    /// How much the expected time for preparing a frame can grow from one frame to the next, in seconds. After a single slow frame, the next
    /// one would otherwise begin too early, and would not show the latest clicks.
    /// </summary>
    const double MaxPreparationGrowth = 0.001;

    /// <summary>How much later than usual a frame may be shown while the game is loading, in seconds.</summary>
    const double MaxLoadingDelay = 0.06;

    /// <summary>
    /// How long to wait until the window has the requested size, in seconds. Some desktops ignore the request without an answer.
    /// </summary>
    const double MaxResizeSeconds = 0.2;

    const double SecondsBetweenFocusRequests = 0.25, MaxFocusSeconds = 10;

    static int _openedCount;

    readonly Renderer _renderer;
    readonly ScreenSleep _screenSleep = new();
    IEnumerator? _focusRequests;
    volatile bool _isEndRequested;

    /// <param name="width">The width in pixels, or in points on macOS; null to choose the size by the height of the monitor.</param>
    /// <param name="height">The height in pixels, or in points on macOS; has no effect without a width.</param>
    public GameWindow(int? width = null, int? height = null)
    {
        LibraryMessages.Catch();
        // A minimised window would stop the whole game if AlwaysRunWindow were not set.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.HiddenWindow);
        Raylib.InitWindow(width ?? 720, height ?? 1280, Device.ProductName);
        LibraryMessages.CatchX11Errors();
        Number = ++_openedCount;
        Texture.PixelsOnCard = 0;
        Raylib.SetExitKey(KeyboardKey.Null);
        if (width == null) FitMonitor();
        _renderer = new Renderer();
    }

    /// <summary>The file that gets a new screenshot every second; null for none.</summary>
    public string? PictureFile { private get; init; }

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

    /// <summary>
    /// The number of the open <see cref="GameWindow"/>, counted from 1 in this process; 0 if none is open. Textures store it, because they
    /// have to be loaded again for another window.
    /// </summary>
    internal static int Number { get; private set; }

    static Fit Fit => new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight(), Screen.LeastHeight);

    static void FitMonitor()
    {
        int monitor = Raylib.GetCurrentMonitor();
        int monitorHeight = Raylib.GetMonitorHeight(monitor), height = (int)(FractionOfMonitorHeight * monitorHeight), width = height * 9 / 16;
        Raylib.SetWindowSize(width, height);
        var monitorPosition = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowPosition((int)monitorPosition.X + (Raylib.GetMonitorWidth(monitor) - width) / 2, (int)monitorPosition.Y + (monitorHeight - height) / 2);
        // Waits until the new size is in effect. Otherwise, the first frame would be drawn for the old size and cut off. On macOS, the size is
        // in effect at once, and GetRenderWidth never returns the requested width on a Retina screen, because it counts pixels.
        for (int i = 0; !OperatingSystem.IsMacOS() && i < MaxResizeSeconds / PollSeconds && Raylib.GetRenderWidth() != width; i++)
        {
            Raylib.WaitTime(PollSeconds);
            Raylib.PollInputEvents();
        }
        Raylib.SwapScreenBuffer(); // shows an empty frame, because the first frame after a change of the window's size still has the old size
    }

    /// <summary>Runs the game until it ends. The window stays hidden until its first frame has been drawn.</summary>
    /// <returns>
    /// Null if the game was saved. If the player has started the game on another computer, this game ends without saving, and the method
    /// returns the name of that computer. The window must then be closed at once, because an open one can still save the game when Windows
    /// or macOS shuts down.
    /// </returns>
    public string? Play(Run run)
    {
        var start = new LatestStart();
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, RequestEnd);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, RequestEnd);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, RequestEnd); // the terminal that started the game was closed
        SessionEnd.Listen();
        var snapshot = PictureFile == null ? null : new WindowSnapshot(PictureFile);
        var time = Stopwatch.StartNew();
        var monitorRate = new MonitorRate();
        double gameTime = 0, due = 0, preparation = 0;
        bool hasFocus = true;
        // The game has already prepared its first frame. It is shown at once, unless the window has another shape than the frame.
        if (Vector2.Distance(Screen.Size, Fit.Canvas) < 2)
        {
            Paint(run);
            Show();
        }
        while (!run.IsQuitting)
        {
            if (start.FindOtherComputer() is { } computer)
            {
                run.EndWithoutSaving($"the game was started on {computer}");
                return computer;
            }
            double now = time.Elapsed.TotalSeconds;
            if (hasFocus != Raylib.IsWindowFocused()) run.SetFocus(hasFocus = !hasFocus);
            // The game advances to the moment at which the frame is shown. Otherwise, motion would look uneven.
            double lastGameTime = gameTime;
            gameTime = Math.Max(gameTime, Device.PrioritizesLoading ? now : Math.Max(due, now));
            Step(run, (float)(gameTime - lastGameTime));
            if (Device.PrioritizesLoading && now < due + MaxLoadingDelay)
            {
                WaitUntil(now + LoadingFrameSeconds, time);
                continue;
            }
            if (!run.IsPaused && !Raylib.IsWindowMinimized())
            {
                Paint(run);
                preparation = Math.Min(time.Elapsed.TotalSeconds - now, preparation + MaxPreparationGrowth);
                snapshot?.TakeIfDue(now);
                ReadInput(); // also here, because Raylib loses turns of the mouse wheel if several come between two readings
                Raylib.WaitTime(due - time.Elapsed.TotalSeconds);
                Show();
                monitorRate.Update(now);
            }
            double frame = run.IsPaused
                ? PausedFrameSeconds
                : monitorRate.GetFrameSeconds(hasFocus ? Device.FrameRate : Math.Min(Device.FrameRate, MaxFrameRateWithoutFocus));
            due = Math.Max(due + frame, now);
            bool canBeClicked = !run.IsPaused && (hasFocus || Raylib.IsCursorOnScreen());
            WaitUntil(due - preparation - SpareSeconds, time, canBeClicked ? PollSeconds : frame);
        }
        run.Step(1 / 60f, Raylib.IsWindowMinimized()); // one more frame, so that a click just before the end of the game is not lost
        run.ShutDown();
        return null;
    }

    void Step(Run run, float seconds)
    {
        if (Reminders.TakeClick() || SecondInstance.TakeCall()) _focusRequests = BringToFront();
        _focusRequests?.MoveNext();
        bool minimised = Raylib.IsWindowMinimized();
        if (!minimised) (Screen.Size, Screen.Pixels) = (Fit.Canvas, Fit.Viewport.Size);
        _screenSleep.Prevent(Screen.NeverSleeps && Raylib.IsWindowFocused());
        if (run.MissingFile == null) run.Step(seconds, minimised);
    }

    /// <summary>Shows the frame that <see cref="Paint"/> has drawn.</summary>
    static void Show()
    {
        if (Raylib.IsWindowHidden()) Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
    }

    /// <summary>Draws the frame that the run has recorded, or a message if a file is missing. The window does not show it yet.</summary>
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

    /// <summary>
    /// Tells the player that a file is missing or damaged, in Raylib's own font, because the file may be the game's font or its texts.
    /// </summary>
    static void ShowMissingFile(string missingFile)
    {
        string[] lines = ["The game cannot start:", $"\"{missingFile}\"", "could not be loaded.", "Your progress is safe."];
        int width = Raylib.GetScreenWidth(), size = width / 20, top = (Raylib.GetScreenHeight() - lines.Length * 2 * size) / 2;
        Raylib.ClearBackground(Raylib_cs.Color.DarkBlue);
        for (int i = 0; i < lines.Length; i++)
            Raylib.DrawText(lines[i], (width - Raylib.MeasureText(lines[i], size)) / 2, top + i * 2 * size, size, Raylib_cs.Color.White);
    }

    /// <summary>
    /// Restores the window if it is minimised, and asks for the focus. On Linux, the request is repeated until the window has the focus or
    /// is minimised again, because GNOME ignores requests while its list of notifications is open.
    /// </summary>
    /// <returns>An enumerator that must be advanced in each frame.</returns>
    static IEnumerator BringToFront()
    {
        if (Raylib.IsWindowMinimized()) Raylib.RestoreWindow(); // only if minimised, because restoring would shrink a maximised window
        double end = Run.Clock.RealNow + MaxFocusSeconds;
        do
        {
            Raylib.SetWindowFocused();
            var wait = Wait.RealSeconds(SecondsBetweenFocusRequests);
            while (wait.KeepWaiting)
            {
                yield return null;
                if (Raylib.IsWindowFocused() || Raylib.IsWindowMinimized()) yield break;
            }
        }
        while (OperatingSystem.IsLinux() && Run.Clock.RealNow < end);
    }

    /// <summary>Runs one frame of the game and returns the picture that the window would show.</summary>
    public Bitmap Draw(Run run, float seconds = 1 / 60f)
    {
        Step(run, seconds);
        Paint(run);
        return Bitmap.OfScreen(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>
    /// Waits until a time, and reads mouse and keyboard at the beginning, at the end and in between, because a quick click can begin and end
    /// between two frames.
    /// </summary>
    /// <param name="pollSeconds">The time between two readings of mouse and keyboard, in seconds.</param>
    void WaitUntil(double end, Stopwatch time, double pollSeconds = PollSeconds)
    {
        while (true)
        {
            ReadInput();
            double left = end - time.Elapsed.TotalSeconds;
            if (left <= 0) return;
            if (left < PollSeconds) Raylib.WaitTime(left); // more exact than Thread.Sleep, but needs more processor time
            else Thread.Sleep((int)(1000 * Math.Min(left, pollSeconds)));
        }
    }

    /// <summary>Reads mouse and keyboard, and ends the game if the player has closed the window or a signal has arrived.</summary>
    void ReadInput()
    {
        WindowInput.Poll(Fit);
        if (_isEndRequested || Raylib.WindowShouldClose()) Run.Quit(); // after each reading, because the next one resets WindowShouldClose
    }

    /// <summary>
    /// Handles a signal to end the program. It arrives on another thread, so this only asks the main loop to end the game.
    /// </summary>
    void RequestEnd(PosixSignalContext signal)
    {
        signal.Cancel = true;
        _isEndRequested = true;
    }

    public void Dispose()
    {
        Number = 0;
        Raylib.CloseWindow();
    }
}
