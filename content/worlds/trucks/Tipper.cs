using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.Lacquers;
using static Content.Worlds.Trucks.TruckParts;

namespace Content.Worlds.Trucks;

/// <summary>Carries a tub.</summary>
static class Tipper
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("tipper",
        new TruckViews.Side(RearWheel: new(52, 160, 0.93f), FrontWheel: new(198, 160, 0.93f), Front: new(232, 152, 0.95f)),
        new TruckViews.Top(RearWheel: new(172, 66), FrontWheel: new(172, 196), Front: 222)));

    static readonly Asset<CarBackAttachmentDefinition> Tub = new(() => Carrier("tub", Build));
    static readonly Asset<CarBodyDetailDefinition> Band = new(() => Detail("tipper-band", Build, isPainted: true));
    static readonly Asset<TruckCargoDetailDefinition> TubPaint = new(() => Cargo("tub-paint", Build));
    static readonly Asset<TruckCargoDetailDefinition> TubFittings = new(() => Cargo("tub-fittings", Build, isSeenFromSide: false));
    static readonly Asset<TruckCargoDetailDefinition> Sand = new(() => Cargo("sand", Build));
    static readonly Asset<CarBodyDetailDefinition> Chevrons = new(() => Detail("tipper-chevrons", Build, isPainted: true));
    static readonly Asset<TruckCargoDetailDefinition> Boulders = new(() => Cargo("boulders", Build));

    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new()
            {
                Number = 3,
                DisplayName = "Sandy Bucket",
                Build = Build,
                BodyMaterial = Lacquer(0x3FCB62, 0.3f),
                FrontAttachment = TruckParts.LampSquare,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Tub,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.Classic,
                WheelMaterial = AsDrawn,
                WheelDetail = TruckParts.Cap,
                WheelDetailMaterial = Lacquer(0x3FCB62, 0.85f),
                BodyDetailLayers =
                [
                    new(Band, Lacquer(0xFFFFFF, 0.3f)),
                ],
                CargoDetailLayers =
                [
                    new(TubPaint, Lacquer(0xFFB52E, 0.28f)),
                    new(TubFittings, AsDrawn),
                    new(Sand, AsDrawn),
                ],
            },
            new()
            {
                Number = 4,
                DisplayName = "Rumble Rock",
                Build = Build,
                BodyMaterial = Lacquer(0xFF7A1A, 0.34f),
                FrontAttachment = TruckParts.LampGuard,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Tub,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.OffRoad,
                WheelMaterial = AsDrawn,
                WheelDetail = TruckParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Chevrons, Lacquer(0x4A3F84, 0.34f)),
                ],
                CargoDetailLayers =
                [
                    new(TubPaint, Lacquer(0x5B8DEF, 0.34f)),
                    new(TubFittings, AsDrawn),
                    new(Boulders, AsDrawn),
                ],
            },
        ],
    });
}
