namespace Game;

/// <summary>The tables of one mode: prices, earnings, levels, rewards. The first row of a table belongs to level 1.</summary>
public sealed class EconomyDefinition : DataAsset, IRemoteConfigUpdatable
{
    public const int FreeUpgradeUnitsPerDay = 5;

    /// <summary>Settles which remote record applies.</summary>
    public bool IsMainEconomy { get; init; }

    /// <summary>How many of the best discovered levels the shop sells for diamonds, and how many it does not sell yet.</summary>
    public int NumberOfUnitsOrderedForDiamonds { get; set; } = 2;
    public int NumberOfUnitsLockedForBuy { get; set; } = 2;

    /// <summary>How many seconds the player must be away to be paid.</summary>
    public int OfflineEarningsRewardThreshold { get; init; } = 180;

    /// <summary>Free upgrades begin with this unit level, and leave at least this many seconds between them.</summary>
    public int FreeUpgradeMinLevel { get; init; } = 6;
    public int FreeUpgradeTimer { get; init; } = 180;
    public int RateAppUnitLevel { get; set; } = 9;

    /// <summary>Coins for one piece of the mode's upgrade currency.</summary>
    public double ScrapConversionRate { get; init; } = 10_000;

    public required IReadOnlyList<UnitLevelData> UnitDefinitions { get; init; }
    public required IReadOnlyList<UserLevelData> UserDefinitions { get; init; }
    public required IReadOnlyList<FreeUpgradeData> FreeUpgradeDefinitions { get; init; }
    public required IReadOnlyList<OfflineEarningStageModel> OfflineEarnings { get; init; }

    /// <summary>What boxes hold, by the best unit level discovered.</summary>
    public required IReadOnlyList<IReadOnlyList<UnitLevelProbabilityWeight>> FreeUnitBoxLevels { get; init; }
    public required IReadOnlyList<IReadOnlyList<UnitLevelProbabilityWeight>> GoldenBoxLevels { get; init; }
    public required IReadOnlyList<TimeskipDefinition> TimeskipDefinitions { get; init; }
    public required IReadOnlyList<ShopUpgradeDefinition> ShopUpgradeDefinitions { get; init; }
    public IReadOnlyList<WorkshopUpgradeTypeDefinition> WorkshopUpgradeTypes { get; init; } = [];
    public IReadOnlyList<WorkshopUpgradeData> WorkshopUpgradeDefinitions { get; init; } = [];

    /// <summary>The instant-buy button offers the best level that the player can pay, if need be up to the level of the table.</summary>
    public bool IsInstantButtonAutoLvl { get; private set; }
    public bool IsInstantButtonLimited { get; private set; }

    /// <summary>How much dearer diamond prices get with each unit bought for diamonds.</summary>
    public float DiamondPriceGrowthPerUnit { get; set; } = 0.01f;

    /// <summary>The waiting time that an advert saves.</summary>
    public TimeSpan UpgradeSkipDuration { get; set; } = TimeSpan.FromMinutes(30);

    public int GetMaxUnitLevel() => UnitDefinitions.Count;

    /// <summary>A level outside the table gives its last row.</summary>
    public UnitLevelData GetUnitDefinition(int level) => UnitDefinitions[level < 1 ? ^1 : Math.Min(level, UnitDefinitions.Count) - 1];

    /// <summary>A level above the table gives its last row.</summary>
    public UserLevelData GetUserDefinition(int level) => UserDefinitions[Math.Min(level, UserDefinitions.Count) - 1];

    /// <summary>Of the next unit of a level, before any discount.</summary>
    public double GetCurrentUnitCost(int unitLevel, int instancesBought)
    {
        var unit = GetUnitDefinition(unitLevel);
        return Math.Round(unit.BasePrice * Math.Pow(unit.PriceCoeff, instancesBought));
    }

    public bool HasDiamondLevelUpRewards => UserDefinitions.Any(static level => level.RewardDiamond > 0);

    /// <summary>What reaching a player level brings: money, or how many places more than the level before has.</summary>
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

    /// <summary>The first player level, from the current one on, with more places on the board than that; -1 for none.</summary>
    public int GetNextSlotUnlockLevel(int currentUserLevel, int currentSlotCount)
    {
        for (int level = currentUserLevel; level <= UserDefinitions.Count; level++)
            if (GetUserDefinition(level).LevelBoardSlots > currentSlotCount) return level;
        return -1;
    }

    /// <summary>Asked with every coin, so it makes nothing.</summary>
    public ShopUpgradeDefinition? GetShopUpgradeDefinition(UpgradeType type)
    {
        for (int i = 0; i < ShopUpgradeDefinitions.Count; i++)
            if (ShopUpgradeDefinitions[i].Type == type) return ShopUpgradeDefinitions[i];
        return null;
    }

    /// <summary>0 before the first level. Who owns more levels than there are keeps the value of the last.</summary>
    public double GetShopUpgradeValue(UpgradeType type, int level)
    {
        int known = Math.Min(level, GetShopUpgradeDefinition(type)?.GetMaxLevel() ?? 0);
        return known < 1 ? 0 : GetShopUpgradeDefinition(type)!.GetLevelDefinition(known).Value;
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

    /// <summary>Changes the tables for the rest of the run.</summary>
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
            if (remote.InstantBuyLvls.Length >= count) unit.InstantBuyUnitLevel = LevelOr(unit.InstantBuyUnitLevel, remote.InstantBuyLvls[i]);
            if (remote.FreeUnitLvls.Length >= count) unit.FreeUnitLevel = LevelOr(unit.FreeUnitLevel, remote.FreeUnitLvls[i]);
            unit.BasePrice = remote.BasePriceOverrides.ElementAtOrDefault(i) ?? unit.BasePrice;
            if (remote.PriceGrowCoeffs is { Length: > 0 } growth) unit.PriceCoeff = growth[Math.Min(i, growth.Length - 1)] ?? unit.PriceCoeff;
            unit.DiamondPrice = remote.DiamondPrices.ElementAtOrDefault(i) ?? unit.DiamondPrice;
            unit.EarningsPerSec = remote.UnitEarningsOverrides.ElementAtOrDefault(i) ?? unit.EarningsPerSec;
        }
    }

    /// <summary>By their types. What the remote value leaves out keeps its own levels.</summary>
    void UpdateShopUpgrades()
    {
        var own = ShopUpgradeDefinitions.ToDictionary(static upgrade => upgrade.Type.ToString(), static upgrade => upgrade.Levels);
        var remote = new RemoteConfigField<Dictionary<string, ShopUpgradeLevelDefinition[]>>("shopupgrade_levels", own).Value;
        foreach (var upgrade in ShopUpgradeDefinitions) upgrade.Levels = remote.GetValueOrDefault(upgrade.Type.ToString(), upgrade.Levels);
    }

    int LevelOr(int own, int? remote)
    {
        if (remote <= UnitDefinitions.Count) return remote.Value;
        if (remote != null) GameLog.Warn($"{Name}: the remote level {remote} does not exist, it stays {own}");
        return own;
    }
}
