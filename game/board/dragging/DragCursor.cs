using System.Numerics;

namespace Game;

/// <summary>
/// Shows the dragged item at the pointer. The item first appears exactly where it was in its slot, and then moves smoothly to the pointer.
/// </summary>
public sealed class DragCursor : Component
{
    const float CenteringSeconds = 0.3f;

    public static readonly RemoteFlag UseDraggedObjScaleMultiplier = new("use_dragged_obj_scale_multiplier", false);

    Vector2 _pointer, _offset;
    Tween? _centering;
    SlotController? _currentlyDraggedSlot;

    public required Image Image { get; init; }

    /// <summary>The shadow of the dragged item, which is only visible during a drag.</summary>
    public required SceneObject Shadow { get; init; }

    /// <summary>Lets the image of the dragged item trail slightly behind the pointer.</summary>
    public required SmoothDamper StretchComponent { get; init; }

    /// <summary>
    /// The factor by which an item is enlarged during a drag. Only used if <see cref="UseDraggedObjScaleMultiplier"/> is on.
    /// </summary>
    public float DragSpriteSizeMultiplier { get; init; } = 1.15f;

    protected override void OnEnabled()
    {
        Subscribe(SlotDragEvents.OnActualDragStart, OnDragStart);
        Subscribe(SlotDragEvents.OnDragContinue, OnDragContinue);
        Subscribe(SlotDragEvents.OnActualDragEnd, OnDragEnd);
        Subscribe(GameMode.OnGameModeChanged, Clear);
        Subscribe(ASlotLayoutCalculator.OnSlotScaleChanged, OnSlotScaleChanged);
        Clear();
    }

    void OnDragStart(SlotController slot, PointerEvent e)
    {
        if (slot.Content.OrNull() is not { } item) return;
        _currentlyDraggedSlot = slot;
        UpdateScale();
        Image.Object.Active = Shadow.Active = true;

        _offset = item.GetDragPivot().GetScreenPlace() - e.Position;
        UpdatePosition(e);
        StretchComponent.Enabled = true;
        CancelCenteringTween();
        _centering = Tween.To(() => _offset, SetOffset, Vector2.Zero, CenteringSeconds).WithTarget(this);
    }

    void OnSlotScaleChanged(float scale) => UpdateScale();

    /// <summary>Adapts the size of the dragged item to the scale of its slot, which can change during the drag.</summary>
    public void UpdateScale()
    {
        if (_currentlyDraggedSlot.OrNull()?.Content.OrNull() is not { } item) return;
        item.ShowDragged(Image);
        if (UseDraggedObjScaleMultiplier) Image.Object.SizeDelta *= DragSpriteSizeMultiplier;
        Image.Object.LocalScale = new(_currentlyDraggedSlot!.ContentParent.LocalScale.X * ASlotLayoutCalculator.SlotScale);
    }

    void SetOffset(Vector2 offset)
    {
        _offset = offset;
        UpdatePosition();
    }

    void OnDragContinue(SlotController slot, PointerEvent e) => UpdatePosition(e);

    public void UpdatePosition(PointerEvent e)
    {
        _pointer = e.Position;
        UpdatePosition();
    }

    void UpdatePosition() => Object.Position = Camera.Of(Object).ScreenToWorld(new(_pointer + _offset, Object.Position.Z));

    void OnDragEnd(SlotController slot, PointerEvent e) => Clear();

    void Clear()
    {
        _currentlyDraggedSlot = null;
        Image.Object.Active = Shadow.Active = false;
        StretchComponent.Enabled = false;
        CancelCenteringTween();
    }

    /// <summary>Stops moving the dragged item towards the pointer. The distance between the two then stays the same.</summary>
    public void CancelCenteringTween() => _centering?.Kill();
}
