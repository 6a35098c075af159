using System.Text.Json;

namespace Engine;

/// <summary>Whole numbers by key that outlive the run, apart from the saved game. Each change is written at once.</summary>
public static class Preferences
{
    static readonly PerRun<Dictionary<string, int>> Values = new(Read);

    static string FilePath => Path.Combine(Device.DataFolder, "preferences.json");

    public static bool Has(string key) => Values.Value.ContainsKey(key);

    public static int Get(string key, int otherwise = 0) => Values.Value.GetValueOrDefault(key, otherwise);

    public static void Set(string key, int value)
    {
        if (Values.Value.TryGetValue(key, out int old) && old == value) return;
        Values.Value[key] = value;
        try
        {
            SafeFile.Write(FilePath, static stream => JsonSerializer.Serialize(stream, Values.Value));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"the preferences cannot be written: {e.Message}");
        }
    }

    static Dictionary<string, int> Read()
    {
        try
        {
            if (File.Exists(FilePath)) return JsonSerializer.Deserialize<Dictionary<string, int>>(File.ReadAllBytes(FilePath)) ?? [];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            GameLog.Warn($"the preferences cannot be read and start anew: {e.Message}");
            KeepCopy();
        }
        return [];
    }

    /// <summary>Of a file that the next change would write over.</summary>
    static void KeepCopy()
    {
        try
        {
            File.Copy(FilePath, FilePath + ".unreadable", overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"nor can they be copied: {e.Message}");
        }
    }
}
