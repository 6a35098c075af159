using Newtonsoft.Json;

namespace Game;

/// <summary>Each value combines the currency that a building produces and the time until the building's storage is full.</summary>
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
/// A building that produces a currency until its storage is full. Each list has one value per level of the building, beginning with level
/// 0. In JSON, the numbers can be plain, or encoded as <see cref="SInt"/> and <see cref="SDouble"/> are.
/// </summary>
public sealed class BuildingCurrencyGeneratorData
{
    [JsonProperty("generator_type")] public BuildingCurrencyGeneratorType GeneratorType { get; init; }
    [JsonProperty("currency_to_generate")] public CurrencyID CurrencyToGenerate { get; init; }
    [JsonProperty("max_upgrade_level")] public SInt MaxLevel { get; set; }
    [JsonProperty("req_city_status")] public SInt RequiredCityStatus { get; init; }

    [JsonProperty("city_status_values")] public List<SInt> CityStatusValues { get; init; } = [];
    [JsonProperty("max_generated_amounts")] public List<SDouble> MaxGeneratedAmounts { get; init; } = [];
    [JsonProperty("seconds_to_generate_max_amounts")] public List<SInt> SecondsToGenerateMaxAmounts { get; init; } = [];
    [JsonProperty("gold_bar_costs")] public List<SDouble> GoldBarCosts { get; init; } = [];
    [JsonProperty("times_to_build")] public List<SInt> TimesToBuild { get; init; } = [];
    [JsonProperty("max_costs_to_skip")] public List<SInt> MaxCostsToSkip { get; init; } = [];

    /// <summary>Returns the points that this building level adds to the status of the city.</summary>
    public int GetCityStatusValue(int level) => CityStatusValues[level];

    /// <summary>Returns the amount at which the storage of the building is full.</summary>
    public double GetMaxGeneratedAmount(int level) => MaxGeneratedAmounts[level];

    public int GetSecondsToGenerateMaxAmount(int level) => SecondsToGenerateMaxAmounts[level];

    public double GetGoldBarCost(int level) => GoldBarCosts[level];

    /// <summary>Returns how many seconds it takes to build this level of the building.</summary>
    public int GetTimeToBuild(int level) => TimesToBuild[level];

    /// <summary>Returns the price in diamonds for skipping the whole building time.</summary>
    public int GetMaxCostToSkip(int level) => MaxCostsToSkip[level];
}

/// <summary>
/// The formulas from which a designer calculated the lists of a <see cref="BuildingCurrencyGeneratorData"/>. No code evaluates them.
/// </summary>
public sealed record BuildingCurrencyGeneratorDataFormulas
{
    [JsonProperty("city_status_value_formula")] public string CityStatusValueFormula { get; init; } = "";
    [JsonProperty("max_generated_amount_formula")] public string MaxGeneratedAmountFormula { get; init; } = "";
    [JsonProperty("seconds_to_generate_max_amount_formula")] public string SecondsToGenerateMaxAmountFormula { get; init; } = "";
    [JsonProperty("gold_bar_cost_formula")] public string GoldBarCostFormula { get; init; } = "";
    [JsonProperty("time_to_build_formula")] public string TimeToBuildFormula { get; init; } = "";
    [JsonProperty("max_cost_to_skip_formula")] public string MaxCostToSkipFormula { get; init; } = "";
}
