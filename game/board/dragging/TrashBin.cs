namespace Game;

/// <summary>The bin in which the player sells units and throws away boxes. It opens while an item is dragged over it.</summary>
public sealed class TrashBin : CoinEmitter
{
    bool _isHovered;

    public required Image MainGraphic { get; init; }

    /// <summary>The image that receives the pointer. It must be on the same object as this component.</summary>
    public required Image ButtonGraphic { get; init; }
    public required CanvasGroup HoverHighlight { get; init; }
    public required Sprite ClosedSprite { get; init; }
    public required Sprite OpenedSprite { get; init; }
    public required Animator Animator { get; init; }

    protected override void OnShow()
    {
        Subscribe(SlotDragEvents.OnActualDragStart, OnDragStart);
        Subscribe(SlotDragEvents.OnPreDragEnd, OnDragEnd);
        Subscribe(SlotDragEvents.OnDragContinue, OnAnySlotDragContinue);
        SetHoverHighlightActive(false);
    }

    void OnDragStart(SlotController slot, PointerEvent e) => Animator.Trigger("Show");

    /// <summary>Plays the "Show" animation of the bin again if an item is dropped into the bin.</summary>
    void OnDragEnd(SlotController slot, PointerEvent e)
    {
        if (_isHovered) Animator.Trigger("Show");
        SetHoverHighlightActive(false);
    }

    void OnAnySlotDragContinue(SlotController slot, PointerEvent e)
    {
        bool isHovered = e.Hovered.Contains(ButtonGraphic.Object);
        if (isHovered == _isHovered) return;
        SetHoverHighlightActive(isHovered);
        if (isHovered) Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.HighlightSlot);
    }

    public void SetHoverHighlightActive(bool active)
    {
        _isHovered = active;
        MainGraphic.Sprite = active ? OpenedSprite : ClosedSprite;
        HoverHighlight.Alpha = active ? 1 : 0;
    }
}
