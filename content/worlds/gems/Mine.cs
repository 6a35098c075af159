/*
 * Puts together the mine event: its art, scenery, miner, gem templates and the skin that joins
 * them. Event refers to GemsLook, whose factory collects the cave, the money, the gems from
 * Gems.All and the templates for slot, road and build animation. Scenery stacks layers behind and
 * in front of the road, and its crystals and miner move by clips of their own. The miner is the
 * one part of the scenery that reacts to the game, through the parameters of his animator.
 */
namespace Content;

/// <summary>The mine event: gems ride through a cave in carts on rails.</summary>
public static class Mine
{
    /// <summary>
    /// Cave and Money read this field while the static fields are being set, which C# does from top
    /// to bottom, so it has to stay above them.
    /// </summary>
    public static readonly WorldArt Art = new("gems");

    public static readonly Asset<AttributedSong> Song = new(() => Songs.Of(Art));

    /// <summary>
    /// Fires the trigger that opens the stone in Gems.InStone. There the gem has finished popping
    /// up 1.35 seconds after the trigger, and 0.95 + 1.35 is the 2.3 of WaitDuration. Adjust these
    /// times when the clip there changes.
    /// </summary>
    static readonly Asset<BasicBuildAnimation> Build = new(() => new()
    {
        AnimatorTrigger = Gems.Crack,
        AnimatorTriggerDelay = 0.95f,
        WaitDuration = 2.3f,
    });

    public static readonly Asset<MultiTemplatesDefinition> Cave = SceneryTemplates.SingleLandscape(Art, Scenery, dust: 0xD3C4FF);

    public static readonly Asset<CurrencySkin> Money = Currencies.Money(Art, text: 0x9CFFE2, onCream: 0x0B8E7A);

    /// <summary>
    /// The positions count from the top left of the reference screen, with y growing downwards. The
    /// groups of crystals get different delays, so that they neither dim nor sparkle in step.
    /// </summary>
    static SceneObject Scenery() => new LandscapeLayers(Art)
    {
        Ground = Ui.Decoration("Ground", Rect.Fill(), Art["ground"]).Object,
        BehindIsland =
        [
            Waves.Upper(),
            Waves.Lower(),
            new("Top", Ui.ReferenceScreen(Anchor.Top)) { Standing("cave-roof", 360, 0), Standing("ledge", 122, 174), Miner() },
        ],
        BehindRoad = [new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { Crystals("violet", 632, 1132, 0.74f, tip: 92, delay: 0.4f) }],
        AboveUnits =
        [
            new("Top", Ui.ReferenceScreen(Anchor.Top)) { Crystals("pink", 42, 224, 0.52f), Crystals("cyan", 680, 224, 0.52f, delay: 1.1f) },
            new("Bottom", Ui.ReferenceScreen(Anchor.Bottom))
            {
                Crystals("gold", 38, 1036, 0.62f, delay: 1.7f), Crystals("green", 682, 1036, 0.62f, delay: 2.2f),
            },
        ],
    }.Build();

    static Image Standing(string name, float x, float y, float scale = 1) => SceneryTemplates.Standing(Art, name, x, y, scale);

    /// <summary>Returns a group of crystals whose brightness changes slowly. Now and then, the highest crystal sparkles.</summary>
    /// <param name="tip">The height of the highest crystal above the ground, before scaling.</param>
    /// <param name="delay">Shifts the changes of brightness by a time in seconds, so that groups of crystals do not change
    /// together.</param>
    static SceneObject Crystals(string name, float x, float y, float scale, float tip = 72, float delay = 0)
    {
        const float breath = 2.6f, least = 0.8f;
        var crystals = Standing($"crystals-{name}", x, y, scale);
        Action<float> shine = time =>
        {
            // The cosine makes light 1 when time + delay is 0 and 0.8 half a breath later, at 1.3.
            // With a delay of 0.4, the darkest moment is thus at 0.9 seconds. As the wave repeats
            // after one breath, the looping clip has no jump, whatever the delay is.
            float light = float.Lerp(1, least, (1 - MathF.Cos(2 * MathF.PI * (time + delay) / breath)) / 2);
            crystals.Color = new(light, light, light, 1);
        };
        crystals.Object.Add(Motion.Play(new Clip(breath, loop: true).Move(shine, 0, breath)));
        // The delay also makes sparkles rarer: the rate is 1 / 2.6, about 0.38, without a delay,
        // and 1 / 4.8, about 0.21, with a delay of 2.2. Speed and gravity are 0, so a sparkle
        // grows and shrinks where it appears.
        var sparkles = new Particles
        {
            Sprite = Sprites.Sparkle,
            Rate = 1 / (breath + delay),
            Life = (0.7f, 1),
            Size = (18, 30),
            SizeOverLife = new(new(0, 0), new(0.5f, 1), new(1, 0)),
            Speed = (0, 0),
            Angle = (0, 0),
            Spin = (0, 45),
            Gravity = 0,
        };
        // The tip is given in the units of the picture, so it is scaled before it is taken from y.
        // For the violet group, 1132 - 92 * 0.74 puts the sparkles at about 1064.
        return new(name, Rect.Fill())
        {
            crystals, new SceneObject("Tip", Rect.FromTopLeft(x, y - tip * scale, 0, 0)) { sparkles, new ViewParticleSystemBehavior { Particles = sparkles } },
        };
    }

    /// <summary>
    /// Returns the miner, who works while gems are on the road, rests while none is, and falls asleep during a long rest.
    /// </summary>
    static SceneObject Miner()
    {
        const float sleepy = 8;
        // Two figures stand in the same place, one for work and rest and one for sleep. Their
        // canvas groups decide which is visible, and the sleeper starts at alpha 0.
        KeyedFigure awake = new(Art, "Awake", MinerMoves.Work), asleep = new(Art, "Asleep", MinerMoves.Sleep);
        CanvasGroup work = new(), sleep = new() { Alpha = 0 };
        awake.Object.Add(work);
        asleep.Object.Add(sleep);
        // The figure must have a part "eyes" with an Image. Without it, this would be null and
        // entering Work or Rest would fail.
        var eyes = awake["eyes"].Get<Image>()!;
        var chips = new Particles
        {
            Sprite = Art["miner/chip"],
            StartColors = Colors.Steps(0xD3C4FF, 0x8C7BD0, 0x5A4A9C),
            Size = (14, 34),
            Speed = (250, 450),
            Gravity = 900,
            Life = (0.5f, 0.8f),
        };
        var animator = new Animator(DwarfMiner.IsWorkingParameter, DwarfMiner.SpeedParameter);
        var miner = new SceneObject("Miner", Rect.FromTopLeft(122, 174, 0, 0))
        {
            awake.Object, asleep.Object, new SceneObject("Chips", Rect.FromTopLeft(178, -58, 0, 0)) { chips }, animator,
        }.Add(new DwarfMiner { Animator = animator, Rocks = chips });
        miner.Object.SetScale(0.42f);

        var working = awake.State("Work", MinerMoves.Work).AtSpeedOf(DwarfMiner.SpeedParameter).OnEnter(() => eyes.Sprite = Art["miner/eyes-keen"]);
        // Ties speed and chips to the moment in the clip when the pickaxe hits, so they stay in
        // time when the clip runs at another speed. This has to come after the miner is created,
        // since both calls go to him.
        working.Clip.At(MinerMoves.Hit, miner.AddPickaxeHitSpeed).At(MinerMoves.Hit, miner.EmitRockParticles);
        animator.With(
            awake.State("Rest", MinerMoves.Rest).OnEnter(() => eyes.Sprite = Art["miner/eyes-open"]).While(DwarfMiner.IsWorkingParameter, "Work"),
            working.Unless(DwarfMiner.IsWorkingParameter, "Rest"));
        // A second set of states runs beside Work and Rest and fades between the figures. When
        // work stops, Awake lasts 8 seconds, then DozeOff takes 0.2 seconds and leads to Sleep.
        // When work starts again, WakeUp brings the first figure back and passes on to Busy, which
        // keeps it visible.
        animator.With(
            new State("Awake", new Clip(sleepy)).While(DwarfMiner.IsWorkingParameter, "Busy").After("DozeOff"),
            new State("Busy", new Clip(0.2f).Move(Doze, 0, 0)).Unless(DwarfMiner.IsWorkingParameter, "Awake"),
            new State("DozeOff", new Clip(0.2f).Move(Doze, 0, 1)).While(DwarfMiner.IsWorkingParameter, "WakeUp").After("Sleep"),
            asleep.State("Sleep", MinerMoves.Sleep).While(DwarfMiner.IsWorkingParameter, "WakeUp"),
            new State("WakeUp", new Clip(0.2f).Move(Doze, 1, 0)).After("Busy"));
        return miner.Object;

        // The two alphas add up to 1: at 0 only the waking miner is seen, at 1 only the sleeper.
        void Doze(float fraction) => (work.Alpha, sleep.Alpha) = (1 - fraction, fraction);
    }

    static readonly Template<SlotUnitController> GemInSlot = new(() =>
    {
        // In Gems.InStone, the picture of a gem is 256 wide. It is smaller in a slot, so the glow behind it has to shrink by the same
        // factor.
        const float scale = ItemTemplates.UnitSize / 256;
        // The size 264 and the offset 30 repeat those of the light in Gems.InStone. Change them
        // together, or the glow will differ between the opened stone and the slot.
        var light = Ui.Decoration("Light", Rect.Centre(264 * scale, 264 * scale, 0, ItemTemplates.UnitHeight + 30 * scale), Sprites.Glow);
        light.Color = Color.White.Faded(0.5f);
        return ItemTemplates.BuildUnit(parts => new GemSlotUnitController { Parts = parts, ColoredBackground = light }, light.Object);
    });

    static readonly Template<UnitOnTrack> Cart = new(() =>
    {
        const float scale = RoadTemplates.RunnerSize / 256, gemSize = 256 * 0.56f;
        // The gem's canvas sits at 3 - 16.8 = -13.8, which brings the middle of most gems back to
        // 3, the height of this light.
        var light = Ui.Decoration("Light", Rect.Centre(124, 124, 0, 3), Sprites.Glow);
        light.Color = Color.White.Faded(0.75f);
        // Moves the picture down, because the middle of most gems is about 30 above the middle of their canvas of 256 × 256.
        var gem = Ui.Decoration("Gem", Rect.Centre(gemSize, gemSize, 0, 3 - 30 * 0.56f), Sprite.Empty);
        // Cart, light and gem are laid out on the canvas of 256 and shrunk together afterwards, so
        // sizes in here are not those on the road.
        var load = new SceneObject("Load", Rect.Centre(256, 256)) { Ui.Picture("Cart", Rect.Fill(), Art["units/cart"]), light, gem };
        load.SetScale(scale);
        var runner = RoadTemplates.BuildRunner(new("Body", Rect.Centre(0, 0)) { load }, out var shadow, out var trail, out var smoke);
        return runner.Add(new GemUnitOnTrack { Image = gem, Light = light, Shadow = shadow, TurboTrail = trail, StartBoostParticles = smoke });
    });

    /// <summary>The ID of the event, with which the names of its save files also begin.</summary>
    const string ID = "gems";

    /// <summary>
    /// Build and Gems.InStone belong together here: the first names the trigger for which the
    /// animator of the second waits.
    /// </summary>
    public static readonly Asset<GemsGameModeSkin> GemsLook = new(() => Skins.OfWorld(Art, button: 0xA64DF5, Song, new GemsGameModeSkin
    {
        EventGameModePrefix = ID,
        MultiTemplatesDefinition = Cave,
        SplashScreen = Art["journey"],
        PrimaryCurrencySkin = Money,
        TermOverrides = ModeTerms.Of("gems", namesTrack: true),
        UnitSkins = Gems.All,
        UnitTemplate = GemInSlot,
        UnitOnTrackTemplate = Cart,
        UnitBuildAnimation = Build,
        ScaleOnBuyControl = 0.8f,
        BuildAnimViewTemplate = Gems.InStone,
    }));

    public static readonly Asset<EventDefinition> Event = new(() => new() { EventID = ID, GameModeDefinition = GameModes.Event, Skin = GemsLook });
}
