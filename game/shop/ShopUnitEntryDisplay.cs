namespace Game;

/// <summary>A row of the shop that sells the units of one level. Shows only an outline if the player has not discovered them yet.</summary>
public sealed class ShopUnitEntryDisplay : AShopEntryDisplay<ShopUnitEntryData>
{
    const string UnknownName = "????";

    public required Label ItemName { get; init; }
    public required UnitPurchaseDisplay UnitPurchaseDisplay { get; init; }
    public required CurrencyDisplay EarningsPerSecond { get; init; }

    /// <summary>Switched on if the player has already discovered the unit that this shop entry sells.</summary>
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
