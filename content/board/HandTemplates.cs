namespace Content;

/// <summary>
/// The image of a dragged unit or box, the bin, and two hands: one shows the player what to do, the other one merges units.
/// </summary>
public static class HandTemplates
{
    /// <summary>
    /// Returns the image of the unit or box that is being dragged. It follows the pointer, or the hand that merges units automatically. It
    /// does not receive clicks.
    /// </summary>
    public static DragCursor Cursor()
    {
        var image = Ui.Decoration("Unit", Rect.Centre(0, 0), Sprite.Empty);
        var shadow = Ui.Decoration("Shadow", Rect.Centre(160, 56, 0, -78), Sprites.DragShadow);
        var trailing = new SceneObject("Trailing", Rect.Centre(0, 0)) { shadow, image };
        var damper = new SmoothDamper { Child = trailing };
        return new SceneObject("DragCursor", Rect.Centre(0, 0)) { trailing, damper }
            .Add(new DragCursor { Image = image, Shadow = shadow.Object, StretchComponent = damper });
    }

    /// <summary>Returns the hand that shows the player what to do next.</summary>
    public static HelpHandController Helper()
    {
        var sceneObject = Hand("HelpHand", out var parts);
        var damper = sceneObject.Add(new SmoothDamper { Child = parts.TouchCircleImage.Object });
        return sceneObject.Add(new HelpHandController { Parts = parts, StretchComponent = damper });
    }

    /// <summary>Returns the hand that merges units automatically.</summary>
    public static AutoHandController Automatic() =>
        Hand("AutomaticHand", out var parts).Add(new AutoHandController { Parts = parts, SpeedMultiplier = 1.5f });

    /// <summary>Returns a hand whose fingertip is at the position of the returned object. The hand does not receive clicks.</summary>
    static SceneObject Hand(string name, out HandParts parts)
    {
        const float size = 110, shadowDrop = 8;
        var fingertip = Sprites.Hand.Pivot / Sprites.Hand.Size;
        var rect = Rect.Centre(size, size) with { Pivot = fingertip };
        var circle = Ui.Decoration("TouchCircle", Rect.Centre(98, 98), Sprites.TouchCircle);
        var shadow = Ui.Decoration("Shadow", rect with { Position = new(0, -shadowDrop) }, Sprites.Hand);
        (shadow.Material, shadow.Color) = (Material.Silhouette, Colors.Ink.Faded(0.25f));
        var image = Ui.Decoration("Picture", rect, Sprites.Hand);
        var hand = new CanvasGroup();
        parts = new()
        {
            Hand = hand,
            HandImage = image,
            ShadowImage = shadow,
            TouchCircleImage = circle,
            HandSpriteInitial = ElementIds.Hand,
            HandSpriteTouch = ElementIds.HandPress,
        };
        return new SceneObject(name, Rect.Centre(0, 0)) { circle, new SceneObject("Hand", Rect.Centre(0, 0)) { hand, shadow, image } };
    }

    public static TrashBin Bin()
    {
        var glow = new CanvasGroup { Alpha = 0 };
        var image = Ui.Picture("Bin", Rect.FromTopLeft(296, 1116, 128, 128), Sprites.Bin);
        var bin = image.Object;
        var animator = new Animator("Show").With(
            new State("Rest", new Clip(0.1f).Hold(bin.SetScale, 1)).On("Show", "Show"),
            new State("Show", new Clip(0.25f).Move(bin.SetScale, 0.8f, 1, ease: Eases.OutBack)).On("Show", "Show").After("Rest"));
        bin.Add(new SceneObject("Glow", Rect.Fill(-36)) { glow, Ui.Decoration("Picture", Rect.Fill(), Sprites.Glow) });
        bin.Add(Ui.Coins("Mouth", Rect.Centre(70, 0, 0, 40)).Assign(out var coins));
        bin.Add(animator);
        return bin.Add(new TrashBin
        {
            MainGraphic = image,
            ButtonGraphic = image,
            HoverHighlight = glow,
            ClosedSprite = Sprites.Bin,
            OpenedSprite = Sprites.OpenBin,
            Animator = animator,
            ParticleSystem = coins,
            CurrencyAddDisplayParent = coins.Object,
        });
    }
}
