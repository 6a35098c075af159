/*
 * Defines the submarine body and its cars 46 to 48. Build places the parts, the fields below it
 * name the propeller and the details of this body, and Levels combines them with shared front
 * pieces, wheels and rims. The propeller fills the back slot on all three cars, where most other
 * bodies have a pipe.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Cars in the shape of a submarine.</summary>
static class Submarine
{
    /// <summary>
    /// The propeller's place at height 118 is well above the front piece at 150, as numbers grow
    /// downwards. The wheels keep the common sum: 161 + 25 × 0.88 = 183.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("submarine",
        new CarViews.Side(RearWheel: new(84, 161, 0.88f), FrontWheel: new(186, 161, 0.88f),
            Back: new(36, 118), Front: new(214, 150, 0.9f)),
        new CarViews.Top(RearWheel: new(170, 84, 0.95f), FrontWheel: new(170, 186, 0.95f),
            Back: 34, Front: 226)));

    /// <summary>
    /// A back attachment, so it replaces a pipe and cannot be combined with one. Its metal comes
    /// from Levels: chrome, chrome, then gold.
    /// </summary>
    public static readonly Asset<CarBackAttachmentDefinition> Propeller = new(() => new() { Sprites = Pictures("bodies/submarine/propeller") });
    public static readonly Asset<CarBodyDetailDefinition> Belly = Detail("submarine/belly", isPainted: true);
    /// <summary>
    /// On car 47 both this fin and Dorsal repeat the body paint, 0x2FA8E0 at 0.6, so they look like
    /// part of the body. Repaint all three together.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Fin = Detail("submarine/fin", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Dorsal = Detail("submarine/dorsal", isMountedUnpainted: true);
    /// <summary>
    /// Drawn in its own colours on cars 47 and 48, as are Lure and Dots on car 48.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Smile = Detail("submarine/smile");
    public static readonly Asset<CarBodyDetailDefinition> Lure = Detail("submarine/lure");
    public static readonly Asset<CarBodyDetailDefinition> Dots = Detail("submarine/dots");

    /// <summary>
    /// The belly is a little duller than the body on each car, for example 0.5 against 0.56 on car
    /// 46. Star and Turbine are rims from SharedParts, as no field here hides them.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(46, "Mango Diver", Build, body: Paint(0xFFA51F, 0.56f),
                front: (RallyBumper, AsDrawn), back: (Propeller, Chrome), wheel: (Classic, AsDrawn), rim: (Cap, Paint(0xFF5548, 0.85f)),
                details: [(Belly, Paint(0xFFF3D6, 0.5f)), (Fin, Paint(0xFF5548, 0.5f))]),
            Car(47, "Sharky Shore", Build, body: Paint(0x2FA8E0, 0.6f),
                front: (Bumper, Chrome), back: (Propeller, Chrome), wheel: (Sport, AsDrawn), rim: (Star, Chrome),
                details:
                [
                    (Belly, Paint(0xFFFFFF, 0.5f)), (Fin, Paint(0x2FA8E0, 0.6f)), (Dorsal, Paint(0x2FA8E0, 0.6f)), (Smile, AsDrawn),
                ]),
            Car(48, "Lantern Deep", Build, body: Paint(0x6A3FC8, 0.66f),
                front: (Bumper, Gold), back: (Propeller, Gold), wheel: (Sport, AsDrawn), rim: (Turbine, Metal(0xBFF3FF, 0.8f)),
                details:
                [
                    (Belly, Paint(0x3A2F8C, 0.6f)), (Fin, Paint(0x22D3C6, 0.6f)), (Smile, AsDrawn), (Dots, AsDrawn), (Lure, AsDrawn),
                ]),
        ],
    });
}
