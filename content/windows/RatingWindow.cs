/*
 * Lays out five stars, a prize panel and the buttons to send and close, and hands the stars and
 * buttons to a RateAppWindowController. Star builds one star in the row and returns its button
 * with the picture that makes it look lit. The stars must exist before the pulse clip is filled,
 * because it animates their objects.
 */
namespace Content;

/// <summary>Lets the player rate the game with up to five stars, and shows the reward for five.</summary>
public static class RatingWindow
{
    public static readonly Template<RateAppWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(594, 328, 72, 74));
        var send = Ui.Button("Send", Rect.FromTopLeft(194, 742, 332, 116), Buttons.Yes, TextStyles.Offer, "rating.send");
        var text = new TextStyle(29).OnCream;
        var prize = new SceneObject("Prize", Rect.FromTopLeft(109, 439, 502, 114))
        {
            Ui.Decoration("Ground", Rect.Fill(), Sprites.Inset),
            Ui.Decoration("Box", Rect.FromTopLeft(55, 7, 98, 98), Sprites.Box("golden-box")),
            Ui.Line("Text", 173, 49, 320, text, "rating.text"),
            Ui.Line("What", 173, 85, 320, text, "rating.prize"),
        };
        var row = new SceneObject("Stars", Rect.FromTopLeft(104, 590, 512, 104));
        // ToList makes Select run once. Star adds to the row as it runs, so a second pass over a
        // lazy sequence would add five more stars.
        var stars = Enumerable.Range(0, 5).Select(i => Star(row, i)).ToList();
        var pulse = new Clip(1.6f, loop: true);
        // A wave: each star starts 0.1 s after the one before and takes 0.4 s. The last runs from
        // 0.4 to 0.8 s, which leaves 0.8 s of rest in the 1.6 s loop.
        for (int i = 0; i < stars.Count; i++) pulse.Pulse(stars[i].Button.Object, 0.12f, 0.1f * i, 0.1f * i + 0.4f);
        var animator = new Animator("Pulsate").With(
            new State("Rest", new Clip(0.1f)).While("Pulsate", "Pulsate"), new State("Pulsate", pulse).Unless("Pulsate", "Rest"));
        row.Add(animator);
        var glow = Ui.Decoration("Glow", Rect.FromTopLeft(80, 557, 560, 170), Sprites.Glow);
        glow.Color = Colors.PrizeLight.Faded(0.8f);
        return SharedWindow.Build(
            new RateAppWindowController { Stars = stars, SendRatingButton = send, CloseButton = close, StarsAnimator = animator },
            Rect.FromTopLeft(53, 345, 614, 586),
            Ui.Sign(Rect.FromTopLeft(134, 294, 452, 100.5f), TextStyles.Sign, "rating.title"),
            close.Object,
            prize,
            glow.Object,
            row,
            send.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = WindowID.RateApp, Template = Window });

    static (Button Button, SceneObject Lit) Star(SceneObject row, int index)
    {
        var button = new Button();
        // Stars are 104 wide but 102 apart, so the fifth ends at 4 * 102 + 104 = 512, the width of
        // the row. Lit lies over Off, so hiding Lit is enough to show an unlit star.
        row.Add(new SceneObject("Star", Rect.FromTopLeft(102 * index, 0, 104, 104))
        {
            button,
            Ui.Picture("Off", Rect.Fill(), Sprites.RatingStarOff),
            Ui.Decoration("Lit", Rect.Fill(), Sprites.RatingStar).Assign(out var lit),
        });
        return (button, lit.Object);
    }
}
