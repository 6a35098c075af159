/*
 * Describes the skins of the toy planes by combining a body from PlaneBodies, wings from
 * PlaneWings and materials for every part. All lists the planes by number, and Plane turns each
 * entry into a PlaneSkinDefinition and looks up the pictures of its tail and propeller. The body
 * brings the outlines and positions of these parts, while the skin brings their inner pictures, so
 * both must name the same tail and propeller.
 */
using static Content.Paints;

namespace Content;

/// <summary>The sixteen toy planes of the air show. The pilots that can be seen are birds that cannot fly.</summary>
static class ToyPlanes
{
    /// <summary>
    /// Each read builds the whole list again with new definitions, so keep the result if the same
    /// objects are needed later. In every entry, the tail and propeller names repeat those of the
    /// body's plan; another name would put a picture inside the wrong outline. The colours of the
    /// wings and details go by position and need one entry per layer, with null for a layer that
    /// follows the body. In Tomato Tin, for example, the plate has its own paint and the tip takes
    /// the red of the tin. Planes whose body has no propeller leave that argument out.
    /// </summary>
    public static IReadOnlyList<PlaneSkinDefinition> All =>
    [
        Plane(1, "Paper Bagger", PlaneBodies.Bag, Paint(0xD9A066, 0.06f),
            propeller: ("lolly-sticks", Paint(0xFFD9A0, 0.1f)), tail: ("folded", Paint(0xFFF1D6, 0.1f)),
            wings: (PlaneWings.Paper, [Paint(0xE3AE74, 0.06f), Paint(0x3FA7F0, 0.1f)]), details: [Paint(0x3F8CFF, 0.05f)]),
        Plane(2, "Tomato Tin", PlaneBodies.Can, Paint(0xFF5548, 0.5f),
            propeller: ("spoon-and-fork", Metal(0xE4EAFA, 0.8f)), tail: ("can-lid", Metal(0xE4EAFA, 0.8f)),
            wings: (PlaneWings.Tin, [Paint(0xC9D6F2, 0.6f), null]), details: [Paint(0xFFF3D6, 0.35f)]),
        Plane(3, "Kiwi Split", PlaneBodies.Banana, Paint(0xFFD21F, 0.35f),
            propeller: ("petals", Paint(0x5CCB3A, 0.45f)), tail: ("peel", Paint(0xFFE36B, 0.3f)),
            wings: (PlaneWings.Leaf, [Paint(0x4FC24A, 0.45f)]), details: [Paint(0xFFB81C, 0.3f)]),
        Plane(4, "Sharp Idea", PlaneBodies.Pencil, Paint(0x8A5BFF, 0.45f),
            propeller: ("wood", Paint(0xD98E48, 0.3f)), tail: ("set-square", Paint(0x5FE0F2, 0.6f)),
            wings: (PlaneWings.Ruler, [Paint(0xFFD84A, 0.4f)]), details: [Paint(0xB58CFF, 0.45f)]),
        Plane(5, "Parcel Hopper", PlaneBodies.Post, Paint(0xFF8420, 0.45f),
            propeller: ("wood", Paint(0xFFF1D2, 0.4f)), tail: ("rounded", null),
            wings: (PlaneWings.High, [Paint(0xFFF3D6, 0.45f), null, Paint(0x3FA7F0, 0.45f)]), details: [Paint(0xFFF3D6, 0.45f)]),
        Plane(6, "Triple Sponge", PlaneBodies.Cake, Paint(0xFFE0A8, 0.2f),
            propeller: ("wood", Paint(0x8A4A2E, 0.45f)), tail: ("cake-slice", Paint(0xFF7FB8, 0.45f)),
            wings: (PlaneWings.Cake, [Paint(0xFF8FC0, 0.5f)]), details: [Paint(0xFF7FB8, 0.5f)]),
        Plane(7, "Froggy Skipper", PlaneBodies.Frog, Paint(0x4FC23F, 0.45f),
            propeller: ("paddles", Paint(0xFF6A4A, 0.45f)), tail: ("legs", null),
            wings: (PlaneWings.Web, [Paint(0x5FCB45, 0.45f), Paint(0xFFB020, 0.45f)]),
            details: [Paint(0xE6F58A, 0.3f), Paint(0x2F9A3A, 0.3f)]),
        Plane(8, "Tiger Twirl", PlaneBodies.Tiger, Paint(0xFF9A1F, 0.55f),
            propeller: ("curved", Paint(0xFFE08A, 0.45f)), tail: ("striped", null),
            wings: (PlaneWings.Tiger, [null, Paint(0xFFF3DC, 0.45f)]), details: [Paint(0xFFF3DC, 0.45f)]),
        Plane(9, "Cargo Whale", PlaneBodies.Whale, Paint(0x2F8DFF, 0.55f),
            propeller: ("curved", Paint(0xFFC928, 0.45f)), tail: ("fluke", null),
            wings: (PlaneWings.Flipper, [null, Paint(0x1B62DC, 0.45f)]), details: [Paint(0xE4F5FF, 0.4f)]),
        Plane(10, "Barrel Ace", PlaneBodies.Barrel, Paint(0xF03A3A, 0.65f),
            propeller: ("wood", Paint(0xFFFFFF, 0.6f)), tail: ("stub", null), wings: (PlaneWings.Racer, [null, Paint(0xFFF6E6, 0.6f)]),
            details: [Paint(0xFFF6E6, 0.6f)]),
        Plane(11, "Midnight Hoot", PlaneBodies.Owl, Paint(0x5646C8, 0.55f),
            propeller: ("paddles", Paint(0xFFC928, 0.6f)), tail: ("owl-feathers", Paint(0x4438A0, 0.5f)),
            wings: (PlaneWings.Owl, [Paint(0x4438A0, 0.5f), Paint(0x8F7BF0, 0.45f)]),
            details: [Paint(0xB9A8FF, 0.4f), Paint(0x8F7BF0, 0.4f)]),
        Plane(12, "Prima Swan", PlaneBodies.Swan, Paint(0xFFFFFF, 0.3f),
            tail: ("swan-feathers", Paint(0xFFE0EE, 0.4f)), wings: (PlaneWings.Swan, [Paint(0xFFFFFF, 0.3f), Paint(0xFFB0D4, 0.4f)]),
            details: [Paint(0xFFC4DE, 0.4f)]),
        Plane(13, "Cool Breeze", PlaneBodies.Jet, Paint(0x14C4BC, 0.7f),
            tail: ("high-tail", null), wings: (PlaneWings.Swept, [Paint(0xF4FAFF, 0.6f), null, Paint(0xFF6AA8, 0.6f)]),
            details: [Paint(0xF4FAFF, 0.6f), Paint(0xFF6AA8, 0.6f)]),
        Plane(14, "Ruby Lightning", PlaneBodies.Ruby, Paint(0xF0185A, 0.3f),
            tail: ("shard", null), wings: (PlaneWings.Facets, [null]), details: [Paint(0xFFC21F, 0.7f)]),
        Plane(15, "Wishing Comet", PlaneBodies.Comet, Paint(0x3452F0, 0.5f),
            tail: ("streamers", AsDrawn), wings: (PlaneWings.Moon, [null, Paint(0xFFC21F, 0.7f), Paint(0xFFE36B, 0.5f)]),
            details: [Paint(0xFFC21F, 0.8f), Paint(0xFFE36B, 0.5f)]),
        Plane(16, "Golden Glory", PlaneBodies.Gold, Paint(0xFFC928, 0.85f),
            tail: ("laurel", Paint(0xFFB81C, 0.8f)), wings: (PlaneWings.Angel, [Paint(0xFFFFFF, 0.3f), Paint(0xFFC21F, 0.7f)]),
            details: [Paint(0xFF8A1F, 0.8f), Paint(0xFFFFFF, 0.8f)]),
    ];

    /// <summary>Returns the plane of one level. If the material of a part is null, the part is painted like the plane's body.</summary>
    static PlaneSkinDefinition Plane(
        int number, string name, PlaneBodyDefinition body, UnitMaterial material, (string Name, UnitMaterial? Material) tail,
        (PlaneWingsDefinition Wings, IReadOnlyList<ColorablePartColor> Colors) wings, IReadOnlyList<ColorablePartColor> details,
        (string Name, UnitMaterial Material)? propeller = null)
    {
        // The pattern on the propeller fails when it is null, so MainSprite and TopViewSprite are
        // looked up only for planes that have one; otherwise both the propeller and its material
        // are null. A null material of the tail is passed on as it is and not replaced by the
        // body's here. The body and the wings are given as assets in the list and converted to
        // their definitions in the call.
        return new()
        {
            Number = number,
            DisplayName = name,
            Body = body,
            BodyMaterial = material,
            Propeller = propeller is not var (blades, _) ? null
                : new() { MainSprite = Part($"propellers/{blades}-side"), TopViewSprite = Part($"propellers/{blades}-top") },
            PropellerMaterial = propeller?.Material,
            Tail = new() { MainSprite = Part($"tails/{tail.Name}-side"), TopViewSprite = Part($"tails/{tail.Name}-top") },
            TailMaterial = tail.Material,
            Wings = wings.Wings,
            WingsSkin = new(wings.Colors),
            DetailColors = new(details),
        };
    }

    /// <summary>
    /// Adds the folder to the name, so "tails/peel-side" becomes "units/tails/peel-side". The
    /// outline of the same tail is a separate picture, "units/tails/peel-ink-side", which
    /// PlaneBodies loads.
    /// </summary>
    static Sprite Part(string name) => AirShow.Art["units/" + name];
}
