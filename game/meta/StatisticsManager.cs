using System.Numerics;

namespace Game;

/// <summary>Records totals of what the player does in each mode, and limits how often an upgrade of a bought unit is offered.</summary>
public sealed class StatisticsManager : AGameModeBehaviour
{
    public Signal<int> SignalOnTotalMergeCountChanged { get; } = new();
    public Signal<int> SignalOnTotalUnitsBoughtChanged { get; } = new();
    public Signal<int> SignalOnTotalUpgradesBoughtChanged { get; } = new();

    StatisticsSO LinkedData => GameMode.SaveData.Statistics;

    static DateTime Now => TimerManager.Instance!.Tm.GetCurrentDateTime();

    protected override void Initialize()
    {
        Subscribe(Currency.Instance!.SignalOnCurrencyChange, OnCurrencyChanged);
        Subscribe(GameMode.EarningArea.OnEarningsPerSecondChanged, OnEarningsPerSecondChanged);
        Subscribe(GameMode.SlotInteractionManager.SignalOnMergeUnits, OnMergeUnits);
        Subscribe(GameMode.UnitStore.OnUnitPurchased, OnUnitPurchased);
        Subscribe(GameMode.Economy.SignalOnShopUpgradePurchased, OnUpgradePurchased);
    }

    protected override void OnDestroyed()
    {
        RequestResetState();
        base.OnDestroyed();
    }

    public double GetTotalEarnings() => LinkedData.TotalEarnings;

    /// <summary>
    /// Returns the player's name. An older save can have the name among the statistics; it is then moved to the app data first.
    /// </summary>
    public string GetPlayerName()
    {
        if (LinkedData.PlayerName is { Length: > 0 } name and not StatisticsSO.Nameless)
        {
            LinkedData.PlayerName = StatisticsSO.Nameless;
            UpdatePlayerName(name);
        }
        return SaveData.AppData.PlayerName;
    }

    public static void UpdatePlayerName(string name) => SaveData.AppData.PlayerName = name;

    public static string GetCityName() => SaveData.AppData.CityName;

    public static void UpdateCityName(string name) => SaveData.AppData.CityName = name;

    void OnCurrencyChanged(CurrencyID id, double value, double difference, Vector3 origin)
    {
        if (id != GameMode.PrimaryCurrency) return;
        if (difference > 0) LinkedData.TotalEarnings += difference;
        else if (difference < 0) LinkedData.TotalSpendings -= difference;
    }

    void OnEarningsPerSecondChanged()
    {
        double earnings = GameMode.EarningArea.GetEarningsPerSec(includeMultipliers: true);
        if (earnings > LinkedData.MaxEarningsPerSec) LinkedData.MaxEarningsPerSec = earnings;
    }

    void OnMergeUnits(int level) => SignalOnTotalMergeCountChanged.Dispatch(++LinkedData.TotalMergedUnits);

    void OnUnitPurchased(int level, BoxQuality boxType, CurrencyAmount price) =>
        SignalOnTotalUnitsBoughtChanged.Dispatch(++LinkedData.TotalUnitsBought);

    void OnUpgradePurchased(UpgradeType type, int level) =>
        SignalOnTotalUpgradesBoughtChanged.Dispatch(++LinkedData.TotalUpgradesBought);

    /// <summary>Returns whether a player who buys a unit of this level can be offered a better one instead.</summary>
    public bool IsFreeUpgradeAvailable(int unitLevel)
    {
        var economy = GameMode.Economy;
        return GlobalData.Get<FeatureUnlockLevels>() is { } features
            && features.IsFeatureUnlocked(FeatureIDs.FreeUpgrade, economy.CurrentLastUnitLevelDiscovered)
            && economy.GetFreeUpgradeIndex(unitLevel) >= 0
            && LinkedData.FreeUnitsTimestampsCount(Now) < EconomyDefinition.FreeUpgradeUnitsPerDay
            && (Now - LinkedData.GetLastItemInTimestamps()).TotalSeconds >= economy.FreeUpgradeTime;
    }

    /// <summary>Records that the player has accepted or declined the upgrade of a bought unit.</summary>
    public void AddNewFreeUpgradeTimestamp(bool accepted) => LinkedData.AddFreeUnitTimestamp(Now, accepted);
}
