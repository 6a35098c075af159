using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>What the window library has to say goes to the log of the run, not to the terminal.</summary>
static unsafe class LibraryMessages
{
    const int NoWindow = 3;

    /// <summary>Once is enough: without a sound card it would say the same every few seconds.</summary>
    static readonly PerRun<ConcurrentDictionary<string, bool>> Told = new(static () => new());

    /// <summary>While a window opens. The last ones begin whatever the ways to OpenGL of the systems complain of.</summary>
    static readonly string[] SignsOfNoScreen =
        ["GLFW: Failed to init", "GLFW: Error: 65542", "GLFW: Error: 65543", "Description: WGL", "Description: GLX", "Description: EGL", "Description: NSGL"];

    /// <summary>Before the first other call of the library.</summary>
    public static void Catch() => Raylib.SetTraceLogCallback(&OnMessage);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnMessage(int level, sbyte* text, sbyte* arguments)
    {
        if (level < (int)TraceLogLevel.Warning) return;
        string message = Logging.GetLogMessage((nint)text, (nint)arguments);
        if (Run.CurrentOrNull != null && Told.Value.TryAdd(message, true)) GameLog.Warn(message);
        if (Raylib.IsWindowReady() || !SignsOfNoScreen.Any(message.Contains)) return;
        // Opening a window without a screen crashes inside the library, so this is the last chance for a clear word.
        FatalErrorBox.Show("No window can be opened: there is no screen, or it has no OpenGL 3.3.");
        Environment.Exit(NoWindow);
    }
}
