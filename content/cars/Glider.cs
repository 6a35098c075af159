using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>Flies a hand above the road.</summary>
static class Glider
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("glider",
        new CarViews.Side(RearWheel: new(72, 163), FrontWheel: new(182, 163),
            Back: new(26, 136), Front: new(226, 148)),
        new CarViews.Top(RearWheel: new(167, 78), FrontWheel: new(167, 178, 0.9f),
            Back: 30, Front: 236, IsNoseOnTop: true)));

    public static readonly Asset<CarBodyDetailDefinition> Belly = new(() => Detail("glider/belly", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Line = new(() => Detail("glider/line", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Fin = new(() => Detail("glider/fin", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Bigfin = new(() => Detail("glider/bigfin", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Wings = new(() => Detail("glider/wings", Build));
    public static readonly Asset<CarBodyDetailDefinition> Star = new(() => Detail("glider/star", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Crown = new(() => Detail("glider/crown", Build));
    public static readonly Asset<CarBodyDetailDefinition> Flame = new(() => Detail("glider/flame", Build));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 28,
                DisplayName = "Cloud Skipper",
                Build = Build,
                BodyMaterial = Lacquer(0xF2F6FF, 0.66f),
                FrontAttachment = SharedParts.NoseCone,
                FrontAttachmentMaterial = Lacquer(0x35B8FF, 0.66f),
                BackAttachment = SharedParts.Jet,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Hover,
                WheelMaterial = Chrome,
                WheelDetail = SharedParts.Glow,
                WheelDetailMaterial = Lacquer(0x4FF0FF, 0),
                BodyDetailLayers =
                [
                    new(Belly, Lacquer(0x35B8FF, 0.66f)),
                    new(Line, Lacquer(0x4FF0FF, 0.66f)),
                    new(Fin, Lacquer(0x35B8FF, 0.66f)),
                    new(Flame, Lacquer(0x4FF0FF, 0)),
                ],
            },
            new()
            {
                Number = 29,
                DisplayName = "Starry Plum",
                Build = Build,
                BodyMaterial = Lacquer(0xB54DFF, 0.7f),
                FrontAttachment = SharedParts.NoseCone,
                FrontAttachmentMaterial = Lacquer(0xFF62C0, 0.7f),
                BackAttachment = SharedParts.Jet,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Hover,
                WheelMaterial = Chrome,
                WheelDetail = SharedParts.Glow,
                WheelDetailMaterial = Lacquer(0xFF7BF2, 0),
                BodyDetailLayers =
                [
                    new(Belly, Lacquer(0xFF62C0, 0.7f)),
                    new(Line, Lacquer(0xFF9BF5, 0.7f)),
                    new(Bigfin, Lacquer(0xFF62C0, 0.7f)),
                    new(Star, Lacquer(0xFFFFFF, 0.7f)),
                    new(Flame, Lacquer(0xFF7BF2, 0)),
                ],
            },
            new()
            {
                Number = 30,
                DisplayName = "Star Majesty",
                Build = Build,
                BodyMaterial = Lacquer(0xFFC928, 0.8f),
                FrontAttachment = SharedParts.NoseCone,
                FrontAttachmentMaterial = Lacquer(0xFF8A1F, 0.8f),
                BackAttachment = SharedParts.Jet,
                BackAttachmentMaterial = Gold,
                Wheel = SharedParts.Hover,
                WheelMaterial = Gold,
                WheelDetail = SharedParts.Glow,
                WheelDetailMaterial = Lacquer(0xFFE45C, 0),
                BodyDetailLayers =
                [
                    new(Belly, Lacquer(0xFF8A1F, 0.8f)),
                    new(Line, Lacquer(0xFFFFFF, 0.8f)),
                    new(Wings, AsDrawn),
                    new(Star, Lacquer(0xFF4F7B, 0.2f)),
                    new(Crown, AsDrawn),
                    new(Flame, Lacquer(0xFFE45C, 0)),
                ],
            },
        ],
    });
}
