using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

public static class PathUtility
{
    /// <summary>From the program's own folder.</summary>
    public static string GetAbsolutePath(string path) => Path.Combine(AppContext.BaseDirectory, path);

    public static string GetFullPathWithoutExtension(string path) =>
        Path.Combine(Path.GetDirectoryName(path) ?? "", Path.GetFileNameWithoutExtension(path));

    /// <summary>To the one that every system reads.</summary>
    public static string ConvertPathSeparator(string path) => path.Replace('\\', '/');

    /// <summary>Shows a folder, or that of a file, where the player looks after his own files.</summary>
    /// <returns>False when there is no such thing, or nothing that could show it.</returns>
    public static bool TryOpenInExplorer(string path)
    {
        string? folder = File.Exists(path) ? Path.GetDirectoryName(Path.GetFullPath(path)) : path;
        if (!Directory.Exists(folder)) return false;
        if (!Run.Current.Options.IsInteractive) return true;
        string program = Device.Platform switch { Platform.Linux => "xdg-open", Platform.Windows => "explorer.exe", Platform.MacOS => "open" };
        try
        {
            Process.Start(new ProcessStartInfo(program) { ArgumentList = { folder } })?.Dispose();
            return true;
        }
        catch (Win32Exception e)
        {
            GameLog.Warn($"{folder} cannot be shown: {e.Message}");
            return false;
        }
    }
}
