using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>A roller skate for a giant.</summary>
static class Skate
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("skate",
        new CarViews.Side(RearWheel: new(80, 162.5f, 0.83f), FrontWheel: new(188, 162.5f, 0.83f),
            Back: new(50, 132, 0.9f), Front: new(224, 148)),
        new CarViews.Top(RearWheel: new(168, 78, 0.85f), FrontWheel: new(168, 188, 0.85f),
            Back: 42, Front: 224)));

    public static readonly Asset<CarWheelDefinition> Roller = new(() => new()
    {
        Sprites = Pictures("bodies/skate/roller"),
        CompatibleBuilds = [Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> ToeStop = new(() => new()
    {
        Sprites = Pictures("bodies/skate/toe-stop"),
        CompatibleBuilds = [Build],
    });

    public static readonly Asset<CarBodyDetailDefinition> Sole = new(() => Detail("skate/sole", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Swoosh = new(() => Detail("skate/swoosh", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Cuffs = new(() => Detail("skate/cuffs", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Star = new(() => Detail("skate/star", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Fluff = new(() => Detail("skate/fluff", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Wing = new(() => Detail("skate/wing", Build));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 31,
                DisplayName = "Disco Toes",
                Build = Build,
                BodyMaterial = Lacquer(0xFF4F93, 0.5f),
                FrontAttachment = ToeStop,
                FrontAttachmentMaterial = Lacquer(0xFFD426, 0.4f),
                BackAttachment = SharedParts.TailPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = Roller,
                WheelMaterial = Lacquer(0xFFD426, 0.4f),
                BodyDetailLayers =
                [
                    new(Sole, Lacquer(0xFFF6E0, 0.3f)),
                    new(Swoosh, Lacquer(0xFFFFFF, 0.5f)),
                    new(Star, Lacquer(0xFFD426, 0.5f)),
                ],
            },
            new()
            {
                Number = 32,
                DisplayName = "Boogie Boot",
                Build = Build,
                BodyMaterial = Lacquer(0x14BFC4, 0.54f),
                FrontAttachment = ToeStop,
                FrontAttachmentMaterial = Lacquer(0xFF7A2F, 0.4f),
                BackAttachment = SharedParts.TwinPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = Roller,
                WheelMaterial = Lacquer(0xFF7A2F, 0.4f),
                WheelDetail = SharedParts.Cap,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Sole, Lacquer(0xFF7A2F, 0.4f)),
                    new(Cuffs, Lacquer(0xFFE9C0, 0.5f)),
                    new(Fluff, Lacquer(0xFFFFFF, 0.2f)),
                    new(Star, Lacquer(0xFF7A2F, 0.5f)),
                ],
            },
            new()
            {
                Number = 33,
                DisplayName = "Feather Step",
                Build = Build,
                BodyMaterial = Lacquer(0xF4F1FF, 0.6f),
                FrontAttachment = ToeStop,
                FrontAttachmentMaterial = Gold,
                BackAttachment = SharedParts.BigPipe,
                BackAttachmentMaterial = Gold,
                Wheel = Roller,
                WheelMaterial = Lacquer(0xFF4B5E, 0.5f),
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = BrightGold,
                BodyDetailLayers =
                [
                    new(Sole, Lacquer(0xFF4B5E, 0.5f)),
                    new(Cuffs, Lacquer(0xFF4B5E, 0.3f)),
                    new(Star, Gold),
                    new(Wing, AsDrawn),
                ],
            },
        ],
    });
}
