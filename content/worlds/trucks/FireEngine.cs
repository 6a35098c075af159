/*
 * Defines the fire engine body and trucks 13 and 14. Build fixes where wheels and headlights sit,
 * while the other fields each describe one part that Levels can put on a truck. Parts made with
 * Detail go on the cab and those made with Cargo go on the locker, so they belong in different
 * lists. Both trucks carry the same locker and hose; the second has the other ladder and adds a
 * shield.
 */
using static Content.CarLevels;
using static Content.Paints;
using static Content.SharedParts;
using static Content.TruckParts;

namespace Content;

/// <summary>A truck with lockers, hose and ladder.</summary>
static class FireEngine
{
    /// <summary>
    /// There is no MiddleWheel, so these trucks have two axles. The wheels in Top give no scale and
    /// take the default of Mount.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("fire",
        new TruckViews.Side(RearWheel: new(60, 160, 0.93f), FrontWheel: new(204, 160, 0.93f), Front: new(234, 153, 0.95f)),
        new TruckViews.Top(RearWheel: new(173, 70), FrontWheel: new(173, 200), Front: 224)));

    static readonly Asset<CarBackAttachmentDefinition> Locker = Carrier("locker");
    static readonly Asset<CarBodyDetailDefinition> Band = Detail("fire-band", isPainted: true);
    /// <summary>
    /// Seen from above, the load is drawn after the cab's details, so the ladder covers the beacon
    /// where they overlap. In the side view the details are drawn after the load.
    /// </summary>
    static readonly Asset<CarBodyDetailDefinition> Beacon = Detail("beacon");
    static readonly Asset<TruckCargoDetailDefinition> LockerPaint = Cargo("locker-paint");
    static readonly Asset<TruckCargoDetailDefinition> LockerFittings = Cargo("locker-fittings");
    static readonly Asset<TruckCargoDetailDefinition> LockerLine = Cargo("locker-line");
    static readonly Asset<TruckCargoDetailDefinition> Hose = Cargo("hose", isSeenFromAbove: false);
    static readonly Asset<TruckCargoDetailDefinition> Ladder = Cargo("ladder");
    static readonly Asset<CarBodyDetailDefinition> Shield = Detail("fire-shield", isSeenFromAbove: false);
    static readonly Asset<TruckCargoDetailDefinition> LadderUp = Cargo("ladder-up");

    /// <summary>
    /// On each truck LockerPaint repeats the paint of the body and LockerLine that of the band, so
    /// change them in pairs to keep cab and locker matching.
    /// </summary>
    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new(Car(13, "Ladder Blaze", Build, body: Paint(0xF4323F, 0.54f),
                front: (LampSquare, AsDrawn), back: (Locker, AsDrawn), wheel: (Sport, AsDrawn), rim: (Star, Chrome),
                details: [(Band, Paint(0xFFFFFF, 0.54f)), (Beacon, AsDrawn)]),
                cargo:
                [
                    new(LockerPaint, Paint(0xF4323F, 0.54f)), new(LockerFittings, AsDrawn), new(LockerLine, Paint(0xFFFFFF, 0.54f)),
                    new(Hose, AsDrawn), new(Ladder, AsDrawn),
                ]),
            new(Car(14, "Emerald Alarm", Build, body: Paint(0x0FB57C, 0.64f),
                front: (LampSun, AsDrawn), back: (Locker, AsDrawn), wheel: (Sport, AsDrawn), rim: (Claw, BrightGold),
                details: [(Band, Paint(0xFFD04A, 0.7f)), (Shield, AsDrawn), (Beacon, AsDrawn)]),
                cargo:
                [
                    new(LockerPaint, Paint(0x0FB57C, 0.64f)), new(LockerFittings, AsDrawn), new(LockerLine, Paint(0xFFD04A, 0.7f)),
                    new(Hose, AsDrawn), new(LadderUp, AsDrawn),
                ]),
        ],
    });
}
