/*
 * Holds the wheels, rims, front pieces, back pieces and side pipe that the body classes import and
 * pair with materials in their Levels. Each field wraps a function that makes a definition from
 * picture paths, and Pictures from CarParts turns those paths into sprites. Colour is not stored
 * here, so one part can be chrome on one car and gold on another. A changed path affects all the
 * cars that name the part.
 */
using static Content.CarParts;

namespace Content;

/// <summary>Car parts that fit several bodies.</summary>
static class SharedParts
{
    /// <summary>
    /// The second path, "wheels/road", is the same for Steel, Classic and Sport, so changing that
    /// picture alters all three wheels.
    /// </summary>
    public static readonly Asset<CarWheelDefinition> Steel = new(() => new() { Sprites = Pictures("wheels/steel", "wheels/road") });
    public static readonly Asset<CarWheelDefinition> Classic = new(() => new() { Sprites = Pictures("wheels/classic", "wheels/road") });
    public static readonly Asset<CarWheelDefinition> Sport = new(() => new() { Sprites = Pictures("wheels/sport", "wheels/road") });
    /// <summary>
    /// Has one path for all its pictures, as has Hover, and so does not depend on the shared road
    /// picture.
    /// </summary>
    public static readonly Asset<CarWheelDefinition> OffRoad = new(() => new() { Sprites = Pictures("wheels/off-road") });
    public static readonly Asset<CarWheelDefinition> Hover = new(() => new() { Sprites = Pictures("wheels/hover") });

    public static readonly Asset<CarWheelDetailDefinition> Cap = Rim("cap");
    /// <summary>
    /// Racer, Skate and Glider have a body detail called Star, which hides this one there. In those
    /// classes it must be written as SharedParts.Star.
    /// </summary>
    public static readonly Asset<CarWheelDetailDefinition> Star = Rim("star");
    public static readonly Asset<CarWheelDetailDefinition> Wire = Rim("wire");
    public static readonly Asset<CarWheelDetailDefinition> Claw = Rim("claw");
    public static readonly Asset<CarWheelDetailDefinition> Turbine = Rim("turbine");
    public static readonly Asset<CarWheelDetailDefinition> Glow = Rim("glow");

    /// <summary>
    /// The type decides the slot: these front pieces and the back pieces below have separate
    /// definition types, so a pipe cannot be stored as a bumper by mistake.
    /// </summary>
    public static readonly Asset<CarFrontAttachmentDefinition> Bumper = new(() => new() { Sprites = Pictures("front/bumper") });
    public static readonly Asset<CarFrontAttachmentDefinition> RallyBumper = new(() => new() { Sprites = Pictures("front/rally-bumper") });
    public static readonly Asset<CarFrontAttachmentDefinition> BullBar = new(() => new() { Sprites = Pictures("front/bull-bar") });
    public static readonly Asset<CarFrontAttachmentDefinition> SkidBar = new(() => new() { Sprites = Pictures("front/skid-bar") });
    public static readonly Asset<CarFrontAttachmentDefinition> Splitter = new(() => new() { Sprites = Pictures("front/splitter") });
    public static readonly Asset<CarFrontAttachmentDefinition> NoseCone = new(() => new() { Sprites = Pictures("front/nose-cone") });

    public static readonly Asset<CarBackAttachmentDefinition> WindUpKey = new(() => new() { Sprites = Pictures("back/wind-up-key") });
    public static readonly Asset<CarBackAttachmentDefinition> TailPipe = new(() => new() { Sprites = Pictures("back/tail-pipe") });
    public static readonly Asset<CarBackAttachmentDefinition> TwinPipe = new(() => new() { Sprites = Pictures("back/twin-pipe") });
    public static readonly Asset<CarBackAttachmentDefinition> SpareWheel = new(() => new() { Sprites = Pictures("back/spare-wheel") });
    /// <summary>
    /// The picture is called "engine", not "motor", so the path must stay as it is if the field is
    /// renamed.
    /// </summary>
    public static readonly Asset<CarBackAttachmentDefinition> Motor = new(() => new() { Sprites = Pictures("back/engine") });
    public static readonly Asset<CarBackAttachmentDefinition> BigPipe = new(() => new() { Sprites = Pictures("back/big-pipe") });
    public static readonly Asset<CarBackAttachmentDefinition> Jet = new(() => new() { Sprites = Pictures("back/jet") });

    /// <summary>
    /// Has no picture from above, like the rims, and says so here because it does not go through
    /// Rim.
    /// </summary>
    public static readonly Asset<CarBodyDetailDefinition> SidePipe =
        new(() => new() { Sprites = Pictures("details/side-pipe", isSeenFromAbove: false) });

    /// <summary>
    /// Puts the name behind "wheel-details/", so Rim("cap") leads to "wheel-details/cap", and
    /// leaves out the view from above. Each call makes a new asset, so call it once per field and
    /// share the field.
    /// </summary>
    static Asset<CarWheelDetailDefinition> Rim(string name) =>
        new(() => new() { Sprites = Pictures("wheel-details/" + name, isSeenFromAbove: false) });
}
