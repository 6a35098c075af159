using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.Lacquers;
using static Content.Worlds.Trucks.TruckParts;

namespace Content.Worlds.Trucks;

/// <summary>As high as a house.</summary>
static class Giant
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("giant",
        new TruckViews.Side(RearWheel: new(58, 149, 1.35f), FrontWheel: new(190, 149, 1.35f), Front: new(234, 142, 1.05f)),
        new TruckViews.Top(RearWheel: new(173, 78, 1.45f), FrontWheel: new(173, 192, 1.45f), Front: 229)));

    static readonly Asset<CarBackAttachmentDefinition> Skip = new(() => Carrier("skip", Build));
    static readonly Asset<CarBodyDetailDefinition> Band = new(() => Detail("giant-band", Build, isPainted: true));
    static readonly Asset<TruckCargoDetailDefinition> SkipPaint = new(() => Cargo("skip-paint", Build));
    static readonly Asset<TruckCargoDetailDefinition> SkipFittings = new(() => Cargo("skip-fittings", Build, isSeenFromSide: false));
    static readonly Asset<TruckCargoDetailDefinition> SkipStars = new(() => Cargo("skip-stars", Build));
    static readonly Asset<TruckCargoDetailDefinition> Diamonds = new(() => Cargo("diamonds", Build));
    static readonly Asset<TruckCargoDetailDefinition> RoyalDrape = new(() => Cargo("royal-drape", Build));
    static readonly Asset<TruckCargoDetailDefinition> Treasure = new(() => Cargo("treasure", Build));

    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new()
            {
                Number = 15,
                DisplayName = "Diamond Giant",
                Build = Build,
                BodyMaterial = Lacquer(0x7C4DFF, 0.66f),
                FrontAttachment = TruckParts.LampStar,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Skip,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.OffRoad,
                WheelMaterial = AsDrawn,
                WheelDetail = TruckParts.Turbine,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Band, Lacquer(0xFFFFFF, 0.66f)),
                ],
                CargoDetailLayers =
                [
                    new(SkipPaint, Lacquer(0x7C4DFF, 0.66f)),
                    new(SkipFittings, AsDrawn),
                    new(SkipStars, AsDrawn),
                    new(Diamonds, AsDrawn),
                ],
            },
            new()
            {
                Number = 16,
                DisplayName = "King of the Site",
                Build = Build,
                BodyMaterial = Lacquer(0xFFC928, 0.8f),
                FrontAttachment = TruckParts.LampSun,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Skip,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.OffRoad,
                WheelMaterial = AsDrawn,
                WheelDetail = TruckParts.Claw,
                WheelDetailMaterial = BrightGold,
                BodyDetailLayers =
                [
                    new(Band, Lacquer(0xE0263F, 0.8f)),
                ],
                CargoDetailLayers =
                [
                    new(SkipPaint, Lacquer(0xFFC928, 0.8f)),
                    new(SkipFittings, AsDrawn),
                    new(RoyalDrape, AsDrawn),
                    new(Treasure, AsDrawn),
                ],
            },
        ],
    });
}
