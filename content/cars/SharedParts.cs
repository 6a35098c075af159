using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;

namespace Content.Cars;

/// <summary>What several bodies can carry.</summary>
static class SharedParts
{
    public static readonly Asset<CarWheelDefinition> Steel = new(() => new()
    {
        Sprites = Pictures("wheels/steel", "wheels/road"),
        CompatibleBuilds = [Bubble.Build, Pickup.Build, Buggy.Build],
    });

    public static readonly Asset<CarWheelDefinition> Classic = new(() => new()
    {
        Sprites = Pictures("wheels/classic", "wheels/road"),
        CompatibleBuilds = [Bubble.Build, Hatch.Build, Van.Build, Roadster.Build, Banana.Build, Tub.Build, Submarine.Build, Carousel.Build],
    });

    public static readonly Asset<CarWheelDefinition> Sport = new(() => new()
    {
        Sprites = Pictures("wheels/sport", "wheels/road"),
        CompatibleBuilds =
        [
            Hatch.Build, Van.Build, Roadster.Build, Muscle.Build, Super.Build, Racer.Build, Banana.Build, Tub.Build, Submarine.Build,
            Carousel.Build, Dragon.Build,
        ],
    });

    public static readonly Asset<CarWheelDefinition> OffRoad = new(() => new()
    {
        Sprites = Pictures("wheels/off-road"),
        CompatibleBuilds = [Pickup.Build, Buggy.Build, Monster.Build],
    });

    public static readonly Asset<CarWheelDefinition> Hover = new(() => new()
    {
        Sprites = Pictures("wheels/hover"),
        CompatibleBuilds = [Glider.Build],
    });

    public static readonly Asset<CarWheelDetailDefinition> Cap = new(() => new()
    {
        Sprites = Pictures("wheel-details/cap", isSeenFromAbove: false),
        CompatibleBuilds =
        [
            Bubble.Build, Hatch.Build, Van.Build, Roadster.Build, Skate.Build, Banana.Build, Tub.Build, Cuckoo.Build, Submarine.Build,
            Carousel.Build, Coach.Build,
        ],
    });

    public static readonly Asset<CarWheelDetailDefinition> Star = new(() => new()
    {
        Sprites = Pictures("wheel-details/star", isSeenFromAbove: false),
        CompatibleBuilds =
        [
            Hatch.Build, Van.Build, Pickup.Build, Buggy.Build, Roadster.Build, Muscle.Build, Super.Build, Racer.Build, Skate.Build, Banana.Build,
            Tub.Build, Monster.Build, Cuckoo.Build, Submarine.Build, Carousel.Build, Dragon.Build,
        ],
    });

    public static readonly Asset<CarWheelDetailDefinition> Wire = new(() => new()
    {
        Sprites = Pictures("wheel-details/wire", isSeenFromAbove: false),
        CompatibleBuilds = [Hatch.Build, Roadster.Build, Super.Build, Racer.Build, Banana.Build],
    });

    public static readonly Asset<CarWheelDetailDefinition> Claw = new(() => new()
    {
        Sprites = Pictures("wheel-details/claw", isSeenFromAbove: false),
        CompatibleBuilds = [Buggy.Build, Tub.Build, Monster.Build, Dragon.Build],
    });

    public static readonly Asset<CarWheelDetailDefinition> Turbine = new(() => new()
    {
        Sprites = Pictures("wheel-details/turbine", isSeenFromAbove: false),
        CompatibleBuilds = [Racer.Build, Submarine.Build, Dragon.Build],
    });

    public static readonly Asset<CarWheelDetailDefinition> Glow = new(() => new()
    {
        Sprites = Pictures("wheel-details/glow", isSeenFromAbove: false),
        CompatibleBuilds = [Glider.Build, Comet.Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> Bumper = new(() => new()
    {
        Sprites = Pictures("front/bumper"),
        CompatibleBuilds =
        [
            Bubble.Build, Hatch.Build, Van.Build, Pickup.Build, Roadster.Build, Muscle.Build, Banana.Build, Cuckoo.Build, Submarine.Build,
            Carousel.Build,
        ],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> RallyBumper = new(() => new()
    {
        Sprites = Pictures("front/rally-bumper"),
        CompatibleBuilds = [Hatch.Build, Submarine.Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> BullBar = new(() => new()
    {
        Sprites = Pictures("front/bull-bar"),
        CompatibleBuilds = [Pickup.Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> SkidBar = new(() => new()
    {
        Sprites = Pictures("front/skid-bar"),
        CompatibleBuilds = [Buggy.Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> Splitter = new(() => new()
    {
        Sprites = Pictures("front/splitter"),
        CompatibleBuilds = [Super.Build, Racer.Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> NoseCone = new(() => new()
    {
        Sprites = Pictures("front/nose-cone"),
        CompatibleBuilds = [Glider.Build],
    });

    public static readonly Asset<CarBackAttachmentDefinition> WindUpKey = new(() => new()
    {
        Sprites = Pictures("back/wind-up-key"),
        CompatibleBuilds = [Bubble.Build, Cuckoo.Build],
    });

    public static readonly Asset<CarBackAttachmentDefinition> TailPipe = new(() => new()
    {
        Sprites = Pictures("back/tail-pipe"),
        CompatibleBuilds =
        [
            Bubble.Build, Hatch.Build, Van.Build, Pickup.Build, Roadster.Build, Muscle.Build, Skate.Build, Banana.Build, Tub.Build,
            Carousel.Build, Dragon.Build,
        ],
    });

    public static readonly Asset<CarBackAttachmentDefinition> TwinPipe = new(() => new()
    {
        Sprites = Pictures("back/twin-pipe"),
        CompatibleBuilds =
        [
            Hatch.Build, Pickup.Build, Muscle.Build, Skate.Build, Banana.Build, Tub.Build, Monster.Build, Carousel.Build, Dragon.Build,
        ],
    });

    public static readonly Asset<CarBackAttachmentDefinition> SpareWheel = new(() => new()
    {
        Sprites = Pictures("back/spare-wheel"),
        CompatibleBuilds = [Van.Build, Pickup.Build],
    });

    public static readonly Asset<CarBackAttachmentDefinition> Engine = new(() => new()
    {
        Sprites = Pictures("back/engine"),
        CompatibleBuilds = [Buggy.Build, Monster.Build],
    });

    public static readonly Asset<CarBackAttachmentDefinition> BigPipe = new(() => new()
    {
        Sprites = Pictures("back/big-pipe"),
        CompatibleBuilds = [Super.Build, Racer.Build, Skate.Build, Banana.Build, Tub.Build, Carousel.Build, Dragon.Build],
    });

    public static readonly Asset<CarBackAttachmentDefinition> Jet = new(() => new()
    {
        Sprites = Pictures("back/jet"),
        CompatibleBuilds = [Glider.Build, Comet.Build],
    });

    public static readonly Asset<CarBodyDetailDefinition> SidePipe = new(() => new()
    {
        Sprites = Pictures("details/side-pipe", isSeenFromAbove: false),
        CompatibleBuilds = [Roadster.Build, Muscle.Build],
    });
}
