using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>Open, with its engine at the back.</summary>
static class Buggy
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("buggy",
        new CarViews.Side(RearWheel: new(60, 153, 1.19f), FrontWheel: new(196, 156, 1.08f),
            Back: new(66, 118), Front: new(229, 143)),
        new CarViews.Top(RearWheel: new(178, 78, 1.55f), FrontWheel: new(178, 186, 1.25f),
            Back: 82, Front: 222)));

    public static readonly Asset<CarBodyDetailDefinition> Seat = new(() => Detail("buggy/seat", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Band = new(() => Detail("buggy/band", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Lamps = new(() => Detail("buggy/lamps", Build));
    public static readonly Asset<CarBodyDetailDefinition> Star = new(() => Detail("buggy/star", Build));
    public static readonly Asset<CarBodyDetailDefinition> Flag = new(() => Detail("buggy/flag", Build));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 13,
                DisplayName = "Dune Duck",
                Build = Build,
                BodyMaterial = Lacquer(0xFFC81F, 0.4f),
                FrontAttachment = SharedParts.SkidBar,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.Engine,
                BackAttachmentMaterial = AsDrawn,
                Wheel = SharedParts.Steel,
                WheelMaterial = AsDrawn,
                BodyDetailLayers =
                [
                    new(Seat, Lacquer(0x3F7BFF, 0.3f)),
                ],
            },
            new()
            {
                Number = 14,
                DisplayName = "Surf Hopper",
                Build = Build,
                BodyMaterial = Lacquer(0x2FC0FF, 0.42f),
                FrontAttachment = SharedParts.SkidBar,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.Engine,
                BackAttachmentMaterial = AsDrawn,
                Wheel = SharedParts.OffRoad,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Seat, Lacquer(0xFF7A2F, 0.3f)),
                    new(Band, Lacquer(0xFF7A2F, 0.42f)),
                    new(Lamps, AsDrawn),
                ],
            },
            new()
            {
                Number = 15,
                DisplayName = "Confetti",
                Build = Build,
                BodyMaterial = Lacquer(0xF24FC6, 0.45f),
                FrontAttachment = SharedParts.SkidBar,
                FrontAttachmentMaterial = Gold,
                BackAttachment = SharedParts.Engine,
                BackAttachmentMaterial = AsDrawn,
                Wheel = SharedParts.OffRoad,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Claw,
                WheelDetailMaterial = BrightGold,
                BodyDetailLayers =
                [
                    new(Seat, Lacquer(0x6A55E0, 0.3f)),
                    new(Band, Lacquer(0x4B3BB0, 0.45f)),
                    new(Lamps, AsDrawn),
                    new(Star, AsDrawn),
                    new(Flag, AsDrawn),
                ],
            },
        ],
    });
}
