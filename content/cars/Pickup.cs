/*
 * Defines the pickup body and its cars 10 to 12. Build places the parts around the big wheels, the
 * detail fields name the loads, bars and patterns of this body, and Levels joins them to shared
 * wheels, rims and attachments. The step from the first car to the others is a change of wheel,
 * from steel to off-road, and of front piece, from bumper to bull bar.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Pickup trucks with big wheels and a bed for loads.</summary>
static class Pickup
{
    /// <summary>
    /// The wheels at 1.15 are raised to 154: 154 + 25 × 1.15 = 182.75, just under the 183 that most
    /// bodies reach.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("pickup",
        new CarViews.Side(RearWheel: new(66, 154, 1.15f), FrontWheel: new(187, 154, 1.15f),
            Back: new(32, 145.5f), Front: new(220, 145.5f)),
        new CarViews.Top(RearWheel: new(173, 76, 1.2f), FrontWheel: new(173, 184, 1.2f),
            Back: 30, Front: 224)));

    public static readonly Asset<CarBodyDetailDefinition> Crates = Detail("pickup/crates");
    public static readonly Asset<CarBodyDetailDefinition> Stripes = Detail("pickup/stripes", isPainted: true);
    /// <summary>
    /// Carries neither paint flag but still gets a material from Levels: chrome on car 11 and gold
    /// on car 12.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Rollbar = Detail("pickup/rollbar");
    public static readonly Asset<CarBodyDetailDefinition> Stacks = Detail("pickup/stacks");
    /// <summary>
    /// Used with AsDrawn, so the picture's own colours show although the detail is marked as
    /// painted.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Flames = Detail("pickup/flames", isPainted: true);

    /// <summary>
    /// Car 10 passes no rim, as that argument is optional; its steel wheel is used without one.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(10, "Apple Cart", Build, body: Paint(0xF0483E, 0.36f),
                front: (Bumper, Chrome), back: (TailPipe, Chrome), wheel: (Steel, AsDrawn),
                details: [(Crates, AsDrawn)]),
            Car(11, "Muddy Lime", Build, body: Paint(0x9BDD1F, 0.4f),
                front: (BullBar, Chrome), back: (SpareWheel, AsDrawn), wheel: (OffRoad, AsDrawn), rim: (Star, Chrome),
                details: [(Stripes, Paint(0x4A3F84, 0.4f)), (Rollbar, Chrome)]),
            Car(12, "Night Ember", Build, body: Paint(0x453C7C, 0.42f),
                front: (BullBar, Chrome), back: (TwinPipe, Chrome), wheel: (OffRoad, AsDrawn), rim: (Star, BrightGold),
                details: [(Flames, AsDrawn), (Rollbar, Gold), (Stacks, AsDrawn)]),
        ],
    });
}
