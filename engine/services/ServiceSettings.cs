using System.Text.Json;

namespace Engine;

/// <summary>
/// Settings for the online services, most of which the game simulates on this computer. The player can change them in the file
/// "services/settings.json" of the data folder.
/// </summary>
public sealed record ServiceSettings
{
    static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web);
    static readonly PerRun<ServiceSettings> ThisRun = new(() => Read("settings.json", new ServiceSettings()));

    public static ServiceSettings Current => ThisRun.Value;

    public bool Online { get; init; } = true;
    public float CheckSeconds { get; init; }
    public float FetchSeconds { get; init; }

    /// <summary>The minimum time until the next video is ready to be shown, in seconds.</summary>
    public float VideoLoadSeconds { get; init; } = 1.5f;
    /// <summary>The time after which a video advert ends, in seconds.</summary>
    public float VideoSeconds { get; init; } = 8;

    /// <summary>The maximum number of videos that are available to the player at a time.</summary>
    public int VideoSupply { get; init; } = 20;
    /// <summary>The seconds after which another video becomes available.</summary>
    public float VideoRefillSeconds { get; init; } = 180;

    /// <summary>
    /// The address of the game server. It must begin with https, unless the server runs on this computer. If it is empty, the game never
    /// uses the network.
    /// </summary>
    public string Server { get; init => field = value ?? ""; } = "";

    /// <summary>The time limit in seconds for loading the remote settings, at most 10. The start of the game waits for them.</summary>
    public float ValuesSeconds { get; init; } = 2;

    /// <summary>
    /// Whether the game records analytics events and clicks in the folder "services" of the data folder. If the player has agreed, the
    /// events are also sent to the server.
    /// </summary>
    public bool Record { get; init; } = true;

    /// <summary>The address of the game's web page; empty if it has none.</summary>
    public string HomePage { get; init => field = value ?? ""; } = "";

    /// <summary>
    /// Reads a JSON file from the folder "services" of the data folder. Returns the default value if the file is missing or invalid.
    /// </summary>
    internal static T Read<T>(string name, T defaultValue)
    {
        string file = PathOf(name);
        try
        {
            if (File.Exists(file)) return JsonSerializer.Deserialize<T>(File.ReadAllText(file), Options) ?? defaultValue;
        }
        catch (JsonException e)
        {
            GameLog.Warn($"{file}, line {e.LineNumber + 1} cannot be read: it is left out");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"{file} cannot be read: {e.Message}");
        }
        return defaultValue;
    }

    internal static void Write<T>(string name, T value)
    {
        string file = PathOf(name);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            SafeFile.Write(file, stream => JsonSerializer.Serialize(stream, value, Options));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"{file} cannot be written: {e.Message}");
        }
    }

    static string PathOf(string name) => Path.Combine(StandardPaths.SaveDataDirectory, "services", name);
}
