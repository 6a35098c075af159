using System.Numerics;

namespace Content;

/// <summary>Animates how a new tank is put together, in the window that presents it.</summary>
static class TankBuilding
{
    public static readonly Asset<TankBuildAnimation> Steps = new(() => new()
    {
        Components =
        [
            Step(TankPartType.TracksRR, 75, 150),
            Step(TankPartType.TracksMR, 75, 150),
            Step(TankPartType.TracksFR, 75, 150),
            Step(TankPartType.TracksRL, 255, 330),
            Step(TankPartType.TracksML, 255, 330),
            Step(TankPartType.TracksFL, 255, 330),
            Step(TankPartType.Exhaust, 200, 255),
            Step(TankPartType.Bumper, 330, 75),
            Step(TankPartType.Tower, 150, 200),
        ],
    });

    static TankBuildComponent Step(TankPartType part, float from, float to) =>
        new() { AnimatorBool = part.ToString(), RequiredComponent = part, AngleRange = new(from, to) };

    /// <summary>
    /// Adds the animations that put a tank together. Each part arrives from the side on which it is mounted, such as the turret from above.
    /// </summary>
    public static void Bring(Animator animator, TankView tank)
    {
        Vector2 right = new(-90, 26);
        Bring(TankPartType.TracksRR, right, tank.TracksBackRight);
        Bring(TankPartType.TracksMR, right, tank.TracksMiddleRight);
        Bring(TankPartType.TracksFR, right, tank.TracksFrontRight);
        Bring(TankPartType.TracksRL, -right, tank.TracksBackLeft);
        Bring(TankPartType.TracksML, -right, tank.TracksMiddleLeft);
        Bring(TankPartType.TracksFL, -right, tank.TracksFrontLeft);
        Bring(TankPartType.Exhaust, new(60, 52), tank.Exhaust, tank.ExhaustPaint);
        Bring(TankPartType.Bumper, new(-60, -52), tank.FrontBumper, tank.FrontBumperPaint);
        animator.Bring(nameof(TankPartType.Tower), new(0, 110), [tank.TowerParent.Parent!]);

        void Bring(TankPartType part, Vector2 from, params Component?[] things) =>
            animator.Bring(part.ToString(), from, [.. things.Where(thing => thing != null).Select(thing => thing!.Object)]);
    }
}
