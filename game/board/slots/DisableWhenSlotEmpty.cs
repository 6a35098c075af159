namespace Game.Board.Slots;

/// <summary>Shows its object only while a place is occupied. It listens as long as it exists, also while that is off.</summary>
public sealed class DisableWhenSlotEmpty : Component
{
    public required SlotController SlotController { private get; init; }

    /// <summary>Shown while the place is free.</summary>
    public required SceneObject Otherwise { private get; init; }

    protected override void OnCreated()
    {
        SlotController.SignalOnContentChanged.AddListener(Refresh);
        Refresh(SlotController);
    }

    protected override void OnDestroyed() => SlotController.SignalOnContentChanged.RemoveListener(Refresh);

    void Refresh(SlotController slot)
    {
        if (slot == SlotController) Otherwise.Active = !(Object.Active = slot.IsOccupied);
    }
}
