using System.Text;

namespace Framework;

/// <summary>Builds a text with the rich-text tags that a label understands.</summary>
public sealed class RichTextBuilder
{
    static readonly PerRun<RichTextBuilder> Cached = new(static () => new());

    readonly StringBuilder _text = new(40);

    /// <summary>
    /// A shared builder. Call <see cref="Reset"/> before adding text, and <see cref="Export"/> directly afterwards, because other code uses
    /// the same builder.
    /// </summary>
    public static RichTextBuilder CachedBuilder => Cached.Value;

    public RichTextBuilder Reset()
    {
        _text.Clear();
        return this;
    }

    public RichTextBuilder BeginBold() => AddText("<b>");

    public RichTextBuilder EndBold() => AddText("</b>");

    /// <param name="hex">The colour as RRGGBB or RRGGBBAA.</param>
    public RichTextBuilder BeginColor(string hex) => AddText("<color=#").AddText(hex).AddText(">");

    public RichTextBuilder BeginColorRGB(Color color) => BeginColor(ColorHelper.ColorToHex(color));

    public RichTextBuilder BeginColorRGBA(Color color) => BeginColor(ColorHelper.ColorToHex(color, withAlpha: true));

    public RichTextBuilder EndColor() => AddText("</color>");

    /// <summary>Adds a space and a sprite that is displayed within the text.</summary>
    public RichTextBuilder AddTextSprite(string spriteName) => AddText($" <sprite name=\"{spriteName}\">");

    /// <inheritdoc cref="AddTextSprite"/>
    public RichTextBuilder AddTextHexColoredSprite(string spriteName, string hex) =>
        AddText($" <sprite name=\"{spriteName}\" color=#{hex}>");

    /// <inheritdoc cref="AddTextSprite"/>
    public RichTextBuilder AddTextColoredRGBSprite(string spriteName, Color color) => AddTextHexColoredSprite(spriteName, ColorHelper.ColorToHex(color));

    /// <inheritdoc cref="AddTextSprite"/>
    public RichTextBuilder AddTextColoredRGBASprite(string spriteName, Color color) =>
        AddTextHexColoredSprite(spriteName, ColorHelper.ColorToHex(color, withAlpha: true));

    public RichTextBuilder AddText(string text)
    {
        _text.Append(text);
        return this;
    }

    /// <param name="clear">Whether to empty this <see cref="RichTextBuilder"/> after its text was read.</param>
    public string Export(bool clear)
    {
        string text = _text.ToString();
        if (clear) Reset();
        return text;
    }
}
