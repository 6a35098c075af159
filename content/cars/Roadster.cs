using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>Low, two seats and no roof.</summary>
static class Roadster
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("roadster",
        new CarViews.Side(RearWheel: new(68, 159, 0.96f), FrontWheel: new(192, 159, 0.96f),
            Back: new(30, 154.5f, 0.95f), Front: new(221, 154.5f, 0.95f)),
        new CarViews.Top(RearWheel: new(170, 78), FrontWheel: new(170, 186),
            Back: 32, Front: 224)));

    public static readonly Asset<CarBodyDetailDefinition> Seats = new(() => Detail("roadster/seats", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Swoosh = new(() => Detail("roadster/swoosh", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Case = new(() => Detail("roadster/case", Build));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 16,
                DisplayName = "Vanilla Breeze",
                Build = Build,
                BodyMaterial = Lacquer(0xFFF1D2, 0.42f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TailPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Classic,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Cap,
                WheelDetailMaterial = Lacquer(0xD94A3A, 0.85f),
                BodyDetailLayers =
                [
                    new(Seats, Lacquer(0xE2594A, 0.25f)),
                ],
            },
            new()
            {
                Number = 17,
                DisplayName = "Peppermint",
                Build = Build,
                BodyMaterial = Lacquer(0x12B37E, 0.48f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TailPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Wire,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Seats, Lacquer(0xFFE9CF, 0.25f)),
                    new(Swoosh, Lacquer(0xFFF3D6, 0.48f)),
                    new(SharedParts.SidePipe, Chrome),
                ],
            },
            new()
            {
                Number = 18,
                DisplayName = "Ruby Roadster",
                Build = Build,
                BodyMaterial = Lacquer(0xDC2350, 0.52f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Gold,
                BackAttachment = SharedParts.TailPipe,
                BackAttachmentMaterial = Gold,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = BrightGold,
                BodyDetailLayers =
                [
                    new(Seats, Lacquer(0xFFE9C0, 0.25f)),
                    new(Swoosh, Lacquer(0xFFD04A, 0.52f)),
                    new(Case, AsDrawn),
                    new(SharedParts.SidePipe, Gold),
                ],
            },
        ],
    });
}
