using Newtonsoft.Json;

namespace Game;

/// <summary>What a building brings, and how long its store takes to fill.</summary>
public enum BuildingCurrencyGeneratorType
{
    GOLDBARS_SHORT = 1,
    GOLDBARS_NORMAL,
    GOLDBARS_LONG,
    DIAMONDS_SHORT,
    DIAMONDS_NORMAL,
    DIAMONDS_LONG,
    UPGRADE_CURRENCY_SHORT,
    UPGRADE_CURRENCY_NORMAL,
    UPGRADE_CURRENCY_LONG,
}

/// <summary>A building that fills a store with money while the player does other things.</summary>
public sealed class BuildingCurrencyGeneratorData : DataAsset
{
    public BuildingCurrencyGeneratorType GeneratorType { get; init; }
    public required CurrencyID CurrencyToGenerate { get; init; }

    /// <summary>Of the city in which it can stand.</summary>
    public SInt RequiredCityStatus { get; init; }

    /// <summary>What each level brings, from level 1 on.</summary>
    public required IReadOnlyList<BuildingCurrencyGeneratorLevel> Levels { get; init; }

    public int MaxLevel => Levels.Count;

    public BuildingCurrencyGeneratorLevel GetLevel(int level) => Levels[level - 1];
}

/// <param name="MaxGeneratedAmount">What the store holds.</param>
/// <param name="TimeToGenerateMaxAmount">Until it is full.</param>
/// <param name="CityStatusValue">What the level adds to the status of the city.</param>
/// <param name="MaxCostToSkip">In diamonds, for the whole time to build.</param>
public readonly record struct BuildingCurrencyGeneratorLevel(
    double GoldBarCost, double MaxGeneratedAmount, TimeSpan TimeToGenerateMaxAmount,
    int CityStatusValue = 0, TimeSpan TimeToBuild = default, int MaxCostToSkip = 0);

/// <summary>From which formulas whoever balances the buildings has worked their levels out.</summary>
public sealed record BuildingCurrencyGeneratorDataFormulas
{
    [JsonProperty("city_status_value_formula")] public string CityStatusValueFormula { get; init; } = "";
    [JsonProperty("max_generated_amount_formula")] public string MaxGeneratedAmountFormula { get; init; } = "";
    [JsonProperty("seconds_to_generate_max_amount_formula")] public string SecondsToGenerateMaxAmountFormula { get; init; } = "";
    [JsonProperty("gold_bar_cost_formula")] public string GoldBarCostFormula { get; init; } = "";
    [JsonProperty("time_to_build_formula")] public string TimeToBuildFormula { get; init; } = "";
    [JsonProperty("max_cost_to_skip_formula")] public string MaxCostToSkipFormula { get; init; } = "";
}
