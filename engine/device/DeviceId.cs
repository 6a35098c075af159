using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>Tells machines apart without giving away the system's own number.</summary>
static class DeviceId
{
    public static readonly string[] SystemFiles = ["/etc/machine-id", "/var/lib/dbus/machine-id"];

    /// <summary>From the first of the system's files that says something, else from a number drawn once.</summary>
    public static string Read(string[] systemFiles, string configurationFolder)
    {
        string machine = systemFiles.Select(Content).FirstOrDefault(text => text != "") ?? Own(configurationFolder);
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Device.ProductName + machine)).AsSpan(0, 16));
    }

    static string Own(string folder)
    {
        string file = Path.Combine(folder, "device-id");
        if (Content(file) is { Length: > 0 } known) return known;
        string drawn = Guid.NewGuid().ToString("N");
        try
        {
            Directory.CreateDirectory(folder);
            SafeFile.Write(file, stream => stream.Write(Encoding.UTF8.GetBytes(drawn)));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"this machine's id cannot be kept: {e.Message}");
            return Environment.MachineName; // with another one each time no save could be read again
        }
        return drawn;
    }

    static string Content(string file)
    {
        try
        {
            return File.ReadAllText(file).Trim();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }
}
