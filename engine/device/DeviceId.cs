using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>Tells machines apart without giving away the system's own number.</summary>
static class DeviceId
{
    public static readonly string[] SystemFiles = ["/etc/machine-id", "/var/lib/dbus/machine-id"];

    /// <summary>From the first of the system's files that says something, else from a number drawn once.</summary>
    /// <param name="dataFolder">The number lies beside the saves, which cannot be read without it: so both are copied and restored together.</param>
    /// <param name="configurationFolder">Keeps it as well, for when that file is lost.</param>
    public static string Read(string[] systemFiles, string configurationFolder, string dataFolder)
    {
        string machine = FirstOf(systemFiles.Select(Content)) ?? Own(Path.Combine(dataFolder, "device-id"), Path.Combine(configurationFolder, "device-id"));
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Device.ProductName + machine)).AsSpan(0, 16));
    }

    static string Own(params string[] files)
    {
        string?[] found = [.. files.Select(Content)];
        string? known = FirstOf(found);
        bool isAwaited = (known == null || known == Environment.MachineName) && HasSaves(Path.GetDirectoryName(files[0])!);
        string number = known ?? (isAwaited ? Environment.MachineName : Guid.NewGuid().ToString("N"));
        var places = files.Zip(found).Reverse();
        bool isKept = isAwaited ? places.Any(Keeps) : places.Count(Keeps) > 0; // the first place that will do, or each of them
        return known != null || isKept ? number : Environment.MachineName; // with another one each time no save could be read again

        bool Keeps((string File, string? Text) place) => place.Text is { } text && (text == number || TryKeep(place.File, number));
    }

    /// <summary>
    /// Those without a kept number were written under the computer's name: that then becomes the number. Or they come from another
    /// computer that shares the folder, and its number is still on the way: so the name takes that place only where there is no other.
    /// </summary>
    static bool HasSaves(string folder)
    {
        try
        {
            return Directory.Exists(folder) && Directory.EnumerateFiles(folder, "*.dat").Any();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    static bool TryKeep(string file, string number)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            SafeFile.Write(file, stream => stream.Write(Encoding.UTF8.GetBytes(number)), flush: true);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"this machine's id cannot be kept in {file}: {e.Message}");
            return false;
        }
    }

    static string? FirstOf(IEnumerable<string?> contents) => contents.FirstOrDefault(static text => !string.IsNullOrEmpty(text));

    /// <returns>None when it is there and cannot be read just now: it may be another computer's that shares the folder, so it stays.</returns>
    static string? Content(string file)
    {
        try
        {
            return File.Exists(file) ? SafeFile.Read(file).Trim().Trim('\0') : ""; // zeros are what a power cut can leave
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return File.Exists(file) ? null : "";
        }
    }
}
