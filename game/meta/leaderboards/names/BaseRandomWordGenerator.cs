using System.Globalization;

namespace Game;

/// <summary>
/// Generates names that look as if players had chosen them. On the same device, the same rival always gets a name from the same
/// <see cref="WordGeneratorRule"/>.
/// </summary>
public sealed class BaseRandomWordGenerator : DataAsset
{
    /// <summary>
    /// A name is written in capitals if a random number from 0 to 1 is below this value. Otherwise, the same number is compared with
    /// <see cref="ChanceThresholdForAllLower"/> and then with <see cref="ChanceThresholdForFirstLower"/>. Names from a rule
    /// without <see cref="WordGeneratorRule.AllowCaseOverride"/> keep their letter case.
    /// </summary>
    public float ChanceThresholdForAllUpper { get; init; } = 0.3f;
    public float ChanceThresholdForAllLower { get; init; } = 0.6f;
    public float ChanceThresholdForFirstLower { get; init; } = 0.65f;

    public required IReadOnlyList<WordGeneratorRule> GeneratorRules { get; init; }

    /// <summary>Resets the generator, so that the same calls return the same names as before.</summary>
    public void ResetState()
    {
        foreach (var rule in GeneratorRules) rule.ResetState();
    }

    /// <summary>
    /// Logs how many of a thousand generated names come from each <see cref="WordGeneratorRule"/> on average, the most frequent rule first.
    /// </summary>
    public void ListChances()
    {
        float total = GeneratorRules.Sum(static rule => rule.ChanceToUseThisRule);
        foreach (var (i, rule) in GeneratorRules.OrderByDescending(static rule => rule.ChanceToUseThisRule).Index())
            GameLog.Write(string.Create(CultureInfo.InvariantCulture, $"{i + 1}: {(int)(1000 * rule.ChanceToUseThisRule / total)}x {rule.GetExample()}"));
    }

    /// <returns>The name, or null if no rule allows names for this type of rival.</returns>
    public string? GenerateRandomLeaderboardName(LeaderboardVersion version, int generationIndex, BotProgressionBehaviourType botType)
    {
        using var _ = Chance.WithSeed(unchecked((int)version + generationIndex + StringHelper.StableHash(Device.Id)));
        var rule = RandomHelper.RandomWeightedItem([.. GeneratorRules.Where(rule => !rule.DisableFor.Contains(botType))]);
        if (rule == null) return null;
        string word = rule.GenerateRandomOutput();
        double caseChoice = Chance.ZeroToOne;
        if (!rule.AllowCaseOverride || word == "") return word;
        var culture = CultureInfo.CurrentCulture;
        return caseChoice < ChanceThresholdForAllUpper ? word.ToUpper(culture)
            : caseChoice < ChanceThresholdForAllLower ? word.ToLower(culture)
            : caseChoice < ChanceThresholdForFirstLower ? char.ToLower(word[0], culture) + word[1..]
            : word;
    }
}
