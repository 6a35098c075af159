/*
 * Puts the shark event together: Event points to Look, which gathers Plateau, Money and
 * SharkInSlot from here and the skins and views from Sharks. Scenery composes the landscape out of
 * small helpers that return scene objects, so that they nest inside one another in the
 * initializers. Thing places and tilts a picture, and Swaying, Shaft and Drifting give such a
 * picture a looping motion. Sharks in turn takes its pictures from Art.
 */
namespace Content;

/// <summary>The shark event: sharks earn money in bubbles, on a plateau in the sea.</summary>
public static class Reef
{
    /// <summary>
    /// Must stay above Plateau and Money. Static fields are initialised from top to bottom, and
    /// those two read Art at once, whereas Song and Look read it inside a lambda.
    /// </summary>
    public static readonly WorldArt Art = new("sharks");

    /// <summary>The ID of the event, with which the names of its save files also begin.</summary>
    const string ID = "sharks";

    public static readonly Asset<AttributedSong> Song = new(() => Songs.Of(Art));

    static readonly Asset<MultiTemplatesDefinition> Plateau = SceneryTemplates.SingleLandscape(Art, Scenery, dust: 0xC9FFF4);
    static readonly Asset<CurrencySkin> Money = Currencies.Money(Art, text: 0xFFE3C9, onCream: 0xC43A52);

    static SceneObject Scenery() => new LandscapeLayers(Art)
    {
        Ground = SceneryTemplates.Ground(Art),
        BehindIsland = [Plankton()],
        BehindRoad = [new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { Drifting(Thing("turtle", 632, 1108, 0.78f, angle: -6)) }],
        BehindBoard = [new("Light", Ui.ReferenceScreen(Anchor.Top)) { Shaft(132, 0.8f, 6), Shaft(343, 0.7f, 0), Shaft(582, 0.8f, -6) }],
        AboveUnits =
        [
            new("Top", Ui.ReferenceScreen(Anchor.Top))
            {
                Thing("coral-pink", 50, 262, 0.72f),
                Swaying(Thing("weed", 668, 262, 0.74f)),
                Thing("starfish", 58, 392, 0.62f, angle: -14),
                Thing("coral-violet", 668, 430, 0.7f, isMirrored: true),
                Thing("sponge", 54, 486, 0.6f),
                Drifting(Thing("jellyfish", 60, 570, 0.84f)),
                Thing("sponge", 662, 640, 0.8f),
            },
            new("Bottom", Ui.ReferenceScreen(Anchor.Bottom))
            {
                Swaying(Thing("weed", 42, 700, 0.9f)),
                Thing("coral-violet", 74, 716, 0.66f),
                Thing("coral-pink", 652, 880, 0.8f, isMirrored: true),
                Swaying(Thing("weed", 680, 886, 0.7f, isMirrored: true)),
                Thing("clam", 178, 1026, 0.62f),
                Thing("coral-violet", 44, 1012, 0.8f),
                Thing("sponge", 672, 1016, 0.74f),
                Thing("starfish", 560, 1024, 0.6f, angle: 10),
            },
            Shoals(),
            new("Top", Ui.ReferenceScreen(Anchor.Top)) { Bubbles(664, 590) },
            new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { Bubbles(60, 800), Bubbles(200, 1100), Bubbles(184, 1000) },
        ],
    }.Build();

    static SceneObject Plankton()
    {
        var sea = new ParticleSea
        {
            Sprite = Art["plankton"],
            ColorGradient = new([(0, Color.FromRgb(0xC9FFF4)), (0.5f, Color.FromRgb(0xC9FFF4)), (1, Color.White)], [(0, 0), (0.5f, 0.25f), (1, 0.7f)]),
            Size = (5, 11),
            SeaResolution = 16,
            Spacing = 48,
            HeightScale = 144,
            Tilt = 62,
        };
        return new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { new SceneObject("Plankton", Rect.FromTopLeft(360, 1120, 0, 0)) { sea } };
    }

    /// <summary>Returns the shoals of fish that swim clockwise around the board.</summary>
    static SceneObject Shoals()
    {
        // These are the centres of the corner arcs, not the outline. The route runs one radius
        // outside them: its top edge lies at 318 - 88 = 230 and its right edge at 568 + 88 = 656.
        const float left = 152, right = 568, upper = 318, lower = 910, radius = 88;
        const int pointsInCorner = 4;
        SceneObject top = new("Top", Ui.ReferenceScreen(Anchor.Top)), bottom = new("Bottom", Ui.ReferenceScreen(Anchor.Bottom));
        var path = new List<SceneObject>();
        // The order of these calls is the order of the points in path, and so the route. Each
        // corner begins at the angle where the previous one ended: 90 to 0, 0 to -90, -90 to -180,
        // then 180 (the same direction) to 90. Swapping two calls would send the fish across the
        // board.
        AddCorner(top, right, upper, 90);
        AddCorner(bottom, right, lower, 0);
        AddCorner(bottom, left, lower, -90);
        AddCorner(top, left, upper, 180);
        return new("Shoals", Rect.Fill())
        {
            top,
            bottom,
            SceneryTemplates.Shoal(path, Sprites.Fish, 15, 46, (30, 2, 0.9f), (-28, -14, 0.74f), (-72, 8, 0.7f)),
            SceneryTemplates.Shoal(path, Art["fish-blue"], 7, 40, (18, -4, 0.92f), (-42, 10, 0.72f)),
            SceneryTemplates.Shoal(path, Art["fish-blue"], 4, 52, (-22, -8, 0.8f), (28, 10, 0.66f)),
            SceneryTemplates.Shoal(path, Art["fish-pink"], 11, 44, (20, 6, 0.9f), (-36, -8, 0.72f)),
            SceneryTemplates.Shoal(path, Art["fish-pink"], 12, 38, (0, 0, 0.92f), (-52, 12, 0.74f)),
            SceneryTemplates.Shoal(path, Sprites.Fish, 2, 58, (0, 0, 0.82f)),
        };

        void AddCorner(SceneObject side, float x, float y, float from)
        {
            // Four points make three steps of 30 degrees, a quarter circle. If pointsInCorner
            // changes, the 30 has to become 90 / (pointsInCorner - 1).
            for (int i = 0; i < pointsInCorner; i++)
            {
                var (sin, cos) = MathF.SinCos((from - i * 30) * MathF.PI / 180);
                // Y counts downwards, so the sine is subtracted. The top right corner starts at
                // (568, 230) for 90 degrees and ends at (656, 318) for 0 degrees.
                var point = new SceneObject("Point", Rect.FromTopLeft(x + radius * cos, y - radius * sin, 0, 0));
                side.Add(point);
                path.Add(point);
            }
        }
    }

    /// <param name="angle">The angle by which the picture is turned, in degrees clockwise.</param>
    static SceneObject Thing(string name, float x, float y, float scale, float angle = 0, bool isMirrored = false)
    {
        // SetAngle counts anticlockwise, hence the minus: the turtle's -6 becomes 6.
        var thing = SceneryTemplates.RoundPivot(SceneryTemplates.Standing(Art, name, x, y, scale)).Object.SetAngle(-angle);
        if (isMirrored) thing.LocalScale = new(-1, 1, 1);
        return thing;
    }

    static SceneObject Shaft(float x, float scale, float angle) => Swinging(Thing("light-shaft", x, 190, scale, angle), 2, 7);

    static SceneObject Swaying(SceneObject weed) => Swinging(weed, 5, 3);

    static SceneObject Swinging(SceneObject thing, float degrees, float seconds)
    {
        // Read before the clip is added, because the clip sets the whole angle and not a change of
        // it. Without the rest angle, a light shaft tilted by 6 degrees would swing around the
        // upright. Tilt a thing before passing it here, as the clip overwrites later changes.
        float rest = thing.LocalAngles.Z;
        thing.Add(Motion.Play(new Clip(seconds, loop: true).Swing(angle => thing.SetAngle(rest + angle), degrees)));
        return thing;
    }

    /// <summary>Makes a swimming animal rise and sink slowly.</summary>
    static SceneObject Drifting(SceneObject swimmer)
    {
        // Kept for the same reason as the rest angle in Swinging: the clip sets the height itself.
        float rest = swimmer.AnchoredPosition.Y;
        swimmer.Add(Motion.Play(new Clip(4, loop: true).Swing(offset => swimmer.SetY(rest + offset), 6)));
        return swimmer;
    }

    static SceneObject Bubbles(float x, float y)
    {
        // A bubble grows from 0.6 of its size to full size at nine tenths of its life, then
        // shrinks to nothing in the last tenth, as if it burst.
        var bubbles = new Particles
        {
            Sprite = Art["bubble"],
            Rate = 0.6f,
            Size = (8, 20),
            SizeOverLife = new(new(0, 0.6f), new(0.9f, 1), new(1, 0)),
            Speed = (30, 50),
            Direction = (85, 95),
            Gravity = 0,
            Life = (2, 3),
            Angle = (0, 0),
            Spin = (0, 0),
        };
        return new("Bubbles", Rect.FromTopLeft(x - 8, y, 16, 0)) { bubbles, new ViewParticleSystemBehavior { Particles = bubbles } };
    }

    static readonly Template<SlotUnitController> SharkInSlot = new(() =>
    {
        const float diameter = 150;
        // Made ahead of the initializer because its kind and side have to be set, and because the
        // gauge below needs it too. It fills from the bottom, so the colour rises in the bubble.
        var fill = Layer("Fill", diameter);
        (fill.Kind, fill.From) = (ImageKind.Filled, Side.Bottom);
        var bubble = new SceneObject("Bubble", Rect.Centre(diameter, diameter, 0, 7))
        {
            Layer("Glow", 190).Assign(out var glow), Layer("Back", diameter), fill, Layer("Shine", diameter),
        };
        return ItemTemplates.BuildFigure((parts, figure, payout) => new SharkSlotUnitController
        {
            Parts = parts,
            TemplateParent = figure,
            AnimatorTriggerOnEarned = Figures.Earned,
            Gauge = new(fill, glow, payout) { Min = 0.06f, Max = 0.94f, HighlightThreshold = 0.72f },
        }, bubble, scale: 0.59f, payout: 62);

        // The name also picks the picture: "Glow" becomes "bubble-glow". Renaming a layer
        // therefore changes which sprite is looked up.
        static Image Layer(string name, float size) => Ui.Decoration(name, Rect.Centre(size, size), Art["bubble-" + name.ToLowerInvariant()]);
    });

    public static readonly Asset<SharksGameModeSkin> Look = new(() => Skins.OfWorldWithoutRoad(Art, button: 0x2CC3F5, Song, new SharksGameModeSkin
    {
        EventGameModePrefix = ID,
        MultiTemplatesDefinition = Plateau,
        PrimaryCurrencySkin = Money,
        TermOverrides = ModeTerms.Of("sharks"),
        UnitSkins = Sharks.All,
        ScaleOnBuyControl = 0.82f,
        DefaultUnitTemplate = Sharks.View,
        UnitTemplate = SharkInSlot,
        UnitBuildAnimation = Arrival.Build,
        BuildAnimViewTemplate = Sharks.New,
    }));

    /// <summary>
    /// The same ID is the prefix in Look. Changing it changes the names of the save files, so
    /// progress saved under the old names would no longer be found.
    /// </summary>
    public static readonly Asset<EventDefinition> Event = new(() => new() { EventID = ID, Order = 3, GameModeDefinition = GameModes.Event, Skin = Look });
}
