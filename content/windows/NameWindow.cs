/*
 * Builds the window for changing the player's name and portrait and hands its parts to
 * ChangeNameWindowController. Error, Face and DiceButton create the repeated or longer parts, and
 * the factory places them. Each selectable portrait carries its own type and toggle, so the
 * controller needs only their common parent. The controller also receives the source of random
 * names along with the dice button.
 */
namespace Content;

/// <summary>Lets the player choose a name and a portrait.</summary>
public static class NameWindow
{
    public static readonly Template<ChangeNameWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(574, 316, 72, 74));
        var done = Ui.Button("Done", Rect.FromTopLeft(204, 760, 312, 116), Buttons.Yes, TextStyles.Offer, "name.done");
        var random = DiceButton();
        var field = Ui.Field("Field", Rect.FromTopLeft(139, 611, 358, 78), TextStyles.Button.OnCream);
        // The validator is added to the field's own object, so it is attached to the input it
        // checks.
        field.Object.Add(new PlayerNameValidator());
        // Both messages use the same baseline under the field, so they would overlap if shown
        // together.
        SceneObject tooShort = Error("TooShort", "name.short"), taken = Error("Taken", "name.taken");
        // The single portrait spans x from 292 to 428 and overlaps both of the selectable ones, at
        // 194 to 330 and 390 to 526. The single portrait and the pair are therefore alternative
        // views, and the controller gets a reference to each.
        var face = Ui.Decoration("Face", Rect.FromTopLeft(292, 424, 136, 136), Sprites.Man);
        var faces = new SceneObject("Faces", Rect.FromTopLeft(194, 424, 332, 136))
        {
            Face(0, AvatarType.Male, Sprites.Man), Face(196, AvatarType.Female, Sprites.Woman),
        };
        return SharedWindow.Build(
            new ChangeNameWindowController
            {
                ButtonSubmit = done,
                ButtonClose = close,
                ButtonRandomize = random,
                RandomNameGenerator = Names.Players,
                InputField = field,
                ErrorNameTooShort = tooShort,
                ErrorNameTaken = taken,
                AvatarImage = face,
                AvatarSelectButtons = faces,
            },
            Rect.FromTopLeft(73, 333, 574, 616),
            Ui.Sign(Rect.FromTopLeft(174, 282, 372, 104), TextStyles.BigButton, "name.title"),
            close.Object,
            face.Object,
            faces,
            field.Object,
            random.Object,
            tooShort,
            taken,
            done.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = WindowID.ChangeName,
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    /// <summary>
    /// The style takes the cream variant first and then replaces its colour. In the other order,
    /// the variant could override the refusal colour.
    /// </summary>
    static SceneObject Error(string name, string term)
    {
        var style = new TextStyle(26) { Font = FontFace.Medium }.OnCream with { Color = Colors.RefusalOnCream };
        return Ui.Text(name, Ui.OnBaseline(style, 360, 728, 446), style, term).Object;
    }

    /// <summary>
    /// The x is relative to the "Faces" parent, so the second portrait at 196 leaves a gap of 60
    /// after the first, which is 136 wide.
    /// </summary>
    static SceneObject Face(float x, AvatarType type, Sprite sprite)
    {
        var face = new SceneObject("Face", Rect.FromTopLeft(x, 0, 136, 136))
        {
            new Button(),
            Ui.Picture("Picture", Rect.Fill(), sprite),
            Ui.Decoration("Frame", Rect.Fill(-11), Sprites.GoldFrame).Assign(out var frame),
        };
        // Switches only the gold frame, which reaches 11 beyond the portrait on each side. The
        // portrait itself stays visible whether it is chosen or not.
        var chosen = face.Add(new ToggleState
        {
            OnStateValuePresets = [new SceneObjectActivePreset(frame.Object, true)],
            OffStateValuePresets = [new SceneObjectActivePreset(frame.Object, false)],
        });
        // Ties the avatar type to the toggle, so choosing this type can light the frame of this
        // face.
        face.Add(new PlayerAvatarSelectButton { Type = type, Toggles = [chosen] });
        return face;
    }

    static Button DiceButton()
    {
        // The icon is centred across the button, 18 + 46 / 2 = 41 of 82, but sits 5 above the
        // middle.
        var contents = new SceneObject("Contents", Rect.Fill()) { Ui.Decoration("Icon", Rect.FromTopLeft(18, 13, 46, 46), Sprites.Dice) };
        // Starts 6 to the right of the name field, which ends at 497, so the two must be moved
        // together.
        return Ui.Button("Random", Rect.FromTopLeft(503, 607, 82, 82), Buttons.Neutral.Small, contents);
    }
}
