using Newtonsoft.Json;

namespace Game;

/// <summary>The slots of one game mode's board with their items, and the boxes that wait for a free slot.</summary>
public sealed class SlotsSO : AJsonSaveObjectDirty
{
    [JsonProperty("Slots")] List<SlotDataSO> _slots = [];
    [JsonProperty("goldboxes")] int _numEnqueuedGoldCrates;
    [JsonProperty("qub")] List<UnitBoxSO> _queuedUnitBoxes = [];

    public IReadOnlyList<SlotDataSO> Slots => _slots;

    /// <summary>Dispatched when the slots, their items or the waiting unit boxes have changed and have to be saved.</summary>
    public Signal SignalOnChanged { get; } = new();

    public int NumEnqueuedGoldCrates { get => _numEnqueuedGoldCrates; set => Set(ref _numEnqueuedGoldCrates, value); }

    public int NumQueuedUnitBoxes => _queuedUnitBoxes.Count;

    /// <param name="allowSave">Whether to save the board if slots had to be added.</param>
    public SlotDataSO GetOrCreateSlot(int index, bool allowSave)
    {
        while (_slots.Count <= index) AddSlot(allowSave);
        return _slots[index];
    }

    /// <summary>Adds an empty slot after the existing ones.</summary>
    public SlotDataSO AddSlot(bool save)
    {
        var slot = new SlotDataSO();
        slot.SaveRequestSignal.AddListener(RequestSave);
        _slots.Add(slot);
        if (save) RequestSave();
        return slot;
    }

    public void RemoveSlot(SlotDataSO slot, bool save = true)
    {
        slot.SaveRequestSignal.RemoveListener(RequestSave);
        _slots.Remove(slot);
        if (save) RequestSave();
    }

    public void EnqueueUnitBox(UnitBoxSO box)
    {
        _queuedUnitBoxes.Add(box);
        RequestSave();
    }

    /// <summary>Removes and returns the unit box that has waited longest for a free slot. Throws an exception if no box waits.</summary>
    public UnitBoxSO DequeueUnitBox()
    {
        var box = _queuedUnitBoxes[0];
        _queuedUnitBoxes.RemoveAt(0);
        RequestSave();
        return box;
    }

    void RequestSave()
    {
        SetDirty(DirtyFlag.OnEndOfFrame);
        SignalOnChanged.Dispatch();
    }

    public override void OnLoaded()
    {
        foreach (var slot in _slots) slot.SaveRequestSignal.AddListener(RequestSave);
    }

    public override void WriteDefaults()
    {
        foreach (var slot in _slots) slot.SaveRequestSignal.RemoveListener(RequestSave);
        _slots = [];
        _numEnqueuedGoldCrates = 0;
        _queuedUnitBoxes = CollectionHelper.ClearOrCreateNew(_queuedUnitBoxes);
    }
}
