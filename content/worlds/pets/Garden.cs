namespace Content;

/// <summary>What all pet events share: a garden with a blanket on the lawn, and pillows for the animals.</summary>
public static class Garden
{
    /// <summary>
    /// The scale of the canvas on which an animal is drawn, and the height of the ground relative to the centre of the slot.
    /// </summary>
    public const float Scale = 0.6f, Ground = -38;

    const uint Button = 0xFF6FA8;

    public static readonly WorldArt Art = new("pets");

    public static readonly Asset<AttributedSong> Song = new(() => Songs.Of(Art));
    public static readonly Asset<CurrencySkin> Money = Currencies.Money(Art, text: 0xFFD3E6, onCream: 0xC42A6E);

    public static Sprite Eyes(string name) => Art["eyes/" + name];

    public static UnitMaterial Cloth(uint color) => new(Color.FromRgb(color), Shininess: 0.3f, Glossiness: 0.5f, MidtoneBoost: 0.2f);

    /// <param name="kind">The beginning of the keys of the texts that name this kind of animal, such as "pets" in "pets.units".</param>
    public static T Complete<T>(T skin, string kind = "pets", bool hasRoad = false) where T : AGameModeSkin
    {
        skin.TermOverrides[ModeTerms.NewUnit] = kind + ".new";
        skin.TermOverrides[ModeTerms.Units] = kind + ".units";
        skin.TermOverrides[ModeTerms.UnitsEarned] = kind + ".earned";
        skin.TermOverrides[ModeTerms.SellUnit] = "pets.sell";
        skin.TermOverrides[ModeTerms.Sell] = "pets.sell.yes";
        return hasRoad ? Skins.OfWorld(Art, Button, Song, skin) : Skins.OfWorldWithoutRoad(Art, Button, Song, skin);
    }

    /// <param name="pillow">The colour of the pillows in the slots while no animals sit on them.</param>
    public static Asset<MultiTemplatesDefinition> WithBlanket(string blanket, uint pillow) => SceneryTemplates.SingleLandscape(
        Art, () => Scenery(blanket), dust: 0xE9FFD0, slot: new Template<SlotView>(() =>
        {
            var slot = BoardTemplates.SlotView(Art, light: null).Build();
            slot.Object.Add(Pillow(Cloth(pillow)));
            return slot;
        }));

    /// <summary>Returns the scenery of an event without a road: the board is surrounded by lawn.</summary>
    public static SceneObject Scenery(string blanket) => new LandscapeLayers(Art)
    {
        Ground = SceneryTemplates.Ground(Art),
        BehindRoad = [new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { Standing("basket", 632, 1136, 0.74f) }],
        Road = "lawn",
        BehindBoard =
        [
            new("Top", Ui.ReferenceScreen(Anchor.Top)) { Paw(652, 452, 180), Paw(674, 478, 180), Paw(652, 504, 176), Paw(674, 530, 176) },
            new("Bottom", Ui.ReferenceScreen(Anchor.Bottom))
            {
                Paw(50, 722, 4), Paw(72, 748, 4), Paw(50, 774, 0),
                Paw(300, 992, 88), Paw(326, 1012, 88), Paw(352, 992, 90), Paw(378, 1012, 90), Paw(404, 992, 92),
            },
        ],
        Blanket = blanket,
        AboveUnits =
        [
            new("Top", Ui.ReferenceScreen(Anchor.Top))
            {
                Garland(),
                Standing("daisies", 62, 318, 0.8f),
                Standing("ball", 664, 352, 0.9f),
                Standing("daisies", 656, 416, 0.8f),
                Swaying(4, Standing("balloons", 62, 496, 0.96f)),
                Swaying(3, Standing("flowers-blue", 660, 590, 0.84f)),
                Standing("yarn", 54, 624, 0.9f),
            },
            new("Bottom", Ui.ReferenceScreen(Anchor.Bottom))
            {
                Standing("daisies", 50, 690, 0.7f),
                Swaying(4, Standing("balloons", 660, 800, 0.96f)),
                Swaying(3, Standing("flowers-pink", 62, 842, 0.84f)),
                Standing("bowl", 662, 902, 0.86f),
                Standing("daisies", 178, 1004, 0.8f),
                Standing("daisies", 520, 996, 0.7f),
                Swaying(3, Standing("flowers-blue", 42, 1030, 0.74f)),
                Swaying(3, Standing("flowers-pink", 678, 1030, 0.74f)),
            },
        ],
    }.Build();

    public static Image Standing(string name, float x, float y, float scale) => SceneryTemplates.Standing(Art, name, x, y, scale);

    public static Image Swaying(float degrees, Image thing) => SceneryTemplates.Rocking(degrees, 3 + degrees / 4, thing);

    static Image Garland()
    {
        var garland = Standing("garland", 360, 199, 1);
        float rest = garland.Object.AnchoredPosition.Y;
        garland.Object.Add(Motion.Play(new Clip(3, loop: true).Swing(offset => garland.Object.SetY(rest + offset), 2)));
        return garland;
    }

    /// <param name="angle">The direction in which the paw print points, in degrees clockwise from the top of the screen.</param>
    static SceneObject Paw(float x, float y, float angle)
    {
        const float size = 22;
        var paw = Ui.Decoration("Paw", Rect.FromTopLeft(x - size / 2, y - size / 2, size, size), Art["paw-print"]);
        paw.Color = Color.FromRgb(0x3F9A4E, alpha: 0.3f);
        return paw.Object.SetAngle(-angle);
    }

    /// <summary>Returns the picture of a pillow on which an animal can sit. It is grey until it gets a colour.</summary>
    /// <param name="state">The shape of the pillow: "free", or "pressed" under an animal.</param>
    public static Image PillowCloth(string state, Rect rect)
    {
        var cloth = Ui.Decoration("Cloth", rect, Art["pillow/" + state]);
        cloth.Material = Material.Colorize;
        return cloth;
    }

    /// <summary>Returns the pillow of a slot. It sinks under an animal, and springs up when the animal leaves.</summary>
    static SceneObject Pillow(UnitMaterial cloth)
    {
        const string isOccupied = AnimalSlotPillowController.IsOccupied, free = AnimalSlotPillowController.Free, occupied = AnimalSlotPillowController.Occupied;
        const float sink = 0.22f, sunk = 0.3f * sink, rise = 0.35f, risen = 0.15f * rise, moment = 0.001f;
        var foot = Figures.PivotAt(128, 184) with { Position = default };
        SceneObject high = Cloth("free", out var highCloth), low = Cloth("pressed", out var lowCloth);
        var pillow = new SceneObject("Pillow", Rect.Centre(0, 0, 0, Ground)) { high, low };
        Action<float> press = pressed => high.Active = !(low.Active = pressed >= 0.5f);
        Action<float> width = x => pillow.LocalScale = pillow.LocalScale with { X = Scale * x };
        Action<float> height = y => pillow.LocalScale = pillow.LocalScale with { Y = Scale * y };
        var animator = new Animator(isOccupied).With(
            new State(free, new Clip(0.1f).Hold(press, 0).Hold(width, 1).Hold(height, 1)).While(isOccupied, "Sink"),
            new State("Sink", new Clip(sink).Move(press, 0, 1, sunk - moment, sunk)
                .Keys(height, [0, sunk, 0.65f * sink, sink], 1, 0.7f, 1.08f, 1).Keys(width, [0, sunk, sink], 1, 1.06f, 1))
                .Unless(isOccupied, "Rise").After(occupied),
            new State(occupied, new Clip(0.1f).Hold(press, 1).Hold(width, 1).Hold(height, 1)).Unless(isOccupied, "Rise"),
            new State("Rise", new Clip(rise).Move(press, 1, 0, risen - moment, risen)
                .Keys(height, [0, risen, 0.55f * rise, 0.8f * rise, rise], 1, 0.8f, 1.14f, 0.97f, 1)
                .Keys(width, [0, risen, 0.55f * rise, rise], 1, 1.03f, 0.96f, 1)).While(isOccupied, "Sink").After(free));
        pillow.Add(animator);
        pillow.Add(new AnimalSlotPillowController { Animator = animator, PillowImages = [highCloth, lowCloth], DefaultPillowColor = cloth });
        return pillow;

        SceneObject Cloth(string state, out Image cloth) => new(state, Rect.Centre(0, 0))
        {
            Ui.Decoration("Trim", foot, Art[$"pillow/{state}-trim"]), PillowCloth(state, foot).Assign(out cloth),
        };
    }

    public static readonly Template<SlotUnitController> GuestInSlot = new(static () => InSlot(static (parts, figure, gauge) => new AnimalSlotUnitController
    {
        Parts = parts,
        TemplateParent = figure,
        AnimatorTriggerOnEarned = Figures.Earned,
        Gauge = gauge,
    }));

    /// <summary>Returns an animal for a slot, with a bone-shaped progress bar that fills up during each lap.</summary>
    public static T InSlot<T>(Func<UnitParts, SceneObject, EarningGauge, T> controller) where T : AFigureSlotUnitController
    {
        var bone = Rect.Centre(142, 38);
        var fill = Ui.Decoration("Fill", bone, Art["earning-fill"]);
        (fill.Kind, fill.From) = (ImageKind.Filled, Side.Left);
        var gauge = new SceneObject("Bone", Rect.Centre(0, 0, 0, -61))
        {
            Ui.Decoration("Glow", Rect.Centre(172, 68), Art["earning-glow"]).Assign(out var glow), Ui.Decoration("Track", bone, Art["earning-track"]), fill,
        };
        return ItemTemplates.BuildFigure((parts, figure, payout) =>
            controller(parts, figure, new(fill, glow, payout) { Min = 0.05f, Max = 0.95f }), gauge, Scale, payout: 74, Ground);
    }
}
