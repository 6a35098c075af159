using Content.Looks;
using Engine;
using Game.Meta.Reports;

namespace Content.Windows;

/// <summary>A local welcomes the player to his land.</summary>
public static class Greetings
{
    static readonly WorldArt Desert = new("desert"), Winter = new("winter"), Jungle = new("jungle"), Moon = new("moon");

    public static readonly Template<SoldierReportController> Speech = new(() =>
    {
        var text = Ui.Text("Text", Rect.Drawn(137, 20, 480, 120), new TextStyle(32) { Wraps = true }.OnCream, "");
        text.Align = Corner.Left;
        var shadow = Ui.Still("Shadow", Rect.Drawn(30, 1092, 300, 90), Sprites.Glow);
        shadow.Color = Colors.Ink.Faded(0.5f);
        return new SceneObject("Greeting", Rect.Fill())
        {
            new PointerArea(),
            Ui.Plain("Shade", Rect.Fill(), Colors.Shade with { A = 0.4f }),
            new SceneObject("Screen", Ui.DrawnScreen(Corner.Bottom))
            {
                shadow,
                Ui.Still("Speaker", Rect.Drawn(40, 910, 264, 232), Sprite.Empty).Named(out var speaker),
                new SceneObject("Speech", Rect.Drawn(39, 689, 642, 160))
                {
                    Ui.Still("Bubble", Rect.Fill(), Sprites.SpeechBubble),
                    Ui.Still("Tail", Rect.Drawn(137, 147, 60, 52), Sprites.SpeechTail),
                    Ui.Still("Icon", Rect.Drawn(27, 33, 86, 86), Sprite.Empty).Named(out var icon),
                    text,
                },
                Ui.Button("GoOn", Rect.Drawn(394, 924, 282, 116), Buttons.Yes, Texts.BigButton, "greeting.go_on").Named(out var goOn),
            },
        }.Add(new SoldierReportController { AvatarDisplay = speaker, IconDisplay = icon, MessageText = text, ContinueButton = goOn });
    });

    /// <summary>One car after the map, so that map, banner and greeting do not follow one on another.</summary>
    public static IReadOnlyList<SoldierReportEntry> All =>
    [
        new(8, In(Desert, "desert")),
        new(14, In(Winter, "winter")),
        new(20, In(Jungle, "jungle")),
        new(26, In(Moon, "moon", ScrambleMode.All)),
    ];

    static SoldierReportPreset In(WorldArt land, string name, ScrambleMode scramble = ScrambleMode.None) => new()
    {
        Avatar = land["boat"],
        MessageIcon = Sprites.Pin,
        ScrambleMode = scramble,
        Messages = [new($"greeting.{name}"), new($"greeting.{name}.more")],
    };
}
