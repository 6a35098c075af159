using System.Text.Json;
using System.Text.Json.Nodes;

namespace Engine;

/// <summary>Stores integers and texts by key, in a file that is independent of the saved game. Each change is written at once.</summary>
public static class Preferences
{
    static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false };
    static readonly PerRun<JsonObject> Values = new(Read);

    static string FilePath => Path.Combine(StandardPaths.SaveDataDirectory, "preferences.json");

    public static bool Has(string key) => Values.Value.ContainsKey(key);

    public static int Get(string key, int otherwise = 0) => Get<int>(key, otherwise);

    public static string Get(string key, string otherwise) => Get<string>(key, otherwise);

    public static void Set(string key, int value) => Set(key, JsonValue.Create(value));

    public static void Set(string key, string value) => Set(key, JsonValue.Create(value));

    static T Get<T>(string key, T otherwise) =>
        Values.Value[key] is JsonValue value && value.TryGetValue(out T? stored) ? stored : otherwise;

    static void Set(string key, JsonValue value)
    {
        if (JsonNode.DeepEquals(Values.Value[key], value)) return;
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

    static JsonObject Read()
    {
        try
        {
            if (!File.Exists(FilePath)) return [];
            return JsonNode.Parse(SafeFile.Read(FilePath), documentOptions: Strict) as JsonObject
                ?? throw new JsonException("It is no list of values by key.");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            GameLog.Warn($"the preferences cannot be read and start anew: {e.Message}");
            KeepCopy();
        }
        return [];
    }

    /// <summary>Copies an unreadable preferences file, because the next change of a preference replaces it.</summary>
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
