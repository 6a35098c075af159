using static Game.BotProgressionBehaviourType;

namespace Content;

/// <summary>The rivals with whom the player competes on the leaderboards.</summary>
public static class Rivals
{
    const string PositionCurve = "0/1/0.001/0.9/0.01/0.7/0.1/0.4/1/0/";
    const int Listed = 100, Players = 250_000;

    static readonly RemoteConfigField<LeaderboardGenerationSettings>
        World = new("MAIN_leaderboard_entities_data", new()
        {
            ApproxLeaderboardValueToEnterTop = 1e13,
            LowestPossiblePosition = Players,
            LastPositionOutsideTheTop = Listed + 1,
            ProgressionCurveKeyframes = PositionCurve,
            AllBotEntitiesTypeData =
            [
                .. Kinds(NOOB, 11, 13, 6), .. Kinds(NORMAL, 14, 19, 6), .. Kinds(OVERTAKER, 20, 24, 5), .. Kinds(TOP, 25, 29, 5),
                Kind(NEMESIS, 13, 2), Kind(NEMESIS, 20, 2), Kind(NEMESIS, 27, 2),
            ],
        }),
        Event = new("EVENT_leaderboard_entities_data", new()
        {
            ApproxLeaderboardValueToEnterTop = 5e5,
            LowestPossiblePosition = Players,
            LastPositionOutsideTheTop = Listed + 1,
            ProgressionCurveKeyframes = PositionCurve,
            AllBotEntitiesTypeData =
            [
                Kind(NOOB, 5, 20), Kind(NORMAL, 6, 20), Kind(NORMAL, 7, 20), Kind(OVERTAKER, 8, 20), Kind(TOP, 9, 22),
                Kind(NEMESIS, 6, 2), Kind(NEMESIS, 8, 2),
            ],
        });

    public static SceneObject Manager() => new("Leaderboards")
    {
        new LeaderboardsManager
        {
            NameRandomGenerator = Names.Players,
            GenerationSettings = new Dictionary<LeaderboardVersion, RemoteConfigField<LeaderboardGenerationSettings>>
            {
                [LeaderboardVersion.MAIN] = World,
                [LeaderboardVersion.EVENT] = Event,
            },
        },
    };

    /// <param name="first">The lowest initial earnings of the first group of rivals, as an exponent: 6 means 1,000,000. There is a group
    /// for each exponent up to <paramref name="last"/>.</param>
    /// <param name="count">The number of rivals in each group. There is one group for each power of ten of the initial earnings.</param>
    static IEnumerable<LeaderboardBotEntityTypeData> Kinds(BotProgressionBehaviourType type, int first, int last, int count) =>
        Enumerable.Range(first, last - first + 1).Select(zeros => Kind(type, zeros, count));

    /// <param name="zeros">The number of zeros in <see cref="LeaderboardBotEntityTypeData.MinLeaderboardStartingValue"/>: 6 means
    /// 1,000,000.</param>
    static LeaderboardBotEntityTypeData Kind(BotProgressionBehaviourType type, int zeros, int count)
    {
        float start = MathF.Pow(10, zeros), pace = type == NEMESIS ? 1 : 0.2f;
        return new()
        {
            BotProgressionBehaviourType = type,
            PopulationSize = count,
            MinLeaderboardStartingValue = start,
            MaxLeaderboardStartingValue = 10 * start,
            MinLeaderboardPlayerPassOffsetValue = pace * start,
            MaxLeaderboardPlayerPassOffsetValue = pace * 10 * start,
        };
    }
}
