using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>Was a pumpkin until the fairy came.</summary>
static class Coach
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("coach",
        new CarViews.Side(RearWheel: new(58, 150, 1.31f), FrontWheel: new(204, 158),
            Back: new(34, 118), Front: new(214, 116)),
        new CarViews.Top(RearWheel: new(176, 66, 1.25f), FrontWheel: new(176, 200),
            Back: 40, Front: 212)));

    public static readonly Asset<CarWheelDefinition> Wheel = new(() => new()
    {
        Sprites = Pictures("bodies/coach/wheel"),
        CompatibleBuilds = [Build],
    });

    public static readonly Asset<CarFrontAttachmentDefinition> Lantern = new(() => new()
    {
        Sprites = Pictures("bodies/coach/lantern"),
        CompatibleBuilds = [Build],
    });

    public static readonly Asset<CarBackAttachmentDefinition> Curl = new(() => new()
    {
        Sprites = Pictures("bodies/coach/curl"),
        CompatibleBuilds = [Build],
    });

    public static readonly Asset<CarBodyDetailDefinition> Leaves = new(() => Detail("coach/leaves", Build));
    public static readonly Asset<CarBodyDetailDefinition> Ribs = new(() => Detail("coach/ribs", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Frost = new(() => Detail("coach/frost", Build));
    public static readonly Asset<CarBodyDetailDefinition> Crown = new(() => Detail("coach/crown", Build));
    public static readonly Asset<CarBodyDetailDefinition> Gems = new(() => Detail("coach/gems", Build, isSeenFromAbove: false));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 52,
                DisplayName = "Pumpkin Prince",
                Build = Build,
                BodyMaterial = Lacquer(0xFF8A1F, 0.6f),
                FrontAttachment = Lantern,
                FrontAttachmentMaterial = Gold,
                BackAttachment = Curl,
                BackAttachmentMaterial = Gold,
                Wheel = Wheel,
                WheelMaterial = Gold,
                WheelDetail = SharedParts.Cap,
                WheelDetailMaterial = Lacquer(0xFF8A1F, 0.85f),
                BodyDetailLayers =
                [
                    new(Leaves, AsDrawn),
                ],
            },
            new()
            {
                Number = 53,
                DisplayName = "Frost Princess",
                Build = Build,
                BodyMaterial = Lacquer(0x8FCBFF, 0.7f),
                FrontAttachment = Lantern,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = Curl,
                BackAttachmentMaterial = Chrome,
                Wheel = Wheel,
                WheelMaterial = Chrome,
                WheelDetail = SharedParts.Cap,
                WheelDetailMaterial = Lacquer(0x8FCBFF, 0.85f),
                BodyDetailLayers =
                [
                    new(Ribs, Lacquer(0xDDF2FF, 0.7f)),
                    new(Frost, AsDrawn),
                ],
            },
            new()
            {
                Number = 54,
                DisplayName = "Crown Jewel",
                Build = Build,
                BodyMaterial = Lacquer(0xA42FE6, 0.45f),
                FrontAttachment = Lantern,
                FrontAttachmentMaterial = Gold,
                BackAttachment = Curl,
                BackAttachmentMaterial = Gold,
                Wheel = Wheel,
                WheelMaterial = Gold,
                WheelDetail = SharedParts.Cap,
                WheelDetailMaterial = Lacquer(0xFF4F7B, 0.85f),
                BodyDetailLayers =
                [
                    new(Ribs, Lacquer(0xE0409F, 0.25f)),
                    new(Gems, AsDrawn),
                    new(Crown, AsDrawn),
                ],
            },
        ],
    });
}
