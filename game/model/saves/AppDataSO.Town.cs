using Newtonsoft.Json;

namespace Game;

/// <summary>The part of the player's save file about the city and its prestige ranks.</summary>
public sealed partial class AppDataSO
{
    public Signal SignalCityNameChanged { get; } = new();

    [field: JsonProperty("city_name")]
    public string CityName
    {
        get;
        set
        {
            Set(ref field, value);
            SignalCityNameChanged.Dispatch();
        }
    } = "MyCity";

    [field: JsonProperty("_city_opened_before")] public bool CityOpenedBefore { get; set => Set(ref field, value); }
    [field: JsonProperty("_town_opened_before")] public bool TownOpenedBefore { get; set => Set(ref field, value); }
    [field: JsonProperty("_prestige_window_opened_before")] public bool PrestigeWindowOpenedBefore { get; set => Set(ref field, value); }
    [field: JsonProperty("_prestige_rank")] public int PrestigeRank { get; set => Set(ref field, value); }
    [field: JsonProperty("prstgT")] public long? LastPrestigeUnlockTime { get; set => Set(ref field, value); } = 0;

    /// <summary>Not used by the game, only stored in the save file.</summary>
    [field: JsonProperty("spec_pr")] public int SpecialOfferLastCatchUpAtPrestigeRank { get; set => Set(ref field, value); }
}
