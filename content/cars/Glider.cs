/*
 * Defines the glider body and its cars 28 to 30. Build places the parts in both views, the detail
 * fields name the pictures made for this body, and Levels combines them with the nose cone, jet,
 * hover wheels and glow rim from SharedParts. Those four shared parts are the same on all three
 * cars, so the cars differ only in their materials and in their details.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Cars that hover a little above the road.</summary>
static class Glider
{
    /// <summary>
    /// IsNoseOnTop is set here, while the other bodies leave it at its default. In the top view the
    /// single numbers Back and Front lie on the same axis as the second number of the wheels, which
    /// gives the order 30, 78, 178, 236 from tail to nose. Keep that order when moving a part.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("glider",
        new CarViews.Side(RearWheel: new(72, 163), FrontWheel: new(182, 163),
            Back: new(26, 136), Front: new(226, 148)),
        new CarViews.Top(RearWheel: new(167, 78), FrontWheel: new(167, 178, 0.9f),
            Back: 30, Front: 236, IsNoseOnTop: true)));

    public static readonly Asset<CarBodyDetailDefinition> Belly = Detail("glider/belly", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Line = Detail("glider/line", isPainted: true);
    /// <summary>
    /// The first car uses this fin and the second uses Bigfin; the third has Wings in their place.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Fin = Detail("glider/fin", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Bigfin = Detail("glider/bigfin", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Wings = Detail("glider/wings");
    /// <summary>
    /// Hides the rim Star of SharedParts inside this class, because a class's own members win over
    /// names from using static. A star rim here would have to be written as SharedParts.Star.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Star = Detail("glider/star", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Crown = Detail("glider/crown");
    /// <summary>
    /// Takes the same colour as the Glow rim on each car, such as 0x4FF0FF on car 28, with a
    /// shininess of 0. Change both together to keep them matched.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Flame = Detail("glider/flame");

    /// <summary>
    /// Paints on one car mostly share the shininess of its body: 0.66, 0.7, then 0.8. The flame and
    /// the glow at 0, and the star of car 30 at 0.2, are the exceptions.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(28, "Cloud Skipper", Build, body: Paint(0xF2F6FF, 0.66f),
                front: (NoseCone, Paint(0x35B8FF, 0.66f)), back: (Jet, Chrome), wheel: (Hover, Chrome), rim: (Glow, Paint(0x4FF0FF, 0)),
                details:
                [
                    (Belly, Paint(0x35B8FF, 0.66f)), (Line, Paint(0x4FF0FF, 0.66f)), (Fin, Paint(0x35B8FF, 0.66f)),
                    (Flame, Paint(0x4FF0FF, 0)),
                ]),
            Car(29, "Starry Plum", Build, body: Paint(0xB54DFF, 0.7f),
                front: (NoseCone, Paint(0xFF62C0, 0.7f)), back: (Jet, Chrome), wheel: (Hover, Chrome), rim: (Glow, Paint(0xFF7BF2, 0)),
                details:
                [
                    (Belly, Paint(0xFF62C0, 0.7f)), (Line, Paint(0xFF9BF5, 0.7f)), (Bigfin, Paint(0xFF62C0, 0.7f)),
                    (Star, Paint(0xFFFFFF, 0.7f)), (Flame, Paint(0xFF7BF2, 0)),
                ]),
            Car(30, "Star Majesty", Build, body: Paint(0xFFC928, 0.8f),
                front: (NoseCone, Paint(0xFF8A1F, 0.8f)), back: (Jet, Gold), wheel: (Hover, Gold), rim: (Glow, Paint(0xFFE45C, 0)),
                details:
                [
                    (Belly, Paint(0xFF8A1F, 0.8f)), (Line, Paint(0xFFFFFF, 0.8f)), (Wings, AsDrawn), (Star, Paint(0xFF4F7B, 0.2f)),
                    (Crown, AsDrawn), (Flame, Paint(0xFFE45C, 0)),
                ]),
        ],
    });
}
