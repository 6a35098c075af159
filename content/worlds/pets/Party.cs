/*
 * Assembles pets from separate pictures of head, body, tail, eyes and glasses, and defines the
 * look and the event that present them. Build makes one jointed figure with one idle animation,
 * and Guest names the sprites for its parts, so a new pet needs pictures and a line in the list
 * but no new skeleton. Look joins the guests, the view templates and the place with a blanket, and
 * Event refers to Look.
 */
namespace Content;

/// <summary>The pet party event: cats, dogs and other animals, put together from heads, bodies and tails.</summary>
public static class Party
{
    static readonly WorldArt Art = new("party");

    static AnimalViewNew Build(bool isNew)
    {
        var figure = new Guest(isNew);
        // These objects hold no picture themselves; they are joints. The head turns around (128,
        // 122) and the tail around (96, 158), while the body stretches from (128, 168), low in the
        // picture, so that it grows upwards.
        SceneObject body = new("Body", Figures.PivotAt(128, 168)), head = new("Head", Figures.PivotAt(128, 122)), tail = new("Tail", Figures.PivotAt(96, 158));
        tail.Add(Figures.Part("Picture", (96, 158), 96, 158).Assign(out var tailPicture));
        head.Add(Figures.Part("Face", (128, 136), 128, 122, 0.9f).Assign(out var face));
        // Eyes and glasses share position and scale, so that any glasses fit any eyes. The glasses
        // come later and therefore lie in front, and both follow the head because they are its
        // children.
        head.Add(Figures.Part("Eyes", (131, 92), 130.7f, 89.6f, 0.9f).Assign(out var eyes));
        head.Add(Figures.Part("Glasses", (131, 92), 130.7f, 89.6f, 0.9f).Assign(out var glasses));
        // Tail, trunk and head are added from back to front. As children of the body, the tail and
        // the head also stretch with its breathing.
        body.Add(tail);
        body.Add(Figures.Part("Trunk", (128, 168), 128, 168).Assign(out var trunk));
        body.Add(head);
        figure.Whole.Add(body);
        // Both lists end at 2.4 seconds, the length of the clip. The tail has two full wags in the
        // time of one breath: 5, -7, 5, -7, 5 degrees.
        float[] breath = [0, 1.2f, 2.4f], wags = [0, 0.6f, 1.2f, 1.8f, 2.4f];
        // Each track ends with the value it began with, which keeps the loop smooth. The head's
        // height is given as its present position plus 0, 1.6 and 0, since SetY takes a position
        // and not an offset.
        var idle = new Clip(2.4f, loop: true)
            .Keys(height => body.LocalScale = new(1, height, 1), breath, 1, 1.02f, 1)
            .Keys(head.SetY, breath, head.AnchoredPosition.Y, head.AnchoredPosition.Y + 1.6f, head.AnchoredPosition.Y)
            .Keys(angle => head.SetAngle(angle), breath, 1.5f, -1.5f, 1.5f).Keys(angle => tail.SetAngle(angle), wags, 5, -7, 5, -7, 5);
        return figure.Finish(idle, new AnimalViewNew
        {
            Body = trunk,
            Head = face,
            EyesOpen = eyes,
            EyesAccessory = glasses,
            Tail = tailPicture,
            Pillow = figure.Pillow,
        });
    }

    /// <summary>
    /// View serves as the default template of the units and New as the one for the build animation;
    /// they differ in isNew alone.
    /// </summary>
    static readonly Template<AnimalViewNew> View = new(static () => Build(isNew: false)), New = new(static () => Build(isNew: true));

    /// <summary>
    /// The third argument selects four pictures at once. For the pug these are pictures/pug,
    /// heads/pug, bodies/pug and tails/pug. The eyes are named separately and come from Garden, so
    /// several pets can share them, as the pug and Chief Spots share "brown". Without glasses the
    /// accessory sprite is null.
    /// </summary>
    static IReadOnlyList<AnimalSkinDefinitionNew> Guests =>
    [
        Guest(1, "Alley Mew", "alley", "blue", 0xB9CCFF, pillow: 0xC98A5A),
        Guest(2, "Muddy Buddy", "muddy", "puppy", 0xFFC58A, pillow: 0x5FB8F2),
        Guest(3, "Ginger Snooze", "ginger", "sleepy", 0xFFA04A, pillow: 0x7C6CF0),
        Guest(4, "Professor Pug", "pug", "brown", 0xFFE08A, pillow: 0x3FC08A, glasses: "round-glasses"),
        Guest(5, "Hoppy Lops", "bunny", "violet", 0xFFB4CC, pillow: 0xFF9A3A),
        Guest(6, "Inspector Fox", "fox", "sly", 0xFF8A4A, pillow: 0x4FA8E8, glasses: "monocle"),
        Guest(7, "Chief Spots", "spots", "brown", 0xFF7F7A, pillow: 0xFFD23F),
        Guest(8, "DJ Mocha", "mocha", "ice", 0x5FE8F0, pillow: 0xFF6FA8, glasses: "cool-shades"),
        Guest(9, "Bandit Bill", "raccoon", "bright", 0xD6D0F4, pillow: 0xE8584F, isDark: true),
        Guest(10, "Party Shiba", "shiba", "star", 0xFFC93A, pillow: 0x2FC4C8, glasses: "star-glasses"),
        Guest(11, "Midnight Hex", "witch", "cat", 0xC9A0FF, pillow: 0xF59A2A, isDark: true),
        Guest(12, "Madame Pompom", "poodle", "lashes", 0xFF9AD0, pillow: 0x8ED94F, glasses: "heart-glasses"),
        Guest(13, "Captain Husky", "husky", "ice", 0x8FD8FF, pillow: 0xF0564A),
        Guest(14, "Prince Purrfect", "persian", "gold", 0xE0B0FF, pillow: 0xE84F86),
        Guest(15, "Crystal Vixen", "crystal", "violet", 0x9CF4FF, pillow: 0x8A6AF0),
        Guest(16, "King Leo", "lion", "gold", 0xFFE04A, pillow: 0xD42A4A),
    ];

    /// <param name="color">The colour of the animal's level number, and of the bone-shaped progress bar that fills up during a lap.</param>
    /// <param name="isDark">Whether shut or laughing eyes are drawn as light lines, so that they are visible on a dark face.</param>
    static AnimalSkinDefinitionNew Guest(
        int number, string name, string picture, string eyes, uint color, uint pillow, string? glasses = null, bool isDark = false) => new()
        {
            Number = number,
            DisplayName = name,
            Prerender = Art["pictures/" + picture],
            EffectsColor = new(Color.FromRgb(color)),
            PillowColor = Garden.Cloth(pillow),
            HeadSprite = Art["heads/" + picture],
            BodySprite = Art["bodies/" + picture],
            TailSprite = Art["tails/" + picture],
            EyesAccessorySprite = glasses == null ? null : Art["accessories/" + glasses],
            EyesOpenSprite = Garden.Eyes(eyes),
            EyesShutSprite = Garden.Eyes(isDark ? "shut-light" : "shut"),
            EyesHappySprite = Garden.Eyes(isDark ? "happy-light" : "happy"),
        };

    static readonly Asset<MultiTemplatesDefinition> Place = Garden.WithBlanket("blanket-red", pillow: 0xFF8FB8);

    /// <summary>
    /// Guest sets no template on its definitions, so DefaultUnitTemplate supplies the view for the
    /// whole list. The pictures of a new pet must belong to the set "party", from which Guest takes
    /// everything but the eyes.
    /// </summary>
    public static readonly Asset<AnimalsGameModeSkinNew> Look = new(() => Garden.Complete(new AnimalsGameModeSkinNew
    {
        EventGameModePrefix = "pets",
        MultiTemplatesDefinition = Place,
        Pictures = [Art.Set],
        PrimaryCurrencySkin = Garden.Money,
        UnitSkins = Guests,
        DefaultUnitTemplate = View,
        UnitTemplate = Garden.GuestInSlot,
        UnitBuildAnimation = Arrival.Build,
        BuildAnimViewTemplate = New,
        ScaleOnBuyControl = 0.82f,
    }));

    /// <summary>
    /// The ID repeats the prefix "pets" given in Look, so change them together. The game mode is
    /// the common GameModes.Event, without an economy chosen here.
    /// </summary>
    public static readonly Asset<EventDefinition> Event = new(() => new() { EventID = "pets", Order = 1, GameModeDefinition = GameModes.Event, Skin = Look });
}
