namespace Game.Shop;

/// <summary>Sells the next level of an upgrade.</summary>
public sealed class ShopUpgradeEntryDisplay : AShopEntryDisplay<ShopUpgradeEntryData>
{
    public required Image Image { private get; init; }
    public required Localize NameLoc { private get; init; }

    public override void RefreshCell()
    {
        Image.Sprite = GameMode.GameModeSkin.GetUpgradeIconByType(Data.UpgType);
        NameLoc.Term = Economy.GetShopUpgradeDefinition(Data.UpgType)!.NameTerm.Term;
    }
}
