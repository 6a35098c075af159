using Content.Looks;
using Engine;
using Game.Shop;

namespace Content.Shop;

public static class UpgradeTemplates
{
    public static readonly Template<ShopUpgradeEntryDisplay> Row = new(() =>
    {
        var row = new SceneObject("Upgrade", Rect.At(Corner.Top, 0, 0, 614, 125))
        {
            Ui.Picture("Ground", Rect.Fill(), Sprites.Row),
            Ui.Still("Sand", Rect.Drawn(10, 9, 140, 92), Sprites.SandPicture),
            Ui.Still("Icon", Rect.Drawn(40, 15, 80, 80), Sprite.Empty).Named(out var icon),
            Ui.Line("Name", 167, 51, 236, Texts.Row.OnCream, "").Named(out var name),
        };
        return row.Add(new ShopUpgradeEntryDisplay { Image = icon, NameLoc = name.Get<Localize>()! });
    });
}
