namespace Game;

public class QuestBuyAnyUnitDefinition : AQuestDefinition
{
    public override bool HasRedirect => true;

    public override void Redirect() => UnitorGame.WindowExt!.ShowShop(new ShopContext(GameMode.Current!));

    protected override void InitializeInternal() => Subscribe(GameMode.Current!.UnitStore.OnUnitPurchased, OnUnitPurchased);

    void OnUnitPurchased(int level, BoxQuality boxType, CurrencyAmount price)
    {
        if (Counts(level)) IncrementSignal.Dispatch();
    }

    private protected virtual bool Counts(int level) => true;
}

/// <summary>A quest that counts purchases of units of one level.</summary>
public sealed class QuestBuySpecificUnitDefinition : QuestBuyAnyUnitDefinition
{
    public int UnitLevel { get; init; } = 1;

    /// <summary>The player only gets the quest after discovering a unit of this level.</summary>
    public int UnlockAtUnitLevel { get; init; } = 10;

    public override bool IsViable() => GameMode.Current!.Economy.CurrentLastUnitLevelDiscovered >= UnlockAtUnitLevel;

    private protected override bool Counts(int level) => level == UnitLevel;
}

/// <summary>A quest to buy upgrades. Only given to players who can soon afford these upgrades.</summary>
public abstract class AQuestPurchaseUpgrades : AEventBasedQuestDefinition<EventShopUpgradePurchase>
{
    static readonly RemoteFlag HasStandaloneWindow = new("shopupgrades_enable_standalone_window", true);

    /// <summary>The quest is only given to players who can probably afford the upgrade within this many seconds.</summary>
    public double MaxExpectedTimeUntilAffordable { get; init; } = 300;

    public override bool HasRedirect => true;

    public override void Redirect()
    {
        if (HasStandaloneWindow) UnitorGame.WindowExt!.OpenOnTop(WindowID.Upgrades);
        else UnitorGame.WindowExt!.ShowShop(new ShopContext(GameMode.Current!));
    }

    public static bool IsUpgradeDefined(UpgradeType type) => GameMode.Current!.Economy.GetShopUpgradeDefinition(type) != null;

    /// <summary>
    /// Whether the player can soon afford the next level of an upgrade. Assumes that a single unit of the best discovered level earns the
    /// money.
    /// </summary>
    public bool IsUpgradeExpectedToBeAffordableSoon(UpgradeType type)
    {
        var economy = GameMode.Current!.Economy;
        int level = economy.GetShopUpgradeCurrentLevel(type);
        if (level >= economy.GetShopUpgradeMaxLevel(type)) return false;
        var price = economy.GetShopUpgradePrice(type, level + 1);
        double missing = Math.Max(0, price.Value - Currency.Instance!.GetCurrency(price.ID));
        return missing / economy.GetUnitDefinition(economy.CurrentLastUnitLevelDiscovered).EarningsPerSec <= MaxExpectedTimeUntilAffordable;
    }
}

public sealed class QuestPurchaseUpgrades : AQuestPurchaseUpgrades
{
    public override bool IsViable() => GameMode.Current!.Economy.GetDefinedShopUpgrades()
        .Count(upgrade => IsUpgradeExpectedToBeAffordableSoon(upgrade.Type)) >= RequiredCount;
}

public sealed class QuestPurchaseSpecificUpgradeDefinition : AQuestPurchaseUpgrades
{
    public required UpgradeType UpgradeType { get; init; }

    public override bool IsValid() => IsUpgradeDefined(UpgradeType);

    public override bool IsViable() => IsValid() && IsUpgradeExpectedToBeAffordableSoon(UpgradeType);

    protected override void OnEventTriggered(EventShopUpgradePurchase e)
    {
        if (e.UpgradeType == UpgradeType) base.OnEventTriggered(e);
    }
}
