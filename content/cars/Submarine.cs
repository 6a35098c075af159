using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>Dives through the streets.</summary>
static class Submarine
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("submarine",
        new CarViews.Side(RearWheel: new(84, 161, 0.88f), FrontWheel: new(186, 161, 0.88f),
            Back: new(36, 118), Front: new(214, 150, 0.9f)),
        new CarViews.Top(RearWheel: new(170, 84, 0.95f), FrontWheel: new(170, 186, 0.95f),
            Back: 34, Front: 226)));

    public static readonly Asset<CarBackAttachmentDefinition> Propeller = new(() => new()
    {
        Sprites = Pictures("bodies/submarine/propeller"),
        CompatibleBuilds = [Build],
    });

    public static readonly Asset<CarBodyDetailDefinition> Belly = new(() => Detail("submarine/belly", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Fin = new(() => Detail("submarine/fin", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Dorsal = new(() => Detail("submarine/dorsal", Build, isBareBelow: true));
    public static readonly Asset<CarBodyDetailDefinition> Smile = new(() => Detail("submarine/smile", Build));
    public static readonly Asset<CarBodyDetailDefinition> Lure = new(() => Detail("submarine/lure", Build));
    public static readonly Asset<CarBodyDetailDefinition> Dots = new(() => Detail("submarine/dots", Build));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 46,
                DisplayName = "Mango Diver",
                Build = Build,
                BodyMaterial = Lacquer(0xFFA51F, 0.56f),
                FrontAttachment = SharedParts.RallyBumper,
                FrontAttachmentMaterial = AsDrawn,
                BackAttachment = Propeller,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Classic,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Cap,
                WheelDetailMaterial = Lacquer(0xFF5548, 0.85f),
                BodyDetailLayers =
                [
                    new(Belly, Lacquer(0xFFF3D6, 0.5f)),
                    new(Fin, Lacquer(0xFF5548, 0.5f)),
                ],
            },
            new()
            {
                Number = 47,
                DisplayName = "Sharky Shore",
                Build = Build,
                BodyMaterial = Lacquer(0x2FA8E0, 0.6f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = Propeller,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Belly, Lacquer(0xFFFFFF, 0.5f)),
                    new(Fin, Lacquer(0x2FA8E0, 0.6f)),
                    new(Dorsal, Lacquer(0x2FA8E0, 0.6f)),
                    new(Smile, AsDrawn),
                ],
            },
            new()
            {
                Number = 48,
                DisplayName = "Lantern Deep",
                Build = Build,
                BodyMaterial = Lacquer(0x6A3FC8, 0.66f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Gold,
                BackAttachment = Propeller,
                BackAttachmentMaterial = Gold,
                Wheel = SharedParts.Sport,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Turbine,
                WheelDetailMaterial = Metal(0xBFF3FF, 0.8f),
                BodyDetailLayers =
                [
                    new(Belly, Lacquer(0x3A2F8C, 0.6f)),
                    new(Fin, Lacquer(0x22D3C6, 0.6f)),
                    new(Smile, AsDrawn),
                    new(Dots, AsDrawn),
                    new(Lure, AsDrawn),
                ],
            },
        ],
    });
}
