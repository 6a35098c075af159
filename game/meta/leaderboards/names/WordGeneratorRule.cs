using System.Text;

namespace Game;

/// <summary>A part of a word, and how often it is there. Among several to choose from that is its weight.</summary>
public sealed record WordGeneratorTokenUnit(RandomWordGenerationSet RandomGenerationSets, float ChanceToBeUsed = 0.5f) : IWeightedItem
{
    float IWeightedItem.Weight => ChanceToBeUsed;
}

/// <summary>One shape of a word: parts in their order, some of which may be missing.</summary>
public sealed class WordGeneratorRule : IWeightedItem
{
    const int MaxRedraws = 5;

    /// <summary>How often the rule is taken, against the others.</summary>
    public float ChanceToUseThisRule { get; init; } = 0.5f;

    /// <summary>One of them may stand before a part that begins with a large letter or a digit.</summary>
    public IReadOnlyList<char> SpecialSymbols { get; init; } = [];
    public float ChanceToPutSymbolsBetweenParts { get; init; }

    public required IReadOnlyList<WordGeneratorTokenUnit> WordGeneratorTokenUnits { get; init; }

    /// <summary>Its words may also come all large or all small.</summary>
    public bool AllowCaseOverride { get; init; } = true;

    /// <summary>No part begins as the one before it ends.</summary>
    public bool PreventTokensTouchingWithSameLetter { get; init; }

    /// <summary>No part holds another one.</summary>
    public bool PreventSimilarTokens { get; init; }

    /// <summary>Rivals that never have such a name.</summary>
    public IReadOnlyList<BotProgressionBehaviourType> DisableFor { get; init; } = [];

    float IWeightedItem.Weight => ChanceToUseThisRule;

    internal void ResetState()
    {
        foreach (var unit in WordGeneratorTokenUnits) unit.RandomGenerationSets.ResetState();
    }

    /// <summary>For developers: what its words are made of, and an example. What may be missing stands in parentheses.</summary>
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

    /// <summary>Writes a hundred of its words into the log.</summary>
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
