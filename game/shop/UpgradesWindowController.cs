using Game.Model.Modes;
using Game.Windows;

namespace Game.Shop;

/// <summary>The upgrades alone, for those who are sent to buy one.</summary>
public sealed class UpgradesWindowController : WindowControllerExtended
{
    public required ShopController Display { private get; init; }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        Display.UpdateShop(context as ShopContext ?? new ShopContext(GameMode.Current!), ShopItemWindowController.ShopItemType.Upgrades);
    }
}
