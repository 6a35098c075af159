using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// Finds the id with which the saves are encrypted. Two files "device-id" list all ids that the saves may need. One of them is next to the
/// saves, so that a copy of the save folder can be read on another computer.
/// </summary>
static class DeviceId
{
    const string FileName = "device-id", BackupPrefix = "copies-";

    /// <summary>
    /// If a line of the file "device-id" begins with this prefix, the rest of the line is the id. Otherwise, an older version has written
    /// the line, and the id is a hash of it.
    /// </summary>
    const string IdPrefix = "id ";

    /// <summary>How many characters are the same at the beginning of save files with the same id and the same first values.</summary>
    const int ComparedLength = 20;

    /// <summary>
    /// How many saves can begin differently from their backups because their first values have changed. If there are more, another game was
    /// copied over this one, even if most saves still belong to this one.
    /// </summary>
    const int MaxChangedBeginnings = 3;

    /// <summary>The files in which Linux stores the machine id.</summary>
    public static readonly string[] SystemFiles = ["/etc/machine-id", "/var/lib/dbus/machine-id"];

    /// <summary>
    /// Returns the id with which the saves in <paramref name="dataFolder"/> are encrypted. If no known id fits, returns the first one. Both
    /// files "device-id" then contain all known ids, and begin with the returned one. If no known id fits the saves, a missing file is not
    /// created next to them yet. Lines are never removed from the files, because each id may be needed again.
    /// </summary>
    /// <param name="configurationFolder">The folder for the second file "device-id", in case the first one is damaged or lost.</param>
    public static string Read(string[] systemFiles, string configurationFolder, string dataFolder)
    {
        string?[] texts = [ReadText(Path.Combine(dataFolder, FileName)), ReadText(Path.Combine(configurationFolder, FileName))];
        string[] dataLines = GetLines(texts[0]);
        string[] known = [.. texts.SelectMany(GetLines).Append(GetLineOfComputer(systemFiles)).Distinct()];
        string? fitting = dataLines.FirstOrDefault(line => IsIdOfSaves(dataFolder, line))
            // A cloud service can bring the files of a long game one by one. This computer may have begun a new game before "device-id"
            // arrived. The long game continues if at least half of its saves are left.
            ?? dataLines.Take(1).FirstOrDefault(line => IsIdOfSaves(dataFolder, line, isHalfEnough: true))
            ?? known.FirstOrDefault(line => IsIdOfSaves(dataFolder, line));
        string current = fitting ?? known[0];
        string[] lines = [.. known.Prepend(current).Distinct()];
        // If the saves are from another computer, a cloud service may still bring their "device-id", which a new file could replace.
        if (fitting != null || texts[0] != "" || GetSaves(dataFolder).Length == 0) Store(dataFolder, texts[0], lines);
        Store(configurationFolder, texts[1], lines);
        return ToId(current);
    }

    /// <summary>Returns the name of the folder with the backups of the saves. It does not reveal the id, which unlocks them.</summary>
    public static string GetBackupFolder(string id) => BackupPrefix + Hash("copies" + id, bytes: 8);

    /// <summary>Returns the line with the id that this computer uses for new games.</summary>
    public static string GetLineOfComputer(string[] systemFiles)
    {
        string? system = systemFiles.Select(static file => ReadText(file)).FirstOrDefault(static text => !string.IsNullOrEmpty(text));
        return IdPrefix + ToId(system ?? Environment.MachineName);
    }

    static string ToId(string line) =>
        line.StartsWith(IdPrefix, StringComparison.Ordinal) ? line[IdPrefix.Length..] : Hash(Device.ProductName + line, bytes: 16);

    static string Hash(string text, int bytes) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)).AsSpan(0, bytes));

    static string[] GetLines(string? text) => text?.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) ?? [];

    /// <param name="text">The current text of the file "device-id". If it is null, the file cannot be read now, and is not changed.</param>
    static void Store(string folder, string? text, string[] lines)
    {
        if (text == null || lines.SequenceEqual(GetLines(text))) return;
        try
        {
            Directory.CreateDirectory(folder);
            byte[] content = Encoding.UTF8.GetBytes(string.Join('\n', lines));
            SafeFile.Write(Path.Combine(folder, FileName), stream => stream.Write(content), flush: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"this machine's id cannot be kept in {folder}: {e.Message}");
        }
    }

    /// <summary>
    /// Returns whether the saves are encrypted with the id of this line. They then begin like their backups in the folder of this id, even
    /// if they have changed since the backup. Saves without a backup do not count, because they can remain from another game. Damaged and
    /// locked files do not count either, because the others are enough to find the id.
    /// </summary>
    /// <param name="isHalfEnough">Whether half of the saves can begin differently from their backups, instead of only
    /// <see cref="MaxChangedBeginnings"/>.</param>
    static bool IsIdOfSaves(string dataFolder, string line, bool isHalfEnough = false)
    {
        string backupFolder = Path.Combine(dataFolder, GetBackupFolder(ToId(line)));
        int same = 0, different = 0;
        foreach (string save in GetSaves(dataFolder))
        {
            if (ReadBeginning(Path.Combine(backupFolder, Path.GetFileName(save))) is not { } backup || ReadBeginning(save) is not { } beginning) continue;
            if (beginning == backup) same++;
            else different++;
        }
        return isHalfEnough ? same > 0 && same >= different : same > different && different <= MaxChangedBeginnings;
    }

    /// <returns>The paths of the save files. Empty if the folder does not exist or cannot be read.</returns>
    static string[] GetSaves(string dataFolder)
    {
        try
        {
            return Directory.GetFiles(dataFolder, "*.dat");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return [];
        }
    }

    /// <returns>The first characters of a save file, or null if it is missing, damaged or locked.</returns>
    static string? ReadBeginning(string save) =>
        ReadText(save, waits: false) is { Length: > ComparedLength } text ? text[..ComparedLength] : null;

    /// <returns>The text of the file. Empty if the file does not exist, and null if it cannot be read now.</returns>
    static string? ReadText(string path, bool waits = true)
    {
        try
        {
            return File.Exists(path) ? SafeFile.Read(path, waits).Trim().Trim('\0') : ""; // after a power cut, a file can contain '\0' characters
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return File.Exists(path) ? null : "";
        }
    }
}
