using System.Numerics;

namespace Game;

/// <summary>
/// Makes up rivals for the player. They follow from the machine, the settings and his own earnings, so he meets the same ones again, and
/// they go on when he does. There is one board at a time, and nothing of it is saved.
/// </summary>
public sealed class LeaderboardsManager : AServiceManager<LeaderboardsManager>
{
    /// <summary>Names are numbered through all kinds of rivals.</summary>
    const int MaxOfAKind = 10_000;

    static readonly RemoteConfigField<PlatformDependentBool> Offered = new("leaderboards_enabled", new());

    readonly List<LeaderboardEntity> _entities = [];
    readonly List<LeaderboardDebugGraphSet> _graph = [];

    public required BaseRandomWordGenerator NameRandomGenerator { get; init; }
    public required IReadOnlyDictionary<LeaderboardVersion, RemoteConfigField<LeaderboardGenerationSettings>> GenerationSettings { get; init; }

    /// <summary>For developers: each new board becomes a graph as well, also of those who are not listed.</summary>
    public bool ShouldGenerateGraphData { get; set; }
    public IReadOnlyList<LeaderboardDebugGraphSet> NewestGeneratedPopulationGraphSet => _graph;

    /// <summary>How much of a graph's width a place takes, and of its height a unit of money.</summary>
    public Vector2 MainGraphScale { get; init; } = new(0.1f, 0.0001f);
    public Vector2 EventGraphScale { get; init; } = new(0.1f, 0.001f);

    public static bool IsLeaderboardsEnabled => Offered.Value.Value;

    static EventManager Events => EventManager.Instance!;

    /// <summary>The event on whose board the player stands: the one that is open, else the last one. None before the first.</summary>
    public static EventDefinition? RankedEvent => Events.LastEvent;

    public static bool IsEventLeaderboardAvailable => RankedEvent != null;

    /// <summary>Of that event, until it is put away. It need not be loaded.</summary>
    public static GameModeSaveData? EventSaveData => (Events.CurrentEventID ?? Events.Data.FinishedEventID) is { } id
        ? GameModeSaveData.GetSaveData(id) : null;

    public LeaderboardVersion NewestGeneratedLeaderboardType { get; private set; }

    /// <summary>He need not be among the listed.</summary>
    public LeaderboardEntity? NewestGeneratedPlayerEntity { get; private set; }

    /// <summary>All that are listed, the first one first.</summary>
    public IReadOnlyList<LeaderboardEntity> NewestGeneratedLeaderboardEntities => _entities;

    public LeaderboardGenerationSettings GetLeaderboardSettings(LeaderboardVersion version) => GenerationSettings[version];

    public void GenerateLeaderboardEntities(LeaderboardVersion version)
    {
        var settings = GetLeaderboardSettings(version);
        var player = new LeaderboardEntity(SaveData.AppData.PlayerName, GetPlayersLeaderboardValue(version), IsPlayer: true);
        (NewestGeneratedLeaderboardType, NewestGeneratedPlayerEntity) = (version, player);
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

    /// <summary>Adds all rivals of one kind.</summary>
    public void GenerateBotEntityType(LeaderboardVersion version, LeaderboardBotEntityTypeData kind, double playerValue, int bucketIndex)
    {
        for (int i = 0; i < kind.PopulationSize; i++) _entities.Add(GenerateBot(version, kind, bucketIndex * MaxOfAKind + i, playerValue));
    }

    LeaderboardEntity GenerateBot(LeaderboardVersion version, LeaderboardBotEntityTypeData kind, int index, double playerValue)
    {
        float start = Chance.Range(kind.MinLeaderboardStartingValue, kind.MaxLeaderboardStartingValue);
        float offset = Chance.Range(kind.MinLeaderboardPlayerPassOffsetValue, kind.MaxLeaderboardPlayerPassOffsetValue);
        double ratio = playerValue / ((double)start + offset);
        double value = kind.BotProgressionBehaviourType == BotProgressionBehaviourType.NEMESIS
            ? playerValue + Math.Sin(ratio) * start
            : start + offset * Math.Log2(1 + ratio);
        return new(DrawName(version, index, kind.BotProgressionBehaviourType), value) { BehaviourType = kind.BotProgressionBehaviourType };
    }

    /// <summary>The player may have drawn the name of a rival.</summary>
    void RenameNamesake(LeaderboardEntity player)
    {
        int index = _entities.FindIndex(entity => !entity.IsPlayer && entity.Name == player.Name);
        if (index >= 0) _entities[index] = _entities[index] with { Name = DrawName(NewestGeneratedLeaderboardType, MaxOfAKind - 1) };
    }

    string DrawName(LeaderboardVersion version, int index, BotProgressionBehaviourType kind = BotProgressionBehaviourType.NORMAL) =>
        NameRandomGenerator.GenerateRandomLeaderboardName(version, index, kind) ?? "";

    /// <summary>Each event has rivals of its own.</summary>
    public static int GetLeaderboardGenerationSeed(LeaderboardVersion version) => unchecked(
        (int)version + StringHelper.StableHash(Device.Id) + StringHelper.StableHash(GameMode.Main!.GameModeSkin.EventGameModePrefix)
        + (version == LeaderboardVersion.EVENT ? 128 * CountOpenedEvents() : 0));

    /// <summary>The next one is counted when it is chosen, long before it opens.</summary>
    static int CountOpenedEvents() => Events.EventCounter - (Events.NextEventID == null ? 0 : 1);

    public static double GetPlayersLeaderboardValue(LeaderboardVersion version) => version switch
    {
        LeaderboardVersion.MAIN => GameModeSaveData.Main.Statistics.TotalEarnings,
        LeaderboardVersion.EVENT => GetEventEarnings(),
        LeaderboardVersion.UNDEFINED => 0,
    };

    /// <summary>When an event has been put away, only its summary remembers them.</summary>
    static double GetEventEarnings() => EventSaveData is { } progress
        ? progress.IsLoaded ? progress.Statistics.TotalEarnings : 0
        : Events.Data.Summary?.TotalEarnings ?? 0;

    public bool IsPlayerInTopArea(LeaderboardVersion version) =>
        GetLeaderboardSettings(version).ApproxLeaderboardValueToEnterTop <= GetPlayersLeaderboardValue(version);

    /// <summary>The first is 1. One who is not listed has a place behind the list.</summary>
    public int GetPlayerPositionInLeaderboard(LeaderboardVersion version)
    {
        Hold(version);
        int index = _entities.FindIndex(static entity => entity.IsPlayer);
        return index >= 0 ? index + 1 : EvaluatePlayerPositionOutsideTop(version);
    }

    /// <summary>The place of a player who is not listed, from how near he is to the last one who is.</summary>
    public int EvaluatePlayerPositionOutsideTop(LeaderboardVersion version)
    {
        var settings = GetLeaderboardSettings(version);
        float progress = (float)(GetPlayersLeaderboardValue(version) / _entities[^1].LeaderboardValue);
        float way = Math.Clamp(settings.OutOfTopPlayerProgressCurve.At(progress), 0, 1);
        return 1 + (int)float.Lerp(settings.LastPositionOutsideTheTop, settings.LowestPossiblePosition, way);
    }

    /// <param name="startPosition">The first is 1. A page that would reach beyond the end begins earlier.</param>
    public IReadOnlyList<LeaderboardEntity> GetLeaderboardEntities(LeaderboardVersion version, int startPosition, int entriesCount)
    {
        Hold(version);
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

    void Hold(LeaderboardVersion version)
    {
        if (version != NewestGeneratedLeaderboardType) GenerateLeaderboardEntities(version);
    }
}
