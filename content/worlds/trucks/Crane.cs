/*
 * Defines the crane body and the two trucks, 11 and 12, that are built on it. Build gives
 * TruckViews the positions of wheels and headlights, and the fields below it describe the boom,
 * the band and the pieces of the load. Levels combines them: both trucks share the boom and its
 * three layers, but differ in paint, lamps, rims and what hangs from the boom. TruckLevels.All
 * finds Levels by its type.
 */
using static Content.CarLevels;
using static Content.Paints;
using static Content.SharedParts;
using static Content.TruckParts;

namespace Content;

/// <summary>A truck with a boom, from which a wrecking ball or a magnet hangs.</summary>
static class Crane
{
    /// <summary>
    /// Giving MiddleWheel makes TruckViews add a third axle. It stands close to the rear one: 84 -
    /// 34 = 50 units ahead of it in the side view, and 102 - 56 = 46 from above.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("crane",
        new TruckViews.Side(RearWheel: new(34, 163, 0.81f), FrontWheel: new(202, 163, 0.81f), Front: new(232, 154, 0.95f), MiddleWheel: new(84, 163, 0.81f)),
        new TruckViews.Top(RearWheel: new(171, 56, 0.9f), FrontWheel: new(171, 200, 0.9f), Front: 224, MiddleWheel: new(171, 102, 0.9f))));

    static readonly Asset<CarBackAttachmentDefinition> Boom = Carrier("boom");
    static readonly Asset<CarBodyDetailDefinition> Band = Detail("crane-band", isPainted: true);
    static readonly Asset<TruckCargoDetailDefinition> BoomPaint = Cargo("boom-paint");
    /// <summary>
    /// The view from above gets null instead of a sprite, so no picture boom-fittings-top is looked
    /// up.
    /// </summary>
    static readonly Asset<TruckCargoDetailDefinition> BoomFittings = Cargo("boom-fittings", isSeenFromAbove: false);
    static readonly Asset<TruckCargoDetailDefinition> BoomStripes = Cargo("boom-stripes");
    static readonly Asset<TruckCargoDetailDefinition> WreckingBall = Cargo("wrecking-ball");
    static readonly Asset<TruckCargoDetailDefinition> Magnet = Cargo("magnet");

    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new(Car(11, "Swinging Smile", Build, body: Paint(0x8A5BFF, 0.48f),
                front: (LampSquare, AsDrawn), back: (Boom, AsDrawn), wheel: (OffRoad, AsDrawn), rim: (Star, Chrome),
                details: [(Band, Paint(0xFFD650, 0.48f))]),
                cargo:
                [
                    new(BoomPaint, Paint(0xFFC928, 0.4f)), new(BoomFittings, AsDrawn), new(BoomStripes, Paint(0x4A3F84, 0.4f)),
                    new(WreckingBall, AsDrawn),
                ]),
            new(Car(12, "Magnet Mischief", Build, body: Paint(0x1FC4E8, 0.52f),
                front: (LampGuard, AsDrawn), back: (Boom, AsDrawn), wheel: (OffRoad, AsDrawn), rim: (Claw, Chrome),
                details: [(Band, Paint(0xFFFFFF, 0.52f))]),
                cargo:
                [
                    new(BoomPaint, Paint(0xFFFFFF, 0.5f)), new(BoomFittings, AsDrawn), new(BoomStripes, Paint(0xFF5A5F, 0.5f)),
                    new(Magnet, AsDrawn),
                ]),
        ],
    });
}
