using System.Text.Json;

namespace Engine;

/// <summary>Delivers texts by key: the game's own table, over it what the server has, over that the player's file.</summary>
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

    /// <summary>For tests: how fetches end.</summary>
    public static Outcome Next { get => ThisRun.Value.NextFetch; set => ThisRun.Value.NextFetch = value; }
    public static Outcome NextActivation { get => ThisRun.Value.NextActivation; set => ThisRun.Value.NextActivation = value; }

    /// <summary>What the last fetch was asked with.</summary>
    public static TimeSpan? LastCacheExpiration => ThisRun.Value.LastCacheExpiration;

    /// <summary>The values that were activated last.</summary>
    public static IReadOnlyDictionary<string, string> Values => ThisRun.Value.Values;

    /// <param name="cacheExpiration">How old the values may be; none for the usual age.</param>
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

    /// <param name="table">What the game itself delivers.</param>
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

    /// <summary>None if there is half a letter in it.</summary>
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
