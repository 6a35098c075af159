namespace Game;

/// <summary>What a shop upgrade improves. The numbers must not change, because remote values can contain them.</summary>
public enum UpgradeType
{
    Track = 1,
    Discount = 2,
    Nitro = 3,
    Speed = 4,
    OfflineEarningsMultiplier = 5,

    /// <summary>Not in use: no mode sells this upgrade, and asking for its level throws an exception.</summary>
    OfflineEarningsCap = 6,
}

/// <summary>What an upgrade in the workshop improves.</summary>
public enum WorkshopUpgradeType { OfflineEarningsMultiplier = 1, Speed, Exchange }

/// <summary>What a prestige upgrade improves. These upgrades are permanent and apply to all game modes.</summary>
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
