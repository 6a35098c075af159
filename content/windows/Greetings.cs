namespace Content;

/// <summary>Lets an inhabitant of a new landscape greet the player, some time after the player's arrival.</summary>
public static class Greetings
{
    public static readonly Template<SoldierReportController> Speech = new(() =>
    {
        var text = Ui.Text("Text", Rect.FromTopLeft(137, 20, 480, 120), new TextStyle(32) { Wraps = true }.OnCream, "");
        text.Align = Anchor.Left;
        var shadow = Ui.Decoration("Shadow", Rect.FromTopLeft(30, 1092, 300, 90), Sprites.Glow);
        shadow.Color = Colors.Ink.Faded(0.5f);
        var group = new CanvasGroup();
        var greeting = new SceneObject("Greeting", Rect.Fill())
        {
            group,
            new PointerArea(),
            Ui.Plain("Shade", Rect.Fill(), Colors.Shade with { A = 0.4f }),
            new SceneObject("Screen", Ui.ReferenceScreen(Anchor.Bottom))
            {
                shadow,
                Ui.Decoration("Speaker", Rect.FromTopLeft(40, 910, 264, 232), Sprite.Empty).Assign(out var speaker),
                new SceneObject("Speech", Rect.FromTopLeft(39, 689, 642, 160))
                {
                    Ui.Decoration("Bubble", Rect.Fill(), Sprites.SpeechBubble),
                    Ui.Decoration("Tail", Rect.FromTopLeft(137, 147, 60, 52), Sprites.SpeechTail),
                    Ui.Decoration("Icon", Rect.FromTopLeft(27, 33, 86, 86), Sprite.Empty).Assign(out var icon),
                    text,
                }.Assign(out var speech),
                Ui.Button("GoOn", Rect.FromTopLeft(394, 924, 282, 116), Buttons.Yes, TextStyles.BigButton, "greeting.go_on").Assign(out var goOn),
            },
        };
        goOn.Object.Add(new DefaultButton());
        foreach (var part in (SceneObject[])[speaker.Object, speech, goOn.Object]) part.Add(Motion.Spring(part));
        return greeting.Add(new SoldierReportController
        {
            CanvasGroup = group,
            AvatarDisplay = speaker,
            IconDisplay = icon,
            MessageText = text,
            ContinueButton = goOn,
        });
    });

    /// <summary>
    /// The greetings with which a character welcomes the player to each landscape but the first. A greeting appears after the player has
    /// discovered the second car of the landscape. The first car opens the world map instead.
    /// </summary>
    public static IReadOnlyList<SoldierReportEntry> All =>
        [.. Landscape.All.Skip(1).Select(static land => new SoldierReportEntry(In(land), FallbackLevel: land.FirstCar + 1))];

    static SoldierReportPreset In(Landscape land) => new()
    {
        Avatar = land.Art["boat"],
        MessageIcon = Sprites.Pin,
        ScrambleMode = land.Reception,
        Messages = [new($"greeting.{land.Art.World}"), new($"greeting.{land.Art.World}.more")],
    };
}
