/*
 * Builds one button from plain parts and then hands those parts to two components that keep it up
 * to date. Entry first creates the contents and collects references to them, then wraps them in
 * the button, and only then adds FreeOfferCooldownDisplay and InstantFreeUnitVideoButton, which
 * receive the references. Nothing here reads the state of the game.
 */
namespace Content;

public static class FreeCarTemplates
{
    /// <summary>
    /// Returns the button that gives the player a car for a video. During the wait for the next car, the button stays visible and shows the
    /// remaining time.
    /// </summary>
    public static Button Entry()
    {
        const float side = 74;
        var caption = new TextStyle(20);
        var group = new CanvasGroup();
        // "Free" and "Left" share one baseline at the middle of the button, side / 2 = 37, so they
        // would overlap if both were visible. InstantFreeUnitVideoButton receives both.
        var contents = new SceneObject("Contents", Rect.Fill())
        {
            Ui.Decoration("Unit", Rect.FromTopLeft(2.9f, -3.1f, 68.3f, 68.3f), Sprite.Empty).Assign(out var unit),
            Ui.LevelPill(Rect.FromTopLeft(42, -10.4f, 46, 38), out var level).Assign(out var pill),
            Ui.Text("Free", Ui.OnBaseline(caption, side / 2, 69.5f), caption, "free").Assign(out var free),
            Ui.Text("Left", Ui.OnBaseline(caption, side / 2, 69.5f), caption).Assign(out var left),
            Ui.Decoration("Cooldown", Rect.FromTopLeft(8, 4, 58, 58), Sprites.CountdownDisc).Assign(out var disc),
        };
        pill.SetScale(0.7f);
        pill.GetInChildren<Row>()!.Padding = new(10.5f, 0, 10.5f, 0);
        (disc.Kind, disc.From, disc.Clockwise, disc.Color) = (ImageKind.Radial, Side.Top, false, Colors.Ink.Faded(0.45f));
        var button = Ui.Button("FreeCar", Rect.FromTopLeft(470, 1079, side, side), Buttons.Video.Square, contents);
        var tag = Ui.Decoration("ForVideo", Rect.FromTopLeft(-6, -10, 34, 34), Sprites.Video);
        // The button and its tag each get a spring of their own, although the tag becomes a child
        // of the button below.
        foreach (var part in (SceneObject[])[button.Object, tag.Object]) part.Add(Motion.Spring(part));
        button.Object.Add(group);
        button.Object.Add(tag);
        button.Object.Add(new FreeOfferCooldownDisplay { CooldownFill = disc, FreeTag = tag.Object });
        button.Object.Add(new InstantFreeUnitVideoButton
        {
            Button = button,
            LocationID = "instantFreeUnit",
            CanvasGroup = group,
            FreeUnitImage = unit,
            FreeUnitLevelDisplay = level,
            HintFree = free.Object,
            HintLimitNumber = left,
        });
        return button;
    }
}
