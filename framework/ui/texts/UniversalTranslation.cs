namespace Framework;

/// <summary>A piece of text: a term with its parameters, or words that are the same in every language, such as a player's name.</summary>
public sealed record UniversalTranslation(string Text, bool IsTerm = true) : IIntPriorityItem
{
    /// <summary>None leaves the colour of the label.</summary>
    public Color? TextColor { get; init; }

    /// <summary>Among several for one place, the lowest comes first.</summary>
    public int Priority { get; init; }
    int IIntPriorityItem.ItemPriority => Priority;

    /// <summary>What stands in the places of the term's parameters.</summary>
    public IReadOnlyDictionary<string, UniversalTranslation> Params { get; init; } = new Dictionary<string, UniversalTranslation>();

    public static implicit operator UniversalTranslation(string term) => new(term);

    /// <summary>The text in the player's language.</summary>
    public override string ToString()
    {
        string text = IsTerm ? Terms.Fill(Terms.Translate(Text), name => Params.GetValueOrDefault(name)?.ToString()) : Text;
        return TextColor is { } color ? $"<color={ColorHelper.ConvertColorToString(color)}>{text}</color>" : text;
    }
}
