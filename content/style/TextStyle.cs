namespace Content;

/// <summary>The font, size, colours and effect of a text.</summary>
public sealed record TextStyle(float Size)
{
    public FontFace Font { get; init; } = FontFace.Heavy;
    public float LineSpacing { get; init; } = 1;
    public Color Color { get; init; } = Colors.White;

    /// <summary>
    /// The colour at the lower edge of the letters, into which <see cref="Color"/> fades; null if the letters have only one colour.
    /// </summary>
    public Color? LowerColor { get; init; }

    /// <summary>The colour of the outline or shadow of the letters.</summary>
    public Color EffectColor { get; init; } = Colors.Ink;
    public TextEffect Effect { get; init; } = TextEffect.Outline;
    public bool Wraps { get; init; }

    /// <summary>This style for a cream-coloured background: with violet letters that have no outline.</summary>
    public TextStyle OnCream => this with { Color = Colors.TextOnCream, LowerColor = null, Effect = TextEffect.Plain };

    /// <summary>This style for a button that cannot be pressed.</summary>
    public TextStyle Disabled => this with { Color = Colors.DisabledText, EffectColor = Colors.DisabledInk };

    public void ApplyTo(Label label)
    {
        (label.Font, label.Size, label.LineSpacing, label.Effect, label.Wraps) = (Font, Size, LineSpacing, Effect, Wraps);
        (label.Color, label.LowerColor, label.EffectColor) = (Color, LowerColor, EffectColor);
    }
}
