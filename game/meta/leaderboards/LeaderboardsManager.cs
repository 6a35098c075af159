using System.Numerics;

namespace Game;

/// <summary>
/// Generates leaderboards with rivals for the player. The rivals depend on the device, the settings and the player's earnings. So the
/// player meets the same rivals each time, and they earn more when the player does. Only the newest leaderboard is kept, and none is saved.
/// </summary>
public sealed class LeaderboardsManager : AServiceManager<LeaderboardsManager>
{
    /// <summary>How many random seeds for names are reserved for each group of rivals.</summary>
    const int NameNumbersPerGroup = 10_000;

    static readonly RemoteConfigField<PlatformDependentBool> Offered = new("leaderboards_enabled", new());

    readonly List<LeaderboardEntity> _entities = [];
    readonly List<LeaderboardDebugGraphSet> _graph = [];

    public required BaseRandomWordGenerator NameRandomGenerator { get; init; }
    public required IReadOnlyDictionary<LeaderboardVersion, RemoteConfigField<LeaderboardGenerationSettings>> GenerationSettings { get; init; }

    /// <summary>Whether generating a leaderboard also creates the data for a diagram of all rivals' earnings. For developers.</summary>
    public bool ShouldGenerateGraphData { get; set; }
    public IReadOnlyList<LeaderboardDebugGraphSet> NewestGeneratedPopulationGraphSet => _graph;

    /// <summary>The scale of the graph of the main leaderboard: X per rank, Y per unit of money.</summary>
    public Vector2 MainGraphScale { get; init; } = new(0.1f, 0.0001f);
    public Vector2 EventGraphScale { get; init; } = new(0.1f, 0.001f);

    public static bool IsLeaderboardsEnabled => Offered.Value.Value;

    static EventManager Events => EventManager.Instance!;

    /// <summary>The event whose leaderboard is shown: the open one, or else the last one. Null before the first event.</summary>
    public static EventDefinition? RankedEvent => Events.LastEvent;

    public static bool IsEventLeaderboardAvailable => RankedEvent != null;

    /// <summary>
    /// The player's progress in <see cref="RankedEvent"/>. It may not be loaded yet. Null before the first event, and after the progress
    /// was deleted.
    /// </summary>
    public static GameModeSaveData? EventSaveData => (Events.CurrentEventID ?? Events.Data.FinishedEventID) is { } id
        ? GameModeSaveData.GetSaveData(id) : null;

    public LeaderboardVersion NewestGeneratedLeaderboardType { get; private set; }

    /// <summary>
    /// The player's name, earnings and position on the current leaderboard, even if this position is too low to be listed. Null before the
    /// first leaderboard is generated.
    /// </summary>
    public LeaderboardEntity? NewestGeneratedPlayerEntity { get; private set; }

    /// <summary>The rows of the current leaderboard, from the first position to the last listed one.</summary>
    public IReadOnlyList<LeaderboardEntity> NewestGeneratedLeaderboardEntities => _entities;

    public LeaderboardGenerationSettings GetLeaderboardSettings(LeaderboardVersion version) => GenerationSettings[version];

    public void GenerateLeaderboardEntities(LeaderboardVersion version)
    {
        var settings = GetLeaderboardSettings(version);
        var player = new LeaderboardEntity(SaveData.AppData.PlayerName, GetPlayersLeaderboardValue(version), IsPlayer: true);
        NewestGeneratedLeaderboardType = version;
        NewestGeneratedPlayerEntity = player;
        _entities.Clear();
        _entities.Add(player);
        NameRandomGenerator.ResetState();
        using (Chance.WithSeed(GetLeaderboardGenerationSeed(version)))
        {
            foreach (var (bucket, kind) in settings.AllBotEntitiesTypeData.Index())
                GenerateBotEntityType(version, kind, player.LeaderboardValue, bucket);
        }
        RenameNamesake(player);

        _entities.Sort(static (a, b) => a.LeaderboardValue != b.LeaderboardValue
            ? b.LeaderboardValue.CompareTo(a.LeaderboardValue) : b.IsPlayer.CompareTo(a.IsPlayer));
        _graph.Clear();
        if (ShouldGenerateGraphData)
            _graph.AddRange(_entities.Select(static (entity, i) => new LeaderboardDebugGraphSet(i + 1, entity.LeaderboardValue, entity.BehaviourType)));
        int listed = Math.Min(settings.LastPositionOutsideTheTop - 1, _entities.Count);
        _entities.RemoveRange(listed, _entities.Count - listed);
        for (int i = 0; i < listed; i++) _entities[i].Position = i + 1;
        if (player.Position == 0) player.Position = EvaluatePlayerPositionOutsideTop(version);
    }

    /// <summary>Adds all rivals of one group to the leaderboard.</summary>
    public void GenerateBotEntityType(LeaderboardVersion version, LeaderboardBotEntityTypeData kind, double playerValue, int bucketIndex)
    {
        for (int i = 0; i < kind.PopulationSize; i++) _entities.Add(GenerateBot(version, kind, bucketIndex * NameNumbersPerGroup + i, playerValue));
    }

    LeaderboardEntity GenerateBot(LeaderboardVersion version, LeaderboardBotEntityTypeData kind, int index, double playerValue)
    {
        float start = Chance.Range(kind.MinLeaderboardStartingValue, kind.MaxLeaderboardStartingValue);
        float offset = Chance.Range(kind.MinLeaderboardPlayerPassOffsetValue, kind.MaxLeaderboardPlayerPassOffsetValue);
        double sum = (double)start + offset;
        var (ratio, share) = sum > 0 ? (playerValue / sum, start / sum) : (0, 0);
        double value = kind.BotProgressionBehaviourType == BotProgressionBehaviourType.NEMESIS
            ? playerValue * (1 + (1 / (1 + ratio) - 0.5) * share)
            : start + offset * Math.Log2(1 + ratio);
        return new(DrawName(version, index, kind.BotProgressionBehaviourType), value) { BehaviourType = kind.BotProgressionBehaviourType };
    }

    /// <summary>Gives another name to a rival who has the same name as the player.</summary>
    void RenameNamesake(LeaderboardEntity player)
    {
        int index = _entities.FindIndex(entity => !entity.IsPlayer && entity.Name == player.Name);
        if (index >= 0) _entities[index] = _entities[index] with { Name = DrawName(NewestGeneratedLeaderboardType, NameNumbersPerGroup - 1) };
    }

    string DrawName(LeaderboardVersion version, int index, BotProgressionBehaviourType kind = BotProgressionBehaviourType.NORMAL) =>
        NameRandomGenerator.GenerateRandomLeaderboardName(version, index, kind) ?? "";

    /// <summary>
    /// Returns the seed for the random earnings of the rivals. It differs between events, but the names of the rivals do not depend on it.
    /// </summary>
    public static int GetLeaderboardGenerationSeed(LeaderboardVersion version) => unchecked(
        (int)version + StringHelper.StableHash(Device.Id) + StringHelper.StableHash(GameMode.Main!.GameModeSkin.EventGameModePrefix)
        + (version == LeaderboardVersion.EVENT ? 128 * CountOpenedEvents() : 0));

    /// <summary>
    /// Returns how many events have opened so far. <see cref="EventManager.EventCounter"/> can also include an event that has not opened
    /// yet.
    /// </summary>
    static int CountOpenedEvents() => Events.EventCounter - (Events.NextEventID == null ? 0 : 1);

    public static double GetPlayersLeaderboardValue(LeaderboardVersion version) => version switch
    {
        LeaderboardVersion.MAIN => GameModeSaveData.Main.Statistics.TotalEarnings,
        LeaderboardVersion.EVENT => GetEventEarnings(),
        LeaderboardVersion.UNDEFINED => 0,
    };

    /// <summary>
    /// Returns the player's earnings in the <see cref="RankedEvent"/>. After the progress in that event has been deleted, the earnings are
    /// read from <see cref="EventDataSO.Summary"/>.
    /// </summary>
    static double GetEventEarnings() => EventSaveData is { } progress
        ? progress.IsLoaded ? progress.Statistics.TotalEarnings : 0
        : Events.Data.Summary?.TotalEarnings ?? 0;

    public bool IsPlayerInTopArea(LeaderboardVersion version) =>
        GetLeaderboardSettings(version).ApproxLeaderboardValueToEnterTop <= GetPlayersLeaderboardValue(version);

    /// <summary>Returns the player's position, from 1 on. It is estimated for a player who is not listed.</summary>
    public int GetPlayerPositionInLeaderboard(LeaderboardVersion version)
    {
        GenerateIfMissing(version);
        int index = _entities.FindIndex(static entity => entity.IsPlayer);
        return index >= 0 ? index + 1 : EvaluatePlayerPositionOutsideTop(version);
    }

    /// <summary>
    /// Estimates the position of a player who is not listed. Compares the player's earnings with those of the last listed rival.
    /// </summary>
    public int EvaluatePlayerPositionOutsideTop(LeaderboardVersion version)
    {
        var settings = GetLeaderboardSettings(version);
        float progress = (float)(GetPlayersLeaderboardValue(version) / _entities[^1].LeaderboardValue);
        float curveValue = Math.Clamp(settings.OutOfTopPlayerProgressCurve.At(progress), 0, 1);
        return 1 + (int)float.Lerp(settings.LastPositionOutsideTheTop, settings.LowestPossiblePosition, curveValue);
    }

    /// <param name="startPosition">The position of the first returned row, from 1 on. If the leaderboard has fewer than
    /// <paramref name="entriesCount"/> rows from there to its end, the returned rows begin earlier.</param>
    public IReadOnlyList<LeaderboardEntity> GetLeaderboardEntities(LeaderboardVersion version, int startPosition, int entriesCount)
    {
        GenerateIfMissing(version);
        return entriesCount >= _entities.Count ? _entities
            : _entities.GetRange(Math.Min(startPosition - 1, _entities.Count - entriesCount), entriesCount);
    }

    public static Color GetGraphColorByBehaviour(BotProgressionBehaviourType behaviour) => behaviour switch
    {
        BotProgressionBehaviourType.NOOB => Color.FromRgb(0x00FF00),
        BotProgressionBehaviourType.NORMAL => Color.FromRgb(0x808080),
        BotProgressionBehaviourType.OVERTAKER => Color.FromRgb(0xFF0000),
        BotProgressionBehaviourType.NEMESIS => Color.FromRgb(0xFF00FF),
        BotProgressionBehaviourType.TOP => Color.FromRgb(0xFFEB04),
    };

    public float GetGraphScaleByLeaderboardVersion(LeaderboardVersion version, bool getX)
    {
        var scale = version switch
        {
            LeaderboardVersion.MAIN => MainGraphScale,
            LeaderboardVersion.EVENT => EventGraphScale,
            LeaderboardVersion.UNDEFINED => Vector2.One,
        };
        return getX ? scale.X : scale.Y;
    }

    void GenerateIfMissing(LeaderboardVersion version)
    {
        if (version != NewestGeneratedLeaderboardType) GenerateLeaderboardEntities(version);
    }
}
