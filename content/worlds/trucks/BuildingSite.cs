/*
 * Assembles the trucks event from its art, song, landscape, currency and vehicles. Event takes its
 * look from Look, which brings together Site, Money, Runner and the sorted trucks of
 * TruckLevels.All. The initialisers of Site and Money pass Art itself, so Art must stay declared
 * above them. TruckParts also reads Art, to find the pictures of the trucks.
 */
namespace Content;

/// <summary>The building site event: trucks drive over a road through the sand.</summary>
public static class BuildingSite
{
    public static readonly WorldArt Art = new("trucks");

    /// <summary>The ID of the event, with which the names of its save files also begin.</summary>
    const string ID = "trucks";

    public static readonly Asset<AttributedSong> Song = new(() => Songs.Of(Art));

    static readonly Asset<MultiTemplatesDefinition> Site = SceneryTemplates.SingleLandscape(Art, Scenery, dust: 0xFFE3A8);
    static readonly Asset<CurrencySkin> Money = Currencies.Money(Art, text: 0xFFF3B8, onCream: 0x5E6AA8, huge: "coins-few");

    /// <summary>
    /// Top and bottom objects hang from separate anchors. The cones at x 46 and 674 are equally far
    /// from x 360.
    /// </summary>
    static SceneObject Scenery() => new LandscapeLayers(Art)
    {
        Ground = Ui.Decoration("Ground", Rect.Fill(), Art["ground"]).Object,
        BehindRoad = [new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { SceneryTemplates.Rocking(1.5f, 2.4f, Standing("digger", 629, 1132, 0.8f)) }],
        AboveUnits =
        [
            new("Top", Ui.ReferenceScreen(Anchor.Top)) { Standing("cone", 46, 222, 0.5f), Standing("cone", 674, 222, 0.5f) },
            new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { Standing("tower-crane", 42, 1036, 0.6f), Standing("planks", 676, 1036, 0.5f) },
        ],
    }.Build();

    static Image Standing(string name, float x, float y, float scale) => SceneryTemplates.Standing(Art, name, x, y, scale);

    static readonly Template<UnitOnTrack> Runner = new(() =>
    {
        // Trucks seen from above point down, so a positive offset puts the marks and dust at the
        // rear.
        const float tail = 34;
        var image = Ui.Picture("Picture", Rect.Centre(RoadTemplates.RunnerSize, RoadTemplates.RunnerSize), Sprite.Empty);
        var marks = new Trail { Sprite = Sprites.SkidMark, Width = 34, Seconds = 0.9f, Colors = new([(0, Color.White)], [(0, 1), (1, 0)]) };
        // At 5 puffs a second, each living 0.4 to 0.7 seconds, about 2 to 3.5 puffs exist at a
        // time.
        var dust = new Particles
        {
            Sprite = Sprites.Puff,
            StartColor = Colors.Dust.Faded(0.5f),
            Rate = 5,
            Size = (10, 18),
            Speed = (5, 25),
            Gravity = 0,
            Life = (0.4f, 0.7f),
        };
        dust.Play();
        var runner = RoadTemplates.BuildRunner(image.Object, out var shadow, out var trail, out var smoke);
        runner.Add(new SceneObject("Behind", Rect.Centre(30, 0, 0, tail)) { marks, dust }.Assign(out var behind));
        // Behind is added after the parts from BuildRunner. Index 0 makes it the first child, so
        // that marks and dust are drawn beneath the truck.
        behind.Index = 0;
        return runner.Add(new TruckUnitOnTrack
        {
            Image = image,
            Shadow = shadow,
            TurboTrail = trail,
            StartBoostParticles = smoke,
            SkidMarkTrail = marks,
        });
    });

    /// <summary>
    /// The list of trucks is read when this lambda runs, and covers the TruckLevels assets of all
    /// bodies.
    /// </summary>
    public static readonly Asset<TrucksGameModeSkin> Look = new(() => Skins.OfWorld(Art, button: 0xFF9A1F, Song, new TrucksGameModeSkin
    {
        EventGameModePrefix = ID,
        MultiTemplatesDefinition = Site,
        PrimaryCurrencySkin = Money,
        TermOverrides = ModeTerms.Of("trucks"),
        UnitSkins = TruckLevels.All,
        UnitOnTrackTemplate = Runner,
        UnitBuildAnimation = CarBuilding.Steps,
    }));

    public static readonly Asset<EventDefinition> Event = new(() => new() { EventID = ID, Order = 2, GameModeDefinition = GameModes.Event, Skin = Look });
}
