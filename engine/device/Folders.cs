using static System.Environment;

namespace Engine;

/// <summary>The places that each system has for a program's files.</summary>
static class Folders
{
    public static string Data => Device.Platform switch
    {
        Platform.Linux => Path.Combine(Linux("XDG_DATA_HOME", ".local/share"), Device.ProductName),
        Platform.Windows => Path.Combine(GetFolderPath(SpecialFolder.MyDocuments), "My Games", Device.ProductName, "Saves"),
        Platform.MacOS => Path.Combine(Home, "Library/Application Support", Device.ProductName, "Saves"),
    };

    /// <summary>Apart from the data, so that a player can copy or delete those.</summary>
    public static string Configuration => Device.Platform switch
    {
        Platform.Linux => Path.Combine(Linux("XDG_CONFIG_HOME", ".config"), Device.ProductName),
        Platform.Windows => Path.Combine(GetFolderPath(SpecialFolder.ApplicationData), Device.ProductName),
        Platform.MacOS => Path.Combine(Home, "Library/Preferences", Device.ProductName),
    };

    static string Home => GetFolderPath(SpecialFolder.UserProfile);

    static string Linux(string variable, string otherwise) =>
        GetEnvironmentVariable(variable) is { Length: > 0 } folder ? folder : Path.Combine(Home, otherwise);

    /// <summary>Makes the folder if it can; whoever writes there finds out.</summary>
    public static string Make(string folder)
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
