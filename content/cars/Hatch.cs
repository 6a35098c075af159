/*
 * Defines the hatch body and its cars 4 to 6. Build places the wheels and attachments, the detail
 * fields name the patterns and the spoiler made for this body, and Levels joins them to bumpers,
 * pipes, wheels and rims from SharedParts. Each entry pairs a part with a material, so one picture
 * can serve several cars in different colours.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Short cars with a rear door.</summary>
static class Hatch
{
    /// <summary>
    /// The wheels are slightly small at 0.92 and therefore sit a little low at 160: 160 + 25 × 0.92
    /// = 183, the sum that most other bodies keep too. Both attachments use 0.95 in the side view.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("hatch",
        new CarViews.Side(RearWheel: new(74, 160, 0.92f), FrontWheel: new(184, 160, 0.92f),
            Back: new(41, 158, 0.95f), Front: new(215, 158, 0.95f)),
        new CarViews.Top(RearWheel: new(170, 82), FrontWheel: new(170, 178),
            Back: 42, Front: 214)));

    public static readonly Asset<CarBodyDetailDefinition> Line = Detail("hatch/line", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Stripes = Detail("hatch/stripes", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Roof = Detail("hatch/roof", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Rally = Detail("hatch/rally", isPainted: true);
    /// <summary>
    /// Painted in the body colour 0xFF8420 on car 5, where it blends in, and in the contrasting
    /// 0x4A3F84 on car 6. A new body colour for car 5 needs the same change in its spoiler.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Spoiler = Detail("hatch/spoiler", isMountedUnpainted: true);

    /// <summary>
    /// Body shininess rises in steps of 0.04, from 0.28 to 0.36, and the details follow it. The rim
    /// of car 4 repeats the body colour but at 0.85, so it shines far more than the body.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(4, "Blue Bean", Build, body: Paint(0x2F9DFF, 0.28f),
                front: (Bumper, Chrome), back: (TailPipe, Chrome), wheel: (Classic, AsDrawn), rim: (Cap, Paint(0x2F9DFF, 0.85f)),
                details: [(Line, Paint(0xFFFFFF, 0.28f))]),
            Car(5, "Tangerine", Build, body: Paint(0xFF8420, 0.32f),
                front: (Bumper, Chrome), back: (TwinPipe, Chrome), wheel: (Sport, AsDrawn), rim: (Star, Chrome),
                details: [(Stripes, Paint(0xFFF6E0, 0.32f)), (Spoiler, Paint(0xFF8420, 0.32f))]),
            Car(6, "Rally Frog", Build, body: Paint(0x3FCB62, 0.36f),
                front: (RallyBumper, AsDrawn), back: (TwinPipe, Gunmetal), wheel: (Sport, AsDrawn), rim: (Wire, Chrome),
                details: [(Roof, Paint(0xFFFFFF, 0.36f)), (Rally, Paint(0xFFFFFF, 0.36f)), (Spoiler, Paint(0x4A3F84, 0.36f))]),
        ],
    });
}
