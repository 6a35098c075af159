using Newtonsoft.Json;

namespace Game;

/// <summary>The saved state of the player's towns.</summary>
public sealed class TownWorldStateSaveData
{
    /// <summary>The number of status points that raise the status level of a town by one.</summary>
    const int PointsPerLevel = 10;

    [JsonProperty("towns")] readonly SortedDictionary<int, TownStateSaveData> _towns = [];

    [JsonProperty("currently_opened_town")] public int CurrentlyOpenedTownID { get; set; }

    [JsonIgnore] public IEnumerable<TownStateSaveData> Towns => _towns.Values;
    [JsonIgnore] public IEnumerable<TownParcelStateSaveData> Parcels => Towns.SelectMany(static town => town.Parcels);

    public void AddTownStateSaveData(TownStateSaveData town) => _towns.Add(town.ID, town);

    public TownStateSaveData? GetTownStateSaveData(int id) => _towns.GetValueOrDefault(id);

    public bool AllTownsHaveAllBuildingsMaxedOut() => _towns.Count > 0 && Towns.All(town => town.AllBuildingsOnMaxLevel);

    public int GetStatusPoints(int townID) => GetTownStateSaveData(townID)?.StatusPoints ?? 0;

    public int GetStatusLevel(int townID) => GetTownStateSaveData(townID)?.StatusLevel ?? 1;

    public void AddStatusPoints(int townID, int amount)
    {
        if (GetTownStateSaveData(townID) is not { } town) return;
        int points = town.StatusPoints + amount, levels = points / PointsPerLevel;
        town.StatusPoints = points % PointsPerLevel;
        for (int i = 0; i < levels; i++) IncrementStatusLevel(townID);
        UnitorGame.EventAggregator?.Trigger(new EventOnTownStatusPointsChanged(town.StatusPoints, LevelUp: levels > 0, Animate: true));
        SaveData.TownState.SaveAll();
    }

    /// <summary>Raises the status level of a town. The caller must save the change.</summary>
    public void IncrementStatusLevel(int townID)
    {
        if (GetTownStateSaveData(townID) is { } town) town.StatusLevel++;
    }
}

public sealed class TownStateSaveData
{
    [JsonProperty("parcels")] readonly SortedDictionary<int, TownParcelStateSaveData> _parcels = [];

    [JsonProperty("town_id")] public required int ID { get; init; }

    /// <summary>The name that replaces the town's default name, or null.</summary>
    [JsonProperty("name")] public string? NameOverride { get; set; }

    /// <summary>One value for each lock that the player must open to unlock this town: true if the lock is open.</summary>
    [JsonProperty("locks")] public bool[] Locks { get; init; } = [];
    [JsonProperty("status_level")] public int StatusLevel { get; set; } = 1;
    [JsonProperty("status_points")] public int StatusPoints { get; set; }
    [JsonProperty("tools_spend_after_town_completation_level")] public double ToolsSpendAfterTownCompletationLevel { get; set; }

    [JsonIgnore] public IEnumerable<TownParcelStateSaveData> Parcels => _parcels.Values;
    [JsonIgnore] public bool IsLocked => Locks.Contains(false);
    [JsonIgnore] public bool AllBuildingsOnMaxLevel => _parcels.Count > 0 && Parcels.All(parcel => parcel.IsMaxedOut);

    public TownParcelStateSaveData? GetParcelStateSaveData(int id) => _parcels.GetValueOrDefault(id);

    public void AddParcelStateSaveData(TownParcelStateSaveData parcel) => _parcels.Add(parcel.ParcelID, parcel);

    public void UnlockLock(int index)
    {
        Locks[index] = true;
        SaveData.TownState.SaveAll();
    }

    /// <summary>Makes the upgrade button of one more parcel of land visible.</summary>
    public void AllowNextUpgBtnShowing()
    {
        var hidden = Parcels.Where(parcel => parcel.HasUpgBtnHidden);
        if ((Parcels.LastOrDefault() is { HasUpgBtnHidden: true } ? hidden.First() : hidden.LastOrDefault()) is not { } parcel) return;
        parcel.HasUpgBtnHidden = false;
        UnitorGame.EventAggregator?.Trigger(new EventOnNextUpgBtnShowingAllowed(parcel.ParcelID));
        SaveData.TownState.SaveAll();
    }
}

public enum TownParcelState { EMPTY = 1, UNDER_CONSTRUCTION = 2, FINISHED = 3 }

public sealed class TownParcelStateSaveData
{
    [JsonProperty("parcel_id")] public required int ParcelID { get; init; }
    [JsonProperty("parcel_state")] public TownParcelState ParcelState { get; set; }
    [JsonProperty("current_level")] public int CurrentLevel { get; set; }
    [JsonProperty("tools_spend_on_current_level")] public double ToolsSpendOnCurrentLevel { get; set; }
    [JsonProperty("is_maxed_out")] public bool IsMaxedOut { get; set; }

    /// <summary>Whether the upgrade button of this parcel of land is hidden. The name in the JSON file says the opposite.</summary>
    [JsonProperty("has_upg_btn_allowed")] public bool HasUpgBtnHidden { get; set; }
    [JsonProperty("has_pending_upgrade")] public bool HasPendingUpgrade { get; set; }
}
