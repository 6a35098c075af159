namespace Game;

/// <summary>What an upgrade brings at its present level. It is out of sight while that is nothing.</summary>
public sealed class ShopUpgradeCurrentValueDisplay : AAutoGameModeBehaviour
{
    static readonly ShopUpgradeValueFormatter Percent = new();

    public UpgradeType UpgradeType { get; init; } = UpgradeType.Track;

    /// <summary>On another object than its own, which has to stay to see the upgrade come.</summary>
    public required Label Text { get; init; }

    protected override void OnGameModeLinked()
    {
        Hear(GameMode!.Economy.SignalOnShopUpgradePurchased, OnShopUpgradePurchased);
        Refresh();
    }

    void OnShopUpgradePurchased(UpgradeType type, int level)
    {
        if (type == UpgradeType) Refresh();
    }

    void Refresh()
    {
        float value = (float)GameMode!.Economy.GetShopUpgradeValueAtCurrentLevel(UpgradeType);
        Text.Object.Active = value > 0;
        Text.Text = Percent.FormatValue(value);
    }
}
