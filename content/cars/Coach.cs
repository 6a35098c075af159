/*
 * Describes a body that brings its own wheel, front and back attachments in addition to details,
 * and the cars 52 to 54 made from them. Levels gives those three parts the same metal within a
 * car, and takes just the rim from the shared parts. Build decides where they appear, in one
 * layout for the side and one for the view from above.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Fairy-tale coaches in the shape of a pumpkin.</summary>
static class Coach
{
    /// <summary>
    /// An omitted scale is 1, so the front wheel is 96 wide from the side and the rear one 96 *
    /// 1.31 = 125.76. Far shifts the hidden rear wheel to (67, 146) and shrinks it to 93 percent.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("coach",
        new CarViews.Side(RearWheel: new(58, 150, 1.31f), FrontWheel: new(204, 158),
            Back: new(34, 118), Front: new(214, 116)),
        new CarViews.Top(RearWheel: new(176, 66, 1.25f), FrontWheel: new(176, 200),
            Back: 40, Front: 212)));

    /// <summary>
    /// Pictures needs the path with bodies/ in front, whereas Detail adds that folder itself.
    /// </summary>
    public static readonly Asset<CarWheelDefinition> Wheel = new(() => new() { Sprites = Pictures("bodies/coach/wheel") });
    public static readonly Asset<CarFrontAttachmentDefinition> Lantern = new(() => new() { Sprites = Pictures("bodies/coach/lantern") });
    public static readonly Asset<CarBackAttachmentDefinition> Curl = new(() => new() { Sprites = Pictures("bodies/coach/curl") });
    public static readonly Asset<CarBodyDetailDefinition> Leaves = Detail("coach/leaves");
    public static readonly Asset<CarBodyDetailDefinition> Ribs = Detail("coach/ribs", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Frost = Detail("coach/frost");
    public static readonly Asset<CarBodyDetailDefinition> Crown = Detail("coach/crown");
    public static readonly Asset<CarBodyDetailDefinition> Gems = Detail("coach/gems", isSeenFromAbove: false);

    /// <summary>
    /// Ribs come first where they are used, so that frost, gems and crown are drawn over them.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(52, "Pumpkin Prince", Build, body: Paint(0xFF8A1F, 0.6f),
                front: (Lantern, Gold), back: (Curl, Gold), wheel: (Wheel, Gold), rim: (Cap, Paint(0xFF8A1F, 0.85f)),
                details: [(Leaves, AsDrawn)]),
            Car(53, "Frost Princess", Build, body: Paint(0x8FCBFF, 0.7f),
                front: (Lantern, Chrome), back: (Curl, Chrome), wheel: (Wheel, Chrome), rim: (Cap, Paint(0x8FCBFF, 0.85f)),
                details: [(Ribs, Paint(0xDDF2FF, 0.7f)), (Frost, AsDrawn)]),
            Car(54, "Crown Jewel", Build, body: Paint(0xA42FE6, 0.45f),
                front: (Lantern, Gold), back: (Curl, Gold), wheel: (Wheel, Gold), rim: (Cap, Paint(0xFF4F7B, 0.85f)),
                details: [(Ribs, Paint(0xE0409F, 0.25f)), (Gems, AsDrawn), (Crown, AsDrawn)]),
        ],
    });
}
