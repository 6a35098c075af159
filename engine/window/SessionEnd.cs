using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Saves and ends the game when the player shuts down Windows or macOS. Without this, Windows would end the game without saving, and Raylib
/// would cancel the shutdown of macOS. Linux sends a signal, which <see cref="GameWindow"/> handles.
/// </summary>
static unsafe partial class SessionEnd
{
    const uint EndSession = 0x16;

    /// <summary>From now on, the game that runs on this thread is saved and ended when Windows or macOS shuts down.</summary>
    public static void Listen()
    {
        if (OperatingSystem.IsWindows())
        {
            var handler = (delegate* unmanaged<nint, uint, nint, nint, nuint, nuint, nint>)&OnMessage;
            AddMessageHandler((nint)Raylib.GetWindowHandle(), (nint)handler, 0, 0);
        }
        if (OperatingSystem.IsMacOS())
        {
            var handler = (delegate* unmanaged<nint, nint, nint, nuint>)&OnTerminate;
            ReplaceMethod(GetClass("GLFWApplicationDelegate"), GetSelector("applicationShouldTerminate:"), (nint)handler, "Q@:@");
        }
    }

    static void SaveAndExit()
    {
        Run.Current.ShutDown();
        Environment.Exit(0);
    }

    [UnmanagedCallersOnly]
    static nint OnMessage(nint window, uint message, nint isEnding, nint reason, nuint id, nuint data)
    {
        if (message == EndSession && isEnding != 0) SaveAndExit();
        return CallNextHandler(window, message, isEnding, reason);
    }

    [UnmanagedCallersOnly]
    static nuint OnTerminate(nint self, nint selector, nint application)
    {
        SaveAndExit();
        return 1; // never reached, because SaveAndExit ends the program
    }

    // Some versions of Windows do not know the names of these functions, so they are imported by their numbers.
    [LibraryImport("comctl32.dll", EntryPoint = "#410")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AddMessageHandler(nint window, nint procedure, nuint id, nuint data);

    [LibraryImport("comctl32.dll", EntryPoint = "#413")]
    private static partial nint CallNextHandler(nint window, uint message, nint first, nint second);

    [LibraryImport("/usr/lib/libobjc.dylib", EntryPoint = "objc_getClass", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint GetClass(string name);

    [LibraryImport("/usr/lib/libobjc.dylib", EntryPoint = "sel_registerName", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint GetSelector(string name);

    [LibraryImport("/usr/lib/libobjc.dylib", EntryPoint = "class_replaceMethod", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint ReplaceMethod(nint type, nint selector, nint method, string signature);
}
