using Newtonsoft.Json;

namespace Game;

/// <summary>One place of the board.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SlotDataSO
{
    public Signal SaveRequestSignal { get; } = new();

    /// <summary>None on a free place. Whatever changes in it is saved.</summary>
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

    /// <summary>To be called after a change.</summary>
    public void Save() => SaveRequestSignal.Dispatch();
}
