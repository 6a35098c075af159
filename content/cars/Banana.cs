/*
 * Defines the three banana cars, numbered 34 to 36. Build gives the mounting points for wheels and
 * for front and back parts, once for the side view and once for the top view. Levels puts the cars
 * together: all three share Build and differ in paint, mounted parts and the details laid over the
 * body.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Cars in the shape of a banana.</summary>
static class Banana
{
    /// <summary>
    /// In the side view both wheels share the height 160.5, which keeps the car level, so change
    /// them together. In the top view the second wheel number runs along the car: 84 and 178 lie
    /// between Back at 54 and Front at 214.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("banana",
        new CarViews.Side(RearWheel: new(84, 160.5f, 0.9f), FrontWheel: new(182, 160.5f, 0.9f),
            Back: new(44, 126, 0.9f), Front: new(208, 146, 0.8f)),
        new CarViews.Top(RearWheel: new(166, 84, 0.95f), FrontWheel: new(166, 178, 0.95f),
            Back: 54, Front: 214)));

    /// <summary>
    /// Details without a flag, such as this one, are used AsDrawn in Levels, while those with
    /// isPainted are given a Paint there.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Sticker = Detail("banana/sticker");
    public static readonly Asset<CarBodyDetailDefinition> Ends = Detail("banana/ends", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Flesh = Detail("banana/flesh", isPainted: true);
    /// <summary>
    /// The only detail here with isMountedUnpainted. Levels gives it a paint too, 0xFFE36B, a paler
    /// yellow than the body's 0xFFD21F.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Flap = Detail("banana/flap", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Dip = Detail("banana/dip", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Sprinkles = Detail("banana/sprinkles");
    public static readonly Asset<CarBodyDetailDefinition> Cherry = Detail("banana/cherry");

    /// <summary>
    /// Colours are written as red, green and blue bytes: 0xFFD21F is 255, 210, 31. Cars 34 and 35
    /// give Ends the same brown, so a new shade has to be entered twice to keep them alike.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(34, "Green Giggle", Build, body: Paint(0xA6DB2A, 0.5f),
                front: (Bumper, Chrome), back: (TailPipe, Chrome), wheel: (Classic, AsDrawn), rim: (Cap, Paint(0xFF5A8A, 0.85f)),
                details: [(Ends, Paint(0x8A6A3A, 0.2f)), (Sticker, AsDrawn)]),
            Car(35, "Monkey Business", Build, body: Paint(0xFFD21F, 0.55f),
                front: (Bumper, Chrome), back: (TwinPipe, Chrome), wheel: (Sport, AsDrawn), rim: (Wire, Chrome),
                details: [(Flesh, Paint(0xFFF3CF, 0.3f)), (Ends, Paint(0x8A6A3A, 0.2f)), (Flap, Paint(0xFFE36B, 0.5f))]),
            Car(36, "Choco Chimp", Build, body: Paint(0x9A5230, 0.6f),
                front: (Bumper, Gold), back: (BigPipe, Gold), wheel: (Sport, AsDrawn), rim: (Star, BrightGold),
                details: [(Dip, Paint(0xFF8FC0, 0.6f)), (Sprinkles, AsDrawn), (Cherry, AsDrawn)]),
        ],
    });
}
