using Newtonsoft.Json;

namespace Game;

/// <summary>The player's city, and how often he has begun anew there.</summary>
public sealed partial class AppDataSO
{
    [JsonProperty("city_name")] string _cityName = "MyCity";
    [JsonProperty("_city_opened_before")] bool _cityOpenedBefore;
    [JsonProperty("_town_opened_before")] bool _townOpenedBefore;
    [JsonProperty("_prestige_window_opened_before")] bool _prestigeWindowOpenedBefore;
    [JsonProperty("_prestige_rank")] int _prestigeRank;
    [JsonProperty("prstgT")] long? _lastPrestigeUnlockTime = 0;
    [JsonProperty("spec_pr")] int _specialOfferLastCatchUpAtPrestigeRank;

    public Signal SignalCityNameChanged { get; } = new();

    public string CityName
    {
        get => _cityName;
        set
        {
            Set(ref _cityName, value);
            SignalCityNameChanged.Dispatch();
        }
    }

    public bool CityOpenedBefore { get => _cityOpenedBefore; set => Set(ref _cityOpenedBefore, value); }
    public bool TownOpenedBefore { get => _townOpenedBefore; set => Set(ref _townOpenedBefore, value); }
    public bool PrestigeWindowOpenedBefore { get => _prestigeWindowOpenedBefore; set => Set(ref _prestigeWindowOpenedBefore, value); }
    public int PrestigeRank { get => _prestigeRank; set => Set(ref _prestigeRank, value); }
    public long? LastPrestigeUnlockTime { get => _lastPrestigeUnlockTime; set => Set(ref _lastPrestigeUnlockTime, value); }

    /// <summary>At which rank missed special offers were last made up for.</summary>
    public int SpecialOfferLastCatchUpAtPrestigeRank
    {
        get => _specialOfferLastCatchUpAtPrestigeRank;
        set => Set(ref _specialOfferLastCatchUpAtPrestigeRank, value);
    }
}
