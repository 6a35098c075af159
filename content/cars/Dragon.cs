/*
 * Defines the dragon body and the three cars built on it, numbered 55 to 57. Build sets where
 * wheels and attachments sit in the side and top views, the part fields name the pictures, and
 * Levels pairs each part with a material from Paints. Wheels, rims and back pieces come from
 * SharedParts, while the front pieces and details belong to this body. Static fields are set from
 * top to bottom, so Levels stands last, after the fields it names.
 */
using static Content.CarLevels;
using static Content.CarParts;
using static Content.Paints;
using static Content.SharedParts;

namespace Content;

/// <summary>Cars in the shape of a dragon, with smoke or fire in front of its mouth.</summary>
static class Dragon
{
    /// <summary>
    /// In the side view the second number grows downwards, so the front piece at 76 sits at the
    /// mouth, far above the wheels at 159.5. Wheel height and the third number go together: 159.5 +
    /// 25 × 0.94 = 183, the same sum as for Hatch, Muscle and Roadster. Keep that sum when changing
    /// either one, so that the wheels stay level with those of other bodies.
    /// </summary>
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("dragon",
        new CarViews.Side(RearWheel: new(78, 159.5f, 0.94f), FrontWheel: new(182, 159.5f, 0.94f),
            Back: new(46, 142, 0.9f), Front: new(232, 76)),
        new CarViews.Top(RearWheel: new(166, 84), FrontWheel: new(166, 168, 0.95f),
            Back: 62, Front: 240)));

    /// <summary>
    /// A front attachment, so it fills the slot that holds a bumper on other cars. Pictures needs
    /// the path from "bodies/", while the Detail calls below start at "dragon/".
    /// </summary>
    public static readonly Asset<CarFrontAttachmentDefinition> Smoke = new(() => new() { Sprites = Pictures("bodies/dragon/smoke") });
    public static readonly Asset<CarFrontAttachmentDefinition> Fire = new(() => new() { Sprites = Pictures("bodies/dragon/fire") });
    public static readonly Asset<CarBodyDetailDefinition> Belly = Detail("dragon/belly", isPainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Spikes = Detail("dragon/spikes", isMountedUnpainted: true);
    /// <summary>
    /// Worn by the first car; the two later ones take Bigwing instead, and no car has both.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> Wing = Detail("dragon/wing", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Bigwing = Detail("dragon/bigwing", isMountedUnpainted: true);
    public static readonly Asset<CarBodyDetailDefinition> Horns = Detail("dragon/horns");
    public static readonly Asset<CarBodyDetailDefinition> Stars = Detail("dragon/stars");

    /// <summary>
    /// Body shininess climbs from 0.62 to 0.7 to 0.8, and the details grow from three to five.
    /// </summary>
    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            Car(55, "Little Puff", Build, body: Paint(0x3FC860, 0.62f),
                front: (Smoke, Paint(0xF1EEFF, 0.2f)), back: (TailPipe, Chrome), wheel: (Sport, AsDrawn), rim: (Star, Chrome),
                details: [(Belly, Paint(0xFFF0B0, 0.5f)), (Spikes, Paint(0xFF9A2F, 0.5f)), (Wing, Paint(0xFF9A2F, 0.5f))]),
            Car(56, "Ember Wing", Build, body: Paint(0xFF4433, 0.7f),
                front: (Fire, Paint(0xFFB01F, 0.5f)), back: (TwinPipe, Gold), wheel: (Sport, AsDrawn), rim: (Claw, BrightGold),
                details:
                [
                    (Belly, Paint(0xFFD45A, 0.6f)), (Spikes, Paint(0x7A2A8C, 0.6f)), (Bigwing, Paint(0xFFA51F, 0.6f)),
                    (Horns, AsDrawn),
                ]),
            Car(57, "Starscale", Build, body: Paint(0x3F48C8, 0.8f),
                front: (Fire, Paint(0x4FF0FF, 0.5f)), back: (BigPipe, Gold), wheel: (Sport, AsDrawn),
                rim: (Turbine, Metal(0xBFF3FF, 0.8f)),
                details:
                [
                    (Belly, Paint(0x8A6BFF, 0.7f)), (Stars, AsDrawn), (Spikes, Paint(0x4FF0FF, 0.7f)),
                    (Bigwing, Paint(0xB56BFF, 0.75f)), (Horns, AsDrawn),
                ]),
        ],
    });
}
