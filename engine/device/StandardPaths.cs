using static System.Environment;

namespace Engine;

/// <summary>The places that each system has for a program's files.</summary>
public static class StandardPaths
{
    const string CompanySwitch = "Engine.IncludeCompanyName";

    static readonly PerRun<string> ThisRun = new(static () => Make(Run.Current.Options.DataFolder ?? Data));

    /// <summary>Where the run keeps its files. The folder is there.</summary>
    public static string SaveDataDirectory => ThisRun.Value;

    /// <summary>The folder for the second copies of the saves. Each <see cref="Device.Id"/> has its own.</summary>
    public static string SaveBackupDirectory => Path.Combine(SaveDataDirectory, DeviceId.GetBackupFolder(Device.Id));

    /// <summary>Puts a folder for the company around those of its products. For the whole process, so to be set before the first run.</summary>
    public static bool IncludeCompanyName
    {
        get => AppContext.TryGetSwitch(CompanySwitch, out bool isOn) && isOn;
        set => AppContext.SetSwitch(CompanySwitch, value);
    }

    /// <summary>The player's own, whatever the run has chosen.</summary>
    internal static string Data => Device.Platform switch
    {
        Platform.Linux => Path.Combine(Linux("XDG_DATA_HOME", ".local/share"), ProductFolder),
        Platform.Windows => Path.Combine(PathOf(SpecialFolder.MyDocuments), "My Games", ProductFolder, "Saves"),
        Platform.MacOS => Path.Combine(Home, "Library/Application Support", ProductFolder, "Saves"),
    };

    /// <summary>Apart from the data, so that a player can copy or delete those.</summary>
    internal static string Configuration => Run.Current.Options.DataFolder is { } folder ? Path.Combine(folder, "configuration") : Device.Platform switch
    {
        Platform.Linux => Path.Combine(Linux("XDG_CONFIG_HOME", ".config"), ProductFolder),
        Platform.Windows => Path.Combine(PathOf(SpecialFolder.ApplicationData), ProductFolder),
        Platform.MacOS => Path.Combine(Home, "Library/Preferences", ProductFolder),
    };

    static string ProductFolder => Path.Combine(IncludeCompanyName ? ToFileName(Device.CompanyName) : "", ToFileName(Device.ProductName));

    static string ToFileName(string name) => string.Join('_', name.Split(Path.GetInvalidFileNameChars()));

    static string Home => PathOf(SpecialFolder.UserProfile);

    /// <summary>Also of a folder that cannot be reached just now: the saves must not go elsewhere.</summary>
    static string PathOf(SpecialFolder folder) => GetFolderPath(folder, SpecialFolderOption.DoNotVerify);

    static string Linux(string variable, string otherwise) =>
        GetEnvironmentVariable(variable) is { Length: > 0 } folder ? folder : Path.Combine(Home, otherwise);

    /// <summary>Makes the folder if it can; whoever writes there finds out.</summary>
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
