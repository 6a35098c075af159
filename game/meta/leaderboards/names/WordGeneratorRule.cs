using System.Text;

namespace Game;

/// <summary>A part of a generated name.</summary>
/// <param name="ChanceToBeUsed">The probability, from 0 to 1, that a name has this part. In a <see cref="MultiGenerationSet"/>, this is a
/// weight instead: parts with a higher weight are chosen more often.</param>
public sealed record WordGeneratorTokenUnit(RandomWordGenerationSet RandomGenerationSets, float ChanceToBeUsed = 0.5f) : IWeightedItem
{
    float IWeightedItem.Weight => ChanceToBeUsed;
}

/// <summary>A pattern for generated names: parts in a fixed order, some of which are optional.</summary>
public sealed class WordGeneratorRule : IWeightedItem
{
    const int MaxRedraws = 5;

    /// <summary>The weight of this rule when one of several rules is chosen at random.</summary>
    public float ChanceToUseThisRule { get; init; } = 0.5f;

    /// <summary>
    /// Symbols that can separate two parts of a name. At most one symbol is put between two parts, and only if the second part begins with
    /// a capital letter or a digit.
    /// </summary>
    public IReadOnlyList<char> SpecialSymbols { get; init; } = [];
    public float ChanceToPutSymbolsBetweenParts { get; init; }

    public required IReadOnlyList<WordGeneratorTokenUnit> WordGeneratorTokenUnits { get; init; }

    /// <summary>Whether a generated name can also be written in capitals, in small letters or with a small first letter.</summary>
    public bool AllowCaseOverride { get; init; } = true;

    /// <summary>
    /// Whether to avoid name parts that begin with the last letter, or the last two letters, of the previous part of the same name.
    /// </summary>
    public bool PreventTokensTouchingWithSameLetter { get; init; }

    /// <summary>Whether to avoid parts of a name that contain each other, such as "max" and "maxi".</summary>
    public bool PreventSimilarTokens { get; init; }

    /// <summary>The types of rivals that never get a name from this rule.</summary>
    public IReadOnlyList<BotProgressionBehaviourType> DisableFor { get; init; } = [];

    float IWeightedItem.Weight => ChanceToUseThisRule;

    internal void ResetState()
    {
        foreach (var unit in WordGeneratorTokenUnits) unit.RandomGenerationSets.ResetState();
    }

    /// <summary>
    /// Returns a description of this naming rule for developers: the kinds of name parts, and an example of a name. Optional parts are in
    /// parentheses.
    /// </summary>
    public string GetInspectorTitle() =>
        string.Join(" + ", WordGeneratorTokenUnits.Select(static unit => Describe(unit, unit.RandomGenerationSets.TokenIdentifier, "UnnamedRule")))
        + " = " + GetExample();

    public string GetExample() =>
        string.Concat(WordGeneratorTokenUnits.Select(static unit => Describe(unit, unit.RandomGenerationSets.Example, "Undefined")));

    static string Describe(WordGeneratorTokenUnit unit, string text, string otherwise)
    {
        if (text == "") text = otherwise;
        return unit.ChanceToBeUsed < 1 ? $"({text})" : text;
    }

    /// <summary>Logs a hundred names that this rule generates.</summary>
    public void GenerateToConsole()
    {
        for (int i = 0; i < 100; i++) GameLog.Write(GenerateRandomOutput());
    }

    public string GenerateRandomOutput()
    {
        var word = new StringBuilder();
        var parts = new List<string>();
        foreach (var unit in WordGeneratorTokenUnits)
        {
            if (Chance.ZeroToOne >= unit.ChanceToBeUsed) continue;
            string part = unit.RandomGenerationSets.GetRandomWordPart();
            for (int i = 0; i < MaxRedraws && !IsSatisfactory(part, parts); i++) part = unit.RandomGenerationSets.GetRandomWordPart();
            if (parts.Count > 0 && Chance.ZeroToOne < ChanceToPutSymbolsBetweenParts && SpecialSymbols.Count > 0
                && part != "" && (char.IsDigit(part[0]) || char.IsUpper(part[0])))
                word.Append(RandomHelper.RandomItem(SpecialSymbols));
            word.Append(part);
            parts.Add(part);
        }
        return word.ToString();
    }

    public bool IsSatisfactory(string part, IReadOnlyList<string> previousParts)
    {
        string next = Plain(part);
        if (PreventSimilarTokens && previousParts.Select(Plain).Any(other => other.Contains(next) || next.Contains(other))) return false;
        if (!PreventTokensTouchingWithSameLetter || previousParts.Count == 0 || next == "") return true;
        string last = previousParts[^1].ToLowerInvariant();
        return !last.EndsWith(next[0]) && !(next.Length > 1 && last.EndsWith(next[..2], StringComparison.Ordinal));

        static string Plain(string part) => part.ToLowerInvariant().Trim();
    }
}
