using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>High, with room for a counter or a bed.</summary>
static class Van
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("van",
        new CarViews.Side(RearWheel: new(70, 160.5f, 0.9f), FrontWheel: new(188, 160.5f, 0.9f),
            Back: new(37, 158, 0.95f), Front: new(219, 158, 0.95f)),
        new CarViews.Top(RearWheel: new(171, 80), FrontWheel: new(171, 184),
            Back: 34, Front: 220)));

    public static readonly Asset<CarBodyDetailDefinition> Windows = new(() => Detail("van/windows", Build, isSeenFromAbove: false));
    public static readonly Asset<CarBodyDetailDefinition> Roof = new(() => Detail("van/roof", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Drip = new(() => Detail("van/drip", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Hatch = new(() => Detail("van/hatch", Build));
    public static readonly Asset<CarBodyDetailDefinition> Cone = new(() => Detail("van/cone", Build));
    public static readonly Asset<CarBodyDetailDefinition> Sweep = new(() => Detail("van/sweep", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Line = new(() => Detail("van/line", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Tent = new(() => Detail("van/tent", Build));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 7,
                DisplayName = "Lagoon Van",
                Build = Build,
                BodyMaterial = Lacquer(0x14BFC4, 0.34f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TailPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Classic,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Cap,
                WheelDetailMaterial = Lacquer(0x14BFC4, 0.85f),
                BodyDetailLayers =
                [
                    new(Roof, Lacquer(0xFFF3DC, 0.34f)),
                    new(Windows, AsDrawn),
                ],
            },
            new()
            {
                Number = 8,
                DisplayName = "Miss Scoops",
                Build = Build,
                BodyMaterial = Lacquer(0xFF6AA8, 0.36f),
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
                    new(Drip, Lacquer(0xFFF6E0, 0.36f)),
                    new(Hatch, AsDrawn),
                    new(Cone, AsDrawn),
                ],
            },
            new()
            {
                Number = 9,
                DisplayName = "Moon Camper",
                Build = Build,
                BodyMaterial = Lacquer(0x8A5BFF, 0.4f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.SpareWheel,
                BackAttachmentMaterial = AsDrawn,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Sweep, Lacquer(0xFFDD66, 0.4f)),
                    new(Line, Lacquer(0xFFFFFF, 0.4f)),
                    new(Windows, AsDrawn),
                    new(Tent, AsDrawn),
                ],
            },
        ],
    });
}
