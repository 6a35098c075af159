using System.Globalization;

namespace Game;

/// <summary>A source of random parts for generated names.</summary>
public abstract class RandomWordGenerationSet
{
    /// <summary>
    /// A description of the name parts in this set, such as "ending" or "number". Developers see it in
    /// <see cref="WordGeneratorRule.GetInspectorTitle"/>.
    /// </summary>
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

    /// <summary>Whether a syllable is repeated only after all others have been used.</summary>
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

    /// <summary>Splits a text at its spaces, and adds each piece to the syllables.</summary>
    public void Parse(string text) => Syllables.AddRange(text.Split(' '));

    /// <summary>Sorts the list of <see cref="Syllables"/> alphabetically. Names still use the syllables in random order.</summary>
    public void Sort()
    {
        Syllables.Sort(StringComparer.Ordinal);
        _deck = null; // the deck is outdated, because it was shuffled from the unsorted list
    }

    /// <summary>Returns the <see cref="Syllables"/> in a random order that is always the same on this device.</summary>
    List<string> Shuffle()
    {
        List<string> deck = [.. Syllables];
        using (Chance.WithSeed(StringHelper.StableHash(Device.Id))) RandomHelper.ShuffleList(deck);
        return deck;
    }
}

/// <summary>Generates random whole numbers, including both limits.</summary>
public sealed class RandomNumberSet(float from = 0, float to = 10_000) : RandomWordGenerationSet
{
    /// <summary>The minimum number of digits. Shorter numbers begin with zeros.</summary>
    public int MinDigits { get; init; } = 1;

    public override string GetRandomWordPart() =>
        Chance.Range(from, to).ToString(new string('0', Math.Max(1, MinDigits)), CultureInfo.InvariantCulture);
}

/// <summary>Takes each part of a name from one of several sets, chosen at random.</summary>
public sealed class MultiGenerationSet(params WordGeneratorTokenUnit[] subsets) : RandomWordGenerationSet
{
    public override string GetRandomWordPart() =>
        subsets.Any(static subset => subset.ChanceToBeUsed > 0) ? RandomHelper.RandomWeightedItem(subsets)!.RandomGenerationSets.GetRandomWordPart() : "";

    public override void ResetState()
    {
        foreach (var subset in subsets) subset.RandomGenerationSets.ResetState();
    }
}
