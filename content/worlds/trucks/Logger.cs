/*
 * Defines the long body for logs and trucks 5 and 6. Build places three axles, and the fields
 * describe the bunk, its paint, the cab's stripe and the loads. Levels gives both trucks the same
 * bunk and stripe in different paint; one carries logs, the other a log pile with a beaver.
 */
using static Content.CarLevels;
using static Content.Paints;
using static Content.SharedParts;
using static Content.TruckParts;

namespace Content;

/// <summary>A long truck with three axles, which carries logs between stakes.</summary>
static class Logger
{
    /// <summary>
    /// The two rear axles are 83 - 32 = 51 units apart in the side view and 98 - 52 = 46 from
    /// above. Move both views together when an axle changes.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("logger",
        new TruckViews.Side(RearWheel: new(32, 163, 0.81f), FrontWheel: new(207, 163, 0.81f), Front: new(234, 153, 0.95f), MiddleWheel: new(83, 163, 0.81f)),
        new TruckViews.Top(RearWheel: new(168, 52, 0.9f), FrontWheel: new(168, 206, 0.9f), Front: 227, MiddleWheel: new(168, 98, 0.9f))));

    static readonly Asset<CarBackAttachmentDefinition> Bunk = Carrier("bunk");
    static readonly Asset<CarBodyDetailDefinition> Flash = Detail("logger-flash", isPainted: true);
    static readonly Asset<TruckCargoDetailDefinition> BunkPaint = Cargo("bunk-paint");
    static readonly Asset<TruckCargoDetailDefinition> Logs = Cargo("logs");
    static readonly Asset<TruckCargoDetailDefinition> LogPile = Cargo("log-pile");
    static readonly Asset<TruckCargoDetailDefinition> Beaver = Cargo("beaver");

    /// <summary>
    /// Timber Tug names no rim, so Car uses its default for that argument.
    /// </summary>
    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new(Car(5, "Timber Tug", Build, body: Paint(0xF0483E, 0.36f),
                front: (LampRound, AsDrawn), back: (Bunk, AsDrawn), wheel: (Steel, AsDrawn),
                details: [(Flash, Paint(0xFFF3D6, 0.36f))]),
                cargo: [new(BunkPaint, Paint(0x8E88B8, 0.3f)), new(Logs, AsDrawn)]),
            new(Car(6, "Beaver Freight", Build, body: Paint(0x12B9A6, 0.4f),
                front: (LampGuard, AsDrawn), back: (Bunk, AsDrawn), wheel: (Sport, AsDrawn), rim: (Star, Chrome),
                details: [(Flash, Paint(0xFFD650, 0.4f))]),
                cargo: [new(BunkPaint, Paint(0xFFC928, 0.4f)), new(LogPile, AsDrawn), new(Beaver, AsDrawn)]),
        ],
    });
}
