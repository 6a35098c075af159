using Newtonsoft.Json;

namespace Game;

/// <summary>What a unit of one level costs and brings. Remote records may change it, hence the setters.</summary>
public sealed record UnitLevelData
{
    // A written table may give large numbers with a power of a thousand: 2.5 with the offset 3 is 2.5 billion.
    [JsonProperty("BasePrice")] SDouble _basePrice;
    [JsonProperty("BasePriceOffset")] int _basePriceOffset;
    [JsonProperty("EarningsPerSec")] SDouble _earningsPerSec;
    [JsonProperty("EarningsPerSecOffset")] int _earningsPerSecOffset;

    /// <summary>In coins, of the first unit of the level.</summary>
    [JsonIgnore]
    public required SDouble BasePrice
    {
        get => _basePrice * Math.Pow(1_000, _basePriceOffset);
        set => (_basePrice, _basePriceOffset) = DecomposeNumber(value);
    }

    /// <summary>Each one bought makes the next one dearer by this factor.</summary>
    public required float PriceCoeff { get; set; }
    public required SInt DiamondPrice { get; set; }

    [JsonIgnore]
    public required SDouble EarningsPerSec
    {
        get => _earningsPerSec * Math.Pow(1_000, _earningsPerSecOffset);
        set => (_earningsPerSec, _earningsPerSecOffset) = DecomposeNumber(value);
    }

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

    /// <summary>As a written table gives it: a number up to a thousand, and a power of a thousand.</summary>
    public static (double Mantissa, int Exponent) DecomposeNumber(double number)
    {
        int exponent = 0;
        while (number / Math.Pow(1_000, exponent) > 1_000) exponent++;
        return (number / Math.Pow(1_000, exponent), exponent);
    }
}

/// <summary>What the player needs at a level and what reaching it brings.</summary>
public sealed record UserLevelData
{
    [JsonProperty("level_up_reward")] SDouble _levelUpReward;
    [JsonProperty("level_up_reward_offset")] int _levelUpRewardOffset;

    /// <summary>The experience that it takes to leave the level.</summary>
    [JsonProperty("level_up_exp")] public required SInt LevelUpExp { get; init; }

    /// <summary>How many places the board has at this level.</summary>
    [JsonProperty("level_board_slots")] public required SInt LevelBoardSlots { get; init; }

    /// <summary>How many places the road has at this level.</summary>
    [JsonProperty("level_track_slots")] public required SInt LevelTrackSlots { get; init; }

    /// <summary>In coins.</summary>
    [JsonIgnore]
    public SDouble LevelUpReward
    {
        get => _levelUpReward * Math.Pow(1_000, _levelUpRewardOffset);
        init => (_levelUpReward, _levelUpRewardOffset) = (value, 0);
    }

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
