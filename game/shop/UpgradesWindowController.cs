namespace Game;

/// <summary>A window that sells only upgrades. It is opened by quests that ask the player to buy an upgrade.</summary>
public sealed class UpgradesWindowController : WindowControllerExtended
{
    public required ShopController Display { get; init; }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        Display.UpdateShop(context as ShopContext ?? new ShopContext(GameMode.Current!), ShopItemWindowController.ShopItemType.Upgrades);
    }
}
