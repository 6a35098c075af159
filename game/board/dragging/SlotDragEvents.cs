namespace Game;

/// <summary>
/// On every place: turns what the pointer does there into signals for the whole board. One place at a time is dragged. A window that
/// opens, or a change of what lies there, ends the press.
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

    /// <summary>From an accepted press to its release; the drop is already decided without it.</summary>
    public static SlotController? CurrentlyDraggedSlot => ThisRun.Value.CurrentlyDraggedSlot;

    /// <summary>The pointer has moved far enough; still true while the drop is decided.</summary>
    public static bool IsActualDragInProgress => ThisRun.Value.IsActualDragInProgress;

    /// <summary>The player's own press on any place. A hand that plays by itself lets go at it: one place at a time is dragged.</summary>
    public static Signal OnPlayersPress => ThisRun.Value.OnPlayersPress;

    /// <summary>A press on something that can be dragged.</summary>
    public static Signal<SlotController, PointerEvent> OnPreDragStart => ThisRun.Value.OnPreDragStart;
    public static Signal<SlotController, PointerEvent> OnActualDragStart => ThisRun.Value.OnActualDragStart;
    public static Signal<SlotController, PointerEvent> OnDragContinue => ThisRun.Value.OnDragContinue;

    /// <summary>The release: here the drop is decided.</summary>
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

    /// <summary>Ends the press as if the pointer had been lifted somewhere without meaning.</summary>
    public void InterruptDrag() => _press?.Cancel();

    public void OnPointerDown(PointerEvent e)
    {
        if (e is not HandPointerEventData) OnPlayersPress.Dispatch();
        _press = e;
        if (!SlotController.IsCurrentlyDraggable || CurrentlyDraggedSlot != null) return;
        ThisRun.Value.CurrentlyDraggedSlot = SlotController;
        OnPreDragStart.Dispatch(SlotController, e);
        SlotController.SignalOnSlotContentChanged.AddListener(InterruptDrag); // not earlier: a box has just opened into what is dragged
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (CurrentlyDraggedSlot != null && CurrentlyDraggedSlot != SlotController) return; // another hand is at work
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
            if (SlotController.IsCurrentlyClickable) SlotController.OnClicked(e); // what cannot be dragged may still be called home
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

    /// <summary>A finger beyond the board acts on its border.</summary>
    public static void ClampEventDataPosition(PointerEvent e)
    {
        if (e is TutorialPointerEventData || GameMode.Current is not { } mode) return;
        var inside = mode.DragClampArea.GetScreenRect().Clamp(e.Position);
        if (inside == e.Position) return;
        e.Position = inside;
        mode.GetRaycastHoveredSceneObjects(e);
    }
}
