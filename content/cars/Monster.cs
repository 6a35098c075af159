using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>Furry, on the largest wheels of all.</summary>
static class Monster
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("monster",
        new CarViews.Side(RearWheel: new(65, 148, 1.38f), FrontWheel: new(191, 148, 1.38f),
            Back: new(34, 100), Front: new(226, 116, 0.9f)),
        new CarViews.Top(RearWheel: new(184, 66, 1.75f), FrontWheel: new(184, 190, 1.75f),
            Back: 30, Front: 226)));

    public static readonly Asset<CarFrontAttachmentDefinition> FangBar = new(() => new()
    {
        Sprites = Pictures("bodies/monster/fang-bar"),
        CompatibleBuilds = [Build],
    });

    public static readonly Asset<CarBodyDetailDefinition> Spots = new(() => Detail("monster/spots", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Stripes = new(() => Detail("monster/stripes", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Eye = new(() => Detail("monster/eye", Build, isSeenFromAbove: false));
    public static readonly Asset<CarBodyDetailDefinition> Eyes = new(() => Detail("monster/eyes", Build));
    public static readonly Asset<CarBodyDetailDefinition> Horns = new(() => Detail("monster/horns", Build));
    public static readonly Asset<CarBodyDetailDefinition> Spikes = new(() => Detail("monster/spikes", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Ice = new(() => Detail("monster/ice", Build));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 40,
                DisplayName = "Fuzzy Grape",
                Build = Build,
                BodyMaterial = Lacquer(0x9A5BFF, 0.3f),
                FrontAttachment = FangBar,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TwinPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.OffRoad,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Spots, Lacquer(0xFF8FE0, 0.3f)),
                    new(Eye, AsDrawn),
                ],
            },
            new()
            {
                Number = 41,
                DisplayName = "Gobble Lime",
                Build = Build,
                BodyMaterial = Lacquer(0x7FD62A, 0.34f),
                FrontAttachment = FangBar,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.Engine,
                BackAttachmentMaterial = AsDrawn,
                Wheel = SharedParts.OffRoad,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Claw,
                WheelDetailMaterial = Lacquer(0xFF7A2F, 0.6f),
                BodyDetailLayers =
                [
                    new(Stripes, Lacquer(0x1FA36B, 0.3f)),
                    new(Spikes, Lacquer(0xFF7A2F, 0.4f)),
                    new(Eyes, AsDrawn),
                ],
            },
            new()
            {
                Number = 42,
                DisplayName = "Yeti Stomp",
                Build = Build,
                BodyMaterial = Lacquer(0xA9DDFF, 0.4f),
                FrontAttachment = FangBar,
                FrontAttachmentMaterial = Gold,
                BackAttachment = SharedParts.TwinPipe,
                BackAttachmentMaterial = Gold,
                Wheel = SharedParts.OffRoad,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Claw,
                WheelDetailMaterial = BrightGold,
                BodyDetailLayers =
                [
                    new(Spots, Lacquer(0xFFFFFF, 0.3f)),
                    new(Ice, AsDrawn),
                    new(Horns, AsDrawn),
                    new(Eye, AsDrawn),
                ],
            },
        ],
    });
}
