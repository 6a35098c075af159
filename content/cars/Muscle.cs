using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>A long bonnet and a loud engine.</summary>
static class Muscle
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("muscle",
        new CarViews.Side(RearWheel: new(62, 157, 1.04f), FrontWheel: new(193, 157, 1.04f),
            Back: new(24, 152.5f, 1.04f), Front: new(227, 152.5f, 1.04f)),
        new CarViews.Top(RearWheel: new(172, 76, 1.1f), FrontWheel: new(172, 188, 1.1f),
            Back: 26, Front: 226)));

    public static readonly Asset<CarBodyDetailDefinition> Band = new(() => Detail("muscle/band", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Stripes = new(() => Detail("muscle/stripes", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Scoop = new(() => Detail("muscle/scoop", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Wing = new(() => Detail("muscle/wing", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Flames = new(() => Detail("muscle/flames", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Blower = new(() => Detail("muscle/blower", Build));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 19,
                DisplayName = "Marmalade",
                Build = Build,
                BodyMaterial = Lacquer(0xFF7A1A, 0.46f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TailPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Band, Lacquer(0x4A3F84, 0.46f)),
                    new(Scoop, Lacquer(0xFF7A1A, 0.46f)),
                ],
            },
            new()
            {
                Number = 20,
                DisplayName = "Thunderberry",
                Build = Build,
                BodyMaterial = Lacquer(0x2B63F0, 0.52f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TwinPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Stripes, Lacquer(0xFFFFFF, 0.52f)),
                    new(Scoop, Lacquer(0xFFFFFF, 0.52f)),
                    new(Wing, Lacquer(0xFFFFFF, 0.52f)),
                    new(SharedParts.SidePipe, Chrome),
                ],
            },
            new()
            {
                Number = 21,
                DisplayName = "Hot Coals",
                Build = Build,
                BodyMaterial = Lacquer(0x3A3268, 0.55f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TwinPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = BrightGold,
                BodyDetailLayers =
                [
                    new(Flames, AsDrawn),
                    new(Wing, Lacquer(0x4A3F84, 0.55f)),
                    new(Blower, AsDrawn),
                    new(SharedParts.SidePipe, Chrome),
                ],
            },
        ],
    });
}
