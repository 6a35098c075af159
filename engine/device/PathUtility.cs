using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

public static class PathUtility
{
    /// <summary>Returns the absolute path of a file or folder in the program's own folder.</summary>
    public static string GetAbsolutePath(string path) => Path.Combine(AppContext.BaseDirectory, path);

    public static string GetFullPathWithoutExtension(string path) =>
        Path.Combine(Path.GetDirectoryName(path) ?? "", Path.GetFileNameWithoutExtension(path));

    /// <summary>Replaces backslashes by slashes, which every operating system understands.</summary>
    public static string ConvertPathSeparator(string path) => path.Replace('\\', '/');

    /// <summary>Opens a folder, or the folder of a file, in the file manager of the operating system.</summary>
    /// <returns>False if the path does not exist or the file manager cannot be started.</returns>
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
