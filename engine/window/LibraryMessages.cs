using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Writes the warnings and errors of Raylib to the log of the run instead of the terminal.</summary>
static unsafe class LibraryMessages
{
    const int NoWindowExitCode = 3;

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

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnMessage(int level, sbyte* text, sbyte* arguments)
    {
        if (level < (int)TraceLogLevel.Warning) return;
        string message = Logging.GetLogMessage((nint)text, (nint)arguments);
        if (Run.CurrentOrNull != null && Logged.Value.TryAdd(message, true)) GameLog.Warn(message);
        if (Raylib.IsWindowReady() || !NoWindowMessages.Any(message.Contains)) return;
        // Raylib would go on and crash without a window, so the game ends here, with a clear message.
        FatalErrorBox.Show("No window can be opened: there is no screen, or it has no OpenGL 3.3. A newer driver for the graphics card may help.");
        Environment.Exit(NoWindowExitCode);
    }
}
