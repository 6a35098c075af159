using static System.Environment;

namespace Engine;

/// <summary>The folders for the game's files, where each operating system expects them.</summary>
public static class StandardPaths
{
    const string CompanySwitch = "Engine.IncludeCompanyName";

    static readonly PerRun<string> ThisRun = new(static () => Make(Run.Current.Options.DataFolder ?? Data));

    /// <summary>The folder for the saves, the log and other data of the run. It is created at the first use, if possible.</summary>
    public static string SaveDataDirectory => ThisRun.Value;

    /// <summary>The folder for the backups of the saves. Each <see cref="Device.Id"/> has a folder of its own.</summary>
    public static string SaveBackupDirectory => Path.Combine(SaveDataDirectory, DeviceId.GetBackupFolder(Device.Id));

    /// <summary>
    /// Whether the game's folders are inside a folder that is named after the <see cref="Device.CompanyName"/>. To be set before the first
    /// run, because it applies to the whole process.
    /// </summary>
    public static bool IncludeCompanyName
    {
        get => AppContext.TryGetSwitch(CompanySwitch, out bool isOn) && isOn;
        set => AppContext.SetSwitch(CompanySwitch, value);
    }

    /// <summary>
    /// The usual folder for the player's saves and other data, even if <see cref="RunOptions.DataFolder"/> is set, as in tests.
    /// </summary>
    internal static string Data => Device.Platform switch
    {
        Platform.Linux => Path.Combine(Linux("XDG_DATA_HOME", ".local/share"), ProductFolder),
        Platform.Windows => Path.Combine(PathOf(SpecialFolder.MyDocuments), "My Games", ProductFolder, "Saves"),
        Platform.MacOS => Path.Combine(Home, "Library/Application Support", ProductFolder, "Saves"),
    };

    /// <summary>The folder for the configuration. It is not the data folder, so that players can copy or delete the data alone.</summary>
    internal static string Configuration => Run.Current.Options.DataFolder is { } folder ? Path.Combine(folder, "configuration") : Device.Platform switch
    {
        Platform.Linux => Path.Combine(Linux("XDG_CONFIG_HOME", ".config"), ProductFolder),
        Platform.Windows => Path.Combine(PathOf(SpecialFolder.ApplicationData), ProductFolder),
        Platform.MacOS => Path.Combine(Home, "Library/Preferences", ProductFolder),
    };

    static string ProductFolder => Path.Combine(IncludeCompanyName ? ToFileName(Device.CompanyName) : "", ToFileName(Device.ProductName));

    static string ToFileName(string name) => string.Join('_', name.Split(Path.GetInvalidFileNameChars()));

    static string Home => PathOf(SpecialFolder.UserProfile);

    /// <summary>Returns the path even if the folder cannot be reached now. Otherwise, the saves would go into another folder.</summary>
    static string PathOf(SpecialFolder folder) => GetFolderPath(folder, SpecialFolderOption.DoNotVerify);

    static string Linux(string variable, string otherwise) =>
        GetEnvironmentVariable(variable) is { Length: > 0 } folder ? folder : Path.Combine(Home, otherwise);

    /// <summary>
    /// Creates the folder if possible, and returns its path. A failure is only logged, because later writing into the folder fails, too.
    /// </summary>
    static string Make(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"the folder {folder} cannot be made: {e.Message}");
        }
        return folder;
    }
}
