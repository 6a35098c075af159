using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>For the track alone.</summary>
static class Racer
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("racer",
        new CarViews.Side(RearWheel: new(62, 158.5f, 0.98f), FrontWheel: new(194, 158.5f, 0.98f),
            Back: new(22, 154.5f), Front: new(228, 161.5f)),
        new CarViews.Top(RearWheel: new(175, 70, 1.12f), FrontWheel: new(175, 192, 1.1f),
            Back: 22, Front: 234)));

    public static readonly Asset<CarBodyDetailDefinition> Fin = new(() => Detail("racer/fin", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Wing = new(() => Detail("racer/wing", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Nose = new(() => Detail("racer/nose", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Wave = new(() => Detail("racer/wave", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Line = new(() => Detail("racer/line", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Neon = new(() => Detail("racer/neon", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Star = new(() => Detail("racer/star", Build));
    public static readonly Asset<CarBodyDetailDefinition> Bolt = new(() => Detail("racer/bolt", Build));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 25,
                DisplayName = "Polar Arrow",
                Build = Build,
                BodyMaterial = Lacquer(0xF3F5FF, 0.56f),
                FrontAttachment = SharedParts.Splitter,
                FrontAttachmentMaterial = Lacquer(0x2B7BFF, 0.56f),
                BackAttachment = SharedParts.BigPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Wire,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Nose, Lacquer(0x2B7BFF, 0.56f)),
                    new(Fin, Lacquer(0x2B7BFF, 0.56f)),
                    new(Wing, Lacquer(0x2B7BFF, 0.56f)),
                    new(Star, AsDrawn),
                ],
            },
            new()
            {
                Number = 26,
                DisplayName = "Amber Flash",
                Build = Build,
                BodyMaterial = Lacquer(0xFF9A1A, 0.6f),
                FrontAttachment = SharedParts.Splitter,
                FrontAttachmentMaterial = Gunmetal,
                BackAttachment = SharedParts.BigPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = BrightGold,
                BodyDetailLayers =
                [
                    new(Wave, Lacquer(0x4A3F84, 0.6f)),
                    new(Line, Lacquer(0xFFFFFF, 0.6f)),
                    new(Fin, Lacquer(0x4A3F84, 0.6f)),
                    new(Wing, Lacquer(0x4A3F84, 0.6f)),
                    new(Bolt, AsDrawn),
                ],
            },
            new()
            {
                Number = 27,
                DisplayName = "Midnight Owl",
                Build = Build,
                BodyMaterial = Lacquer(0x332A60, 0.64f),
                FrontAttachment = SharedParts.Splitter,
                FrontAttachmentMaterial = Lacquer(0x22E3D6, 0.64f),
                BackAttachment = SharedParts.BigPipe,
                BackAttachmentMaterial = Gold,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Turbine,
                WheelDetailMaterial = Metal(0xBFF3FF, 0.8f),
                BodyDetailLayers =
                [
                    new(Neon, Lacquer(0x22E3D6, 0.64f)),
                    new(Fin, Lacquer(0x22E3D6, 0.64f)),
                    new(Wing, Lacquer(0x22E3D6, 0.64f)),
                    new(Star, AsDrawn),
                ],
            },
        ],
    });
}
