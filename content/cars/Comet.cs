using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>Fell from the sky, and kept its tail.</summary>
static class Comet
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("comet",
        new CarViews.Side(RearWheel: new(117, 168, 0.9f), FrontWheel: new(213, 168, 0.9f),
            Back: new(108, 138, 0.9f), Front: new(231, 76)),
        new CarViews.Top(RearWheel: new(162, 118, 0.85f), FrontWheel: new(162, 184, 0.85f),
            Back: 98, Front: 214, AreDetailsBelowTrim: true)));

    public static readonly Asset<CarWheelDefinition> Orbit = new(() => new()
    {
        Sprites = Pictures("bodies/comet/orbit"),
        CompatibleBuilds = [Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> Spark = new(() => new()
    {
        Sprites = Pictures("bodies/comet/spark"),
        CompatibleBuilds = [Build],
    });

    public static readonly Asset<CarBodyDetailDefinition> Facets = new(() => Detail("comet/facets", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Tail = new(() => Detail("comet/tail", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Stream = new(() => Detail("comet/stream", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Dust = new(() => Detail("comet/dust", Build));
    public static readonly Asset<CarBodyDetailDefinition> Rainbow = new(() => Detail("comet/rainbow", Build));
    public static readonly Asset<CarBodyDetailDefinition> Ring = new(() => Detail("comet/ring", Build));
    public static readonly Asset<CarBodyDetailDefinition> Sparkles = new(() => Detail("comet/sparkles", Build));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 58,
                DisplayName = "Aurora Drift",
                Build = Build,
                BodyMaterial = Lacquer(0x5FE8B4, 0.6f),
                FrontAttachment = Spark,
                FrontAttachmentMaterial = Lacquer(0xFFFFFF, 0.5f),
                BackAttachment = SharedParts.Jet,
                BackAttachmentMaterial = Chrome,
                Wheel = Orbit,
                WheelMaterial = Chrome,
                WheelDetail = SharedParts.Glow,
                WheelDetailMaterial = Lacquer(0x6BFFC0, 0),
                BodyDetailLayers =
                [
                    new(Facets, Lacquer(0xC8FFE0, 0.5f)),
                    new(Tail, Lacquer(0x13A890, 0.4f)),
                    new(Stream, Lacquer(0xB4FF7A, 0.4f)),
                    new(Dust, AsDrawn),
                    new(Sparkles, AsDrawn),
                ],
            },
            new()
            {
                Number = 59,
                DisplayName = "Nebula Dancer",
                Build = Build,
                BodyMaterial = Lacquer(0xFF5FC4, 0.8f),
                FrontAttachment = Spark,
                FrontAttachmentMaterial = Lacquer(0xFFE45C, 0.5f),
                BackAttachment = SharedParts.Jet,
                BackAttachmentMaterial = Gold,
                Wheel = Orbit,
                WheelMaterial = Gold,
                WheelDetail = SharedParts.Glow,
                WheelDetailMaterial = Lacquer(0xFF7BF2, 0),
                BodyDetailLayers =
                [
                    new(Facets, Lacquer(0xFF9BE0, 0.75f)),
                    new(Tail, Lacquer(0x6A4BFF, 0.4f)),
                    new(Stream, Lacquer(0xFF7BE0, 0.4f)),
                    new(Dust, AsDrawn),
                    new(Ring, AsDrawn),
                    new(Sparkles, AsDrawn),
                ],
            },
            new()
            {
                Number = 60,
                DisplayName = "Wish Come True",
                Build = Build,
                BodyMaterial = Lacquer(0xFFC21F, 0.45f),
                FrontAttachment = Spark,
                FrontAttachmentMaterial = Lacquer(0xFFFFFF, 0.5f),
                BackAttachment = SharedParts.Jet,
                BackAttachmentMaterial = Gold,
                Wheel = Orbit,
                WheelMaterial = Gold,
                WheelDetail = SharedParts.Glow,
                WheelDetailMaterial = Lacquer(0xFFE45C, 0),
                BodyDetailLayers =
                [
                    new(Facets, Lacquer(0xFFE873, 0.5f)),
                    new(Rainbow, AsDrawn),
                    new(Ring, AsDrawn),
                    new(Sparkles, AsDrawn),
                ],
            },
        ],
    });
}
