using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Writes the warnings and errors of Raylib and X11 to the log of the run instead of the terminal.</summary>
static unsafe partial class LibraryMessages
{
    const int NoWindowExitCode = 3;

    /// <summary>X11's numbers for the error that a window does not exist, and for the request for the position of a window.</summary>
    const byte BadWindow = 3, TranslateCoordinates = 40;

    /// <summary>
    /// The messages that are in the log. Each is logged once, because without a sound card the same ones would come again and again.
    /// </summary>
    static readonly PerRun<ConcurrentDictionary<string, bool>> Logged = new(static () => new());

    /// <summary>
    /// Parts of the messages by which Raylib says that it cannot open a window. The last four are from the OpenGL interfaces of the
    /// operating systems.
    /// </summary>
    static readonly string[] NoWindowMessages =
        ["GLFW: Failed to init", "GLFW: Error: 65542", "GLFW: Error: 65543", "Description: WGL", "Description: GLX", "Description: EGL", "Description: NSGL"];

    /// <summary>Redirects the messages to the log. To be called before any other function of Raylib.</summary>
    public static void Catch() => Raylib.SetTraceLogCallback(&OnMessage);

    /// <summary>
    /// Logs the errors of X11, the window system of Linux. Otherwise, X11 would end the game without saving, for example if Raylib asks for
    /// the size of a monitor that was just unplugged. To be called when the window is open.
    /// </summary>
    public static void CatchX11Errors()
    {
        if (OperatingSystem.IsLinux()) SetX11ErrorHandler(&OnX11Error);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnMessage(int level, sbyte* text, sbyte* arguments)
    {
        if (level < (int)TraceLogLevel.Warning) return;
        string message = Logging.GetLogMessage((nint)text, (nint)arguments);
        LogOnce(message);
        if (Raylib.IsWindowReady() || !NoWindowMessages.Any(message.Contains)) return;
        // Raylib would go on and crash without a window, so the game ends here, with a clear message.
        FatalErrorBox.Show("No window can be opened: there is no screen, or it has no OpenGL 3.3. A newer driver for the graphics card may help.");
        Environment.Exit(NoWindowExitCode);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int OnX11Error(nint display, X11Error* error)
    {
        LogOnce($"X11: error {error->Code} in request {error->Request}.{error->MinorRequest}");
        // Raylib only asks for the position of the game's own window, so another program has destroyed it.
        if (Run.CurrentOrNull != null && error->Code == BadWindow && error->Request == TranslateCoordinates) Run.Quit();
        return 0;
    }

    static void LogOnce(string message)
    {
        if (Run.CurrentOrNull != null && Logged.Value.TryAdd(message, true)) GameLog.Warn(message);
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    private static partial nint SetX11ErrorHandler(delegate* unmanaged[Cdecl]<nint, X11Error*, int> handler);

    /// <summary>The beginning of an error report in the memory layout of X11.</summary>
    [StructLayout(LayoutKind.Sequential)]
    readonly struct X11Error
    {
        readonly int _type;
        readonly nint _display;
        readonly nuint _resource, _serial;
        public readonly byte Code, Request, MinorRequest;
    }
}
