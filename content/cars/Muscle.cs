/*
 * Defines the muscle body and its cars 19 to 21. Build places the parts, the detail fields name
 * the pictures for this body, and Levels combines them with shared bumpers, pipes, wheels and
 * rims. The three cars share the chrome bumper, the sport wheel and the star rim, so the details
 * and paint set them apart.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Muscle cars, with a long bonnet.</summary>
static class Muscle
{
    /// <summary>
    /// Wheels and attachments use the same 1.04 in the side view. The wheel height follows from it:
    /// 157 + 25 × 1.04 = 183. A larger wheel needs a smaller height number, since numbers grow
    /// downwards.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("muscle",
        new CarViews.Side(RearWheel: new(62, 157, 1.04f), FrontWheel: new(193, 157, 1.04f),
            Back: new(24, 152.5f, 1.04f), Front: new(227, 152.5f, 1.04f)),
        new CarViews.Top(RearWheel: new(172, 76, 1.1f), FrontWheel: new(172, 188, 1.1f),
            Back: 26, Front: 226)));

    public static readonly Asset<CarBodyDetailDefinition> Band = Detail("muscle/band", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Stripes = Detail("muscle/stripes", isPainted: true);
    /// <summary>
    /// Takes the body colour on car 19 and white on car 20. Car 21 has Blower and no scoop.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Scoop = Detail("muscle/scoop", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Wing = Detail("muscle/wing", isMountedUnpainted: true);
    /// <summary>
    /// Marked as painted, yet car 21 gives it AsDrawn, so the flames keep the colours of their
    /// picture instead of one flat paint.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Flames = Detail("muscle/flames", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Blower = Detail("muscle/blower");

    /// <summary>
    /// Details mostly repeat the shininess of their car's body, for example 0.52 throughout car 20.
    /// SidePipe is also used by Roadster, so a change to its picture shows on both bodies.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(19, "Marmalade", Build, body: Paint(0xFF7A1A, 0.46f),
                front: (Bumper, Chrome), back: (TailPipe, Chrome), wheel: (Sport, AsDrawn), rim: (Star, Chrome),
                details: [(Band, Paint(0x4A3F84, 0.46f)), (Scoop, Paint(0xFF7A1A, 0.46f))]),
            Car(20, "Thunderberry", Build, body: Paint(0x2B63F0, 0.52f),
                front: (Bumper, Chrome), back: (TwinPipe, Chrome), wheel: (Sport, AsDrawn), rim: (Star, Chrome),
                details:
                [
                    (Stripes, Paint(0xFFFFFF, 0.52f)), (Scoop, Paint(0xFFFFFF, 0.52f)), (Wing, Paint(0xFFFFFF, 0.52f)),
                    (SharedParts.SidePipe, Chrome),
                ]),
            Car(21, "Hot Coals", Build, body: Paint(0x3A3268, 0.55f),
                front: (Bumper, Chrome), back: (TwinPipe, Chrome), wheel: (Sport, AsDrawn), rim: (Star, BrightGold),
                details: [(Flames, AsDrawn), (Wing, Paint(0x4A3F84, 0.55f)), (Blower, AsDrawn), (SharedParts.SidePipe, Chrome)]),
        ],
    });
}
