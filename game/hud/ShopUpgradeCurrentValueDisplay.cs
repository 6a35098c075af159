using System.Globalization;

namespace Game;

/// <summary>Shows the effect of a shop upgrade at its current level, such as "+25%".</summary>
public sealed class ShopUpgradeCurrentValueDisplay : AAutoGameModeBehaviour
{
    public UpgradeType UpgradeType { get; init; } = UpgradeType.Track;
    public string Prefix { get; init; } = "+";
    public string Suffix { get; init; } = "%";
    public float Multiplier { get; init; } = 100;

    /// <summary>
    /// The label that shows the effect of the shop upgrade. Must not be on the same object as this component, because the label's object
    /// can be deactivated.
    /// </summary>
    public required Label Text { get; init; }
    public string FormatString { get; init; } = "0";
    public bool HideIfZero { get; init; } = true;

    protected override void OnGameModeLinked()
    {
        Subscribe(GameMode!.Economy.SignalOnShopUpgradePurchased, OnShopUpgradePurchased);
        Refresh();
    }

    void OnShopUpgradePurchased(UpgradeType type, int level)
    {
        if (type == UpgradeType) Refresh();
    }

    void Refresh()
    {
        double value = GameMode!.Economy.GetShopUpgradeValueAtCurrentLevel(UpgradeType);
        Text.Object.Active = value > 0 || !HideIfZero;
        Text.Text = Prefix + (value * Multiplier).ToString(FormatString, CultureInfo.InvariantCulture) + Suffix;
    }
}
