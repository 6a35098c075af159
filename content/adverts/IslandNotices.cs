namespace Content;

/// <summary>
/// The screen for adverts that cover the whole game. If the server sends no video, the screen shows a made-up advert instead.
/// </summary>
public static class IslandNotices
{
    public static readonly Template<AdvertScreen> Screen = new(() =>
    {
        var ring = Ui.Decoration("TimeLeft", Rect.FromTopLeft(588, 28, 104, 104), Sprites.CountdownRing);
        (ring.Kind, ring.From, ring.Color) = (ImageKind.Radial, Side.Top, Colors.Coins);
        SceneObject lemons = Lemons(), kite = Kite(), hubcap = Hubcap();
        var card = AdvertTemplates.Card();
        var screen = AdvertTemplates.Ground("Advert", lemons, kite, hubcap, card.Object, new SceneObject("WayOut", Ui.ReferenceScreen(Anchor.TopRight))
        {
            ring,
            Ui.CloseButton(Rect.FromTopLeft(604, 43, 72, 74)).Assign(out var close),
        });
        return screen.Add(new AdvertScreen { Notices = [lemons, kite, hubcap], Card = card, Close = close, TimeLeft = ring });
    });

    /// <summary>Returns a made-up advert for a lemon market, with a gull that shakes because it has tasted a lemon.</summary>
    static SceneObject Lemons()
    {
        const float shake = 0.7f, rest = 1.7f;
        var gull = SceneryTemplates.RoundPivot(Standing("lemons-gull", 56, 306));
        gull.Object.Add(Motion.Play(new Clip(shake + rest, loop: true).Shake(angle => gull.Object.SetAngle(angle), shake)));
        return Notice("lemons", "advert.lemons", "advert.lemons.where", gull, SceneryTemplates.Breathing(0.02f, 0.9f, Standing("lemons-car", 465, 369)));
    }

    /// <summary>Returns a made-up advert for a course in kite flying, with a car that hangs from the line of a kite.</summary>
    static SceneObject Kite()
    {
        var kite = SceneryTemplates.Rocking(3, 3.4f, Standing("kite-flying", 436, 98));
        kite.Object.Add(SceneryTemplates.Rocking(5, 2.6f, Standing("kite-car", 8, 210)).Object);
        return Notice("kite", "advert.kite", "advert.kite.where", kite);
    }

    /// <summary>Returns a made-up advert about a lost hubcap, which is still rolling.</summary>
    static SceneObject Hubcap()
    {
        var lost = SceneryTemplates.RoundPivot(Standing("hubcap-lost", 438, 260));
        lost.Object.Add(Motion.Play(new Clip(2.6f, loop: true).Move(angle => lost.Object.SetAngle(angle), 0, -360)));
        return Notice("hubcap", "advert.hubcap", "advert.hubcap.reward",
            SceneryTemplates.Rocking(2, 0.9f, Standing("hubcap-cake", 106, 226)), SceneryTemplates.Breathing(0.02f, 0.9f, Standing("hubcap-car", 128, 346)),
            lost, Standing("hubcap-light", 438, 260));
    }

    static Sprite Picture(string name) => Sprite.Of("notices/" + name);

    static Image Standing(string name, float x, float y) => SceneryTemplates.Standing(name, Picture(name), x, y);

    /// <param name="parts">The pictures that are drawn above the background of the advert, from back to front.</param>
    static SceneObject Notice(string scene, string line, string smallPrint, params ReadOnlySpan<Image> parts)
    {
        TextStyle title = AdvertTemplates.Title, text = AdvertTemplates.SmallPrint;
        var picture = Ui.Decoration("Scene", Rect.FromTopLeft(27, 27, 568, 400), Picture(scene)).Object;
        foreach (var part in parts) picture.Add(part.Object);
        picture.Add(Ui.Picture("Frame", Rect.Fill(), Picture("frame")));
        return new SceneObject(scene, Rect.Centre(622, 568))
        {
            Ui.Picture("Card", Rect.Fill(), Sprites.Card),
            picture,
            Ui.Text("Line", Ui.OnBaseline(title, 311, 486, 560), title, line),
            Ui.Text("SmallPrint", Ui.OnBaseline(text, 311, 530, 560), text, smallPrint),
        };
    }
}
