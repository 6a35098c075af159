using Game.Model.Modes;

namespace Game.Shop;

/// <summary>The upgrades of the mode that is played, for any place but a window.</summary>
public sealed class UpgradesView : AViewBehaviour
{
    public required ShopController Display { private get; init; }

    protected override void OnShow() => Display.UpdateShop(new ShopContext(GameMode.Current!), ShopItemWindowController.ShopItemType.Upgrades);
}
