using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The game's window: hands the run its time and input, and shows what it recorded.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    const int FramesPerSecond = 60;
    const double PollSeconds = 0.002;

    static int _opened;

    readonly Renderer _renderer;

    public GameWindow(string title, int? width = null, int? height = null)
    {
        Raylib.SetTraceLogCallback(&OnMessage);
        // Without "always run" a minimised window would stop the whole game.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(width ?? 720, height ?? 1280, title);
        Number = ++_opened;
        Raylib.SetExitKey(KeyboardKey.Null);
        if (width == null)
        {
            int tall = (int)(0.85f * Raylib.GetMonitorHeight(Raylib.GetCurrentMonitor()));
            Raylib.SetWindowSize(tall * 9 / 16, tall);
        }
        _renderer = new Renderer();
    }

    /// <summary>Counts the windows of this process; 0 while none is open. What lies on the card belongs to one window and ends with it.</summary>
    internal static int Number { get; private set; }

    static Fit Fit => new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>Runs the game until it ends.</summary>
    public void Play(Run run)
    {
        var time = Stopwatch.StartNew();
        double last = 0;
        while (!run.IsLeaving)
        {
            double now = time.Elapsed.TotalSeconds;
            Screen.Size = Fit.Canvas;
            run.Step((float)(now - last), Raylib.IsWindowMinimized());
            last = now;
            if (!run.IsPaused) Show(Canvas.Frame);
            WaitUntil(time, now + 1.0 / FramesPerSecond);
        }
        run.Leave();
    }

    void Show(Frame frame)
    {
        _renderer.Draw(frame, Fit);
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
    }

    /// <summary>Polls all the while: a quick click may begin and end between two frames.</summary>
    static void WaitUntil(Stopwatch time, double due)
    {
        do
        {
            Raylib.PollInputEvents();
            if (Raylib.WindowShouldClose()) Run.Quit();
            Pointer.Feed(Fit.ToCanvas(Raylib.GetMousePosition()), Raylib.IsMouseButtonDown(MouseButton.Left));
            Raylib.WaitTime(PollSeconds);
        }
        while (time.Elapsed.TotalSeconds < due);
    }

    public void Dispose()
    {
        Number = 0;
        Raylib.CloseWindow();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnMessage(int level, sbyte* text, sbyte* arguments)
    {
        if (level < (int)TraceLogLevel.Warning) return;
        string message = Logging.GetLogMessage((nint)text, (nint)arguments);
        Console.Error.WriteLine(message);
        // Opening a window without a screen crashes inside the library, so this is the last chance for a clear word.
        if (!message.Contains("GLFW: Failed to init") && !message.Contains("GLFW: Error: 65542") && !message.Contains("GLFW: Error: 65543")) return;
        Console.Error.WriteLine("No window can be opened: there is no screen, or it has no OpenGL 3.3.");
        Environment.Exit(3);
    }
}
