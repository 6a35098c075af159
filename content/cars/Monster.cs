/*
 * Defines the monster body and its cars 40 to 42. Build makes room for the huge wheels in both
 * views, the fields below it name the fang bar and the details of this body, and Levels dresses
 * the three cars with them. All three use the fang bar in front and the off-road wheel from
 * SharedParts, so they differ in paint, rim, back piece and details.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Cars in the shape of a furry monster, with the largest wheels of all cars.</summary>
static class Monster
{
    /// <summary>
    /// The third number of the wheels, 1.38 from the side and 1.75 from above, is higher than on
    /// any other body. The centre is raised to 148 to match: 148 + 25 × 1.38 = 182.5, close to the
    /// usual 183. From above, the wheels also move outwards to 184, where other bodies stay at 175
    /// or less.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("monster",
        new CarViews.Side(RearWheel: new(65, 148, 1.38f), FrontWheel: new(191, 148, 1.38f),
            Back: new(34, 100), Front: new(226, 116, 0.9f)),
        new CarViews.Top(RearWheel: new(184, 66, 1.75f), FrontWheel: new(184, 190, 1.75f),
            Back: 30, Front: 226)));

    /// <summary>
    /// Gets its colour from the material in Levels: chrome on the first two cars, gold on the
    /// third.
    /// </summary>
    public static readonly Asset<CarFrontAttachmentDefinition> FangBar = new(() => new() { Sprites = Pictures("bodies/monster/fang-bar") });
    public static readonly Asset<CarBodyDetailDefinition> Spots = Detail("monster/spots", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Stripes = Detail("monster/stripes", isPainted: true);
    /// <summary>
    /// Left out of the view from above, unlike Eyes, which keeps the default. Cars 40 and 42 have
    /// this one and car 41 has Eyes.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Eye = Detail("monster/eye", isSeenFromAbove: false);
    public static readonly Asset<CarBodyDetailDefinition> Eyes = Detail("monster/eyes");
    public static readonly Asset<CarBodyDetailDefinition> Horns = Detail("monster/horns");
    public static readonly Asset<CarBodyDetailDefinition> Spikes = Detail("monster/spikes", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Ice = Detail("monster/ice");

    /// <summary>
    /// Star is the rim from SharedParts here, as this class has no field of that name. Adding one
    /// would hide the rim.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(40, "Fuzzy Grape", Build, body: Paint(0x9A5BFF, 0.3f),
                front: (FangBar, Chrome), back: (TwinPipe, Chrome), wheel: (OffRoad, AsDrawn), rim: (Star, Chrome),
                details: [(Spots, Paint(0xFF8FE0, 0.3f)), (Eye, AsDrawn)]),
            Car(41, "Gobble Lime", Build, body: Paint(0x7FD62A, 0.34f),
                front: (FangBar, Chrome), back: (Motor, AsDrawn), wheel: (OffRoad, AsDrawn), rim: (Claw, Paint(0xFF7A2F, 0.6f)),
                details: [(Stripes, Paint(0x1FA36B, 0.3f)), (Spikes, Paint(0xFF7A2F, 0.4f)), (Eyes, AsDrawn)]),
            Car(42, "Yeti Stomp", Build, body: Paint(0xA9DDFF, 0.4f),
                front: (FangBar, Gold), back: (TwinPipe, Gold), wheel: (OffRoad, AsDrawn), rim: (Claw, BrightGold),
                details: [(Spots, Paint(0xFFFFFF, 0.3f)), (Ice, AsDrawn), (Horns, AsDrawn), (Eye, AsDrawn)]),
        ],
    });
}
