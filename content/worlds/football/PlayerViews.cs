namespace Content;

/// <summary>
/// Builds the football players, who look to the right. The positions of limbs count from the upper left corner of a canvas of 256 × 256.
/// </summary>
static class PlayerViews
{
    public const float Canvas = 256, Ground = 184;

    /// <summary>A limb of a football player: pictures that turn together around a joint.</summary>
    sealed class Limb
    {
        /// <param name="angle">The angle of the limb at rest, in degrees clockwise.</param>
        public Limb(string name, float x, float y, float angle, params ReadOnlySpan<Component> parts)
        {
            Object = new(name, Rect.FromTopLeft(x, y, 0, 0)) { LocalScale = new(0.94f) };
            foreach (var part in parts) Object.Add(part);
            Turn = turn => Object.LocalAngles = new(0, 0, -angle - turn);
            Turn(0);
        }

        public SceneObject Object { get; }

        /// <summary>Turns the limb by an angle from its position at rest, in degrees clockwise.</summary>
        public Action<float> Turn { get; }
    }

    /// <summary>The angles by which the limbs of a football player are turned from their position at rest, in degrees clockwise.</summary>
    /// <param name="Lean">The angle by which the whole football player except the legs leans.</param>
    readonly record struct Pose(float FarArm = 0, float NearArm = 0, float FarLeg = 0, float NearLeg = 0, float Head = 0, float Lean = 0);

    public static readonly Template<PuppetView> Player = new(static () => Build(out _, out _));

    public static readonly Template<PuppetView> NewPlayer = new(static () =>
    {
        var view = Build(out var figure, out _);
        return Arrival.AddJump(view, view.Object.Add(new Animator(Arrival.JumpOut, AUnitView.SkipAllAnims)), figure);
    });

    /// <param name="figure">The visible part of the view.</param>
    /// <param name="animator">Makes the football player run and kick. <see cref="PuppetOnTrack"/> contains the names of the animator's
    /// parameters. The football player stands still until <see cref="PuppetOnTrack.Running"/> is set.</param>
    public static PuppetView Build(out SceneObject figure, out Animator animator)
    {
        List<Image> hands = [], gloves = [], sleeves = [], cuffs = [];
        Image head = Part("Head", "heads/boy"), shirt = Part("Body", "jerseys/fitted"), pattern = Part("BodyDetail", "jersey-details/hoops");
        var digits = new TextStyle(29) { Effect = TextEffect.Plain };
        var number = Ui.Text("LevelNumber", Rect.Centre(0, 0, 4, 9.5f + digits.Font.CapHeight * digits.Size / 2), digits);
        Limb farArm = Arm("FarArm", 153.4f, -46), farLeg = Leg("FarLeg", 144), nearLeg = Leg("NearLeg", 111.1f);
        var trunk = new Limb("Trunk", 128, 145.5f, 0, Part("Shorts", "body/shorts"), Part("Outline", "body/shirt-outline"), shirt, pattern,
            Part("Light", "body/shirt-light"), number);
        Limb nearArm = Arm("NearArm", 102.6f, 42), neck = new("Neck", 129.9f, 98.5f, 0, head);

        var hip = Rect.Fill().WithPivot(new(0.5f, 100 / Canvas));
        SceneObject behind = new("Behind", hip) { farArm.Object }, before = new("Before", hip) { trunk.Object, nearArm.Object, neck.Object };
        var body = new SceneObject("Body", Rect.Fill()) { behind, farLeg.Object, nearLeg.Object, before };
        Action<float> hop = body.SetY, lean = angle => behind.LocalAngles = before.LocalAngles = new(0, 0, -angle);

        animator = new Animator(PuppetOnTrack.Running, PuppetOnTrack.HasBall, PuppetOnTrack.Kick, new(PuppetOnTrack.RunSpeed, 1)).With(
            new State("Idle", Idle()).While(PuppetOnTrack.Running, "Run"),
            new State("Run", Run()).AtSpeedOf(PuppetOnTrack.RunSpeed).On(PuppetOnTrack.Kick, "Kick").Unless(PuppetOnTrack.Running, "Idle"),
            new State("Kick", Kick()).AtSpeedOf(PuppetOnTrack.RunSpeed).After("Run"));
        figure = new("Figure", Rect.Fill()) { body, animator };
        return new SceneObject("Player", Rect.Centre(Canvas, Canvas)) { figure }.Add(new PuppetView
        {
            Head = head,
            Hands = hands,
            Body = shirt,
            BodyDetail = pattern,
            LevelNumber = number,
            Sleeves = sleeves,
            SleeveDetails = cuffs,
            Gloves = gloves,
        });

        Limb Arm(string name, float x, float angle)
        {
            hands.Add(Part("Hand", "hands/none"));
            gloves.Add(Part("Glove", "gloves/mitten"));
            sleeves.Add(Part("Sleeve", "body/sleeve"));
            cuffs.Add(Part("SleeveDetail", "sleeve-details/band"));
            return new(name, x, 105, angle, hands[^1], gloves[^1], Part("Outline", "body/sleeve-outline"), sleeves[^1], cuffs[^1]);
        }

        Limb Leg(string name, float x)
        {
            sleeves.Add(Part("Sock", "body/sock"));
            return new(name, x, 150.2f, 0, Part("Boot", "body/boot"), sleeves[^1]);
        }

        Clip Idle()
        {
            const float breath = 2.4f;
            return Through(new(breath, loop: true), (0, new()), (breath / 2, new(FarArm: -5, NearArm: 5, Head: 1.5f)), (breath, new()))
                .Move(hop, 0, 1.5f, 0, breath / 2, Eases.InOutSine).Move(hop, 1.5f, 0, breath / 2, ease: Eases.InOutSine);
        }

        // one step with each foot; the body is lowest while the legs pass each other
        Clip Run()
        {
            const float seconds = 0.44f, step = seconds / 2, height = 6;
            return Through(new(seconds, loop: true), (0, Stride), (step, new(22, -18, 34, -34, Lean: 7)), (seconds, Stride))
                .Move(hop, height, 0, 0, step / 2, Eases.InQuad).Hop(hop, 0, height, step / 2, 1.5f * step)
                .Move(hop, 0, height, 1.5f * step, ease: Eases.OutQuad);
        }

        Clip Kick()
        {
            const float seconds = 0.36f, hit = 0.144f;
            return Through(new(seconds), (0, new(24, -30, 48, Lean: 9)), (hit, new(-58, 40, -78, 16, Lean: -11)), (seconds, Stride))
                .Move(hop, 0, 6, hit, ease: Eases.OutQuad);
        }

        Clip Through(Clip clip, params ReadOnlySpan<(float Time, Pose Pose)> keys)
        {
            for (int i = 1; i < keys.Length; i++)
            {
                var ((start, from), (end, to)) = (keys[i - 1], keys[i]);
                clip.Move(farArm.Turn, from.FarArm, to.FarArm, start, end, Eases.InOutSine)
                    .Move(nearArm.Turn, from.NearArm, to.NearArm, start, end, Eases.InOutSine)
                    .Move(farLeg.Turn, from.FarLeg, to.FarLeg, start, end, Eases.InOutSine)
                    .Move(nearLeg.Turn, from.NearLeg, to.NearLeg, start, end, Eases.InOutSine)
                    .Move(neck.Turn, from.Head, to.Head, start, end, Eases.InOutSine)
                    .Move(lean, from.Lean, to.Lean, start, end, Eases.InOutSine);
            }
            return clip;
        }
    }

    static readonly Pose Stride = new(-34, 24, -36, 38, Lean: 7);

    /// <summary>
    /// Returns an image for a part of a football player. All pictures of one kind must have the same size and pivot, because they replace
    /// one another. All parts get the same material, which reduces the number of draw calls.
    /// </summary>
    static Image Part(string name, string picture)
    {
        var sprite = CupDay.Art["units/" + picture];
        var part = CarViews.Part(name, Rect.Centre(sprite.Size.X, sprite.Size.Y) with { Pivot = sprite.Pivot / sprite.Size });
        part.Sprite = sprite;
        return part;
    }
}
