namespace Framework;

/// <summary>The translation key, the colour and the priority of a text, stored as a data asset.</summary>
public sealed class UniversalTranslationPreset : DataAsset
{
    public required string Term { get; init; }

    /// <summary>The shared colour of the text, which overrides <see cref="TextColor"/>.</summary>
    public ColorStylePreset? ColorStyle { get; init; }

    /// <summary>The colour of the text; null for the label's own.</summary>
    public Color? TextColor { get; init; }
    public int Priority { get; init; }

    /// <param name="overridePriority">The priority of the returned text; null for the <see cref="Priority"/> of this
    /// <see cref="UniversalTranslationPreset"/>.</param>
    public UniversalTranslation GetUniversalTranslation(int? overridePriority = null) =>
        new(Term) { TextColor = ColorStyle?.Color ?? TextColor, Priority = overridePriority ?? Priority };
}
