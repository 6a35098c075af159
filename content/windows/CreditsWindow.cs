namespace Content;

/// <summary>Who made the music, and the way to the game's page on the web, if it has one.</summary>
public static class CreditsWindow
{
    public static readonly Template<WindowControllerExtended> Window = new(() =>
    {
        bool hasPage = StoreListing.HasPage;
        var close = Ui.CloseButton(Rect.Drawn(574, 296, 72, 74));
        close.Object.Add(new CloseWindowButton());
        var glow = Ui.Still("Glow", Rect.Drawn(210, 338, 300, 260), Sprites.Glow);
        glow.Color = Colors.PrizeLight;
        var page = Ui.Button("Page", Rect.Drawn(174, 786, 372, 108), Buttons.Shop, new(36), "credits.page", Sprites.Globe, 48);
        page.Object.Add(new OpenURLButton());
        page.Object.Add(Ui.Plain("Line", Rect.Drawn(-34, -70, 440, 3), Colors.Rule));
        return SharedWindow.Build(
            new WindowControllerExtended(),
            Rect.Drawn(73, 313, 574, hasPage ? 666 : 716),
            glow.Object,
            Ui.Still("Note", Rect.Drawn(292.5f, 396.5f, 135, 135), Sprites.Music).Object,
            Ui.ScrollingList(Rect.Drawn(140, 557, 440, hasPage ? 158 : 430), Songs()),
            page.Object,
            Ui.Sign(Rect.Drawn(194, 262, 332, 104), Texts.BigButton, "credits"),
            close.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = "Credits", Template = Window });

    static SceneObject Songs()
    {
        return new SceneObject("Texts", Rect.Top(0))
        {
            new Column { Spacing = 12, ChildForceExpandHeight = false },
            new SizeFitter { FitsWidth = false },
            Ui.Text("Songs", default, Texts.Row.OnCream with { Wraps = true }).Named(out var songs),
            Ui.Text("Licenses", default, Texts.Explanation with { Wraps = true }).Named(out var licenses),
            new MusicAttributionsDisplay { SongsText = songs, LicensesText = licenses },
        };
    }
}
