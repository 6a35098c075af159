/*
 * Defines the racer body and its cars 25 to 27. Build places the parts, the detail fields name the
 * pictures of this body, and Levels combines them with parts from SharedParts. One name needs
 * care: Star means a body detail of this class, while the star rim must be written with its class
 * name.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>
/// Cars that all carry a splitter, a big pipe, a sport wheel, a fin and a wing, so that they differ
/// by paint, rim and pattern.
/// </summary>
static class Racer
{
    /// <summary>
    /// The front piece at 161.5 sits lower than the wheel centres at 158.5, because numbers grow
    /// downwards. The wheels keep the common sum: 158.5 + 25 × 0.98 = 183. From above, the rear
    /// wheels are slightly larger than the front ones, 1.12 against 1.1.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("racer",
        new CarViews.Side(RearWheel: new(62, 158.5f, 0.98f), FrontWheel: new(194, 158.5f, 0.98f),
            Back: new(22, 154.5f), Front: new(228, 161.5f)),
        new CarViews.Top(RearWheel: new(175, 70, 1.12f), FrontWheel: new(175, 192, 1.1f),
            Back: 22, Front: 234)));

    public static readonly Asset<CarBodyDetailDefinition> Fin = Detail("racer/fin", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Wing = Detail("racer/wing", isMountedUnpainted: true);
    /// <summary>
    /// The pattern of car 25 only; car 26 has Wave and Line instead, and car 27 has Neon.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Nose = Detail("racer/nose", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Wave = Detail("racer/wave", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Line = Detail("racer/line", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Neon = Detail("racer/neon", isPainted: true);
    /// <summary>
    /// Hides SharedParts.Star in this class. The two have different types, a body detail and a
    /// wheel detail, which is why car 26 spells out SharedParts.Star for its rim.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Star = Detail("racer/star");
    public static readonly Asset<CarBodyDetailDefinition> Bolt = Detail("racer/bolt");

    /// <summary>
    /// Cars 25 and 27 paint the splitter, fin, wing and pattern in one accent colour, such as
    /// 0x2B7BFF on car 25. Change all four together to keep the match.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(25, "Polar Arrow", Build, body: Paint(0xF3F5FF, 0.56f),
                front: (Splitter, Paint(0x2B7BFF, 0.56f)), back: (BigPipe, Chrome), wheel: (Sport, AsDrawn), rim: (Wire, Chrome),
                details:
                [
                    (Nose, Paint(0x2B7BFF, 0.56f)), (Fin, Paint(0x2B7BFF, 0.56f)), (Wing, Paint(0x2B7BFF, 0.56f)), (Star, AsDrawn),
                ]),
            Car(26, "Amber Flash", Build, body: Paint(0xFF9A1A, 0.6f),
                front: (Splitter, Gunmetal), back: (BigPipe, Chrome), wheel: (Sport, AsDrawn), rim: (SharedParts.Star, BrightGold),
                details:
                [
                    (Wave, Paint(0x4A3F84, 0.6f)), (Line, Paint(0xFFFFFF, 0.6f)), (Fin, Paint(0x4A3F84, 0.6f)),
                    (Wing, Paint(0x4A3F84, 0.6f)), (Bolt, AsDrawn),
                ]),
            Car(27, "Midnight Owl", Build, body: Paint(0x332A60, 0.64f),
                front: (Splitter, Paint(0x22E3D6, 0.64f)), back: (BigPipe, Gold), wheel: (Sport, AsDrawn),
                rim: (Turbine, Metal(0xBFF3FF, 0.8f)),
                details:
                [
                    (Neon, Paint(0x22E3D6, 0.64f)), (Fin, Paint(0x22E3D6, 0.64f)), (Wing, Paint(0x22E3D6, 0.64f)), (Star, AsDrawn),
                ]),
        ],
    });
}
