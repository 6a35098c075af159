namespace Game;

/// <summary>The hand that shows hints to the player. While it shows a drag, it can carry an image of the dragged item.</summary>
public sealed class HelpHandController : AHandController
{
    static readonly RemoteFlag UseHandDragPreview = new("use_hand_drag_preview", false);

    Sprite? _touchCircleSprite;
    Rect _touchCircleRect;
    SlotController? _currentlyDraggedSlot;

    /// <summary>The size of the dragged item's image, relative to the item in its slot.</summary>
    public float DragSpriteSizeMultiplier { get; init; } = 1.15f;

    /// <summary>While an animated hand shows how to drag an item, lets the item's image follow this hand with a short delay.</summary>
    public required SmoothDamper StretchComponent { get; init; }

    protected override void OnCreated()
    {
        (_touchCircleSprite, _touchCircleRect) = (Parts.TouchCircleImage.Sprite, Parts.TouchCircleImage.Object.Rect);
        base.OnCreated();
        Subscribe(ASlotLayoutCalculator.OnSlotScaleChanged, UpdateDragSpriteSize);
    }

    protected override void SetInitialState()
    {
        base.SetInitialState();
        _currentlyDraggedSlot = null;
        StretchComponent.Enabled = false;
        (Parts.TouchCircleImage.Sprite, Parts.TouchCircleImage.Object.Rect) = (_touchCircleSprite, _touchCircleRect);
    }

    protected override void TouchStartPos(TweenSequence guide, SlotController? dragged)
    {
        if (dragged != null && UseHandDragPreview) guide.Call(() => ShowDragged(dragged));
        base.TouchStartPos(guide, dragged);
    }

    void ShowDragged(SlotController slot)
    {
        if (slot.Content.OrNull() is not { } item) return;
        _currentlyDraggedSlot = slot;
        item.ShowDragged(Parts.TouchCircleImage);
        UpdateDragSpriteSize(ASlotLayoutCalculator.SlotScale);
        StretchComponent.Enabled = true;
    }

    void UpdateDragSpriteSize(float slotScale)
    {
        if (_currentlyDraggedSlot == null || _currentlyDraggedSlot.Content.OrNull() is not { } item) return;
        float scale = slotScale * _currentlyDraggedSlot.ContentParent.LocalScale.X * DragSpriteSizeMultiplier;
        Parts.TouchCircleImage.Object.SizeDelta = item.GetDragSpriteSize() * scale;
    }
}
