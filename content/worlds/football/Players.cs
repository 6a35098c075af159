/*
 * Holds the table of football players and turns each row into a skin definition. Player looks up
 * the sprites through Picture and makes the materials through Cloth, and leaves out what a row
 * does not give. The sprites come from the same folders as those with which PlayerViews builds the
 * puppet, so they can take their places.
 */
namespace Content;

/// <summary>The football players, one for each level, with their clothes and colours.</summary>
static class Players
{
    /// <summary>The pattern on a football shirt, and the cuffs on its sleeves. Both have the same colour.</summary>
    sealed record Trim(string Pattern, string Cuffs, uint Color);

    /// <summary>
    /// Kind names a picture in the folder "gloves". Player 1 uses it for long sleeves, in the same
    /// colour as the shirt, 0xA9DCCB.
    /// </summary>
    sealed record Gloves(string Kind, uint Color);

    /// <summary>
    /// Each read builds the whole list again, with new definitions, so keep the result if you need
    /// the same instances. Numbers run from 1 to 16 without gaps, and shine rises from 0.1 to 0.8
    /// along with them. Rows whose hands are "gloved" also name gloves.
    /// </summary>
    public static IReadOnlyList<PuppetSkinDefinition> All =>
    [
        Player(1, "Boy Next Door", "boy", "none", 0xA9DCCB, 0x4A3A7A, 0.1f, gloves: new("long-sleeve", 0xA9DCCB), jersey: "too-big"),
        Player(2, "Granny Goal", "granny", "pale", 0xFF6AA8, 0x4A1E5A, 0.12f, new("hoops", "band", 0xFFE3F0)),
        Player(3, "Chef Volley", "cook", "gloved", 0xF0483E, 0xFFFFFF, 0.16f, new("collar", "band", 0xFFFFFF), new("mitten", 0xFFC928)),
        Player(4, "Rocket Pigtails", "pigtails", "light", 0x2F9DFF, 0xFFFFFF, 0.2f, new("sides", "stripes", 0xFFF6E0)),
        Player(5, "Sheriff Shot", "sheriff", "tan", 0xFFC02E, 0x5A2410, 0.24f, new("yoke", "band", 0xB8542E)),
        Player(6, "Punk Striker", "punk", "pale", 0x54479A, 0xFFFFFF, 0.28f, new("checks", "stripes", 0xB6F03A)),
        Player(7, "Horned Header", "viking", "light", 0x12B37E, 0xFFFFFF, 0.32f, new("chevron", "band", 0xFFE36B)),
        Player(8, "Captain Corner", "pirate", "brown", 0xFFF6E6, 0x2A1D52, 0.36f, new("stripes", "stripes", 0xE8304A)),
        Player(9, "Moon Kicker", "astronaut", "gloved", 0xFF8420, 0xFFFFFF, 0.4f, new("yoke", "band", 0xFFFFFF), new("mitten", 0xE6EAFA)),
        Player(10, "Chicken Striker", "chicken", "wing", 0xFFDD3A, 0xD9203F, 0.44f, new("hem", "band", 0xFF5548)),
        Player(11, "Wizard Winger", "wizard", "pale", 0x8A5BFF, 0xFFE98A, 0.48f, new("collar", "band", 0xFFD84A)),
        Player(12, "Sir Tackle", "knight", "gloved", 0xE8304A, 0x2A1D52, 0.54f, new("halves", "band", 0xF6F4FF), new("keeper", 0xC9D0EA)),
        Player(13, "Snow Yeti", "yeti", "fur", 0x17C3C9, 0xFFFFFF, 0.58f, new("flames", "stripes", 0xFF7A2F)),
        Player(14, "Keeper 3000", "robot", "robot", 0x9BE01E, 0xFFFFFF, 0.66f, new("chevron", "stripes", 0x3B3166), new("keeper", 0xFFC21F)),
        Player(15, "Golden Pharaoh", "pharaoh", "gold", 0x2B58F0, 0xFFE98A, 0.72f, new("yoke", "stripes", 0xFFC928)),
        Player(16, "King of the Cup", "king", "gloved", 0xFFC21F, 0xA3123C, 0.8f, new("sides", "band", 0xD9204A), new("mitten", 0xFFFFFF)),
    ];

    /// <param name="shine">The shininess of the shirt, the socks and the gloves. Better football players wear shinier clothes.</param>
    static PuppetSkinDefinition Player(
        int number, string name, string head, string hands, uint shirtColor, uint numberColor, float shine,
        Trim? trim = null, Gloves? gloves = null, string jersey = "fitted")
    {
        // Without a trim, the four detail properties are null, as for player 1; without gloves,
        // both glove properties are. Player 2 gets "units/jerseys/fitted" by default,
        // "units/jersey-details/hoops" and "units/sleeve-details/band", but no gloves. The number
        // has a plain colour, without shine.
        return new()
        {
            Number = number,
            DisplayName = name,
            HeadSprite = Picture("heads", head),
            HandSprite = Picture("hands", hands),
            JerseySprite = Picture("jerseys", jersey),
            JerseyColor = Cloth(shirtColor),
            JerseyDetailSprite = trim == null ? null : Picture("jersey-details", trim.Pattern),
            JerseyDetailColor = trim == null ? null : Cloth(trim.Color),
            SleeveDetailSprite = trim == null ? null : Picture("sleeve-details", trim.Cuffs),
            SleeveDetailColor = trim == null ? null : Cloth(trim.Color),
            GloveSprite = gloves == null ? null : Picture("gloves", gloves.Kind),
            GloveColor = gloves == null ? null : Cloth(gloves.Color),
            NumberColor = Color.FromRgb(numberColor),
        };

        // Takes shine from the enclosing call, so the shirt, trim and gloves of one player shine
        // alike, while the other two values are the same for all players.
        UnitMaterial Cloth(uint color) => new(Color.FromRgb(color), shine, Glossiness: 0.5f, MidtoneBoost: 0.2f);
    }

    /// <summary>
    /// The names in the table are parts of a path, such as "units/heads/granny", which the compiler
    /// cannot check. A new name needs a picture in that folder.
    /// </summary>
    static Sprite Picture(string folder, string name) => CupDay.Art[$"units/{folder}/{name}"];
}
