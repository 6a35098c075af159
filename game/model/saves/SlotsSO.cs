using Newtonsoft.Json;

namespace Game;

/// <summary>What stands on the board of one mode, and what waits for a free place there.</summary>
public sealed class SlotsSO : AJsonSaveObjectDirty
{
    [JsonProperty("Slots")] List<SlotDataSO> _slots = [];
    [JsonProperty("goldboxes")] int _numEnqueuedGoldCrates;
    [JsonProperty("qub")] List<UnitBoxSO> _queuedUnitBoxes = [];

    public IReadOnlyList<SlotDataSO> Slots => _slots;

    /// <summary>Something came to a place, left it, or changed there.</summary>
    public Signal SignalOnChanged { get; } = new();

    public int NumEnqueuedGoldCrates { get => _numEnqueuedGoldCrates; set => Set(ref _numEnqueuedGoldCrates, value); }

    public int NumQueuedUnitBoxes => _queuedUnitBoxes.Count;

    /// <param name="allowSave">Whether new places are reason enough to write the file.</param>
    public SlotDataSO GetOrCreateSlot(int index, bool allowSave)
    {
        while (_slots.Count <= index) AddSlot(allowSave);
        return _slots[index];
    }

    /// <summary>An empty one, behind the others.</summary>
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

    /// <summary>The one that has waited longest. Throws when none waits.</summary>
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
        (_slots, _numEnqueuedGoldCrates, _queuedUnitBoxes) = ([], 0, CollectionHelper.ClearOrCreateNew(_queuedUnitBoxes));
    }
}
