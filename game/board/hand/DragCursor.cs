/*
 * Keeps a picture of the dragged item at the pointer during a drag. The start handler stores the
 * distance from the pointer to the item's pivot, and a tween shrinks it to zero. Pointer moves and
 * tween steps both end in Follow, which adds the two fields, so the picture keeps up with the
 * finger while it is still being centered.
 */
using System.Numerics;

namespace Game;

/// <summary>The dragged item under the pointer. It lifts off exactly where it lies and slides under the finger.</summary>
public sealed class DragCursor : Component
{
    const float CenteringSeconds = 0.3f, DragSpriteSizeMultiplier = 1.15f;

    static readonly RemoteFlag UseDraggedObjScaleMultiplier = new("use_dragged_obj_scale_multiplier", false);

    Vector2 _pointer, _offset;
    Tween? _centering;

    public required Image Image { get; init; }

    /// <summary>Seen only while something is dragged.</summary>
    public required SceneObject Shadow { get; init; }

    /// <summary>Lets the picture trail behind.</summary>
    public required SmoothDamper StretchComponent { get; init; }

    protected override void OnEnabled()
    {
        Hear(SlotDragEvents.OnActualDragStart, OnDragStart);
        Hear(SlotDragEvents.OnDragContinue, OnDragContinue);
        Hear(SlotDragEvents.OnActualDragEnd, OnDragEnd);
        Hear(GameMode.OnGameModeChanged, Clear);
        Clear();
    }

    void OnDragStart(SlotController slot, PointerEvent e)
    {
        if (slot.Content.OrNone() is not { } item) return;
        item.ShowDragged(Image);
        if (UseDraggedObjScaleMultiplier) Image.Object.SizeDelta *= DragSpriteSizeMultiplier;
        Image.Object.LocalScale = new(slot.ContentParent.LocalScale.X * ASlotLayoutCalculator.SlotScale);
        Image.Object.Active = Shadow.Active = true;

        _pointer = e.Position;
        // With the pivot at (130, 90) and the pointer at (100, 100), the offset is (30, -10), so
        // the first Follow places the picture at (130, 90), without a jump.
        _offset = item.GetDragPivot().GetScreenPlace() - _pointer;
        Follow();
        StretchComponent.Enabled = true;
        // A tween left over from an earlier drag would write the same offset.
        _centering?.Kill();
        _centering = Tween.To(() => _offset, SetOffset, Vector2.Zero, CenteringSeconds).For(this);
    }

    void SetOffset(Vector2 offset)
    {
        _offset = offset;
        Follow();
    }

    void OnDragContinue(SlotController slot, PointerEvent e)
    {
        _pointer = e.Position;
        Follow();
    }

    void Follow() => Object.Position = Camera.Main.ScreenToWorld(new(_pointer + _offset, Object.Position.Z));

    void OnDragEnd(SlotController slot, PointerEvent e) => Clear();

    void Clear()
    {
        Image.Object.Active = Shadow.Active = false;
        StretchComponent.Enabled = false;
        // Otherwise, the tween would go on moving the hidden object through SetOffset.
        _centering?.Kill();
    }
}
