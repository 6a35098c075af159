namespace Engine;

public enum Platform { Linux, Windows, MacOS }

/// <summary>The machine that the game runs on, and what the game asks of it.</summary>
public static class Device
{
    /// <summary>Names the folders and the window.</summary>
    public const string ProductName = "Unitor";

    /// <summary>None adds no folder: see <see cref="StandardPaths.IncludeCompanyName"/>.</summary>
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

    /// <summary>Locks the saves. It stays the same when their folder is copied to another computer.</summary>
    public static string Id
    {
        get => ThisRun.Value.Id ??= DeviceId.Read(DeviceId.SystemFiles, StandardPaths.Configuration, StandardPaths.SaveDataDirectory);
        internal set => ThisRun.Value.Id = value;
    }

    /// <summary>How many frames a second the window aims at.</summary>
    public static int FrameRate
    {
        get => ThisRun.Value.FrameRate;
        set => ThisRun.Value.FrameRate = value > 0 ? value : throw new ArgumentOutOfRangeException(nameof(value), value, "No frame rate.");
    }

    /// <summary>While somebody waits for the game, it takes as many steps as it can and shows few of them.</summary>
    public static bool PrioritizesLoading
    {
        get => ThisRun.Value.PrioritizesLoading;
        set => ThisRun.Value.PrioritizesLoading = value;
    }

    /// <summary>A minimised window does not pause the game.</summary>
    public static bool RunsInBackground
    {
        get => ThisRun.Value.RunsInBackground;
        set => ThisRun.Value.RunsInBackground = value;
    }

    /// <summary>As .NET found it when it last tidied up.</summary>
    public static bool IsShortOfMemory => Run.Current.Options.IsInteractive // else a busy machine could change what happens
        && GC.GetGCMemoryInfo() is { Index: > 0 } memory && memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes;

    /// <summary>Ends the process on the spot, for a developer who wants to see what that leaves behind.</summary>
    public static void Crash()
    {
        if (Run.Current.Options.IsInteractive) Environment.FailFast("A developer wanted a crash.");
    }

    /// <summary>Desktops have nothing that could.</summary>
    public static void Vibrate(long milliseconds) { }
}
