/*
 * Builds, for each toy plane, a definition with two views: the side view in a slot and the view
 * from above on the track. Each public field passes a Plan of names and positions to Build, whose
 * two templates call InSlot and OnTrack. Both methods create a Parts object for the layers of the
 * body, place the other parts with RectAt and hand the finished objects to a view component. The
 * wing objects stay empty here and only mark where wings belong. The names in a plan become parts
 * of picture paths, and the order of the child objects decides which part covers which.
 */
namespace Content;

/// <summary>
/// The bodies of the toy planes, and the positions of the parts that are attached to them. Positions count from the upper left corner of
/// the canvas.
/// </summary>
static class PlaneBodies
{
    /// <summary>
    /// Canvas is the width and height of each drawing of a toy plane's part. Ground is the distance from the top of a plane's side view to
    /// the ground on which the plane stands.
    /// </summary>
    const float Canvas = 256, Ground = 184;

    /// <summary>
    /// The position at which a part is attached to a toy plane. If the scale is null, the part has the same scale as the plane's body.
    /// </summary>
    readonly record struct Mount(float X, float Y, float? Scale = null);

    /// <summary>
    /// The body's mount must have a scale, because InSlot and OnTrack read it with Value, which
    /// throws on null; the other mounts fall back to it. Set the propeller's mount exactly when the
    /// plan names a propeller. The methods test only the mount, so a mount without a name would ask
    /// for the picture "units/propellers/-ink-side", and a name without a mount would be ignored.
    /// </summary>
    sealed record Side(Mount Body, Mount FarWing, Mount NearWing, Mount Tail, Mount? Propeller = null);

    /// <param name="Wing">The position of the plane's left wing. The right one is its mirror image.</param>
    sealed record Top(Mount Body, Mount Wing, Mount Tail, Mount? Propeller = null);

    /// <param name="Tail">The name of the plane's tail, which selects the picture of its outline. The plane's skin provides the other
    /// pictures of the tail. <paramref name="Propeller"/> works in the same way.</param>
    /// <param name="Details">The names of the layers of the plane's body that have colours of their own.</param>
    /// <param name="HasCrest">Whether an ornament or load, such as a crown or parcels, is mounted on top of the plane.</param>
    sealed record Plan(
        string Name, string Tail, string? Propeller, string[] Details, Side Side, Top Top,
        bool HasCrest = false, bool AreWingsOnTop = false, bool IsHelicopter = false);

    /// <summary>
    /// The tail and the propeller have no scale here, so they take the body's: 1.161 from the side
    /// and 0.952 from above. The wing seen from above has its own, 0.818, which is about 0.86 of
    /// 0.952; all plans keep this ratio. An X of 128 is the middle of the canvas.
    /// </summary>
    public static readonly Asset<PlaneBodyDefinition> Bag = Build(new("bag", "folded", "lolly-sticks", ["crayon"],
        new Side(new(132.93f, 183.36f, 1.161f), FarWing: new(190.87f, 111.4f), NearWing: new(179.36f, 129.97f),
            Tail: new(54.01f, 92.82f), Propeller: new(238.55f, 118.36f)),
        new Top(new(128, 129.69f, 0.952f), Wing: new(148.94f, 150.62f, 0.818f), Tail: new(128, 61.17f), Propeller: new(128, 207.72f))));

    public static readonly Asset<PlaneBodyDefinition> Can = Build(new("can", "can-lid", "spoon-and-fork", ["label"],
        new Side(new(130.25f, 183.5f, 1.126f), FarWing: new(152.67f, 111.46f), NearWing: new(141.51f, 129.47f),
            Tail: new(40.2f, 93.45f), Propeller: new(236.06f, 118.21f)),
        new Top(new(128, 127.23f, 0.902f), Wing: new(149.66f, 132.65f, 0.776f), Tail: new(128, 55.04f), Propeller: new(128, 204.84f))));

    public static readonly Asset<PlaneBodyDefinition> Banana = Build(new("banana", "peel", "petals", ["ridge"],
        new Side(new(134.01f, 184.02f, 0.994f), FarWing: new(149.84f, 126.38f), NearWing: new(139.98f, 142.28f),
            Tail: new(50.52f, 98.54f), Propeller: new(236.39f, 104.51f)),
        new Top(new(128, 135.45f, 0.876f), Wing: new(147.28f, 135.45f, 0.753f), Tail: new(128, 65.35f), Propeller: new(128, 212.55f))));

    public static readonly Asset<PlaneBodyDefinition> Pencil = Build(new("pencil", "set-square", "wood", ["edge"],
        new Side(new(129.52f, 183.48f, 1.129f), FarWing: new(165.57f, 111.21f), NearWing: new(154.37f, 129.28f),
            Tail: new(79.84f, 97.66f), Propeller: new(228.9f, 119.12f)),
        new Top(new(128, 131.91f, 0.977f), Wing: new(143.63f, 129.95f, 0.84f), Tail: new(128, 63.54f), Propeller: new(128, 208.09f))));

    /// <summary>
    /// AreWingsOnTop matters only in OnTrack. The side view always has the near wing in front of
    /// the body and the far wing behind it.
    /// </summary>
    public static readonly Asset<PlaneBodyDefinition> Post = Build(new("post", "rounded", "wood", ["stripe"],
        new Side(new(129.44f, 183.91f, 1.022f), FarWing: new(163.28f, 54.08f), NearWing: new(160.11f, 59.19f),
            Tail: new(49.71f, 110.31f), Propeller: new(236.78f, 123.6f)),
        new Top(new(128, 133.25f, 0.984f), Wing: new(133.9f, 147.02f, 0.846f), Tail: new(128, 54.56f), Propeller: new(128, 215.88f)),
        HasCrest: true, AreWingsOnTop: true));

    public static readonly Asset<PlaneBodyDefinition> Cake = Build(new("cake", "cake-slice", "wood", ["icing"],
        new Side(new(128.59f, 184.03f, 0.991f), FarWing: new(173.64f, 120.59f), NearWing: new(166.27f, 132.48f),
            Tail: new(53.25f, 114.64f), Propeller: new(227.73f, 128.52f)),
        new Top(new(128, 133.46f, 1.024f), Wing: new(134.14f, 158.04f, 0.881f), Tail: new(128, 53.6f), Propeller: new(128, 215.38f)),
        HasCrest: true, AreWingsOnTop: true));

    /// <summary>
    /// As this is a helicopter, its propeller keeps the last place among the children and so covers
    /// the body in both views, and OnTrack also adds the landing gear. The order of the two details
    /// must match the order of their colours in ToyPlanes.
    /// </summary>
    public static readonly Asset<PlaneBodyDefinition> Frog = Build(new("frog", "legs", "paddles", ["belly", "spots"],
        new Side(new(138.52f, 184.19f, 0.953f), FarWing: new(155.59f, 119.39f), NearWing: new(146.14f, 134.64f),
            Tail: new(60.38f, 107.96f), Propeller: new(161.39f, 60.31f)),
        new Top(new(128, 131.39f, 0.906f), Wing: new(149.74f, 138.64f, 0.779f), Tail: new(128, 64.37f), Propeller: new(128, 153.13f)),
        IsHelicopter: true));

    public static readonly Asset<PlaneBodyDefinition> Tiger = Build(new("tiger", "striped", "curved", ["muzzle"],
        new Side(new(133.14f, 183.95f, 1.012f), FarWing: new(161.39f, 121.2f), NearWing: new(151.35f, 137.4f),
            Tail: new(52.17f, 109.06f), Propeller: new(234.34f, 121.2f)),
        new Top(new(128, 131.23f, 0.92f), Wing: new(148.24f, 142.27f, 0.791f), Tail: new(128, 59.47f), Propeller: new(128, 208.5f))));

    /// <summary>
    /// The propeller has scales of its own, 1.1 times those of the body: 1.001 instead of 0.91 from
    /// the side, and 0.884 instead of 0.804 from above.
    /// </summary>
    public static readonly Asset<PlaneBodyDefinition> Whale = Build(new("whale", "fluke", "curved", ["belly"],
        new Side(new(131.62f, 184.36f, 0.91f), FarWing: new(144.29f, 129.74f), NearWing: new(135.26f, 144.3f),
            Tail: new(53.33f, 107.89f), Propeller: new(234.5f, 126.09f, 1.001f)),
        new Top(new(128, 124.91f, 0.804f), Wing: new(155.33f, 136.16f, 0.691f), Tail: new(128, 58.99f),
            Propeller: new(128, 200.48f, 0.884f)),
        HasCrest: true));

    public static readonly Asset<PlaneBodyDefinition> Barrel = Build(new("barrel", "stub", "wood", ["rays"],
        new Side(new(128.37f, 183.72f, 1.07f), FarWing: new(162.53f, 121.63f), NearWing: new(151.91f, 138.76f),
            Tail: new(47.01f, 106.65f), Propeller: new(233.27f, 117.35f, 1.135f)),
        new Top(new(128, 126.89f, 0.867f), Wing: new(154.02f, 144.23f, 0.746f),
            Tail: new(128, 66.19f), Propeller: new(128, 199.73f, 0.954f))));

    public static readonly Asset<PlaneBodyDefinition> Owl = Build(new("owl", "owl-feathers", "paddles", ["belly", "mask"],
        new Side(new(133.81f, 184.18f, 0.954f), FarWing: new(141.37f, 125.01f), NearWing: new(131.9f, 140.28f),
            Tail: new(57.47f, 126.92f), Propeller: new(233.06f, 131.69f, 1.002f)),
        new Top(new(128, 134.06f, 0.829f), Wing: new(154.54f, 142.35f, 0.713f), Tail: new(128, 74.34f), Propeller: new(128, 202.06f))));

    /// <summary>
    /// Without a propeller, the name is null and both mounts are left out. InSlot and OnTrack then
    /// skip the propeller and give the view null for it.
    /// </summary>
    public static readonly Asset<PlaneBodyDefinition> Swan = Build(new("swan", "swan-feathers", null, ["belly"],
        new Side(new(132.5f, 184.32f, 0.921f), FarWing: new(136.11f, 127.22f), NearWing: new(126.98f, 141.95f), Tail: new(55.14f, 119.85f)),
        new Top(new(128, 130.24f, 0.859f), Wing: new(152.06f, 128.52f, 0.739f), Tail: new(128, 70.08f)), HasCrest: true));

    public static readonly Asset<PlaneBodyDefinition> Jet = Build(new("jet", "high-tail", null, ["belly", "line"],
        new Side(new(136.79f, 184.28f, 0.931f), FarWing: new(147.89f, 128.41f), NearWing: new(138.66f, 143.3f), Tail: new(62.3f, 109.78f)),
        new Top(new(128, 130.95f, 0.909f), Wing: new(144.35f, 143.67f, 0.781f), Tail: new(128, 60.09f))));

    public static readonly Asset<PlaneBodyDefinition> Ruby = Build(new("ruby", "shard", null, ["gold"],
        new Side(new(131.79f, 184.12f, 0.971f), FarWing: new(141.42f, 123.91f), NearWing: new(131.79f, 139.44f), Tail: new(54.1f, 108.37f)),
        new Top(new(128, 130.47f, 0.928f), Wing: new(146.56f, 136.03f, 0.798f), Tail: new(128, 61.79f))));

    public static readonly Asset<PlaneBodyDefinition> Comet = Build(new("comet", "streamers", null, ["nose", "stars"],
        new Side(new(136.28f, 184.32f, 0.92f), FarWing: new(145.41f, 130.95f), NearWing: new(136.28f, 145.67f), Tail: new(57.15f, 127.27f)),
        new Top(new(128, 125.96f, 0.857f), Wing: new(150.29f, 136.25f, 0.737f), Tail: new(128, 65.96f)), HasCrest: true));

    public static readonly Asset<PlaneBodyDefinition> Gold = Build(new("gold", "laurel", null, ["belly", "line"],
        new Side(new(126.09f, 184.05f, 0.987f), FarWing: new(120.09f, 124.82f), NearWing: new(110.3f, 140.61f), Tail: new(56.99f, 112.97f)),
        new Top(new(128, 127.57f, 0.836f), Wing: new(151.4f, 135.92f, 0.719f), Tail: new(128, 67.41f)), HasCrest: true));

    /// <summary>
    /// The plan is only captured here; the scene objects are created when a template runs its
    /// lambda.
    /// </summary>
    static Asset<PlaneBodyDefinition> Build(Plan plan) =>
        new(() => new() { BodyTemplate = new(() => InSlot(plan)), TopBodyTemplate = new(() => OnTrack(plan)) });

    /// <summary>
    /// Assembles the side view. The children of the plane run from back to front: far wing, gear,
    /// body, tail, near wing. The far wing is the left one and the near wing the right one, as in
    /// PlaneWings.
    /// </summary>
    static PlaneViewInSlot InSlot(Plan plan)
    {
        var at = plan.Side;
        float scale = at.Body.Scale!.Value;
        // Only the body is placed by its ground line instead of its centre, so that it stands at
        // the mount's Y whatever its scale is. The gear and the crest reuse this rectangle,
        // because they are drawn on the body's canvas.
        var body = RectAt(at.Body, scale, Ground);
        var parts = new Parts(plan, "side", body);
        SceneObject farWing = new("FarWing", RectAt(at.FarWing, scale)), nearWing = new("NearWing", RectAt(at.NearWing, scale));
        var gear = Picture("Gear", body, $"bodies/{plan.Name}-gear-side");
        var tail = PaintedPart("tails/" + plan.Tail, "side", RectAt(at.Tail, scale), out var tailView);
        var plane = new SceneObject("Plane", Rect.Fill()) { farWing, gear, parts.Body, tail, nearWing };
        // The animator gets one bool for each building step. The names passed to Bring below are
        // the same as those in PlaneBuilding.Steps, so a step must be renamed in both places.
        var animator = CarBuilding.Animator(PlaneBuilding.Steps.Value.Components.Select(step => step.AnimatorBool));
        PartView? propellerView = null;
        if (at.Propeller is { } mount)
        {
            // The painted propeller fills a parent that has the position. Turning squeezes only
            // the inner object, which leaves the outer one free for the building animation.
            var propeller = Turning(PaintedPart("propellers/" + plan.Propeller, "side", Rect.Fill(), out propellerView), RectAt(mount, scale));
            plane.Add(propeller);
            // Index 1 puts the propeller just in front of the far wing and behind the gear and the
            // body. A helicopter's propeller stays at the end, in front of the near wing.
            if (!plan.IsHelicopter) propeller.Index = 1;
            animator.Bring("Propeller", new(90, 0), [propeller]);
        }
        if (plan.HasCrest)
        {
            // The crest is added after the propeller has been moved, so it is the front part of
            // the plane.
            var crest = Picture("Crest", body, $"bodies/{plan.Name}-crest-side");
            plane.Add(crest);
            animator.Bring("TopAttachment", new(0, 90), [crest]);
        }
        var spray = CarBuilding.Can();
        animator.Bring("Gear", new(0, -60), [gear]).Bring("Tail", new(-90, 10), [tail])
            .Bring("WingLeft", new(50, 77), [farWing]).Bring("WingRight", new(-50, -77), [nearWing]).Spray(parts.Paint, spray);
        // The can is a sibling after the plane, not a child of it, so it appears in front of all
        // parts. The view shares its PaintAnim and its spray with the animator set up above.
        return new SceneObject("PlaneInSlot", Rect.Centre(Canvas, Canvas)) { animator, new PaintArea(), plane, spray.Can }.Add(new PlaneViewInSlot
        {
            Body = parts.Unpainted,
            BodyPaint = parts.Coat,
            BodyPaintAnim = parts.Paint,
            WingParentLeft = farWing,
            WingParentRight = nearWing,
            Propeller = propellerView,
            Tail = tailView,
            Details = parts.Details,
            HasTopAttachment = plan.HasCrest,
            Spray = spray,
        });
    }

    /// <summary>
    /// Assembles the view from above, again from back to front: wings, a helicopter's gear, tail,
    /// body. Some parts are then moved by index, so the order of these steps matters.
    /// </summary>
    static PlaneViewOnTrack OnTrack(Plan plan)
    {
        var at = plan.Top;
        float scale = at.Body.Scale!.Value;
        var body = RectAt(at.Body, scale);
        var parts = new Parts(plan, "top", body);
        var left = new SceneObject("LeftWing", RectAt(at.Wing, scale));
        // The right wing is mirrored at the middle of the canvas: a left wing at X = 148.94 gives
        // a right one at 256 - 148.94 = 107.06. The negative scale flips the picture as well, so
        // both sides can use the same drawing.
        var right = new SceneObject("RightWing", RectAt(at.Wing with { X = Canvas - at.Wing.X }, scale)) { LocalScale = new(-1, 1, 1) };
        var plane = new SceneObject("PlaneOnTrack", Rect.Centre(Canvas, Canvas)) { left, right };
        if (plan.IsHelicopter) plane.Add(Picture("Gear", body, $"bodies/{plan.Name}-gear-top"));
        plane.Add(PaintedPart("tails/" + plan.Tail, "top", RectAt(at.Tail, scale), out var tail));
        plane.Add(parts.Body);
        // Moves both wings to the end, over the body. With the children left, right, tail, body,
        // the index is 3: the right wing moves first, then the left one, which gives tail, body,
        // right, left. This must happen before the propeller is added, which looks up the body's
        // index.
        if (plan.AreWingsOnTop) left.Index = right.Index = plane.ChildCount - 1;
        PartView? propeller = null;
        if (at.Propeller is { } mount)
        {
            var turning = PaintedPart("propellers/" + plan.Propeller, "top", RectAt(mount, scale), out propeller);
            plane.Add(turning);
            // Taking over the body's index pushes the body one place up, so the propeller lies
            // directly beneath it, wherever the wings are.
            if (!plan.IsHelicopter) turning.Index = parts.Body.Index;
        }
        if (plan.HasCrest) plane.Add(Picture("Crest", body, $"bodies/{plan.Name}-crest-top"));
        return plane.Add(new PlaneViewOnTrack
        {
            Body = parts.Unpainted,
            BodyPaint = parts.Coat,
            BodyPaintAnim = parts.Paint,
            WingParentLeft = left,
            WingParentRight = right,
            Propeller = propeller,
            Tail = tail,
            Details = parts.Details,
            HasTopAttachment = plan.HasCrest,
        });
    }

    /// <summary>
    /// The layers of a plane's body: the unpainted body, its paint, its coloured details, and details with fixed colours.
    /// </summary>
    sealed class Parts
    {
        /// <summary>The name of the layer on the underside of a plane's body. The view from above does not show this layer.</summary>
        const string Belly = "belly";

        /// <summary>
        /// Loads the layers for one side, "side" or "top", which ends each picture's name, as in
        /// "units/bodies/bag-paint-side". Paint already exists at this point, because property
        /// initialisers run before the constructor's body.
        /// </summary>
        public Parts(Plan plan, string side, Rect rect)
        {
            string name = "bodies/" + plan.Name;
            Coat = CarViews.Part("Paint", Rect.Fill());
            Coat.Sprite = AirShow.Art[$"units/{name}-paint-{side}"];
            Coat.Object.Add(Paint);
            var details = new SceneObject("Details", Rect.Fill());
            var coats = new List<ColorablePart>();
            // Every detail yields an entry, even the belly seen from above, which gets one without
            // a picture. The list thus keeps the length and order of the plan's details, and
            // colours given by position still fit: for the owl from above, the mask stays second.
            foreach (string detail in plan.Details)
                coats.Add(detail == Belly && side == "top" ? new(detail) : PlaneBodies.Coat(details, detail, $"{name}-{detail}-{side}"));
            Details = details.Add(new PlaneDetailsView { ColorableParts = coats });
            Unpainted = CarViews.Body("Unpainted", AirShow.Art[$"units/{name}-{side}"]);
            // Only the body has the given rectangle; its layers fill it and so stay aligned. The
            // trim comes last, because its fixed colours must not be covered by paint.
            Body = new("Body", rect) { Unpainted, Coat, details, Picture("Trim", Rect.Fill(), $"{name}-trim-{side}") };
        }

        public SceneObject Body { get; }
        public Image Unpainted { get; }
        public Image Coat { get; }
        public PaintAnim Paint { get; } = new() { PaintMap = CarParts.Picture("paint/map") };
        public PlaneDetailsView Details { get; }
    }

    /// <param name="foot">The distance of the attachment point from the top of the drawing. By default, the point is in the centre.</param>
    static Rect RectAt(Mount at, float scale, float foot = Canvas / 2)
    {
        // A scale of the mount's own replaces the body's scale; the two are not multiplied.
        scale = at.Scale ?? scale;
        // The offset is scaled too, so the attachment point of the drawing lands on the mount. For
        // the bag's body from the side, the left edge is 132.93 - 128 * 1.161 = -15.68 and the top
        // is 183.36 - 184 * 1.161 = -30.26, with a size of 297.22.
        return Rect.FromTopLeft(at.X - Canvas / 2 * scale, at.Y - foot * scale, Canvas * scale, Canvas * scale);
    }

    /// <summary>
    /// The picture's path is given without "units/", which is added here.
    /// </summary>
    static SceneObject Picture(string name, Rect rect, string picture)
    {
        var image = CarViews.Body(name, AirShow.Art["units/" + picture]);
        image.Object.Rect = rect;
        return image.Object;
    }

    /// <summary>Returns the tail or the propeller of a toy plane, with its paint as a separate layer on top.</summary>
    static SceneObject PaintedPart(string part, string side, Rect rect, out PartView view)
    {
        // Both layers start without a sprite. Only the outline is chosen by the plan; it comes
        // first and lies behind them.
        view = new(CarViews.Body("Unpainted"), CarViews.Part("Painted", Rect.Fill()));
        return new("Part", rect) { Picture("Contour", Rect.Fill(), $"{part}-ink-{side}"), view.BaseLayer, view.PaintLayer };
    }

    /// <summary>Makes the length of a propeller change in the side view, as if the propeller turned. In turbo, it turns faster.</summary>
    static SceneObject Turning(SceneObject propeller, Rect rect)
    {
        const string turbo = AnimateDuringSpeedUp.DoubleSpeedActive;
        // The cosine runs from 1 through 0 at a quarter turn to -1 at half a turn, where the
        // propeller is upside down, and back to 1. Start and end are equal, so the loop has no
        // jump.
        Action<float> turn = turns => propeller.LocalScale = new(1, MathF.Cos(MathF.Tau * turns), 1);
        // One turn takes 1/8 in the usual state and 1/14 in turbo, which is 1.75 times as fast.
        // Each state leads to the other, so the speed drops again when turbo ends.
        var animator = new Animator(turbo).With(
            new State("Usual", new Clip(1 / 8f, loop: true).Move(turn, 0, 1)).While(turbo, "Turbo"),
            new State("Turbo", new Clip(1 / 14f, loop: true).Move(turn, 0, 1)).Unless(turbo, "Usual"));
        return new("Propeller", rect) { propeller, animator, new AnimateDuringSpeedUp { Animator = animator, RelinkOnParentChange = true } };
    }

    /// <summary>Adds a grey picture that can be coloured.</summary>
    public static ColorablePart Coat(SceneObject parent, string name, string picture)
    {
        // Parts and PlaneWings both use this method. Each coat is added at the end of the parent,
        // so later names in a list cover earlier ones. The returned part holds the image, through
        // which its colour can be changed.
        var coat = CarViews.Part(name, Rect.Fill());
        coat.Sprite = AirShow.Art["units/" + picture];
        parent.Add(coat);
        return new(name, [coat]);
    }
}
