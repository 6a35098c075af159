using System.Text.Json;

namespace Engine;

/// <summary>
/// Provides settings as texts by key. Values from the server replace those of the game, and values in the player's own file replace both.
/// </summary>
public static class RemoteConfigClient
{
    sealed class State
    {
        public Outcome NextFetch, NextActivation;
        public TimeSpan? LastCacheExpiration;
        public Dictionary<string, string> Values = [];
        public Dictionary<string, JsonElement> Delivered = [];
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>
    /// The result of each attempt to load the remote settings while the game is online. Tests set it to simulate a failure.
    /// </summary>
    public static Outcome Next { get => ThisRun.Value.NextFetch; set => ThisRun.Value.NextFetch = value; }
    public static Outcome NextActivation { get => ThisRun.Value.NextActivation; set => ThisRun.Value.NextActivation = value; }

    /// <summary>The maximum age of the values that the last call of <see cref="Fetch"/> asked for. Only read by tests.</summary>
    public static TimeSpan? LastCacheExpiration => ThisRun.Value.LastCacheExpiration;

    /// <summary>The settings after the last call of <see cref="Activate"/>, by key.</summary>
    public static IReadOnlyDictionary<string, string> Values => ThisRun.Value.Values;

    /// <param name="cacheExpiration">The maximum age of the values. It has no effect, since each call loads them again.</param>
    public static void Fetch(TimeSpan? cacheExpiration, Action<Outcome> callback)
    {
        ThisRun.Value.LastCacheExpiration = cacheExpiration;
        var outcome = ServiceSettings.Current.Online ? Next : Outcome.Failed;
        if (GameServer.Address == null) ServiceCall.Answer(ServiceSettings.Current.FetchSeconds, outcome, callback);
        else GameServer.Get("values", answer =>
        {
            ThisRun.Value.Delivered = answer.Read<Dictionary<string, JsonElement>>() ?? ThisRun.Value.Delivered;
            callback(outcome);
        }, ServiceSettings.Current.ValuesSeconds);
    }

    /// <param name="table">The game's own values. Values from the server and from the file "services/remote-config.json" replace
    /// them.</param>
    public static void Activate(IEnumerable<KeyValuePair<string, string>> table, Action<Outcome> callback)
    {
        var values = new Dictionary<string, string>(table);
        foreach (var (key, value) in ThisRun.Value.Delivered.Concat(ServiceSettings.Read("remote-config.json", new Dictionary<string, JsonElement>())))
        {
            if (ReadText(value) is { } text) values[key] = text;
            else GameLog.Warn($"the value of \"{key}\" is no text: it is left out");
        }
        ThisRun.Value.Values = values;
        ServiceCall.Answer(0, NextActivation, callback);
    }

    /// <summary>Returns a JSON value as text; null if the text contains an incomplete character.</summary>
    static string? ReadText(JsonElement value)
    {
        try
        {
            return value.ValueKind == JsonValueKind.String ? value.GetString() : JsonSerializer.Serialize(value);
        }
        catch (Exception e) when (e is InvalidOperationException or JsonException)
        {
            return null;
        }
    }
}
