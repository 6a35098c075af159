using Engine;
using Game.Visuals.Units.Cars;
using static Content.Cars.CarParts;
using static Content.Cars.Lacquers;

namespace Content.Cars;

/// <summary>Big wheels and a bed for loads.</summary>
static class Pickup
{
    public static readonly Asset<CarBuildDefinition> Build = new(() => CarViews.Build("pickup",
        new CarViews.Side(RearWheel: new(66, 154, 1.15f), FrontWheel: new(187, 154, 1.15f),
            Back: new(32, 145.5f), Front: new(220, 145.5f)),
        new CarViews.Top(RearWheel: new(173, 76, 1.2f), FrontWheel: new(173, 184, 1.2f),
            Back: 30, Front: 224)));

    public static readonly Asset<CarBodyDetailDefinition> Crates = new(() => Detail("pickup/crates", Build));
    public static readonly Asset<CarBodyDetailDefinition> Stripes = new(() => Detail("pickup/stripes", Build, isPainted: true));
    public static readonly Asset<CarBodyDetailDefinition> Rollbar = new(() => Detail("pickup/rollbar", Build));
    public static readonly Asset<CarBodyDetailDefinition> Stacks = new(() => Detail("pickup/stacks", Build));
    public static readonly Asset<CarBodyDetailDefinition> Flames = new(() => Detail("pickup/flames", Build, isPainted: true));

    public static readonly Asset<CarLevels> Levels = new(() => new()
    {
        Cars =
        [
            new()
            {
                Number = 10,
                DisplayName = "Apple Cart",
                Build = Build,
                BodyMaterial = Lacquer(0xF0483E, 0.36f),
                FrontAttachment = SharedParts.Bumper,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TailPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.Steel,
                WheelMaterial = AsDrawn,
                BodyDetailLayers =
                [
                    new(Crates, AsDrawn),
                ],
            },
            new()
            {
                Number = 11,
                DisplayName = "Muddy Lime",
                Build = Build,
                BodyMaterial = Lacquer(0x9BDD1F, 0.4f),
                FrontAttachment = SharedParts.BullBar,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.SpareWheel,
                BackAttachmentMaterial = AsDrawn,
                Wheel = SharedParts.OffRoad,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = Chrome,
                BodyDetailLayers =
                [
                    new(Stripes, Lacquer(0x4A3F84, 0.4f)),
                    new(Rollbar, Chrome),
                ],
            },
            new()
            {
                Number = 12,
                DisplayName = "Night Ember",
                Build = Build,
                BodyMaterial = Lacquer(0x453C7C, 0.42f),
                FrontAttachment = SharedParts.BullBar,
                FrontAttachmentMaterial = Chrome,
                BackAttachment = SharedParts.TwinPipe,
                BackAttachmentMaterial = Chrome,
                Wheel = SharedParts.OffRoad,
                WheelMaterial = AsDrawn,
                WheelDetail = SharedParts.Star,
                WheelDetailMaterial = BrightGold,
                BodyDetailLayers =
                [
                    new(Flames, AsDrawn),
                    new(Rollbar, Gold),
                    new(Stacks, AsDrawn),
                ],
            },
        ],
    });
}
