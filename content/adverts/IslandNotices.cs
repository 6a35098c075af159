namespace Content;

/// <summary>What the advert network has to show by itself: notices from the island.</summary>
public static class IslandNotices
{
    public static readonly Template<AdvertScreen> Screen = new(() =>
    {
        var ring = Ui.Still("TimeLeft", Rect.Drawn(588, 28, 104, 104), Sprites.CountdownRing);
        (ring.Kind, ring.From, ring.Color) = (ImageKind.Radial, Side.Top, Colors.Coins);
        var card = AdvertTemplates.Card();
        var screen = AdvertTemplates.Ground("Advert",
            Notice("Lemons", Sprites.SandPicture, Ui.Picture("Shop", Rect.Drawn(240, 72, 140, 140), Sprites.Shop),
                "advert.lemons", "advert.lemons.where").Named(out var lemons),
            Notice("Kite", Sprites.SkyPicture, Ui.Picture("Kite", Rect.Drawn(263, 68, 93, 147), Sprites.Kite),
                "advert.kite", "advert.kite.where").Named(out var kite),
            Notice("Hubcap", Sprites.NightRoad, Ui.Picture("Hubcap", Rect.Drawn(230, 112, 140, 140), Sprites.Hubcap),
                "advert.hubcap", "advert.hubcap.reward").Named(out var hubcap),
            card.Object,
            new SceneObject("WayOut", Ui.DrawnScreen(Corner.TopRight))
            {
                ring,
                Ui.CloseButton(Rect.Drawn(604, 43, 72, 74)).Named(out var close),
            });
        return screen.Add(new AdvertScreen { Notices = [lemons, kite, hubcap], Card = card, Close = close, TimeLeft = ring });
    });

    static SceneObject Notice(string name, Sprite picture, Image subject, string line, string smallPrint)
    {
        var style = Texts.Message.OnCream;
        return new SceneObject(name, Rect.Centre(620, 410))
        {
            Ui.Picture("Card", Rect.Fill(), Sprites.Card),
            Ui.Picture("Picture", Rect.Drawn(30.5f, 28, 559, 229), picture),
            subject,
            Ui.Text("Line", Rect.Drawn(30, 272, 560, 50), style, line),
            Ui.Text("SmallPrint", Rect.Drawn(30, 322, 560, 50), style with { Color = Colors.QuietText }, smallPrint),
        };
    }
}
