/*
 * Defines the air show: its scenery, its flying units, its look and its event. Scenery stacks the
 * layers from back to front and splits each ring of smoke into a half behind the board and a half
 * above the units, so that planes pass through it. A RunnerGate on each ring starts its widening
 * animation. The moving clouds and land come from AirStrips, which in turn takes its pictures from
 * Art here.
 */
namespace Content;

/// <summary>The air show event: toy planes fly above the clouds, through rings of smoke.</summary>
public static class AirShow
{
    public static readonly WorldArt Art = new("planes");

    /// <summary>The ID of the event, with which the names of its save files also begin.</summary>
    const string ID = "planes";

    public static readonly Asset<AttributedSong> Song = new(() => Songs.Of(Art));

    static readonly Asset<MultiTemplatesDefinition> Sky = SceneryTemplates.SingleLandscape(Art, Scenery, dust: 0xFFFFFF);
    static readonly Asset<CurrencySkin> Money = Currencies.Money(Art, text: 0xFFF0A0, onCream: 0x1F62D6, huge: "coins-few");

    /// <summary>
    /// Creates the rings first, because their halves go into two different layers of the landscape
    /// built below.
    /// </summary>
    static SceneObject Scenery()
    {
        // X and Y are the centre of a ring, measured on a screen 720 wide, so 64 and 656 mirror
        // each other, as do 200 and 520. The last two rings are turned by 90 degrees; the others
        // keep the default angle of 0.
        Ring[] rings =
        [
            new(Anchor.Top, 64, 420), new(Anchor.Top, 656, 420), new(Anchor.Bottom, 64, 800), new(Anchor.Bottom, 656, 840),
            new(Anchor.Bottom, 200, 998, 90), new(Anchor.Bottom, 520, 998, 90),
        ];
        // Back goes into BehindBoard and front into AboveUnits. If both were in one layer, the
        // planes would pass in front of or behind the whole ring.
        SceneObject back = new("Rings", Rect.Fill()), front = new("Rings", Rect.Fill());
        foreach (var ring in rings) Add(ring, back, front);
        return new LandscapeLayers(Art)
        {
            Ground = SceneryTemplates.Ground(Art),
            BehindIsland =
            [
                AirStrips.Clouds(),
                AirStrips.Land(),
                new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { SceneryTemplates.Floating(6, 4, Standing("blimp", 634, 1134, 0.66f)) },
            ],
            BehindRoad =
            [
                new("Top", Ui.ReferenceScreen(Anchor.Top)) { Cloud("cloud-top", -8, 166), Cloud("cloud-side", 0, 270), Mirrored("cloud-side", 720, 330) },
                new("Middle", Ui.ReferenceScreen(Anchor.Centre)) { Cloud("cloud-side", 0, 520), Mirrored("cloud-side", 720, 580) },
                new("Bottom", Ui.ReferenceScreen(Anchor.Bottom))
                {
                    Cloud("cloud-side", 0, 760), Mirrored("cloud-side", 720, 820), Cloud("cloud-bottom", -8, 980),
                },
            ],
            BehindBoard = [back],
            AboveUnits =
            [
                front,
                new("Top", Ui.ReferenceScreen(Anchor.Top)) { Standing("pylon", 44, 226, 0.5f), Standing("pylon", 676, 226, 0.5f) },
                new("Bottom", Ui.ReferenceScreen(Anchor.Bottom))
                {
                    Standing("control-tower", 40, 1038, 0.52f), SceneryTemplates.Rocking(4, 2, Standing("windsock", 668, 1036, 0.56f)),
                },
            ],
        }.Build();
    }

    static Image Standing(string name, float x, float y, float scale) => SceneryTemplates.Standing(Art, name, x, y, scale);

    /// <param name="x">The left edge of the cloud; <paramref name="y"/> is its top.</param>
    static SceneObject Cloud(string name, float x, float y) =>
        Ui.Decoration(name, Rect.FromTopLeft(x, y, Art[name].Size.X, Art[name].Size.Y), Art[name]).Object;

    /// <param name="x">The right edge of the mirrored cloud; <paramref name="y"/> is its top.</param>
    static SceneObject Mirrored(string name, float x, float y)
    {
        // Cloud expects a left edge, so the width is subtracted first: for a right edge of 720 and
        // a picture 200 wide, the left edge is 520. The negative horizontal scale then flips the
        // picture.
        var cloud = Cloud(name, x - Art[name].Size.X, y);
        cloud.LocalScale = new(-1, 1, 1);
        return cloud;
    }

    /// <param name="Side"><see cref="Anchor.Top"/> or <see cref="Anchor.Bottom"/>. The ring has the same distance from this edge on screens
    /// of any height.</param>
    readonly record struct Ring(System.Numerics.Vector2 Side, float X, float Y, float Angle = 0);

    /// <summary>Adds a ring of smoke. Planes fly between its two halves, which makes the ring widen for a moment.</summary>
    static void Add(Ring ring, SceneObject behind, SceneObject before)
    {
        const float scale = 0.8f, seconds = 0.25f;
        SceneObject back = Half("ring-back", behind), front = Half("ring-front", before);
        // Sets both halves to one size, so that the ring widens as a whole although its halves
        // have different parents.
        Action<float> size = fraction =>
        {
            back.SetScale(fraction);
            front.SetScale(fraction);
        };
        // Calm holds the size at 1 until the trigger arrives. Passed then grows the ring to 1.04
        // in the first 0.125 seconds, shrinks it back in the next 0.125, and returns to Calm. It
        // ends at the size that Calm holds, so there is no jump.
        var animator = new Animator(RunnerGate.Trigger).With(
            new State("Calm", new Clip(0.1f).Hold(size, 1)).On(RunnerGate.Trigger, "Passed"),
            new State("Passed", new Clip(seconds).Move(size, 1, 1.04f, 0, seconds / 2).Move(size, 1.04f, 1, seconds / 2)).After("Calm"));
        // The animator and the gate sit on the front half, but the animator also moves the back
        // half through the captured size action. One gate for each ring is therefore enough.
        front.Add(animator);
        front.Add(new RunnerGate { Animator = animator });

        // Creates one half in the given layer. Both calls use the same rectangle and angle, which
        // makes the two pictures line up as one ring.
        SceneObject Half(string name, SceneObject layer)
        {
            // Turns the centre into a top left corner by subtracting half of the scaled size. A
            // ring at (64, 420) is 80 by 48, so it reaches from 24 to 104 across and from 396 to
            // 444 down.
            var rect = Rect.FromTopLeft(ring.X - 50 * scale, ring.Y - 30 * scale, 100 * scale, 60 * scale);
            var half = Ui.Decoration(name, rect, Art[name]).Object.SetAngle(ring.Angle);
            // Each half gets its own parent anchored to the ring's side, because the layers fill
            // the screen and contain rings for both edges.
            layer.Add(new SceneObject("Side", Ui.ReferenceScreen(ring.Side)) { half });
            return half;
        }
    }

    static readonly Template<UnitOnTrack> Runner = new(() =>
    {
        const float sway = 3, rise = 2;
        // The picture starts with an empty sprite and is handed to CarUnitOnTrack below, so one
        // template can serve all the planes.
        var image = Ui.Picture("Picture", Rect.Centre(RoadTemplates.RunnerSize, RoadTemplates.RunnerSize), Sprite.Empty);
        var plane = image.Object;
        // The plane tilts by 3 degrees and bobs by 2 in a loop of 1.6 seconds. It rests at the
        // centre of Body, so the swing needs no resting height added, and it leaves the position
        // of Body itself alone.
        plane.Add(Motion.Play(new Clip(1.6f, loop: true).Swing(angle => plane.SetAngle(angle), sway).Swing(plane.SetY, rise)));
        // Passes in a shadow picture of its own, 92 by 92, and gets back the shadow, trail and
        // smoke that the unit component needs.
        var runner = RoadTemplates.BuildRunner(new("Body", Rect.Centre(0, 0)) { plane }, out var shadow, out var trail, out var smoke,
            Ui.Decoration("Shadow", Rect.Centre(92, 92), Art["runner-shadow"]).Object);
        return runner.Add(new CarUnitOnTrack { Image = image, Shadow = shadow, ShadowFall = 16, TurboTrail = trail, StartBoostParticles = smoke });
    });

    /// <summary>
    /// Joins the parts defined above with the planes from ToyPlanes and the building steps from
    /// PlaneBuilding. The prefix is the constant ID, which Event uses too, so the event and the
    /// names of its save files stay in agreement.
    /// </summary>
    public static readonly Asset<PlaneGameModeSkin> Look = new(() => Skins.OfWorld(Art, button: 0x479DF8, Song, new PlaneGameModeSkin
    {
        EventGameModePrefix = ID,
        MultiTemplatesDefinition = Sky,
        PrimaryCurrencySkin = Money,
        TermOverrides = ModeTerms.Of("planes", namesTrack: true),
        UnitSkins = ToyPlanes.All,
        UnitOnTrackTemplate = Runner,
        UnitBuildAnimation = PlaneBuilding.Steps,
        ScaleOnBuyControl = 0.84f,
    }));

    public static readonly Asset<EventDefinition> Event = new(() => new() { EventID = ID, Order = 4, GameModeDefinition = GameModes.Event, Skin = Look });
}
