using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>Breathes what others burn.</summary>
static class Dragon
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("dragon",
        new CarViews.Side(RearWheel: new(78, 159.5f, 0.94f), FrontWheel: new(182, 159.5f, 0.94f),
            Back: new(46, 142, 0.9f), Front: new(232, 76)),
        new CarViews.Top(RearWheel: new(166, 84), FrontWheel: new(166, 168, 0.95f),
            Back: 62, Front: 240)));

    public static readonly Asset<CarFrontAttachmentDefinition> Smoke = new(() => new()
    {
        Sprites = Pictures("bodies/dragon/smoke"),
        CompatibleBuilds = [Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> Fire = new(() => new()
    {
        Sprites = Pictures("bodies/dragon/fire"),
        CompatibleBuilds = [Build],
    });

    public static readonly Asset<CarBodyDetailDefinition> Belly = new(() => Detail("dragon/belly", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Spikes = new(() => Detail("dragon/spikes", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Wing = new(() => Detail("dragon/wing", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Bigwing = new(() => Detail("dragon/bigwing", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Horns = new(() => Detail("dragon/horns", Build));
    public static readonly Asset<CarBodyDetailDefinition> Stars = new(() => Detail("dragon/stars", Build));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 55,
                DisplayName = "Little Puff",
                Build = Build,
                BodyMaterial = Lacquer(0x3FC860, 0.62f),
                FrontAttachment = Smoke,
                FrontAttachmentMaterial = Lacquer(0xF1EEFF, 0.2f),
                BackAttachment = SharedParts.TailPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Belly, Lacquer(0xFFF0B0, 0.5f)),
                    new(Spikes, Lacquer(0xFF9A2F, 0.5f)),
                    new(Wing, Lacquer(0xFF9A2F, 0.5f)),
                ],
            },
            new()
            {
                Number = 56,
                DisplayName = "Ember Wing",
                Build = Build,
                BodyMaterial = Lacquer(0xFF4433, 0.7f),
                FrontAttachment = Fire,
                FrontAttachmentMaterial = Lacquer(0xFFB01F, 0.5f),
                BackAttachment = SharedParts.TwinPipe,
                BackAttachmentMaterial = Gold,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Claw,
                WheelDetailMaterial = BrightGold,
                BodyDetailLayers =
                [
                    new(Belly, Lacquer(0xFFD45A, 0.6f)),
                    new(Spikes, Lacquer(0x7A2A8C, 0.6f)),
                    new(Bigwing, Lacquer(0xFFA51F, 0.6f)),
                    new(Horns, AsDrawn),
                ],
            },
            new()
            {
                Number = 57,
                DisplayName = "Starscale",
                Build = Build,
                BodyMaterial = Lacquer(0x3F48C8, 0.8f),
                FrontAttachment = Fire,
                FrontAttachmentMaterial = Lacquer(0x4FF0FF, 0.5f),
                BackAttachment = SharedParts.BigPipe,
                BackAttachmentMaterial = Gold,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Turbine,
                WheelDetailMaterial = Metal(0xBFF3FF, 0.8f),
                BodyDetailLayers =
                [
                    new(Belly, Lacquer(0x8A6BFF, 0.7f)),
                    new(Stars, AsDrawn),
                    new(Spikes, Lacquer(0x4FF0FF, 0.7f)),
                    new(Bigwing, Lacquer(0xB56BFF, 0.75f)),
                    new(Horns, AsDrawn),
                ],
            },
        ],
    });
}
