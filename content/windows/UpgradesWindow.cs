/*
 * Reuses the shop's scrolling list and ShopController for a window that offers upgrades alone. The
 * controller gets the list's rows and settings for the upgrades tab, but none for another tab.
 */
namespace Content;

/// <summary>Shows the upgrades of the shop in a window of their own, without the cars.</summary>
public static class UpgradesWindow
{
    public static readonly Template<UpgradesWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(628, 230, 72, 74));
        close.Object.Add(new CloseWindowButton());
        var list = ShopWindow.List(out var rows);
        var display = new ShopController { Scroller = rows, TabUpgrades = new() { UpgradesEntryTemplate = UpgradeTemplates.Row } };
        // The same controller is attached to the list and handed to the window's controller as
        // Display, so both work on one list.
        list.Add(display);
        return SharedWindow.Build(
            new UpgradesWindowController { Display = display, CurrenciesInOverlay = [GameModeCurrencyID.Primary, GameModeCurrencyID.Rare] },
            Rect.FromTopLeft(17, 253, 686, 998),
            UpgradeTemplates.Promise(),
            list,
            Ui.Sign(Rect.FromTopLeft(204, 198, 312, 104), TextStyles.BigButton, "shop.upgrades"),
            close.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = WindowID.Upgrades, Template = Window });
}
