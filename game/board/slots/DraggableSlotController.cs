using System.Numerics;

namespace Game;

/// <summary>
/// A slot that moves with its item during a drag, and stays where the player drops it. In a tutorial, the slot does not move.
/// </summary>
public sealed class DraggableSlotController : SlotController
{
    /// <summary>The position of this slot relative to the pointer during a drag, in units of the 720 × 1280 layout.</summary>
    Vector2 _offset;

    public override bool CanCurrentlyReceiveDragEvents => IsOccupied && base.CanCurrentlyReceiveDragEvents;
    public override bool AllowsSwapping => false;

    protected override void OnAnySlotDragStart(SlotController dragged, PointerEvent e)
    {
        if (dragged == this && Content.OrNull() is { } item) _offset = Object.GetScreenPlace() - item.GetDragPivot().GetScreenPlace();
        RefreshRaycastTarget();
        base.OnAnySlotDragStart(dragged, e);
    }

    protected override void OnAnySlotDragContinue(SlotController dragged, PointerEvent e)
    {
        if (dragged == this && AGame.Service<ITutorialsManager>() is not { IsTutorialActive: true }) Follow(e.Position + _offset);
        base.OnAnySlotDragContinue(dragged, e);
    }

    protected override void OnAnySlotDragEnd(SlotController dragged, PointerEvent e)
    {
        RefreshRaycastTarget();
        base.OnAnySlotDragEnd(dragged, e);
    }

    protected override void OnContentChanged() => RefreshRaycastTarget();

    void RefreshRaycastTarget()
    {
        var dragged = SlotDragEvents.IsActualDragInProgress ? SlotDragEvents.CurrentlyDraggedSlot : null;
        RaycastTarget = IsOccupied && (dragged == null || dragged != this && IsCompatibleWith(dragged));
    }

    void Follow(Vector2 position)
    {
        if (GameMode.Current?.SlotManager is ZooSlotManager zoo) position = zoo.ClampDragPosition(position);
        Object.Position = Camera.Of(Object).ScreenToWorld(new(position, Object.Position.Z));
    }
}
