namespace Game;

/// <summary>What makes units better or cheaper: upgrades of the shop, free upgrades, and the bonuses that all modes share.</summary>
public sealed partial class Economy
{
    public enum PurchaseUpgradeResult { Success, InsufficientFunds, UnknowFail }

    public Signal SignalOnUpdateEarnings { get; } = new();
    public Signal SignalOnUpdateSpeed { get; } = new();

    /// <summary>The upgrade and its new level.</summary>
    public Signal<UpgradeType, int> SignalOnShopUpgradePurchased { get; } = new();

    public int ShopTrackUpgrade
    {
        get => GetShopUpgradeCurrentLevel(UpgradeType.Track);
        set => SetShopUpgradeLevel(UpgradeType.Track, value);
    }
    public int ShopDiscountUpgrade
    {
        get => GetShopUpgradeCurrentLevel(UpgradeType.Discount);
        set => SetShopUpgradeLevel(UpgradeType.Discount, value);
    }
    public int ShopNitroUpgrade
    {
        get => GetShopUpgradeCurrentLevel(UpgradeType.Nitro);
        set => SetShopUpgradeLevel(UpgradeType.Nitro, value);
    }
    public int WorkshopSpeedUpgrade
    {
        get => GetShopUpgradeCurrentLevel(UpgradeType.Speed);
        set => SetShopUpgradeLevel(UpgradeType.Speed, value);
    }
    public int WorkshopEarningsUpgrade
    {
        get => GetShopUpgradeCurrentLevel(UpgradeType.OfflineEarningsMultiplier);
        set => SetShopUpgradeLevel(UpgradeType.OfflineEarningsMultiplier, value);
    }
    public int WorkshopExchangeUpgrade { get => State.WorkshopExchangeUpgradeBought; set => State.WorkshopExchangeUpgradeBought = value; }

    public float PrestigeEarningsPercentageUpgrade
    {
        get => SaveData.TownState.GetPrestigeUpgradeValue(PrestigeUpgradeType.EarningsPercentage);
        set => SetPrestigeUpgradeValue(PrestigeUpgradeType.EarningsPercentage, value);
    }
    public float PrestigeUnitPriceDiscountUpgrade
    {
        get => SaveData.TownState.GetPrestigeUpgradeValue(PrestigeUpgradeType.UnitPriceDiscount);
        set => SetPrestigeUpgradeValue(PrestigeUpgradeType.UnitPriceDiscount, value);
    }
    public float PrestigeSpeedUpgrade
    {
        get => SaveData.TownState.GetPrestigeUpgradeValue(PrestigeUpgradeType.Speed);
        set => SetPrestigeUpgradeValue(PrestigeUpgradeType.Speed, value);
    }
    public float PrestigeOfflineEarningsMaxHourlyBonusUpgrade
    {
        get => SaveData.TownState.GetPrestigeUpgradeValue(PrestigeUpgradeType.OfflineEarningsMaxHourlyBonus);
        set => SetPrestigeUpgradeValue(PrestigeUpgradeType.OfflineEarningsMaxHourlyBonus, value);
    }
    public float PrestigeAutoplayUpgrade
    {
        get => SaveData.TownState.GetPrestigeUpgradeValue(PrestigeUpgradeType.Autoplay);
        set => SetPrestigeUpgradeValue(PrestigeUpgradeType.Autoplay, value);
    }
    public float PrestigeTurboTimeUpgrade
    {
        get => SaveData.TownState.GetPrestigeUpgradeValue(PrestigeUpgradeType.TurboTime);
        set => SetPrestigeUpgradeValue(PrestigeUpgradeType.TurboTime, value);
    }
    public float PrestigeFreeDiamondsBonusAmountUpgrade
    {
        get => SaveData.TownState.GetPrestigeUpgradeValue(PrestigeUpgradeType.FreeDiamondsBonusAmount);
        set => SetPrestigeUpgradeValue(PrestigeUpgradeType.FreeDiamondsBonusAmount, value);
    }
    public float PrestigeUpgradesDiscountUpgrade
    {
        get => SaveData.TownState.GetPrestigeUpgradeValue(PrestigeUpgradeType.UpgradesDiscount);
        set => SetPrestigeUpgradeValue(PrestigeUpgradeType.UpgradesDiscount, value);
    }
    public float PrestigeQuestBonusUpgrade
    {
        get => SaveData.TownState.GetPrestigeUpgradeValue(PrestigeUpgradeType.QuestBonus);
        set => SetPrestigeUpgradeValue(PrestigeUpgradeType.QuestBonus, value);
    }

    /// <summary>In seconds between two offers.</summary>
    public int FreeUpgradeTime => EconomyDefinition.FreeUpgradeTimer;

    /// <summary>Extra hands, turbo and diamonds count in whole numbers.</summary>
    public float GetPrestigeUpgradeValue(PrestigeUpgradeType type)
    {
        float value = SaveData.TownState.GetPrestigeUpgradeValue(type);
        return IsWhole(type) ? MathF.Round(value) : value;
    }

    static bool IsWhole(PrestigeUpgradeType type) =>
        type is PrestigeUpgradeType.Autoplay or PrestigeUpgradeType.TurboTime or PrestigeUpgradeType.FreeDiamondsBonusAmount;

    public IReadOnlyList<ShopUpgradeDefinition> GetDefinedShopUpgrades() => EconomyDefinition.ShopUpgradeDefinitions;

    public ShopUpgradeDefinition? GetShopUpgradeDefinition(UpgradeType type) => EconomyDefinition.GetShopUpgradeDefinition(type);

    public int GetShopUpgradeMaxLevel(UpgradeType type) => Defined(type).GetMaxLevel();

    public ShopUpgradeLevelDefinition GetShopUpgradeLevelDefinition(UpgradeType type, int level) => Defined(type).GetLevelDefinition(level);

    ShopUpgradeDefinition Defined(UpgradeType type) =>
        GetShopUpgradeDefinition(type) ?? throw new ArgumentException($"{EconomyDefinition.Name} has no upgrade {type}", nameof(type));

    public int GetShopUpgradeCurrentLevel(UpgradeType type) => State.GetUpgradeLevelByType(type);

    /// <summary>0 before the first level.</summary>
    public double GetShopUpgradeValueAtLevel(UpgradeType type, int level) => EconomyDefinition.GetShopUpgradeValue(type, level);

    public double GetShopUpgradeValueAtCurrentLevel(UpgradeType type) => GetShopUpgradeValueAtLevel(type, GetShopUpgradeCurrentLevel(type));

    /// <summary>What the player pays, lasting discount included. Level 0 costs nothing.</summary>
    public CurrencyAmount GetShopUpgradePrice(UpgradeType type, int level)
    {
        if (level < 1) return new(PrimaryCurrency, 0);
        double fraction = 1 - PrestigeUpgradesDiscountUpgrade;
        return new(PrimaryCurrency, Math.Round(fraction * GetShopUpgradeLevelDefinition(type, level).Price));
    }

    public TimeSpan GetUpgradeSkipDuration() => EconomyDefinition.UpgradeSkipDuration;

    /// <summary>How many of the next levels the coins would pay one after another.</summary>
    public int GetNumAffordableUpgradeLevels(UpgradeType type, double currentCoins)
    {
        int current = GetShopUpgradeCurrentLevel(type), next = current + 1;
        for (; next <= GetShopUpgradeMaxLevel(type); next++)
        {
            double price = GetShopUpgradePrice(type, next).Value;
            if (price > currentCoins) break;
            currentCoins -= price;
        }
        return next - current - 1;
    }

    public int GetNumAffordableUpgradeTypes(double currentCoins)
    {
        var upgrades = GetDefinedShopUpgrades();
        int count = 0;
        for (int i = 0; i < upgrades.Count; i++)
            if (GetNumAffordableUpgradeLevels(upgrades[i].Type, currentCoins) > 0) count++;
        return count;
    }

    public PurchaseUpgradeResult PurchaseShopUpgrade(UpgradeType type)
    {
        if (!PayForShopUpgrade(type)) return PurchaseUpgradeResult.InsufficientFunds;
        ClaimShopUpgrade(type);
        return PurchaseUpgradeResult.Success;
    }

    /// <returns>False when the player cannot pay the next level; then nothing has changed.</returns>
    public bool PayForShopUpgrade(UpgradeType type)
    {
        var price = GetShopUpgradePrice(type, GetShopUpgradeCurrentLevel(type) + 1);
        if (Currency.Instance is not { } wallet || !wallet.HasEnoughCurrency(price)) return false;
        wallet.SpendCurrency(price, save: true);
        return true;
    }

    /// <summary>Gives the next level of an upgrade that was waited for.</summary>
    public void ClaimShopUpgrade(UpgradeType type)
    {
        int level = GetShopUpgradeCurrentLevel(type) + 1;
        SetShopUpgradeLevel(type, level);
        SignalOnShopUpgradePurchased.Dispatch(type, level);
        UnitorGame.EventAggregator?.Trigger(new EventShopUpgradeReceived(type, level));
    }

    public void SetShopUpgradeLevel(UpgradeType type, int level)
    {
        State.SetUpgradeLevel(type, level);
        if (type == UpgradeType.Track) UpdateEarnings();
        if (type == UpgradeType.Discount) UpdateUnitPrice();
        if (type == UpgradeType.Speed) UpdateSpeed();
    }

    /// <summary>Takes all upgrades of the shop back.</summary>
    public void ResetShortTermUpgrades()
    {
        foreach (var upgrade in GetDefinedShopUpgrades()) SetShopUpgradeLevel(upgrade.Type, 0);
    }

    public void SetPrestigeUpgradeValue(PrestigeUpgradeType type, float value)
    {
        SaveData.TownState.SetPrestigeUpgradeValue(type, value);
        if (type == PrestigeUpgradeType.EarningsPercentage) UpdateEarnings();
        if (type == PrestigeUpgradeType.UnitPriceDiscount) UpdateUnitPrice();
        if (type == PrestigeUpgradeType.Speed) UpdateSpeed();
    }

    /// <summary>A town that has a limit gives no more than that.</summary>
    public bool HasPrestigeUpgradeAlreadyReachedMaxAmount(TownDefinition townDef) =>
        townDef.HasUpgradeLimit && GetPrestigeUpgradeValue(townDef.UpgradeType) >= townDef.UpgradeAmountLimit;

    /// <summary>Gives the bonus of a town once more, up to its limit.</summary>
    /// <param name="afterCompationUpgrading">The smaller one of a town in which all is built.</param>
    public void AddToPrestigeUpgradeValue(TownDefinition townDef, bool afterCompationUpgrading = false)
    {
        var type = townDef.UpgradeType;
        float reported = 0;
        if (!HasPrestigeUpgradeAlreadyReachedMaxAmount(townDef))
        {
            float more = afterCompationUpgrading ? townDef.AfterCompletationUpgradeValueToAdd : townDef.UpgradeValueToAdd;
            reported = SaveData.TownState.GetPrestigeUpgradeValue(type) + (IsWhole(type) ? MathF.Round(more) : more);
            if (townDef.HasUpgradeLimit) reported = Math.Min(reported, townDef.UpgradeAmountLimit);
            SetPrestigeUpgradeValue(type, reported);
        }
        UnitorGame.EventAggregator?.Trigger(new EventOnPrestigeUpgradeValueChanged(type, reported, HasPrestigeUpgradeAlreadyReachedMaxAmount(townDef)));
    }

    /// <summary>Whoever drives looks its pace up again.</summary>
    public void UpdateSpeed() => SignalOnUpdateSpeed.Dispatch();

    /// <summary>What upgrades and lasting bonuses multiply the earnings with.</summary>
    public double EarningsMod => State.EarningsMod;

    public void UpdateEarnings()
    {
        State.EarningsMod = 1 + SumOf(UpgradeType.Track, PrestigeUpgradeType.EarningsPercentage);
        SignalOnUpdateEarnings.Dispatch();
    }

    /// <summary>Never below a tenth of the price.</summary>
    public void UpdateUnitPrice()
    {
        State.UnitPriceMod = 1 - Math.Clamp(SumOf(UpgradeType.Discount, PrestigeUpgradeType.UnitPriceDiscount), 0, 0.9f);
        TellPrices();
    }

    float SumOf(UpgradeType upgrade, PrestigeUpgradeType bonus) =>
        (float)GetShopUpgradeValueAtCurrentLevel(upgrade) + Math.Max(0, GetPrestigeUpgradeValue(bonus));

    /// <summary>Which free upgrade may come with a unit: the first one with the best unit for sale. Negative for none.</summary>
    public int GetFreeUpgradeIndex(int unitLevel)
    {
        if (CurrentLastUnitLevelDiscovered < EconomyDefinition.FreeUpgradeMinLevel) return -1;
        int index = LevelOfFirstItemLockedForBuy - unitLevel - 1;
        return index < EconomyDefinition.FreeUpgradeDefinitions.Count ? index : -1;
    }

    /// <summary>In percent; -1 when there is none.</summary>
    public int GetFreeUpgradeChance(int unitLevel) => GetFreeUpgrade(unitLevel)?.Probability ?? -1;

    /// <summary>The better level; -1 when there is none.</summary>
    public int GetFreeUpgradeLvl(int unitLevel) => GetFreeUpgrade(unitLevel) is { } upgrade ? unitLevel + upgrade.AddedLevel : -1;

    FreeUpgradeData? GetFreeUpgrade(int unitLevel) => GetFreeUpgradeDefinition(GetFreeUpgradeIndex(unitLevel));

    /// <summary>None for an index outside the table.</summary>
    public FreeUpgradeData? GetFreeUpgradeDefinition(int index) => EconomyDefinition.FreeUpgradeDefinitions.ElementAtOrDefault(index);
}
