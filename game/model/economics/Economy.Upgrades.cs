namespace Game;

/// <summary>The part of the economy for shop upgrades, prestige upgrades, and the upgrades that are offered for bought units.</summary>
public sealed partial class Economy
{
    public enum PurchaseUpgradeResult { Success, InsufficientFunds, UnknowFail }

    public Signal SignalOnUpdateEarnings { get; } = new();
    public Signal SignalOnUpdateSpeed { get; } = new();

    /// <summary>Dispatched with the upgrade and its new level when the player has received a shop upgrade.</summary>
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

    /// <summary>The minimum time between two offers to upgrade a bought unit, in seconds.</summary>
    public int FreeUpgradeTime => EconomyDefinition.FreeUpgradeTimer;

    /// <summary>Returns the current value of a prestige upgrade. Values in seconds or diamonds are rounded to whole numbers.</summary>
    public float GetPrestigeUpgradeValue(PrestigeUpgradeType type)
    {
        float value = SaveData.TownState.GetPrestigeUpgradeValue(type);
        return IsRounded(type) ? MathF.Round(value) : value;
    }

    static bool IsRounded(PrestigeUpgradeType type) =>
        type is PrestigeUpgradeType.Autoplay or PrestigeUpgradeType.TurboTime or PrestigeUpgradeType.FreeDiamondsBonusAmount;

    public IReadOnlyList<ShopUpgradeDefinition> GetDefinedShopUpgrades() => EconomyDefinition.ShopUpgradeDefinitions;

    public ShopUpgradeDefinition? GetShopUpgradeDefinition(UpgradeType type) => EconomyDefinition.GetShopUpgradeDefinition(type);

    public int GetShopUpgradeMaxLevel(UpgradeType type) => GetExistingUpgrade(type).GetMaxLevel();

    public ShopUpgradeLevelDefinition GetShopUpgradeLevelDefinition(UpgradeType type, int level) => GetExistingUpgrade(type).GetLevelDefinition(level);

    ShopUpgradeDefinition GetExistingUpgrade(UpgradeType type) =>
        GetShopUpgradeDefinition(type) ?? throw new ArgumentException($"{EconomyDefinition.Name} has no upgrade {type}", nameof(type));

    public int GetShopUpgradeCurrentLevel(UpgradeType type) => State.GetUpgradeLevelByType(type);

    /// <summary>Returns the value of a shop upgrade at a level; 0 at level 0.</summary>
    public double GetShopUpgradeValueAtLevel(UpgradeType type, int level) => EconomyDefinition.GetShopUpgradeValue(type, level);

    public double GetShopUpgradeValueAtCurrentLevel(UpgradeType type) => GetShopUpgradeValueAtLevel(type, GetShopUpgradeCurrentLevel(type));

    /// <summary>Returns the price of an upgrade level, after the prestige discount. Level 0 is free.</summary>
    public CurrencyAmount GetShopUpgradePrice(UpgradeType type, int level)
    {
        if (level < 1) return new(PrimaryCurrency, 0);
        double fraction = 1 - PrestigeUpgradesDiscountUpgrade;
        return new(PrimaryCurrency, Math.Round(fraction * GetShopUpgradeLevelDefinition(type, level).Price));
    }

    public TimeSpan GetUpgradeSkipDuration() => EconomyDefinition.UpgradeSkipDuration;

    /// <summary>Returns how many further levels of an upgrade the player could buy one after another with these coins.</summary>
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

    /// <returns>False if the player cannot afford the next level; nothing is paid then.</returns>
    public bool PayForShopUpgrade(UpgradeType type)
    {
        var price = GetShopUpgradePrice(type, GetShopUpgradeCurrentLevel(type) + 1);
        if (Currency.Instance is not { } wallet || !wallet.HasEnoughCurrency(price)) return false;
        wallet.SpendCurrency(price, save: true);
        return true;
    }

    /// <summary>Gives the player the next level of an upgrade that is already paid.</summary>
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

    /// <summary>Resets all shop upgrades to level 0.</summary>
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

    /// <summary>
    /// Returns whether the prestige upgrade that a town raises has reached the town's limit. Always false for a town without a limit.
    /// </summary>
    public bool HasPrestigeUpgradeAlreadyReachedMaxAmount(TownDefinition townDef) =>
        townDef.HasUpgradeLimit && GetPrestigeUpgradeValue(townDef.UpgradeType) >= townDef.UpgradeAmountLimit;

    /// <summary>Raises the player's prestige upgrade that belongs to a town by one step, but not above the town's limit.</summary>
    /// <param name="afterCompationUpgrading">Whether all buildings of the town are complete. The upgrade then rises by a different
    /// amount.</param>
    public void AddToPrestigeUpgradeValue(TownDefinition townDef, bool afterCompationUpgrading = false)
    {
        var type = townDef.UpgradeType;
        float reported = 0;
        if (!HasPrestigeUpgradeAlreadyReachedMaxAmount(townDef))
        {
            float step = afterCompationUpgrading ? townDef.AfterCompletationUpgradeValueToAdd : townDef.UpgradeValueToAdd;
            reported = SaveData.TownState.GetPrestigeUpgradeValue(type) + (IsRounded(type) ? MathF.Round(step) : step);
            if (townDef.HasUpgradeLimit) reported = Math.Min(reported, townDef.UpgradeAmountLimit);
            SetPrestigeUpgradeValue(type, reported);
        }
        UnitorGame.EventAggregator?.Trigger(new EventOnPrestigeUpgradeValueChanged(type, reported, HasPrestigeUpgradeAlreadyReachedMaxAmount(townDef)));
    }

    /// <summary>Notifies listeners that a speed upgrade has changed.</summary>
    public void UpdateSpeed() => SignalOnUpdateSpeed.Dispatch();

    /// <summary>The factor by which upgrades raise the payment for each lap.</summary>
    public double EarningsMod => State.EarningsMod;

    public void UpdateEarnings()
    {
        State.EarningsMod = 1 + GetTotalValue(UpgradeType.Track, PrestigeUpgradeType.EarningsPercentage);
        SignalOnUpdateEarnings.Dispatch();
    }

    /// <summary>Calculates the discount on unit prices from all upgrades. The discount is limited to 90 %.</summary>
    public void UpdateUnitPrice()
    {
        State.UnitPriceMod = 1 - Math.Clamp(GetTotalValue(UpgradeType.Discount, PrestigeUpgradeType.UnitPriceDiscount), 0, 0.9f);
        NotifyPriceListeners();
    }

    float GetTotalValue(UpgradeType upgrade, PrestigeUpgradeType bonus) =>
        (float)GetShopUpgradeValueAtCurrentLevel(upgrade) + Math.Max(0, GetPrestigeUpgradeValue(bonus));

    /// <summary>
    /// Returns the index of the upgrade that can be offered for a bought unit: 0 for units of the highest level that is for sale, 1 for the
    /// level below it, and so on. Negative if there is no such upgrade.
    /// </summary>
    public int GetFreeUpgradeIndex(int unitLevel)
    {
        if (CurrentLastUnitLevelDiscovered < EconomyDefinition.FreeUpgradeMinLevel) return -1;
        int index = LevelOfFirstItemLockedForBuy - unitLevel - 1;
        return index < EconomyDefinition.FreeUpgradeDefinitions.Count ? index : -1;
    }

    /// <summary>
    /// Returns the probability, in percent, that an upgrade is offered for a bought unit; -1 if there is no upgrade for units of this
    /// level.
    /// </summary>
    public int GetFreeUpgradeChance(int unitLevel) => GetFreeUpgrade(unitLevel)?.Probability ?? -1;

    /// <summary>Returns the level to which a bought unit can be upgraded; -1 if there is no upgrade for units of this level.</summary>
    public int GetFreeUpgradeLvl(int unitLevel) => GetFreeUpgrade(unitLevel) is { } upgrade ? unitLevel + upgrade.AddedLevel : -1;

    FreeUpgradeData? GetFreeUpgrade(int unitLevel) => GetFreeUpgradeDefinition(GetFreeUpgradeIndex(unitLevel));

    /// <summary>
    /// Returns the upgrade offer with this index in <see cref="EconomyDefinition.FreeUpgradeDefinitions"/>, or null if there is none.
    /// </summary>
    public FreeUpgradeData? GetFreeUpgradeDefinition(int index) => EconomyDefinition.FreeUpgradeDefinitions.ElementAtOrDefault(index);
}
