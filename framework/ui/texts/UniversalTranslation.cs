namespace Framework;

/// <summary>A piece of text: a term with its parameters, or words that are the same in every language, such as a player's name.</summary>
public sealed record UniversalTranslation(string Text, bool IsTerm = true) : IIntPriorityItem<UniversalTranslation>
{
    /// <summary>None leaves the colour of the label.</summary>
    public Color? TextColor { get; init; }

    /// <summary>Among several for one place, the lowest comes first.</summary>
    public int Priority { get; init; }
    int IIntPriorityItem.ItemPriority => Priority;

    public int CompareTo(UniversalTranslation? other) => Priority.CompareTo(other!.Priority);

    int IComparable.CompareTo(object? obj) => obj is UniversalTranslation other ? CompareTo(other) : 0;

    /// <summary>What stands in the places of the term's parameters.</summary>
    public IReadOnlyDictionary<string, UniversalTranslation> LocalizeParams { get; init; } = new Dictionary<string, UniversalTranslation>();

    public static implicit operator UniversalTranslation(string term) => new(term);

    /// <summary>In the player's language, for a label that takes the colour.</summary>
    public string GetTranslation() =>
        IsTerm ? Terms.Fill(Terms.Translate(Text), name => LocalizeParams.GetValueOrDefault(name)?.ToString()) : Text;

    /// <summary>In the player's language, with the colour in a tag.</summary>
    public override string ToString()
    {
        string text = GetTranslation();
        return TextColor is not { } color ? text
            : new RichTextBuilder().BeginColorRGB(color).AddText(text).EndColor().Export(clear: false);
    }
}
