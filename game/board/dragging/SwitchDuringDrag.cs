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
        Subscribe(SlotDragEvents.OnActualDragStart, OnDragStart);
        Subscribe(SlotDragEvents.OnActualDragEnd, OnDragEnd);
        Switch(dragging: false);
    }

    void OnDragStart(SlotController slot, PointerEvent e)
    {
        if (slot != SlotDragEvents.CurrentlyDraggedSlot || IsSuppressed(e)) return; // there is nothing to hold
        _switchBack?.Stop();
        Switch(dragging: true);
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
        Switch(dragging: false);
    }

    void Switch(bool dragging)
    {
        SetInteractableState(dragging);
        SetVisualState(dragging);
    }

    /// <summary>Which of the two can be used.</summary>
    public void SetInteractableState(bool dragging) =>
        Apply(dragging, static (group, isOn) => group.Interactable = group.BlocksPointer = isOn);

    /// <summary>Which of the two is seen.</summary>
    public void SetVisualState(bool dragging) => Apply(dragging, static (group, isOn) =>
    {
        Tweens.Kill(group);
        group.TweenAlpha(isOn ? 1 : 0, FadeDuration);
    });

    void Apply(bool dragging, Action<CanvasGroup, bool> change)
    {
        foreach (var group in ShowWhenNotDragging) change(group, !dragging);
        foreach (var group in ShowWhenDragging) change(group, dragging);
    }
}
