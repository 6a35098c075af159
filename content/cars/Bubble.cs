/*
 * Describes one car body: where its parts sit on the canvas, which details belong to it, and the
 * three cars that use it. Levels combines Build and the detail fields with shared parts and
 * materials. CarLevels.All then collects these cars with those of the other bodies and sorts them
 * by number.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Small, round cars, the first ones of the game.</summary>
static class Bubble
{
    /// <summary>
    /// ToRect centres a square on each mount. A side wheel is 96 * 0.79 = 75.84 wide, so the rear
    /// one spans x = 54.08 to 129.92.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("bubble",
        new CarViews.Side(RearWheel: new(92, 163.5f, 0.79f), FrontWheel: new(168, 163.5f, 0.79f),
            Back: new(68, 155.5f, 0.85f), Front: new(188, 155.5f, 0.85f)),
        new CarViews.Top(RearWheel: new(170, 92, 0.8f), FrontWheel: new(170, 168, 0.8f),
            Back: 60, Front: 196)));

    /// <summary>
    /// The sprite from above is null, so the antenna has a picture only in the side view.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Antenna = Detail("bubble/antenna", isSeenFromAbove: false);
    public static readonly Asset<CarBodyDetailDefinition> Patch = Detail("bubble/patch");
    public static readonly Asset<CarBodyDetailDefinition> Band = Detail("bubble/band", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Roof = Detail("bubble/roof", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Luggage = Detail("bubble/luggage");

    /// <summary>
    /// Rusty passes no rim, which leaves both its WheelDetail and WheelDetailMaterial null.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(1, "Rusty", Build, body: Paint(0x9ADBC0, 0.1f),
                front: (Bumper, Metal(0xC3C2D8, 0.1f)), back: (WindUpKey, AsDrawn), wheel: (Steel, AsDrawn),
                details: [(Patch, AsDrawn), (Antenna, AsDrawn)]),
            Car(2, "Cherry Pip", Build, body: Paint(0xFF5548, 0.22f),
                front: (Bumper, Chrome), back: (TailPipe, Chrome), wheel: (Classic, AsDrawn), rim: (Cap, Paint(0xFF5548, 0.85f)),
                details: [(Band, Paint(0xFFF3D6, 0.22f))]),
            Car(3, "Honey Picnic", Build, body: Paint(0xFFC928, 0.28f),
                front: (Bumper, Chrome), back: (TailPipe, Chrome), wheel: (Classic, AsDrawn), rim: (Cap, Paint(0xFFC928, 0.85f)),
                details: [(Roof, Paint(0xFFF6E0, 0.28f)), (Luggage, AsDrawn)]),
        ],
    });
}
