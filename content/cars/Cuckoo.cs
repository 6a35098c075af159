/*
 * Describes a body and the cars 43 to 45 that are built on it, with a cog as their common wheel.
 * Levels gives each car a roof in its own paint and one of three details: a door, a bird or a
 * golden bird. The roof goes through both stages of the building animation, first attached
 * unpainted and then sprayed together with the body.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Cars in the shape of a cuckoo clock.</summary>
static class Cuckoo
{
    /// <summary>
    /// The front attachment is 128 * 0.9 = 115.2 wide from the side, so its frame spans x = 166.4
    /// to 281.6 and passes the canvas edge at 256.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("cuckoo",
        new CarViews.Side(RearWheel: new(72, 160, 0.92f), FrontWheel: new(190, 160, 0.92f),
            Back: new(40, 132), Front: new(224, 150, 0.9f)),
        new CarViews.Top(RearWheel: new(173, 72), FrontWheel: new(173, 190),
            Back: 34, Front: 224)));

    /// <summary>
    /// One drawing serves all three cars, which differ in the material that Levels passes with it.
    /// </summary>
    public static readonly Asset<CarWheelDefinition> Cog = new(() => new() { Sprites = Pictures("bodies/cuckoo/cog") });
    /// <summary>
    /// Needs roof-unpainted besides the usual drawings, since it is visible before the paint
    /// arrives.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Roof = Detail("cuckoo/roof", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Door = Detail("cuckoo/door");
    public static readonly Asset<CarBodyDetailDefinition> Bird = Detail("cuckoo/bird");
    public static readonly Asset<CarBodyDetailDefinition> Goldbird = Detail("cuckoo/goldbird");
    public static readonly Asset<CarBodyDetailDefinition> Cones = Detail("cuckoo/cones", isSeenFromAbove: false);
    /// <summary>
    /// Unlike the roof, it has no unpainted drawing and first appears with the spraying.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Walls = Detail("cuckoo/walls", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Moon = Detail("cuckoo/moon");

    /// <summary>
    /// The lambda reads the fields above when it runs. Walls precede the roof in Cheeky Cuckoo, so
    /// the roof is drawn over them.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(43, "Tick Tock Lodge", Build, body: Paint(0xD98A45, 0.4f),
                front: (Bumper, Chrome), back: (WindUpKey, AsDrawn), wheel: (Cog, Paint(0xFFCE48, 0.5f)), rim: (Cap, Chrome),
                details: [(Roof, Paint(0xE8453C, 0.4f)), (Door, AsDrawn), (Cones, AsDrawn)]),
            Car(44, "Cheeky Cuckoo", Build, body: Paint(0xFFE7BE, 0.46f),
                front: (Bumper, Chrome), back: (WindUpKey, AsDrawn), wheel: (Cog, Paint(0xFF7A45, 0.5f)), rim: (Star, Chrome),
                details: [(Walls, Paint(0x3FBF8A, 0.5f)), (Roof, Paint(0x1FA98A, 0.5f)), (Bird, AsDrawn), (Cones, AsDrawn)]),
            Car(45, "Midnight Chime", Build, body: Paint(0x4A45B8, 0.6f),
                front: (Bumper, Gold), back: (WindUpKey, AsDrawn), wheel: (Cog, Gold), rim: (Star, BrightGold),
                details: [(Roof, Paint(0x7F5BFF, 0.45f)), (Goldbird, AsDrawn), (Moon, AsDrawn), (Cones, AsDrawn)]),
        ],
    });
}
