using Newtonsoft.Json;

namespace Framework;

/// <summary>The saved state of all regenerating currencies by their ids. Entries stay even if their currency no longer exists.</summary>
public sealed class RegenCurrenciesSO : AJsonSaveObjectDirty
{
    [JsonProperty] Dictionary<string, RegeneratingCurrencySO> _dict = [];

    public override void WriteDefaults() => _dict = [];

    public RegeneratingCurrencySO GetCurrencySO(RegeneratingCurrency currency)
    {
        if (!_dict.TryGetValue(currency.UniqueIdentifier, out var data))
            _dict[currency.UniqueIdentifier] = data = new() { Value = currency.InitialDeposit, InitialDeposit = currency.InitialDeposit };
        return data;
    }
}

[JsonObject(MemberSerialization.OptIn)]
public sealed class RegeneratingCurrencySO
{
    [JsonProperty] public long Value { get; set; }

    /// <summary>The initial deposit, which is already included in <see cref="Value"/>.</summary>
    [JsonProperty("init")] public long InitialDeposit { get; set; }

    /// <summary>
    /// The time at which the currency next regenerates, on the clock of the <see cref="TimerManager"/>; null if no regeneration is
    /// scheduled. The time stays set if other code fills the currency up to its maximum.
    /// </summary>
    [JsonProperty] public DateTime? NextRecharge { get; set; }
}
