using Framework.Persistence.Saving;
using Game.Model.Economics;
using Newtonsoft.Json;

namespace Game.Model.Saves;

/// <summary>What a town gives to all modes. Without one it stays as the file has it.</summary>
public sealed class TownStateSO : AJsonSaveObjectDirty
{
    [JsonProperty("keys_bought")] int _numKeysBoughtForDia;

    [JsonProperty]
    float _prestigeEarningsPercentageUpgradeValue, _prestigeUnitPriceDiscountUpgradeValue, _prestigeSpeedUpgradeValue,
        _prestigeOfflineEarningsMaxHourlyBonusUpgradeValue, _prestigeAutoplayUpgradeValue, _prestigeTurboTimeUpgradeValue,
        _prestigeFreeDiamondsBonusAmountUpgradeValue, _prestigeUpgradesDiscountUpgradeValue, _prestigeQuestBonusUpgradeValue;

    /// <summary>Each makes the next one dearer.</summary>
    public int NumKeysBoughtForDia { get => _numKeysBoughtForDia; set => Set(ref _numKeysBoughtForDia, value); }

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

    public override void WriteDefaults() { }
}
