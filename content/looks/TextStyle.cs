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
    public Color InkColor { get; init; } = Colors.Ink;
    public TextLook Look { get; init; } = TextLook.Outline;
    public bool Wraps { get; init; }

    /// <summary>The same letters on a sheet of cream: violet, without an edge.</summary>
    public TextStyle OnCream => this with { Color = Colors.TextOnCream, LowerColor = null, Look = TextLook.Plain };

    /// <summary>The same letters on a button that cannot be pressed.</summary>
    public TextStyle Disabled => this with { Color = Colors.DisabledText, InkColor = Colors.DisabledInk };

    public void ApplyTo(Label label)
    {
        (label.Font, label.Size, label.LineSpacing, label.Look, label.Wraps) = (Font, Size, LineSpacing, Look, Wraps);
        (label.Color, label.LowerColor, label.InkColor) = (Color, LowerColor, InkColor);
    }
}
