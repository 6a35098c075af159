using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>Bent, and dipped in chocolate in the end.</summary>
static class Banana
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("banana",
        new CarViews.Side(RearWheel: new(84, 160.5f, 0.9f), FrontWheel: new(182, 160.5f, 0.9f),
            Back: new(44, 126, 0.9f), Front: new(208, 146, 0.8f)),
        new CarViews.Top(RearWheel: new(166, 84, 0.95f), FrontWheel: new(166, 178, 0.95f),
            Back: 54, Front: 214)));

    public static readonly Asset<CarBodyDetailDefinition> Sticker = new(() => Detail("banana/sticker", Build));
    public static readonly Asset<CarBodyDetailDefinition> Ends = new(() => Detail("banana/ends", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Flesh = new(() => Detail("banana/flesh", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Flap = new(() => Detail("banana/flap", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Dip = new(() => Detail("banana/dip", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Sprinkles = new(() => Detail("banana/sprinkles", Build));
    public static readonly Asset<CarBodyDetailDefinition> Cherry = new(() => Detail("banana/cherry", Build));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 34,
                DisplayName = "Green Giggle",
                Build = Build,
                BodyMaterial = Lacquer(0xA6DB2A, 0.5f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TailPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Classic,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Cap,
                WheelDetailMaterial = Lacquer(0xFF5A8A, 0.85f),
                BodyDetailLayers =
                [
                    new(Ends, Lacquer(0x8A6A3A, 0.2f)),
                    new(Sticker, AsDrawn),
                ],
            },
            new()
            {
                Number = 35,
                DisplayName = "Monkey Business",
                Build = Build,
                BodyMaterial = Lacquer(0xFFD21F, 0.55f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TwinPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Wire,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Flesh, Lacquer(0xFFF3CF, 0.3f)),
                    new(Ends, Lacquer(0x8A6A3A, 0.2f)),
                    new(Flap, Lacquer(0xFFE36B, 0.5f)),
                ],
            },
            new()
            {
                Number = 36,
                DisplayName = "Choco Chimp",
                Build = Build,
                BodyMaterial = Lacquer(0x9A5230, 0.6f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Gold,
                BackAttachment = SharedParts.BigPipe,
                BackAttachmentMaterial = Gold,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = BrightGold,
                BodyDetailLayers =
                [
                    new(Dip, Lacquer(0xFF8FC0, 0.6f)),
                    new(Sprinkles, AsDrawn),
                    new(Cherry, AsDrawn),
                ],
            },
        ],
    });
}
