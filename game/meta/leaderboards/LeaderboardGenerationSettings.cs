using System.Globalization;
using Newtonsoft.Json;

namespace Game;

public enum LeaderboardVersion { UNDEFINED, MAIN, EVENT }

/// <summary>How a rival's earnings follow those of the player.</summary>
public enum BotProgressionBehaviourType
{
    NOOB = 1,
    NORMAL,
    OVERTAKER,

    /// <summary>Always near the player, now before him, now behind.</summary>
    NEMESIS,
    TOP,
}

/// <summary>How rivals of one kind are made.</summary>
public sealed record LeaderboardBotEntityTypeData
{
    [JsonProperty("bot_progression_behaviour_type")] public BotProgressionBehaviourType BotProgressionBehaviourType { get; init; }
    [JsonProperty("_population_size"), Within(0, 1000)] public int PopulationSize { get; init; }

    /// <summary>What they have earned when the player begins.</summary>
    [JsonProperty("_min_leaderboard_starting_value"), Within(0)] public float MinLeaderboardStartingValue { get; init; }
    [JsonProperty("_max_leaderboard_starting_value"), Within(0)] public float MaxLeaderboardStartingValue { get; init; }

    /// <summary>How fast they go on while he earns.</summary>
    [JsonProperty("_min_leaderboard_player_pass"), Within(0)] public float MinLeaderboardPlayerPassOffsetValue { get; init; }
    [JsonProperty("_max_leaderboard_player_pass"), Within(0)] public float MaxLeaderboardPlayerPassOffsetValue { get; init; }
}

/// <summary>Who is on a board, and the place of a player who is not.</summary>
public sealed record LeaderboardGenerationSettings
{
    /// <summary>About what it takes to be listed.</summary>
    [JsonProperty("leaderboard_value_to_enter_top"), Within(0)] public double ApproxLeaderboardValueToEnterTop { get; init; }
    [JsonProperty("lowest_possible_position"), Within(1)] public int LowestPossiblePosition { get; init; }

    /// <summary>The list ends before this position.</summary>
    [JsonProperty("last_position_outside_the_top"), Within(2)] public int LastPositionOutsideTheTop { get; init; } = 2;

    /// <summary>
    /// Times and values in turn, each followed by a slash: from his share of the last listed earnings to 1 for the lowest place and 0 for
    /// the one behind the list.
    /// </summary>
    [JsonProperty("progression_curve_keyframes_export")] public string ProgressionCurveKeyframes { get; init; } = "";
    [JsonProperty("all_bot_entities_type_data")] public LeaderboardBotEntityTypeData[] AllBotEntitiesTypeData { get; init; } = [];

    public Curve OutOfTopPlayerProgressCurve => new(
    [
        .. ProgressionCurveKeyframes.Split('/').Chunk(2).Where(static pair => pair.Length == 2)
            .Select(static pair => new CurveKey(Number(pair[0]), Number(pair[1]))),
    ]);

    /// <summary>How many rivals there are in all.</summary>
    public int GetCompletePopulationSize() => AllBotEntitiesTypeData.Sum(static kind => kind.PopulationSize);

    /// <summary>Writes a curve as its setting wants it.</summary>
    public static string ExportCurveKeyframes(params ReadOnlySpan<CurveKey> keys)
    {
        string text = "";
        foreach (var key in keys) text += string.Create(CultureInfo.InvariantCulture, $"{key.Time}/{key.Value}/");
        return text;
    }

    /// <summary>From a text like that of the remote value. Throws when it is broken.</summary>
    public static LeaderboardGenerationSettings JSONImport(string text) => JsonDataStorageUtils.Deserialize<LeaderboardGenerationSettings>(text)!;

    static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : 0;
}
