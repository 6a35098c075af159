using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// Finds the id with which the saves are encrypted. Normally, the id is made from the first line of the file "device-id" next to the saves.
/// This makes a copy of the save folder readable on another computer.
/// </summary>
static class DeviceId
{
    const string BackupPrefix = "copies-";

    /// <summary>
    /// If the first line of the file "device-id" begins with this prefix, the rest of the line is the device id. Otherwise, the id is a
    /// hash of the line.
    /// </summary>
    const string IdPrefix = "id ";

    /// <summary>
    /// The files in which Linux stores the machine id. Older versions of the game calculated the id of the saves from it.
    /// </summary>
    public static readonly string[] SystemFiles = ["/etc/machine-id", "/var/lib/dbus/machine-id"];

    /// <summary>
    /// Returns the id with which the saves in <paramref name="dataFolder"/> are encrypted. If necessary, creates or updates the file
    /// "device-id" in this folder, so that the id stays the same.
    /// </summary>
    /// <param name="configurationFolder">The folder for a second file "device-id". It is used if the one next to the saves is lost, or if
    /// several computers share the save folder.</param>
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

        // If no backups were made on this computer, the saves may have been copied from another one. Then no number is stored next to them
        // yet, because the player may still copy the right one: it is in the other computer's file "device-id".
        bool isNumberExpected = hasSaves && number == oldNumber && !backups.Contains(GetBackupsOf(number));
        var otherGames = saved.Lines.Concat(backups).Except([number, GetBackupsOf(number), GetBackupsOf(oldNumber)]);
        bool isStored = !isNumberExpected && saved.TryStore([number, .. otherGames]);
        if (isStored || saved.Number == null) isStored |= configured.TryStore(number);
        // If a new number cannot be stored, the old one is used: a different number at each start would make all saves unreadable.
        return ToId(known != null || isStored ? number : oldNumber);
    }

    /// <summary>Looks for saves of this computer in the save folder, which several computers may share.</summary>
    /// <returns>The text from which the device id of this computer is made, or null if no saves of this computer were found.</returns>
    static string? FindOwnGame(DeviceIdFile saved, DeviceIdFile configured, string oldNumber, string[] backups)
    {
        // If the file "device-id" comes from an older version, it does not list all saved games. The names of the backup folders are then
        // used instead.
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

    /// <summary>
    /// Returns a text from which <see cref="ToId"/> makes the same id as older versions of the game. They used the machine id of Linux or,
    /// without one, the name of the computer.
    /// </summary>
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
