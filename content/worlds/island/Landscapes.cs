namespace Content;

/// <summary>The landscapes of the main game, which the player reaches with better and better cars.</summary>
public static class Landscapes
{
    public static readonly Asset<MultiTemplatesDefinition> All = new(() => new()
    {
        AvailablePresets =
        [
            .. Landscape.All.Select(static land => SceneryTemplates.Preset(land.Art, land.Scenery, land.Dust, land.Light, arrival: land.Arrival)),
        ],
        WorldMapWindowDefinition = WorldMapWindow.Definition,
        WorldMapPictures = WorldMapWindow.Art.Set,
        DefaultConfig = [.. Landscape.All.Select(static land => new MultiTemplateLevelEntry(land.FirstCar, land.Art.World))],
    });

    /// <summary>Defines a town for each landscape. Only the first town is unlocked from the start.</summary>
    public static readonly Asset<TownWorldDefinition> Towns = new(() => new()
    {
        Towns = [.. All.Value.AvailablePresets.Select(static (land, id) => new TownDefinition { ID = id, PreunlockedLocks = [id == 0] })],
    });

    public static SceneObject Home() => new LandscapeLayers(WorldArt.Home)
    {
        Ground = Ground(WorldArt.Home),
        BehindIsland = [Sky.BuildReflections(), Lit(Waves.Upper()), Lit(Waves.Lower())],
        BehindRoad = [Bushes(WorldArt.Home), Shore(WorldArt.Home, static ship => SceneryTemplates.Rocking(3, 4.2f, ship))],
        AboveUnits = [Palms(WorldArt.Home, Swaying)],
        Light = Sky.Land,
    }.Build();

    /// <summary>
    /// Returns the scenery of the landscape with this art. Only the first landscape is built by <see cref="Home"/> instead.
    /// </summary>
    /// <param name="moveBoat">Animates the boat, or the picture that the landscape shows instead of one. <see cref="Still"/> for no
    /// animation.</param>
    /// <param name="drift">The range of directions in which the particles in the air fly, in degrees counterclockwise from the
    /// right.</param>
    /// <param name="speed">The range of speeds of the particles in the air, in units of the 720 × 1280 layout per second.</param>
    /// <param name="isAlwaysNight">Whether the landscape has neither a horizon nor a sun, and keeps its colours all day.</param>
    public static SceneObject Abroad(
        WorldArt art, Func<Image, Image> moveBoat, (float, float) drift, (float, float) speed, bool isAlwaysNight = false)
    {
        var air = Air(art["particle"], drift, speed, isAlwaysNight);
        var edge = new SceneObject("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { SceneryTemplates.Standing(art, "edge", 360, 1048) };
        return new LandscapeLayers(art)
        {
            Ground = isAlwaysNight ? Ui.Decoration("Ground", Rect.Fill(), art["ground"]).Object : Ground(art),
            BehindIsland = isAlwaysNight ? [air] : [Sky.Build(), Lit(Horizon(art["horizon"])), air],
            BehindRoad = [edge, Bushes(art), Shore(art, moveBoat)],
            AboveUnits = [Palms(art, Still)],
            Light = isAlwaysNight ? null : Sky.Land.Value,
        }.Build();
    }

    /// <summary>
    /// Returns the horizon. Its picture is as wide as the 720 × 1280 layout; on wider screens, mirrored copies continue it on both sides.
    /// </summary>
    static SceneObject Horizon(Sprite sprite)
    {
        var horizon = new SceneObject("Horizon", Ui.ReferenceScreen(Anchor.Top));
        foreach (int side in (int[])[-1, 0, 1])
        {
            var part = Ui.Decoration("Picture", Rect.FromTopLeft(side * sprite.Size.X, 0, sprite.Size.X, sprite.Size.Y), sprite);
            if (side != 0) part.Object.LocalScale = new(-1, 1, 1);
            horizon.Add(part);
        }
        return horizon;
    }

    static SceneObject Ground(WorldArt art) => Lit(Ui.Decoration("Ground", Rect.Fill(), art["ground"]).Object);

    static SceneObject Lit(SceneObject part) => SceneryTemplates.Lit(part, Sky.Ground);

    static SceneObject Bushes(WorldArt art) => new("Top", Ui.ReferenceScreen(Anchor.Top))
    {
        Ui.Decoration("Bush", Rect.FromTopLeft(30.7f, 201.4f, 29.4f, 19.8f), art["bush"]),
        Ui.Decoration("Bush", Rect.FromTopLeft(660.7f, 201.4f, 29.4f, 19.8f), art["bush"]),
    };

    /// <summary>
    /// Returns the boat and a gull that flies past. Some landscapes have other pictures instead, such as a camel or a satellite.
    /// </summary>
    static SceneObject Shore(WorldArt art, Func<Image, Image> moveBoat) => new("Bottom", Ui.ReferenceScreen(Anchor.Bottom))
    {
        moveBoat(Ui.Decoration("Boat", Rect.FromTopLeft(561.4f, 1072.6f, 55.8f, 48.4f), art["boat"])),
        SceneryTemplates.Passing(20, 31, 47, Ui.Decoration("Gull", Rect.FromTopLeft(0, 1090, 50, 22), art["gull"])),
    };

    static SceneObject Palms(WorldArt art, Func<Image, Image> movePalm) => new("Bottom", Ui.ReferenceScreen(Anchor.Bottom))
    {
        movePalm(Ui.Decoration("Palm", Rect.FromTopLeft(662.4f, 974.6f, 45.9f, 65), art["palm"])),
        movePalm(Ui.Decoration("Palm", Rect.FromTopLeft(28.4f, 974.6f, 45.9f, 65), art["palm"])),
    };

    public static Image Still(Image thing) => thing;

    /// <summary>Makes a palm sway in the wind, whose strength is chosen at random.</summary>
    static Image Swaying(Image palm)
    {
        var sceneObject = palm.Object;
        sceneObject.Rect = sceneObject.Rect.WithPivot(palm.Sprite!.Pivot / palm.Sprite.Size);
        sceneObject.Add(new AnimationBasic
        {
            Animations = [Wind(1.5f, 5.2f), Wind(2.5f, 3.8f)],
            AutoPlay = AnimationBasic.AutoPlayIndex.Random,
            StartTimeMode = AnimationBasic.StartTime.Random,
        });
        return palm;

        Clip Wind(float degrees, float seconds) => new Clip(seconds, loop: true).Swing(angle => sceneObject.LocalAngles = new(0, 0, angle), degrees);
    }

    public static Image Rocking(Image local) => SceneryTemplates.Rocking(3, 2.4f, local);

    public static Image Floating(Image local) => SceneryTemplates.Floating(4, 2, local);

    /// <summary>Returns a few particles, such as snowflakes, that drift through the air of a landscape.</summary>
    static SceneObject Air(Sprite particle, (float, float) direction, (float, float) speed, bool isAlwaysNight)
    {
        var particles = new Particles
        {
            Sprite = particle,
            Rate = 1.2f,
            Life = (8, 12),
            Size = (10, 20),
            SizeOverLife = new(new(0, 0), new(0.1f, 1), new(0.9f, 1), new(1, 0)),
            Direction = direction,
            Speed = speed,
            Spin = (-40, 40),
            Gravity = 0,
        };
        var air = new SceneObject("Air", Rect.Fill()) { particles, new ViewParticleSystemBehavior { Particles = particles } };
        if (!isAlwaysNight) air.Add(new DayNightParticleColorReceiver { Preset = Sky.Ground, TargetParticleSystem = particles });
        return air;
    }
}
