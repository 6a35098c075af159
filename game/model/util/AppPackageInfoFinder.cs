namespace Game;

/// <summary>Whether a program is installed on this computer.</summary>
public static class AppPackageInfoFinder
{
    static readonly PerRun<IReadOnlyList<string>> ThisRun = new(FindFolders);

    /// <summary>Where the desktop has a file for each program. None where nobody knows.</summary>
    public static IReadOnlyList<string> Folders { get => ThisRun.Value; set => ThisRun.Value = value; }

    /// <param name="packageName">Comes from outside, and becomes a part of a path.</param>
    /// <returns>None if it cannot be found out.</returns>
    public static bool? IsPackageInstalled(string packageName)
    {
        if (Folders.Count == 0 || packageName == "" || !packageName.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '-' or '_'))
            return null;
        return Folders.Any(folder => File.Exists(Path.Combine(folder, packageName + ".desktop")));
    }

    static IReadOnlyList<string> FindFolders()
    {
        if (!OperatingSystem.IsLinux()) return [];
        string home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify); // XDG_DATA_HOME
        string shared = Environment.GetEnvironmentVariable("XDG_DATA_DIRS") is { Length: > 0 } set ? set : "/usr/local/share:/usr/share";
        return [.. shared.Split(':', StringSplitOptions.RemoveEmptyEntries).Prepend(home).Select(static folder => Path.Combine(folder, "applications"))];
    }
}
