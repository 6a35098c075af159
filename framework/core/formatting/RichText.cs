namespace Framework;

/// <summary>A text with its mark-up, or the two halves of a tag. Every operation gives a new one, so tags can be shared.</summary>
/// <param name="Prefix">Stands before what a tag wraps.</param>
public readonly record struct RichText(string Prefix, string Suffix)
{
    public static readonly RichText
        EMPTY = "",
        SPACE = " ",
        NEW_LINE = "\n",
        TAB = "\t",
        BOLD = new("<b>", "</b>"),
        ITALIC = new("<i>", "</i>"),
        ROUND_BRACKET = new("(", ")"),
        CURLY_BRACKET = new("{", "}"),
        SQUARE_BRACKET = new("[", "]"),
        ANGLE_BRACKET = new("<", ">");

    public static RichText Color(string color) => new($"<color={color}>", "</color>");

    public static RichText Size(int size = 25) => new($"<size={size}>", "</size>");

    /// <summary>The text, wrapped in the tag.</summary>
    public static RichText operator /(RichText text, RichText tag) => new(tag.Prefix, text + tag.Suffix);

    public static RichText operator +(RichText left, RichText right) => new(left.ToString(), right.ToString());

    public static implicit operator RichText(string text) => new("", text);

    public static implicit operator string(RichText text) => text.ToString();

    public override string ToString() => Prefix + Suffix;
}

/// <summary>Wraps a text in a tag.</summary>
public static class HT
{
    public static RichText Bold(RichText text) => text / RichText.BOLD;
    public static RichText Italic(RichText text) => text / RichText.ITALIC;
    public static RichText BctRound(RichText text) => text / RichText.ROUND_BRACKET;
    public static RichText BctCurly(RichText text) => text / RichText.CURLY_BRACKET;
    public static RichText BctSquare(RichText text) => text / RichText.SQUARE_BRACKET;
    public static RichText BctAngle(RichText text) => text / RichText.ANGLE_BRACKET;
    public static RichText Space(RichText text) => text / RichText.SPACE;
    public static RichText NewLine(RichText text) => text / RichText.NEW_LINE;
    public static RichText Color(RichText text, string hexColor) => text / RichText.Color(hexColor);
    public static RichText Size(RichText text, int size = 12) => text / RichText.Size(size);

    public static RichText Aqua(RichText text) => Color(text, "#00ffffff");
    public static RichText Black(RichText text) => Color(text, "#000000ff");
    public static RichText Blue(RichText text) => Color(text, "#0000ffff");
    public static RichText Brown(RichText text) => Color(text, "#a52a2aff");
    public static RichText Cyan(RichText text) => Color(text, "#00ffffff");
    public static RichText Darkblue(RichText text) => Color(text, "#0000a0ff");
    public static RichText Fuchsia(RichText text) => Color(text, "#ff00ffff");
    public static RichText Green(RichText text) => Color(text, "#008000ff");
    public static RichText Grey(RichText text) => Color(text, "#808080ff");
    public static RichText Lightblue(RichText text) => Color(text, "#add8e6ff");
    public static RichText Lime(RichText text) => Color(text, "#00ff00ff");
    public static RichText Magenta(RichText text) => Color(text, "#ff00ffff");
    public static RichText Maroon(RichText text) => Color(text, "#800000ff");
    public static RichText Navy(RichText text) => Color(text, "#000080ff");
    public static RichText Olive(RichText text) => Color(text, "#808000ff");
    public static RichText Orange(RichText text) => Color(text, "#ffa500ff");
    public static RichText Purple(RichText text) => Color(text, "#800080ff");
    public static RichText Red(RichText text) => Color(text, "#ff0000ff");
    public static RichText Silver(RichText text) => Color(text, "#c0c0c0ff");
    public static RichText Teal(RichText text) => Color(text, "#008080ff");
    public static RichText White(RichText text) => Color(text, "#ffffffff");
    public static RichText Yellow(RichText text) => Color(text, "#ffff00ff");
}
