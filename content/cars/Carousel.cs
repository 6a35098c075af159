/*
 * Sets up a body that shows a different figure on each of its three cars, numbered 49 to 51. Build
 * places the wheels and attachments, and the detail fields supply the layers that Levels stacks on
 * the body. Most of these layers have a drawing from the side only, so from above a car shows
 * little more than its stripes and, on one car, balloons.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Cars that carry a carousel.</summary>
static class Carousel
{
    /// <summary>
    /// OnTrack adds the details after the trim, and AreDetailsBelowTrim moves them one place down,
    /// so the trim covers the stripes and balloons from above. The flag does not affect the side
    /// view, where the details are below the trim anyway.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("carousel",
        new CarViews.Side(RearWheel: new(70, 162.5f, 0.83f), FrontWheel: new(186, 162.5f, 0.83f),
            Back: new(38, 152, 0.9f), Front: new(218, 152, 0.9f)),
        new CarViews.Top(RearWheel: new(180, 74, 0.95f), FrontWheel: new(180, 184, 0.95f),
            Back: 34, Front: 222, AreDetailsBelowTrim: true)));

    /// <summary>
    /// Being paint only, the stripes follow the paint mask and appear during the spraying, not in
    /// the step that attaches details.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Stripes = Detail("carousel/stripes", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Lamps = Detail("carousel/lamps", isSeenFromAbove: false);
    public static readonly Asset<CarBodyDetailDefinition> Base = Detail("carousel/base", isPainted: true, isSeenFromAbove: false);
    public static readonly Asset<CarBodyDetailDefinition> Horse = Detail("carousel/horse", isSeenFromAbove: false);
    public static readonly Asset<CarBodyDetailDefinition> Pony = Detail("carousel/pony", isSeenFromAbove: false);
    public static readonly Asset<CarBodyDetailDefinition> Unicorn = Detail("carousel/unicorn", isSeenFromAbove: false);
    /// <summary>
    /// Keeps the default for isSeenFromAbove, so balloons-top is looked up as well as
    /// balloons-side.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Balloons = Detail("carousel/balloons");
    public static readonly Asset<CarBodyDetailDefinition> Flag = Detail("carousel/flag", isSeenFromAbove: false);

    /// <summary>
    /// The order of the details is the drawing order: the base comes before the lamps and the
    /// figure, which are therefore drawn over it.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(49, "Merry Whirl", Build, body: Paint(0xFF6AA8, 0.56f),
                front: (Bumper, Chrome), back: (TailPipe, Chrome), wheel: (Classic, AsDrawn), rim: (Cap, Paint(0xFF6AA8, 0.85f)),
                details: [(Stripes, Paint(0xFFF8EC, 0.5f)), (Base, Paint(0xFFE0A8, 0.4f)), (Lamps, AsDrawn), (Horse, AsDrawn)]),
            Car(50, "Balloon Waltz", Build, body: Paint(0x35AFFF, 0.6f),
                front: (Bumper, Chrome), back: (TwinPipe, Chrome), wheel: (Sport, AsDrawn), rim: (Star, Chrome),
                details:
                [
                    (Stripes, Paint(0xFFE36B, 0.5f)), (Base, Paint(0xFFFFFF, 0.4f)), (Lamps, AsDrawn), (Pony, AsDrawn),
                    (Balloons, AsDrawn), (Flag, AsDrawn),
                ]),
            Car(51, "Unicorn Gala", Build, body: Paint(0x12B37E, 0.68f),
                front: (Bumper, Gold), back: (BigPipe, Gold), wheel: (Sport, AsDrawn), rim: (Star, BrightGold),
                details:
                [
                    (Stripes, Paint(0xFFF3D6, 0.6f)), (Base, Paint(0xFFC928, 0.7f)), (Lamps, AsDrawn), (Unicorn, AsDrawn),
                    (Flag, AsDrawn),
                ]),
        ],
    });
}
