/*
 * Defines the largest body and the last two trucks, 15 and 16. Build places the oversized wheels,
 * and Levels dresses the shared skip in two ways: with stars and diamonds, or with a drape and
 * treasure. The skip's paint and fittings are common to both trucks.
 */
using static Content.CarLevels;
using static Content.Paints;
using static Content.SharedParts;
using static Content.TruckParts;

namespace Content;

/// <summary>A huge truck that carries diamonds or a treasure.</summary>
static class Giant
{
    /// <summary>
    /// Height and scale of a wheel belong together, because y grows downwards and the wheels must
    /// reach the same ground line. Here 149 + 26 × 1.35 is about 184, as is 160 + 26 × 0.93 for the
    /// tipper. A larger scale therefore needs a smaller y.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("giant",
        new TruckViews.Side(RearWheel: new(58, 149, 1.35f), FrontWheel: new(190, 149, 1.35f), Front: new(234, 142, 1.05f)),
        new TruckViews.Top(RearWheel: new(173, 78, 1.45f), FrontWheel: new(173, 192, 1.45f), Front: 229)));

    static readonly Asset<CarBackAttachmentDefinition> Skip = Carrier("skip");
    static readonly Asset<CarBodyDetailDefinition> Band = Detail("giant-band", isPainted: true);
    static readonly Asset<TruckCargoDetailDefinition> SkipPaint = Cargo("skip-paint");
    /// <summary>
    /// Only the view from above has these fittings; the side view gets null for them.
    /// </summary>
    static readonly Asset<TruckCargoDetailDefinition> SkipFittings = Cargo("skip-fittings", isSeenFromSide: false);
    static readonly Asset<TruckCargoDetailDefinition> SkipStars = Cargo("skip-stars");
    static readonly Asset<TruckCargoDetailDefinition> Diamonds = Cargo("diamonds");
    static readonly Asset<TruckCargoDetailDefinition> RoyalDrape = Cargo("royal-drape");
    static readonly Asset<TruckCargoDetailDefinition> Treasure = Cargo("treasure");

    /// <summary>
    /// SkipPaint has the same colour and strength as the body of its truck, so skip and cab look
    /// like one piece.
    /// </summary>
    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new(Car(15, "Diamond Giant", Build, body: Paint(0x7C4DFF, 0.66f),
                front: (LampStar, AsDrawn), back: (Skip, AsDrawn), wheel: (OffRoad, AsDrawn), rim: (Turbine, Chrome),
                details: [(Band, Paint(0xFFFFFF, 0.66f))]),
                cargo:
                [
                    new(SkipPaint, Paint(0x7C4DFF, 0.66f)), new(SkipFittings, AsDrawn), new(SkipStars, AsDrawn), new(Diamonds, AsDrawn),
                ]),
            new(Car(16, "King of the Site", Build, body: Paint(0xFFC928, 0.8f),
                front: (LampSun, AsDrawn), back: (Skip, AsDrawn), wheel: (OffRoad, AsDrawn), rim: (Claw, BrightGold),
                details: [(Band, Paint(0xE0263F, 0.8f))]),
                cargo:
                [
                    new(SkipPaint, Paint(0xFFC928, 0.8f)), new(SkipFittings, AsDrawn), new(RoyalDrape, AsDrawn), new(Treasure, AsDrawn),
                ]),
        ],
    });
}
