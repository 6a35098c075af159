namespace Game;

/// <summary>A building that fills a store with money while the player does other things.</summary>
public sealed class BuildingCurrencyGeneratorData : DataAsset
{
    public required CurrencyID CurrencyToGenerate { get; init; }

    /// <summary>What each level brings, from level 1 on.</summary>
    public required IReadOnlyList<BuildingCurrencyGeneratorLevel> Levels { get; init; }

    public int MaxLevel => Levels.Count;

    public BuildingCurrencyGeneratorLevel GetLevel(int level) => Levels[level - 1];
}

/// <param name="MaxGeneratedAmount">What the store holds.</param>
/// <param name="TimeToGenerateMaxAmount">Until it is full.</param>
public readonly record struct BuildingCurrencyGeneratorLevel(double GoldBarCost, double MaxGeneratedAmount, TimeSpan TimeToGenerateMaxAmount);
