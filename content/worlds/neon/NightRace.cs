namespace Content;

/// <summary>The night race event: the first 30 cars of the main game drive through a city of lights.</summary>
public static class NightRace
{
    public static readonly WorldArt Art = new("neon");

    /// <summary>The ID of the event, with which the names of its save files also begin.</summary>
    const string ID = "neon";

    public static readonly Asset<AttributedSong> Song = new(() => Songs.Of(Art));

    static readonly Asset<MultiTemplatesDefinition> City = SceneryTemplates.SingleLandscape(Art, Scenery, dust: 0xE3D6FF);
    static readonly Asset<CurrencySkin> Money = Currencies.Money(Art, text: 0x8FF6FF, onCream: 0xA02CC0, huge: "coins-few");

    static SceneObject Scenery() => new LandscapeLayers(Art)
    {
        Ground = Ui.Decoration("Ground", Rect.Fill(), Art["ground"]).Object,
        BehindRoad = [new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { Flickering(4.7f, Standing("billboard", 632, 1136, 0.72f)) }],
        AboveUnits =
        [
            new("Top", Ui.ReferenceScreen(Anchor.Top)) { Standing("street-lamp", 40, 226, 0.5f), Standing("street-lamp", 670, 226, 0.5f) },
            new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { Standing("neon-palm", 39, 1036, 0.56f), Standing("neon-palm", 673, 1036, 0.56f) },
        ],
    }.Build();

    static Image Standing(string name, float x, float y, float scale) => SceneryTemplates.Standing(Art, name, x, y, scale);

    /// <summary>Makes a neon sign dim briefly, twice in a row. This repeats every <paramref name="seconds"/> seconds.</summary>
    static Image Flickering(float seconds, Image sign)
    {
        const float dim = 0.6f, moment = 0.08f;
        Action<float> light = sign.SetAlpha;
        sign.Object.Add(Motion.Play(new Clip(seconds, loop: true).Hold(light, 1)
            .Move(light, dim, dim, 1, 1 + moment).Move(light, 1, 1, 1 + moment, 1 + 2 * moment)
            .Move(light, dim, dim, 1 + 2 * moment, 1 + 3 * moment).Move(light, 1, 1, 1 + 3 * moment, seconds)));
        return sign;
    }

    static readonly Asset<GameModeDefinition> Mode = new(() => GameModes.EventWith(Economies.Long));

    public static readonly Asset<NeonGameModeSkin> Look = new(() => Skins.OfWorld(Art, button: 0x9A4DF5, Song, new NeonGameModeSkin
    {
        EventGameModePrefix = ID,
        MultiTemplatesDefinition = City,
        PrimaryCurrencySkin = Money,
        UnitSkins = NeonCars.All,
        UnitBuildAnimation = CarBuilding.Steps,
    }));

    public static readonly Asset<EventDefinition> Event = new(() => new() { EventID = ID, Order = 9, GameModeDefinition = Mode, Skin = Look });
}
