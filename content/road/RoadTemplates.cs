using Content.Looks;
using Content.Modes;
using Engine;
using Framework.Ui;
using Game.Board.Slots;
using Game.Earning.Boosts;
using Game.Earning.Road;
using Game.Model.Hud;

namespace Content.Road;

/// <summary>The road round the board, what drives on it, and the sign above it.</summary>
public static class RoadTemplates
{
    public static readonly Template<EarningAreaCars> Road = new(() =>
    {
        var root = new SceneObject("Road", Rect.Fill());
        var spline = new Spline();
        var coins = Ui.Coins();
        (coins.Size, coins.Speed) = ((12, 20), (120, 300));
        PointerArea[] zones =
        [
            Zone("Left", new(Corner.BottomLeft, Corner.TopLeft, Corner.Left, default, new(97, 0)), root),
            Zone("Right", new(Corner.BottomRight, Corner.TopRight, Corner.Right, default, new(97, 0)), root),
            Zone("Top", Rect.Top(91), root),
            Zone("Bottom", Rect.Bottom(103), root),
        ];
        root.Add(SceneryTemplates.Part("Asphalt", Rect.Upright(676, 188, 237), Sprites.Road, ElementIds.Road));
        root.Add(SceneryTemplates.Part("Floor", Rect.Upright(510, 271, 323), Sprites.BoardFloor, ElementIds.Floor));
        root.Add(new SceneObject("Zones", Rect.Upright(704, 180, 220)) { zones[0], zones[1], zones[2], zones[3] });
        var line = SceneryTemplates.Part("FinishLine", Rect.Centre(68, 28, 296, 26), Sprites.FinishLine, ElementIds.Road);
        root.Add(line);
        root.Add(new SceneObject("Room", Rect.Fill(0, 230, 0, 282)).Named(out var room));
        root.Add(new SceneObject("Path", Rect.Centre(0, 0))
        {
            spline,
            new TrackSplineResizer
            {
                Spline = spline,
                EarningAreaTransform = room,
                EarningAreaReferenceHeight = 768,
                ReferenceTop = 410,
                ReferenceBottom = -358,
                HalfWidth = 296,
                CornerRadiusHorizontal = 88,
                CornerRadiusVertical = 88,
                CornerTangentHorizontal = 48.6f,
                CornerTangentVertical = 48.6f,
                FinishLineHeight = 26,
            },
            new RaycastExtension { TargetSceneObject = root }, // what is dropped on a runner is dropped on the road
        });
        root.Add(new SceneObject("Coins", Rect.Centre(50, 10, 296, 26)) { coins });
        root.Add(new SceneObject("Amounts", Rect.Centre(0, 0, 297, 60)).Named(out var amounts));
        // The palms bend over the kerb.
        root.Add(new SceneObject("Bottom", Ui.DrawnScreen(Corner.Bottom))
        {
            SceneryTemplates.Part("Palm", Rect.Drawn(662.4f, 974.6f, 45.9f, 65), Sprites.Palm, ElementIds.Ground),
            SceneryTemplates.Part("Palm", Rect.Drawn(28.4f, 974.6f, 45.9f, 65), Sprites.Palm, ElementIds.Ground),
        });

        var animator = new Animator("OnFinishReached").With(
            new State("Rest", new Clip(0.1f).Hold(line.Object.SetScale, 1)).On("OnFinishReached", "Paid"),
            new State("Paid", new Clip(0.25f).Move(line.Object.SetScale, 1.2f, 1, ease: Eases.OutQuad))
                .On("OnFinishReached", "Paid").After("Rest"));
        line.Object.Add(animator);
        SpeedMultiplier turbo = new() { Timer = { TimerID = "turbo" }, Factor = 2 };
        TemporaryMultiplier earnings = new() { Timer = { TimerID = "earnmult" }, Factor = 2 };
        root.Add(turbo);
        root.Add(earnings);
        return root.Add(new EarningAreaCars
        {
            DoubleSpeed = turbo,
            EarningsMultiplier = earnings,
            FinishLine = line.Object.Add(new FinishLine { Animator = animator, Particles = coins, CurrencyAddDisplayParent = amounts }),
            TrackSpline = spline,
            InteractableZones = zones,
        });
    });

    static PointerArea Zone(string name, Rect rect, SceneObject road)
    {
        var zone = new SceneObject(name, rect).Add(new PointerArea());
        zone.Object.Add(new RaycastExtension { TargetSceneObject = road });
        return zone;
    }

    /// <summary>A car from above, its nose at the bottom.</summary>
    public static readonly Template<UnitOnTrack> Runner = new(() =>
    {
        const float size = 115.2f, tail = 30;
        var trail = new Trail { Sprite = Sprites.SpeedTrail };
        var smoke = new Particles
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
        var runner = new SceneObject("Runner", Rect.Centre(0, 0))
        {
            new SceneObject("Trail", Rect.Centre(0, 0, 0, tail)) { trail },
            new SceneObject("Smoke", Rect.Centre(30, 0, 0, tail)) { smoke },
            new SceneObject("Sparks", Rect.Centre(40, 0, 0, tail))
            {
                sparks,
                new ShowParticleSystemDuringSpeedUp { Particles = sparks, RelinkOnParentChange = true },
            },
            Ui.Still("Shadow", Rect.Centre(48, 92), Sprites.RunnerShadow).Named(out var shadow),
            Ui.Picture("Picture", Rect.Centre(size, size), Sprite.Empty).Named(out var picture),
        };
        runner.Add(Motion.Once(new Clip(0.25f).Move(PutDown, 1.6f, 1, ease: Eases.OutBack)));
        return runner.Add(new CarUnitOnTrack { Image = picture, Shadow = shadow.Object, TurboTrail = trail, StartBoostParticles = smoke });

        void PutDown(float size)
        {
            picture.Object.SetScale(size);
            shadow.Object.SetScale(size);
        }
    });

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

    /// <summary>Cars drive beneath it.</summary>
    public static readonly Template<RoadSlotManager> Sign = new(() =>
    {
        const float gap = 2;
        var lamps = new SceneObject("Lamps", default) { Ui.Centred(gap) };
        var numbers = Ui.Text("Numbers", default, Texts.RoadSign);
        numbers.Object.Add(new LayoutElement { MinSize = new(72, -1) });
        var sign = Ui.Still("RoadSign", Rect.At(Corner.Top, 0, -200, 0, 61), Sprites.RoadSign).Object;
        sign.Add(Ui.Centred(gap)).Padding = new(22, 0, 12, 5);
        sign.Add(new SizeFitter { FitsHeight = false });
        sign.Add(lamps);
        sign.Add(numbers);
        return sign.Add(new RoadSlotManager { SlotTemplate = Lamp, SlotsParent = lamps, TextInfo = numbers });
    });
}
