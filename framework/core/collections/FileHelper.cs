using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Framework;

/// <summary>Reads and writes whole text files.</summary>
public static class FileHelper
{
    /// <returns>The exception that prevents opening the file for exclusive reading, or null if nothing prevents it.</returns>
    public static Exception? IsFileLocked(string filepath)
    {
        try
        {
            using var file = new FileStream(filepath, FileMode.Open, FileAccess.Read, FileShare.None);
            return null;
        }
        catch (UnauthorizedAccessException e)
        {
            GameLog.Error("Unauthorized file access!");
            return e;
        }
        catch (FileNotFoundException e)
        {
            GameLog.Error($"File not found! Filepath: {filepath}");
            return e;
        }
        catch (IOException e)
        {
            return e;
        }
    }

    /// <returns>False if the file does not exist.</returns>
    public static bool LoadData(string path, [NotNullWhen(true)] out string? data)
    {
        data = File.Exists(path) ? File.ReadAllText(path) : null;
        return data != null;
    }

    /// <summary>Writes a text to a file. Creates the file's folder if it does not exist.</summary>
    public static void SaveData(string path, string data)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        SafeFile.Write(path, stream => stream.Write(Encoding.UTF8.GetBytes(data)));
    }

    /// <summary>Whether two paths lead to the same file, although they may be written differently. Ignores case.</summary>
    public static bool ArePathsEqual(string path1, string path2) =>
        string.Equals(Path.GetFullPath(path1), Path.GetFullPath(path2), StringComparison.OrdinalIgnoreCase);
}
