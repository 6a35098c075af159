using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Framework;

/// <summary>Finds, reads and writes save files. Can also read the save files of another device.</summary>
public static class DataStorageUtils
{
    const int KeySize = 128, Iterations = 2;

    /// <summary>
    /// A part of the key of all encrypted save files. Must not be changed, or the saves of all players become unreadable.
    /// </summary>
    public static ReadOnlySpan<byte> Salt =>
        [0x5a, 0x0c, 0x7e, 0x19, 0xb3, 0xd8, 0xf2, 0x46, 0x0e, 0x9c, 0x1b, 0x7a, 0x3d, 0x5f, 0x8e, 0x26];

    /// <summary>Mixes two texts: takes one character of each in turn, and then the rest of the longer text.</summary>
    public static string AddStrings(string first, string second)
    {
        var both = new StringBuilder(first.Length + second.Length);
        for (int i = 0; i < Math.Max(first.Length, second.Length); i++)
        {
            if (i < first.Length) both.Append(first[i]);
            if (i < second.Length) both.Append(second[i]);
        }
        return both.ToString();
    }

    /// <summary>Returns the encryption that a device uses for save files with this key word.</summary>
    public static Crypt MakeCrypt(string deviceID, string key) => new(AddStrings(deviceID, key), Salt, KeySize, Iterations);

    /// <param name="appRelativePath">A folder, relative to the save folder.</param>
    public static string GetSaveFolderPath(string appRelativePath = "") => Path.Join(StandardPaths.SaveDataDirectory, appRelativePath);

    /// <inheritdoc cref="GetSaveFolderPath"/>
    public static string GetFilePath(string fileName, string appRelativePath = "") => Path.Join(GetSaveFolderPath(appRelativePath), fileName);

    /// <inheritdoc cref="GetAvailableFiles"/>
    public static string[]? GetAvailableSaveFiles(string appRelativePath = "") => GetAvailableFiles(GetSaveFolderPath(appRelativePath));

    /// <returns>The names of the files in the folder, or null if there is no such folder.</returns>
    public static string[]? GetAvailableFiles(string absolutePath) =>
        Directory.Exists(absolutePath) ? [.. Directory.EnumerateFiles(absolutePath).Select(static file => Path.GetFileName(file))] : null;

    /// <summary>Reads the text of a file without decrypting it.</summary>
    /// <param name="absolutePath">False if the path is relative to the save folder.</param>
    public static bool LoadData(string path, bool absolutePath, [NotNullWhen(true)] out string? data)
    {
        string file = absolutePath ? path : GetFilePath(path);
        data = File.Exists(file) ? File.ReadAllText(file) : null;
        return data != null;
    }

    /// <summary>Writes a text without encrypting it.</summary>
    /// <inheritdoc cref="LoadData"/>
    public static void SaveData(string path, bool absolutePath, string data) =>
        SafeFile.Write(absolutePath ? path : GetFilePath(path), stream => stream.Write(Encoding.UTF8.GetBytes(data)));

    /// <inheritdoc cref="ReadData(Stream, string, string?, out string?, bool)"/>
    public static bool ReadData(string path, string deviceID, string? key, [NotNullWhen(true)] out string? data, bool catchError = true)
    {
        using var stream = File.OpenRead(path);
        return ReadData(stream, deviceID, key, out data, catchError);
    }

    /// <param name="deviceID">The ID of the device that has written the file.</param>
    /// <param name="key">The password with which the file was encrypted; null or empty if the file is not encrypted.</param>
    /// <returns>False if the file cannot be decrypted.</returns>
    public static bool ReadData(Stream stream, string deviceID, string? key, [NotNullWhen(true)] out string? data, bool catchError = true)
    {
        using var reader = new StreamReader(stream, leaveOpen: true);
        data = reader.ReadToEnd();
        return string.IsNullOrEmpty(key) || MakeCrypt(deviceID, key).Decrypt(data, out data, catchError);
    }
}
