namespace Game;

/// <summary>Sells the units of one level. Of those that the player has not found yet it shows only the outline.</summary>
public sealed class ShopUnitEntryDisplay : AShopEntryDisplay<ShopUnitEntryData>
{
    const string UnknownName = "????";

    public required Label ItemName { get; init; }
    public required UnitPurchaseDisplay UnitPurchaseDisplay { get; init; }
    public required CurrencyDisplay EarningsPerSecond { get; init; }

    /// <summary>On for units that the player has found.</summary>
    public required AToggleableBehaviour Discovered { get; init; }

    public int Level { get; private set; }

    protected override void OnDataLinked(ShopUnitEntryData data)
    {
        Level = data.Level;
        UnitPurchaseDisplay.Initialize(GameMode, GameMode.FreeUnitOfferManager);
    }

    public override void RefreshCell()
    {
        bool isDiscovered = Level <= Economy.CurrentLastUnitLevelDiscovered;
        UnitPurchaseDisplay.SetUnitLevel(Level);
        Discovered.State = isDiscovered;
        ItemName.Text = isDiscovered ? GameMode.GameModeSkin.GetUnitSkinByLevel(Level).DisplayName : UnknownName;
        EarningsPerSecond.SetCurrency(new CurrencyAmount(GameMode.PrimaryCurrency, Economy.GetUnitDefinition(Level).EarningsPerSec));
    }
}
