namespace Framework;

/// <summary>Names a text in designer data.</summary>
public class TermSelector(string term)
{
    public string Term => term;

    public string GetTranslation() => Terms.Translate(term);

    public override string ToString() => GetTranslation();

    public static implicit operator TermSelector(string term) => new(term);
}

/// <summary>With the colours that the text is to take; without them the label keeps its own.</summary>
public sealed class ColoredTermSelector(string term) : TermSelector(term)
{
    public Color? Color { get; init; }

    /// <summary>The colour of the letters' edge.</summary>
    public Color? SecondaryColor { get; init; }

    public void UpdateColor(Label label)
    {
        label.Color = Color ?? label.Color;
        label.EffectColor = SecondaryColor ?? label.EffectColor;
    }

    public static implicit operator ColoredTermSelector(string term) => new(term);
}
