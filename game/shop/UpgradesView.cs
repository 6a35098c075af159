namespace Game;

/// <summary>The upgrades of the mode that is played, for any place but a window.</summary>
public sealed class UpgradesView : AViewBehaviour
{
    public required ShopController Display { get; init; }

    protected override void OnShow() => Display.UpdateShop(new ShopContext(GameMode.Current!), ShopItemWindowController.ShopItemType.Upgrades);
}
