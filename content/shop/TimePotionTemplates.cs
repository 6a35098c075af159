using Content.Looks;
using Engine;

namespace Content.Shop;

public static class TimePotionTemplates
{
    /// <summary>Sells hours of earnings.</summary>
    public static Button Entry()
    {
        var button = Ui.SquareButton("TimePotions", Rect.Drawn(114, 84, 74, 74), Buttons.Extra, Sprites.MiddleTimePotion, 48.2f);
        button.Object.Active = false;
        return button;
    }
}
