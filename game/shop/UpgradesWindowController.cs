namespace Game;

/// <summary>A window that sells only upgrades. It is opened when the player is sent to buy one, for example by a quest.</summary>
public sealed class UpgradesWindowController : WindowControllerExtended
{
    public required ShopController Display { get; init; }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        Display.UpdateShop(context as ShopContext ?? new ShopContext(GameMode.Current!), ShopItemWindowController.ShopItemType.Upgrades);
    }
}
