using System.Globalization;

namespace Game;

/// <summary>Makes up names as players choose them. The same number gives the same shape and letters again.</summary>
public sealed class BaseRandomWordGenerator : DataAsset
{
    /// <summary>A draw from 0 to 1 below the first one makes all letters large, below the next one small, then only the first one small.</summary>
    public float ChanceThresholdForAllUpper { get; init; } = 0.3f;
    public float ChanceThresholdForAllLower { get; init; } = 0.6f;
    public float ChanceThresholdForFirstLower { get; init; } = 0.65f;

    public required IReadOnlyList<WordGeneratorRule> GeneratorRules { get; init; }

    /// <summary>Lets the parts come in the same order again.</summary>
    public void ResetState()
    {
        foreach (var rule in GeneratorRules) rule.ResetState();
    }

    /// <summary>Writes into the log how many of a thousand names each rule makes, the commonest first.</summary>
    public void ListChances()
    {
        float total = GeneratorRules.Sum(static rule => rule.ChanceToUseThisRule);
        foreach (var (i, rule) in GeneratorRules.OrderByDescending(static rule => rule.ChanceToUseThisRule).Index())
            GameLog.Write(string.Create(CultureInfo.InvariantCulture, $"{i + 1}: {(int)(1000 * rule.ChanceToUseThisRule / total)}x {rule.GetExample()}"));
    }

    /// <returns>None for a kind of rival that no rule names.</returns>
    public string? GenerateRandomLeaderboardName(LeaderboardVersion version, int generationIndex, BotProgressionBehaviourType botType)
    {
        using var _ = Chance.WithSeed(unchecked((int)version + generationIndex + StringHelper.StableHash(Device.Id)));
        var rule = RandomHelper.RandomWeightedItem([.. GeneratorRules.Where(rule => !rule.DisableFor.Contains(botType))]);
        if (rule == null) return null;
        string word = rule.GenerateRandomOutput();
        double letters = Chance.ZeroToOne;
        if (!rule.AllowCaseOverride || word == "") return word;
        var culture = CultureInfo.CurrentCulture;
        return letters < ChanceThresholdForAllUpper ? word.ToUpper(culture)
            : letters < ChanceThresholdForAllLower ? word.ToLower(culture)
            : letters < ChanceThresholdForFirstLower ? char.ToLower(word[0], culture) + word[1..]
            : word;
    }
}
