namespace Game;

/// <summary>
/// Shows one group of controls while an item on the board is dragged, and another group at other times. Drags with
/// <see cref="HandPointerEventData.SuppressButtonSwitching"/> are ignored.
/// </summary>
public sealed class SwitchDuringDrag : Component
{
    /// <summary>
    /// The duration of the whole switch, in seconds. The new controls appear only after <see cref="FadeOutDuration"/>, when the old ones are
    /// invisible, because both are in the same position.
    /// </summary>
    const float FadeDuration = 0.35f;
    const float FadeOutDuration = 0.1f;

    Routine? _switchBack;

    public required IReadOnlyList<CanvasGroup> ShowWhenNotDragging { get; init; }
    public required IReadOnlyList<CanvasGroup> ShowWhenDragging { get; init; }

    /// <summary>
    /// The controls that stay visible during a drag, but do not react to the pointer then, so that items can be dropped on what lies below.
    /// </summary>
    public IReadOnlyList<CanvasGroup> DisableWhenDragging { get; init; } = [];

    /// <summary>
    /// The seconds for which the controls in <see cref="ShowWhenDragging"/> stay visible after a drag has ended. Those in
    /// <see cref="ShowWhenNotDragging"/> can already be used during this time.
    /// </summary>
    public float HideDelay { get; init; } = 0.5f;

    protected override void OnEnabled()
    {
        Subscribe(SlotDragEvents.OnActualDragStart, OnDragStart);
        Subscribe(SlotDragEvents.OnActualDragEnd, OnDragEnd);
        Switch(dragging: false);
    }

    void OnDragStart(SlotController slot, PointerEvent e)
    {
        if (slot != SlotDragEvents.CurrentlyDraggedSlot || IsSuppressed(e)) return; // CurrentlyDraggedSlot is null if the pressed slot has no draggable item
        _switchBack?.Stop();
        Switch(dragging: true);
    }

    static bool IsSuppressed(PointerEvent e) => e is HandPointerEventData { SuppressButtonSwitching: true };

    void OnDragEnd(SlotController slot, PointerEvent e)
    {
        if (IsSuppressed(e)) return;
        SetInteractableState(dragging: false); // without the HideDelay, so that the player can buy the next unit at once
        _switchBack?.Stop();
        _switchBack = this.InvokeAfterTime(HideImmediately, HideDelay);
    }

    /// <summary>
    /// Hides the controls in <see cref="ShowWhenDragging"/> and shows those in <see cref="ShowWhenNotDragging"/>, without waiting for the
    /// <see cref="HideDelay"/>.
    /// </summary>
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

    /// <summary>
    /// Enables the controls in <see cref="ShowWhenDragging"/> during a drag, otherwise those in <see cref="ShowWhenNotDragging"/> and
    /// <see cref="DisableWhenDragging"/>. Disables the others.
    /// </summary>
    public void SetInteractableState(bool dragging)
    {
        Apply(dragging, SetInteractable);
        foreach (var group in DisableWhenDragging) SetInteractable(group, !dragging);

        static void SetInteractable(CanvasGroup group, bool isOn) => group.Interactable = group.BlocksPointer = isOn;
    }

    /// <summary>
    /// Shows the controls in <see cref="ShowWhenDragging"/> during a drag, otherwise those in <see cref="ShowWhenNotDragging"/>. Hides the
    /// others.
    /// </summary>
    public void SetVisualState(bool dragging) => Apply(dragging, static (group, isOn) =>
    {
        Tweens.Kill(group);
        if (isOn) group.TweenAlpha(1, FadeDuration - FadeOutDuration).After(FadeOutDuration);
        else group.TweenAlpha(0, FadeOutDuration);
    });

    void Apply(bool dragging, Action<CanvasGroup, bool> change)
    {
        foreach (var group in ShowWhenNotDragging) change(group, !dragging);
        foreach (var group in ShowWhenDragging) change(group, dragging);
    }
}
