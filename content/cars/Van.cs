/*
 * Describes the three vans with the numbers 7 to 9. Each entry of Levels starts from the same
 * Build and Bumper, and differs in its paints, its rear part and wheels, and the details that it
 * picks from the fields above. The remaining parts and paints come in through the static usings.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>High vans, such as an ice cream van and a camper.</summary>
static class Van
{
    /// <summary>
    /// As seen from above, the wheels share the first number (171) and the length runs along the
    /// second, from 80 at the rear to 184 at the front. The side view has the length in the first
    /// number instead, from 70 to 188.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("van",
        new CarViews.Side(RearWheel: new(70, 160.5f, 0.9f), FrontWheel: new(188, 160.5f, 0.9f),
            Back: new(37, 158, 0.95f), Front: new(219, 158, 0.95f)),
        new CarViews.Top(RearWheel: new(171, 80), FrontWheel: new(171, 184),
            Back: 34, Front: 220)));

    /// <summary>
    /// Cars 7 and 9 use this detail. It is the one van detail that is declared as not seen from
    /// above.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Windows = Detail("van/windows", isSeenFromAbove: false);
    public static readonly Asset<CarBodyDetailDefinition> Roof = Detail("van/roof", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Drip = Detail("van/drip", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Hatch = Detail("van/hatch");
    public static readonly Asset<CarBodyDetailDefinition> Cone = Detail("van/cone");
    public static readonly Asset<CarBodyDetailDefinition> Sweep = Detail("van/sweep", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Line = Detail("van/line", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Tent = Detail("van/tent");

    /// <summary>
    /// Painted details repeat the second Paint number of their body: 0.34 for car 7, 0.36 for car 8
    /// and 0.4 for car 9. The caps of cars 7 and 8 also repeat the body's colour, with 0.85. To
    /// repaint a van, change these values together.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(7, "Lagoon Van", Build, body: Paint(0x14BFC4, 0.34f),
                front: (Bumper, Chrome), back: (TailPipe, Chrome), wheel: (Classic, AsDrawn), rim: (Cap, Paint(0x14BFC4, 0.85f)),
                details: [(Roof, Paint(0xFFF3DC, 0.34f)), (Windows, AsDrawn)]),
            Car(8, "Miss Scoops", Build, body: Paint(0xFF6AA8, 0.36f),
                front: (Bumper, Chrome), back: (TailPipe, Chrome), wheel: (Classic, AsDrawn), rim: (Cap, Paint(0xFF6AA8, 0.85f)),
                details: [(Drip, Paint(0xFFF6E0, 0.36f)), (Hatch, AsDrawn), (Cone, AsDrawn)]),
            Car(9, "Moon Camper", Build, body: Paint(0x8A5BFF, 0.4f),
                front: (Bumper, Chrome), back: (SpareWheel, AsDrawn), wheel: (Sport, AsDrawn), rim: (Star, Chrome),
                details: [(Sweep, Paint(0xFFDD66, 0.4f)), (Line, Paint(0xFFFFFF, 0.4f)), (Windows, AsDrawn), (Tent, AsDrawn)]),
        ],
    });
}
