using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>A bath that never stands still.</summary>
static class Tub
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("tub",
        new CarViews.Side(RearWheel: new(76, 160, 0.92f), FrontWheel: new(186, 160, 0.92f),
            Back: new(38, 132, 0.9f), Front: new(226, 98)),
        new CarViews.Top(RearWheel: new(173, 78), FrontWheel: new(173, 186),
            Back: 28, Front: 220)));

    public static readonly Asset<CarFrontAttachmentDefinition> Tap = new(() => new()
    {
        Sprites = Pictures("bodies/tub/tap"),
        CompatibleBuilds = [Build],
    });

    public static readonly Asset<CarBodyDetailDefinition> Band = new(() => Detail("tub/band", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Flowers = new(() => Detail("tub/flowers", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Planks = new(() => Detail("tub/planks", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Duck = new(() => Detail("tub/duck", Build));
    public static readonly Asset<CarBodyDetailDefinition> Washer = new(() => Detail("tub/washer", Build));
    public static readonly Asset<CarBodyDetailDefinition> Captain = new(() => Detail("tub/captain", Build));
    public static readonly Asset<CarBodyDetailDefinition> Foam = new(() => Detail("tub/foam", Build));
    public static readonly Asset<CarBodyDetailDefinition> Shower = new(() => Detail("tub/shower", Build));
    public static readonly Asset<CarBodyDetailDefinition> Sail = new(() => Detail("tub/sail", Build));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 37,
                DisplayName = "Captain Quack",
                Build = Build,
                BodyMaterial = Lacquer(0x4AA3FF, 0.52f),
                FrontAttachment = Tap,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TailPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Classic,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Cap,
                WheelDetailMaterial = Lacquer(0xFFD426, 0.85f),
                BodyDetailLayers =
                [
                    new(Band, Lacquer(0xFFFFFF, 0.5f)),
                    new(Duck, AsDrawn),
                ],
            },
            new()
            {
                Number = 38,
                DisplayName = "Bubble Trouble",
                Build = Build,
                BodyMaterial = Lacquer(0xFF8FBF, 0.56f),
                FrontAttachment = Tap,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TwinPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Flowers, Lacquer(0xFFFFFF, 0.5f)),
                    new(Washer, AsDrawn),
                    new(Foam, AsDrawn),
                    new(Shower, AsDrawn),
                ],
            },
            new()
            {
                Number = 39,
                DisplayName = "Soapy Corsair",
                Build = Build,
                BodyMaterial = Lacquer(0x1FB98A, 0.62f),
                FrontAttachment = Tap,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.BigPipe,
                BackAttachmentMaterial = Gold,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Claw,
                WheelDetailMaterial = BrightGold,
                BodyDetailLayers =
                [
                    new(Planks, Lacquer(0xFFD04A, 0.6f)),
                    new(Captain, AsDrawn),
                    new(Sail, AsDrawn),
                ],
            },
        ],
    });
}
