using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Brings the open game to the front when the player starts the game a second time. The second process creates a file in the data folder,
/// and the open game regularly looks for it.
/// </summary>
static partial class SecondInstance
{
    const double SecondsBetweenChecks = 0.25;
    const uint AnyProgram = uint.MaxValue;

    static readonly PerRun<double> NextCheck = new();

    static string FileIn(string dataFolder) => Path.Combine(dataFolder, "come-back");

    /// <summary>
    /// Asks the game that is already open to come to the front. To be called when the player has started the game a second time.
    /// </summary>
    public static void CallToFront()
    {
        if (OperatingSystem.IsWindows()) AllowToComeToFront(AnyProgram); // otherwise, Windows would keep the first instance's window in the background
        try
        {
            File.Create(FileIn(StandardPaths.Data)).Dispose();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // If the game that is already open cannot be notified, it just stays in the background.
        }
    }

    /// <summary>
    /// Whether the open game has reacted to <see cref="CallToFront"/>. The game shows this by deleting the file that the call has created.
    /// </summary>
    public static bool IsCallAnswered => !File.Exists(FileIn(StandardPaths.Data));

    /// <summary>
    /// Returns true once after the player has started a second instance of the game. This first instance then has to bring its window to
    /// the front.
    /// </summary>
    public static bool TakeCall()
    {
        if (Run.Clock.RealNow < NextCheck.Value) return false;
        NextCheck.Value = Run.Clock.RealNow + SecondsBetweenChecks;
        string file = FileIn(StandardPaths.SaveDataDirectory);
        if (!File.Exists(file)) return false;
        try
        {
            File.Delete(file);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false; // the process that created the file "come-back" may still have it open; the next check tries again to delete it
        }
    }

    [LibraryImport("user32.dll", EntryPoint = "AllowSetForegroundWindow")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AllowToComeToFront(uint program);
}
