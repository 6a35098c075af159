using Newtonsoft.Json;

namespace Game;

/// <summary>What a unit of one level costs and brings. Remote records may change it, hence the setters.</summary>
public sealed record UnitLevelData
{
    /// <summary>In coins, of the first unit of the level.</summary>
    public required SDouble BasePrice { get; set; }

    /// <summary>Each one bought makes the next one dearer by this factor.</summary>
    public required float PriceCoeff { get; set; }
    public required SInt DiamondPrice { get; set; }
    public required SDouble EarningsPerSec { get; set; }

    /// <summary>The time of one lap on the road.</summary>
    public required float SecPerLoop { get; init; }
    public required SInt MergeXP { get; init; }

    /// <summary>What the instant-buy button offers while this is the best level discovered.</summary>
    public required SInt InstantBuyUnitLevel { get; set; }

    /// <summary>The free unit that is offered meanwhile; 0 for none.</summary>
    public required SInt FreeUnitLevel { get; set; }

    /// <summary>Notes of whoever balances the table: what the unit is to look like it earns, and how fast.</summary>
    public float DisplayedEarnings { get; init; }
    public float DisplayedSpeed { get; init; }

    [JsonIgnore] public Signal OnPriceChanged { get; } = new();
}

/// <summary>What the player needs at a level and what reaching it brings.</summary>
public sealed record UserLevelData
{
    /// <summary>The experience that it takes to leave the level.</summary>
    [JsonProperty("level_up_exp")] public required SInt LevelUpExp { get; init; }

    /// <summary>How many places the board has at this level.</summary>
    [JsonProperty("level_board_slots")] public required SInt LevelBoardSlots { get; init; }

    /// <summary>How many places the road has at this level.</summary>
    [JsonProperty("level_track_slots")] public required SInt LevelTrackSlots { get; init; }

    /// <summary>In coins.</summary>
    [JsonProperty("level_up_reward")] public SDouble LevelUpReward { get; init; }
    [JsonProperty("reward_diamond")] public SInt RewardDiamond { get; init; }
    [JsonProperty("reward_towntools")] public SDouble RewardTownTools { get; init; }
}

/// <summary>A better unit than the one that was bought, offered for nothing.</summary>
/// <param name="Probability">In percent.</param>
public sealed record FreeUpgradeData(
    [property: JsonProperty("added_level")] int AddedLevel, [property: JsonProperty("probability")] int Probability)
{
    /// <summary>How far below the best unit for sale the row is meant.</summary>
    [JsonProperty("minus_level")] public int MinusLevel { get; init; }
}

/// <summary>How much of the earnings counts in a part of the player's absence.</summary>
public sealed record OfflineEarningStageModel(int FromHrs, int ToHrs, float Multiplier = 1)
{
    public float FromSeconds => FromHrs * 3600;
    public float ToSeconds => ToHrs * 3600;
    public float IntervalInSeconds => ToSeconds - FromSeconds;
}

public sealed record UnitLevelProbabilityWeight(
    [property: JsonProperty("lvl")] int Level, [property: JsonProperty("w")] float Weight) : IWeightedItem;

/// <summary>Earnings of some time at once, for diamonds.</summary>
public sealed record TimeskipDefinition(int MinutesToSkip, int CostInDiamonds, string TitleTerm);

/// <summary>One level of what the workshop improves, and what it costs.</summary>
public sealed record WorkshopUpgradeData
{
    [JsonProperty("workshop_type")] public required WorkshopUpgradeType Type { get; init; }
    [JsonProperty("workshop_level")] public SInt Level { get; init; }
    [JsonProperty("workshop_value")] public SDouble Value { get; init; }
    [JsonProperty("workshop_cost_level")] public SInt CostLevel { get; init; }
    [JsonProperty("workshop_cost_num")] public SInt CostNum { get; init; }
}

public sealed record WorkshopUpgradeTypeDefinition(WorkshopUpgradeType Type, GameModeTermSelector NameTerm);
