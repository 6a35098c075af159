using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Whoever shuts his computer down ends the game too. Linux sends it a signal. Windows and macOS tell its window, and the library does not
/// pass that on: Windows would end the game unsaved, and a Mac would stay on until somebody has closed it.
/// </summary>
static unsafe partial class SessionEnd
{
    const uint EndSession = 0x16;

    /// <summary>The run of this thread is then saved, and the program ends.</summary>
    public static void Listen()
    {
        if (OperatingSystem.IsWindows())
        {
            var hear = (delegate* unmanaged<nint, uint, nint, nint, nuint, nuint, nint>)&OnMessage;
            HearBefore((nint)Raylib.GetWindowHandle(), (nint)hear, 0, 0);
        }
        if (OperatingSystem.IsMacOS())
        {
            var answer = (delegate* unmanaged<nint, nint, nint, nuint>)&OnTerminate;
            ReplaceMethod(GetClass("GLFWApplicationDelegate"), GetSelector("applicationShouldTerminate:"), (nint)answer, "Q@:@");
        }
    }

    static void Leave()
    {
        Run.Current.ShutDown();
        Environment.Exit(0);
    }

    [UnmanagedCallersOnly]
    static nint OnMessage(nint window, uint message, nint isCertain, nint reason, nuint id, nuint data)
    {
        if (message == EndSession && isCertain != 0) Leave();
        return PassOn(window, message, isCertain, reason);
    }

    [UnmanagedCallersOnly]
    static nuint OnTerminate(nint self, nint selector, nint application)
    {
        Leave();
        return 1; // at once
    }

    // By their numbers, which are the same in every Windows: not every one knows the names.
    [LibraryImport("comctl32.dll", EntryPoint = "#410")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool HearBefore(nint window, nint procedure, nuint id, nuint data);

    [LibraryImport("comctl32.dll", EntryPoint = "#413")]
    private static partial nint PassOn(nint window, uint message, nint first, nint second);

    [LibraryImport("/usr/lib/libobjc.dylib", EntryPoint = "objc_getClass", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint GetClass(string name);

    [LibraryImport("/usr/lib/libobjc.dylib", EntryPoint = "sel_registerName", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint GetSelector(string name);

    [LibraryImport("/usr/lib/libobjc.dylib", EntryPoint = "class_replaceMethod", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint ReplaceMethod(nint type, nint selector, nint method, string signature);
}
