using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>A clock that is never late.</summary>
static class Cuckoo
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("cuckoo",
        new CarViews.Side(RearWheel: new(72, 160, 0.92f), FrontWheel: new(190, 160, 0.92f),
            Back: new(40, 132), Front: new(224, 150, 0.9f)),
        new CarViews.Top(RearWheel: new(173, 72), FrontWheel: new(173, 190),
            Back: 34, Front: 224)));

    public static readonly Asset<CarWheelDefinition> Cog = new(() => new()
    {
        Sprites = Pictures("bodies/cuckoo/cog"),
        CompatibleBuilds = [Build],
    });

    public static readonly Asset<CarBodyDetailDefinition> Roof = new(() => Detail("cuckoo/roof", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Door = new(() => Detail("cuckoo/door", Build));
    public static readonly Asset<CarBodyDetailDefinition> Bird = new(() => Detail("cuckoo/bird", Build));
    public static readonly Asset<CarBodyDetailDefinition> Goldbird = new(() => Detail("cuckoo/goldbird", Build));
    public static readonly Asset<CarBodyDetailDefinition> Cones = new(() => Detail("cuckoo/cones", Build, isSeenFromAbove: false));
    public static readonly Asset<CarBodyDetailDefinition> Walls = new(() => Detail("cuckoo/walls", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Moon = new(() => Detail("cuckoo/moon", Build));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 43,
                DisplayName = "Tick Tock Lodge",
                Build = Build,
                BodyMaterial = Lacquer(0xD98A45, 0.4f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.WindUpKey,
                BackAttachmentMaterial = AsDrawn,
                Wheel = Cog,
                WheelMaterial = Lacquer(0xFFCE48, 0.5f),
                WheelDetail = SharedParts.Cap,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Roof, Lacquer(0xE8453C, 0.4f)),
                    new(Door, AsDrawn),
                    new(Cones, AsDrawn),
                ],
            },
            new()
            {
                Number = 44,
                DisplayName = "Cheeky Cuckoo",
                Build = Build,
                BodyMaterial = Lacquer(0xFFE7BE, 0.46f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.WindUpKey,
                BackAttachmentMaterial = AsDrawn,
                Wheel = Cog,
                WheelMaterial = Lacquer(0xFF7A45, 0.5f),
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Walls, Lacquer(0x3FBF8A, 0.5f)),
                    new(Roof, Lacquer(0x1FA98A, 0.5f)),
                    new(Bird, AsDrawn),
                    new(Cones, AsDrawn),
                ],
            },
            new()
            {
                Number = 45,
                DisplayName = "Midnight Chime",
                Build = Build,
                BodyMaterial = Lacquer(0x4A45B8, 0.6f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Gold,
                BackAttachment = SharedParts.WindUpKey,
                BackAttachmentMaterial = AsDrawn,
                Wheel = Cog,
                WheelMaterial = Gold,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = BrightGold,
                BodyDetailLayers =
                [
                    new(Roof, Lacquer(0x7F5BFF, 0.45f)),
                    new(Goldbird, AsDrawn),
                    new(Moon, AsDrawn),
                    new(Cones, AsDrawn),
                ],
            },
        ],
    });
}
