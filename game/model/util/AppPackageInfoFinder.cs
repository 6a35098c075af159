namespace Game;

/// <summary>Finds out whether a program is installed on this computer.</summary>
public static class AppPackageInfoFinder
{
    static readonly PerRun<IReadOnlyList<string>> ThisRun = new(FindFolders);

    /// <summary>The folders with a .desktop file for each installed program. Empty on systems other than Linux.</summary>
    public static IReadOnlyList<string> Folders { get => ThisRun.Value; set => ThisRun.Value = value; }

    /// <param name="packageName">The name of the program's .desktop file, without the extension. Refused if it has unusual characters,
    /// because it becomes part of a path.</param>
    /// <returns>Whether the program is installed, or null if that cannot be determined.</returns>
    public static bool? IsPackageInstalled(string packageName)
    {
        if (Folders.Count == 0 || packageName == "" || !packageName.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '-' or '_'))
            return null;
        return Folders.Any(folder => File.Exists(Path.Combine(folder, packageName + ".desktop")));
    }

    static IReadOnlyList<string> FindFolders()
    {
        if (!OperatingSystem.IsLinux()) return [];
        // on Linux, this is XDG_DATA_HOME
        string home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        string shared = Environment.GetEnvironmentVariable("XDG_DATA_DIRS") is { Length: > 0 } set ? set : "/usr/local/share:/usr/share";
        return [.. shared.Split(':', StringSplitOptions.RemoveEmptyEntries).Prepend(home).Select(static folder => Path.Combine(folder, "applications"))];
    }
}
