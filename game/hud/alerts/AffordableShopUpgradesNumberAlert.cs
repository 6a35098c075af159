using System.Numerics;

namespace Game;

/// <summary>Shows the number of shop upgrades whose next level the player can afford.</summary>
public sealed class AffordableShopUpgradesNumberAlert : AAutoGameModeBehaviour
{
    public required NumberAlertHintDisplay NumberAlertHintDisplay { get; init; }

    protected override void OnGameModeLinked()
    {
        Subscribe(Currency.Instance!.SignalOnCurrencyChange, OnCurrencyChanged);
        // another update after a purchase, because the price of the upgrade rises only after the currency has changed
        Subscribe(GameMode!.Economy.SignalOnShopUpgradePurchased, OnShopUpgradePurchased);
        Refresh();
    }

    void OnCurrencyChanged(CurrencyID id, double value, double difference, Vector3 position)
    {
        if (id == GameMode!.Economy.PrimaryCurrency) Refresh();
    }

    void OnShopUpgradePurchased(UpgradeType type, int level) => Refresh();

    void Refresh()
    {
        var economy = GameMode!.Economy;
        double money = Currency.Instance!.GetCurrency(economy.PrimaryCurrency);
        NumberAlertHintDisplay.SetAlertNumber(economy.GetNumAffordableUpgradeTypes(money));
    }
}
