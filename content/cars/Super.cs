/*
 * Defines the super body and its cars 22 to 24. Build places the parts, the detail fields name the
 * patterns and wings of this body, and Levels combines them with shared parts. The splitter, the
 * big pipe and the sport wheel stay the same on each car, so rim, materials and details make the
 * difference.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Flat, fast sports cars.</summary>
static class Super
{
    /// <summary>
    /// The front piece at 160 sits below the wheel centres at 157, which puts the splitter close to
    /// the road. The wheels keep the sum 157 + 25 × 1.04 = 183. From above, the rear wheels use
    /// 1.12 and the front ones 1.1.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("super",
        new CarViews.Side(RearWheel: new(60, 157, 1.04f), FrontWheel: new(192, 157, 1.04f),
            Back: new(24, 154.5f), Front: new(228, 160)),
        new CarViews.Top(RearWheel: new(174, 74, 1.12f), FrontWheel: new(174, 188, 1.1f),
            Back: 26, Front: 230)));

    /// <summary>
    /// The only detail of car 22, in a dark 0x4A3F84 against the lime body.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Roof = Detail("super/roof", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Stripe = Detail("super/stripe", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Sweep = Detail("super/sweep", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Line = Detail("super/line", isPainted: true);
    /// <summary>
    /// Car 23 has this wing, car 24 has Bigwing and car 22 has neither.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Wing = Detail("super/wing", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Bigwing = Detail("super/bigwing", isMountedUnpainted: true);

    /// <summary>
    /// The details grow from one to three and use the same shininess as their car's body: 0.52,
    /// 0.58, then 0.62. On car 24 the splitter, sweep and wing share the colour 0xFF5FB8, so a new
    /// accent has to be set in all three places.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(22, "Lime Zest", Build, body: Paint(0xC6EA1C, 0.52f),
                front: (Splitter, Gunmetal), back: (BigPipe, Chrome), wheel: (Sport, AsDrawn), rim: (Star, Chrome),
                details: [(Roof, Paint(0x4A3F84, 0.52f))]),
            Car(23, "Scarlet Dash", Build, body: Paint(0xFF3347, 0.58f),
                front: (Splitter, Gunmetal), back: (BigPipe, Chrome), wheel: (Sport, AsDrawn), rim: (Wire, Chrome),
                details: [(Stripe, Paint(0xFFFFFF, 0.58f)), (Wing, Paint(0x4A3F84, 0.58f))]),
            Car(24, "Violet Rush", Build, body: Paint(0x7C4DFF, 0.62f),
                front: (Splitter, Paint(0xFF5FB8, 0.6f)), back: (BigPipe, Gold), wheel: (Sport, AsDrawn), rim: (Star, BrightGold),
                details: [(Sweep, Paint(0xFF5FB8, 0.62f)), (Line, Paint(0xFFFFFF, 0.62f)), (Bigwing, Paint(0xFF5FB8, 0.62f))]),
        ],
    });
}
