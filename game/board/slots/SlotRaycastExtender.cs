namespace Game;

/// <summary>
/// Lets a slot also receive the pointer beyond its borders while it is occupied. During a drag, this only applies if the dragged item can
/// merge with the item in the slot.
/// </summary>
public sealed class SlotRaycastExtender : Component
{
    public required SlotController ParentSlot { get; init; }
    public required PointerArea Area { get; init; }

    protected override void OnEnabled()
    {
        Subscribe(SlotDragEvents.OnPreDragStart, OnDrag);
        Subscribe(SlotDragEvents.OnPreDragEnd, OnDrag);
        Subscribe(ParentSlot.SignalOnSlotContentChanged, Refresh);
        Refresh();
    }

    void OnDrag(SlotController dragged, PointerEvent e) => Refresh();

    void Refresh()
    {
        var dragged = SlotDragEvents.CurrentlyDraggedSlot;
        Area.CatchesPointer = ParentSlot.IsOccupied && (dragged == null || ParentSlot.IsCompatibleWith(dragged));
    }
}
