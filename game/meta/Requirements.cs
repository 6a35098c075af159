using Newtonsoft.Json;

namespace Game;

// The requirements in this file can be used in assets and in the remote configuration. They count what the player has done in the main
// mode, even while an event is played.

[JsonTypeName("MaxEarningsPerSecReq")]
public sealed class MaxEarningsPerSecondReachedRequirement : ADoubleRequirement
{
    protected override double SourceValue => GameModeSaveData.Main.Statistics.MaxEarningsPerSec;
}

[JsonTypeName("TotalEarningsReq")]
public sealed class TotalCoinsEarnedRequirement : ADoubleRequirement
{
    protected override double SourceValue => GameModeSaveData.Main.Statistics.TotalEarnings;
}

[JsonTypeName("TotalSpendingsReq")]
public sealed class TotalCoinsSpentRequirement : ADoubleRequirement
{
    protected override double SourceValue => GameModeSaveData.Main.Statistics.TotalSpendings;
}

[JsonTypeName("MergeCountReq")]
public sealed class MergeCountRequirement : AIntRequirement
{
    protected override int SourceValue => GameModeSaveData.Main.Statistics.TotalMergedUnits;
}

[JsonTypeName("ProfileLvlReq")]
public sealed class ProfileLevelRequirement : AIntRequirement
{
    protected override int SourceValue => GameModeSaveData.Main.Economy.PlayerLevel;
}

[JsonTypeName("UnitsBoughtReq")]
public sealed class UnitsBoughtRequirement : AIntRequirement
{
    /// <summary>The level of the units that are counted; 0 for units of all levels.</summary>
    [JsonProperty] public int UnitLevel { get; init; }

    protected override int SourceValue => UnitLevel < 1
        ? GameModeSaveData.Main.Statistics.TotalUnitsBought
        : GameModeSaveData.Main.Economy.GetNumUnitsBought(UnitLevel);
}

[JsonTypeName("UpgradeLvlReq")]
public sealed class UpgradeLevelRequirement : AIntRequirement
{
    [JsonProperty] public UpgradeType UpgradeType { get; init; }

    protected override int SourceValue => GameModeSaveData.Main.Economy.GetUpgradeLevelByType(UpgradeType);
}
