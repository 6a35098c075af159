/*
 * Defines the dump truck body and trucks 3 and 4. Build places two axles and the headlights, and
 * Levels puts sand or boulders into the shared tub. The cabs differ too: one has a band, the other
 * chevrons, and both take their colour from Levels.
 */
using static Content.CarLevels;
using static Content.Paints;
using static Content.SharedParts;
using static Content.TruckParts;

namespace Content;

/// <summary>A dump truck that carries sand or boulders.</summary>
static class Tipper
{
    /// <summary>
    /// In Top, Front is only a height: TruckViews puts the headlights at half the canvas width. In
    /// Side, Front is a full mount with x, y and scale.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("tipper",
        new TruckViews.Side(RearWheel: new(52, 160, 0.93f), FrontWheel: new(198, 160, 0.93f), Front: new(232, 152, 0.95f)),
        new TruckViews.Top(RearWheel: new(172, 66), FrontWheel: new(172, 196), Front: 222)));

    static readonly Asset<CarBackAttachmentDefinition> Tub = Carrier("tub");
    static readonly Asset<CarBodyDetailDefinition> Band = Detail("tipper-band", isPainted: true);
    static readonly Asset<TruckCargoDetailDefinition> TubPaint = Cargo("tub-paint");
    /// <summary>
    /// The side view has no sprite for these fittings, so only tub-fittings-top is looked up.
    /// </summary>
    static readonly Asset<TruckCargoDetailDefinition> TubFittings = Cargo("tub-fittings", isSeenFromSide: false);
    static readonly Asset<TruckCargoDetailDefinition> Sand = Cargo("sand");
    static readonly Asset<CarBodyDetailDefinition> Chevrons = Detail("tipper-chevrons", isPainted: true);
    static readonly Asset<TruckCargoDetailDefinition> Boulders = Cargo("boulders");

    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new(Car(3, "Sandy Bucket", Build, body: Paint(0x3FCB62, 0.3f),
                front: (LampSquare, AsDrawn), back: (Tub, AsDrawn), wheel: (Classic, AsDrawn), rim: (Cap, Paint(0x3FCB62, 0.85f)),
                details: [(Band, Paint(0xFFFFFF, 0.3f))]),
                cargo: [new(TubPaint, Paint(0xFFB52E, 0.28f)), new(TubFittings, AsDrawn), new(Sand, AsDrawn)]),
            new(Car(4, "Rumble Rock", Build, body: Paint(0xFF7A1A, 0.34f),
                front: (LampGuard, AsDrawn), back: (Tub, AsDrawn), wheel: (OffRoad, AsDrawn), rim: (Star, Chrome),
                details: [(Chevrons, Paint(0x4A3F84, 0.34f))]),
                cargo: [new(TubPaint, Paint(0x5B8DEF, 0.34f)), new(TubFittings, AsDrawn), new(Boulders, AsDrawn)]),
        ],
    });
}
