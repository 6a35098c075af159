using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>Flat and fast.</summary>
static class Super
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("super",
        new CarViews.Side(RearWheel: new(60, 157, 1.04f), FrontWheel: new(192, 157, 1.04f),
            Back: new(24, 154.5f), Front: new(228, 160)),
        new CarViews.Top(RearWheel: new(174, 74, 1.12f), FrontWheel: new(174, 188, 1.1f),
            Back: 26, Front: 230)));

    public static readonly Asset<CarBodyDetailDefinition> Roof = new(() => Detail("super/roof", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Stripe = new(() => Detail("super/stripe", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Sweep = new(() => Detail("super/sweep", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Line = new(() => Detail("super/line", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Wing = new(() => Detail("super/wing", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Bigwing = new(() => Detail("super/bigwing", Build, isBareBelow: true));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 22,
                DisplayName = "Lime Zest",
                Build = Build,
                BodyMaterial = Lacquer(0xC6EA1C, 0.52f),
                FrontAttachment = SharedParts.Splitter,
                FrontAttachmentMaterial = Gunmetal,
                BackAttachment = SharedParts.BigPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Roof, Lacquer(0x4A3F84, 0.52f)),
                ],
            },
            new()
            {
                Number = 23,
                DisplayName = "Scarlet Dash",
                Build = Build,
                BodyMaterial = Lacquer(0xFF3347, 0.58f),
                FrontAttachment = SharedParts.Splitter,
                FrontAttachmentMaterial = Gunmetal,
                BackAttachment = SharedParts.BigPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Wire,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Stripe, Lacquer(0xFFFFFF, 0.58f)),
                    new(Wing, Lacquer(0x4A3F84, 0.58f)),
                ],
            },
            new()
            {
                Number = 24,
                DisplayName = "Violet Rush",
                Build = Build,
                BodyMaterial = Lacquer(0x7C4DFF, 0.62f),
                FrontAttachment = SharedParts.Splitter,
                FrontAttachmentMaterial = Lacquer(0xFF5FB8, 0.6f),
                BackAttachment = SharedParts.BigPipe,
                BackAttachmentMaterial = Gold,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = BrightGold,
                BodyDetailLayers =
                [
                    new(Sweep, Lacquer(0xFF5FB8, 0.62f)),
                    new(Line, Lacquer(0xFFFFFF, 0.62f)),
                    new(Bigwing, Lacquer(0xFF5FB8, 0.62f)),
                ],
            },
        ],
    });
}
