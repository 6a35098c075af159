using Newtonsoft.Json;

namespace Game;

/// <summary>Grows by the same factor with each step.</summary>
public sealed record ExponentialFunction(
    [property: JsonProperty("base")] double Base,
    [property: JsonProperty("mult")] double Multiplier,
    [property: JsonProperty("x")] double OffsetX = 0,
    [property: JsonProperty("y")] double OffsetY = 0,
    [property: JsonProperty("sig_digits")] int NumSignificantDigitsToRoundTo = 0)
{
    public double Evaluate(double x)
    {
        double y = OffsetY + Multiplier * Math.Pow(Base, OffsetX + x);
        return NumSignificantDigitsToRoundTo >= 1 ? MathHelper.RoundToXLeadingDigits(y, NumSignificantDigitsToRoundTo, RoundingMode.Floor) : y;
    }
}

/// <summary>All towns, and what tools and keys cost in them.</summary>
public sealed class TownWorldDefinition : DataAsset
{
    List<double>? _sortedUpgradePrices;

    public double FreeToolsForVideoCooldown { get; init; }
    public double FreeKeyForVideoCooldown { get; init; }
    public float ToolsForVideoMultiplier { get; init; }
    public float ToolsForDiaMultiplier { get; init; }
    public ExponentialFunction? KeysForDia { get; init; }
    public int ToolsPrice { get; init; }
    [JsonProperty("OnStartAllowedUpgradeBtns")] public IReadOnlyList<bool> OnStartHiddenUpgradeBtns { get; init; } = [];
    public required IReadOnlyList<TownDefinition> Towns { get; init; }

    public int GetAmountOfDefinedTowns => Towns.Count;

    public TownDefinition? GetTownDefinition(int id) => Towns.FirstOrDefault(town => town.ID == id);

    public TownBuildingDefinition? GetBuildingDefinition(int townID, int buildingID) => GetTownDefinition(townID)?.TryGetBuildingDefinitionByID(buildingID);

    /// <summary>Of every level of every building.</summary>
    public IReadOnlyList<double> GetSortedUpgradePrices() => _sortedUpgradePrices ??=
    [
        .. from town in Towns
           from building in town.Buildings
           from level in building.Levels
           orderby level.RequiredToolsAmount
           select level.RequiredToolsAmount,
    ];
}

public sealed class TownDefinition
{
    public required int ID { get; init; }
    public string DefaultName { get; init; } = "";
    public bool StartsAsLocked { get; init; } = true;

    /// <summary>Its locks. Those that are set are open from the start.</summary>
    public bool[] PreunlockedLocks { get; init; } = [];

    /// <summary>What the town gives to all modes.</summary>
    public PrestigeUpgradeType UpgradeType { get; init; }
    public float UpgradeValueToAdd { get; init; }

    /// <summary>Holds only when there is a limit.</summary>
    public float UpgradeAmountLimit { get; init; }
    public bool HasUpgradeLimit { get; init; }
    public double AfterCompletationUpgradeCost { get; init; }
    public float AfterCompletationUpgradeValueToAdd { get; init; }
    public IReadOnlyList<CurrencyAmount?> ProgressRewards { get; init; } = [];
    [JsonProperty("BuildingsDefinitions")] public IReadOnlyList<TownBuildingDefinition> Buildings { get; init; } = [];

    public TownBuildingDefinition? TryGetBuildingDefinitionByID(int id) => Buildings.FirstOrDefault(building => building.ID == id);

    public CurrencyAmount? TryGetProgressReward(int index) => ProgressRewards[index] is { ID: not CurrencyID.Undefined } reward ? reward : null;
}

public sealed record TownBuildingDefinition(int ID, IReadOnlyList<TownBuildingLevelDefinition> Levels)
{
    /// <param name="row">From 0. Beyond the ends it is the nearest.</param>
    public TownBuildingLevelDefinition GetLevelDefinition(int row) => Levels[Math.Clamp(row, 0, Levels.Count - 1)];

    public int GetMaxLevel() => Levels.Count;

    public int GetBuildingSpriteAtLevel(int level) => GetLevelDefinition(level - 1).BuildingSpriteID;
}

/// <param name="LevelUpDiaReward">What the player gets for the level, in diamonds.</param>
public sealed record TownBuildingLevelDefinition(
    double RequiredToolsAmount, [property: JsonProperty("LevelUpDiaAmount")] int LevelUpDiaReward = 0, int BuildingSpriteID = 0);

/// <summary>What a town is called at a level of its status, and what it takes to get further.</summary>
public sealed record TownLevelData
{
    [JsonProperty("level")] public SInt Level { get; init; }
    [JsonProperty("status_nickname")] public string StatusNickname { get; init; } = "";
    [JsonProperty("level_up_exp")] public SInt LevelUpExp { get; init; }
}
