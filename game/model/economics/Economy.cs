namespace Game;

/// <summary>
/// Answers what things cost and bring in a mode at the point that the player has reached, and keeps the record of that point.
/// Nothing is remembered but what is saved.
/// </summary>
public sealed partial class Economy
{
    public Economy(EconomyDefinition definition, EconomyStateSO state, CurrencyID primary, CurrencyID rare, CurrencyID special)
    {
        (EconomyDefinition, State) = (definition, state);
        (PrimaryCurrency, RareCurrency, SpecialCurrency) = (primary, rare, special);
        RefundSpecialCurrency();
        AddPlayerXP(0); // the next level may have taken more when the game was left
    }

    public EconomyDefinition EconomyDefinition { get; }
    public EconomyStateSO State { get; }
    public CurrencyID PrimaryCurrency { get; }
    public CurrencyID RareCurrency { get; }

    /// <summary>The mode's upgrade currency, which is paid out in coins.</summary>
    public CurrencyID SpecialCurrency { get; }
    public double BaseScrapConversionRate => EconomyDefinition.ScrapConversionRate;

    public int CurrentLastUnitLevelDiscovered
    {
        get => State.CurrentLastUnitLevelDiscovered;
        set
        {
            State.RaiseDiscovered(value);
            TellPrices(); // others are for diamonds now
        }
    }

    /// <summary>Never falls.</summary>
    public int LifetimeLastUnitLevelDiscovered
    {
        get => State.LifetimeLastUnitLevelDiscovered;
        set => State.LifetimeLastUnitLevelDiscovered = Math.Max(value, State.LifetimeLastUnitLevelDiscovered);
    }

    /// <summary>Begins anew from a level, also from a lower one.</summary>
    public void ResetCurrentLastUnitLevelDiscovered(int toLevel)
    {
        State.CurrentLastUnitLevelDiscovered = toLevel;
        TellPrices();
    }

    /// <summary>The most that the road has ever earned in a second.</summary>
    public double HighestLifetimeSlotsEarnings
    {
        get => State.HighestLifetimeSlotsEarnings;
        set => State.HighestLifetimeSlotsEarnings = Math.Max(value, State.HighestLifetimeSlotsEarnings);
    }

    /// <summary>To what a small road earns: rewards that follow the record are never nothing.</summary>
    public void ResetHighestLifetimeSlotsEarnings() => State.HighestLifetimeSlotsEarnings = 20;

    public bool LuckyGameIntroWon => State.LuckyGameIntroWon;

    public float LastShopScrollerPos
    {
        get => State.LastShopScrollerPos;
        set => State.LastShopScrollerPos = value;
    }

    public int SumOfLockedAndDiamondItems =>
        EconomyDefinition.NumberOfUnitsOrderedForDiamonds + EconomyDefinition.NumberOfUnitsLockedForBuy;

    /// <summary>From here on the shop does not sell units yet.</summary>
    public int LevelOfFirstItemLockedForBuy
    {
        get
        {
            int best = CurrentLastUnitLevelDiscovered, few = SumOfLockedAndDiamondItems;
            return best <= few ? best : best - EconomyDefinition.NumberOfUnitsLockedForBuy + 1;
        }
    }

    /// <summary>Below this level units cost coins.</summary>
    public int LevelOfFirstItemForDiamonds => Math.Max(2, LevelOfFirstItemLockedForBuy - EconomyDefinition.NumberOfUnitsOrderedForDiamonds);

    public int FreeUnitLevel => BestUnit.FreeUnitLevel;
    public int OfflineEarningsRewardThreshold => EconomyDefinition.OfflineEarningsRewardThreshold;

    UnitLevelData BestUnit => GetUnitDefinition(CurrentLastUnitLevelDiscovered);

    public void SetLuckyGameIntroWon() => State.LuckyGameIntroWon = true;

    public UnitLevelData GetUnitDefinition(int level) => EconomyDefinition.GetUnitDefinition(level);

    /// <summary>Nothing of an undefined currency for a unit that is not for sale yet.</summary>
    public CurrencyAmount GetUnitShopPrice(int level)
    {
        if (level < LevelOfFirstItemForDiamonds) return GetUnitCoinPrice(level);
        return level < LevelOfFirstItemLockedForBuy ? GetUnitDiamondPrice(level) : default;
    }

    public CurrencyAmount GetUnitCoinPrice(int level) => GetUnitCoinPrice(level, GetNumUnitsBought(level));

    /// <summary>The price after the next purchase.</summary>
    public CurrencyAmount GetNextUnitCoinPrice(int level) => GetUnitCoinPrice(level, GetNumUnitsBought(level) + 1);

    /// <summary>A discount comes off the rounded price.</summary>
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
        TellPrices();
    }

    void TellPrices()
    {
        foreach (var unit in EconomyDefinition.UnitDefinitions) unit.OnPriceChanged.Dispatch();
    }

    public void IncrementNumUnitsBoughtWithDiamonds()
    {
        State.RecordUnitBoughtWithDiamonds();
        for (int level = LevelOfFirstItemForDiamonds; level < LevelOfFirstItemLockedForBuy; level++)
            GetUnitDefinition(level).OnPriceChanged.Dispatch();
    }

    /// <summary>In a second on the road.</summary>
    public double GetUnitEarnings(int level) => GetUnitDefinition(level).EarningsPerSec * EarningsMod;

    /// <summary>Seconds for a lap.</summary>
    public float GetUnitSpeed(int level) => GetUnitDefinition(level).SecPerLoop;

    public int GetUnitMergeXP(int level) => GetUnitDefinition(level).MergeXP;

    /// <summary>What the instant-buy button offers.</summary>
    public int GetInstantBuyUnitLevel(double haveCoins) =>
        EconomyDefinition.IsInstantButtonAutoLvl ? GetBestAffordableUnitLevel(haveCoins) : BestUnit.InstantBuyUnitLevel;

    /// <summary>The cheapest level when the coins are enough for none.</summary>
    public int GetBestAffordableUnitLevel(double forCoins)
    {
        int best = EconomyDefinition.IsInstantButtonLimited ? BestUnit.InstantBuyUnitLevel : LevelOfFirstItemForDiamonds - 1;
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

    public int GetFreeUnitBoxLevel() => Draw(EconomyDefinition.FreeUnitBoxLevels);

    public int GetGoldenBoxLevel() => Draw(EconomyDefinition.GoldenBoxLevels);

    /// <summary>Where nothing has a weight, the first one comes.</summary>
    int Draw(IReadOnlyList<IReadOnlyList<UnitLevelProbabilityWeight>> levels)
    {
        var row = levels[Math.Min(CurrentLastUnitLevelDiscovered, levels.Count) - 1];
        return (row.Any(static level => level.Weight > 0) ? RandomHelper.RandomWeightedItem(row)! : row[0]).Level;
    }

    /// <summary>An index outside the list gives its first or last entry.</summary>
    public TimeskipDefinition GetTimeSkipDefinition(int index) =>
        EconomyDefinition.TimeskipDefinitions[Math.Clamp(index, 0, EconomyDefinition.TimeskipDefinitions.Count - 1)];

    /// <summary>How many seconds of earnings an absence is worth. In use wherever earnings have no limit of their own, as by default.</summary>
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

    /// <summary>What is left of the mode's upgrade currency turns into coins.</summary>
    public void RefundSpecialCurrency()
    {
        if (Currency.Instance is not { } wallet || wallet.GetCurrency(SpecialCurrency) is not (> 0 and var amount)) return;
        wallet.AddCurrency(new(CurrencyID.Coins, amount * BaseScrapConversionRate), Currency.NoFlyIn);
        wallet.SetCurrency(new(SpecialCurrency, 0), save: true);
    }
}
