using Engine;
using Game.Visuals.Skins;
using Game.Visuals.Units.Planes;
using static Content.Cars.Lacquers;

namespace Content.Worlds.Planes;

/// <summary>Sixteen planes, flown by birds that cannot fly.</summary>
static class ToyPlanes
{
    static PlanePropellerDefinition Propeller(string name) =>
        new() { MainSprite = Part($"propellers/{name}-side"), TopViewSprite = Part($"propellers/{name}-top") };

    static PlaneTailDefinition Tail(string name) => new() { MainSprite = Part($"tails/{name}-side"), TopViewSprite = Part($"tails/{name}-top") };

    static Sprite Part(string name) => AirShow.Art["units/" + name];

    public static IReadOnlyList<PlaneSkinDefinition> All =>
    [
        new()
        {
            Number = 1,
            DisplayName = "Paper Bagger",
            Body = PlaneBodies.Bag,
            BodyMaterial = Lacquer(0xD9A066, 0.06f),
            Propeller = Propeller("lolly-sticks"),
            PropellerMaterial = Lacquer(0xFFD9A0, 0.1f),
            Tail = Tail("folded"),
            TailMaterial = Lacquer(0xFFF1D6, 0.1f),
            Wings = PlaneWings.Paper,
            WingsSkin = new(Lacquer(0xE3AE74, 0.06f), Lacquer(0x3FA7F0, 0.1f)),
            DetailColors = new(Lacquer(0x3F8CFF, 0.05f)),
        },
        new()
        {
            Number = 2,
            DisplayName = "Tomato Tin",
            Body = PlaneBodies.Can,
            BodyMaterial = Lacquer(0xFF5548, 0.5f),
            Propeller = Propeller("spoon-and-fork"),
            PropellerMaterial = Metal(0xE4EAFA, 0.8f),
            Tail = Tail("can-lid"),
            TailMaterial = Metal(0xE4EAFA, 0.8f),
            Wings = PlaneWings.Tin,
            WingsSkin = new(Lacquer(0xC9D6F2, 0.6f), null),
            DetailColors = new(Lacquer(0xFFF3D6, 0.35f)),
        },
        new()
        {
            Number = 3,
            DisplayName = "Kiwi Split",
            Body = PlaneBodies.Banana,
            BodyMaterial = Lacquer(0xFFD21F, 0.35f),
            Propeller = Propeller("petals"),
            PropellerMaterial = Lacquer(0x5CCB3A, 0.45f),
            Tail = Tail("peel"),
            TailMaterial = Lacquer(0xFFE36B, 0.3f),
            Wings = PlaneWings.Leaf,
            WingsSkin = new(Lacquer(0x4FC24A, 0.45f)),
            DetailColors = new(Lacquer(0xFFB81C, 0.3f)),
        },
        new()
        {
            Number = 4,
            DisplayName = "Sharp Idea",
            Body = PlaneBodies.Pencil,
            BodyMaterial = Lacquer(0x8A5BFF, 0.45f),
            Propeller = Propeller("wood"),
            PropellerMaterial = Lacquer(0xD98E48, 0.3f),
            Tail = Tail("set-square"),
            TailMaterial = Lacquer(0x5FE0F2, 0.6f),
            Wings = PlaneWings.Ruler,
            WingsSkin = new(Lacquer(0xFFD84A, 0.4f)),
            DetailColors = new(Lacquer(0xB58CFF, 0.45f)),
        },
        new()
        {
            Number = 5,
            DisplayName = "Parcel Hopper",
            Body = PlaneBodies.Post,
            BodyMaterial = Lacquer(0xFF8420, 0.45f),
            Propeller = Propeller("wood"),
            PropellerMaterial = Lacquer(0xFFF1D2, 0.4f),
            Tail = Tail("rounded"),
            Wings = PlaneWings.High,
            WingsSkin = new(Lacquer(0xFFF3D6, 0.45f), null, Lacquer(0x3FA7F0, 0.45f)),
            DetailColors = new(Lacquer(0xFFF3D6, 0.45f)),
        },
        new()
        {
            Number = 6,
            DisplayName = "Triple Sponge",
            Body = PlaneBodies.Cake,
            BodyMaterial = Lacquer(0xFFE0A8, 0.2f),
            Propeller = Propeller("wood"),
            PropellerMaterial = Lacquer(0x8A4A2E, 0.45f),
            Tail = Tail("cake-slice"),
            TailMaterial = Lacquer(0xFF7FB8, 0.45f),
            Wings = PlaneWings.Cake,
            WingsSkin = new(Lacquer(0xFF8FC0, 0.5f)),
            DetailColors = new(Lacquer(0xFF7FB8, 0.5f)),
        },
        new()
        {
            Number = 7,
            DisplayName = "Froggy Skipper",
            Body = PlaneBodies.Frog,
            BodyMaterial = Lacquer(0x4FC23F, 0.45f),
            Propeller = Propeller("paddles"),
            PropellerMaterial = Lacquer(0xFF6A4A, 0.45f),
            Tail = Tail("legs"),
            Wings = PlaneWings.Web,
            WingsSkin = new(Lacquer(0x5FCB45, 0.45f), Lacquer(0xFFB020, 0.45f)),
            DetailColors = new(Lacquer(0xE6F58A, 0.3f), Lacquer(0x2F9A3A, 0.3f)),
        },
        new()
        {
            Number = 8,
            DisplayName = "Tiger Twirl",
            Body = PlaneBodies.Tiger,
            BodyMaterial = Lacquer(0xFF9A1F, 0.55f),
            Propeller = Propeller("curved"),
            PropellerMaterial = Lacquer(0xFFE08A, 0.45f),
            Tail = Tail("striped"),
            Wings = PlaneWings.Tiger,
            WingsSkin = new(null, Lacquer(0xFFF3DC, 0.45f)),
            DetailColors = new(Lacquer(0xFFF3DC, 0.45f)),
        },
        new()
        {
            Number = 9,
            DisplayName = "Cargo Whale",
            Body = PlaneBodies.Whale,
            BodyMaterial = Lacquer(0x2F8DFF, 0.55f),
            Propeller = Propeller("curved"),
            PropellerMaterial = Lacquer(0xFFC928, 0.45f),
            Tail = Tail("fluke"),
            Wings = PlaneWings.Flipper,
            WingsSkin = new(null, Lacquer(0x1B62DC, 0.45f)),
            DetailColors = new(Lacquer(0xE4F5FF, 0.4f)),
        },
        new()
        {
            Number = 10,
            DisplayName = "Barrel Ace",
            Body = PlaneBodies.Barrel,
            BodyMaterial = Lacquer(0xF03A3A, 0.65f),
            Propeller = Propeller("wood"),
            PropellerMaterial = Lacquer(0xFFFFFF, 0.6f),
            Tail = Tail("stub"),
            Wings = PlaneWings.Racer,
            WingsSkin = new(null, Lacquer(0xFFF6E6, 0.6f)),
            DetailColors = new(Lacquer(0xFFF6E6, 0.6f)),
        },
        new()
        {
            Number = 11,
            DisplayName = "Midnight Hoot",
            Body = PlaneBodies.Owl,
            BodyMaterial = Lacquer(0x5646C8, 0.55f),
            Propeller = Propeller("paddles"),
            PropellerMaterial = Lacquer(0xFFC928, 0.6f),
            Tail = Tail("owl-feathers"),
            TailMaterial = Lacquer(0x4438A0, 0.5f),
            Wings = PlaneWings.Owl,
            WingsSkin = new(Lacquer(0x4438A0, 0.5f), Lacquer(0x8F7BF0, 0.45f)),
            DetailColors = new(Lacquer(0xB9A8FF, 0.4f), Lacquer(0x8F7BF0, 0.4f)),
        },
        new()
        {
            Number = 12,
            DisplayName = "Prima Swan",
            Body = PlaneBodies.Swan,
            BodyMaterial = Lacquer(0xFFFFFF, 0.3f),
            Tail = Tail("swan-feathers"),
            TailMaterial = Lacquer(0xFFE0EE, 0.4f),
            Wings = PlaneWings.Swan,
            WingsSkin = new(Lacquer(0xFFFFFF, 0.3f), Lacquer(0xFFB0D4, 0.4f)),
            DetailColors = new(Lacquer(0xFFC4DE, 0.4f)),
        },
        new()
        {
            Number = 13,
            DisplayName = "Cool Breeze",
            Body = PlaneBodies.Jet,
            BodyMaterial = Lacquer(0x14C4BC, 0.7f),
            Tail = Tail("high-tail"),
            Wings = PlaneWings.Swept,
            WingsSkin = new(Lacquer(0xF4FAFF, 0.6f), null, Lacquer(0xFF6AA8, 0.6f)),
            DetailColors = new(Lacquer(0xF4FAFF, 0.6f), Lacquer(0xFF6AA8, 0.6f)),
        },
        new()
        {
            Number = 14,
            DisplayName = "Ruby Lightning",
            Body = PlaneBodies.Ruby,
            BodyMaterial = Lacquer(0xF0185A, 0.3f),
            Tail = Tail("shard"),
            Wings = PlaneWings.Facets,
            WingsSkin = new([null]),
            DetailColors = new(Lacquer(0xFFC21F, 0.7f)),
        },
        new()
        {
            Number = 15,
            DisplayName = "Wishing Comet",
            Body = PlaneBodies.Comet,
            BodyMaterial = Lacquer(0x3452F0, 0.5f),
            Tail = Tail("streamers"),
            TailMaterial = AsDrawn,
            Wings = PlaneWings.Moon,
            WingsSkin = new(null, Lacquer(0xFFC21F, 0.7f), Lacquer(0xFFE36B, 0.5f)),
            DetailColors = new(Lacquer(0xFFC21F, 0.8f), Lacquer(0xFFE36B, 0.5f)),
        },
        new()
        {
            Number = 16,
            DisplayName = "Golden Glory",
            Body = PlaneBodies.Gold,
            BodyMaterial = Lacquer(0xFFC928, 0.85f),
            Tail = Tail("laurel"),
            TailMaterial = Lacquer(0xFFB81C, 0.8f),
            Wings = PlaneWings.Angel,
            WingsSkin = new(Lacquer(0xFFFFFF, 0.3f), Lacquer(0xFFC21F, 0.7f)),
            DetailColors = new(Lacquer(0xFF8A1F, 0.8f), Lacquer(0xFFFFFF, 0.8f)),
        },
    ];
}
