/*
 * Defines the skate body and its cars 31 to 33. Build places the parts, and the fields below it
 * name a roller wheel and a toe stop made for this body, along with its details. Levels uses those
 * two on all three cars and takes only pipes and rims from SharedParts. As in Racer, the local
 * Star hides the shared rim of that name.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Cars in the shape of a roller skate.</summary>
static class Skate
{
    /// <summary>
    /// The small rollers, 0.83 from the side, sit low at 162.5: 162.5 + 25 × 0.83 = 183.25, about
    /// the usual ground line. The back piece at 132 is much higher than the front one at 148.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("skate",
        new CarViews.Side(RearWheel: new(80, 162.5f, 0.83f), FrontWheel: new(188, 162.5f, 0.83f),
            Back: new(50, 132, 0.9f), Front: new(224, 148)),
        new CarViews.Top(RearWheel: new(168, 78, 0.85f), FrontWheel: new(168, 188, 0.85f),
            Back: 42, Front: 224)));

    /// <summary>
    /// Takes paint on all three cars, where the wheels from SharedParts with a road picture are
    /// used as drawn. On cars 31 and 32 its paint equals that of the toe stop, so change both
    /// together.
    /// </summary>
    public static readonly Asset<CarWheelDefinition> Roller = new(() => new() { Sprites = Pictures("bodies/skate/roller") });
    public static readonly Asset<CarFrontAttachmentDefinition> ToeStop = new(() => new() { Sprites = Pictures("bodies/skate/toe-stop") });
    public static readonly Asset<CarBodyDetailDefinition> Sole = Detail("skate/sole", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Swoosh = Detail("skate/swoosh", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Cuffs = Detail("skate/cuffs", isPainted: true);
    /// <summary>
    /// A body detail, not a rim. Car 33 uses both kinds of star, this one in gold and
    /// SharedParts.Star on the wheels.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Star = Detail("skate/star", isMountedUnpainted: true);
    /// <summary>
    /// Only car 32 has the fluff; car 33 keeps the cuffs but adds the wing.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Fluff = Detail("skate/fluff", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Wing = Detail("skate/wing");

    /// <summary>
    /// Car 31 leaves out the optional rim, so its rollers stay bare. The sole matches the rollers
    /// on cars 32 and 33 but is cream, 0xFFF6E0, on car 31.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(31, "Disco Toes", Build, body: Paint(0xFF4F93, 0.5f),
                front: (ToeStop, Paint(0xFFD426, 0.4f)), back: (TailPipe, Chrome), wheel: (Roller, Paint(0xFFD426, 0.4f)),
                details: [(Sole, Paint(0xFFF6E0, 0.3f)), (Swoosh, Paint(0xFFFFFF, 0.5f)), (Star, Paint(0xFFD426, 0.5f))]),
            Car(32, "Boogie Boot", Build, body: Paint(0x14BFC4, 0.54f),
                front: (ToeStop, Paint(0xFF7A2F, 0.4f)), back: (TwinPipe, Chrome), wheel: (Roller, Paint(0xFF7A2F, 0.4f)),
                rim: (Cap, Chrome),
                details:
                [
                    (Sole, Paint(0xFF7A2F, 0.4f)), (Cuffs, Paint(0xFFE9C0, 0.5f)), (Fluff, Paint(0xFFFFFF, 0.2f)),
                    (Star, Paint(0xFF7A2F, 0.5f)),
                ]),
            Car(33, "Feather Step", Build, body: Paint(0xF4F1FF, 0.6f),
                front: (ToeStop, Gold), back: (BigPipe, Gold), wheel: (Roller, Paint(0xFF4B5E, 0.5f)),
                rim: (SharedParts.Star, BrightGold),
                details: [(Sole, Paint(0xFF4B5E, 0.5f)), (Cuffs, Paint(0xFF4B5E, 0.3f)), (Star, Gold), (Wing, AsDrawn)]),
        ],
    });
}
