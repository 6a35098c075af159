using Content.Looks;
using Game.Visuals.Skins;
using Game.Visuals.Units;
using Game.Visuals.Units.Tanks;
using static Content.Cars.Lacquers;

namespace Content.Worlds.Tanks;

/// <summary>Twelve tanks of tin.</summary>
static class ToyTanks
{
    public static readonly WorldArt Art = new("toytanks");

    static UnitMaterial Tin(uint color) => Lacquer(color, 0.42f);

    static TankPartDefinition Part(string name) => new() { MainSprite = Art["units/" + name] };

    static TankTracksDefinition Tracks(string name) => new()
    {
        MainSprite = Art[$"units/tracks/{name}"],
        OtherSideSprite = Art[$"units/tracks/{name}-right"],
        AnimRollingSprite = Art[$"units/tracks/{name}-rolling"],
        AnimRollingSpriteOtherSide = Art[$"units/tracks/{name}-right-rolling"],
    };

    public static IReadOnlyList<TankSkinDefinition> All
    {
        get
        {
            TankSkinDefinition[] tanks =
            [
                new()
                {
                    Number = 1,
                    DisplayName = "Sardine Scout",
                    ChassisTemplate = TankHulls.Sardine,
                    ChassisMaterial = Tin(0x5CC9B5),
                    Exhaust = Part("exhausts/key"),
                    ExhaustMaterial = Lacquer(0xFFCE48, 0.75f),
                    TowerTemplate = TankTowers.Reel,
                    TowerSkin = new(Tin(0xFF5548)),
                    DetailColors = new(Tin(0xFFF3D6)),
                    TracksFront = new(Tracks("spool")),
                    TracksRear = new(Tracks("spool")),
                },
                new()
                {
                    Number = 2,
                    DisplayName = "Fizz Whiz",
                    ChassisTemplate = TankHulls.Matchbox,
                    ChassisMaterial = Tin(0xFF5548),
                    Bumper = Part("bumpers/bar"),
                    BumperMaterial = Tin(0xE4E9F8),
                    TowerTemplate = TankTowers.Fizz,
                    TowerSkin = new(Tin(0x3FCB62), Tin(0xFFF6E0)),
                    DetailColors = new(Tin(0xFFE9A8)),
                    TracksMiddle = new(Tracks("rubber")),
                },
                new()
                {
                    Number = 3,
                    DisplayName = "Squirt",
                    ChassisTemplate = TankHulls.Tub,
                    ChassisMaterial = Tin(0x2F9DFF),
                    Bumper = Part("bumpers/bar"),
                    BumperMaterial = Tin(0xFFC928),
                    TowerTemplate = TankTowers.Sprayer,
                    TowerSkin = new(Tin(0x7FE4FF), Tin(0xFF8420)),
                    DetailColors = new(Tin(0xFFFFFF)),
                    TracksMiddle = new(Tracks("rubber"))
                    {
                        Fender = Part("fenders/plate"),
                        FenderMaterial = Tin(0x2F9DFF),
                        AttachmentTemplate = TankTowers.Signal,
                        AttachmentSkin = new(Tin(0xFF4B5C)),
                    },
                },
                new()
                {
                    Number = 4,
                    DisplayName = "Picnic Patrol",
                    ChassisTemplate = TankHulls.Lunchbox,
                    ChassisMaterial = Tin(0x8FD92A),
                    Bumper = Part("bumpers/smile"),
                    BumperMaterial = Tin(0xF4F6FF),
                    Exhaust = Part("exhausts/pipe"),
                    ExhaustMaterial = Tin(0xE4E9F8),
                    TowerTemplate = TankTowers.Sauces,
                    TowerSkin = new(Tin(0xFF3B3B), Tin(0xFFC61A)),
                    DetailColors = new(Tin(0xFFF6E0)),
                    TracksFront = new(Tracks("wheel")),
                    TracksRear = new(Tracks("tin-short"))
                    {
                        Fender = Part("fenders/plate-short"),
                        FenderMaterial = Tin(0x8FD92A),
                        AttachmentTemplate = TankTowers.Signal,
                        AttachmentSkin = new(Tin(0xFF4B5C)),
                    },
                },
                new()
                {
                    Number = 5,
                    DisplayName = "Admiral Quack",
                    ChassisTemplate = TankHulls.Bathtub,
                    ChassisMaterial = Tin(0xFF8AC4),
                    Bumper = Part("bumpers/pillow"),
                    BumperMaterial = Tin(0x8FE3FF),
                    TowerTemplate = TankTowers.Duck,
                    TowerSkin = new(Tin(0xFFD21F), Tin(0x2B63F0)),
                    DetailColors = new(Tin(0xFFFFFF)),
                    TracksMiddle = new(Tracks("tin"))
                    {
                        Fender = Part("fenders/plate"),
                        FenderMaterial = Tin(0xFF8AC4),
                        AttachmentTemplate = TankTowers.Signal,
                        AttachmentSkin = new(Tin(0x2FC0FF)),
                    },
                },
                new()
                {
                    Number = 6,
                    DisplayName = "Tea Time",
                    ChassisTemplate = TankHulls.Tray,
                    ChassisMaterial = Tin(0xF4F6FF),
                    Bumper = Part("bumpers/bar"),
                    BumperMaterial = Lacquer(0xFFCE48, 0.75f),
                    Exhaust = Part("exhausts/pipe"),
                    ExhaustMaterial = Lacquer(0xFFCE48, 0.75f),
                    TowerTemplate = TankTowers.Teapot,
                    TowerSkin = new(Tin(0xF4F6FF), Tin(0xFF5A7A)),
                    DetailColors = new(Tin(0x3F7BFF)),
                    TracksMiddle = new(Tracks("tin"))
                    {
                        Fender = Part("fenders/scallop"),
                        FenderMaterial = Tin(0x3F7BFF),
                        AttachmentTemplate = TankTowers.Signal,
                        AttachmentSkin = new(Tin(0xFF4B5C)),
                    },
                },
                new()
                {
                    Number = 7,
                    DisplayName = "Boing Box",
                    ChassisTemplate = TankHulls.Toybox,
                    ChassisMaterial = Tin(0x8A5BFF),
                    Bumper = Part("bumpers/bar"),
                    BumperMaterial = Tin(0xFFC928),
                    Exhaust = Part("exhausts/key"),
                    ExhaustMaterial = Lacquer(0xFFCE48, 0.75f),
                    TowerTemplate = TankTowers.Glove,
                    TowerSkin = new(Tin(0xFF3B4E)),
                    DetailColors = new(Tin(0xFFC928), Tin(0xFFE36B)),
                    TracksFront = new(Tracks("rubber-short")),
                    TracksRear = new(Tracks("rubber-short")),
                },
                new()
                {
                    Number = 8,
                    DisplayName = "Gumball Gus",
                    ChassisTemplate = TankHulls.Gumball,
                    ChassisMaterial = Tin(0xFF4338),
                    Bumper = Part("bumpers/smile"),
                    BumperMaterial = Tin(0xE4E9F8),
                    Exhaust = Part("exhausts/pipes"),
                    ExhaustMaterial = Tin(0xE4E9F8),
                    TowerTemplate = TankTowers.Bubblegum,
                    TowerSkin = new(Tin(0xFF4338)),
                    DetailColors = new(Tin(0xFFF6E0)),
                    TracksMiddle = new(Tracks("tin"))
                    {
                        Fender = Part("fenders/plate"),
                        FenderMaterial = Tin(0xFF4338),
                        AttachmentTemplate = TankTowers.Bubbler,
                        AttachmentSide = TankAttachmentSides.LeftSideOnly,
                        AttachmentSkin = new(Tin(0x39B8FF)),
                    },
                },
                new()
                {
                    Number = 9,
                    DisplayName = "Hip Hooray",
                    ChassisTemplate = TankHulls.Drum,
                    ChassisMaterial = Tin(0x12B9A6),
                    Bumper = Part("bumpers/pillow"),
                    BumperMaterial = Tin(0xFFE36B),
                    TowerTemplate = TankTowers.Party,
                    TowerSkin = new(Tin(0xFF8420), Tin(0xFF5FB8), Tin(0xFFF6E0)),
                    DetailColors = new(Tin(0xFF8420)),
                    TracksFront = new(Tracks("tin-short"))
                    {
                        Fender = Part("fenders/plate-short"),
                        FenderMaterial = Tin(0xFF8420),
                        AttachmentTemplate = TankTowers.Popper,
                        AttachmentSkin = new(Tin(0xFFC928), Tin(0xFF5A5F)),
                    },
                    TracksRear = new(Tracks("tin-short"))
                    {
                        Fender = Part("fenders/plate-short"),
                        FenderMaterial = Tin(0xFF8420),
                        AttachmentTemplate = TankTowers.Pennant,
                        AttachmentSide = TankAttachmentSides.LeftSideOnly,
                        AttachmentSkin = new(Tin(0xFF5FB8)),
                    },
                },
                new()
                {
                    Number = 10,
                    DisplayName = "Ruby Oompah",
                    ChassisTemplate = TankHulls.Bandstand,
                    ChassisMaterial = Tin(0xE0204E),
                    Bumper = Part("bumpers/wings"),
                    BumperMaterial = Lacquer(0xFFCE48, 0.75f),
                    Exhaust = Part("exhausts/organ"),
                    ExhaustMaterial = Lacquer(0xFFCE48, 0.75f),
                    TowerTemplate = TankTowers.Horn,
                    TowerSkin = new(Tin(0xE0204E)),
                    DetailColors = new(Tin(0x7A1440)),
                    TracksFront = new(Tracks("gold-short"))
                    {
                        Fender = Part("fenders/plate-short"),
                        FenderMaterial = Tin(0xE0204E),
                        AttachmentTemplate = TankTowers.Signal,
                        AttachmentSkin = new(Tin(0xFFC928)),
                    },
                    TracksRear = new(Tracks("gold-short"))
                    {
                        Fender = Part("fenders/plate-short"),
                        FenderMaterial = Tin(0xE0204E),
                        AttachmentTemplate = TankTowers.Lantern,
                        AttachmentSkin = new(Tin(0xE0204E)),
                    },
                },
                new()
                {
                    Number = 11,
                    DisplayName = "Castle Cavalcade",
                    ChassisTemplate = TankHulls.Castle,
                    ChassisMaterial = Tin(0x6E7BFF),
                    Bumper = Part("bumpers/wings"),
                    BumperMaterial = Lacquer(0xFFCE48, 0.75f),
                    Exhaust = Part("exhausts/pipes"),
                    ExhaustMaterial = Lacquer(0xFFCE48, 0.75f),
                    TowerTemplate = TankTowers.Keep,
                    TowerSkin = new(Tin(0xF1ECFF), Tin(0x3F5BF0), Tin(0xFF5A7A)),
                    DetailColors = new(Tin(0xF1ECFF)),
                    TracksFront = new(Tracks("gold-short"))
                    {
                        Fender = Part("fenders/plate-short"),
                        FenderMaterial = Tin(0xF1ECFF),
                        AttachmentTemplate = TankTowers.Popper,
                        AttachmentSkin = new(Tin(0xF1ECFF), Tin(0x3F5BF0)),
                    },
                    TracksMiddle = new(Tracks("gold-short")),
                    TracksRear = new(Tracks("gold-short"))
                    {
                        Fender = Part("fenders/plate-short"),
                        FenderMaterial = Tin(0xF1ECFF),
                        AttachmentTemplate = TankTowers.Lantern,
                        AttachmentSkin = new(Tin(0x3F5BF0)),
                    },
                },
                new()
                {
                    Number = 12,
                    DisplayName = "Grand Jubilee",
                    ChassisTemplate = TankHulls.Royal,
                    ChassisMaterial = BrightGold,
                    Bumper = Part("bumpers/wings"),
                    BumperMaterial = Tin(0xF4F6FF),
                    Exhaust = Part("exhausts/organ"),
                    ExhaustMaterial = Lacquer(0xFFCE48, 0.75f),
                    TowerTemplate = TankTowers.Crown,
                    TowerSkin = new(Tin(0xC91F5B), BrightGold, Tin(0x2CD0FF)),
                    DetailColors = new(Tin(0xC91F5B), Tin(0x2CD0FF)),
                    TracksFront = new(Tracks("gold-short"))
                    {
                        Fender = Part("fenders/plate-short"),
                        FenderMaterial = Lacquer(0xFFC62B, 0.75f),
                        AttachmentTemplate = TankTowers.Popper,
                        AttachmentSkin = new(Tin(0xFFF6E0), Tin(0xC91F5B)),
                    },
                    TracksMiddle = new(Tracks("gold-short")),
                    TracksRear = new(Tracks("gold-short"))
                    {
                        Fender = Part("fenders/plate-short"),
                        FenderMaterial = Lacquer(0xFFC62B, 0.75f),
                        AttachmentTemplate = TankTowers.Pennant,
                        AttachmentSkin = new(Tin(0xC91F5B)),
                    },
                },
            ];
            foreach (var tank in tanks) tank.SpriteFront = tank.SpriteTop = Art[$"units/whole/tank-{tank.Number:00}"];
            return tanks;
        }
    }
}
