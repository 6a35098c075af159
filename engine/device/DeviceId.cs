using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>Tells machines apart without giving away the system's own number.</summary>
static class DeviceId
{
    public static readonly string[] SystemFiles = ["/etc/machine-id", "/var/lib/dbus/machine-id"];

    /// <summary>From the first of the system's files that says something, else from a number drawn once.</summary>
    /// <param name="dataFolder">Saves without a kept number were written under the computer's name: that then becomes the number.</param>
    public static string Read(string[] systemFiles, string configurationFolder, string dataFolder)
    {
        string machine = systemFiles.Select(Content).FirstOrDefault(text => text != "") ?? Own(configurationFolder, dataFolder);
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Device.ProductName + machine)).AsSpan(0, 16));
    }

    static string Own(string folder, string dataFolder)
    {
        string file = Path.Combine(folder, "device-id");
        if (Content(file) is { Length: > 0 } known) return known;
        try
        {
            bool hasSaves = Directory.EnumerateFiles(dataFolder, "*.dat").Any();
            string number = hasSaves ? Environment.MachineName : Guid.NewGuid().ToString("N");
            Directory.CreateDirectory(folder);
            SafeFile.Write(file, stream => stream.Write(Encoding.UTF8.GetBytes(number)));
            return number;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"this machine's id cannot be kept: {e.Message}");
            return Environment.MachineName; // with another one each time no save could be read again
        }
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
