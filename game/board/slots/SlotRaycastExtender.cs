namespace Game;

/// <summary>
/// Extends the area in which a slot receives the pointer beyond its borders. Only active while the slot is occupied and, during a drag,
/// could merge with the dragged item.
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
