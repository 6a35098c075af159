using Newtonsoft.Json;

namespace Game;

/// <summary>The saved state of one slot on the board.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SlotDataSO
{
    public Signal SaveRequestSignal { get; } = new();

    /// <summary>
    /// The item in the slot, or null if the slot is free. The board is saved when the item is replaced or reports a change.
    /// </summary>
    [JsonProperty("Item")]
    public ASlotItemSO? Content
    {
        get;
        set
        {
            if (value == field) return;
            field?.SignalRequestSave.RemoveListener(Save);
            field = value;
            field?.SignalRequestSave.AddListener(Save);
            Save();
        }
    }

    /// <summary>Requests that the board is saved, for example after a change of the item in the slot.</summary>
    public void Save() => SaveRequestSignal.Dispatch();
}
