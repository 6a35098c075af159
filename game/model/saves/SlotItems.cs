using Newtonsoft.Json;

namespace Game;

/// <summary>Names a kind of item.</summary>
public sealed record SlotItemID(string? ID)
{
    public static readonly SlotItemID Unit = new("Unit"), UnitBox = new("UnitBox"), RateAppBox = new("RateAppBox");

    public override string ToString() => ID ?? "";

    public static implicit operator string?(SlotItemID? item) => item?.ID;
}

/// <summary>What stands on a place of the board, as the file knows it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class ASlotItemSO
{
    public Signal SignalRequestSave { get; } = new();

    /// <summary>To be called after a change.</summary>
    public void Save() => SignalRequestSave.Dispatch();
}

[JsonTypeName("Unit")]
public sealed class UnitSO : ASlotItemSO
{
    [JsonProperty("Lvl")] public int Level { get; set; }

    /// <summary>It is out on the road, and only its place is kept.</summary>
    [field: JsonProperty("InUse")]
    public bool IsEarning
    {
        get;
        set
        {
            field = value;
            Save();
        }
    }
}

/// <summary>What kind of box it is, and so how it looks. Files know the number.</summary>
public enum BoxQuality
{
    /// <summary>The unit comes without a box.</summary>
    None = -1,
    Free, Shop, Golden, RateApp, PromoCode, Boost, Legendary,
}

/// <summary>A box with a unit inside.</summary>
[JsonTypeName("Box")]
public sealed class UnitBoxSO : ASlotItemSO
{
    /// <summary>Kept as it is in older files.</summary>
    [JsonProperty("Time")] public long TimeStamp { get; set; }
    [JsonProperty("Lvl")] public int UnitLevel { get; set; }

    [JsonProperty("Q")] public BoxQuality BoxQuality { get; set; }
}

[JsonTypeName("BoostBox")]
public sealed class BoostBoxSO : ASlotItemSO
{
    /// <summary>When it came, in seconds since 1970.</summary>
    [JsonProperty("Time")] public long TimeStamp { get; private set; } = new DateTimeOffset(Run.Clock.UtcNow).ToUnixTimeSeconds();
    [JsonProperty("Type")] public int CargoType { get; init; }
}

/// <summary>Asks for a rating of the game.</summary>
[JsonTypeName("RateBox")]
public sealed class RateBoxSO : ASlotItemSO;

[JsonTypeName("PromoCodeBox")]
public sealed class PromoCodeBoxSO : ASlotItemSO;
