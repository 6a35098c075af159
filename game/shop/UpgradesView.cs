namespace Game;

/// <summary>Shows the upgrades of the current game mode outside of a window.</summary>
public sealed class UpgradesView : AViewBehaviour
{
    public required ShopController Display { get; init; }

    protected override void OnShow() => Display.UpdateShop(new ShopContext(GameMode.Current!), ShopItemWindowController.ShopItemType.Upgrades);
}
