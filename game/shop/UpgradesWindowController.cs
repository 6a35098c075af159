namespace Game;

/// <summary>The upgrades alone, for those who are sent to buy one.</summary>
public sealed class UpgradesWindowController : WindowControllerExtended
{
    public required ShopController Display { get; init; }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        Display.UpdateShop(context as ShopContext ?? new ShopContext(GameMode.Current!), ShopItemWindowController.ShopItemType.Upgrades);
    }
}
