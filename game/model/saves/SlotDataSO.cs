using Newtonsoft.Json;

namespace Game;

/// <summary>One place of the board.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SlotDataSO
{
    ASlotItemSO? _content;

    public Signal SaveRequestSignal { get; } = new();

    /// <summary>None on a free place. Whatever changes in it is saved.</summary>
    [JsonProperty("Item")]
    public ASlotItemSO? Content
    {
        get => _content;
        set
        {
            if (value == _content) return;
            _content?.SignalRequestSave.RemoveListener(SaveRequestSignal.Dispatch);
            _content = value;
            _content?.SignalRequestSave.AddListener(SaveRequestSignal.Dispatch);
            SaveRequestSignal.Dispatch();
        }
    }
}
