using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

/// <summary>That of the system, where the player looks after his own files.</summary>
public static class FileManager
{
    /// <returns>False when there is no such folder, or nothing that could show it.</returns>
    public static bool TryOpenInExplorer(string folder)
    {
        if (!Directory.Exists(folder)) return false;
        if (!Run.Current.Options.IsPlayed) return true;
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
