namespace Framework;

/// <summary>A piece of text as a designer prepares it.</summary>
public sealed class UniversalTranslationPreset : DataAsset
{
    public required string Term { get; init; }

    /// <summary>Counts before <see cref="TextColor"/>.</summary>
    public ColorStylePreset? ColorStyle { get; init; }

    /// <summary>None leaves the colour of the label.</summary>
    public Color? TextColor { get; init; }
    public int Priority { get; init; }

    /// <param name="overridePriority">None for its own.</param>
    public UniversalTranslation GetUniversalTranslation(int? overridePriority = null) =>
        new(Term) { TextColor = ColorStyle?.Color ?? TextColor, Priority = overridePriority ?? Priority };
}
