using Newtonsoft.Json;

namespace Game;

/// <summary>
/// The amount of one currency. In memory, <see cref="Value"/> is masked, so that cheating tools do not find it. In the save file, it is a
/// plain number.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class CurrencyItem
{
    SDouble _value;

    [JsonProperty] public string ID { get; set; } = "";

    [JsonProperty]
    public double Value
    {
        get => _value;
        set => _value.Value = value;
    }

    /// <summary>The amount that the counters show. An amount that is still flying to its counter is not included.</summary>
    public double DisplayValue { get; set; }
}

/// <summary>The content of the wallet's save file.</summary>
public sealed class CurrencySO : AJsonSaveObjectDirty
{
    [JsonProperty] public List<CurrencyItem> Items { get; private set; } = [];

    /// <summary>How much of each currency the offer wall has paid so far.</summary>
    [JsonProperty("OW")] public Dictionary<CurrencyID, double> OfferWallHistory { get; private set; } = [];

    /// <summary>The player's ID at the offer wall; null if none has been saved yet.</summary>
    [JsonProperty("OWP")] public string? OfferWallPlayer { get; set; }

    public override void WriteDefaults()
    {
        Items = [];
        OfferWallHistory = [];
        OfferWallPlayer = null;
    }
}
