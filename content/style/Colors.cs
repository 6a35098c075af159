namespace Content;

/// <summary>The colours of texts, effects and plain areas in the user interface.</summary>
public static class Colors
{
    /// <summary>The colour of outlines and shadows. It is a dark violet instead of black.</summary>
    public static Color Ink => Color.FromRgb(0x2A1D52);
    public static Color DiamondsOnCream => Color.FromRgb(0x1285D8);
    public static Color QuietOnInk => Color.FromRgb(0xCFC4F2);

    public static Color White => Color.White;

    /// <summary>The usual colour of texts on a cream-coloured background. Such texts have no outline.</summary>
    public static Color TextOnCream => Color.FromRgb(0x4A3A7A);
    public static Color QuietText => Color.FromRgb(0x8A7BB0);
    public static Color CoinsOnCream => Color.FromRgb(0xC97A00);

    /// <summary>The background of selected text in an input field.</summary>
    public static Color Marking => Color.FromRgb(0x22C1F2, alpha: 0.35f);

    /// <summary>
    /// The colour at the lower edge of some texts in a large font, such as the name of a new unit. Their upper edge is white.
    /// </summary>
    public static Color LetterGlow => Color.FromRgb(0xFFE9A8);

    /// <summary>The colour at the lower edge of diamond amounts in a large font. Their upper edge is white.</summary>
    public static Color DiamondGlow => Color.FromRgb(0xC9FBFF);

    /// <summary>The colour of the line through an old price.</summary>
    public static Color CrossedOut => Color.FromRgb(0xF0263F);

    /// <summary>A colour for prices that the player cannot pay yet, and for the old price in a special offer.</summary>
    public static Color TooDear => Color.FromRgb(0xFFE3DC);

    /// <summary>
    /// The colour of the text on the main screen's buy button while its unit is locked. Instead of a price, this text shows which unit
    /// level the player has to discover before the unit is for sale.
    /// </summary>
    public static Color LockedPrice => Color.FromRgb(0xF1EDFA);

    /// <summary>The colour of the silhouette of a unit that the player has not discovered yet.</summary>
    public static Color Undiscovered => Color.FromRgb(0x33245F);

    /// <summary>The colour of the caption of a tab that is not selected.</summary>
    public static Color IdleTab => Color.FromRgb(0xE4DAFF);

    /// <summary>A colour for light effects, such as the glow behind a prize.</summary>
    public static Color PrizeLight => Color.FromRgb(0xFFE98A);

    /// <summary>The colour of what the player has already achieved, such as the number of a reached level.</summary>
    public static Color Reached => Color.FromRgb(0xD9FF8A);

    /// <summary>The colours of confetti. Each piece gets one of them.</summary>
    public static Gradient Confetti => Steps(0xFF5A5F, 0xFFC928, 0x39B8FF, 0xFFFFFF, 0xFF6FAE, 0x8FE000);
    public static Color Spark => Color.FromRgb(0xFFE36B);

    /// <summary>The colour of the glow behind a button that should attract attention.</summary>
    public static Color ButtonLight => Color.FromRgb(0xFFF9DC);
    public static Color Cold => Color.FromRgb(0x7FD0FF);
    public static Color Dust => Color.FromRgb(0xFFF3D0);
    public static Color Sand => Color.FromRgb(0xFFDDA0);

    public static Color Coins => Color.FromRgb(0xFFC928);
    public static Color Diamonds => Color.FromRgb(0x22C1F2);
    public static Color Xp => Color.FromRgb(0xC86BFF);

    /// <summary>The colour of messages about something that the player cannot do now.</summary>
    public static Color Refusal => Color.FromRgb(0xFFA25C);

    /// <summary>The colour of messages on a cream-coloured background about something that the player cannot do.</summary>
    public static Color RefusalOnCream => Color.FromRgb(0xD9402F);
    public static Color Rule => Color.FromRgb(0xD9AE70, alpha: 0.4f);

    /// <summary>The colour of the text on a button that looks locked.</summary>
    public static Color DisabledText => Color.FromRgb(0xF4F1FB);

    /// <summary>The colour of the outline of the text on a button that looks locked.</summary>
    public static Color DisabledInk => Color.FromRgb(0x6F668F);

    /// <summary>The colour that darkens the game behind an open window.</summary>
    public static Color Shade => Color.FromRgb(0x20124A, alpha: 0.62f);

    public static Gradient Steps(params uint[] colors)
    {
        var keys = colors.SelectMany((color, i) => new[] { ((float)i, Color.FromRgb(color)), (i + 1f, Color.FromRgb(color)) });
        return new([.. keys.Select(key => (key.Item1 / colors.Length, key.Item2))], [(0, 1)]);
    }
}
