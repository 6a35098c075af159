using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The console in which the player has started the game, if any.</summary>
public static partial class ParentConsole
{
    const uint ParentProcess = uint.MaxValue;

    /// <summary>
    /// Connects the program to the console in which it was started, because Windows does not do that for programs with a window. To be
    /// called before anything is written to the console.
    /// </summary>
    public static void Join()
    {
        if (OperatingSystem.IsWindows()) AttachConsole(ParentProcess);
    }

    /// <summary>Writes a line to the console. Does nothing if the player has closed the console since the game was started.</summary>
    public static void WriteError(string line)
    {
        try
        {
            Console.Error.WriteLine(line);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    [LibraryImport("kernel32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(uint process);
}
