/*
 * Describes the three bathtub cars with the numbers 37 to 39. Levels is where the pieces meet:
 * each of its entries combines Build with a body paint, the Tap at the front and a few of the tub
 * details declared above it. Pipes, wheels, rims and ready-made paints come in through the static
 * usings. Levels names the other fields only inside its lambda, so they are read when the lambda
 * runs.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Cars in the shape of a bathtub.</summary>
static class Tub
{
    /// <summary>
    /// The two views use different axes for the car's length. From the side, the wheels share the
    /// second number (160) and the front wheel has the larger first one, 186 against 76. From
    /// above, they share the first number (173) and the front wheel has the larger second one, 186
    /// against 78.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("tub",
        new CarViews.Side(RearWheel: new(76, 160, 0.92f), FrontWheel: new(186, 160, 0.92f),
            Back: new(38, 132, 0.9f), Front: new(226, 98)),
        new CarViews.Top(RearWheel: new(173, 78), FrontWheel: new(173, 186),
            Back: 28, Front: 220)));

    public static readonly Asset<CarFrontAttachmentDefinition> Tap = new(() => new() { Sprites = Pictures("bodies/tub/tap") });
    /// <summary>
    /// Details with isPainted get a Paint in Levels, while the others are listed there with
    /// AsDrawn. Keep the two in step when a detail changes.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Band = Detail("tub/band", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Flowers = Detail("tub/flowers", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Planks = Detail("tub/planks", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Duck = Detail("tub/duck");
    public static readonly Asset<CarBodyDetailDefinition> Washer = Detail("tub/washer");
    public static readonly Asset<CarBodyDetailDefinition> Captain = Detail("tub/captain");
    public static readonly Asset<CarBodyDetailDefinition> Foam = Detail("tub/foam");
    public static readonly Asset<CarBodyDetailDefinition> Shower = Detail("tub/shower");
    public static readonly Asset<CarBodyDetailDefinition> Sail = Detail("tub/sail");

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(37, "Captain Quack", Build, body: Paint(0x4AA3FF, 0.52f),
                front: (Tap, Chrome), back: (TailPipe, Chrome), wheel: (Classic, AsDrawn), rim: (Cap, Paint(0xFFD426, 0.85f)),
                details: [(Band, Paint(0xFFFFFF, 0.5f)), (Duck, AsDrawn)]),
            Car(38, "Bubble Trouble", Build, body: Paint(0xFF8FBF, 0.56f),
                front: (Tap, Chrome), back: (TwinPipe, Chrome), wheel: (Sport, AsDrawn), rim: (Star, Chrome),
                details: [(Flowers, Paint(0xFFFFFF, 0.5f)), (Washer, AsDrawn), (Foam, AsDrawn), (Shower, AsDrawn)]),
            Car(39, "Soapy Corsair", Build, body: Paint(0x1FB98A, 0.62f),
                front: (Tap, Chrome), back: (BigPipe, Gold), wheel: (Sport, AsDrawn), rim: (Claw, BrightGold),
                details: [(Planks, Paint(0xFFD04A, 0.6f)), (Captain, AsDrawn), (Sail, AsDrawn)]),
        ],
    });
}
