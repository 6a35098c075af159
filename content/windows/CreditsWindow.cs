/*
 * Builds the credits window in one of two layouts, depending on whether there is a web page.
 * Songs() makes the scrolled texts and hands both labels to a MusicAttributionsDisplay, so no song
 * is named here. Definition ties the template to the ID "Credits".
 */
namespace Content;

/// <summary>Lists the songs and their licences, and links to the game's web page, if it has one.</summary>
public static class CreditsWindow
{
    public static readonly Template<WindowControllerExtended> Window = new(() =>
    {
        // Sets two heights that must change together. With a page, the list ends at 557 + 158 =
        // 715, above the button; without one it runs to 987, inside a frame that ends at 313 + 716
        // = 1029.
        bool hasPage = StoreListing.HasPage;
        var close = Ui.CloseButton(Rect.FromTopLeft(574, 296, 72, 74));
        close.Object.Add(new CloseWindowButton());
        var glow = Ui.Decoration("Glow", Rect.FromTopLeft(210, 338, 300, 260), Sprites.Glow);
        glow.Color = Colors.PrizeLight;
        var page = Ui.Button("Page", Rect.FromTopLeft(174, 786, 372, 108), Buttons.Shop, new(36), "credits.page", Sprites.Globe, 48);
        page.Object.Add(new OpenURLButton());
        // As a child of the button, the rule is placed relative to it: 174 - 34 = 140 is the
        // list's left edge, and 786 - 70 = 716 is just below the shorter list.
        page.Object.Add(Ui.Plain("Line", Rect.FromTopLeft(-34, -70, 440, 3), Colors.Rule));
        return SharedWindow.Build(
            new WindowControllerExtended(),
            Rect.FromTopLeft(73, 313, 574, hasPage ? 666 : 716),
            glow.Object,
            Ui.Decoration("Note", Rect.FromTopLeft(292.5f, 396.5f, 135, 135), Sprites.Music).Object,
            Ui.ScrollingList(Rect.FromTopLeft(140, 557, 440, hasPage ? 158 : 430), Songs()),
            page.Object,
            Ui.Sign(Rect.FromTopLeft(194, 262, 332, 104), TextStyles.BigButton, "credits"),
            close.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = "Credits", Template = Window });

    static SceneObject Songs()
    {
        return new SceneObject("Texts", Rect.Top(0))
        {
            new Column { Spacing = 12, ChildForceExpandHeight = false },
            new SizeFitter { FitsWidth = false },
            Ui.Text("Songs", default, TextStyles.Row.OnCream with { Wraps = true }).Assign(out var songs),
            Ui.Text("Licenses", default, TextStyles.Explanation with { Wraps = true }).Assign(out var licenses),
            new MusicAttributionsDisplay { SongsText = songs, LicensesText = licenses },
        };
    }
}
