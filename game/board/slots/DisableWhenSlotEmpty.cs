namespace Game;

/// <summary>Shows its object only while the place that it belongs to is occupied. It listens as long as it exists, also while that is off.</summary>
public sealed class DisableWhenSlotEmpty : Component
{
    SlotController? _slot;

    /// <summary>Shown while the place is free.</summary>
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
