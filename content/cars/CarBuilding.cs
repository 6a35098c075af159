using System.Numerics;

namespace Content;

/// <summary>The animations with which a new vehicle is put together and sprayed, in the window that presents it.</summary>
static class CarBuilding
{
    const float ArrivalSeconds = 0.25f, SquashSeconds = 0.12f, Squash = 0.06f, SpraySeconds = 1.2f;

    public static readonly Asset<CarBuildAnimation> Steps = new(() => new()
    {
        Components =
        [
            Step("Wheels", CarPartType.Undefined, 315, 45),
            Step("WheelDetail", CarPartType.WheelDetail, 315, 45),
            Step("BackAttachment", CarPartType.BackAttachment, 45, 135),
            Step("BodyDetail", CarPartType.BodyDetail, 135, 225),
            Step("FrontAttachment", CarPartType.FrontAttachment, 225, 315),
        ],
    });

    static CarBuildComponent Step(string name, CarPartType part, float from, float to) =>
        new() { AnimatorBool = name, RequiredComponent = part, AngleRange = new(from, to) };

    /// <summary>
    /// Creates the animator that puts a new vehicle together. It is disabled at first, because most vehicles are complete when they are
    /// shown.
    /// </summary>
    public static Animator Animator(IEnumerable<string> steps) => new([.. steps, "Paint", AUnitView.SkipAllAnims]) { Enabled = false };

    /// <summary>
    /// Adds an animation that hides parts of a vehicle until the given step, and then moves them to their final positions.
    /// </summary>
    /// <param name="from">The position at which the parts start to move, relative to their final positions.</param>
    /// <param name="parts">The parts at their final positions; null for parts that the vehicle does not have.</param>
    public static Animator Bring(this Animator animator, string step, Vector2 from, params Image?[] parts) =>
        animator.Bring(step, from, [.. parts.Where(part => part != null).Select(part => part!.Object)]);

    /// <inheritdoc cref="Bring(Animator, string, Vector2, Image[])"/>
    public static Animator Bring(this Animator animator, string step, Vector2 from, SceneObject[] parts)
    {
        Vector3[] rests = [.. parts.Select(sceneObject => sceneObject.AnchoredPosition)];
        return animator.Bring(step, from, (offset, scale) =>
        {
            for (int i = 0; i < parts.Length; i++) Place(parts[i], rests[i] + offset, scale);
        });
    }

    /// <summary>
    /// Adds the animation that attaches the details of the current car, such as a spoiler. Details that consist only of paint are not
    /// animated.
    /// </summary>
    public static Animator BringDetails(this Animator animator, string step, Vector2 from, CarViewInSlot car) =>
        animator.Bring(step, from, (offset, scale) =>
        {
            for (int i = 0; i < car.MountedDetails.Count; i++) Place(car.MountedDetails[i], offset, scale);
        });

    static void Place(SceneObject part, Vector3 position, Vector3 scale) => (part.AnchoredPosition, part.LocalScale) = (position, scale);

    static Animator Bring(this Animator animator, string step, Vector2 from, Action<Vector3, Vector3> apply)
    {
        Action<float> hide = _ => apply(Vector3.Zero, Vector3.Zero);
        Action<float> come = way => apply(new(from * (1 - way), 0), new(MathF.Min(0.4f + 2 * way, 1)));
        Action<float> squash = fraction => apply(Vector3.Zero, new(1 + Squash * fraction, 1 - Squash * fraction, 1));
        var squashing = new Clip(SquashSeconds).Move(squash, 0, 1, 0, SquashSeconds / 2).Move(squash, 1, 0, SquashSeconds / 2);
        return animator.With(
            new State("Missing", new Clip(0).Hold(hide, 0)).While(AUnitView.SkipAllAnims, "Attached").While(step, "Arriving"),
            new State("Arriving", new Clip(ArrivalSeconds).Move(come, 0, 1, ease: Eases.OutBack))
                .While(AUnitView.SkipAllAnims, "Attached").After("Landing"),
            new State("Landing", squashing).While(AUnitView.SkipAllAnims, "Attached").After("Attached"),
            new State("Attached", new Clip(0).Hold(squash, 0)));
    }

    /// <summary>Creates the spray can. Its position is that of the nozzle, which points to the left.</summary>
    public static Spray Can()
    {
        var rect = Rect.Centre(96, 128).WithPivot(new(0.5f, 1 - 24 / 128f)) with { Position = default };
        var can = new SceneObject("Spray", Rect.Centre(0, 0), active: false)
        {
            new SceneObject("Mist", Rect.Centre(0, 0)).Add(new Particles
            {
                Sprite = CarParts.Picture("paint/mist"),
                Rate = 60,
                Size = (24, 44),
                SizeOverLife = new(new(0, 0.3f), new(1, 1)),
                Speed = (200, 260),
                Direction = (165, 195),
                Life = (0.15f, 0.25f),
                Gravity = 0,
            }).Assign(out var mist),
            Ui.Decoration("Can", rect, CarParts.Picture("paint/can")),
            Ui.Decoration("Label", rect, CarParts.Picture("paint/can-label")).Assign(out var label),
        };
        return new(can, label, mist);
    }

    /// <summary>Adds the animation in which the spray can moves up and down over the vehicle, and the paint follows the can.</summary>
    public static Animator Spray(this Animator animator, PaintAnim paint, Spray spray)
    {
        var can = spray.Can;
        Action<float> progress = fraction => paint.PaintParameter = fraction;
        Action<float> move = fraction => can.AnchoredPosition = CanAt(fraction);
        return animator.With(
            new State("Unpainted", new Clip(0).Hold(progress, 0)).While(AUnitView.SkipAllAnims, "Painted").While("Paint", "Spraying"),
            new State("Spraying", new Clip(SpraySeconds).Move(progress, 0, 1).Move(move, 0, 1)
                    .Move(can.SetScale, 0, 1, 0, 0.12f, Eases.OutBack).Move(can.SetScale, 1, 0, SpraySeconds - 0.1f)
                    .At(0, () => spray.SetSprayActive(true)).At(0, spray.StartSprayParticles)
                    .At(0.6f, static () => Sound.Play(GameMode.Current!.GameModeSkin.SoundModel.SprayPaint))
                    .At(SpraySeconds, spray.StopSprayParticles).At(SpraySeconds, () => spray.SetSprayActive(false)))
                .While(AUnitView.SkipAllAnims, "Painted").After("Painted"),
            new State("Painted", new Clip(0).Hold(progress, 1)));
    }

    /// <summary>
    /// Returns the position of the spray can's nozzle, relative to the middle of the canvas. The nozzle is a little ahead of the painted
    /// area.
    /// </summary>
    static Vector3 CanAt(float fraction)
    {
        const float ahead = 40, strokes = 4;
        return new(4 + 232 * fraction + ahead - 128, 128 - (112 + 56 * MathF.Cos(strokes * MathF.Tau * fraction)), 0);
    }
}
