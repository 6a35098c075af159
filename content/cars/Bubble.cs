using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>Small and round, as the first cars are.</summary>
static class Bubble
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("bubble",
        new CarViews.Side(RearWheel: new(92, 163.5f, 0.79f), FrontWheel: new(168, 163.5f, 0.79f),
            Back: new(68, 155.5f, 0.85f), Front: new(188, 155.5f, 0.85f)),
        new CarViews.Top(RearWheel: new(170, 92, 0.8f), FrontWheel: new(170, 168, 0.8f),
            Back: 60, Front: 196)));

    public static readonly Asset<CarBodyDetailDefinition> Antenna = new(() => Detail("bubble/antenna", Build, isSeenFromAbove: false));
    public static readonly Asset<CarBodyDetailDefinition> Patch = new(() => Detail("bubble/patch", Build));
    public static readonly Asset<CarBodyDetailDefinition> Band = new(() => Detail("bubble/band", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Roof = new(() => Detail("bubble/roof", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Luggage = new(() => Detail("bubble/luggage", Build));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 1,
                DisplayName = "Rusty",
                Build = Build,
                BodyMaterial = Lacquer(0x9ADBC0, 0.1f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Metal(0xC3C2D8, 0.1f),
                BackAttachment = SharedParts.WindUpKey,
                BackAttachmentMaterial = AsDrawn,
                Wheel = SharedParts.Steel,
                WheelMaterial = AsDrawn,
                BodyDetailLayers =
                [
                    new(Patch, AsDrawn),
                    new(Antenna, AsDrawn),
                ],
            },
            new()
            {
                Number = 2,
                DisplayName = "Cherry Pip",
                Build = Build,
                BodyMaterial = Lacquer(0xFF5548, 0.22f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TailPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Classic,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Cap,
                WheelDetailMaterial = Lacquer(0xFF5548, 0.85f),
                BodyDetailLayers =
                [
                    new(Band, Lacquer(0xFFF3D6, 0.22f)),
                ],
            },
            new()
            {
                Number = 3,
                DisplayName = "Honey Picnic",
                Build = Build,
                BodyMaterial = Lacquer(0xFFC928, 0.28f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TailPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Classic,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Cap,
                WheelDetailMaterial = Lacquer(0xFFC928, 0.85f),
                BodyDetailLayers =
                [
                    new(Roof, Lacquer(0xFFF6E0, 0.28f)),
                    new(Luggage, AsDrawn),
                ],
            },
        ],
    });
}
