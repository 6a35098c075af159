/*
 * Attaches the click handler on show and detaches it on hide, so repeated showing does not stack
 * handlers.
 */
namespace Game;

/// <summary>Opens the shop of the current game mode.</summary>
public sealed class ShopButton : AViewBehaviour
{
    public required Button Button { get; init; }

    protected override void OnShow() => Button.Clicked += OnShopClick;

    protected override void OnHide() => Button.Clicked -= OnShopClick;

    static void OnShopClick()
    {
        // A click does nothing while no game mode is ready.
        if (GameMode.CurrentIfReady is { } mode) UnitorGame.WindowExt?.ShowShop(new ShopContext(mode));
    }
}
