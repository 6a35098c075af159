using System.Numerics;

namespace Game;

/// <summary>Tells of how many upgrades the player could pay the next level.</summary>
public sealed class AffordableShopUpgradesNumberAlert : AAutoGameModeBehaviour
{
    public required NumberAlertHintDisplay NumberAlertHintDisplay { get; init; }

    protected override void OnGameModeLinked()
    {
        Subscribe(Currency.Instance!.SignalOnCurrencyChange, OnCurrencyChanged);
        Subscribe(GameMode!.Economy.SignalOnShopUpgradePurchased, OnShopUpgradePurchased); // it comes after the payment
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
