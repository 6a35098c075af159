using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Whoever starts the game while it is open wants to see it. The second program leaves a file, and the open game, which looks for it, comes
/// to the front.
/// </summary>
static partial class SecondInstance
{
    const double SecondsBetweenLooks = 0.25;
    const uint AnyProgram = uint.MaxValue;

    static readonly PerRun<double> NextLook = new();

    static string FileIn(string dataFolder) => Path.Combine(dataFolder, "come-back");

    /// <summary>By the program that has come too late. Windows lets others come to the front only if the one that was started allows it.</summary>
    public static void Call()
    {
        if (OperatingSystem.IsWindows()) AllowToComeToFront(AnyProgram);
        try
        {
            File.Create(FileIn(StandardPaths.Data)).Dispose();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Then the open game stays where it is.
        }
    }

    /// <summary>The open game has taken the file.</summary>
    public static bool IsHeard => !File.Exists(FileIn(StandardPaths.Data));

    /// <summary>For the window: whether it is to come back.</summary>
    public static bool TakeCall()
    {
        if (Run.Clock.RealNow < NextLook.Value) return false;
        NextLook.Value = Run.Clock.RealNow + SecondsBetweenLooks;
        string file = FileIn(StandardPaths.SaveDataDirectory);
        if (!File.Exists(file)) return false;
        try
        {
            File.Delete(file);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false; // it is still being written, or will never go
        }
    }

    [LibraryImport("user32.dll", EntryPoint = "AllowSetForegroundWindow")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AllowToComeToFront(uint program);
}
