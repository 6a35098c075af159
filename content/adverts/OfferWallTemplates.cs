/*
 * Builds the screen of the offer wall with a fixed number of empty rows, which OfferWallScreen
 * receives together with the close button. Row creates one of them and hands its labels, button
 * and pictures to an OfferRow; no offer is filled in here.
 */
namespace Content;

/// <summary>The offer wall, which lists tasks outside of the game. The player gets diamonds for them.</summary>
public static class OfferWallTemplates
{
    const int Rows = 6, ManyDiamonds = 5;

    public static readonly Template<OfferWallScreen> Screen = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(617, 99, 72, 74));
        // The rows are 125 high and 138 apart, which leaves gaps of 13. The first starts at 249,
        // the sixth at 939, and it ends at 1064.
        OfferRow[] rows = [.. Enumerable.Range(0, Rows).Select(static i => Row(249 + 138 * i))];
        var screen = new SceneObject("Screen", Ui.ReferenceScreen(Anchor.Centre))
        {
            Ui.Sign(Rect.FromTopLeft(138.7f, 86, 442.6f, 104), new(48), "offers.title"), close,
        };
        foreach (var row in rows) screen.Add(row.Object);
        // The spring belongs to the inner screen, not to the ground around it, whereas the canvas
        // group below belongs to the whole wall.
        screen.Add(Motion.Spring(screen));
        var group = new CanvasGroup();
        var wall = AdvertTemplates.Ground("OfferWall", screen);
        wall.Add(group);
        return wall.Add(new OfferWallScreen { Group = group, Rows = rows, Close = close });
    });

    static OfferRow Row(float y)
    {
        // The quiet colour is set after OnCream, so it replaces any colour from there.
        TextStyle title = new TextStyle(29).OnCream, text = new TextStyle(24) { Font = FontFace.Medium }.OnCream with { Color = Colors.QuietText };
        return new SceneObject("Offer", Rect.FromTopLeft(53, y, 614, 125))
        {
            Ui.Decoration("Ground", Rect.Fill(), Sprites.Row),
            Ui.Decoration("Sky", Rect.FromTopLeft(10, 11, 112, 94), Sprites.SkyPicture),
            Ui.Decoration("Few", Rect.FromTopLeft(23, 15, 86, 86), Sprites.DiamondsFew).Assign(out var few),
            Ui.Decoration("Many", Rect.FromTopLeft(23, 15, 86, 86), Sprites.DiamondBag).Assign(out var many),
            Ui.Line("Title", 139, 51, 284, title).Assign(out var name),
            Ui.Line("Text", 139, 87, 284, text).Assign(out var task),
            Ui.Button("Open", Rect.FromTopLeft(431, 15, 174, 92), Buttons.Diamonds, new(36), out var credits, Sprites.Diamond, 40).Assign(out var open),
        }.Add(new OfferRow
        {
            Title = name,
            Text = task,
            Credits = credits,
            Open = open,
            Many = ManyDiamonds,
            FewPicture = few.Object,
            ManyPicture = many.Object,
        });
    }
}
