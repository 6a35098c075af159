/*
 * Builds small round animals from a ball, ears, legs and eyes, and defines their look and their
 * event. All of them share the figure and idle animation from Build, and Guest fills in the
 * sprites, leaving ears or legs null for animals without them. Look combines these definitions
 * with the place and the templates, while Event pairs Look with a mode that uses the economy
 * Economies.Short.
 */
namespace Content;

/// <summary>The tiny party event, whose units are small round animals.</summary>
public static class TinyParty
{
    static readonly WorldArt Art = new("tiny");

    static AnimalViewSmol Build(bool isNew)
    {
        var figure = new Guest(isNew);
        // Ball and ears are separate objects because the legs are drawn between them. They have
        // the same pivot, so that scaling both by the same factor keeps the ears attached to the
        // ball.
        SceneObject ball = new("Ball", Figures.PivotAt(128, 167)), ears = new("Ears", Figures.PivotAt(128, 167));
        ears.Add(Figures.Part("Left", (94, 66), 94, 66).Assign(out var leftEar));
        // The right side reuses the left picture, mirrored. The ears at 94 and 162 are both 34
        // away from the middle at 128, and the legs at 104 and 152 are both 24 away; keep these
        // distances equal when moving a part.
        ears.Add(Figures.Part("Right", (94, 66), 162, 66, isMirrored: true).Assign(out var rightEar));
        ball.Add(Figures.Part("Body", (128, 168), 128, 167).Assign(out var body));
        ball.Add(Figures.Part("Eyes", (131, 92), 130, 100, 0.88f).Assign(out var eyes));
        // The order from here on is from back to front: ears, legs, ball. The legs are added to
        // the whole figure and not to the ball, so the breathing doesn't stretch them.
        figure.Whole.Add(ears);
        figure.Whole.Add(Figures.Part("LeftLeg", (104, 160), 104, 161).Assign(out var leftLeg));
        figure.Whole.Add(Figures.Part("RightLeg", (104, 160), 152, 161, isMirrored: true).Assign(out var rightLeg));
        figure.Whole.Add(ball);
        // One key sets both scales, so ears and ball can't drift apart. At 1.02 an ear at height
        // 66, which is 101 above the pivot at 167, rises by about 2.
        var idle = new Clip(2.4f, loop: true).Keys(height => ball.LocalScale = ears.LocalScale = new(1, height, 1), [0, 1.2f, 2.4f], 1, 1.02f, 1);
        return figure.Finish(idle, new AnimalViewSmol
        {
            Body = body,
            EyesOpen = eyes,
            Ears = [leftEar, rightEar],
            Legs = [leftLeg, rightLeg],
            Pillow = figure.Pillow,
        });
    }

    /// <summary>
    /// The same figure for two uses: View for units and New, with isNew set, for the build
    /// animation.
    /// </summary>
    static readonly Template<AnimalViewSmol> View = new(static () => Build(isNew: false)), New = new(static () => Build(isNew: true));

    /// <summary>
    /// The flags say which pictures exist. The chick has no ears/chick, the snail no legs/snail and
    /// the goldfish neither, so their sprites stay null and these names are not looked up. For the
    /// others, both pictures are needed.
    /// </summary>
    static IReadOnlyList<AnimalSkinDefinitionSmol> Guests =>
    [
        Guest(1, "Fresh Peep", "chick", "brown", 0xFFE36B, pillow: 0x7FC4F5, hasEars: false),
        Guest(2, "Sir Nibbles", "hamster", "brown", 0xFFB07A, pillow: 0x8ED94F),
        Guest(3, "Slow Mo", "snail", "violet", 0xFF9AD0, pillow: 0xFFC23A, hasLegs: false),
        Guest(4, "Pokey Pie", "hedgehog", "brown", 0xE8B88A, pillow: 0xE85F5A),
        Guest(5, "Lily Leap", "frog", "frog", 0xA6F03A, pillow: 0xFF8FC0),
        Guest(6, "Dotty Dots", "ladybird", "bright", 0xFF8A84, pillow: 0x5FD0A0, isDark: true),
        Guest(7, "Cheddar Chip", "mouse", "blue", 0xC4D4FF, pillow: 0xFF9A4A),
        Guest(8, "Bubbles", "goldfish", "green", 0xFFA04A, pillow: 0xB58AF5, hasEars: false, hasLegs: false),
        Guest(9, "Buzz Honey", "bee", "brown", 0xFFD23F, pillow: 0x4FA8F0),
        Guest(10, "Moonlight Hoot", "owl", "gold", 0xC9A0FF, pillow: 0xF5A02A),
        Guest(11, "Little Emperor", "penguin", "ice", 0x8FE8FF, pillow: 0xE84F86, hasEars: false),
        Guest(12, "Pocket Dragon", "dragon", "cat", 0xFFE04A, pillow: 0x6A4FE0),
    ];

    /// <param name="color">The colour of the animal's level number, and of the bone-shaped progress bar that fills up during a lap.</param>
    /// <param name="isDark">Whether shut or laughing eyes are drawn as light lines, so that they are visible on a dark face.</param>
    static AnimalSkinDefinitionSmol Guest(
        int number, string name, string picture, string eyes, uint color, uint pillow, bool hasEars = true, bool hasLegs = true, bool isDark = false)
    {
        // Builds the names of the shut and happy eyes from two independent parts. The frog gets
        // "frog-shut" and "frog-happy", the dark ladybird "shut-light" and "happy-light", and the
        // others "shut" and "happy". A dark animal with frog eyes would need "frog-shut-light" and
        // "frog-happy-light".
        string shut = eyes == "frog" ? "frog-" : "", light = isDark ? "-light" : "";
        return new()
        {
            Number = number,
            DisplayName = name,
            Prerender = Art["pictures/" + picture],
            EffectsColor = new(Color.FromRgb(color)),
            PillowColor = Garden.Cloth(pillow),
            BodySprite = Art["bodies/" + picture],
            EarSprite = hasEars ? Art["ears/" + picture] : null,
            LegSprite = hasLegs ? Art["legs/" + picture] : null,
            EyesOpenSprite = Garden.Eyes(eyes),
            EyesShutSprite = Garden.Eyes($"{shut}shut{light}"),
            EyesHappySprite = Garden.Eyes($"{shut}happy{light}"),
        };
    }

    static readonly Asset<MultiTemplatesDefinition> Place = Garden.WithBlanket("blanket-blue", pillow: 0x8FD0FF);
    /// <summary>
    /// Chooses the economy Economies.Short for this event; no override of the skin is given, so
    /// Look below applies.
    /// </summary>
    static readonly Asset<GameModeDefinition> Mode = new(() => GameModes.EventWith(Economies.Short));

    /// <summary>
    /// As the guests carry no template of their own, DefaultUnitTemplate provides the view for each
    /// of them. The slot and the build animation come from the shared classes Garden and Arrival.
    /// </summary>
    public static readonly Asset<AnimalsGameModeSkinSmol> Look = new(() => Garden.Complete(new AnimalsGameModeSkinSmol
    {
        EventGameModePrefix = "tinypets",
        MultiTemplatesDefinition = Place,
        Pictures = [Art.Set],
        TitleSprite = Art["emblem"],
        PrimaryCurrencySkin = Garden.Money,
        UnitSkins = Guests,
        DefaultUnitTemplate = View,
        UnitTemplate = Garden.GuestInSlot,
        UnitBuildAnimation = Arrival.Build,
        BuildAnimViewTemplate = New,
        ScaleOnBuyControl = 0.82f,
    }));

    /// <summary>
    /// The text "tinypets" must stay the same here and in the prefix in Look.
    /// </summary>
    public static readonly Asset<EventDefinition> Event = new(() => new() { EventID = "tinypets", Order = 11, GameModeDefinition = Mode, Skin = Look });
}
