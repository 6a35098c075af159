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

/// <summary>
/// A building that fills a store with money while the player does other things. Each list has a value for each level, and levels count from
/// 0 here.
/// </summary>
public sealed class BuildingCurrencyGeneratorData
{
    [JsonProperty("generator_type")] public BuildingCurrencyGeneratorType GeneratorType { get; init; }
    [JsonProperty("currency_to_generate")] public CurrencyID CurrencyToGenerate { get; init; }
    [JsonProperty("max_upgrade_level")] public int MaxLevel { get; set; }

    /// <summary>Of the city in which it can stand.</summary>
    [JsonProperty("req_city_status")] public int RequiredCityStatus { get; init; }

    [JsonProperty("city_status_values")] public List<int> CityStatusValues { get; init; } = [];
    [JsonProperty("max_generated_amounts")] public List<double> MaxGeneratedAmounts { get; init; } = [];
    [JsonProperty("seconds_to_generate_max_amounts")] public List<int> SecondsToGenerateMaxAmounts { get; init; } = [];
    [JsonProperty("gold_bar_costs")] public List<double> GoldBarCosts { get; init; } = [];
    [JsonProperty("times_to_build")] public List<int> TimesToBuild { get; init; } = [];
    [JsonProperty("max_costs_to_skip")] public List<int> MaxCostsToSkip { get; init; } = [];

    /// <summary>What the level adds to the status of the city.</summary>
    public int GetCityStatusValue(int level) => CityStatusValues[level];

    /// <summary>What the store holds.</summary>
    public double GetMaxGeneratedAmount(int level) => MaxGeneratedAmounts[level];

    /// <summary>Until the store is full.</summary>
    public int GetSecondsToGenerateMaxAmount(int level) => SecondsToGenerateMaxAmounts[level];

    public double GetGoldBarCost(int level) => GoldBarCosts[level];

    /// <summary>In seconds.</summary>
    public int GetTimeToBuild(int level) => TimesToBuild[level];

    /// <summary>In diamonds, for the whole time to build.</summary>
    public int GetMaxCostToSkip(int level) => MaxCostsToSkip[level];
}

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
