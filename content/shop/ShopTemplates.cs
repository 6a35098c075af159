using Content.Looks;
using Engine;

namespace Content.Shop;

public static class ShopTemplates
{
    /// <summary>Opens the shop.</summary>
    public static Button Entry()
    {
        var button = Ui.MainButton("Shop", 487, 1155, Buttons.Shop, Sprites.Shop, 69.1f, out _, "shop");
        button.Object.Active = false;
        return button;
    }
}
