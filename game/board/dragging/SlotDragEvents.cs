namespace Game;

/// <summary>
/// Turns presses and drags on a slot into signals for the whole board. Only one slot can be dragged at a time. A press is cancelled if a
/// window opens or closes, or if the content of the slot changes.
/// </summary>
public sealed class SlotDragEvents : Component, IPointerDownHandler, IPointerUpHandler, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    sealed class State
    {
        public readonly Signal<SlotController, PointerEvent> OnPreDragStart = new(), OnActualDragStart = new(), OnDragContinue = new(),
            OnPreDragEnd = new(), OnActualDragEnd = new();
        public readonly Signal OnPlayersPress = new();
        public SlotController? CurrentlyDraggedSlot;
        public bool IsActualDragInProgress;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    PointerEvent? _press;
    bool _isDrag;

    /// <summary>
    /// The slot whose item is being pressed or dragged, or null. Already null while <see cref="OnPreDragEnd"/> is dispatched.
    /// </summary>
    public static SlotController? CurrentlyDraggedSlot => ThisRun.Value.CurrentlyDraggedSlot;

    /// <summary>Whether the pointer has moved far enough for a drag. Still true while <see cref="OnPreDragEnd"/> is dispatched.</summary>
    public static bool IsActualDragInProgress => ThisRun.Value.IsActualDragInProgress;

    /// <summary>
    /// Dispatched when the player presses a slot. Presses by the animated hand, which can play for the player, do not count.
    /// </summary>
    public static Signal OnPlayersPress => ThisRun.Value.OnPlayersPress;

    /// <summary>Dispatched when a draggable item is pressed, before the pointer moves.</summary>
    public static Signal<SlotController, PointerEvent> OnPreDragStart => ThisRun.Value.OnPreDragStart;
    public static Signal<SlotController, PointerEvent> OnActualDragStart => ThisRun.Value.OnActualDragStart;
    public static Signal<SlotController, PointerEvent> OnDragContinue => ThisRun.Value.OnDragContinue;

    /// <summary>Dispatched when a pressed or dragged item is released. The listeners decide what happens to the item.</summary>
    public static Signal<SlotController, PointerEvent> OnPreDragEnd => ThisRun.Value.OnPreDragEnd;
    public static Signal<SlotController, PointerEvent> OnActualDragEnd => ThisRun.Value.OnActualDragEnd;

    public required SlotController SlotController { get; init; }

    protected override void OnEnabled() => Subscribe(UnitorGame.WindowMgr?.OnWindowEventSignal, OnWindowEvent);

    protected override void OnDisabled()
    {
        InterruptDrag();
    }

    void OnWindowEvent(WindowEventType kind, WindowDetail? window)
    {
        if (kind != WindowEventType.AllClosed) InterruptDrag();
    }

    /// <summary>Cancels the press: a dragged item returns to its slot, and nothing is clicked.</summary>
    public void InterruptDrag() => _press?.Cancel();

    public void OnPointerDown(PointerEvent e)
    {
        if (e is not HandPointerEventData) OnPlayersPress.Dispatch();
        _press = e;
        if (!SlotController.IsCurrentlyDraggable || CurrentlyDraggedSlot != null) return;
        ThisRun.Value.CurrentlyDraggedSlot = SlotController;
        OnPreDragStart.Dispatch(SlotController, e);
        // From now on, a change of the slot's content interrupts the drag. Not earlier, because a listener of OnPreDragStart may open a box
        // in the slot.
        SlotController.SignalOnSlotContentChanged.AddListener(InterruptDrag);
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (CurrentlyDraggedSlot != null && CurrentlyDraggedSlot != SlotController) return; // another slot is already dragged
        ThisRun.Value.IsActualDragInProgress = _isDrag = true;
        ClampEventDataPosition(e);
        OnActualDragStart.Dispatch(SlotController, e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (CurrentlyDraggedSlot != SlotController) return;
        ClampEventDataPosition(e);
        OnDragContinue.Dispatch(SlotController, e);
    }

    public void OnPointerUp(PointerEvent e)
    {
        _press = null;
        SlotController.SignalOnSlotContentChanged.RemoveListener(InterruptDrag);
        if (CurrentlyDraggedSlot != SlotController)
        {
            if (SlotController.IsCurrentlyClickable) SlotController.OnClicked(e); // a click calls a unit back from the road, even if it cannot be dragged
            return;
        }
        ClampEventDataPosition(e);
        ThisRun.Value.CurrentlyDraggedSlot = null;
        OnPreDragEnd.Dispatch(SlotController, e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!_isDrag) return;
        ThisRun.Value.IsActualDragInProgress = _isDrag = false;
        OnActualDragEnd.Dispatch(SlotController, e);
    }

    /// <summary>
    /// If the pointer is outside the area for drags, moves the position of the event to the edge of that area, and updates the list of
    /// objects below the pointer. Does not change the simulated pointer of a tutorial.
    /// </summary>
    public static void ClampEventDataPosition(PointerEvent e)
    {
        if (e is TutorialPointerEventData || GameMode.Current is not { } mode || mode.DragClampArea.OrNull() is not { } area) return;
        var inside = area.GetScreenRect().Clamp(e.Position);
        if (inside == e.Position) return;
        e.Position = inside;
        mode.GetRaycastHoveredSceneObjects(e);
    }
}
