/*
 * Lays out a scrolling window of headings and texts, and holds the texts themselves in a separate
 * asset. Window gives its controller the Heading and Body templates, the title label and the empty
 * Pages object, into which the entries are to be spawned. Neither Window nor Definition refers to
 * HowToPlay, so the layout does not depend on how many texts there are.
 */
namespace Content;

/// <summary>Explains the game in four short texts.</summary>
public static class TextTutorialWindow
{
    /// <summary>
    /// The rectangle is left at its default because the column in Pages places the label. The
    /// minimum height of 62 together with the alignment to the bottom leaves the spare room above
    /// the heading, which keeps it close to the text it belongs to.
    /// </summary>
    static readonly Template<Label> Heading = new(() =>
    {
        var heading = Ui.Text("Heading", default, TextStyles.Tab.OnCream);
        heading.Align = Anchor.BottomLeft;
        heading.Object.Add(new LayoutElement { MinSize = new(0, 62) });
        return heading;
    });

    /// <summary>
    /// Wrapping is needed because the column limits the width: a long text then grows downwards
    /// instead of running out of the window.
    /// </summary>
    static readonly Template<Label> Body = new(() =>
    {
        var body = Ui.Text("Body", default, TextStyles.Explanation with { Size = 26, LineSpacing = 1.04f, Wraps = true });
        body.Align = Anchor.TopLeft;
        return body;
    });

    public static readonly Template<TextTutorialWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(600, 226, 72, 74));
        close.Object.Add(new CloseWindowButton());
        var sign = Ui.Sign(Rect.FromTopLeft(164, 192, 392, 104), TextStyles.BigButton, out var title);
        // Starts with no height and is stretched by the SizeFitter to fit its entries, which gives
        // the list its scrolling range. The width stays with the list, hence FitsWidth is false.
        var pages = new SceneObject("Pages", Rect.Top(0))
        {
            new Column { Padding = new(28, 36, 40, 20), Spacing = 8, ChildForceExpandHeight = false },
            new SizeFitter { FitsWidth = false },
        };
        return SharedWindow.Build(
            new TextTutorialWindowController
            {
                ContentTitleObjectTemplate = Heading,
                ContentBodyObjectTemplate = Body,
                WindowTitleText = title,
                WindowContentSpawnObject = pages,
            },
            Rect.FromTopLeft(47, 243, 626, 756),
            Ui.ScrollingList(Rect.FromTopLeft(72, 270, 576, 692), pages),
            sign,
            close.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = WindowID.TextTutorial, Template = Window });

    /// <summary>The same texts are shown in all worlds. Not all worlds have cars, and some have no road.</summary>
    public static readonly Asset<TextTutorialWindowContent> HowToPlay = new(() => new()
    {
        WindowTitle = "How to play",
        ListOfContentDataObjects =
        [
            new("Merge", "Two of a kind make a better one. Drag one onto its twin."),
            new("Earn", "Drag your best ones onto the track: every lap pays. Click one there to spur it on, click its place to call it home. "
                + "In some events, all earn on the board."),
            new("Boxes", "Click a box to open it. A free one falls every 20 seconds while there is room."),
            new("Away", "You also earn while the game is closed, for up to a day."),
        ],
    });
}
