namespace Framework;

/// <summary>
/// A text that is either the translation of a term, such as "hint.merge", or the same in every language, such as a player's name.
/// </summary>
public sealed record UniversalTranslation(string Text, bool IsTerm = true) : IIntPriorityItem<UniversalTranslation>
{
    /// <summary>The colour of the text; null for the label's own.</summary>
    public Color? TextColor { get; init; }

    /// <summary>Determines the order in a sorted list of texts: texts with lower values come first.</summary>
    public int Priority { get; init; }
    int IIntPriorityItem.ItemPriority => Priority;

    public int CompareTo(UniversalTranslation? other) => Priority.CompareTo(other!.Priority);

    int IComparable.CompareTo(object? obj) => obj is UniversalTranslation other ? CompareTo(other) : 0;

    /// <summary>The values for the parameters in the translation, by the names of the parameters.</summary>
    public IReadOnlyDictionary<string, UniversalTranslation> LocalizeParams { get; init; } = new Dictionary<string, UniversalTranslation>();

    public static implicit operator UniversalTranslation(string term) => new(term);

    /// <summary>Returns the text in the player's language, without a rich-text tag for the <see cref="TextColor"/>.</summary>
    public string GetTranslation() =>
        IsTerm ? Terms.Fill(Terms.Translate(Text), name => LocalizeParams.GetValueOrDefault(name)?.ToString()) : Text;

    /// <summary>Returns the text in the player's language, with a tag for its colour.</summary>
    public override string ToString()
    {
        string text = GetTranslation();
        return TextColor is not { } color ? text
            : new RichTextBuilder().BeginColorRGB(color).AddText(text).EndColor().Export(clear: false);
    }
}
