using Newtonsoft.Json;

namespace Game;

/// <summary>
/// The function y = OffsetY + Multiplier * Base^(OffsetX + x). The result can be rounded down to a number of significant digits.
/// </summary>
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

/// <summary>The definitions of all towns, and the prices of town tools and town keys.</summary>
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

    /// <summary>Returns the prices, in town tools, of all levels of all buildings, in ascending order.</summary>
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

    /// <summary>One value for each lock that the player must open to unlock this town: true if the lock is open from the start.</summary>
    public bool[] PreunlockedLocks { get; init; } = [];

    /// <summary>The prestige upgrade that this town raises for the player.</summary>
    public PrestigeUpgradeType UpgradeType { get; init; }
    public float UpgradeValueToAdd { get; init; }

    /// <summary>
    /// The highest value to which this town can raise the player's prestige upgrade, if <see cref="HasUpgradeLimit"/> is true.
    /// </summary>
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
    /// <param name="row">The index of the level, from 0. If it is outside the list, the nearest level is returned.</param>
    public TownBuildingLevelDefinition GetLevelDefinition(int row) => Levels[Math.Clamp(row, 0, Levels.Count - 1)];

    public int GetMaxLevel() => Levels.Count;

    public int GetBuildingSpriteAtLevel(int level) => GetLevelDefinition(level - 1).BuildingSpriteID;
}

/// <param name="LevelUpDiaReward">The number of diamonds that the player gets for reaching this building level.</param>
public sealed record TownBuildingLevelDefinition(
    double RequiredToolsAmount, [property: JsonProperty("LevelUpDiaAmount")] int LevelUpDiaReward = 0, int BuildingSpriteID = 0);

/// <summary>
/// One status level of a town: the town's nickname at this level, and the experience that the town needs for the next level.
/// </summary>
public sealed record TownLevelData
{
    [JsonProperty("level")] public SInt Level { get; init; }
    [JsonProperty("status_nickname")] public string StatusNickname { get; init; } = "";
    [JsonProperty("level_up_exp")] public SInt LevelUpExp { get; init; }
}
