using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Where the player has typed the program's name, if he has.</summary>
public static partial class ParentConsole
{
    const uint OfParent = uint.MaxValue;

    /// <summary>Before the first word. Windows separates a program that has a window from the console.</summary>
    public static void Join()
    {
        if (OperatingSystem.IsWindows()) AttachConsole(OfParent);
    }

    [LibraryImport("kernel32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(uint process);
}
