/*
 * Defines the roadster body and its cars 16 to 18. Build places the parts, the detail fields name
 * the seats, the swoosh and the case, and Levels combines them with shared parts. Each car has the
 * bumper and the single tail pipe, both in chrome until the last car turns them to gold.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Low cars with two seats and no roof.</summary>
static class Roadster
{
    /// <summary>
    /// Wheels at 0.96 sit at 159, as 159 + 25 × 0.96 = 183. Both attachments share the height 154.5
    /// and the factor 0.95, so bumper and pipe line up.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("roadster",
        new CarViews.Side(RearWheel: new(68, 159, 0.96f), FrontWheel: new(192, 159, 0.96f),
            Back: new(30, 154.5f, 0.95f), Front: new(221, 154.5f, 0.95f)),
        new CarViews.Top(RearWheel: new(170, 78), FrontWheel: new(170, 186),
            Back: 32, Front: 224)));

    /// <summary>
    /// Present on each car with a shininess of 0.25, well below the 0.42 to 0.52 of the bodies, so
    /// that the seats look duller than the paint around them.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Seats = Detail("roadster/seats", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Swoosh = Detail("roadster/swoosh", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Case = Detail("roadster/case");

    /// <summary>
    /// Each car adds one detail to those of the car before: seats, then swoosh and side pipe, then
    /// the case. The side pipe follows the metal of the bumper, chrome on car 17 and gold on car
    /// 18.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(16, "Vanilla Breeze", Build, body: Paint(0xFFF1D2, 0.42f),
                front: (Bumper, Chrome), back: (TailPipe, Chrome), wheel: (Classic, AsDrawn), rim: (Cap, Paint(0xD94A3A, 0.85f)),
                details: [(Seats, Paint(0xE2594A, 0.25f))]),
            Car(17, "Peppermint", Build, body: Paint(0x12B37E, 0.48f),
                front: (Bumper, Chrome), back: (TailPipe, Chrome), wheel: (Sport, AsDrawn), rim: (Wire, Chrome),
                details: [(Seats, Paint(0xFFE9CF, 0.25f)), (Swoosh, Paint(0xFFF3D6, 0.48f)), (SharedParts.SidePipe, Chrome)]),
            Car(18, "Ruby Roadster", Build, body: Paint(0xDC2350, 0.52f),
                front: (Bumper, Gold), back: (TailPipe, Gold), wheel: (Sport, AsDrawn), rim: (Star, BrightGold),
                details:
                [
                    (Seats, Paint(0xFFE9C0, 0.25f)), (Swoosh, Paint(0xFFD04A, 0.52f)), (Case, AsDrawn), (SharedParts.SidePipe, Gold),
                ]),
        ],
    });
}
