namespace Game;

/// <summary>Two groups of controls that take turns: one while something is held, the other while the hand is empty.</summary>
public sealed class SwitchDuringDrag : Component
{
    const float FadeDuration = 0.35f;

    Routine? _switchBack;

    public required IReadOnlyList<CanvasGroup> ShowWhenNotDragging { get; init; }
    public required IReadOnlyList<CanvasGroup> ShowWhenDragging { get; init; }

    /// <summary>How long the bin stays after the drop.</summary>
    public float HideDelay { get; init; } = 0.5f;

    protected override void OnEnabled()
    {
        Hear(SlotDragEvents.OnActualDragStart, OnDragStart);
        Hear(SlotDragEvents.OnActualDragEnd, OnDragEnd);
        SetVisualState(dragging: false);
    }

    void OnDragStart(SlotController slot, PointerEvent e)
    {
        if (slot != SlotDragEvents.CurrentlyDraggedSlot || IsSuppressed(e)) return; // there is nothing to hold
        _switchBack?.Stop();
        SetVisualState(dragging: true);
    }

    static bool IsSuppressed(PointerEvent e) => e is HandPointerEventData { SuppressButtonSwitching: true };

    void OnDragEnd(SlotController slot, PointerEvent e)
    {
        if (IsSuppressed(e)) return;
        _switchBack?.Stop();
        _switchBack = this.InvokeAfterTime(HideImmediately, HideDelay);
    }

    /// <summary>The hand counts as empty from now on.</summary>
    public void HideImmediately()
    {
        _switchBack?.Stop();
        SetVisualState(dragging: false);
    }

    public void SetVisualState(bool dragging)
    {
        foreach (var group in ShowWhenNotDragging) Show(group, !dragging);
        foreach (var group in ShowWhenDragging) Show(group, dragging);
    }

    static void Show(CanvasGroup group, bool visible)
    {
        group.Interactable = group.BlocksPointer = visible;
        Tweens.Kill(group);
        group.TweenAlpha(visible ? 1 : 0, FadeDuration);
    }
}
