/*
 * Builds a new TextStyle at each read from a font size and whatever differs from the defaults of
 * that record: heavy font, white letters, ink outline, no wrapping. TextStyle.ApplyTo copies the
 * values to a label, so a label keeps the look it got when it was made.
 */
namespace Content;

/// <summary>Text styles for the user interface. None of the styles in this class has a font size below 20.</summary>
public static class TextStyles
{
    public static TextStyle LevelNumber => new(128) { LowerColor = Colors.LetterGlow };
    public static TextStyle BigAmount => new(74) { LowerColor = Colors.LetterGlow };
    public static TextStyle Coins => new(62) { LowerColor = Color.FromRgb(0xFFF0B8) };
    public static TextStyle Sign => new(46);
    public static TextStyle Title => new(58);
    public static TextStyle RewardPopUp => new(54);
    public static TextStyle UnitName => new(54) { LowerColor = Colors.LetterGlow };
    public static TextStyle BigButton => new(48);
    public static TextStyle Income => new(36);
    public static TextStyle NextUnit => new(25);
    public static TextStyle TapHint => new(40);
    public static TextStyle Reward => new(38);
    public static TextStyle Offer => new(44);
    public static TextStyle MainButton => new(42);
    public static TextStyle Price => new(37);
    public static TextStyle Button => new(34);
    /// <summary>
    /// Ui.PlayerLevel uses this style both to place the baseline and to draw the text, within a
    /// width of 28 units.
    /// </summary>
    public static TextStyle PlayerLevel => new(32);
    public static TextStyle Progress => new(31);
    /// <summary>
    /// The colour has to be set after OnCream, which would otherwise replace it with
    /// Colors.TextOnCream.
    /// </summary>
    public static TextStyle PriceOnCream => new TextStyle(32).OnCream with { Color = Colors.CoinsOnCream };
    public static TextStyle Row => new(30);
    public static TextStyle Tab => new(32);
    public static TextStyle RoadSign => new(29) { Effect = TextEffect.Plain };
    public static TextStyle Amount => new(27);
    public static TextStyle Rate => new(26);
    public static TextStyle Caption => new(23);
    /// <summary>
    /// Ui.MainButton sets no width limit for this text, so a long caption can reach beyond the
    /// button's 106 units.
    /// </summary>
    public static TextStyle MainCaption => new(21.6f);
    public static TextStyle Bar => new(21);
    public static TextStyle Badge => new(24.8f) { Effect = TextEffect.Plain };
    public static TextStyle UnitLevel => new(25) { Effect = TextEffect.Plain };
    public static TextStyle NextUnitLevel => new(20) { Effect = TextEffect.Plain };

    /// <summary>A style for whole sentences.</summary>
    public static TextStyle Message => new(30) { Font = FontFace.Medium, Wraps = true };
    public static TextStyle Explanation => new TextStyle(27) { Font = FontFace.Medium }.OnCream with { Color = Colors.QuietText };
    /// <summary>
    /// The line spacing and wrapping survive OnCream, which replaces just the two letter colours
    /// and the effect.
    /// </summary>
    public static TextStyle Toast => new TextStyle(24) { LineSpacing = 1.1f, Wraps = true }.OnCream;
    public static TextStyle Hint => new(25) { Font = FontFace.Medium };
}
