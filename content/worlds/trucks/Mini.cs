/*
 * Defines the smallest body and the first two trucks, 1 and 2. Build places the parts and enlarges
 * the view from above, and Levels fills the shared tray with bricks and a duck, or with sacks. The
 * tray's paint differs from the cab's on both trucks.
 */
using static Content.CarLevels;
using static Content.Paints;
using static Content.SharedParts;
using static Content.TruckParts;

namespace Content;

/// <summary>A small truck that carries bricks or sacks.</summary>
static class Mini
{
    /// <summary>
    /// The small drawing is enlarged 1.16 times from above. Rise moves the truck after scaling, so
    /// it has to include the factor: an offset of 12 units in the drawing becomes 12 × 1.16 =
    /// 13.92.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("mini",
        new TruckViews.Side(RearWheel: new(74, 164, 0.77f), FrontWheel: new(186, 164, 0.77f), Front: new(217, 155, 0.84f)),
        new TruckViews.Top(RearWheel: new(166, 100, 0.8f), FrontWheel: new(166, 188, 0.8f), Front: 206, Scale: 1.16f, Rise: 13.92f)));

    static readonly Asset<CarBackAttachmentDefinition> Tray = Carrier("tray");
    /// <summary>
    /// Unlike Band, the patch is not affected by the paint mask, and so is used as drawn.
    /// </summary>
    static readonly Asset<CarBodyDetailDefinition> Patch = Detail("mini-patch");
    static readonly Asset<TruckCargoDetailDefinition> TrayPaint = Cargo("tray-paint");
    static readonly Asset<TruckCargoDetailDefinition> TrayFittings = Cargo("tray-fittings", isSeenFromSide: false);
    static readonly Asset<TruckCargoDetailDefinition> Bricks = Cargo("bricks");
    static readonly Asset<TruckCargoDetailDefinition> Duck = Cargo("duck");
    static readonly Asset<CarBodyDetailDefinition> Band = Detail("mini-band", isPainted: true);
    static readonly Asset<TruckCargoDetailDefinition> Sacks = Cargo("sacks");

    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new(Car(1, "Dusty Crumb", Build, body: Paint(0x8FB4D6, 0.1f),
                front: (LampOld, AsDrawn), back: (Tray, AsDrawn), wheel: (Steel, AsDrawn),
                details: [(Patch, AsDrawn)]),
                cargo: [new(TrayPaint, Paint(0xC98F62, 0.08f)), new(TrayFittings, AsDrawn), new(Bricks, AsDrawn), new(Duck, AsDrawn)]),
            new(Car(2, "Sack Hopper", Build, body: Paint(0xFFC928, 0.26f),
                front: (LampRound, AsDrawn), back: (Tray, AsDrawn), wheel: (Classic, AsDrawn), rim: (Cap, Paint(0xFF7A4A, 0.85f)),
                details: [(Band, Paint(0xFFFFFF, 0.26f))]),
                cargo: [new(TrayPaint, Paint(0xFF7A4A, 0.2f)), new(TrayFittings, AsDrawn), new(Sacks, AsDrawn)]),
        ],
    });
}
