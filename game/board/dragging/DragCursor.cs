using System.Numerics;

namespace Game;

/// <summary>The dragged item under the pointer. It lifts off exactly where it lies and slides under the finger.</summary>
public sealed class DragCursor : Component
{
    const float CenteringSeconds = 0.3f;

    public static readonly RemoteFlag UseDraggedObjScaleMultiplier = new("use_dragged_obj_scale_multiplier", false);

    Vector2 _pointer, _offset;
    Tween? _centering;
    SlotController? _currentlyDraggedSlot;

    public required Image Image { get; init; }

    /// <summary>Seen only while something is dragged.</summary>
    public required SceneObject Shadow { get; init; }

    /// <summary>Lets the picture trail behind.</summary>
    public required SmoothDamper StretchComponent { get; init; }

    /// <summary>How much larger it is than on its place, if that is wanted at all.</summary>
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

    /// <summary>As large as on its place, also when the board grows meanwhile.</summary>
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

    /// <summary>The item stays beside the pointer, as it was taken.</summary>
    public void CancelCenteringTween() => _centering?.Kill();
}
