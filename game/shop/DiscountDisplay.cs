using System.Globalization;

namespace Game;

/// <summary>Shows by how many percent the player's upgrades reduce the price of units. Hidden if there is no discount.</summary>
public sealed class DiscountDisplay : AViewBehaviour
{
    public required SceneObject DiscountObject { get; init; }
    public required Label DiscountText { get; init; }

    protected override void OnShow() => UpdateInfo();

    public void UpdateInfo()
    {
        if (GameMode.Current is not { Economy: var economy }) return;
        int percent = Percent(economy.GetShopUpgradeValueAtCurrentLevel(UpgradeType.Discount))
            + Percent(economy.GetPrestigeUpgradeValue(PrestigeUpgradeType.UnitPriceDiscount));
        DiscountObject.Active = percent > 0;
        DiscountText.Text = string.Create(CultureInfo.InvariantCulture, $"-{percent}%");
    }

    static int Percent(double fraction) => (int)Math.Round(100 * fraction);
}
