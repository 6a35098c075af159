using Content.Looks;
using Engine;
using Game.Board.Hand;
using Game.Model.Util;

namespace Content.Board;

/// <summary>What belongs to the hand: the unit in the air and the bin.</summary>
public static class HandTemplates
{
    /// <summary>Lies above everything and never catches the pointer.</summary>
    public static DragCursor Cursor()
    {
        var picture = Ui.Still("Unit", Rect.Centre(0, 0), Sprite.Empty);
        var shadow = Ui.Still("Shadow", Rect.Centre(160, 56, 0, -78), Sprites.DragShadow);
        var trailing = new SceneObject("Trailing", Rect.Centre(0, 0)) { shadow, picture };
        var damper = new SmoothDamper { Child = trailing };
        return new SceneObject("DragCursor", Rect.Centre(0, 0)) { trailing, damper }
            .Add(new DragCursor { Image = picture, Shadow = shadow.Object, StretchComponent = damper });
    }

    public static TrashBin Bin()
    {
        var glow = new CanvasGroup { Alpha = 0 };
        var picture = Ui.Picture("Bin", Rect.Drawn(296, 1116, 128, 128), Sprites.Bin);
        var bin = picture.Object;
        var particles = Ui.Coins();
        var animator = new Animator("Show").With(
            new State("Rest", new Clip(0.1f).Hold(bin.SetScale, 1)).On("Show", "Show"),
            new State("Show", new Clip(0.25f).Move(bin.SetScale, 0.8f, 1, ease: Eases.OutBack)).On("Show", "Show").After("Rest"));
        bin.Add(new SceneObject("Glow", Rect.Fill(-36)) { glow, Ui.Still("Picture", Rect.Fill(), Sprites.Glow) });
        bin.Add(new SceneObject("Coins", Rect.Centre(0, 0)) { particles });
        bin.Add(animator);
        return bin.Add(new TrashBin
        {
            MainGraphic = picture,
            HoverHighlight = glow,
            ClosedSprite = Sprites.Bin,
            OpenedSprite = Sprites.OpenBin,
            Animator = animator,
            Particles = particles,
        });
    }
}
