namespace Engine;

public enum Platform { Linux, Windows, MacOS }

/// <summary>The computer that the game runs on, and settings that concern it, such as the frame rate.</summary>
public static class Device
{
    /// <summary>
    /// The name of the game, in the window's title and the paths of its folders. If it changes, the game no longer finds the players'
    /// saves.
    /// </summary>
    public const string ProductName = "Unitor";

    /// <summary>
    /// The name of the folder around the game's own folder, if <see cref="StandardPaths.IncludeCompanyName"/> is set. If the name is empty,
    /// there is no such folder.
    /// </summary>
    public const string CompanyName = "";

    sealed class State
    {
        public string? Id;
        public int FrameRate = 60;
        public bool PrioritizesLoading, RunsInBackground;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public static Platform Platform =>
        OperatingSystem.IsWindows() ? Platform.Windows : OperatingSystem.IsMacOS() ? Platform.MacOS : Platform.Linux;

    /// <summary>A part of the key that encrypts the saves. It stays the same when the save folder is copied to another computer.</summary>
    public static string Id
    {
        get => ThisRun.Value.Id ??= DeviceId.Read(DeviceId.SystemFiles, StandardPaths.Configuration, StandardPaths.SaveDataDirectory);
        internal set => ThisRun.Value.Id = value;
    }

    /// <summary>
    /// The number of frames per second that the window should show. It chooses a similar number that suits the monitor's refresh rate.
    /// </summary>
    public static int FrameRate
    {
        get => ThisRun.Value.FrameRate;
        set => ThisRun.Value.FrameRate = value > 0 ? value : throw new ArgumentOutOfRangeException(nameof(value), value, "No frame rate.");
    }

    /// <summary>Whether to run as many frames as possible and to show only a few of them, so that the game loads faster.</summary>
    public static bool PrioritizesLoading
    {
        get => ThisRun.Value.PrioritizesLoading;
        set => ThisRun.Value.PrioritizesLoading = value;
    }

    /// <summary>Whether the game goes on, instead of pausing, while its window is minimised.</summary>
    public static bool RunsInBackground
    {
        get => ThisRun.Value.RunsInBackground;
        set => ThisRun.Value.RunsInBackground = value;
    }

    /// <summary>Whether the computer was short of memory at the last garbage collection.</summary>
    public static bool IsShortOfMemory => Run.Current.Options.IsInteractive // false in tests, whose results must not depend on the computer
        && GC.GetGCMemoryInfo() is { Index: > 0 } memory && memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes;

    /// <summary>Ends the process at once, without saving, so that developers can test what happens after a crash.</summary>
    public static void Crash()
    {
        if (Run.Current.Options.IsInteractive) Environment.FailFast("A developer wanted a crash.");
    }

    /// <summary>Does nothing, because desktop computers cannot vibrate.</summary>
    public static void Vibrate(long milliseconds) { }
}
