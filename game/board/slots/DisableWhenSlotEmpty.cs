namespace Game;

/// <summary>Shows the component's object only while the surrounding slot is occupied. Works even while the object is inactive.</summary>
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
