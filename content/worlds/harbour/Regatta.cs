/*
 * Puts together the boat event: the bathtub scenery, the templates for boats and the skin that
 * joins them. Event refers to Look, whose factory collects the tub, the money, Boats.All and the
 * templates. A boat is shown from the side in a slot and from above on the road, so there are two
 * view templates beside the slot and runner templates that carry them. Foam, tap and bubbles move
 * in endless loops, while the ducklings and the wake wait for an animator parameter.
 */
namespace Content;

/// <summary>The boat event: sixteen toy boats race in a bathtub, in a channel between lines of floats.</summary>
public static class Regatta
{
    /// <summary>
    /// Must stay the first of the static fields: Tub and Money take its value as soon as they are
    /// set, and C# sets them in the order of the text.
    /// </summary>
    public static readonly WorldArt Art = new("harbour");

    /// <summary>The ID of the event, with which the names of its save files also begin.</summary>
    const string ID = "boats";

    /// <summary>The width and height of the canvas on which all boats are drawn.</summary>
    const float Canvas = 256;

    public static readonly Asset<AttributedSong> Song = new(() => Songs.Of(Art));

    static readonly Asset<MultiTemplatesDefinition> Tub = SceneryTemplates.SingleLandscape(Art, Scenery, dust: 0xFFFFFF);
    static readonly Asset<CurrencySkin> Money = Currencies.Money(Art, text: 0xC4F4FF, onCream: 0x1B6FC0);

    static SceneObject Scenery() => new LandscapeLayers(Art)
    {
        Ground = SceneryTemplates.Ground(Art),
        BehindRoad = [new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { Ducklings() }],
        AboveUnits =
        [
            new("Bubbles", Rect.CentreColumn(640, 300, 300)) { Bubbles(Anchor.Left), Bubbles(Anchor.Right) },
            new("Top", Ui.ReferenceScreen(Anchor.Top)) { Foam("foam", 50, 228, 0.72f), Foam("foam", 676, 226, 0.58f, isMirrored: true), Tap() },
            new("Bottom", Ui.ReferenceScreen(Anchor.Bottom)) { Foam("foam-wide", 60, 1046, 0.66f), Foam("foam", 672, 1044, 0.9f, isMirrored: true) },
        ],
    }.Build();

    /// <summary>
    /// Returns a cloud of foam that slowly grows and shrinks a little. Its position decides when it grows, so that not all clouds grow at
    /// the same time.
    /// </summary>
    static SceneObject Foam(string name, float x, float y, float scale, bool isMirrored = false)
    {
        var foam = SceneryTemplates.RoundPivot(SceneryTemplates.Standing(Art, name, x, y, scale)).Object;
        // The start is a share of the cycle, of which only the fraction counts. The cloud at (50,
        // 228) starts at 0.278, the one at (60, 1046) at 1.106, which is the same as 0.106.
        float side = isMirrored ? -1 : 1, start = (x + y) / 1000;
        foam.Add(Motion.Play(new Clip(3, loop: true).Move(time =>
        {
            // Swings between 0.97 and 1.03. Time runs from 0 to 1 in a loop, which is one full
            // turn of the sine, so the end meets the beginning.
            float size = 1 + 0.03f * MathF.Sin(MathF.Tau * (start + time));
            // This replaces the whole scale at each step, so the mirroring has to be multiplied in
            // here; set once outside, it would be lost.
            foam.LocalScale = new(side * size, size, 1);
        }, 0, 1)));
        return foam;
    }

    /// <summary>A tap that drips.</summary>
    static SceneObject Tap()
    {
        // The drop swells at the mouth for 0.4 seconds, falls until 0.9 and then stays at size 0
        // for the rest of the 3 seconds.
        const float x = 588, mouth = 186, water = 222, grown = 0.4f, fallen = 0.9f;
        var drop = Ui.Decoration("Drop", Rect.FromTopLeft(x - 9, mouth - 9, 18, 18), Sprites.Glow);
        drop.Color = Color.FromRgb(0xBDF6FF);
        var sceneObject = drop.Object;
        Action<float> size = sceneObject.SetScale;
        // Positions on the screen grow downwards but SetY counts upwards, hence the minus signs.
        // The drop is 18 high and placed 9 above the mouth, so its middle starts at -186 and falls
        // to -222.
        sceneObject.Add(Motion.Play(new Clip(3, loop: true).Move(size, 0, 1, 0, grown).Move(size, 0, 0, fallen)
            .Move(sceneObject.SetY, -mouth, -water, grown, fallen, Eases.InQuad)));
        return new("Tap", Rect.Fill()) { SceneryTemplates.Standing(Art, "tap", 566, 189, 0.74f), drop };
    }

    static SceneObject Bubbles(System.Numerics.Vector2 side)
    {
        // The speed does not vary, so a life of 3 to 5 seconds carries a bubble 90 to 150 far. It
        // grows in the first tenth of its life and shrinks away in the last twentieth, so it
        // neither appears nor vanishes suddenly.
        const float speed = 30;
        var bubbles = new Particles
        {
            Sprite = Art["bubble"],
            StartColor = Color.White.Faded(0.6f),
            Rate = 0.5f,
            Life = (3, 5),
            Size = (8, 18),
            SizeOverLife = new(new(0, 0), new(0.1f, 1), new(0.95f, 1), new(1, 0)),
            Speed = (speed, speed),
            Direction = (90, 90),
            Gravity = 0,
        };
        // A strip 48 wide at one edge of the column, stretched over its full height by anchors at
        // Y = 0 and Y = 1.
        var water = new Rect(side with { Y = 0 }, side with { Y = 1 }, side, default, new(48, 0));
        return new("Water", water) { bubbles, new ViewParticleSystemBehavior { Particles = bubbles } };
    }

    /// <summary>Returns three ducklings that hop one after the other when a boat crosses the finish line.</summary>
    static SceneObject Ducklings()
    {
        const float x = 631, y = 1146, scale = 0.84f, height = 4, between = 0.12f, jump = 0.25f;
        var hop = new Clip(0.5f);
        var ducklings = new SceneObject("Ducklings", Rect.Fill()) { SceneryTemplates.Standing(Art, "ducklings-shadow", x, y, scale) };
        // The last duckling comes first, because later children are drawn in front of earlier
        // ones.
        string[] names = ["duckling-last", "duckling-middle", "duckling-first"];
        for (int i = 0; i < names.Length; i++)
        {
            var duckling = SceneryTemplates.Standing(Art, names[i], x, y, scale).Object;
            // Turns the order round, so that the first duckling starts at 0, the middle one at
            // 0.12 and the last at 0.24. The last lands at 0.49, just within the clip of 0.5
            // seconds; a fourth would need a longer clip.
            float start = (names.Length - 1 - i) * between;
            hop.Hop(duckling.SetY, duckling.AnchoredPosition.Y, height, start, start + jump);
            ducklings.Add(duckling);
        }
        // Hop is left only at its end, so a boat that finishes meanwhile does not cut the jump
        // short.
        var animator = new Animator(FinishSpectator.Trigger).With(
            new State("Sit", new Clip(0.1f)).On(FinishSpectator.Trigger, "Hop"),
            new State("Hop", hop).After("Sit"));
        ducklings.Add(animator);
        ducklings.Add(new FinishSpectator { Animator = animator });
        return ducklings;
    }

    static readonly Template<SlotUnitController> InSlot = new(static () => ItemTemplates.BuildUnit(
        static parts => new SlotUnitController { Parts = parts }, sway: static (foot, wave) => foot.SetAngle(2 * wave)));

    static readonly Template<UnitOnTrack> Runner = new(() =>
    {
        const float scale = RoadTemplates.RunnerSize / Canvas;
        var image = Ui.Picture("Picture", Rect.Centre(RoadTemplates.RunnerSize, RoadTemplates.RunnerSize), Sprite.Empty);
        var boat = image.Object;
        // Only the picture rocks. The wake is handed to BuildRunner separately, not as a child of
        // the boat, and so does not tilt with it.
        boat.Add(Motion.Play(new Clip(1.2f, loop: true).Swing(angle => boat.SetAngle(angle), 3)));
        var runner = RoadTemplates.BuildRunner(new("Body", Rect.Centre(0, 0)) { boat }, out var wake, out var trail, out var smoke, Wake(scale));
        return runner.Add(new CarUnitOnTrack { Image = image, Shadow = wake, ShadowFall = 0, TurboTrail = trail, StartBoostParticles = smoke });
    });

    /// <summary>Returns the waves around a boat, which become larger in turbo.</summary>
    static SceneObject Wake(float scale)
    {
        const string turbo = AnimateDuringSpeedUp.DoubleSpeedActive;
        var sprite = Art["units/wake"];
        // Uses the same factor as the boat, so that wake and boat keep their proportions. The
        // sprite's pivot is divided by its size to get a fraction, and the waves grow around that
        // point in turbo.
        var waves = Ui.Decoration("Waves", Rect.Centre(scale * sprite.Size.X, scale * sprite.Size.Y) with { Pivot = sprite.Pivot / sprite.Size }, sprite);
        Action<float> size = waves.Object.SetScale;
        // The clips mirror each other: one ends at the size where the other begins, 1.15 in turbo
        // and 1 otherwise.
        var animator = new Animator(turbo).With(
            new State("Usual", new Clip(0.3f).Move(size, 1.15f, 1)).While(turbo, "Turbo"),
            new State("Turbo", new Clip(0.3f).Move(size, 1, 1.15f)).Unless(turbo, "Usual"));
        return new("Wake", Rect.Centre(0, 0)) { waves, animator, new AnimateDuringSpeedUp { Animator = animator, RelinkOnParentChange = true } };
    }

    /// <summary>
    /// The animator gets its two triggers here but no states; it goes to Arrival.AddJump together
    /// with the picture that jumps.
    /// </summary>
    static readonly Template<PrerenderedUnitFrontView> FromTheSide = new(static () =>
    {
        var animator = new Animator(Arrival.JumpOut, AUnitView.SkipAllAnims);
        var view = new SceneObject("Boat", Rect.Centre(Canvas, Canvas)) { Ui.Decoration("Picture", Rect.Fill(), Sprite.Empty).Assign(out var image), animator }
            .Add(new PrerenderedUnitFrontView { SpriteView = image });
        return Arrival.AddJump(view, animator, image.Object);
    });

    static readonly Template<PrerenderedUnitTopView> FromAbove = new(static () =>
        new SceneObject("Boat", Rect.Centre(Canvas, Canvas)) { Ui.Decoration("Picture", Rect.Fill(), Sprite.Empty).Assign(out var image) }
            .Add(new PrerenderedUnitTopView { SpriteView = image }));

    /// <summary>
    /// UnitTemplate and UnitOnTrackTemplate are the carriers in slot and road; UnitTemplateInSlot
    /// and UnitTemplateOnTrack are the boat views for the same two places.
    /// </summary>
    public static readonly Asset<PreRenderedGameModeSkin> Look = new(() => Skins.OfWorld(Art, button: 0x2CC3F5, Song, new PreRenderedGameModeSkin
    {
        EventGameModePrefix = ID,
        MultiTemplatesDefinition = Tub,
        PrimaryCurrencySkin = Money,
        TermOverrides = ModeTerms.Of("boats", namesTrack: true),
        UnitSkins = Boats.All,
        UnitTemplate = InSlot,
        UnitOnTrackTemplate = Runner,
        UnitTemplateInSlot = FromTheSide,
        UnitTemplateOnTrack = FromAbove,
        UnitBuildAnimation = Arrival.Build,
        MainCurrencyDisplayTemplate = HudTemplates.NarrowMoney,
        SideButtonsTemplate = HudTemplates.EventSideButtonsOnLeft,
        ScaleOnBuyControl = 0.84f,
    }));

    public static readonly Asset<EventDefinition> Event = new(() => new() { EventID = ID, Order = 6, GameModeDefinition = GameModes.Event, Skin = Look });
}
