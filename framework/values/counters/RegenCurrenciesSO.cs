using Newtonsoft.Json;

namespace Framework;

/// <summary>The counts by their ids. One whose counter is gone stays.</summary>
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

    /// <summary>The one that the count was last set up with.</summary>
    [JsonProperty("init")] public long InitialDeposit { get; set; }

    /// <summary>When the next one comes back, on the timers' clock.</summary>
    [JsonProperty] public DateTime? NextRecharge { get; set; }
}
