using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.Lacquers;
using static Content.Worlds.Trucks.TruckParts;

namespace Content.Worlds.Trucks;

/// <summary>Lifts what hangs from its boom.</summary>
static class Crane
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("crane",
        new TruckViews.Side(RearWheel: new(34, 163, 0.81f), FrontWheel: new(202, 163, 0.81f), Front: new(232, 154, 0.95f), MiddleWheel: new(84, 163, 0.81f)),
        new TruckViews.Top(RearWheel: new(171, 56, 0.9f), FrontWheel: new(171, 200, 0.9f), Front: 224, MiddleWheel: new(171, 102, 0.9f))));

    static readonly Asset<CarBackAttachmentDefinition> Boom = new(() => Carrier("boom", Build));
    static readonly Asset<CarBodyDetailDefinition> Band = new(() => Detail("crane-band", Build, isPainted: true));
    static readonly Asset<TruckCargoDetailDefinition> BoomPaint = new(() => Cargo("boom-paint", Build));
    static readonly Asset<TruckCargoDetailDefinition> BoomFittings = new(() => Cargo("boom-fittings", Build, isSeenFromAbove: false));
    static readonly Asset<TruckCargoDetailDefinition> BoomStripes = new(() => Cargo("boom-stripes", Build));
    static readonly Asset<TruckCargoDetailDefinition> WreckingBall = new(() => Cargo("wrecking-ball", Build));
    static readonly Asset<TruckCargoDetailDefinition> Magnet = new(() => Cargo("magnet", Build));

    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new()
            {
                Number = 11,
                DisplayName = "Swinging Smile",
                Build = Build,
                BodyMaterial = Lacquer(0x8A5BFF, 0.48f),
                FrontAttachment = TruckParts.LampSquare,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Boom,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.OffRoad,
                WheelMaterial = AsDrawn,
                WheelDetail = TruckParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Band, Lacquer(0xFFD650, 0.48f)),
                ],
                CargoDetailLayers =
                [
                    new(BoomPaint, Lacquer(0xFFC928, 0.4f)),
                    new(BoomFittings, AsDrawn),
                    new(BoomStripes, Lacquer(0x4A3F84, 0.4f)),
                    new(WreckingBall, AsDrawn),
                ],
            },
            new()
            {
                Number = 12,
                DisplayName = "Magnet Mischief",
                Build = Build,
                BodyMaterial = Lacquer(0x1FC4E8, 0.52f),
                FrontAttachment = TruckParts.LampGuard,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Boom,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.OffRoad,
                WheelMaterial = AsDrawn,
                WheelDetail = TruckParts.Claw,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Band, Lacquer(0xFFFFFF, 0.52f)),
                ],
                CargoDetailLayers =
                [
                    new(BoomPaint, Lacquer(0xFFFFFF, 0.5f)),
                    new(BoomFittings, AsDrawn),
                    new(BoomStripes, Lacquer(0xFF5A5F, 0.5f)),
                    new(Magnet, AsDrawn),
                ],
            },
        ],
    });
}
