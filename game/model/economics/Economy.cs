namespace Game;

/// <summary>Calculates the prices, earnings and rewards of one game mode from its tables and the player's saved progress.</summary>
public sealed partial class Economy
{
    public Economy(EconomyDefinition definition, EconomyStateSO state, CurrencyID primary, CurrencyID rare, CurrencyID special)
    {
        (EconomyDefinition, State) = (definition, state);
        (PrimaryCurrency, RareCurrency, SpecialCurrency) = (primary, rare, special);
        RefundSpecialCurrency();
        AddPlayerXP(0); // a new version of the game can need less experience for the next level, which the player then reaches now
    }

    public EconomyDefinition EconomyDefinition { get; }
    public EconomyStateSO State { get; }
    public CurrencyID PrimaryCurrency { get; }
    public CurrencyID RareCurrency { get; }

    /// <summary>The mode's upgrade currency. If the player has any when the economy is created, it is exchanged for coins.</summary>
    public CurrencyID SpecialCurrency { get; }
    public double BaseScrapConversionRate => EconomyDefinition.ScrapConversionRate;

    public int CurrentLastUnitLevelDiscovered
    {
        get => State.CurrentLastUnitLevelDiscovered;
        set
        {
            State.RaiseDiscovered(value);
            NotifyPriceListeners(); // the new unit can change which units are for sale, and for which currency
        }
    }

    /// <summary>
    /// The highest unit level that the player has ever discovered in this mode. Only the end of an event resets it. Setting a lower value
    /// has no effect.
    /// </summary>
    public int LifetimeLastUnitLevelDiscovered
    {
        get => State.LifetimeLastUnitLevelDiscovered;
        set => State.LifetimeLastUnitLevelDiscovered = Math.Max(value, State.LifetimeLastUnitLevelDiscovered);
    }

    /// <summary>Sets the highest discovered unit level, even if the new level is lower.</summary>
    public void ResetCurrentLastUnitLevelDiscovered(int toLevel)
    {
        State.CurrentLastUnitLevelDiscovered = toLevel;
        NotifyPriceListeners();
    }

    /// <summary>
    /// The highest sum so far of what all units on the board can earn per second, whether or not they are on the road. Speed upgrades and
    /// temporary boosts are not included. Setting a lower value has no effect.
    /// </summary>
    public double HighestLifetimeSlotsEarnings
    {
        get => State.HighestLifetimeSlotsEarnings;
        set => State.HighestLifetimeSlotsEarnings = Math.Max(value, State.HighestLifetimeSlotsEarnings);
    }

    /// <summary>
    /// Sets <see cref="HighestLifetimeSlotsEarnings"/> to a small starting value, because rewards that depend on it would be 0 otherwise.
    /// </summary>
    public void ResetHighestLifetimeSlotsEarnings() => State.HighestLifetimeSlotsEarnings = 20;

    public bool LuckyGameIntroWon => State.LuckyGameIntroWon;

    public float LastShopScrollerPos
    {
        get => State.LastShopScrollerPos;
        set => State.LastShopScrollerPos = value;
    }

    public int SumOfLockedAndDiamondItems =>
        EconomyDefinition.NumberOfUnitsOrderedForDiamonds + EconomyDefinition.NumberOfUnitsLockedForBuy;

    /// <summary>
    /// The lowest unit level that the shop does not sell yet. There is one exception: for a player who has only discovered level 1, this is
    /// 1, although the shop already sells level 1.
    /// </summary>
    public int LevelOfFirstItemLockedForBuy
    {
        get
        {
            int best = CurrentLastUnitLevelDiscovered, unavailableForCoins = SumOfLockedAndDiamondItems;
            return best <= unavailableForCoins ? best : best - EconomyDefinition.NumberOfUnitsLockedForBuy + 1;
        }
    }

    /// <summary>The lowest unit level that the shop does not sell for coins. Lower levels cost coins.</summary>
    public int LevelOfFirstItemForDiamonds => Math.Max(2, LevelOfFirstItemLockedForBuy - EconomyDefinition.NumberOfUnitsOrderedForDiamonds);

    public int FreeUnitLevel => BestUnit.FreeUnitLevel;
    public int OfflineEarningsRewardThreshold => EconomyDefinition.OfflineEarningsRewardThreshold;

    UnitLevelData BestUnit => GetUnitDefinition(CurrentLastUnitLevelDiscovered);

    public void SetLuckyGameIntroWon() => State.LuckyGameIntroWon = true;

    public UnitLevelData GetUnitDefinition(int level) => EconomyDefinition.GetUnitDefinition(level);

    /// <summary>
    /// Returns the unit's price in coins or diamonds. If the unit is not for sale yet, the currency is <see cref="CurrencyID.Undefined"/>.
    /// </summary>
    public CurrencyAmount GetUnitShopPrice(int level)
    {
        if (level < LevelOfFirstItemForDiamonds) return GetUnitCoinPrice(level);
        return level < LevelOfFirstItemLockedForBuy ? GetUnitDiamondPrice(level) : default;
    }

    public CurrencyAmount GetUnitCoinPrice(int level) => GetUnitCoinPrice(level, GetNumUnitsBought(level));

    /// <summary>Returns the price that a unit of this level will have after one more purchase.</summary>
    public CurrencyAmount GetNextUnitCoinPrice(int level) => GetUnitCoinPrice(level, GetNumUnitsBought(level) + 1);

    /// <summary>
    /// Returns the price of a unit after a number of purchases. The price is rounded before the discount, so it can have decimals.
    /// </summary>
    CurrencyAmount GetUnitCoinPrice(int level, int bought) =>
        new(PrimaryCurrency, State.UnitPriceMod * EconomyDefinition.GetCurrentUnitCost(level, bought));

    public CurrencyAmount GetUnitDiamondPrice(int level)
    {
        float growth = 1 + EconomyDefinition.DiamondPriceGrowthPerUnit * State.NumUnitsBoughtWithDiamonds;
        return new(RareCurrency, MathF.Round(growth * GetUnitDefinition(level).DiamondPrice));
    }

    public int GetNumUnitsBought(int level) => State.GetNumUnitsBought(level);

    public void IncrementNumUnitsBought(int level)
    {
        State.IncrementNumUnitsBought(level);
        GetUnitDefinition(level).OnPriceChanged.Dispatch();
    }

    public void ResetUnitsBoughtRecord()
    {
        State.ResetUnitsBoughtRecord();
        NotifyPriceListeners();
    }

    void NotifyPriceListeners()
    {
        foreach (var unit in EconomyDefinition.UnitDefinitions) unit.OnPriceChanged.Dispatch();
    }

    public void IncrementNumUnitsBoughtWithDiamonds()
    {
        State.RecordUnitBoughtWithDiamonds();
        for (int level = LevelOfFirstItemForDiamonds; level < LevelOfFirstItemLockedForBuy; level++)
            GetUnitDefinition(level).OnPriceChanged.Dispatch();
    }

    /// <summary>Returns the coins that a unit on the road earns per second, without speed upgrades and temporary boosts.</summary>
    public double GetUnitEarnings(int level) => GetUnitDefinition(level).EarningsPerSec * EarningsMod;

    /// <summary>Returns the base time of a unit for one lap on the road, in seconds, without speed upgrades.</summary>
    public float GetUnitSpeed(int level) => GetUnitDefinition(level).SecPerLoop;

    public int GetUnitMergeXP(int level) => GetUnitDefinition(level).MergeXP;

    /// <summary>Returns the unit level that the instant-buy button offers.</summary>
    public int GetInstantBuyUnitLevel(double haveCoins) =>
        EconomyDefinition.IsInstantButtonAutoLvl ? GetBestAffordableUnitLevel(haveCoins) : InstantBuyUnitLevel;

    /// <summary>
    /// The unit level that the economy's table gives for the instant-buy button, but at most the highest level that the shop sells for
    /// coins.
    /// </summary>
    int InstantBuyUnitLevel => Math.Min(BestUnit.InstantBuyUnitLevel, LevelOfFirstItemForDiamonds - 1);

    /// <summary>
    /// Returns the highest unit level that the instant-buy button can offer for these coins, or the cheapest level if the player cannot
    /// afford any.
    /// </summary>
    public int GetBestAffordableUnitLevel(double forCoins)
    {
        int best = EconomyDefinition.IsInstantButtonLimited ? InstantBuyUnitLevel : LevelOfFirstItemForDiamonds - 1;
        int cheapest = 1;
        double lowest = double.MaxValue;
        for (int level = Math.Max(1, best); level >= 1; level--)
        {
            double price = GetUnitCoinPrice(level).Value;
            if (price <= forCoins) return level;
            if (price <= lowest) (cheapest, lowest) = (level, price);
        }
        return cheapest;
    }

    public int GetFreeUnitBoxLevel() => DrawUnitLevel(EconomyDefinition.FreeUnitBoxLevels);

    public int GetGoldenBoxLevel() => DrawUnitLevel(EconomyDefinition.GoldenBoxLevels);

    /// <summary>
    /// Chooses a random unit level from a table. The level of the best unit that the player has discovered determines the row of the table.
    /// If all weights in the row are 0, the first level of the row is returned.
    /// </summary>
    int DrawUnitLevel(IReadOnlyList<IReadOnlyList<UnitLevelProbabilityWeight>> levels)
    {
        var row = levels[Math.Min(CurrentLastUnitLevelDiscovered, levels.Count) - 1];
        return (row.Any(static level => level.Weight > 0) ? RandomHelper.RandomWeightedItem(row)! : row[0]).Level;
    }

    /// <summary>
    /// Returns the entry of <see cref="EconomyDefinition.TimeskipDefinitions"/> with this index. If the index is outside the list, the
    /// nearest entry is returned.
    /// </summary>
    public TimeskipDefinition GetTimeSkipDefinition(int index) =>
        EconomyDefinition.TimeskipDefinitions[Math.Clamp(index, 0, EconomyDefinition.TimeskipDefinitions.Count - 1)];

    /// <summary>
    /// Returns how many seconds of earnings the player gets for an absence of this length. Only used if the offline earnings have no time
    /// limit.
    /// </summary>
    public double GetOfflineEarningsSimulatedSecondsLegacy(double timeInSeconds)
    {
        double sum = 0;
        foreach (var stage in EconomyDefinition.OfflineEarnings)
        {
            sum += (Math.Min(timeInSeconds, stage.ToSeconds) - stage.FromSeconds) * stage.Multiplier;
            if (timeInSeconds <= stage.ToSeconds) break;
        }
        return sum;
    }

    /// <summary>Exchanges all of the mode's upgrade currency in the player's wallet for coins.</summary>
    public void RefundSpecialCurrency()
    {
        if (Currency.Instance is not { } wallet || wallet.GetCurrency(SpecialCurrency) is not (> 0 and var amount)) return;
        wallet.AddCurrency(new(CurrencyID.Coins, amount * BaseScrapConversionRate), Currency.NoFlyIn);
        wallet.SetCurrency(new(SpecialCurrency, 0), save: true);
    }
}
