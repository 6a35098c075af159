namespace Game;

/// <summary>The free ground round a place counts as the place, while something lies there that the dragged thing could merge with.</summary>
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
