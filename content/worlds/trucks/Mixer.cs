using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.Lacquers;
using static Content.Worlds.Trucks.TruckParts;

namespace Content.Worlds.Trucks;

/// <summary>Turns its drum.</summary>
static class Mixer
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("mixer",
        new TruckViews.Side(RearWheel: new(36, 162, 0.85f), FrontWheel: new(204, 162, 0.85f), Front: new(233, 153, 0.95f), MiddleWheel: new(89, 162, 0.85f)),
        new TruckViews.Top(RearWheel: new(171, 56, 0.95f), FrontWheel: new(171, 200, 0.95f), Front: 224, MiddleWheel: new(171, 104, 0.95f))));

    static readonly Asset<CarBackAttachmentDefinition> Drum = new(() => Carrier("drum", Build));
    static readonly Asset<CarBodyDetailDefinition> Sweep = new(() => Detail("mixer-sweep", Build, isPainted: true));
    static readonly Asset<TruckCargoDetailDefinition> DrumPaint = new(() => Cargo("drum-paint", Build));
    static readonly Asset<TruckCargoDetailDefinition> DrumFittings = new(() => Cargo("drum-fittings", Build));
    static readonly Asset<TruckCargoDetailDefinition> DrumRings = new(() => Cargo("drum-rings", Build));
    static readonly Asset<TruckCargoDetailDefinition> DrumSwirl = new(() => Cargo("drum-swirl", Build));
    static readonly Asset<TruckCargoDetailDefinition> Cherry = new(() => Cargo("cherry", Build));

    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new()
            {
                Number = 7,
                DisplayName = "Twirly Pink",
                Build = Build,
                BodyMaterial = Lacquer(0xFF6AA8, 0.4f),
                FrontAttachment = TruckParts.LampRound,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Drum,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.Classic,
                WheelMaterial = AsDrawn,
                WheelDetail = TruckParts.Cap,
                WheelDetailMaterial = Lacquer(0xFF6AA8, 0.85f),
                BodyDetailLayers =
                [
                    new(Sweep, Lacquer(0xFFF6E0, 0.4f)),
                ],
                CargoDetailLayers =
                [
                    new(DrumPaint, Lacquer(0xFFF6EA, 0.4f)),
                    new(DrumFittings, AsDrawn),
                    new(DrumRings, Lacquer(0xFF6AA8, 0.4f)),
                ],
            },
            new()
            {
                Number = 8,
                DisplayName = "Cherry Swirl",
                Build = Build,
                BodyMaterial = Lacquer(0x3F7BFF, 0.44f),
                FrontAttachment = TruckParts.LampSquare,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Drum,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = TruckParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Sweep, Lacquer(0xFFDD66, 0.44f)),
                ],
                CargoDetailLayers =
                [
                    new(DrumPaint, Lacquer(0xFFE9A0, 0.44f)),
                    new(DrumFittings, AsDrawn),
                    new(DrumSwirl, Lacquer(0xFF5F8F, 0.44f)),
                    new(Cherry, AsDrawn),
                ],
            },
        ],
    });
}
