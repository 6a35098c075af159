using System.Text;

namespace Engine;

/// <summary>
/// The file "device-id". Its first line is the number from which <see cref="Device.Id"/> is made. The other lines identify further saved
/// games in the same folder: older versions stored a separate game for each Linux computer that used the folder.
/// </summary>
sealed class DeviceIdFile
{
    readonly string _path;
    readonly bool _isReadable;

    public DeviceIdFile(string folder)
    {
        _path = Path.Combine(folder, "device-id");
        string? text = Read(_path);
        _isReadable = text != null;
        Lines = text?.Split('\n', StringSplitOptions.RemoveEmptyEntries) ?? [];
    }

    public string[] Lines { get; }

    /// <summary>
    /// The first line of the file "device-id", from which <see cref="Device.Id"/> is made. Null if the file is missing, empty or cannot be
    /// read now.
    /// </summary>
    public string? Number => Lines.FirstOrDefault();

    public string[] OtherGames => [.. Lines.Skip(1)];

    /// <summary>
    /// Writes these lines to the file "device-id", unless its first line is the same already. If the file exists but cannot be read now, it
    /// is not replaced, because its first line may be needed to decrypt the saves.
    /// </summary>
    /// <returns>Whether the file "device-id" now begins with the first of the given lines.</returns>
    public bool TryStore(params string[] lines)
    {
        if (lines[0] == Number) return true;
        if (!_isReadable) return false;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
            SafeFile.Write(_path, stream => stream.Write(Encoding.UTF8.GetBytes(string.Join('\n', lines))), flush: true);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"this machine's id cannot be kept in {_path}: {e.Message}");
            return false;
        }
    }

    /// <returns>The text of the file. Empty if the file does not exist, and null if it cannot be read now.</returns>
    public static string? Read(string path)
    {
        try
        {
            return File.Exists(path) ? SafeFile.Read(path).Trim().Trim('\0') : ""; // after a power cut, a file can contain '\0' characters
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return File.Exists(path) ? null : "";
        }
    }
}
