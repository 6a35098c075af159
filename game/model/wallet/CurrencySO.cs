using Newtonsoft.Json;

namespace Game;

/// <summary>One amount: masked in memory, plain in the file.</summary>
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

    /// <summary>How much of the amount the counters show.</summary>
    public double DisplayValue { get; set; }
}

/// <summary>What the player owns.</summary>
public sealed class CurrencySO : AJsonSaveObjectDirty
{
    [JsonProperty] public List<CurrencyItem> Items { get; private set; } = [];

    /// <summary>What offer walls have paid so far.</summary>
    [JsonProperty("OW")] public Dictionary<CurrencyID, double> OfferWallHistory { get; private set; } = [];

    /// <summary>The number by which those walls know the player. Older files do not say.</summary>
    [JsonProperty("OWP")] public string? OfferWallPlayer { get; set; }

    public override void WriteDefaults()
    {
        Items = [];
        OfferWallHistory = [];
        OfferWallPlayer = null;
    }
}
