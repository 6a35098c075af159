/*
 * Builds the level-up window and defines it under WindowID.LevelUp. The factory makes the parts
 * first and then hands them to SharedWindow.Build, which takes the controller with the parts it
 * works on, a rectangle, and the objects to place. The sign and the level text come back through
 * out variables while the controller is being initialised, so the controller must stay ahead of
 * the children that use them.
 */
namespace Content;

/// <summary>Shows the player's level and the rewards for reaching it.</summary>
public static class LevelWindow
{
    public static readonly Template<LevelUpWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(594, 256, 72, 74));
        close.Object.Add(new CloseWindowButton());
        var (number, numbers) = (TextStyles.LevelNumber with { Size = 88 }, new TextStyle(30).OnCream);
        var rays = Ui.Decoration("Rays", Rect.FromTopLeft(100, 220, 520, 520), Sprites.Rays);
        var glow = Ui.Decoration("Glow", Rect.FromTopLeft(140, 280, 440, 400), Sprites.Glow);
        (rays.Color, glow.Color) = (Colors.Coins.Faded(0.5f), Colors.PrizeLight);
        rays.Object.Add(Motion.TurnSlowly(rays.Object));
        // The displays belong to the rewards object, so the controller fills them while the window
        // only places their parent.
        var rewards = LevelUpTemplates.Rewards(651, gap: 8.7f, out var displays);
        rewards.SetScale(126 / 156f);
        var way = LevelUpTemplates.Way(Rect.FromTopLeft(115.1f, 893.1f, 489.7f, 37.7f), numbers, numbers.Color, size: 0.85f);
        return SharedWindow.Build(
            new LevelUpWindowController
            {
                Title = Sign(out var sign),
                Level = Ui.Text("Number", Ui.OnBaseline(number, 360, 524), number).Assign(out var level),
                Displays = displays,
                LevelUpProgressBar = way,
            },
            Rect.FromTopLeft(53, 273, 614, 746),
            rays.Object,
            glow.Object,
            sign,
            close.Object,
            Ui.Decoration("Star", Rect.FromTopLeft(240, 368, 240, 240), Sprites.LevelUpStar).Object,
            level.Object,
            rewards,
            way.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = WindowID.LevelUp, Template = Window });

    /// <summary>
    /// Returns the parameters of the translated title, which sit on the title's own object, and
    /// gives the whole sign back separately so that it can be placed in the window.
    /// </summary>
    static TermParameters Sign(out SceneObject sign)
    {
        sign = Ui.Sign(Rect.FromTopLeft(194, 222, 332, 104), TextStyles.BigButton, out var title, term: "upgrade.level");
        return title.Object.Add(new TermParameters());
    }
}
