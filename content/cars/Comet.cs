/*
 * Defines a body with its own wheel and front attachment, and the cars 58 to 60 that use it. Two
 * of the cars have a tail and a stream that are attached bare and then sprayed, while the third
 * has a rainbow in their place. Levels lists these details from the lowest layer to the topmost,
 * and Build gives the positions at which both views place the other parts.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Cars in the shape of a comet with its tail.</summary>
static class Comet
{
    /// <summary>
    /// Back and Front become mounts at x = 128 with scale 1. The back attachment therefore covers y
    /// = 98 - 64 = 34 to 162 from above. The side view uses its own mounts, with the front
    /// attachment much higher than the back one.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("comet",
        new CarViews.Side(RearWheel: new(117, 168, 0.9f), FrontWheel: new(213, 168, 0.9f),
            Back: new(108, 138, 0.9f), Front: new(231, 76)),
        new CarViews.Top(RearWheel: new(162, 118, 0.85f), FrontWheel: new(162, 184, 0.85f),
            Back: 98, Front: 214, AreDetailsBelowTrim: true)));

    /// <summary>
    /// From the side, the rim is a separate image above this wheel. From above no rim image is
    /// created, so only the wheel's own drawing shows there.
    /// </summary>
    public static readonly Asset<CarWheelDefinition> Orbit = new(() => new() { Sprites = Pictures("bodies/comet/orbit") });
    public static readonly Asset<CarFrontAttachmentDefinition> Spark = new(() => new() { Sprites = Pictures("bodies/comet/spark") });
    public static readonly Asset<CarBodyDetailDefinition> Facets = Detail("comet/facets", isPainted: true);
    /// <summary>
    /// Has two states: tail-unpainted is shown until the spraying, and the paint mask then reveals
    /// the painted one. Both drawings are needed.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Tail = Detail("comet/tail", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Stream = Detail("comet/stream", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Dust = Detail("comet/dust");
    /// <summary>
    /// Not affected by the paint mask, so it is attached in its final colours, unlike Tail and
    /// Stream.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Rainbow = Detail("comet/rainbow");
    public static readonly Asset<CarBodyDetailDefinition> Ring = Detail("comet/ring");
    public static readonly Asset<CarBodyDetailDefinition> Sparkles = Detail("comet/sparkles");

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(58, "Aurora Drift", Build, body: Paint(0x5FE8B4, 0.6f),
                front: (Spark, Paint(0xFFFFFF, 0.5f)), back: (Jet, Chrome), wheel: (Orbit, Chrome), rim: (Glow, Paint(0x6BFFC0, 0)),
                details:
                [
                    (Facets, Paint(0xC8FFE0, 0.5f)), (Tail, Paint(0x13A890, 0.4f)), (Stream, Paint(0xB4FF7A, 0.4f)), (Dust, AsDrawn),
                    (Sparkles, AsDrawn),
                ]),
            Car(59, "Nebula Dancer", Build, body: Paint(0xFF5FC4, 0.8f),
                front: (Spark, Paint(0xFFE45C, 0.5f)), back: (Jet, Gold), wheel: (Orbit, Gold), rim: (Glow, Paint(0xFF7BF2, 0)),
                details:
                [
                    (Facets, Paint(0xFF9BE0, 0.75f)), (Tail, Paint(0x6A4BFF, 0.4f)), (Stream, Paint(0xFF7BE0, 0.4f)), (Dust, AsDrawn),
                    (Ring, AsDrawn), (Sparkles, AsDrawn),
                ]),
            Car(60, "Wish Come True", Build, body: Paint(0xFFC21F, 0.45f),
                front: (Spark, Paint(0xFFFFFF, 0.5f)), back: (Jet, Gold), wheel: (Orbit, Gold), rim: (Glow, Paint(0xFFE45C, 0)),
                details: [(Facets, Paint(0xFFE873, 0.5f)), (Rainbow, AsDrawn), (Ring, AsDrawn), (Sparkles, AsDrawn)]),
        ],
    });
}
