using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.Lacquers;
using static Content.Worlds.Trucks.TruckParts;

namespace Content.Worlds.Trucks;

/// <summary>Small, with a tray.</summary>
static class Mini
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("mini",
        new TruckViews.Side(RearWheel: new(74, 164, 0.77f), FrontWheel: new(186, 164, 0.77f), Front: new(217, 155, 0.84f)),
        new TruckViews.Top(RearWheel: new(166, 100, 0.8f), FrontWheel: new(166, 188, 0.8f), Front: 206, Scale: 1.16f, Rise: 13.92f)));

    static readonly Asset<CarBackAttachmentDefinition> Tray = new(() => Carrier("tray", Build));
    static readonly Asset<CarBodyDetailDefinition> Patch = new(() => Detail("mini-patch", Build));
    static readonly Asset<TruckCargoDetailDefinition> TrayPaint = new(() => Cargo("tray-paint", Build));
    static readonly Asset<TruckCargoDetailDefinition> TrayFittings = new(() => Cargo("tray-fittings", Build, isSeenFromSide: false));
    static readonly Asset<TruckCargoDetailDefinition> Bricks = new(() => Cargo("bricks", Build));
    static readonly Asset<TruckCargoDetailDefinition> Duck = new(() => Cargo("duck", Build));
    static readonly Asset<CarBodyDetailDefinition> Band = new(() => Detail("mini-band", Build, isPainted: true));
    static readonly Asset<TruckCargoDetailDefinition> Sacks = new(() => Cargo("sacks", Build));

    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new()
            {
                Number = 1,
                DisplayName = "Dusty Crumb",
                Build = Build,
                BodyMaterial = Lacquer(0x8FB4D6, 0.1f),
                FrontAttachment = TruckParts.LampOld,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Tray,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.Steel,
                WheelMaterial = AsDrawn,
                BodyDetailLayers =
                [
                    new(Patch, AsDrawn),
                ],
                CargoDetailLayers =
                [
                    new(TrayPaint, Lacquer(0xC98F62, 0.08f)),
                    new(TrayFittings, AsDrawn),
                    new(Bricks, AsDrawn),
                    new(Duck, AsDrawn),
                ],
            },
            new()
            {
                Number = 2,
                DisplayName = "Sack Hopper",
                Build = Build,
                BodyMaterial = Lacquer(0xFFC928, 0.26f),
                FrontAttachment = TruckParts.LampRound,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Tray,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.Classic,
                WheelMaterial = AsDrawn,
                WheelDetail = TruckParts.Cap,
                WheelDetailMaterial = Lacquer(0xFF7A4A, 0.85f),
                BodyDetailLayers =
                [
                    new(Band, Lacquer(0xFFFFFF, 0.26f)),
                ],
                CargoDetailLayers =
                [
                    new(TrayPaint, Lacquer(0xFF7A4A, 0.2f)),
                    new(TrayFittings, AsDrawn),
                    new(Sacks, AsDrawn),
                ],
            },
        ],
    });
}
