using Newtonsoft.Json;

namespace Game;

/// <summary>The player's towns, and the prestige upgrades, which apply to all game modes.</summary>
public sealed class TownStateSO : AJsonSaveObjectDirty
{
    [JsonProperty("town_world_state_saved_data")] TownWorldStateSaveData? _townWorldStateSaveData;

    [JsonProperty]
    float _prestigeEarningsPercentageUpgradeValue, _prestigeUnitPriceDiscountUpgradeValue, _prestigeSpeedUpgradeValue,
        _prestigeOfflineEarningsMaxHourlyBonusUpgradeValue, _prestigeAutoplayUpgradeValue, _prestigeTurboTimeUpgradeValue,
        _prestigeFreeDiamondsBonusAmountUpgradeValue, _prestigeUpgradesDiscountUpgradeValue, _prestigeQuestBonusUpgradeValue;

    /// <summary>How many keys the player has bought for diamonds. Stored, but not used by the game.</summary>
    [field: JsonProperty("keys_bought")] public int NumKeysBoughtForDia { get; set => Set(ref field, value); }

    public float GetPrestigeUpgradeValue(PrestigeUpgradeType type) => Find(type);

    public void SetPrestigeUpgradeValue(PrestigeUpgradeType type, float value) => Set(ref Find(type), value);

    ref float Find(PrestigeUpgradeType type)
    {
        switch (type)
        {
            case PrestigeUpgradeType.EarningsPercentage: return ref _prestigeEarningsPercentageUpgradeValue;
            case PrestigeUpgradeType.UnitPriceDiscount: return ref _prestigeUnitPriceDiscountUpgradeValue;
            case PrestigeUpgradeType.Speed: return ref _prestigeSpeedUpgradeValue;
            case PrestigeUpgradeType.OfflineEarningsMaxHourlyBonus: return ref _prestigeOfflineEarningsMaxHourlyBonusUpgradeValue;
            case PrestigeUpgradeType.Autoplay: return ref _prestigeAutoplayUpgradeValue;
            case PrestigeUpgradeType.TurboTime: return ref _prestigeTurboTimeUpgradeValue;
            case PrestigeUpgradeType.FreeDiamondsBonusAmount: return ref _prestigeFreeDiamondsBonusAmountUpgradeValue;
            case PrestigeUpgradeType.UpgradesDiscount: return ref _prestigeUpgradesDiscountUpgradeValue;
            case PrestigeUpgradeType.QuestBonus: return ref _prestigeQuestBonusUpgradeValue;
            default: throw new ArgumentException($"unknown type {type}", nameof(type));
        }
    }

    /// <summary>Returns the saved state of all towns, or null before <see cref="GenerateWorldSaveFiles"/> has created it.</summary>
    public TownWorldStateSaveData? GetTownWorld() => _townWorldStateSaveData;

    /// <summary>Creates the saved state of all towns, if there is none yet.</summary>
    public void GenerateWorldSaveFiles(TownWorldDefinition definition)
    {
        if (_townWorldStateSaveData != null) return;
        _townWorldStateSaveData = new();
        RegenerateWithUpdatedDefinition(definition);
    }

    /// <summary>Updates the saved towns if their definition has changed, for example because a new town was added to the game.</summary>
    public void RegenerateWithUpdatedDefinition(TownWorldDefinition definition)
    {
        if (_townWorldStateSaveData == null) return;
        bool anythingNew = false;
        for (int id = 0; id < definition.GetAmountOfDefinedTowns; id++)
        {
            if (definition.GetTownDefinition(id) is not { } town) continue;
            if (_townWorldStateSaveData.GetTownStateSaveData(id) is not { } saved)
            {
                _townWorldStateSaveData.AddTownStateSaveData(new() { ID = id, Locks = [.. town.PreunlockedLocks] });
                anythingNew = true;
                continue;
            }
            for (int i = 0; i < Math.Min(saved.Locks.Length, town.PreunlockedLocks.Length); i++)
                if (town.PreunlockedLocks[i] && !saved.Locks[i]) saved.Locks[i] = anythingNew = true;
        }
        if (anythingNew) SaveAll();
    }

    /// <summary>Returns the parcels of a town; an empty list if the town does not exist.</summary>
    public IReadOnlyList<TownParcelStateSaveData> GetAllEntriesInTheTown(int townID) =>
        [.. _townWorldStateSaveData?.GetTownStateSaveData(townID)?.Parcels ?? []];

    public IReadOnlyList<TownParcelStateSaveData> GetAllEntriesInTheWorld() => [.. _townWorldStateSaveData?.Parcels ?? []];

    public TownParcelStateSaveData? GetParcelStateSaveData(int townID, int parcelID) =>
        _townWorldStateSaveData?.GetTownStateSaveData(townID)?.GetParcelStateSaveData(parcelID);

    /// <summary>Adds a parcel of land to a town. Does nothing if the town does not exist.</summary>
    public void AddParcelSaveDataEntry(int townID, TownParcelStateSaveData dataToSave, bool save = true)
    {
        if (_townWorldStateSaveData?.GetTownStateSaveData(townID) is not { } town) return;
        town.AddParcelStateSaveData(dataToSave);
        if (save) SaveAll();
    }

    public void SaveAll() => SetDirty(DirtyFlag.OnEndOfFrame);

    public override void WriteDefaults() => _townWorldStateSaveData = null;
}
