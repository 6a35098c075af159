using System.Numerics;

namespace Game;

/// <summary>
/// A slot of the board, with at most one item. During a drag, the slot is highlighted if the dragged item can merge with the item in it.
/// </summary>
public class SlotController : AViewBehaviour
{
    const float HighlightFadeSeconds = 0.1f;

    /// <summary>
    /// How long a drag must last before slots are highlighted. The pointer often moves a little during a click. Without this delay, quick
    /// clicks would make the whole board flash, which can harm people with photosensitive epilepsy.
    /// </summary>
    const float HighlightDelaySeconds = 0.1f;

    static readonly PerRun<Signal<SlotController>> ContentChanged = new(() => new());

    SlotDataSO _data = null!;
    ASlotItemController? _content;
    bool _isHovered;

    /// <summary>Dispatched when the content of any slot has changed.</summary>
    public static Signal<SlotController> SignalOnContentChanged => ContentChanged.Value;
    public Signal SignalOnSlotContentChanged { get; } = new();

    public required CanvasGroup CanvasGroup { get; init; }
    public required SceneObject ContentParent { get; init; }

    /// <summary>The parent object for a box in this slot. Boxes are displayed in front of the units.</summary>
    public required SceneObject BoxContentParent { get; init; }

    /// <summary>Displays the slot in the style of the present background.</summary>
    public required MultiTemplateSwitcher ViewSwitcher { get; init; }
    SlotView? View => ViewSwitcher.CurrentInstance.OrNull()?.Get<SlotView>();

    public SlotDataSO Data => _data;

    /// <summary>Whether the slot contains an item, even one that the game mode cannot display.</summary>
    public bool IsOccupied => _data is { Content: not null };

    /// <summary>Whether the slot receives the pointer.</summary>
    public bool RaycastTarget { get => CanvasGroup.BlocksPointer; set => CanvasGroup.BlocksPointer = value; }

    public bool IsCurrentlyDraggable => _content != null && _content.IsCurrentlyDraggable;
    public bool IsCurrentlyClickable => _content != null && _content.IsCurrentlyClickable && RaycastTarget;
    public virtual bool CanCurrentlyReceiveDragEvents =>
        !IsOccupied || _content != null && _content.CanCurrentlyReceiveDragEvents && RaycastTarget;

    /// <summary>
    /// Whether an item that is dragged from this slot can be moved to another slot, and swapped with the content of that slot.
    /// </summary>
    public virtual bool AllowsSwapping => true;

    public ASlotItemController? Content
    {
        get => _content;
        set
        {
            _content = value;
            _data.Content = value?.AData;
            if (value != null)
            {
                value.Object.SetParent(value is IBoxController ? BoxContentParent : ContentParent);
                value.Object.LocalScale = Vector3.One;
            }
            OnContentChanged();
            SignalOnSlotContentChanged.Dispatch();
            SignalOnContentChanged.Dispatch(this);
        }
    }

    public void Initialize(SlotDataSO data) => _data = data;

    /// <summary>Clears the reference to the item, but not the saved record, from which the board can be restored.</summary>
    public void ResetContent() => _content = null;

    /// <summary>Whether the item of the other slot can be dropped on the item of this slot to merge with it.</summary>
    public bool IsCompatibleWith(SlotController other) =>
        _content != null && other._content != null && other._content.IsCompatibleWith(_content);

    protected virtual void OnContentChanged() { }

    protected override void OnCreated()
    {
        base.OnCreated();
        ViewSwitcher.SignalTemplateSwitched.AddListener(ResetHighlights);
    }

    /// <summary>Switches off the highlights of a view that is shown again. It may have been hidden in the middle of a drag.</summary>
    void ResetHighlights()
    {
        _isHovered = false;
        if (View.OrNull() is not { } view) return;
        Tweens.Kill(view.CompatibilityHighlight);
        view.CompatibilityHighlight.Alpha = 0;
        view.CompatibilityHighlight.Object.Active = view.HoverHighlight.Active = false;
    }

    protected override void OnShow()
    {
        Subscribe(SlotDragEvents.OnPreDragStart, OnAnySlotPreDragStart);
        Subscribe(SlotDragEvents.OnActualDragStart, OnAnySlotDragStart);
        Subscribe(SlotDragEvents.OnDragContinue, OnAnySlotDragContinue);
        Subscribe(SlotDragEvents.OnActualDragEnd, OnAnySlotDragEnd);
    }

    void OnAnySlotPreDragStart(SlotController dragged, PointerEvent e)
    {
        if (dragged == this) _content.OrNull()?.OnPreDragStart();
    }

    protected virtual void OnAnySlotDragStart(SlotController dragged, PointerEvent e)
    {
        if (dragged == this) _content.OrNull()?.OnDragStart();
        else SetCompatibilityHighlightActive(IsCompatibleWith(dragged) && CanCurrentlyReceiveDragEvents);
    }

    protected virtual void OnAnySlotDragContinue(SlotController dragged, PointerEvent e)
    {
        bool isHovered = e.Hovered.Contains(Object) && CanCurrentlyReceiveDragEvents;
        if (isHovered == _isHovered) return;
        SetHoverHighlightActive(isHovered);
        if (isHovered) Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.HighlightSlot);
    }

    protected virtual void OnAnySlotDragEnd(SlotController dragged, PointerEvent e)
    {
        SetCompatibilityHighlightActive(false);
        SetHoverHighlightActive(false);
        _content.OrNull()?.OnAnySlotDragEnd();
    }

    void SetCompatibilityHighlightActive(bool active)
    {
        if (View.OrNull()?.CompatibilityHighlight is not { } glow || !active && !glow.Object.Active) return;
        glow.Object.Active = true;
        Tweens.Kill(glow);
        if (active) glow.TweenAlpha(1, HighlightFadeSeconds).After(HighlightDelaySeconds);
        else glow.TweenAlpha(0, HighlightFadeSeconds).OnComplete(() => glow.Object.Active = false);
    }

    void SetHoverHighlightActive(bool active)
    {
        _isHovered = active;
        if (View.OrNull() is { } view) view.HoverHighlight.Active = active;
    }

    public void OnClicked(PointerEvent e)
    {
        if (e.Used) return;
        bool isDragged = SlotDragEvents.IsActualDragInProgress || SlotDragEvents.CurrentlyDraggedSlot == this;
        if (IsCurrentlyClickable && !isDragged && Content!.ProcessClick()) return;
        if (!SlotInteractionManager.IsTapToMergeActive || GameMode.Current!.SlotInteractionManager.TryProcessTapToMerge(this)) return;
        HintMessagesManager.SpawnMessage(HintMessagesManager.NothingToMergeTerm, HintMessagesManager.ColorNegative, Object);
    }

    /// <summary>
    /// Returns the world position at which an animated hand takes hold of the slot's content: a point on the unit or, if that is outside
    /// the slot, the position of the slot.
    /// </summary>
    public Vector3 GetDragPivotWorldPos()
    {
        if (_content.OrNull() is not SlotUnitController unit) return Object.Position;
        var (pivot, picture) = (unit.GetDragPivot().Position, unit.Picture.Object.Position);
        return Contains(pivot) ? pivot : Contains(picture) ? picture : Object.Position;
    }

    bool Contains(Vector3 position)
    {
        var (local, area) = (Object.ToLocal(position), Object.Area);
        return local.X >= area.Left && local.X <= area.Right && local.Y >= area.Bottom && local.Y <= area.Top;
    }
}
