/*
 * Builds marked-up strings by composing small immutable values. Everything rests on Add, which the
 * / operator and the helpers of HT go through: a value with mark-up but no text wraps what stands
 * on its left, and a value with text but no mark-up is appended to it. Strings convert to RichText
 * and back implicitly, so a caller can pass a string, nest several helpers and use the result as a
 * string. Nested calls work from the inside out, so for plain text the outermost helper writes the
 * outermost tag.
 */
namespace Framework;

/// <summary>
/// A text with its opening and closing mark-up. If <see cref="Text"/> is empty, the mark-up can be applied to other texts.
/// </summary>
/// <param name="Text">The text between <paramref name="Prefix"/> and <paramref name="Suffix"/>.</param>
public readonly record struct RichText(string Prefix, string Suffix, string Text = "")
{
    /// <summary>
    /// The first four are converted from strings and have no mark-up, so / appends them. The others
    /// have an empty Text, so / wraps with them: "a" / SQUARE_BRACKET / SPACE gives "[a] ".
    /// </summary>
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

    /// <summary>
    /// The eight hex digits are red, green, blue and opacity, where ff is opaque. AQUA equals CYAN
    /// and FUCHSIA equals MAGENTA, because records compare by value.
    /// </summary>
    public static readonly RichText
        AQUA = Color("#00ffffff"),
        BLACK = Color("#000000ff"),
        BLUE = Color("#0000ffff"),
        BROWN = Color("#a52a2aff"),
        CYAN = Color("#00ffffff"),
        DARKBLUE = Color("#0000a0ff"),
        FUCHSIA = Color("#ff00ffff"),
        GREEN = Color("#008000ff"),
        GREY = Color("#808080ff"),
        LIGHTBLUE = Color("#add8e6ff"),
        LIME = Color("#00ff00ff"),
        MAGENTA = Color("#ff00ffff"),
        MAROON = Color("#800000ff"),
        NAVY = Color("#000080ff"),
        OLIVE = Color("#808000ff"),
        ORANGE = Color("#ffa500ff"),
        PURPLE = Color("#800080ff"),
        RED = Color("#ff0000ff"),
        SILVER = Color("#c0c0c0ff"),
        TEAL = Color("#008080ff"),
        WHITE = Color("#ffffffff"),
        YELLOW = Color("#ffff00ff");

    public static RichText Color(string color) => new($"<color={color}>", "</color>");

    /// <summary>
    /// The default is 25 here, whereas HT.Size passes its own default of 12.
    /// </summary>
    public static RichText Size(int size = 25) => Size($"{size}");

    public static RichText Size(string size) => new($"<size={size}>", "</size>");

    /// <summary>
    /// If <paramref name="item"/> is a tag, wraps the present text in it. If it is a text, appends it to the present text.
    /// </summary>
    public RichText Add(RichText item) => this with { Text = item.Prefix + Text + item.Text + item.Suffix };

    /// <summary>
    /// Wraps the text in the tag. If <paramref name="tag"/> is itself a text, such as <see cref="SPACE"/>, it is appended instead.
    /// </summary>
    public static RichText operator /(RichText text, RichText tag) => text.Add(tag);

    /// <summary>
    /// Both sides become strings first, which also keeps this operator from calling itself. The sum
    /// has no mark-up of its own, so a later / wraps all of it. Because / binds tighter than +, a +
    /// b / BOLD makes only b bold.
    /// </summary>
    public static RichText operator +(RichText left, RichText right) => left.ToString() + right.ToString();

    public static implicit operator RichText(string text) => new("", "", text);

    public static implicit operator string(RichText text) => text.ToString();

    /// <summary>
    /// Replaces the list of members that a record prints by default; the conversion to string and
    /// the + operator depend on it. The parts of a default value are null and are joined to an
    /// empty string.
    /// </summary>
    public override string ToString() => Prefix + Text + Suffix;
}

/// <summary>Adds rich-text tags, brackets or white space to texts.</summary>
public static class HT
{
    public static RichText Bold(RichText text) => text / RichText.BOLD;
    public static RichText Italic(RichText text) => text / RichText.ITALIC;
    public static RichText BctRound(RichText text) => text / RichText.ROUND_BRACKET;
    public static RichText BctCurly(RichText text) => text / RichText.CURLY_BRACKET;
    /// <summary>
    /// An argument with mark-up of its own keeps that outermost: passing ROUND_BRACKET gives
    /// "([])".
    /// </summary>
    public static RichText BctSquare(RichText text) => text / RichText.SQUARE_BRACKET;
    public static RichText BctAngle(RichText text) => text / RichText.ANGLE_BRACKET;
    /// <summary>
    /// Adds white space only after the text, so "a" becomes "a ".
    /// </summary>
    public static RichText Space(RichText text) => text / RichText.SPACE;
    public static RichText NewLine(RichText text) => text / RichText.NEW_LINE;
    public static RichText Color(RichText text, string hexColor) => text / RichText.Color(hexColor);
    public static RichText Size(RichText text, int size = 12) => text / RichText.Size(size);

    /// <summary>
    /// Colours nest rather than replace each other: Red(Aqua(text)) keeps the aqua tag closest to
    /// the text.
    /// </summary>
    public static RichText Aqua(RichText text) => text / RichText.AQUA;
    public static RichText Black(RichText text) => text / RichText.BLACK;
    public static RichText Blue(RichText text) => text / RichText.BLUE;
    public static RichText Brown(RichText text) => text / RichText.BROWN;
    public static RichText Cyan(RichText text) => text / RichText.CYAN;
    public static RichText Darkblue(RichText text) => text / RichText.DARKBLUE;
    public static RichText Fuchsia(RichText text) => text / RichText.FUCHSIA;
    public static RichText Green(RichText text) => text / RichText.GREEN;
    public static RichText Grey(RichText text) => text / RichText.GREY;
    public static RichText Lightblue(RichText text) => text / RichText.LIGHTBLUE;
    public static RichText Lime(RichText text) => text / RichText.LIME;
    public static RichText Magenta(RichText text) => text / RichText.MAGENTA;
    public static RichText Maroon(RichText text) => text / RichText.MAROON;
    public static RichText Navy(RichText text) => text / RichText.NAVY;
    public static RichText Olive(RichText text) => text / RichText.OLIVE;
    public static RichText Orange(RichText text) => text / RichText.ORANGE;
    public static RichText Purple(RichText text) => text / RichText.PURPLE;
    public static RichText Red(RichText text) => text / RichText.RED;
    public static RichText Silver(RichText text) => text / RichText.SILVER;
    public static RichText Teal(RichText text) => text / RichText.TEAL;
    public static RichText White(RichText text) => text / RichText.WHITE;
    public static RichText Yellow(RichText text) => text / RichText.YELLOW;
}
