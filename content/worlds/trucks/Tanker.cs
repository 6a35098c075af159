/*
 * Defines the tanker body and trucks 9 and 10. Build places two axles and the headlights. Levels
 * gives both trucks the same tank and cab stripe, then turns each into an animal with one extra
 * part on the cab and one on the tank.
 */
using static Content.CarLevels;
using static Content.Paints;
using static Content.SharedParts;
using static Content.TruckParts;

namespace Content;

/// <summary>A truck with a tank that looks like the body of a cow or a bee.</summary>
static class Tanker
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("tanker",
        new TruckViews.Side(RearWheel: new(46, 161, 0.88f), FrontWheel: new(208, 161, 0.88f), Front: new(236, 153, 0.95f)),
        new TruckViews.Top(RearWheel: new(170, 66), FrontWheel: new(170, 204), Front: 228)));

    static readonly Asset<CarBackAttachmentDefinition> Tank = Carrier("tank");
    static readonly Asset<CarBodyDetailDefinition> Sweep = Detail("tanker-sweep", isPainted: true);
    /// <summary>
    /// Ears and feelers are cab details, while the matching Cow and Bee are cargo details. The
    /// latter lie below the tank in the object tree and move with it, so each animal needs an entry
    /// in both lists.
    /// </summary>
    static readonly Asset<CarBodyDetailDefinition> CowEars = Detail("cow-ears");
    static readonly Asset<TruckCargoDetailDefinition> TankPaint = Cargo("tank-paint");
    static readonly Asset<TruckCargoDetailDefinition> Cow = Cargo("cow");
    static readonly Asset<CarBodyDetailDefinition> Feelers = Detail("feelers");
    static readonly Asset<TruckCargoDetailDefinition> Bee = Cargo("bee");

    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new(Car(9, "Moo Express", Build, body: Paint(0x9BDD1F, 0.44f),
                front: (LampRound, AsDrawn), back: (Tank, AsDrawn), wheel: (Classic, AsDrawn), rim: (Cap, Paint(0x9BDD1F, 0.85f)),
                details: [(Sweep, Paint(0xFFFFFF, 0.44f)), (CowEars, AsDrawn)]),
                cargo: [new(TankPaint, Paint(0xFFFFFF, 0.5f)), new(Cow, AsDrawn)]),
            new(Car(10, "Honey Hauler", Build, body: Paint(0xFF9A1A, 0.48f),
                front: (LampGold, AsDrawn), back: (Tank, AsDrawn), wheel: (Sport, AsDrawn), rim: (Wire, Chrome),
                details: [(Sweep, Paint(0x4A3F84, 0.48f)), (Feelers, AsDrawn)]),
                cargo: [new(TankPaint, Paint(0xFFC928, 0.55f)), new(Bee, AsDrawn)]),
        ],
    });
}
