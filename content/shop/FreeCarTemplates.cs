using Content.Looks;
using Engine;

namespace Content.Shop;

public static class FreeCarTemplates
{
    /// <summary>A car for a video.</summary>
    public static Button Entry()
    {
        var button = Ui.SquareButton("FreeCar", Rect.Drawn(470, 1079, 74, 74), Buttons.Video, Sprite.Empty, 68.3f);
        button.Object.Active = false;
        return button;
    }
}
