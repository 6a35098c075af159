/*
 * Creates one button for each language and sizes the list, the frame and their position from the
 * number of languages. Entry adds its button to the list and returns it, and the
 * LanguageWindowController receives the pairs of language and button with the frame that marks the
 * selection.
 */
namespace Content;

/// <summary>Lets the player choose a language. The window grows with the number of languages; more than six are scrolled.</summary>
public static class LanguageWindow
{
    const int MaxInSight = 6;
    const float Pitch = 106, Top = 6;

    public static readonly Template<LanguageWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(564, 302, 72, 74));
        close.Object.Add(new CloseWindowButton());
        var content = new SceneObject("Languages", Rect.Top(0));
        // ToList is essential: Entry adds a button each time the query runs. It also creates the
        // buttons before the selection is added, which is thus drawn over them.
        var languages = Terms.Languages.Select((language, index) => (language, Entry(content, index, language))).ToList();
        var selection = Ui.Decoration("Selection", Rect.FromTopLeft(0, 0, 462, 110), Sprites.GoldFrame).Object;
        content.Add(selection);
        // Six languages need 6 × 106 + 6 = 642, exactly the list's greatest height; a seventh
        // makes it 748 and so needs scrolling.
        content.SizeDelta = new(0, Pitch * languages.Count + Top);

        // Keeps the window's middle at 653 for any number of languages. Four give a height of 424
        // and a shift of 53: the frame starts at 372 and is 562 high. Six give 636 and -53: it
        // starts at 266 and is 774 high.
        float height = Pitch * Math.Min(languages.Count, MaxInSight), lower = (5 * Pitch - height) / 2;
        return SharedWindow.Build(
            new LanguageWindowController { Languages = languages, Selection = selection },
            Rect.FromTopLeft(83, 319 + lower, 554, 138 + height),
            new SceneObject("Parts", Rect.FromTopLeft(0, lower, 720, 1280))
            {
                Ui.ScrollingList(Rect.FromTopLeft(128, 399, 464, height + Top), content),
                Ui.Sign(Rect.FromTopLeft(184, 268, 352, 104), TextStyles.BigButton, "languages"),
                close,
            });
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = "Language", Template = Window });

    static Button Entry(SceneObject list, int index, string language)
    {
        var button = Ui.Button("Language", Rect.FromTopLeft(6, Pitch * index + Top, 452, 99), Buttons.Shop, new(36), out var name);
        // Set directly instead of through a term, so each language keeps its own name whatever
        // language is in use.
        name.Text = language;
        list.Add(button);
        return button;
    }
}
