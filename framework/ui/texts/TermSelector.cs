namespace Framework;

/// <summary>Refers to a translated text by its term, such as "hint.merge".</summary>
public class TermSelector(string term)
{
    public string Term => term;

    public string GetTranslation() => Terms.Translate(term);

    public override string ToString() => GetTranslation();

    public static implicit operator TermSelector(string term) => new(term);
}

/// <summary>Refers to a translated text by its term, and gives it colours. Without colours, the label keeps its own.</summary>
public sealed class ColoredTermSelector(string term) : TermSelector(term)
{
    public Color? Color { get; init; }

    /// <summary>The colour of the text's outline, shadow or glow; null for the label's own.</summary>
    public Color? SecondaryColor { get; init; }

    public void UpdateColor(Label label)
    {
        label.Color = Color ?? label.Color;
        label.EffectColor = SecondaryColor ?? label.EffectColor;
    }

    public static implicit operator ColoredTermSelector(string term) => new(term);
}
