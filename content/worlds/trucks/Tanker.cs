using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.Lacquers;
using static Content.Worlds.Trucks.TruckParts;

namespace Content.Worlds.Trucks;

/// <summary>Carries a tank with a face.</summary>
static class Tanker
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("tanker",
        new TruckViews.Side(RearWheel: new(46, 161, 0.88f), FrontWheel: new(208, 161, 0.88f), Front: new(236, 153, 0.95f)),
        new TruckViews.Top(RearWheel: new(170, 66), FrontWheel: new(170, 204), Front: 228)));

    static readonly Asset<CarBackAttachmentDefinition> Tank = new(() => Carrier("tank", Build));
    static readonly Asset<CarBodyDetailDefinition> Sweep = new(() => Detail("tanker-sweep", Build, isPainted: true));
    static readonly Asset<CarBodyDetailDefinition> CowEars = new(() => Detail("cow-ears", Build));
    static readonly Asset<TruckCargoDetailDefinition> TankPaint = new(() => Cargo("tank-paint", Build));
    static readonly Asset<TruckCargoDetailDefinition> Cow = new(() => Cargo("cow", Build));
    static readonly Asset<CarBodyDetailDefinition> Feelers = new(() => Detail("feelers", Build));
    static readonly Asset<TruckCargoDetailDefinition> Bee = new(() => Cargo("bee", Build));

    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new()
            {
                Number = 9,
                DisplayName = "Moo Express",
                Build = Build,
                BodyMaterial = Lacquer(0x9BDD1F, 0.44f),
                FrontAttachment = TruckParts.LampRound,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Tank,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.Classic,
                WheelMaterial = AsDrawn,
                WheelDetail = TruckParts.Cap,
                WheelDetailMaterial = Lacquer(0x9BDD1F, 0.85f),
                BodyDetailLayers =
                [
                    new(Sweep, Lacquer(0xFFFFFF, 0.44f)),
                    new(CowEars, AsDrawn),
                ],
                CargoDetailLayers =
                [
                    new(TankPaint, Lacquer(0xFFFFFF, 0.5f)),
                    new(Cow, AsDrawn),
                ],
            },
            new()
            {
                Number = 10,
                DisplayName = "Honey Hauler",
                Build = Build,
                BodyMaterial = Lacquer(0xFF9A1A, 0.48f),
                FrontAttachment = TruckParts.LampGold,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Tank,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = TruckParts.Wire,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Sweep, Lacquer(0x4A3F84, 0.48f)),
                    new(Feelers, AsDrawn),
                ],
                CargoDetailLayers =
                [
                    new(TankPaint, Lacquer(0xFFC928, 0.55f)),
                    new(Bee, AsDrawn),
                ],
            },
        ],
    });
}
