using System.Numerics;

namespace Content;

/// <summary>
/// Builds toy tanks, which are seen from the front and above. Each has a hull on caterpillar tracks, wheels or spools. The positions of
/// most parts count from the upper left corner of the tank's canvas.
/// </summary>
static class TankHulls
{
    /// <summary>The width and height of the drawings of all tank parts. A part is attached at the centre of its drawing.</summary>
    public const float Frame = 360;

    const float Canvas = 256;

    readonly record struct Mount(float X, float Y, float Scale = 1)
    {
        public Rect OnCanvas => Rect.FromTopLeft(X - Frame / 2 * Scale, Y - Frame / 2 * Scale, Frame * Scale, Frame * Scale);

        /// <summary>The rectangle of a mudguard. Its position counts from the centre of the caterpillar track or wheel below it.</summary>
        public Rect OnBelt => Rect.Centre(Frame * Scale, Frame * Scale, X, -Y);
    }

    /// <summary>
    /// The caterpillar track or wheel on the driver's right. The left one is <see cref="Hull.Width"/> away. The positions of mudguard and
    /// attachment are relative to the centre of the track or wheel.
    /// </summary>
    readonly record struct Axle(float X, float Y, float Scale, Mount? Fender = null, Mount? Attachment = null);

    sealed record Hull(string Name, Mount Chassis, Vector2 Width)
    {
        public required Mount Tower { get; init; }
        public Axle? Back { get; init; }
        public Axle? Middle { get; init; }
        public Axle? Front { get; init; }
        public Mount? Bumper { get; init; }
        public Mount? Exhaust { get; init; }

        /// <summary>The names of the layers of the hull that have colours of their own.</summary>
        public required string[] Details { get; init; }
    }

    /// <summary>
    /// The speed at which the tanks seem to drive. It determines how fast their caterpillar tracks or wheels turn, and how often bumps
    /// shake the tanks.
    /// </summary>
    public static readonly Asset<TanksSpeed> Speed = new(() => new(new ReferencedFloat(600)));

    public static readonly Template<TankView> Sardine = new(() => Build(new("sardine", new(128.07f, 148.71f), Width: new(96.18f, 27.76f))
    {
        Tower = new(126.29f, 105.04f),
        Back = new(96.64f, 120.4f, 1),
        Front = new(63.32f, 149.25f, 1),
        Exhaust = new(151.17f, 84.46f, 1.077f),
        Details = ["label"],
    }));

    public static readonly Template<TankView> Matchbox = new(() => Build(new("matchbox", new(128.01f, 148.97f), Width: new(106.31f, 30.69f))
    {
        Tower = new(130.47f, 100.78f),
        Middle = new(74.86f, 133.63f, 1.073f),
        Bumper = new(101.83f, 157.48f, 1.059f),
        Details = ["label"],
    }));

    public static readonly Template<TankView> Tub = new(() => Build(new("tub", new(129.31f, 154.13f), Width: new(94.86f, 27.38f))
    {
        Tower = new(130.01f, 108.39f),
        Middle = new(81.88f, 140.44f, 0.927f, Fender: new(0, -32.13f, 0.967f), Attachment: new(2.65f, -41.31f, 0.948f)),
        Bumper = new(108.11f, 155.66f, 0.914f),
        Details = ["rim"],
    }));

    public static readonly Template<TankView> Lunchbox = new(() => Build(new("lunchbox", new(129.58f, 147.56f), Width: new(109.57f, 31.63f))
    {
        Tower = new(132.03f, 93.3f),
        Back = new(86.02f, 122.02f, 1.127f, Fender: new(0, -37.11f, 1.206f), Attachment: new(3.06f, -47.71f, 1.095f)),
        Front = new(57.45f, 146.76f, 1),
        Bumper = new(103.87f, 156.57f, 1.054f),
        Exhaust = new(154.88f, 74.39f, 1.006f),
        Details = ["band"],
    }));

    public static readonly Template<TankView> Bathtub = new(() => Build(new("bathtub", new(129.38f, 151.52f), Width: new(104.14f, 30.06f))
    {
        Tower = new(131.64f, 102.38f),
        Middle = new(77.31f, 136.49f, 0.984f, Fender: new(0, -35.8f, 1.029f), Attachment: new(2.82f, -45.56f, 1.008f)),
        Bumper = new(106.09f, 158.68f, 1.052f),
        Details = ["rim"],
    }));

    public static readonly Template<TankView> Tray = new(() => Build(new("tray", new(128.95f, 148.75f), Width: new(111.81f, 32.27f))
    {
        Tower = new(128.95f, 98.96f),
        Middle = new(73.05f, 132.62f, 1.056f, Fender: new(0, -38.44f, 1), Attachment: new(3.02f, -48.92f, 1.082f)),
        Bumper = new(104.75f, 155.74f, 1.044f),
        Exhaust = new(152.35f, 83.06f, 0.995f),
        Details = ["flowers"],
    }));

    public static readonly Template<TankView> Toybox = new(() => Build(new("toybox", new(127.94f, 148.75f), Width: new(105.37f, 30.42f))
    {
        Tower = new(127.94f, 96.06f),
        Back = new(89.51f, 121.19f, 1),
        Front = new(61, 145.89f, 1),
        Bumper = new(104.36f, 159.28f, 0.984f),
        Exhaust = new(149.99f, 78.61f, 0.922f),
        Details = ["frame", "star"],
    }));

    public static readonly Template<TankView> Gumball = new(() => Build(new("gumball", new(129.35f, 152.44f), Width: new(101.56f, 29.32f))
    {
        Tower = new(132.28f, 102.3f),
        Middle = new(78.57f, 137.78f, 0.959f, Fender: new(0, -34.91f, 1.004f), Attachment: new(2.75f, -44.43f, 1)),
        Bumper = new(105.89f, 160.85f, 0.947f),
        Exhaust = new(152.07f, 86.74f, 1.067f),
        Details = ["plate"],
    }));

    public static readonly Template<TankView> Drum = new(() => Build(new("drum", new(125, 153.09f), Width: new(96.81f, 27.95f))
    {
        Tower = new(125.68f, 107.77f),
        Back = new(89.3f, 128.12f, 0.936f, Fender: new(0, -30.8f, 1.001f), Attachment: new(2.54f, -39.61f, 1.002f)),
        Front = new(63.9f, 150.12f, 0.936f, Fender: new(0, -30.8f, 1.001f), Attachment: new(2.54f, -39.6f, 1.019f)),
        Bumper = new(103.32f, 162.34f, 0.948f),
        Details = ["hoop"],
    }));

    public static readonly Template<TankView> Bandstand = new(() => Build(new("bandstand", new(129.08f, 155.02f), Width: new(92.14f, 26.6f))
    {
        Tower = new(130.37f, 110.63f),
        Back = new(95.1f, 131.25f, 0.984f, Fender: new(0, -30.71f, 0.953f), Attachment: new(2.42f, -39.09f, 1.002f)),
        Front = new(70.92f, 152.19f, 0.984f, Fender: new(0, -30.71f, 0.953f), Attachment: new(2.42f, -39.09f, 0.865f)),
        Bumper = new(108.45f, 163.12f, 0.987f),
        Exhaust = new(149.71f, 96.67f, 0.977f),
        Details = ["velvet"],
    }));

    public static readonly Template<TankView> Castle = new(() => Build(new("castle", new(129.09f, 150.38f), Width: new(91.69f, 26.47f))
    {
        Tower = new(131.65f, 108.56f),
        Back = new(100.89f, 121.86f, 0.979f, Fender: new(0, -30.56f, 0.948f), Attachment: new(2.41f, -38.89f, 0.998f)),
        Middle = new(83.25f, 137.14f, 0.979f),
        Front = new(65.6f, 152.43f, 0.979f, Fender: new(0, -30.57f, 0.948f), Attachment: new(2.41f, -38.9f, 0.965f)),
        Bumper = new(107.59f, 160.66f, 0.982f),
        Exhaust = new(150.26f, 93.14f, 0.934f),
        Details = ["trim"],
    }));

    public static readonly Template<TankView> Royal = new(() => Build(new("royal", new(124.98f, 148), Width: new(99.43f, 28.7f))
    {
        Tower = new(127.68f, 98.87f),
        Back = new(93.84f, 117.57f, 1.031f, Fender: new(0, -32.17f, 0.998f), Attachment: new(2.54f, -40.94f, 0.999f)),
        Middle = new(75.27f, 133.65f, 1.031f),
        Front = new(56.7f, 149.73f, 1.031f, Fender: new(0, -32.16f, 0.998f), Attachment: new(2.53f, -40.94f, 1.016f)),
        Bumper = new(102.02f, 157.65f, 1.033f),
        Exhaust = new(147.27f, 84.84f, 1.023f),
        Details = ["velvet", "gem"],
    }));

    static TankView Build(Hull hull)
    {
        var (back, middle, front) = (Belts(hull, hull.Back, "Back"), Belts(hull, hull.Middle, "Middle"), Belts(hull, hull.Front, "Front"));
        var (bumper, bumperPaint) = Painted("Bumper", hull.Bumper);
        var (exhaust, exhaustPaint) = Painted("Exhaust", hull.Exhaust);
        var paint = new PaintAnim { PaintMap = CarParts.Picture("paint/map") };
        Image chassis = Part("Chassis", hull.Chassis.OnCanvas, "chassis/" + hull.Name),
            chassisPaint = Part("ChassisPaint", hull.Chassis.OnCanvas, $"chassis/{hull.Name}-body");
        chassisPaint.Object.Add(paint);
        Image[] details = [.. hull.Details.Select(coat => Part(coat, hull.Chassis.OnCanvas, $"chassis/{hull.Name}-{coat}"))];
        var tower = new SceneObject("Steady", Rect.Centre(0, 0)) { new VerticalStabilizer() }; // the turret follows vertical movements of the hull with a delay

        var body = new SceneObject("Hull", Rect.Fill());
        foreach (var belt in (TankTracksView?[])[back.Right, middle.Right, front.Right]) Add(belt);
        foreach (var part in (Image?[])[exhaust, exhaustPaint, chassis, chassisPaint, .. details, bumper, bumperPaint]) Add(part);
        foreach (var belt in (TankTracksView?[])[back.Left, middle.Left, front.Left]) Add(belt);
        body.Add(new SceneObject("Tower", Rect.FromTopLeft(hull.Tower.X, hull.Tower.Y, 0, 0)) { tower });

        var animator = CarBuilding.Animator(TankBuilding.Steps.Value.Components.Select(step => step.AnimatorBool));
        var spray = CarBuilding.Can();
        var view = new SceneObject("Tank", Rect.Centre(Canvas, Canvas)) { animator, new PaintArea(), body, spray.Can }.Add(new TankView
        {
            Chassis = chassis,
            ChassisPaint = chassisPaint,
            ChassisPaintAnim = paint,
            TowerParent = tower,
            FrontBumper = bumper,
            FrontBumperPaint = bumperPaint,
            Exhaust = exhaust,
            ExhaustPaint = exhaustPaint,
            Details = body.Add(new TankDetailsView { ColorableParts = [.. details.Select(detail => new ColorablePart(detail.Name, [detail]))] }),
            TracksBackLeft = back.Left,
            TracksBackRight = back.Right,
            TracksMiddleLeft = middle.Left,
            TracksMiddleRight = middle.Right,
            TracksFrontLeft = front.Left,
            TracksFrontRight = front.Right,
            Spray = spray,
            Hull = body,
        });
        TankBuilding.Bring(animator, view);
        animator.Spray(paint, spray);
        return view;

        void Add(Component? part)
        {
            if (part != null) body.Add(part.Object);
        }
    }

    static (TankTracksView? Left, TankTracksView? Right) Belts(Hull hull, Axle? axle, string name)
    {
        if (axle is not { } right) return default;
        return (Belt(right with { X = right.X + hull.Width.X, Y = right.Y + hull.Width.Y }, "Left"), Belt(right, "Right"));

        TankTracksView Belt(Axle at, string side)
        {
            var fenderRect = (at.Fender ?? default).OnBelt;
            var mount = at.Attachment ?? default;
            var sceneObject = new SceneObject($"Tracks{name}{side}", Rect.FromTopLeft(at.X, at.Y, 0, 0))
            {
                Part("Belt", Rect.Centre(Frame * at.Scale, Frame * at.Scale)).Assign(out var belt),
                Part("Fender", fenderRect).Assign(out var fender),
                Part("FenderPaint", fenderRect).Assign(out var fenderPaint),
                new SceneObject("Attachment", Rect.Centre(0, 0, mount.X, -mount.Y)) { LocalScale = new(mount.Scale) }.Assign(out var attachment),
            };
            return sceneObject.Add(new TankTracksView
            {
                BeltOrWheels = belt,
                Fender = fender,
                FenderPaint = fenderPaint,
                AttachmentParent = attachment,
                IsRightSide = side == "Right",
                TanksSpeed = Speed,
            });
        }
    }

    /// <summary>
    /// Returns two images of the same part of a tank: the unpainted part, and its paint above it. Both are null if the tank does not have
    /// this part.
    /// </summary>
    static (Image? Unpainted, Image? Paint) Painted(string name, Mount? at) =>
        at is { } mount ? (Part(name, mount.OnCanvas), Part(name + "Paint", mount.OnCanvas)) : default;

    /// <summary>
    /// Returns an image with a material that can colour it. Pictures with fixed colours use this material, too, so that a tank needs fewer
    /// draw calls.
    /// </summary>
    public static Image Part(string name, Rect rect, string? picture = null) => new SceneObject(name, rect).Add(new Image
    {
        Sprite = picture == null ? Sprite.Empty : ToyTanks.Art["units/" + picture],
        Material = Material.Colorize,
        CatchesPointer = false,
    });
}
