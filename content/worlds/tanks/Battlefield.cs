/*
 * Puts together two tank events that share their song, money and slot layout but differ in
 * scenery, skins and the way a new unit arrives. Event leads to Look and NightEvent to NightLook;
 * each look gathers its landscape, its unit skins and its slot template. Both slot templates come
 * from InSlot, which takes the controller to create as a delegate. The night scenery mixes
 * pictures of its own with tinted ones from the day.
 */
namespace Content;

/// <summary>
/// Two events with toy tanks in a sandpit, one by day and one by night. The tanks fire harmless things, such as corks and confetti.
/// </summary>
public static class Battlefield
{
    /// <summary>
    /// Must stay above Sandpit and Money, which read it directly while the static fields are
    /// initialised from top to bottom.
    /// </summary>
    public static readonly WorldArt Art = new("tanks");

    /// <summary>The IDs of the two events, with which the names of their save files also begin.</summary>
    const string ID = "tanks", NightID = "nighttanks";

    public static readonly Asset<AttributedSong> Song = new(() => Songs.Of(Art));

    /// <summary>
    /// The picture's colours are multiplied by these. White leaves them as they are; Moonlight
    /// keeps the blue but lowers red to about 80 and green to about 78 percent.
    /// </summary>
    const uint Daylight = 0xFFFFFF, Moonlight = 0xCBC6FF;

    static readonly Asset<MultiTemplatesDefinition> Sandpit = SceneryTemplates.SingleLandscape(Art, Scenery, dust: 0xFFE9A8),
        Camp = SceneryTemplates.SingleLandscape(NightTanks.Art, NightScenery, dust: 0xB9C6FF);

    static readonly Asset<CurrencySkin> Money = Currencies.Money(Art, text: 0xFFE9A8, onCream: 0xB4662B, huge: "coins-few");

    static SceneObject Scenery() => new LandscapeLayers(Art)
    {
        Ground = Ui.Decoration("Ground", Rect.Fill(), Art["ground"]).Object,
        AboveUnits =
        [
            new("Top", Ui.ReferenceScreen(Anchor.Top))
            {
                Standing("bunting", 268, 237, 0.86f), Standing("bunting", 360, 237, 0.86f), Standing("bunting", 452, 237, 0.86f),
                Standing("tent", 58, 276, 0.58f), Standing("blocks", 663, 275, 0.52f), Standing("cans", 651, 469, 0.52f), Target(62, 518, 0.75f),
            },
            new("Bottom", Ui.ReferenceScreen(Anchor.Bottom))
            {
                Target(653, 799, 0.74f), Standing("blocks", 65, 849, 0.58f), Standing("bucket", 63, 1014, 0.68f), Standing("cans", 250, 1014, 0.47f),
                Target(469, 1017, 0.67f), Standing("tent", 663, 1012, 0.63f),
            },
        ],
    }.Build();

    /// <summary>
    /// AtNight takes pictures drawn for the night, and Standing and Target take those of the day
    /// with Moonlight over them. That is why NightLook also lists Art.Set among its pictures.
    /// </summary>
    static SceneObject NightScenery() => new LandscapeLayers(NightTanks.Art)
    {
        Ground = Ui.Decoration("Ground", Rect.Fill(), NightTanks.Art["ground"]).Object,
        BehindIsland = [new("Sky", Ui.ReferenceScreen(Anchor.Top)) { AtNight("moon", 146, 124, 0.74f) }],
        BehindBoard =
        [
            new("Top", Ui.ReferenceScreen(Anchor.Top)) { Ui.Decoration("FinishLine", Rect.FromTopLeft(622, 560, 68, 28), NightTanks.Art["finish-line"]) },
        ],
        AboveUnits =
        [
            new("Top", Ui.ReferenceScreen(Anchor.Top))
            {
                AtNight("lights", 262, 240, 0.92f), AtNight("lights", 360, 240, 0.92f), AtNight("lights", 458, 240, 0.92f),
                SceneryTemplates.Mirrored(AtNight("tent", 58, 296, 0.66f)), Standing("blocks", 661, 284, 0.56f, Moonlight),
                Target(62, 474, 0.75f, Moonlight), AtNight("lantern", 655, 440, 0.64f),
            },
            new("Bottom", Ui.ReferenceScreen(Anchor.Bottom))
            {
                AtNight("lantern", 64, 690, 0.64f), Target(653, 760, 0.74f, Moonlight), Standing("cans", 62, 852, 0.52f, Moonlight),
                AtNight("pail", 655, 892, 0.66f), SceneryTemplates.Breathing(0.03f, 2.1f, AtNight("lantern", 122, 1024, 0.54f)),
                AtNight("bear", 64, 1026, 0.68f), SceneryTemplates.Breathing(0.03f, 0.9f, AtNight("fire", 360, 1016, 0.72f)),
                AtNight("tent", 656, 1010, 0.68f),
            },
        ],
    }.Build();

    static Image AtNight(string name, float x, float y, float scale) => SceneryTemplates.Standing(NightTanks.Art, name, x, y, scale);

    static Image Standing(string name, float x, float y, float scale, uint light = Daylight)
    {
        var thing = SceneryTemplates.Standing(Art, name, x, y, scale);
        thing.Color = Color.FromRgb(light);
        return thing;
    }

    /// <summary>Returns a target that lights up when a tank with the turret <see cref="TankTowers.Crown"/> fires.</summary>
    static SceneObject Target(float x, float y, float scale, uint color = Daylight)
    {
        // The glow is centred this far above y, multiplied by the scale. For the target at (62,
        // 518) with scale 0.75 the centre is 30 higher, at y 488, and the glow, 242 wide and high,
        // starts at (-59, 367).
        const float height = 40;
        var target = Standing("target", x, y, scale, color);
        var glow = Ui.Decoration("Glow", Rect.FromTopLeft(x - 121, y - height * scale - 121, 242, 242), Art["effects/glow"]);
        Action<float> light = glow.SetAlpha, size = glow.Object.SetScale;
        // Dark holds the glow at zero opacity, so nothing shows before the first shot. Flash also
        // leads to itself on the trigger, so a shot during a flash starts it afresh instead of
        // being left until the glow has faded.
        var animator = new Animator(ExplosionGlow.Trigger).With(
            new State("Dark", new Clip(0.1f).Hold(light, 0)).On(ExplosionGlow.Trigger, "Flash"),
            new State("Flash", new Clip(0.9f).Move(size, 0.2f, 1.7f, ease: Eases.OutQuad).Hold(light, 1).Move(light, 1, 0, 0.35f))
                .On(ExplosionGlow.Trigger, "Flash").After("Dark"));
        // The glow comes before the target so that it is drawn behind it.
        return new("Target", Rect.Fill()) { glow, target, animator, new ExplosionGlow { Animator = animator } };
    }

    /// <summary>
    /// The two templates differ only in the type of controller, which has to match the event's
    /// units; everything visible comes from InSlot.
    /// </summary>
    static readonly Template<SlotUnitController>
        TankInSlot = new(() => InSlot((parts, figure, gauge) => new TankSlotUnitController
        {
            Parts = parts,
            TemplateParent = figure,
            Gauge = gauge,
            EarningFillColor = LapColor,
        })),
        NightTankInSlot = new(() => InSlot((parts, figure, gauge) => new Zorod2SlotUnitController
        {
            Parts = parts,
            TemplateParent = figure,
            Gauge = gauge,
            EarningFillColor = LapColor,
        }));

    static Color LapColor => Color.FromRgb(0xFFE36B);

    /// <summary>
    /// Returns a tank for a slot. It shakes as if it drove over rough ground. The progress bar of the current lap is drawn behind the
    /// number of the tank's level.
    /// </summary>
    static T InSlot<T>(Func<UnitParts, SceneObject, EarningGauge, T> controller) where T : AFiringSlotUnitController
    {
        // Shrinks a length of 240 to 146, a factor of about 0.61.
        const float scale = 146 / 240f;
        var track = Bar("Track", Colors.Ink);
        var fill = Bar("Lap", Color.White);
        (fill.Kind, fill.From) = (ImageKind.Filled, Side.Left);
        // The gauge takes a glow image as well as a fill. Here the glow has no size and no
        // picture, so only the bar shows the progress.
        var laps = new SceneObject("Laps", Rect.Fill()) { track, fill, Ui.Decoration("Glow", Rect.Centre(0, 0), Sprite.Empty).Assign(out var glow) };
        // Filled in by the callback below and read after BuildFigure returns. This relies on
        // BuildFigure calling the callback before it returns; otherwise the bumps would get null
        // as their target.
        SceneObject tank = null!;
        var unit = ItemTemplates.BuildFigure((parts, figure, payout) =>
        {
            tank = figure;
            return controller(parts, figure, new(fill, glow, payout));
        }, laps, scale, payout: 62);
        // The bumps move the figure alone, not the whole unit. Their curve has a full bump at 0.2
        // and a weaker one of 0.6 at 0.7, and it starts and ends at 0, so that repeating it makes
        // no jump.
        unit.Object.Add(new FakeTerrainBumpsAnimator
        {
            Root = unit.Object,
            TargetTransform = tank,
            TerrainBumpsCurve = new(new(0, 0), new(0.2f, 1), new(0.45f, 0), new(0.7f, 0.6f), new(0.9f, 0), new(1.2f, 0)),
            SpeedSource = TankHulls.Speed,
            SpeedMultiplier = 1 / 600f,
            AmplitudeMultiplier = 3,
        });
        return unit;

        static Image Bar(string name, Color color)
        {
            // Track and lap share this rectangle, so the growing lap covers the track exactly. The
            // lap starts out white; its colour reaches the controller as EarningFillColor.
            var bar = Ui.Decoration(name, Rect.Centre(126, 11, 0, -62), Sprites.WhiteFill);
            bar.Color = color;
            return bar;
        }
    }

    static readonly Asset<GameModeDefinition> Mode = new(() => GameModes.EventWith(Economies.Short));

    public static readonly Asset<TanksGameModeSkin> Look = new(() => Skins.OfWorldWithoutRoad(Art, button: 0x8FBF3B, Song, new TanksGameModeSkin
    {
        EventGameModePrefix = ID,
        MultiTemplatesDefinition = Sandpit,
        Pictures = [ToyTanks.Art.Set],
        PrimaryCurrencySkin = Money,
        TermOverrides = ModeTerms.Of("tanks"),
        UnitSkins = ToyTanks.All,
        UnitTemplate = TankInSlot,
        UnitBuildAnimation = TankBuilding.Steps,
    }));

    public static readonly Asset<EventDefinition> Event = new(() => new() { EventID = ID, Order = 7, GameModeDefinition = Mode, Skin = Look });

    public static readonly Asset<Zorod2GameModeSkin> NightLook = new(() =>
    {
        // The skin is kept in a variable because the relative sizes are set up on the finished
        // object, after the initializer has given it its UnitSkins. NightTanks.Corks is only the
        // default view: each skin in NightTanks.All names its own template, such as Water or
        // Confetti.
        var skin = Skins.OfWorldWithoutRoad(NightTanks.Art, button: 0x6455C0, Song, new Zorod2GameModeSkin
        {
            EventGameModePrefix = NightID,
            MultiTemplatesDefinition = Camp,
            Pictures = [Art.Set],
            PrimaryCurrencySkin = Money,
            TermOverrides = ModeTerms.Of("tanks"),
            UnitSkins = NightTanks.All,
            DefaultUnitViewTemplate = NightTanks.Corks,
            BuildAnimViewTemplate = NightTanks.New,
            UnitTemplate = NightTankInSlot,
            UnitBuildAnimation = Arrival.Build,
        });
        skin.AutoSetUpRelativeSizes(0.03f);
        return skin;
    });

    /// <summary>
    /// Made by the same call as Mode but as a separate asset, so the two events do not share one
    /// definition object.
    /// </summary>
    static readonly Asset<GameModeDefinition> NightMode = new(() => GameModes.EventWith(Economies.Short));

    public static readonly Asset<EventDefinition> NightEvent =
        new(() => new() { EventID = NightID, Order = 12, GameModeDefinition = NightMode, Skin = NightLook });
}
