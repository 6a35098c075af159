using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.Lacquers;
using static Content.Worlds.Trucks.TruckParts;

namespace Content.Worlds.Trucks;

/// <summary>Lockers, hose and ladder.</summary>
static class FireEngine
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("fire",
        new TruckViews.Side(RearWheel: new(60, 160, 0.93f), FrontWheel: new(204, 160, 0.93f), Front: new(234, 153, 0.95f)),
        new TruckViews.Top(RearWheel: new(173, 70), FrontWheel: new(173, 200), Front: 224)));

    static readonly Asset<CarBackAttachmentDefinition> Locker = new(() => Carrier("locker", Build));
    static readonly Asset<CarBodyDetailDefinition> Band = new(() => Detail("fire-band", Build, isPainted: true));
    static readonly Asset<CarBodyDetailDefinition> Beacon = new(() => Detail("beacon", Build));
    static readonly Asset<TruckCargoDetailDefinition> LockerPaint = new(() => Cargo("locker-paint", Build));
    static readonly Asset<TruckCargoDetailDefinition> LockerFittings = new(() => Cargo("locker-fittings", Build));
    static readonly Asset<TruckCargoDetailDefinition> LockerLine = new(() => Cargo("locker-line", Build));
    static readonly Asset<TruckCargoDetailDefinition> Hose = new(() => Cargo("hose", Build, isSeenFromAbove: false));
    static readonly Asset<TruckCargoDetailDefinition> Ladder = new(() => Cargo("ladder", Build));
    static readonly Asset<CarBodyDetailDefinition> Shield = new(() => Detail("fire-shield", Build, isSeenFromAbove: false));
    static readonly Asset<TruckCargoDetailDefinition> LadderUp = new(() => Cargo("ladder-up", Build));

    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new()
            {
                Number = 13,
                DisplayName = "Ladder Blaze",
                Build = Build,
                BodyMaterial = Lacquer(0xF4323F, 0.54f),
                FrontAttachment = TruckParts.LampSquare,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Locker,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = TruckParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Band, Lacquer(0xFFFFFF, 0.54f)),
                    new(Beacon, AsDrawn),
                ],
                CargoDetailLayers =
                [
                    new(LockerPaint, Lacquer(0xF4323F, 0.54f)),
                    new(LockerFittings, AsDrawn),
                    new(LockerLine, Lacquer(0xFFFFFF, 0.54f)),
                    new(Hose, AsDrawn),
                    new(Ladder, AsDrawn),
                ],
            },
            new()
            {
                Number = 14,
                DisplayName = "Emerald Alarm",
                Build = Build,
                BodyMaterial = Lacquer(0x0FB57C, 0.64f),
                FrontAttachment = TruckParts.LampSun,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Locker,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = TruckParts.Claw,
                WheelDetailMaterial = BrightGold,
                BodyDetailLayers =
                [
                    new(Band, Lacquer(0xFFD04A, 0.7f)),
                    new(Shield, AsDrawn),
                    new(Beacon, AsDrawn),
                ],
                CargoDetailLayers =
                [
                    new(LockerPaint, Lacquer(0x0FB57C, 0.64f)),
                    new(LockerFittings, AsDrawn),
                    new(LockerLine, Lacquer(0xFFD04A, 0.7f)),
                    new(Hose, AsDrawn),
                    new(LadderUp, AsDrawn),
                ],
            },
        ],
    });
}
