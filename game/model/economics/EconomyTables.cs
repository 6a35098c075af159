using Newtonsoft.Json;

namespace Game;

/// <summary>The price, earnings and other values of one unit level. Remote values can change them, hence the setters.</summary>
public sealed record UnitLevelData
{
    // In JSON, a large number can have an offset, which is an exponent of 1,000: BasePrice 2.5 with BasePriceOffset 3 is 2.5 billion.
    [JsonProperty("BasePrice")] SDouble _basePrice;
    [JsonProperty("BasePriceOffset")] int _basePriceOffset;
    [JsonProperty("EarningsPerSec")] SDouble _earningsPerSec;
    [JsonProperty("EarningsPerSecOffset")] int _earningsPerSecOffset;

    /// <summary>The price of the first unit of this level, in coins.</summary>
    [JsonIgnore]
    public required SDouble BasePrice
    {
        get => _basePrice * Math.Pow(1_000, _basePriceOffset);
        set => (_basePrice, _basePriceOffset) = DecomposeNumber(value);
    }

    /// <summary>The factor by which each purchase raises the price of the next unit of this level.</summary>
    public required float PriceCoeff { get; set; }
    public required SInt DiamondPrice { get; set; }

    [JsonIgnore]
    public required SDouble EarningsPerSec
    {
        get => _earningsPerSec * Math.Pow(1_000, _earningsPerSecOffset);
        set => (_earningsPerSec, _earningsPerSecOffset) = DecomposeNumber(value);
    }

    /// <summary>The base time for one lap on the road, in seconds.</summary>
    public required float SecPerLoop { get; init; }
    public required SInt MergeXP { get; init; }

    /// <summary>
    /// The unit level that the instant-buy button offers by default, but at most the highest level that the shop sells for coins. Applies
    /// while the player's best unit has the level of this <see cref="UnitLevelData"/>.
    /// </summary>
    public required SInt InstantBuyUnitLevel { get; set; }

    /// <summary>
    /// The highest level of free units that the player can get; 0 for none. Applies while the player's best unit has the level of this
    /// <see cref="UnitLevelData"/>.
    /// </summary>
    public required SInt FreeUnitLevel { get; set; }

    /// <summary>Not used by the game, and neither is <see cref="DisplayedSpeed"/>.</summary>
    public float DisplayedEarnings { get; init; }
    public float DisplayedSpeed { get; init; }

    [JsonIgnore] public Signal OnPriceChanged { get; } = new();

    /// <summary>
    /// Splits a number into a mantissa of at most 1,000 and an exponent to the base 1,000, for example 2.5 billion into 2.5 and 3. In JSON,
    /// large numbers are stored in this form.
    /// </summary>
    public static (double Mantissa, int Exponent) DecomposeNumber(double number)
    {
        int exponent = 0;
        while (number / Math.Pow(1_000, exponent) > 1_000) exponent++;
        return (number / Math.Pow(1_000, exponent), exponent);
    }
}

/// <summary>
/// The data of a player level: its slots, the rewards for reaching it, and the experience that is needed for the next level.
/// </summary>
public sealed record UserLevelData
{
    [JsonProperty("level_up_reward")] SDouble _levelUpReward;
    [JsonProperty("level_up_reward_offset")] int _levelUpRewardOffset;

    /// <summary>The experience that the player needs to get from this level to the next.</summary>
    [JsonProperty("level_up_exp")] public required SInt LevelUpExp { get; init; }

    /// <summary>The number of slots on the board at this player level.</summary>
    [JsonProperty("level_board_slots")] public required SInt LevelBoardSlots { get; init; }

    /// <summary>The number of units that can be on the road at the same time at this player level.</summary>
    [JsonProperty("level_track_slots")] public required SInt LevelTrackSlots { get; init; }

    /// <summary>The coins for reaching this level. The player can get more, see <see cref="Economy.GetRewardByLevel"/>.</summary>
    [JsonIgnore]
    public SDouble LevelUpReward
    {
        get => _levelUpReward * Math.Pow(1_000, _levelUpRewardOffset);
        init => (_levelUpReward, _levelUpRewardOffset) = (value, 0);
    }

    [JsonProperty("reward_diamond")] public SInt RewardDiamond { get; init; }
    [JsonProperty("reward_towntools")] public SDouble RewardTownTools { get; init; }
}

/// <summary>An offer after the purchase of a unit: for a video or diamonds, the player can get a better unit instead.</summary>
/// <param name="Probability">The probability, in percent, that the player is offered the better unit after a purchase.</param>
public sealed record FreeUpgradeData(
    [property: JsonProperty("added_level")] int AddedLevel, [property: JsonProperty("probability")] int Probability)
{
    /// <summary>
    /// How many levels the bought unit is below the best unit for sale. Not used by the game, which uses the index of the offer in
    /// <see cref="EconomyDefinition.FreeUpgradeDefinitions"/> instead.
    /// </summary>
    [JsonProperty("minus_level")] public int MinusLevel { get; init; }
}

/// <summary>
/// The factor for what the units earn in one part of an absence, from the hour <paramref name="FromHrs"/> to the hour
/// <paramref name="ToHrs"/>.
/// </summary>
public sealed record OfflineEarningStageModel(int FromHrs, int ToHrs, float Multiplier = 1)
{
    public float FromSeconds => FromHrs * 3600;
    public float ToSeconds => ToHrs * 3600;
    public float IntervalInSeconds => ToSeconds - FromSeconds;
}

public sealed record UnitLevelProbabilityWeight(
    [property: JsonProperty("lvl")] int Level, [property: JsonProperty("w")] float Weight) : IWeightedItem;

/// <summary>An offer to get the earnings of a number of minutes at once, for diamonds.</summary>
public sealed record TimeskipDefinition(int MinutesToSkip, int CostInDiamonds, string TitleTerm);

/// <summary>One level of a workshop upgrade, with its value and its price.</summary>
public sealed record WorkshopUpgradeData
{
    [JsonProperty("workshop_type")] public required WorkshopUpgradeType Type { get; init; }
    [JsonProperty("workshop_level")] public SInt Level { get; init; }
    [JsonProperty("workshop_value")] public SDouble Value { get; init; }
    [JsonProperty("workshop_cost_level")] public SInt CostLevel { get; init; }
    [JsonProperty("workshop_cost_num")] public SInt CostNum { get; init; }
}

public sealed record WorkshopUpgradeTypeDefinition(WorkshopUpgradeType Type, GameModeTermSelector NameTerm);
