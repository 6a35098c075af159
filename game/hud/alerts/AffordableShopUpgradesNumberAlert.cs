using System.Numerics;

namespace Game;

/// <summary>Shows the number of shop upgrades whose next level the player can afford.</summary>
public sealed class AffordableShopUpgradesNumberAlert : AAutoGameModeBehaviour
{
    public required NumberAlertHintDisplay NumberAlertHintDisplay { get; init; }

    protected override void OnGameModeLinked()
    {
        Subscribe(Currency.Instance!.SignalOnCurrencyChange, OnCurrencyChanged);
        // needed in addition, because the currency changes before the price of the purchased upgrade does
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
