namespace Game;

/// <summary>The tables of one economy: prices, earnings, levels and rewards. Tables of levels begin with level 1.</summary>
public sealed class EconomyDefinition : DataAsset, IRemoteConfigUpdatable
{
    public const int FreeUpgradeUnitsPerDay = 5;

    /// <summary>
    /// Whether this is the economy of the main mode. The economies of events get their <see cref="RemoteEconomyDefinition"/> and the levels
    /// of their shop upgrades from different remote values.
    /// </summary>
    public bool IsMainEconomy { get; init; }

    /// <summary>How many unit levels cost diamonds in the shop. These are the highest levels that are for sale.</summary>
    public int NumberOfUnitsOrderedForDiamonds { get; set; } = 2;

    /// <summary>How many of the best discovered unit levels the shop does not sell yet.</summary>
    public int NumberOfUnitsLockedForBuy { get; set; } = 2;

    /// <summary>
    /// The shortest absence, in seconds, after which a window can offer the offline earnings. After a shorter absence, they are paid
    /// without a window.
    /// </summary>
    public int OfflineEarningsRewardThreshold { get; init; } = 180;

    /// <summary>The unit level that the player must have discovered before upgrades of bought units are offered.</summary>
    public int FreeUpgradeMinLevel { get; init; } = 6;

    /// <summary>The minimum time between two offers to upgrade a bought unit, in seconds.</summary>
    public int FreeUpgradeTimer { get; init; } = 180;
    public int RateAppUnitLevel { get; set; } = 9;

    /// <summary>The exchange rate from the mode's upgrade currency to coins.</summary>
    public double ScrapConversionRate { get; init; } = 10_000;

    public required IReadOnlyList<UnitLevelData> UnitDefinitions { get; init; }
    public required IReadOnlyList<UserLevelData> UserDefinitions { get; init; }
    public required IReadOnlyList<FreeUpgradeData> FreeUpgradeDefinitions { get; init; }
    public required IReadOnlyList<OfflineEarningStageModel> OfflineEarnings { get; init; }

    /// <summary>
    /// The unit levels that a free box can contain. The first row applies while the best discovered unit has level 1, and so on.
    /// </summary>
    public required IReadOnlyList<IReadOnlyList<UnitLevelProbabilityWeight>> FreeUnitBoxLevels { get; init; }
    public required IReadOnlyList<IReadOnlyList<UnitLevelProbabilityWeight>> GoldenBoxLevels { get; init; }
    public required IReadOnlyList<TimeskipDefinition> TimeskipDefinitions { get; init; }
    public required IReadOnlyList<ShopUpgradeDefinition> ShopUpgradeDefinitions { get; init; }
    public IReadOnlyList<WorkshopUpgradeTypeDefinition> WorkshopUpgradeTypes { get; init; } = [];
    public IReadOnlyList<WorkshopUpgradeData> WorkshopUpgradeDefinitions { get; init; } = [];

    /// <summary>
    /// Whether the instant-buy button offers the best unit that the player can afford, instead of
    /// <see cref="UnitLevelData.InstantBuyUnitLevel"/>.
    /// </summary>
    public bool IsInstantButtonAutoLvl { get; private set; }

    /// <summary>Whether the instant-buy button never offers a higher level than <see cref="UnitLevelData.InstantBuyUnitLevel"/>.</summary>
    public bool IsInstantButtonLimited { get; private set; }

    /// <summary>
    /// How much the diamond prices of all units rise with each unit that is bought for diamonds, as a fraction of the base price.
    /// </summary>
    public float DiamondPriceGrowthPerUnit { get; set; } = 0.01f;

    /// <summary>How much of the waiting time for an upgrade the player skips by watching an advert.</summary>
    public TimeSpan UpgradeSkipDuration { get; set; } = TimeSpan.FromMinutes(30);

    public int GetMaxUnitLevel() => UnitDefinitions.Count;

    /// <summary>Returns the data of a unit level, or of the highest level if this level does not exist.</summary>
    public UnitLevelData GetUnitDefinition(int level) => UnitDefinitions[level < 1 ? ^1 : Math.Min(level, UnitDefinitions.Count) - 1];

    /// <summary>Returns the data of a player level, or of the last level in the table if this level is higher.</summary>
    public UserLevelData GetUserDefinition(int level) => UserDefinitions[Math.Min(level, UserDefinitions.Count) - 1];

    /// <summary>Returns the price of the next unit of a level, before any discount.</summary>
    public double GetCurrentUnitCost(int unitLevel, int instancesBought)
    {
        var unit = GetUnitDefinition(unitLevel);
        return Math.Round(unit.BasePrice * Math.Pow(unit.PriceCoeff, instancesBought));
    }

    public bool HasDiamondLevelUpRewards => UserDefinitions.Any(static level => level.RewardDiamond > 0);

    /// <summary>Returns one reward for reaching a player level: an amount of currency, or the number of additional slots.</summary>
    public double GetPlayerLevelReward(int level, Economy.LevelUpRewardType type)
    {
        var row = GetUserDefinition(level);
        var before = level > 1 ? GetUserDefinition(level - 1) : null;
        return type switch
        {
            Economy.LevelUpRewardType.Coins => row.LevelUpReward,
            Economy.LevelUpRewardType.Diamonds => row.RewardDiamond,
            Economy.LevelUpRewardType.ParkingLot => row.LevelBoardSlots - (before?.LevelBoardSlots ?? 0),
            Economy.LevelUpRewardType.TrackSlot => row.LevelTrackSlots - (before?.LevelTrackSlots ?? 0),
            Economy.LevelUpRewardType.TownTools => row.RewardTownTools,
        };
    }

    /// <summary>
    /// Returns the lowest player level with more than <paramref name="currentSlotCount"/> slots on the board; -1 if there is none. Levels
    /// below <paramref name="currentUserLevel"/> are ignored.
    /// </summary>
    public int GetNextSlotUnlockLevel(int currentUserLevel, int currentSlotCount)
    {
        for (int level = currentUserLevel; level <= UserDefinitions.Count; level++)
            if (GetUserDefinition(level).LevelBoardSlots > currentSlotCount) return level;
        return -1;
    }

    /// <summary>
    /// Returns the upgrade of this type, or null if this economy has none. Must not allocate, because it is called whenever the player gets
    /// coins.
    /// </summary>
    public ShopUpgradeDefinition? GetShopUpgradeDefinition(UpgradeType type)
    {
        for (int i = 0; i < ShopUpgradeDefinitions.Count; i++)
            if (ShopUpgradeDefinitions[i].Type == type) return ShopUpgradeDefinitions[i];
        return null;
    }

    /// <summary>
    /// Returns the value of a shop upgrade at a level; 0 at level 0. For a level that does not exist, the value of the highest level is
    /// returned, because remote values can remove levels that the player owns.
    /// </summary>
    public double GetShopUpgradeValue(UpgradeType type, int level)
    {
        int existingLevel = Math.Min(level, GetShopUpgradeDefinition(type)?.GetMaxLevel() ?? 0);
        return existingLevel < 1 ? 0 : GetShopUpgradeDefinition(type)!.GetLevelDefinition(existingLevel).Value;
    }

    public void OnRemoteUpdate()
    {
        var own = new RemoteEconomyDefinition
        {
            EnableInstantButtonAutoLvl = IsInstantButtonAutoLvl,
            LimitInstantButtonAutoLvl = IsInstantButtonLimited,
            NumUnitsLockedForBuy = NumberOfUnitsLockedForBuy,
            NumUnitsForDiamonds = NumberOfUnitsOrderedForDiamonds,
            RateAppLvl = RateAppUnitLevel,
        };
        var remote = new RemoteConfigField<RemoteEconomyDefinition>(IsMainEconomy ? "economy_definition" : "economy_definition_event", own).Value;
        if (remote != own) Apply(remote);
        DiamondPriceGrowthPerUnit = new RemoteConfigField<float>("diamond_price_growth_rate", DiamondPriceGrowthPerUnit, from: 0);
        UpgradeSkipDuration = new RemoteConfigField<TimeSpan>("shopupgrades_skip_duration", UpgradeSkipDuration, from: 1);
        UpdateShopUpgrades();
    }

    /// <summary>Replaces prices, earnings and other values of this economy with remote values, until the game is closed.</summary>
    public void Apply(RemoteEconomyDefinition remote)
    {
        (IsInstantButtonAutoLvl, IsInstantButtonLimited) = (remote.EnableInstantButtonAutoLvl, remote.LimitInstantButtonAutoLvl);
        (NumberOfUnitsLockedForBuy, NumberOfUnitsOrderedForDiamonds) = (remote.NumUnitsLockedForBuy, remote.NumUnitsForDiamonds);
        RateAppUnitLevel = remote.RateAppLvl;

        int count = UnitDefinitions.Count;
        if (remote.BasePriceOverrides.Length > count)
            GameLog.Warn($"{Name}: {remote.BasePriceOverrides.Length} remote prices for {count} unit levels, the surplus is ignored");
        for (int i = 0; i < count; i++)
        {
            var unit = UnitDefinitions[i];
            if (remote.InstantBuyLvls.Length >= count) unit.InstantBuyUnitLevel = GetRemoteLevelOr(unit.InstantBuyUnitLevel, remote.InstantBuyLvls[i]);
            if (remote.FreeUnitLvls.Length >= count) unit.FreeUnitLevel = GetRemoteLevelOr(unit.FreeUnitLevel, remote.FreeUnitLvls[i]);
            unit.BasePrice = remote.BasePriceOverrides.ElementAtOrDefault(i) ?? unit.BasePrice;
            if (remote.PriceGrowCoeffs is { Length: > 0 } growth) unit.PriceCoeff = growth[Math.Min(i, growth.Length - 1)] ?? unit.PriceCoeff;
            unit.DiamondPrice = remote.DiamondPrices.ElementAtOrDefault(i) ?? unit.DiamondPrice;
            unit.EarningsPerSec = remote.UnitEarningsOverrides.ElementAtOrDefault(i) ?? unit.EarningsPerSec;
        }
    }

    /// <summary>
    /// Replaces the level definitions of shop upgrades by remote ones. Upgrades without a remote value keep their own definitions.
    /// </summary>
    void UpdateShopUpgrades()
    {
        var own = ShopUpgradeDefinitions.ToDictionary(static upgrade => upgrade.Type.ToString(), static upgrade => upgrade.Levels);
        string key = IsMainEconomy ? "shopupgrade_levels" : "shopupgrade_levels_event";
        var remote = new RemoteConfigField<Dictionary<string, ShopUpgradeLevelDefinition[]>>(key, own).Value;
        foreach (var upgrade in ShopUpgradeDefinitions) upgrade.Levels = remote.GetValueOrDefault(upgrade.Type.ToString(), upgrade.Levels);
    }

    int GetRemoteLevelOr(int own, int? remote)
    {
        if (remote <= UnitDefinitions.Count) return remote.Value;
        if (remote != null) GameLog.Warn($"{Name}: the remote level {remote} does not exist, it stays {own}");
        return own;
    }
}
