using System.Globalization;

namespace Game;

/// <summary>Where a part of a word comes from.</summary>
public abstract class RandomWordGenerationSet
{
    /// <summary>What developers read of it, and one of its parts.</summary>
    public string TokenIdentifier { get; init; } = "";
    public string Example { get; init; } = "";

    public abstract string GetRandomWordPart();

    public virtual void ResetState() { }
}

public sealed class SyllableSet(params string[] syllables) : RandomWordGenerationSet
{
    List<string>? _deck;
    int _next;

    public List<string> Syllables { get; } = [.. syllables];

    /// <summary>Deals them like cards: none comes again before all others had their turn.</summary>
    public bool MinimizeRepetition { get; init; }

    public override string GetRandomWordPart()
    {
        if (!MinimizeRepetition || Syllables.Count == 0) return RandomHelper.RandomItem(Syllables) ?? "";
        _deck ??= Shuffle();
        string syllable = _deck[_next];
        _next = (_next + 1) % _deck.Count;
        return syllable;
    }

    public override void ResetState() => _next = 0;

    /// <summary>Adds all words of a text.</summary>
    public void Parse(string text) => Syllables.AddRange(text.Split(' '));

    /// <summary>By the alphabet. They are shuffled anew.</summary>
    public void Sort()
    {
        Syllables.Sort(StringComparer.Ordinal);
        _deck = null;
    }

    /// <summary>Each machine has an order of its own, whatever was drawn before.</summary>
    List<string> Shuffle()
    {
        List<string> deck = [.. Syllables];
        using (Chance.WithSeed(StringHelper.StableHash(Device.Id))) RandomHelper.ShuffleList(deck);
        return deck;
    }
}

/// <summary>Whole numbers, both ends included.</summary>
public sealed class RandomNumberSet(float from = 0, float to = 10_000) : RandomWordGenerationSet
{
    /// <summary>Zeros fill up shorter ones.</summary>
    public int MinDigits { get; init; } = 1;

    public override string GetRandomWordPart() =>
        Chance.Range(from, to).ToString(new string('0', Math.Max(1, MinDigits)), CultureInfo.InvariantCulture);
}

/// <summary>Now from one set, now from another.</summary>
public sealed class MultiGenerationSet(params WordGeneratorTokenUnit[] subsets) : RandomWordGenerationSet
{
    public override string GetRandomWordPart() =>
        subsets.Any(static subset => subset.ChanceToBeUsed > 0) ? RandomHelper.RandomWeightedItem(subsets)!.RandomGenerationSets.GetRandomWordPart() : "";

    public override void ResetState()
    {
        foreach (var subset in subsets) subset.RandomGenerationSets.ResetState();
    }
}
