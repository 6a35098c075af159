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

    public Signal OnPriceChanged { get; } = new();
}

/// <summary>What the player needs at a level and what reaching it brings.</summary>
public sealed record UserLevelData
{
    /// <summary>The experience that it takes to leave the level.</summary>
    public required SInt LevelUpExp { get; init; }

    /// <summary>How many places the board has at this level.</summary>
    public required SInt LevelBoardSlots { get; init; }

    /// <summary>How many places the road has at this level.</summary>
    public required SInt LevelTrackSlots { get; init; }

    /// <summary>In coins.</summary>
    public SDouble LevelUpReward { get; init; }
    public SInt RewardDiamond { get; init; }
    public SDouble RewardTownTools { get; init; }
}

/// <summary>A better unit than the one that was bought, offered for nothing.</summary>
/// <param name="Probability">In percent.</param>
public sealed record FreeUpgradeData(int AddedLevel, int Probability);

/// <summary>How much of the earnings counts in a part of the player's absence.</summary>
public sealed record OfflineEarningStageModel(int FromHrs, int ToHrs, float Multiplier = 1)
{
    public float FromSeconds => FromHrs * 3600;
    public float ToSeconds => ToHrs * 3600;
}

public sealed record UnitLevelProbabilityWeight(int Level, float Weight) : IWeightedItem;

/// <summary>Earnings of some time at once, for diamonds.</summary>
public sealed record TimeskipDefinition(int MinutesToSkip, int CostInDiamonds, string TitleTerm);
