using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// Finds the id that locks the saves. It follows from a number in a file next to them, so that a copy of their folder can be read on
/// another computer.
/// </summary>
static class DeviceId
{
    const string BackupPrefix = "copies-";

    /// <summary>Marks a number that is followed by the id itself. The id of any other number is its hash.</summary>
    const string IdPrefix = "id ";

    /// <summary>The files with the number of a Linux system. Older versions of the game made the id from it.</summary>
    public static readonly string[] SystemFiles = ["/etc/machine-id", "/var/lib/dbus/machine-id"];

    /// <summary>Returns the id for the saves in <paramref name="dataFolder"/>, and stores its number there.</summary>
    /// <param name="configurationFolder">Gets a copy of the number, in case the one next to the saves is lost.</param>
    public static string Read(string[] systemFiles, string configurationFolder, string dataFolder)
    {
        var saved = new DeviceIdFile(dataFolder);
        var configured = new DeviceIdFile(configurationFolder);
        string oldNumber = GetOldNumber(systemFiles);
        string[] names = GetNames(dataFolder);
        string[] backups = [.. names.Where(static name => name.StartsWith(BackupPrefix, StringComparison.Ordinal))];
        bool hasSaves = names.Any(static name => name.EndsWith(".dat", StringComparison.Ordinal));

        string? known = FindOwnGame(saved, configured, oldNumber, backups) ?? saved.Number ?? configured.Number ?? (hasSaves ? oldNumber : null);
        string number = known ?? Guid.NewGuid().ToString("N");

        // Saves without a backup of this computer can come from another one whose number is still being copied. It must not find a file there.
        bool isNumberExpected = hasSaves && number == oldNumber && !backups.Contains(GetBackupsOf(number));
        var otherGames = saved.Lines.Concat(backups).Except([number, GetBackupsOf(number), GetBackupsOf(oldNumber)]);
        bool isStored = !isNumberExpected && saved.TryStore([number, .. otherGames]);
        if (isStored || saved.Number == null) isStored |= configured.TryStore(number);
        return ToId(known != null || isStored ? number : oldNumber); // with a new number at each start, no save could be read again
    }

    /// <returns>The number of this computer's game if the folder contains games of several computers, else null.</returns>
    static string? FindOwnGame(DeviceIdFile saved, DeviceIdFile configured, string oldNumber, string[] backups)
    {
        // Older versions for Linux neither wrote a number nor looked at the one next to the saves, so a file from that time does not list their games.
        bool areListed = saved.Number != null && (configured.Number != null || saved.Number.StartsWith(IdPrefix, StringComparison.Ordinal));
        string[] games = areListed ? saved.OtherGames : backups;
        return new[] { configured.Number, oldNumber }.FirstOrDefault(number => number != null && games.Contains(GetBackupsOf(number)));
    }

    /// <summary>Returns the name of the folder with the backups of the saves. It does not reveal the id, which unlocks them.</summary>
    public static string GetBackupFolder(string id) => BackupPrefix + Hash("copies" + id, bytes: 8);

    static string GetBackupsOf(string number) => GetBackupFolder(ToId(number));

    static string ToId(string number) =>
        number.StartsWith(IdPrefix, StringComparison.Ordinal) ? number[IdPrefix.Length..] : Hash(Device.ProductName + number, bytes: 16);

    static string Hash(string text, int bytes) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)).AsSpan(0, bytes));

    /// <summary>Returns the number for saves that have none next to them. Older versions used that of the system, or the computer's name.</summary>
    static string GetOldNumber(string[] systemFiles)
    {
        string? system = systemFiles.Select(DeviceIdFile.Read).FirstOrDefault(static text => !string.IsNullOrEmpty(text));
        return system == null ? Environment.MachineName : IdPrefix + ToId(system);
    }

    /// <summary>Returns the names of the files and folders in a folder, or none if it cannot be read.</summary>
    static string[] GetNames(string folder)
    {
        try
        {
            return [.. Directory.EnumerateFileSystemEntries(folder).Select(static path => Path.GetFileName(path))];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return [];
        }
    }
}
