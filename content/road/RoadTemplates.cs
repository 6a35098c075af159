namespace Content;

/// <summary>
/// Creates the path around the board, the finish line, the units on the road, and the sign that shows their number. The picture of the road
/// itself belongs to the landscape.
/// </summary>
public static class RoadTemplates
{
    /// <summary>The usual width and height of the picture of a unit on the road, including the empty space around the unit.</summary>
    public const float RunnerSize = 115.2f;

    public static readonly Template<EarningAreaCars> Road = new(static () =>
    {
        const float height = 26;
        var root = BuildRoad(height, out var parts);
        var coins = Ui.Coins("Coins", Rect.Centre(50, 10, LineX, height));
        (coins.Size, coins.Speed) = ((12, 20), (120, 300));
        root.Add(coins);
        root.Add(new SceneObject("Amounts", Rect.Centre(0, 0, LineX + 1, 60)).Assign(out var amounts));
        var line = parts.Line.Object;
        var animator = new Animator("OnFinishReached").With(
            new State("Rest", new Clip(0.1f).Hold(line.SetScale, 1)).On("OnFinishReached", "Paid"),
            new State("Paid", new Clip(0.25f).Move(line.SetScale, 1.2f, 1, ease: Eases.OutQuad))
                .On("OnFinishReached", "Paid").After("Rest"));
        line.Add(animator);
        return root.Add(new EarningAreaCars
        {
            DoubleSpeed = parts.Turbo,
            EarningsMultiplier = parts.Earnings,
            FinishLine = line.Add(new FinishLine { Animator = animator, ParticleSystem = coins, CurrencyAddDisplayParent = amounts }),
            TrackSpline = parts.Track,
            InteractableZones = parts.Zones,
        });
    });

    /// <summary>The distance from the centre of the screen to the right side of the road, where laps end.</summary>
    const float LineX = 296;

    /// <summary>The parts of a road that components such as <see cref="EarningAreaCars"/> need.</summary>
    public sealed record RoadParts(
        Image Line, Spline Track, IReadOnlyList<Graphic> Zones, SpeedMultiplier Turbo, TemporaryMultiplier Earnings);

    /// <summary>Returns the path around the board, the finish line, and zones that catch what is dropped on the road.</summary>
    /// <param name="finishLineHeight">The height of the finish line above the centre of the screen. Laps begin and end there.</param>
    /// <param name="bottom">The height of the path at the bottom of the board; negative below the centre of the screen.</param>
    public static SceneObject BuildRoad(float finishLineHeight, out RoadParts parts, float bottom = -358)
    {
        var root = new SceneObject("Road", Rect.Fill());
        var spline = new Spline();
        PointerArea[] zones =
        [
            Zone("Left", new(Anchor.BottomLeft, Anchor.TopLeft, Anchor.Left, default, new(97, 0)), root),
            Zone("Right", new(Anchor.BottomRight, Anchor.TopRight, Anchor.Right, default, new(97, 0)), root),
            Zone("Top", Rect.Top(91), root),
            Zone("Bottom", Rect.Bottom(103), root),
        ];
        root.Add(new SceneObject("Zones", Rect.CentreColumn(704, 180, 220)) { zones[0], zones[1], zones[2], zones[3] });
        var line = Ui.Decoration("FinishLine", Rect.Centre(68, 28, LineX, finishLineHeight), Sprites.FinishLine);
        line.Object.Add(new GameModeSpriteSwitcher { SpriteID = ElementIds.FinishLine });
        root.Add(line);
        root.Add(new SceneObject("Room", Rect.Fill(0, 230, 0, 282)).Assign(out var room));
        root.Add(new SceneObject("Path", Rect.Centre(0, 0))
        {
            spline,
            new TrackSplineResizer
            {
                Spline = spline,
                EarningAreaTransform = room,
                EarningAreaReferenceHeight = 768,
                ReferenceTop = 410,
                ReferenceBottom = bottom,
                HalfWidth = LineX,
                CornerRadiusHorizontal = 88,
                CornerRadiusVertical = 88,
                CornerTangentHorizontal = 48.6f,
                CornerTangentVertical = 48.6f,
                FinishLineHeight = finishLineHeight,
            },
            new RaycastExtension { TargetSceneObject = root }, // a unit that is dropped on another one on the road counts as dropped on the road
        });
        root.Add(Turbo().Assign(out var turbo));
        root.Add(DoubleEarnings().Assign(out var earnings));
        parts = new(line, spline, zones, turbo, earnings);
        return root;
    }

    static SpeedMultiplier Turbo() => new() { Timer = { TimerID = "turbo" }, Factor = 2 };

    static TemporaryMultiplier DoubleEarnings() => new() { Timer = { TimerID = "earnmult" }, Factor = 2 };

    /// <summary>The earning area of worlds without a road, whose units earn in their slots.</summary>
    public static readonly Template<DummyEarningArea> NoRoad = new(static () => new SceneObject("NoRoad", Rect.Fill())
    {
        Turbo().Assign(out var turbo),
        DoubleEarnings().Assign(out var earnings),
        NoRoadTutorial.Trigger(),
    }.Add(new DummyEarningArea { DoubleSpeed = turbo, EarningsMultiplier = earnings, ForceDisableTrackInteraction = true }));

    public static readonly Template<EarningUnit> Laps = new(static () => new SceneObject("Laps", Rect.Centre(0, 0)).Add(new EarningUnit()));

    static PointerArea Zone(string name, Rect rect, SceneObject road)
    {
        var zone = new SceneObject(name, rect).Add(new PointerArea());
        zone.Object.Add(new RaycastExtension { TargetSceneObject = road });
        return zone;
    }

    /// <summary>A car on the road, seen from above. Its picture is drawn with the front of the car at the bottom.</summary>
    public static readonly Template<UnitOnTrack> Runner = new(static () =>
    {
        var image = Ui.Picture("Picture", Rect.Centre(RunnerSize, RunnerSize), Sprite.Empty);
        var runner = BuildRunner(image.Object, out var shadow, out var trail, out var smoke);
        return runner.Add(new CarUnitOnTrack { Image = image, Shadow = shadow, TurboTrail = trail, StartBoostParticles = smoke });
    });

    /// <summary>
    /// Returns a unit for the road, with a shadow below it. While the unit is faster than usual, a trail and particles appear behind it.
    /// </summary>
    /// <param name="body">The picture of the unit itself.</param>
    /// <param name="beneath">An object that is drawn below the unit instead of the usual shadow; null for the usual shadow.</param>
    /// <param name="tail">The height at which the unit's trail begins, relative to the centre of the unit. For cars, it is positive,
    /// because their pictures have the front at the bottom.</param>
    public static SceneObject BuildRunner(
        SceneObject body, out SceneObject shadow, out Trail trail, out Particles smoke, SceneObject? beneath = null, float tail = 30)
    {
        trail = new Trail { Sprite = Sprites.SpeedTrail };
        smoke = new Particles
        {
            Sprite = Sprites.Puff,
            StartColor = Colors.Dust.Faded(0.8f),
            Size = (22, 36),
            Speed = (10, 50),
            Gravity = 0,
            Life = (0.3f, 0.5f),
        };
        var sparks = new Particles
        {
            Sprite = Sprites.Spark,
            StartColor = Colors.Spark,
            Rate = 24,
            Size = (6, 12),
            Speed = (20, 90),
            Gravity = 0,
            Life = (0.25f, 0.5f),
        };
        var groundShadow = shadow = beneath ?? Ui.Decoration("Shadow", Rect.Centre(48, 92), Sprites.RunnerShadow).Object;
        var runner = new SceneObject("Runner", Rect.Centre(0, 0))
        {
            new SceneObject("Trail", Rect.Centre(0, 0, 0, tail)) { trail },
            new SceneObject("Smoke", Rect.Centre(30, 0, 0, tail)) { smoke },
            new SceneObject("Sparks", Rect.Centre(40, 0, 0, tail))
            {
                sparks,
                new TurboTrailController { ParticleSystem = sparks },
            },
            shadow,
            body,
        };
        runner.Add(Motion.Play(new Clip(0.25f).Move(PutDown, 1.6f, 1, ease: Eases.OutBack)));
        return runner;

        void PutDown(float size)
        {
            body.SetScale(size);
            groundShadow.SetScale(size);
        }
    }

    public static readonly Template<RoadSlotController> Lamp = new(() =>
    {
        var lamp = Ui.Icon(Sprites.LampOff, 18);
        lamp.CatchesPointer = false;
        return lamp.Object.Add(new RoadSlotController
        {
            SpriteDisplayed = lamp,
            SpriteOccupied = Sprites.LampOn,
            SpriteEmpty = Sprites.LampOff,
        });
    });

    /// <summary>The sign above the road, with a lamp for each unit that fits on the road. Cars pass under the sign.</summary>
    public static readonly Template<RoadSlotManager> Sign = new(() =>
    {
        const float gap = 2;
        var lamps = new SceneObject("Lamps", default) { Ui.CentredRow(gap) };
        var numbers = Ui.Text("Numbers", default, TextStyles.RoadSign);
        numbers.CatchesPointer = false; // so that a unit that is dropped on the numbers reaches the road
        numbers.Object.Add(new LayoutElement { MinSize = new(72, -1) });
        var sign = Ui.Decoration("RoadSign", Rect.At(Anchor.Top, 0, -200, 0, 61), Sprites.RoadSign).Object;
        sign.Add(Ui.CentredRow(gap)).Padding = new(22, 0, 12, 5);
        sign.Add(new SizeFitter { FitsHeight = false });
        sign.Add(lamps);
        sign.Add(numbers);
        return sign.Add(new RoadSlotManager { SlotTemplate = Lamp, SlotsParent = lamps, TextInfo = numbers });
    });
}
