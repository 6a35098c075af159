namespace Game;

/// <summary>What a shop upgrade improves. The numbers stand in remote records.</summary>
public enum UpgradeType
{
    Track = 1,
    Discount = 2,
    Nitro = 3,
    Speed = 4,
    OfflineEarningsMultiplier = 5,

    /// <summary>No mode sells it, and its level is kept nowhere.</summary>
    OfflineEarningsCap = 6,
}

/// <summary>What the workshop improves.</summary>
public enum WorkshopUpgradeType { OfflineEarningsMultiplier = 1, Speed, Exchange }

/// <summary>A lasting bonus that all modes share.</summary>
public enum PrestigeUpgradeType
{
    EarningsPercentage = 1,
    UnitPriceDiscount,
    Speed,
    OfflineEarningsMaxHourlyBonus,
    Autoplay,
    TurboTime,
    FreeDiamondsBonusAmount,
    UpgradesDiscount,
    QuestBonus,
}
