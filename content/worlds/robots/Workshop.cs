namespace Content;

/// <summary>The workshop event: tin robots ride around a workbench on a conveyor belt.</summary>
public static class Workshop
{
    public static readonly WorldArt Art = new("robots");

    /// <summary>The width and height of the canvas on which all robots are drawn.</summary>
    public const float Canvas = 256;

    /// <summary>The ID of the event, with which the names of its save files also begin.</summary>
    const string ID = "robots";

    public static readonly Asset<AttributedSong> Song = new(() => Songs.Of(Art));

    static readonly Asset<MultiTemplatesDefinition> Bench = SceneryTemplates.SingleLandscape(Art, Scenery, dust: 0xFFE9A8);
    static readonly Asset<CurrencySkin> Money = Currencies.Money(Art, text: 0xFFD2A4, onCream: 0xB8481E);

    static SceneObject Scenery() => new LandscapeLayers(Art)
    {
        Ground = SceneryTemplates.Ground(Art),
        BehindRoad = [new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { Standing("cogs-gold", 633, 1146, 0.9f) }],
        BehindBoard = [Belt()],
        AboveUnits =
        [
            new("Top", Ui.ReferenceScreen(Anchor.Top))
            {
                Cogs("cogs-gold", 47, 232, 0.62f), Cogs("cogs-steel", 674, 232, 0.62f, isMirrored: true), Standing("crane", 560, 190, 0.8f),
            },
            new("Bottom", Ui.ReferenceScreen(Anchor.Bottom))
            {
                Cogs("cogs-steel", 46, 1044, 0.74f), Cogs("cogs-gold", 676, 1044, 0.74f, isMirrored: true),
            },
        ],
    }.Build();

    static Image Standing(string name, float x, float y, float scale) => SceneryTemplates.Standing(Art, name, x, y, scale);

    /// <summary>Returns cogwheels that shake when a robot crosses the finish line.</summary>
    static SceneObject Cogs(string name, float x, float y, float scale, bool isMirrored = false)
    {
        var cogs = SceneryTemplates.RoundPivot(Standing(name, x, y, scale)).Object;
        if (isMirrored) cogs.LocalScale = new(-1, 1, 1);
        var animator = new Animator(FinishSpectator.Trigger).With(
            new State("Still", new Clip(0.1f)).On(FinishSpectator.Trigger, "Shake"),
            new State("Shake", new Clip(0.2f).Swing(angle => cogs.SetAngle(angle), 3)).After("Still"));
        cogs.Add(animator);
        cogs.Add(new FinishSpectator { Animator = animator });
        return cogs;
    }

    /// <summary>Returns the arrows that move along the conveyor belt, about as fast as the robots.</summary>
    static SceneObject Belt()
    {
        const int count = 19; // fewer arrows would move faster than the robots: each arrow reaches the position of the next one in a fixed time
        const float size = 22;
        var belt = new SceneObject("Belt", Rect.Fill());
        var arrows = new SceneObject[count];
        for (int i = 0; i < count; i++)
        {
            var image = Ui.Decoration("Picture", Rect.Centre(size, size), Sprites.Arrow);
            image.Color = Color.FromRgb(0xFFCF33, 0.6f);
            belt.Add(arrows[i] = new("Arrow", Rect.Centre(0, 0)) { image.Object.SetAngle(-90) });
        }
        belt.Add(new ConveyorBeltHelper { Arrows = arrows });
        return belt;
    }

    static readonly Template<SlotUnitController> InSlot = new(static () => ItemTemplates.BuildUnit(static parts =>
    {
        parts.Shadow.Object.Rect = Rect.Centre(ItemTemplates.UnitSize, ItemTemplates.UnitSize).WithPivot(ItemTemplates.Foot);
        parts.Shadow.Get<GameModeSpriteSwitcher>()!.Enabled = false; // disabled, because each robot has a shadow of its own
        parts.Shadow.Object.AnchoredPosition += new System.Numerics.Vector3(0, ItemTemplates.UnitHeight, 0);
        return new IsometricSlotUnitController { Parts = parts };
    }, sway: static (foot, wave) => foot.LocalScale = new(1, 1 + 0.03f * wave, 1)));

    /// <summary>A robot on the conveyor belt. It stays upright on its tray, even in curves.</summary>
    static readonly Template<UnitOnTrack> Runner = new(() =>
    {
        const float size = 0.37f * Canvas;
        var image = Ui.Picture("Picture", Rect.Centre(size, size), Sprite.Empty);
        var tray = Ui.Decoration("Tray", Rect.Centre(size, size), Art["units/tray"]).Object;
        var runner = RoadTemplates.BuildRunner(image.Object, out _, out var trail, out var smoke, tray, tail: 0);
        return runner.Add(new UnitOnTrack { Image = image, TurboTrail = trail, StartBoostParticles = smoke });
    });

    /// <summary>
    /// The view of a robot with all its layers. While a new robot is still hidden, a sound is repeated; then the robot jumps out of a puff
    /// of smoke.
    /// </summary>
    static readonly Template<PrerenderedIsometricView> View = new(static () =>
    {
        var shadow = Layer("Shadow");
        var (behind, image, front) = (Layer("Behind"), Layer("Picture"), Layer("Front"));
        SceneObject farWheels = new("FarWheels", Rect.Fill()), nearWheels = new("NearWheels", Rect.Fill());
        var layers = new SceneObject("Layers", Rect.Fill().WithPivot(ItemTemplates.Foot)) { shadow, behind, farWheels, image, nearWheels, front };
        Action<float> rise = front.Object.SetY, fade = front.SetAlpha;
        front.Object.Add(Motion.Play(new Clip(1.4f, loop: true).Move(rise, 0, 12).Move(fade, 1, 0)));
        var animator = new Animator(Arrival.JumpOut, AUnitView.SkipAllAnims);
        var figure = new SceneObject("Robot", Rect.Fill()) { layers };
        var view = new SceneObject("RobotInSlot", Rect.Centre(Canvas, Canvas)) { figure, animator }.Add(new PrerenderedIsometricView
        {
            SpriteView = image,
            Layers = layers,
            Shadow = shadow,
            BgLayer = behind,
            FgLayer = front,
            BgAnimator = KeyOrLight(behind),
            NearWheels = nearWheels,
            FarWheels = farWheels,
        });
        return Arrival.AddJump(view, animator, figure, static sounds => sounds.PrepareFoodLoop, static sounds => sounds.TossFood);
    });

    static Image Layer(string name) => Ui.Decoration(name, Rect.Fill(), Sprite.Empty);

    static Animator KeyOrLight(Image layer)
    {
        const float wound = 1.2f, breath = 2;
        Action<float> light = layer.SetAlpha;
        // The wind-up key turns around the centre of its drawing, which covers only a part of the canvas.
        Action<float> turn = angle =>
        {
            if (layer.Sprite is not { } sprite) return;
            layer.Object.Rect = Rect.Fill().WithPivot(sprite.Trim.Centre / sprite.Size);
            layer.Object.SetAngle(angle);
        };
        var animator = new Animator(PrerenderedIsometricView.IsLit).With(
            new State("Key", new Clip(wound, loop: true).Hold(light, 1)
                    .Move(turn, 0, 20, 0, wound / 2, Eases.InOutSine).Move(turn, 20, 0, wound / 2, ease: Eases.InOutSine))
                .While(PrerenderedIsometricView.IsLit, "Light"),
            new State("Light", new Clip(breath, loop: true).Hold(turn, 0)
                    .Move(light, 0.7f, 1, 0, breath / 2, Eases.InOutSine).Move(light, 1, 0.7f, breath / 2, ease: Eases.InOutSine))
                .Unless(PrerenderedIsometricView.IsLit, "Key"));
        layer.Object.Add(animator);
        return animator;
    }

    static readonly Asset<GameModeDefinition> Mode = new(() => GameModes.EventWith(Economies.Short));

    public static readonly Asset<PrerenderedIsometricGameModeSkin> Look = new(() => Skins.OfWorld(
        Art, button: 0xFFC928, Song, new PrerenderedIsometricGameModeSkin
        {
            EventGameModePrefix = ID,
            MultiTemplatesDefinition = Bench,
            PrimaryCurrencySkin = Money,
            SoundModel = Sounds.Tin,
            TermOverrides = ModeTerms.Of("robots", namesTrack: true),
            UnitSkins = TinRobots.All,
            UnitTemplate = InSlot,
            UnitOnTrackTemplate = Runner,
            UnitTemplateInSlot = View,
            UnitBuildAnimation = Arrival.Build,
            MainCurrencyDisplayTemplate = HudTemplates.NarrowMoney,
            SideButtonsTemplate = HudTemplates.EventSideButtonsOnLeft,
            ScaleOnBuyControl = 0.84f,
        }));

    public static readonly Asset<EventDefinition> Event = new(() => new() { EventID = ID, Order = 10, GameModeDefinition = Mode, Skin = Look });
}
