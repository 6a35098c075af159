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

    /// <summary>
    /// A rival who stays near the player: ahead until the player's earnings reach the sum of the two random numbers of
    /// <see cref="LeaderboardBotEntityTypeData"/>, and behind from then on. The distance grows with the player's earnings.
    /// </summary>
    NEMESIS,
    TOP,
}

/// <summary>The size of a group of rivals of the same type, and how they earn.</summary>
public sealed record LeaderboardBotEntityTypeData
{
    [JsonProperty("bot_progression_behaviour_type")] public BotProgressionBehaviourType BotProgressionBehaviourType { get; init; }
    [JsonProperty("_population_size"), Within(0, 1000)] public int PopulationSize { get; init; }

    /// <summary>
    /// The minimum of a random number. For the type NEMESIS, a higher number means a larger distance between the rival and the player. For
    /// all other types, it is the earnings with which the rival starts.
    /// </summary>
    [JsonProperty("_min_leaderboard_starting_value"), Within(0)] public float MinLeaderboardStartingValue { get; init; }
    [JsonProperty("_max_leaderboard_starting_value"), Within(0)] public float MaxLeaderboardStartingValue { get; init; }

    /// <summary>
    /// The minimum of a random number. For the type NEMESIS, a higher number means a smaller distance between the rival and the player. For
    /// all other types, it means that the rival's earnings grow faster with those of the player.
    /// </summary>
    [JsonProperty("_min_leaderboard_player_pass"), Within(0)] public float MinLeaderboardPlayerPassOffsetValue { get; init; }
    [JsonProperty("_max_leaderboard_player_pass"), Within(0)] public float MaxLeaderboardPlayerPassOffsetValue { get; init; }
}

/// <summary>The settings of a leaderboard: its rivals, and a curve that estimates the position of a player who is not listed.</summary>
public sealed record LeaderboardGenerationSettings
{
    /// <summary>The approximate earnings that a player needs to be listed on the leaderboard.</summary>
    [JsonProperty("leaderboard_value_to_enter_top"), Within(0)] public double ApproxLeaderboardValueToEnterTop { get; init; }
    [JsonProperty("lowest_possible_position"), Within(1)] public int LowestPossiblePosition { get; init; }

    /// <summary>The first position that is no longer listed on the leaderboard.</summary>
    [JsonProperty("last_position_outside_the_top"), Within(2)] public int LastPositionOutsideTheTop { get; init; } = 2;

    /// <summary>
    /// The points of the curve that estimates the position of a player who is not listed, in the form "x/y/x/y/". The x is the player's
    /// earnings divided by those of the last listed rival. The y is 0 for a position right after the list, and 1 for the lowest position.
    /// </summary>
    [JsonProperty("progression_curve_keyframes_export")] public string ProgressionCurveKeyframes { get; init; } = "";
    [JsonProperty("all_bot_entities_type_data")] public LeaderboardBotEntityTypeData[] AllBotEntitiesTypeData { get; init; } = [];

    public Curve OutOfTopPlayerProgressCurve => new(
    [
        .. ProgressionCurveKeyframes.Split('/').Chunk(2).Where(static pair => pair.Length == 2)
            .Select(static pair => new CurveKey(Number(pair[0]), Number(pair[1]))),
    ]);

    /// <summary>Returns the number of rivals of all types.</summary>
    public int GetCompletePopulationSize() => AllBotEntitiesTypeData.Sum(static kind => kind.PopulationSize);

    /// <summary>Returns a curve in the text format of <see cref="ProgressionCurveKeyframes"/>.</summary>
    public static string ExportCurveKeyframes(params ReadOnlySpan<CurveKey> keys)
    {
        string text = "";
        foreach (var key in keys) text += string.Create(CultureInfo.InvariantCulture, $"{key.Time}/{key.Value}/");
        return text;
    }

    /// <summary>
    /// Reads settings from a JSON text like that of the remote configuration. Throws an exception if the text is not valid.
    /// </summary>
    public static LeaderboardGenerationSettings JSONImport(string text) => JsonDataStorageUtils.Deserialize<LeaderboardGenerationSettings>(text)!;

    static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : 0;
}
