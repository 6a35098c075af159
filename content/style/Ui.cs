using System.Numerics;

namespace Content;

/// <summary>Creates recurring parts of the user interface.</summary>
public static class Ui
{
    /// <summary>
    /// Returns a rectangle of 720 × 1280 canvas units, aligned to a corner, an edge or the centre of its parent. If the parent is larger,
    /// the contents of the rectangle keep their distance from that corner, edge or centre.
    /// </summary>
    public static Rect ReferenceScreen(Vector2 anchor) => Rect.At(anchor, 0, 0, 720, 1280);

    /// <summary>
    /// A canvas that is drawn in front of the graphics of the screen's own canvas. If there are several, the last one in the object tree
    /// covers the others.
    /// </summary>
    public static Canvas RaisedCanvas => new() { SortingOrder = 0 };

    /// <summary>Creates an image. If the sprite has borders, their width does not change when the image is stretched.</summary>
    public static Image Picture(string name, Rect rect, Sprite sprite)
    {
        var image = new Image { Sprite = sprite, Kind = sprite.Border == default ? ImageKind.Simple : ImageKind.Sliced };
        return new SceneObject(name, rect).Add(image);
    }

    /// <summary>Creates an image that does not react to the pointer.</summary>
    public static Image Decoration(string name, Rect rect, Sprite sprite)
    {
        var image = Picture(name, rect, sprite);
        image.CatchesPointer = false;
        return image;
    }

    /// <summary>
    /// Creates rays of light. The empty space between the rays is not drawn, because it would cost as much time as the rays.
    /// </summary>
    public static Image Rays(Rect rect)
    {
        const int count = 14;
        const float first = 20.3f, width = 12.9f, edge = 1; // in degrees: start of the first light ray, width of each ray, margin on both sides of each ray
        var rays = Decoration("Rays", rect, Sprites.Rays);
        (rays.Kind, rays.From, rays.Start) = (ImageKind.Radial, Side.Top, first - edge);
        (rays.Sectors, rays.Fill) = (count, (width + 2 * edge) * count / 360);
        return rays;
    }

    /// <summary>Creates a ring of dots that light up one after another, which shows that the player has to wait.</summary>
    public static Image Spinner(Rect rect)
    {
        var ring = Decoration("Waiting", rect.WithPivot(Sprites.Waiting.Pivot / Sprites.Waiting.Size), Sprites.Waiting);
        ring.Object.Add(new TransformAnimatorUltimate
        {
            GlobalTimeSettings = new()
            {
                Duration = 0.8f,
                EaseFunction = EaseFunctions.Linear,
                TDimension = new() { TSplit = 8, TSplitPercentDelay = 0.99f },
            },
            Rotation = new(),
        });
        return ring;
    }

    /// <summary>Creates a rectangle of one colour, such as a line between two rows.</summary>
    public static Image Plain(string name, Rect rect, Color color) =>
        new SceneObject(name, rect).Add(new Image { Color = color, CatchesPointer = false });

    /// <summary>Creates a vertically scrolling list. It fades out at the top and bottom where more of its content follows.</summary>
    /// <param name="content">The object to scroll, anchored to the upper edge of the list.</param>
    public static SceneObject ScrollingList(Rect rect, SceneObject content)
    {
        const float fade = 40;
        var scroll = new ScrollView { Content = content };
        var below = Decoration("Below", Rect.Bottom(fade), Sprites.ListFade).Object;
        var above = Decoration("Above", Rect.Top(fade) with { Pivot = Anchor.Bottom }, Sprites.ListFade).Object.SetAngle(180);
        return new SceneObject("List", rect)
        {
            new ClipArea(), new PointerArea(), content, above, below, scroll,
            new VerticalScrollerFogController { ScrollRect = scroll, StartFog = above, EndFog = below },
        };
    }

    /// <summary>Creates a pill-shaped background with the level of a unit. The background gets wider for long numbers.</summary>
    /// <param name="above">More backgrounds, which are drawn in front of the normal one and behind the number.</param>
    public static SceneObject LevelPill(Rect rect, out Label level, params ReadOnlySpan<Image> above)
    {
        const float height = 38, side = 14;
        // The negative spacing of the column puts all its children at the same position instead of below each other.
        var pile = new SceneObject("Level", rect)
        {
            new Column { Spacing = -height, ChildForceExpandHeight = false },
            new SizeFitter { FitsHeight = false },
        };
        foreach (var layer in (ReadOnlySpan<Image>)[Pill(default), .. above])
        {
            layer.Object.Add(new LayoutElement { MinSize = new(46, height) });
            pile.Add(layer);
        }
        pile.Add(new SceneObject("Line", default)
        {
            new Row { Padding = new(side, 0, side, 0), ChildAlignment = Anchor.Centre, ChildForceExpandWidth = false },
            new LayoutElement { MinSize = new(-1, height) },
            Text("Number", default, TextStyles.UnitLevel).Assign(out level),
        });
        return pile;
    }

    /// <summary>Creates the background for the level of a unit, in the colour of the current game mode.</summary>
    public static Image Pill(Rect rect)
    {
        var pill = Decoration("Pill", rect, Sprites.LevelPill);
        pill.Object.Add(new GameModeSpriteSwitcher { SpriteID = ElementIds.LevelPill });
        return pill;
    }

    /// <summary>Creates the shadow of a unit, with the sprite of the current game mode.</summary>
    public static Image UnitShadow(Rect rect)
    {
        var shadow = Decoration("Shadow", rect, Sprites.UnitShadow);
        shadow.Object.Add(new GameModeSpriteSwitcher { SpriteID = ElementIds.UnitShadow });
        return shadow;
    }

    /// <summary>Creates puffs of dust, for example on both sides of an object that lands.</summary>
    /// <param name="rect">The dust appears at the left and right end of this rectangle.</param>
    /// <param name="puff">An action that shows the puffs of dust.</param>
    public static SceneObject Puffs(Rect rect, out Action puff)
    {
        Particles left = Side(Anchor.Left, 155, 180), right = Side(Anchor.Right, 0, 25);
        puff = () =>
        {
            left.Emit(1);
            right.Emit(1);
        };
        return new SceneObject("Puffs", rect) { left, right };

        static Particles Side(Vector2 end, float from, float to) => new SceneObject("Puff", Rect.At(end, 0, 0, 0, 0)).Add(new Particles
        {
            Sprite = Sprites.Puff,
            StartColor = Colors.Sand,
            Size = (34, 54),
            Speed = (60, 140),
            Direction = (from, to),
            Gravity = 0,
            Life = (0.35f, 0.5f),
        });
    }

    /// <summary>Creates confetti of many colours, which appears at random positions in the area and drifts slowly.</summary>
    /// <param name="piece">The sprite of each piece, such as a star or a small bar.</param>
    public static Particles Confetti(Rect rect, Sprite piece) => new SceneObject("Confetti", rect).Add(new Particles
    {
        Sprite = piece,
        StartColors = Colors.Confetti,
        Size = (16, 32),
        SizeOverLife = new(new(0, 0), new(0.06f, 1), new(0.85f, 1), new(1, 0)),
        Speed = (10, 70),
        Gravity = 18,
        Life = (3, 5),
        Rate = 3,
    });

    /// <summary>Creates a dark pill-shaped background for a short text. It is as wide as the text needs.</summary>
    public static Image MessagePill(string name, Rect rect, Label text)
    {
        var pill = Decoration(name, rect, Sprites.MessagePill);
        pill.Object.Add(new Row { Padding = new(24, 0, 24, 0), ChildAlignment = Anchor.Centre });
        pill.Object.Add(new SizeFitter { FitsHeight = false });
        pill.Object.Add(text);
        return pill;
    }

    /// <summary>Creates a sign with a title, which stands on two posts.</summary>
    public static SceneObject Sign(Rect rect, TextStyle style, string term) => Sign(rect, style, out _, term);

    /// <inheritdoc cref="Sign(Rect, TextStyle, string)"/>
    /// <param name="title">The label with the title, so that code can change the title.</param>
    /// <param name="postOffset">The distance of each post from the middle of the sign, as a fraction of the sign's width without its
    /// outline.</param>
    public static SceneObject Sign(Rect rect, TextStyle style, out Label title, string? term = null, float postOffset = 0.3f)
    {
        const float outline = 6, boltEdge = 24;
        var sign = new SceneObject("Sign", rect);
        foreach (int side in (int[])[-1, 1])
        {
            var anchor = new Vector2(0.5f + side * postOffset, 0);
            var foot = new Rect(anchor, anchor, Anchor.Centre, new(-side * postOffset * 2 * outline, 3), new(28, 44));
            sign.Add(Decoration("Post", foot, Sprites.SignPost));
        }
        sign.Add(Decoration("Shadow", Rect.Fill(-10, 2, -10, -14), Sprites.SignShadow));
        sign.Add(Decoration("Plate", Rect.Fill(), Sprites.Sign));
        sign.Add(Decoration("Bolt", Rect.At(Anchor.Left, boltEdge, 4, 13, 13), Sprites.SignBolt));
        sign.Add(Decoration("Bolt", Rect.At(Anchor.Right, -boltEdge, 4, 13, 13), Sprites.SignBolt));
        sign.Add(Text("Title", Rect.Fill(2 * boltEdge, 0, 2 * boltEdge, 8), style, term).Assign(out title));
        return sign;
    }

    /// <summary>Creates spraying coins, which look like the money of the current game mode.</summary>
    public static Particles Coins(string name, Rect rect)
    {
        var coins = new Particles { Sprite = Sprites.CoinParticle, Size = (16, 26), Speed = (200, 420), Direction = (50, 130) };
        return new SceneObject(name, rect) { new GameModeCurrrencyParticleSwitcher { GameModeCurrencyID = GameModeCurrencyID.Primary } }.Add(coins);
    }

    /// <param name="term">The key of the translated text, or null if code sets the text.</param>
    public static Label Text(string name, Rect rect, TextStyle style, string? term = null)
    {
        var label = new Label();
        style.ApplyTo(label);
        var sceneObject = new SceneObject(name, rect) { label };
        if (term == null) return label;
        sceneObject.Add(new Localize { Term = term });
        if (ModeTerms.ByMode(term) is { } byMode) ModeTerms.Follow(label, byMode);
        return label;
    }

    /// <summary>Makes a label display a multiplier, such as "x3".</summary>
    public static ValueDisplay Times(Label number) => number.Object.Add(new ValueDisplay { AmountText = number, Prefix = "x" });

    /// <summary>
    /// Returns the area for a centred line of text. The middle of its baseline is at x and y, measured from the upper left corner of the
    /// parent.
    /// </summary>
    /// <param name="width">The available width. A longer text shrinks or wraps. 0 for no limit.</param>
    public static Rect OnBaseline(TextStyle style, float x, float y, float width = 0) =>
        Rect.FromTopLeft(x - width / 2, y - style.Font.CapHeight * style.Size / 2, width, 0);

    /// <summary>Creates the label for the player's level on a star. Long numbers shrink, so that the star stays visible.</summary>
    public static Label PlayerLevel(float x, float y) => Text("Level", OnBaseline(TextStyles.PlayerLevel, x, y, width: 28), TextStyles.PlayerLevel);

    /// <summary>Creates a line of text whose baseline begins at x and y. The text shrinks if it is wider than the given width.</summary>
    public static Label Line(string name, float x, float y, float maxWidth, TextStyle style, string? term = null)
    {
        var line = Text(name, OnBaseline(style, x, y) with { Pivot = Anchor.Left, Size = new(maxWidth, 0) }, style, term);
        line.Align = Anchor.Left;
        return line;
    }

    /// <summary>Creates an input field for one line of text.</summary>
    /// <param name="placeholder">The key of the translated text that is visible while the input field is empty.</param>
    public static InputField Field(string name, Rect rect, TextStyle style, string? placeholder = null)
    {
        float margin = rect.Size.Y / 3, foot = rect.Size.Y / 2 - 1 + style.Font.CapHeight * style.Size / 2, maxWidth = rect.Size.X - 2 * margin;
        float height = 1.06f * style.Size;
        var caret = Plain("Caret", Rect.Centre(3, height).WithPivot(new(-0.5f, 0.5f)), Colors.TextOnCream);
        var marking = Plain("Marking", Rect.Centre(0, height), Colors.Marking);
        return new SceneObject(name, rect)
        {
            Picture("Ground", Rect.Fill(), Sprites.InputField),
            marking,
            Line("Placeholder", margin, foot, maxWidth, style with { Color = Colors.QuietText }, placeholder).Assign(out var hint),
            Line("Text", margin, foot, maxWidth, style).Assign(out var text),
            caret,
        }.Add(new InputField { Label = text, Placeholder = hint, Caret = caret, Marking = marking });
    }

    /// <summary>A layout that centres its children side by side, such as an icon and a text.</summary>
    public static Row CentredRow(float gap) =>
        new() { Spacing = gap, ChildAlignment = Anchor.Centre, ChildForceExpandWidth = false, ChildForceExpandHeight = false };

    /// <summary>Creates a progress bar. A white bar behind the coloured one marks the latest change.</summary>
    public static DeltaProgressBarViewSliced Bar(string name, Rect rect, Sprite fill)
    {
        const float wall = 8;
        var bar = Picture(name, rect, Sprites.BarTrack).Object;
        bar.Add(new SceneObject("Inside", Rect.Fill(wall))
        {
            Fill("Delta", Sprites.WhiteFill).Assign(out var delta),
            Fill("Main", fill).Assign(out var main),
        });
        return bar.Add(new DeltaProgressBarViewSliced { MainFillImage = main, DeltaFillImage = delta });

        static Image Fill(string name, Sprite sprite)
        {
            var image = Picture(name, Rect.Fill(), sprite);
            image.Object.Add(new AnchoredProgressBarFill());
            return image;
        }
    }

    /// <summary>
    /// Creates a button with a text, and optionally an icon before it. <paramref name="rect"/> does not include the button's shadow.
    /// </summary>
    /// <param name="term">The key of the translated text, or null if code sets the text.</param>
    public static Button Button(
        string name, Rect rect, ButtonKind kind, TextStyle style, string? term = null, Sprite? icon = null, float iconSize = 0) =>
        Button(name, rect, kind, style, out _, icon, iconSize, term);

    /// <inheritdoc cref="Button(string, Rect, ButtonKind, TextStyle, string?, Sprite?, float)"/>
    /// <param name="label">The button's label, so that code can change its text.</param>
    public static Button Button(
        string name, Rect rect, ButtonKind kind, TextStyle style, out Label label, Sprite? icon = null, float iconSize = 0, string? term = null)
    {
        const float gap = 8, margin = 14;
        var contents = new SceneObject("Contents", Rect.Fill(margin, 0, margin, kind.Lip)) { CentredRow(gap) };
        if (icon != null) contents.Add(Icon(icon, iconSize));
        contents.Add(Text("Label", Rect.Centre(0, 0), style, term).Assign(out label));
        return Button(name, rect, kind, contents, label);
    }

    /// <summary>Creates a square button with an icon but without a text.</summary>
    public static Button SquareButton(string name, Rect rect, ButtonKind kind, Sprite icon, float iconSize) =>
        SquareButton(name, rect, kind, icon, iconSize, out _);

    /// <inheritdoc cref="SquareButton(string, Rect, ButtonKind, Sprite, float)"/>
    /// <param name="image">The image of the icon, for code that changes it.</param>
    public static Button SquareButton(string name, Rect rect, ButtonKind kind, Sprite icon, float iconSize, out Image image)
    {
        // The icon is centred above this margin. With the usual margin, ButtonKind.Lip, the icon would be a little higher.
        const float foot = 5.8f;
        image = Picture("Icon", Rect.Centre(iconSize, iconSize), icon);
        var contents = new SceneObject("Contents", Rect.Fill(0, 0, 0, foot)) { image };
        return Button(name, rect, kind.Square, contents);
    }

    /// <summary>Creates a small button with an icon but without a text.</summary>
    public static Button SmallButton(string name, Rect rect, ButtonKind kind, Sprite icon, float iconSize)
    {
        kind = kind.Small;
        var contents = new SceneObject("Contents", Rect.Fill(0, 0, 0, kind.Lip)) { Picture("Icon", Rect.Centre(iconSize, iconSize), icon) };
        return Button(name, rect, kind, contents);
    }

    /// <summary>Creates a large square button for the main screen, with a caption on its lower edge.</summary>
    /// <param name="term">The key of the translated caption, or null if code sets the caption.</param>
    /// <param name="raise">How far the icon is moved up from the centre of the button's face, in canvas units.</param>
    public static Button MainButton(
        string name, float x, float y, ButtonKind kind, Sprite icon, float iconSize, out Label caption, string? term = null, float raise = 3.4f)
    {
        const float side = 106, foot = 99.6f;
        var contents = new SceneObject("Contents", Rect.Fill(0, 0, 0, kind.Lip))
        {
            Picture("Icon", Rect.Centre(iconSize, iconSize, 0, raise), icon),
            Text("Caption", OnBaseline(TextStyles.MainCaption, side / 2, foot), TextStyles.MainCaption, term).Assign(out caption),
        };
        return Button(name, Rect.FromTopLeft(x, y, side, side), kind.Square, contents);
    }

    /// <summary>
    /// Creates the close button for the upper right corner of a window. The caller has to make the button close the window.
    /// </summary>
    public static Button CloseButton(Rect rect)
    {
        var button = new Button();
        _ = new SceneObject("Close", rect)
        {
            button,
            Decoration("Shadow", Rect.Fill(-5, 1, -5, -11), Sprite.Of("shadows/small-button-shadow")).Assign(out var shadow),
            Picture("Face", Rect.Fill(), Sprites.CloseButton).Assign(out var face),
            new ButtonFace { Button = button, Appearance = new(Sprites.CloseButton, Sprites.CloseButtonHeld), Face = face, Shadow = shadow },
        };
        return button;
    }

    /// <param name="contents">The icon and text on the button, which move down with its face when it is pressed.</param>
    /// <param name="label">The label that gets other colours while the button looks locked, or null.</param>
    public static Button Button(string name, Rect rect, ButtonKind kind, SceneObject contents, Label? label = null)
    {
        var button = new Button();
        var appearance = kind.Appearance;
        var shadow = Picture("Shadow", kind.ShadowRect, kind.Shadow);
        shadow.CatchesPointer = false;
        _ = new SceneObject(name, rect)
        {
            button,
            shadow,
            Picture("Face", Rect.Fill(), appearance.Normal).Assign(out var face),
            contents,
            new ButtonFace { Button = button, Appearance = appearance, Face = face, Shadow = shadow, Label = label, Contents = contents },
        };
        return button;
    }

    /// <summary>Creates a red badge with a number, at the upper right corner of its parent.</summary>
    public static Image Badge(out Label number) => Badge(-16, -13, 40.7f, TextStyles.Badge, out number);

    /// <param name="x">The horizontal distance of the badge's centre from the parent's upper right corner; y is the vertical one.</param>
    public static Image Badge(float x, float y, float width, TextStyle style, out Label number)
    {
        var rect = new Rect(Anchor.TopRight, Anchor.TopRight, Anchor.Centre, new(x, y), new(width, 0.956f * width));
        var badge = Decoration("Badge", rect, Sprites.Badge);
        badge.Object.Add(Text("Number", Rect.Centre(0, 0), style).Assign(out number));
        badge.Object.Add(Motion.Spring(badge.Object));
        return badge;
    }

    public static Image Icon(Sprite sprite, float size)
    {
        var icon = Picture("Icon", Rect.Centre(size, size), sprite);
        icon.Object.Add(new LayoutElement { MinSize = new(size) });
        return icon;
    }
}
