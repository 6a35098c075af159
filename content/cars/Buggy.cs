/*
 * Defines a body with larger wheels at the back than at the front, and the cars 13 to 15 that are
 * built on it. Build fixes the positions, the detail fields load the drawings, and Levels chooses
 * among them for each car. The name given to Build and the prefix of the details refer to the same
 * folder under bodies, so they must change together.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Open buggies with the engine at the back.</summary>
static class Buggy
{
    /// <summary>
    /// Only the right wheels are given for the view from above. Mirrored derives the left ones, so
    /// the rear pair is centred at x = 178 and 256 - 178 = 78.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("buggy",
        new CarViews.Side(RearWheel: new(60, 153, 1.19f), FrontWheel: new(196, 156, 1.08f),
            Back: new(66, 118), Front: new(229, 143)),
        new CarViews.Top(RearWheel: new(178, 78, 1.55f), FrontWheel: new(178, 186, 1.25f),
            Back: 82, Front: 222)));

    /// <summary>
    /// Attached before the spraying, so it also needs the drawing seat-unpainted.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Seat = Detail("buggy/seat", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Band = Detail("buggy/band", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Lamps = Detail("buggy/lamps");
    /// <summary>
    /// Hides SharedParts.Star within this class, so the rim of Surf Hopper has to name that class.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Star = Detail("buggy/star");
    public static readonly Asset<CarBodyDetailDefinition> Flag = Detail("buggy/flag");

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(13, "Dune Duck", Build, body: Paint(0xFFC81F, 0.4f),
                front: (SkidBar, Chrome), back: (Motor, AsDrawn), wheel: (Steel, AsDrawn),
                details: [(Seat, Paint(0x3F7BFF, 0.3f))]),
            Car(14, "Surf Hopper", Build, body: Paint(0x2FC0FF, 0.42f),
                front: (SkidBar, Chrome), back: (Motor, AsDrawn), wheel: (OffRoad, AsDrawn), rim: (SharedParts.Star, Chrome),
                details: [(Seat, Paint(0xFF7A2F, 0.3f)), (Band, Paint(0xFF7A2F, 0.42f)), (Lamps, AsDrawn)]),
            Car(15, "Confetti", Build, body: Paint(0xF24FC6, 0.45f),
                front: (SkidBar, Gold), back: (Motor, AsDrawn), wheel: (OffRoad, AsDrawn), rim: (Claw, BrightGold),
                details:
                [
                    (Seat, Paint(0x6A55E0, 0.3f)), (Band, Paint(0x4B3BB0, 0.45f)), (Lamps, AsDrawn), (Star, AsDrawn), (Flag, AsDrawn),
                ]),
        ],
    });
}
