/*
 * Assembles the list of skins that dress the templates of TankHulls and TankTowers in pictures and
 * colours. Reading All calls Tank once per entry; its arguments come from Tracks for the running
 * gear and from Tin or Paint for the colours, and Part turns short names into sprites. Hulls and
 * turrets are passed as shared templates, whose layer names and mounts decide how many colours and
 * which optional parts an entry has to supply. The tables in the three classes therefore have to
 * be changed together.
 */
using static Content.Paints;
using static Game.TankSkinDefinition;

namespace Content;

/// <summary>The twelve toy tanks of the daytime tank event. <see cref="NightTanks"/> has those of the night event.</summary>
static class ToyTanks
{
    /// <summary>
    /// TankHulls.Part also reads its pictures from here, under the same "units/" prefix, so hulls,
    /// turrets and attachments depend on this art as much as the skins below do. The effects of
    /// shots come from Battlefield.Art instead.
    /// </summary>
    public static readonly WorldArt Art = new("toytanks");

    /// <summary>
    /// Fixes the second argument of Paint at one value, so changing it here alters all the parts
    /// coloured through Tin together. Entries that need another value, such as the 0.75 of the keys
    /// and pipes, call Paint directly.
    /// </summary>
    static UnitMaterial Tin(uint color) => Paint(color, 0.42f);

    /// <summary>
    /// Builds a new list with new skins on each read, so a caller that wants to keep the same
    /// instances must hold on to the result. Colours carry no layer name, so their number and order
    /// follow the coats of the template: Keep lists wall, roof and flag, and tank 11 gives
    /// 0xF1ECFF, 0x3F5BF0 and 0xFF5A7A in that order. The details follow Hull.Details in the same
    /// way.
    /// </summary>
    public static IReadOnlyList<TankSkinDefinition> All =>
    [
        Tank(1, "Sardine Scout", TankHulls.Sardine, Tin(0x5CC9B5),
            tower: (TankTowers.Reel, [Tin(0xFF5548)]), details: [Tin(0xFFF3D6)], exhaust: ("key", Paint(0xFFCE48, 0.75f)),
            front: Tracks("spool"),
            rear: Tracks("spool")),
        Tank(2, "Fizz Whiz", TankHulls.Matchbox, Tin(0xFF5548),
            tower: (TankTowers.Fizz, [Tin(0x3FCB62), Tin(0xFFF6E0)]), details: [Tin(0xFFE9A8)], bumper: ("bar", Tin(0xE4E9F8)),
            middle: Tracks("rubber")),
        Tank(3, "Squirt", TankHulls.Tub, Tin(0x2F9DFF),
            tower: (TankTowers.Sprayer, [Tin(0x7FE4FF), Tin(0xFF8420)]), details: [Tin(0xFFFFFF)], bumper: ("bar", Tin(0xFFC928)),
            middle: Tracks("rubber", ("plate", Tin(0x2F9DFF)), (TankTowers.Signal, [Tin(0xFF4B5C)]))),
        Tank(4, "Picnic Patrol", TankHulls.Lunchbox, Tin(0x8FD92A),
            tower: (TankTowers.Sauces, [Tin(0xFF3B3B), Tin(0xFFC61A)]), details: [Tin(0xFFF6E0)], bumper: ("smile", Tin(0xF4F6FF)),
            exhaust: ("pipe", Tin(0xE4E9F8)),
            front: Tracks("wheel"),
            rear: Tracks("tin-short", ("plate-short", Tin(0x8FD92A)), (TankTowers.Signal, [Tin(0xFF4B5C)]))),
        Tank(5, "Admiral Quack", TankHulls.Bathtub, Tin(0xFF8AC4),
            tower: (TankTowers.Duck, [Tin(0xFFD21F), Tin(0x2B63F0)]), details: [Tin(0xFFFFFF)], bumper: ("pillow", Tin(0x8FE3FF)),
            middle: Tracks("tin", ("plate", Tin(0xFF8AC4)), (TankTowers.Signal, [Tin(0x2FC0FF)]))),
        Tank(6, "Tea Time", TankHulls.Tray, Tin(0xF4F6FF),
            tower: (TankTowers.Teapot, [Tin(0xF4F6FF), Tin(0xFF5A7A)]), details: [Tin(0x3F7BFF)],
            bumper: ("bar", Paint(0xFFCE48, 0.75f)), exhaust: ("pipe", Paint(0xFFCE48, 0.75f)),
            middle: Tracks("tin", ("scallop", Tin(0x3F7BFF)), (TankTowers.Signal, [Tin(0xFF4B5C)]))),
        Tank(7, "Boing Box", TankHulls.Toybox, Tin(0x8A5BFF),
            tower: (TankTowers.Glove, [Tin(0xFF3B4E)]), details: [Tin(0xFFC928), Tin(0xFFE36B)], bumper: ("bar", Tin(0xFFC928)),
            exhaust: ("key", Paint(0xFFCE48, 0.75f)),
            front: Tracks("rubber-short"),
            rear: Tracks("rubber-short")),
        Tank(8, "Gumball Gus", TankHulls.Gumball, Tin(0xFF4338),
            tower: (TankTowers.Bubblegum, [Tin(0xFF4338)]), details: [Tin(0xFFF6E0)], bumper: ("smile", Tin(0xE4E9F8)),
            exhaust: ("pipes", Tin(0xE4E9F8)),
            middle: Tracks("tin", ("plate", Tin(0xFF4338)), (TankTowers.Bubbler, [Tin(0x39B8FF)]), isOnLeftOnly: true)),
        Tank(9, "Hip Hooray", TankHulls.Drum, Tin(0x12B9A6),
            tower: (TankTowers.Party, [Tin(0xFF8420), Tin(0xFF5FB8), Tin(0xFFF6E0)]), details: [Tin(0xFF8420)],
            bumper: ("pillow", Tin(0xFFE36B)),
            front: Tracks("tin-short", ("plate-short", Tin(0xFF8420)), (TankTowers.Popper, [Tin(0xFFC928), Tin(0xFF5A5F)])),
            rear: Tracks("tin-short", ("plate-short", Tin(0xFF8420)), (TankTowers.Pennant, [Tin(0xFF5FB8)]), isOnLeftOnly: true)),
        Tank(10, "Ruby Oompah", TankHulls.Bandstand, Tin(0xE0204E),
            tower: (TankTowers.Horn, [Tin(0xE0204E)]), details: [Tin(0x7A1440)], bumper: ("wings", Paint(0xFFCE48, 0.75f)),
            exhaust: ("organ", Paint(0xFFCE48, 0.75f)),
            front: Tracks("gold-short", ("plate-short", Tin(0xE0204E)), (TankTowers.Signal, [Tin(0xFFC928)])),
            rear: Tracks("gold-short", ("plate-short", Tin(0xE0204E)), (TankTowers.Lantern, [Tin(0xE0204E)]))),
        Tank(11, "Castle Cavalcade", TankHulls.Castle, Tin(0x6E7BFF),
            tower: (TankTowers.Keep, [Tin(0xF1ECFF), Tin(0x3F5BF0), Tin(0xFF5A7A)]), details: [Tin(0xF1ECFF)],
            bumper: ("wings", Paint(0xFFCE48, 0.75f)), exhaust: ("pipes", Paint(0xFFCE48, 0.75f)),
            front: Tracks("gold-short", ("plate-short", Tin(0xF1ECFF)), (TankTowers.Popper, [Tin(0xF1ECFF), Tin(0x3F5BF0)])),
            middle: Tracks("gold-short"),
            rear: Tracks("gold-short", ("plate-short", Tin(0xF1ECFF)), (TankTowers.Lantern, [Tin(0x3F5BF0)]))),
        Tank(12, "Grand Jubilee", TankHulls.Royal, BrightGold,
            tower: (TankTowers.Crown, [Tin(0xC91F5B), BrightGold, Tin(0x2CD0FF)]), details: [Tin(0xC91F5B), Tin(0x2CD0FF)],
            bumper: ("wings", Tin(0xF4F6FF)), exhaust: ("organ", Paint(0xFFCE48, 0.75f)),
            front: Tracks("gold-short", ("plate-short", Paint(0xFFC62B, 0.75f)), (TankTowers.Popper, [Tin(0xFFF6E0), Tin(0xC91F5B)])),
            middle: Tracks("gold-short"),
            rear: Tracks("gold-short", ("plate-short", Paint(0xFFC62B, 0.75f)), (TankTowers.Pennant, [Tin(0xC91F5B)]))),
    ];

    /// <summary>
    /// The optional arguments mirror the optional mounts of the hull, with rear standing for
    /// Hull.Back. Sardine, for instance, has Back, Front and Exhaust but no Bumper or Middle, so
    /// tank 1 passes rear, front and exhaust and leaves the other two null.
    /// </summary>
    static TankSkinDefinition Tank(
        int number, string name, Template<TankView> hull, UnitMaterial material,
        (Template<TankTowerView> Template, IReadOnlyList<ColorablePartColor> Colors) tower, IReadOnlyList<ColorablePartColor> details,
        (string Name, UnitMaterial Material)? bumper = null, (string Name, UnitMaterial Material)? exhaust = null,
        TankTracksSkin? front = null, TankTracksSkin? middle = null, TankTracksSkin? rear = null)
    {
        // The number also selects the prerendered picture, padded to two digits: 1 gives "tank-01"
        // and 12 gives "tank-12". Renumbering a tank thus needs its picture renamed too. For an
        // omitted bumper or exhaust, both the definition and its material become null.
        return new()
        {
            Number = number,
            DisplayName = name,
            Prerender = Art[$"units/whole/tank-{number:00}"],
            ChassisTemplate = hull,
            ChassisMaterial = material,
            Bumper = Part("bumpers", bumper?.Name) is { } bar ? new() { MainSprite = bar } : null,
            BumperMaterial = bumper?.Material,
            Exhaust = Part("exhausts", exhaust?.Name) is { } pipe ? new() { MainSprite = pipe } : null,
            ExhaustMaterial = exhaust?.Material,
            TowerTemplate = tower.Template,
            TowerSkin = new(tower.Colors),
            DetailColors = new(details),
            TracksFront = front,
            TracksMiddle = middle,
            TracksRear = rear,
        };
    }

    /// <summary>
    /// Passes null on instead of looking it up, because a null name would be interpolated as
    /// nothing and leave a path that ends in a slash. Callers test the result with a pattern to
    /// decide whether to create a definition.
    /// </summary>
    static Sprite? Part(string kind, string? name) => name == null ? null : Art[$"units/{kind}/{name}"];

    /// <summary>
    /// Returns a caterpillar track or a wheel for each side of a tank, depending on <paramref name="name"/>. If
    /// <paramref name="isOnLeftOnly"/> is true, only the left mudguard carries the attachment.
    /// </summary>
    static TankTracksSkin Tracks(
        string name, (string Name, UnitMaterial Material)? fender = null,
        (Template<TankAttachmentView> Template, IReadOnlyList<ColorablePartColor> Colors)? attachment = null, bool isOnLeftOnly = false)
    {
        // One name stands for four pictures: "tin" needs "tin", "tin-right", "tin-rolling" and
        // "tin-right-rolling". The side comes before the motion in the last one, so new art has to
        // keep that order.
        var tracks = new TankTracksDefinition
        {
            MainSprite = Art[$"units/tracks/{name}"],
            OtherSideSprite = Art[$"units/tracks/{name}-right"],
            AnimRollingSprite = Art[$"units/tracks/{name}-rolling"],
            AnimRollingSpriteOtherSide = Art[$"units/tracks/{name}-right-rolling"],
        };
        // A track without a mudguard gets a null Fender and FenderMaterial, although
        // UseFenderMaterial stays true. Without an attachment the template is null, but the skin
        // still receives an empty list of colours rather than null.
        return new(tracks)
        {
            Fender = Part("fenders", fender?.Name) is { } mudguard ? new() { MainSprite = mudguard } : null,
            UseFenderMaterial = true,
            FenderMaterial = fender?.Material,
            AttachmentTemplate = attachment?.Template,
            AttachmentSide = isOnLeftOnly ? TankAttachmentSides.LeftSideOnly : default,
            AttachmentSkin = new(attachment?.Colors ?? []),
        };
    }
}
