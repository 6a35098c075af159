using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.Lacquers;
using static Content.Worlds.Trucks.TruckParts;

namespace Content.Worlds.Trucks;

/// <summary>Long, with three axles and stakes.</summary>
static class Logger
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => TruckViews.Build("logger",
        new TruckViews.Side(RearWheel: new(32, 163, 0.81f), FrontWheel: new(207, 163, 0.81f), Front: new(234, 153, 0.95f), MiddleWheel: new(83, 163, 0.81f)),
        new TruckViews.Top(RearWheel: new(168, 52, 0.9f), FrontWheel: new(168, 206, 0.9f), Front: 227, MiddleWheel: new(168, 98, 0.9f))));

    static readonly Asset<CarBackAttachmentDefinition> Bunk = new(() => Carrier("bunk", Build));
    static readonly Asset<CarBodyDetailDefinition> Flash = new(() => Detail("logger-flash", Build, isPainted: true));
    static readonly Asset<TruckCargoDetailDefinition> BunkPaint = new(() => Cargo("bunk-paint", Build));
    static readonly Asset<TruckCargoDetailDefinition> Logs = new(() => Cargo("logs", Build));
    static readonly Asset<TruckCargoDetailDefinition> LogPile = new(() => Cargo("log-pile", Build));
    static readonly Asset<TruckCargoDetailDefinition> Beaver = new(() => Cargo("beaver", Build));

    public static readonly Asset<TruckLevels> Levels = new(() => new()
    {
        Trucks =
        [
            new()
            {
                Number = 5,
                DisplayName = "Timber Tug",
                Build = Build,
                BodyMaterial = Lacquer(0xF0483E, 0.36f),
                FrontAttachment = TruckParts.LampRound,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Bunk,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.Steel,
                WheelMaterial = AsDrawn,
                BodyDetailLayers =
                [
                    new(Flash, Lacquer(0xFFF3D6, 0.36f)),
                ],
                CargoDetailLayers =
                [
                    new(BunkPaint, Lacquer(0x8E88B8, 0.3f)),
                    new(Logs, AsDrawn),
                ],
            },
            new()
            {
                Number = 6,
                DisplayName = "Beaver Freight",
                Build = Build,
                BodyMaterial = Lacquer(0x12B9A6, 0.4f),
                FrontAttachment = TruckParts.LampGuard,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Bunk,
                BackAttachmentMaterial = AsDrawn,
                Wheel = TruckParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = TruckParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Flash, Lacquer(0xFFD650, 0.4f)),
                ],
                CargoDetailLayers =
                [
                    new(BunkPaint, Lacquer(0xFFC928, 0.4f)),
                    new(LogPile, AsDrawn),
                    new(Beaver, AsDrawn),
                ],
            },
        ],
    });
}
