using System.Text.Json;

namespace Engine;

/// <summary>
/// How the outside world behaves: the services that a phone would reach over its network are played by this machine. The player can
/// change it in a file of the data folder.
/// </summary>
public sealed record ServiceSettings
{
    static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web);
    static readonly PerRun<ServiceSettings> ThisRun = new(() => Read("settings.json", new ServiceSettings()));

    public static ServiceSettings Current => ThisRun.Value;

    public bool Online { get; init; } = true;
    public float CheckSeconds { get; init; }
    public float FetchSeconds { get; init; }

    /// <summary>Until the next advert is there, and how long it plays.</summary>
    public float VideoLoadSeconds { get; init; } = 1.5f;
    public float VideoSeconds { get; init; } = 8;

    /// <summary>How many adverts there are at most, and after what time there is a new one.</summary>
    public int VideoSupply { get; init; } = 20;
    public float VideoRefillSeconds { get; init; } = 180;

    /// <summary>Of whoever runs the game: https, or this computer. Empty for none: then nothing ever leaves this computer.</summary>
    public string Server { get; init => field = value ?? ""; } = "";

    /// <summary>The start does not wait longer for the server's values.</summary>
    public float ValuesSeconds { get; init; } = 2;

    /// <summary>Whether the game notes for the player how it is played, in the folder "activity".</summary>
    public bool Record { get; init; } = true;

    /// <summary>The game's page on the web; empty while it has none.</summary>
    public string HomePage { get; init => field = value ?? ""; } = "";

    /// <summary>A file of the folder "services"; when it is missing or unreadable, the other value.</summary>
    internal static T Read<T>(string name, T otherwise)
    {
        string file = PathOf(name);
        try
        {
            if (File.Exists(file)) return JsonSerializer.Deserialize<T>(File.ReadAllText(file), Options) ?? otherwise;
        }
        catch (JsonException e)
        {
            GameLog.Warn($"{file}, line {e.LineNumber + 1} cannot be read: it is left out");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"{file} cannot be read: {e.Message}");
        }
        return otherwise;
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
