namespace Content;

/// <summary>The appearance of adverts.</summary>
public static class AdvertTemplates
{
    /// <summary>
    /// The sorting layer of the advertising banner. The banner is drawn above the windows that allow it, but below the pop-ups that show
    /// what the player has won.
    /// </summary>
    const int AboveWindows = 15;

    const int AboveEverything = 1000;

    /// <summary>
    /// The layer of full-screen adverts and of the offer wall. The blurred background of a window does not show this layer.
    /// </summary>
    public const int CoverLayer = 1;

    /// <summary>The banner with an advert. At the bottom of the screen, it covers the strip that is reserved for it.</summary>
    public static readonly Template<AdvertBanner> Banner = new(() =>
    {
        var contents = new SceneObject("Contents", Rect.Centre(720, 100)) { Ui.Decoration("Sky", Rect.FromTopLeft(13, 6, 88, 88), Sprites.SkyPicture) };
        var card = Fill(contents,
            Picture(Rect.FromTopLeft(18, 10, 78, 78), corner: 12),
            Ui.Line("Title", 116, 46, 430, new(28)),
            Ui.Line("Text", 116, 78, 430, new(22) { Font = FontFace.Medium, Color = Colors.QuietOnInk }),
            Ui.Button("Visit", Rect.FromTopLeft(568, 8, 140, 84), Buttons.Shop, new(28), "advert.visit"));
        var strip = Ui.Plain("Strip", Rect.Fill(), Colors.Ink);
        strip.CatchesPointer = true;
        strip.Object.Add(contents);
        return new SceneObject("Banner", Rect.Fill()) { new Canvas { SortingLayer = AboveWindows }, new UiRaycaster(), strip }
            .Add(new AdvertBanner { Card = card, Strip = strip.Object });
    });

    /// <summary>The text style of the title on an advert that covers the whole screen.</summary>
    public static TextStyle Title => new TextStyle(42).OnCream;

    /// <summary>The text style of the small print on an advert that covers the whole screen.</summary>
    public static TextStyle SmallPrint => new TextStyle(26) { Font = FontFace.Medium }.OnCream with { Color = Colors.QuietText };

    /// <summary>Returns the picture, texts and button of an advert that covers the whole screen.</summary>
    public static AdvertCard Card()
    {
        var screen = new SceneObject("Card", Ui.ReferenceScreen(Anchor.Centre))
        {
            Ui.Decoration("Shadow", Rect.FromTopLeft(24, 286, 672, 736), Sprites.WindowShadow),
            Ui.Decoration("Sheet", Rect.FromTopLeft(49, 299, 622, 682), Sprites.Card),
        };
        return Fill(screen,
            Picture(Rect.FromTopLeft(76, 326, 568, 400), corner: 24),
            Ui.Text("Title", Ui.OnBaseline(Title, 360, 784, 560), Title),
            Ui.Text("Text", Ui.OnBaseline(SmallPrint, 360, 828, 560), SmallPrint),
            Ui.Button("Visit", Rect.FromTopLeft(194, 854, 332, 104), Buttons.Shop, new(40), "advert.visit", Sprites.Globe, 50));
    }

    /// <summary>Returns the countdown that warns the player of the next advert that interrupts the game.</summary>
    public static SceneObject Countdown()
    {
        var group = new CanvasGroup { Interactable = false, BlocksPointer = false };
        return new("NextAdvert", Rect.FromTopLeft(527.4f, 165.4f, 83.2f, 39.2f))
        {
            group,
            Ui.Decoration("Pill", Rect.Fill(), Sprites.AmountPill),
            Ui.Decoration("Video", Rect.FromTopLeft(6.6f, 4.6f, 28, 28), Sprites.Video),
            Ui.Text("Seconds", Ui.OnBaseline(TextStyles.Bar, 56.6f, 27.6f), TextStyles.Bar).Assign(out var seconds),
            new InterstitialCountdownDisplay { CanvasGroup = group, CountdownNumberTxt = seconds, AlphaWhenActive = 1 },
        };
    }

    static AdvertCard Fill(SceneObject sceneObject, FileImage picture, Label title, Label text, Button visit)
    {
        foreach (var part in (Component[])[picture, title, text, visit]) sceneObject.Add(part.Object);
        return sceneObject.Add(new AdvertCard { Picture = picture, Title = title, Text = text, Visit = visit });
    }

    /// <summary>
    /// Returns a background that covers the whole game, and blocks clicks on everything behind it. The given parts are drawn on this
    /// background.
    /// </summary>
    public static SceneObject Ground(string name, params ReadOnlySpan<SceneObject> parts)
    {
        var rays = Ui.Decoration("Rays", Rect.Centre(1520, 1520, 0, -10), Sprites.Rays);
        rays.Color = Colors.White.Faded(0.3f);
        var ground = new SceneObject(name, Rect.Fill())
        {
            new Canvas { SortingLayer = AboveEverything }, new UiRaycaster(), Ui.Picture("Ground", Rect.Fill(), Sprites.Showroom), rays,
        };
        ground.Layer = CoverLayer;
        foreach (var part in parts) ground.Add(part);
        return ground;
    }

    /// <summary>Returns an image for a picture or video from the server.</summary>
    public static FileImage Picture(Rect rect, float corner)
    {
        var image = new TextureImage { CatchesPointer = false, Color = Color.Clear };
        return new SceneObject("Picture", rect) { image }.Add(new FileImage { Image = image, Corner = corner });
    }
}
