using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>Takes its fair along.</summary>
static class Carousel
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("carousel",
        new CarViews.Side(RearWheel: new(70, 162.5f, 0.83f), FrontWheel: new(186, 162.5f, 0.83f),
            Back: new(38, 152, 0.9f), Front: new(218, 152, 0.9f)),
        new CarViews.Top(RearWheel: new(180, 74, 0.95f), FrontWheel: new(180, 184, 0.95f),
            Back: 34, Front: 222, AreDetailsBelowTrim: true)));

    public static readonly Asset<CarBodyDetailDefinition> Stripes = new(() => Detail("carousel/stripes", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Lamps = new(() => Detail("carousel/lamps", Build, isSeenFromAbove: false));
    public static readonly Asset<CarBodyDetailDefinition> Base = new(() => Detail("carousel/base", Build, isPainted: true, isSeenFromAbove: false));
    public static readonly Asset<CarBodyDetailDefinition> Horse = new(() => Detail("carousel/horse", Build, isSeenFromAbove: false));
    public static readonly Asset<CarBodyDetailDefinition> Pony = new(() => Detail("carousel/pony", Build, isSeenFromAbove: false));
    public static readonly Asset<CarBodyDetailDefinition> Unicorn = new(() => Detail("carousel/unicorn", Build, isSeenFromAbove: false));
    public static readonly Asset<CarBodyDetailDefinition> Balloons = new(() => Detail("carousel/balloons", Build));
    public static readonly Asset<CarBodyDetailDefinition> Flag = new(() => Detail("carousel/flag", Build, isSeenFromAbove: false));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 49,
                DisplayName = "Merry Whirl",
                Build = Build,
                BodyMaterial = Lacquer(0xFF6AA8, 0.56f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TailPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Classic,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Cap,
                WheelDetailMaterial = Lacquer(0xFF6AA8, 0.85f),
                BodyDetailLayers =
                [
                    new(Stripes, Lacquer(0xFFF8EC, 0.5f)),
                    new(Base, Lacquer(0xFFE0A8, 0.4f)),
                    new(Lamps, AsDrawn),
                    new(Horse, AsDrawn),
                ],
            },
            new()
            {
                Number = 50,
                DisplayName = "Balloon Waltz",
                Build = Build,
                BodyMaterial = Lacquer(0x35AFFF, 0.6f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TwinPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Stripes, Lacquer(0xFFE36B, 0.5f)),
                    new(Base, Lacquer(0xFFFFFF, 0.4f)),
                    new(Lamps, AsDrawn),
                    new(Pony, AsDrawn),
                    new(Balloons, AsDrawn),
                    new(Flag, AsDrawn),
                ],
            },
            new()
            {
                Number = 51,
                DisplayName = "Unicorn Gala",
                Build = Build,
                BodyMaterial = Lacquer(0x12B37E, 0.68f),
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
                    new(Stripes, Lacquer(0xFFF3D6, 0.6f)),
                    new(Base, Lacquer(0xFFC928, 0.7f)),
                    new(Lamps, AsDrawn),
                    new(Unicorn, AsDrawn),
                    new(Flag, AsDrawn),
                ],
            },
        ],
    });
}
