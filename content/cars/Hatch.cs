using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>Short, with a rear door.</summary>
static class Hatch
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("hatch",
        new CarViews.Side(RearWheel: new(74, 160, 0.92f), FrontWheel: new(184, 160, 0.92f),
            Back: new(41, 158, 0.95f), Front: new(215, 158, 0.95f)),
        new CarViews.Top(RearWheel: new(170, 82), FrontWheel: new(170, 178),
            Back: 42, Front: 214)));

    public static readonly Asset<CarBodyDetailDefinition> Line = new(() => Detail("hatch/line", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Stripes = new(() => Detail("hatch/stripes", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Roof = new(() => Detail("hatch/roof", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Rally = new(() => Detail("hatch/rally", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Spoiler = new(() => Detail("hatch/spoiler", Build, isBareBelow: true));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 4,
                DisplayName = "Blue Bean",
                Build = Build,
                BodyMaterial = Lacquer(0x2F9DFF, 0.28f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TailPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Classic,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Cap,
                WheelDetailMaterial = Lacquer(0x2F9DFF, 0.85f),
                BodyDetailLayers =
                [
                    new(Line, Lacquer(0xFFFFFF, 0.28f)),
                ],
            },
            new()
            {
                Number = 5,
                DisplayName = "Tangerine",
                Build = Build,
                BodyMaterial = Lacquer(0xFF8420, 0.32f),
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
                    new(Stripes, Lacquer(0xFFF6E0, 0.32f)),
                    new(Spoiler, Lacquer(0xFF8420, 0.32f)),
                ],
            },
            new()
            {
                Number = 6,
                DisplayName = "Rally Frog",
                Build = Build,
                BodyMaterial = Lacquer(0x3FCB62, 0.36f),
                FrontAttachment = SharedParts.RallyBumper,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = SharedParts.TwinPipe,
                BackAttachmentMaterial = Gunmetal,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Wire,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Roof, Lacquer(0xFFFFFF, 0.36f)),
                    new(Rally, Lacquer(0xFFFFFF, 0.36f)),
                    new(Spoiler, Lacquer(0x4A3F84, 0.36f)),
                ],
            },
        ],
    });
}
