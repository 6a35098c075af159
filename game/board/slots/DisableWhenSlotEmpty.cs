namespace Game;

/// <summary>
/// Shows its object only while the slot that contains it is occupied. It also reacts to changes while its object is inactive.
/// </summary>
public sealed class DisableWhenSlotEmpty : Component
{
    SlotController? _slot;

    /// <summary>The object that is shown while the slot is empty.</summary>
    public required SceneObject Otherwise { get; init; }

    protected override void OnCreated()
    {
        _slot = GetComponentInParents<SlotController>();
        Subscribe(SlotController.SignalOnContentChanged, Refresh);
        if (_slot != null) Refresh(_slot);
    }

    void Refresh(SlotController slot)
    {
        if (slot == _slot) Otherwise.Active = !(Object.Active = slot.IsOccupied);
    }
}
