/*
 * Defines the mixer body and trucks 7 and 8. Build places three axles and the headlights, and
 * Levels combines the shared drum with paint and decoration. Both trucks use the drum's paint and
 * fittings; the first adds rings, the second a swirl and a cherry.
 */
using static Content.CarLevels;
using static Content.Paints;
using static Content.SharedParts;
using static Content.TruckParts;

namespace Content;

/// <summary>A truck that carries a mixing drum.</summary>
static class Mixer
{
    /// <summary>
    /// Top lists the wheels on the right of the drawing only, here at x 171. For the middle axle
    /// TruckViews uses that position for one wheel and its mirror image for the other.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("mixer",
        new TruckViews.Side(RearWheel: new(36, 162, 0.85f), FrontWheel: new(204, 162, 0.85f), Front: new(233, 153, 0.95f), MiddleWheel: new(89, 162, 0.85f)),
        new TruckViews.Top(RearWheel: new(171, 56, 0.95f), FrontWheel: new(171, 200, 0.95f), Front: 224, MiddleWheel: new(171, 104, 0.95f))));

    static readonly Asset<CarBackAttachmentDefinition> Drum = Carrier("drum");
    static readonly Asset<CarBodyDetailDefinition> Sweep = Detail("mixer-sweep", isPainted: true);
    static readonly Asset<TruckCargoDetailDefinition> DrumPaint = Cargo("drum-paint");
    static readonly Asset<TruckCargoDetailDefinition> DrumFittings = Cargo("drum-fittings");
    static readonly Asset<TruckCargoDetailDefinition> DrumRings = Cargo("drum-rings");
    static readonly Asset<TruckCargoDetailDefinition> DrumSwirl = Cargo("drum-swirl");
    static readonly Asset<TruckCargoDetailDefinition> Cherry = Cargo("cherry");

    /// <summary>
    /// The wheel caps of Twirly Pink repeat the body's colour 0xFF6AA8, but with 0.85 instead of
    /// 0.4 as the second value. Its drum rings repeat the body's paint exactly.
    /// </summary>
    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new(Car(7, "Twirly Pink", Build, body: Paint(0xFF6AA8, 0.4f),
                front: (LampRound, AsDrawn), back: (Drum, AsDrawn), wheel: (Classic, AsDrawn), rim: (Cap, Paint(0xFF6AA8, 0.85f)),
                details: [(Sweep, Paint(0xFFF6E0, 0.4f))]),
                cargo: [new(DrumPaint, Paint(0xFFF6EA, 0.4f)), new(DrumFittings, AsDrawn), new(DrumRings, Paint(0xFF6AA8, 0.4f))]),
            new(Car(8, "Cherry Swirl", Build, body: Paint(0x3F7BFF, 0.44f),
                front: (LampSquare, AsDrawn), back: (Drum, AsDrawn), wheel: (Sport, AsDrawn), rim: (Star, Chrome),
                details: [(Sweep, Paint(0xFFDD66, 0.44f))]),
                cargo:
                [
                    new(DrumPaint, Paint(0xFFE9A0, 0.44f)), new(DrumFittings, AsDrawn), new(DrumSwirl, Paint(0xFF5F8F, 0.44f)),
                    new(Cherry, AsDrawn),
                ]),
        ],
    });
}
