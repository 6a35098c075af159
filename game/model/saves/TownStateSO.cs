using Newtonsoft.Json;

namespace Game;

/// <summary>The player's towns, and what they give to all modes.</summary>
public sealed class TownStateSO : AJsonSaveObjectDirty
{
    [JsonProperty("town_world_state_saved_data")] TownWorldStateSaveData? _townWorldStateSaveData;

    [JsonProperty]
    float _prestigeEarningsPercentageUpgradeValue, _prestigeUnitPriceDiscountUpgradeValue, _prestigeSpeedUpgradeValue,
        _prestigeOfflineEarningsMaxHourlyBonusUpgradeValue, _prestigeAutoplayUpgradeValue, _prestigeTurboTimeUpgradeValue,
        _prestigeFreeDiamondsBonusAmountUpgradeValue, _prestigeUpgradesDiscountUpgradeValue, _prestigeQuestBonusUpgradeValue;

    /// <summary>Each makes the next one dearer.</summary>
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

    /// <summary>None before the first start has made it.</summary>
    public TownWorldStateSaveData? GetTownWorld() => _townWorldStateSaveData;

    /// <summary>Makes the saves of a world, if it has none.</summary>
    public void GenerateWorldSaveFiles(TownWorldDefinition definition)
    {
        if (_townWorldStateSaveData != null) return;
        _townWorldStateSaveData = new();
        RegenerateWithUpdatedDefinition(definition);
    }

    /// <summary>Adds the towns that are new, and opens what is open from the start by now. Nothing happens before there is a world.</summary>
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

    /// <summary>The parcels of one town, or of all of them. Empty for what is not there.</summary>
    public IReadOnlyList<TownParcelStateSaveData> GetAllEntriesInTheTown(int townID) =>
        [.. _townWorldStateSaveData?.GetTownStateSaveData(townID)?.Parcels ?? []];

    public IReadOnlyList<TownParcelStateSaveData> GetAllEntriesInTheWorld() => [.. _townWorldStateSaveData?.Parcels ?? []];

    public TownParcelStateSaveData? GetParcelStateSaveData(int townID, int parcelID) =>
        _townWorldStateSaveData?.GetTownStateSaveData(townID)?.GetParcelStateSaveData(parcelID);

    /// <summary>Nothing happens in a town that is not there.</summary>
    public void AddParcelSaveDataEntry(int townID, TownParcelStateSaveData dataToSave, bool save = true)
    {
        if (_townWorldStateSaveData?.GetTownStateSaveData(townID) is not { } town) return;
        town.AddParcelStateSaveData(dataToSave);
        if (save) SaveAll();
    }

    public void SaveAll() => SetDirty(DirtyFlag.OnEndOfFrame);

    public override void WriteDefaults() => _townWorldStateSaveData = null;
}
