using System.Text;

namespace Engine;

/// <summary>
/// The file "device-id" in a folder. Its first line is the number in use. The others stand for further games in the same folder, each
/// with its number or the name of its backups: older versions gave each Linux computer that shared the folder a game of its own.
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

    /// <summary>Null if there is none, or if the file cannot be read now.</summary>
    public string? Number => Lines.FirstOrDefault();

    public string[] OtherGames => [.. Lines.Skip(1)];

    /// <summary>Writes the lines, unless their number is already in use or the file cannot be read now: it may contain another one.</summary>
    /// <returns>Whether the file contains the number.</returns>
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

    /// <returns>The text of a file, empty if there is none, or null if it cannot be read now.</returns>
    public static string? Read(string path)
    {
        try
        {
            return File.Exists(path) ? SafeFile.Read(path).Trim().Trim('\0') : ""; // a power cut can leave zeros
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return File.Exists(path) ? null : "";
        }
    }
}
