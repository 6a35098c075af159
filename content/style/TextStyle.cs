namespace Content;

/// <summary>How the letters of a label look.</summary>
public sealed record TextStyle(float Size)
{
    public FontFace Font { get; init; } = FontFace.Heavy;
    public float LineSpacing { get; init; } = 1;
    public Color Color { get; init; } = Colors.White;

    /// <summary>What the colour runs into towards the lower edge.</summary>
    public Color? LowerColor { get; init; }

    /// <summary>The colour of edges and shadows.</summary>
    public Color EffectColor { get; init; } = Colors.Ink;
    public TextEffect Effect { get; init; } = TextEffect.Outline;
    public bool Wraps { get; init; }

    /// <summary>The same letters on a sheet of cream: violet, without an edge.</summary>
    public TextStyle OnCream => this with { Color = Colors.TextOnCream, LowerColor = null, Effect = TextEffect.Plain };

    /// <summary>The same letters on a button that cannot be pressed.</summary>
    public TextStyle Disabled => this with { Color = Colors.DisabledText, EffectColor = Colors.DisabledInk };

    public void ApplyTo(Label label)
    {
        (label.Font, label.Size, label.LineSpacing, label.Effect, label.Wraps) = (Font, Size, LineSpacing, Effect, Wraps);
        (label.Color, label.LowerColor, label.EffectColor) = (Color, LowerColor, EffectColor);
    }
}
