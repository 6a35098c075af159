using Newtonsoft.Json;

namespace Game;

/// <summary>The name of a kind of item on the board, such as a unit or a box.</summary>
public sealed record SlotItemID(string? ID)
{
    public static readonly SlotItemID Unit = new("Unit"), UnitBox = new("UnitBox"), RateAppBox = new("RateAppBox");

    public override string ToString() => ID ?? "";

    public static implicit operator string?(SlotItemID? item) => item?.ID;
}

/// <summary>The saved state of an item in a slot of the board.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class ASlotItemSO
{
    public Signal SignalRequestSave { get; } = new();

    /// <summary>Requests that the board is saved. To be called after a change of the item.</summary>
    public void Save() => SignalRequestSave.Dispatch();
}

[JsonTypeName("Unit")]
public sealed class UnitSO : ASlotItemSO
{
    [JsonProperty("Lvl")] public int Level { get; set; }

    /// <summary>
    /// Whether the unit earns money. This is true for units on the track, which keep their slots on the board. If the player cannot send
    /// units to a track, it is true for all units.
    /// </summary>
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

/// <summary>The kinds of box, each with its own skin. Save files contain their numbers, so the order must not change.</summary>
public enum BoxQuality
{
    /// <summary>No box: the unit is put on the board directly.</summary>
    None = -1,
    Free, Shop, Golden, RateApp, PromoCode, Boost, Legendary,
}

/// <summary>A box with a unit inside.</summary>
[JsonTypeName("Box")]
public sealed class UnitBoxSO : ASlotItemSO
{
    /// <summary>Not used by the game. The value from an older save file is written back unchanged.</summary>
    [JsonProperty("Time")] public long TimeStamp { get; set; }
    [JsonProperty("Lvl")] public int UnitLevel { get; set; }

    [JsonProperty("Q")] public BoxQuality BoxQuality { get; set; }
}

[JsonTypeName("BoostBox")]
public sealed class BoostBoxSO : ASlotItemSO
{
    /// <summary>When this boost box was created, in seconds since 1970.</summary>
    [JsonProperty("Time")] public long TimeStamp { get; private set; } = new DateTimeOffset(Run.Clock.UtcNow).ToUnixTimeSeconds();
    [JsonProperty("Type")] public int CargoType { get; init; }
}

/// <summary>A box on the board that asks the player to rate the game.</summary>
[JsonTypeName("RateBox")]
public sealed class RateBoxSO : ASlotItemSO;

[JsonTypeName("PromoCodeBox")]
public sealed class PromoCodeBoxSO : ASlotItemSO;
