namespace Game;

/// <summary>Animates the pillow in a slot. An animal presses the pillow down and changes its colour; a box does neither.</summary>
public sealed class AnimalSlotPillowController : AViewBehaviour
{
    /// <summary>
    /// The names of the parameter (<c>IsOccupied</c>) and of two states in the animator of a pillow. Animals sit on such pillows.
    /// </summary>
    public const string IsOccupied = "IsOccupied", Free = "Free", Occupied = "Occupied";

    const float SinkDelay = 0.2f;

    Routine? _pending;

    public required Animator Animator { get; init; }

    /// <summary>The images of the pillow that take the colour of the animal.</summary>
    public required IReadOnlyList<Image> PillowImages { get; init; }
    public required UnitMaterial DefaultPillowColor { get; init; }

    /// <summary>The slot of the board to which this component belongs; null outside a board.</summary>
    [AliveOrNull] SlotController? ParentSlot => GetComponentInParents<SlotController>();
    AAnimalSkinDefinition? Animal => (ParentSlot?.Content.OrNull() as SlotUnitController)?.LinkedSkin as AAnimalSkinDefinition;

    protected override void OnShow()
    {
        if (ParentSlot is not { } slot) return;
        Subscribe(slot.SignalOnSlotContentChanged, OnParentSlotContentChanged);
        Subscribe(SlotDragEvents.OnActualDragStart, OnAnySlotDragStart);
        Subscribe(SlotDragEvents.OnActualDragEnd, OnAnySlotDragEnd);
        UpdateOccupiedState(animate: false);
        UpdatePillowColor();
    }

    /// <summary>First shows the pillow as if no animal sat on it, so that a new animal visibly sinks into it.</summary>
    void OnParentSlotContentChanged()
    {
        SetOccupiedState(false, animate: false);
        UpdatePillowColor();
        _pending?.Stop();
        this.InvokeNextFrame(Sink);
    }

    void OnAnySlotDragStart(SlotController slot, PointerEvent e)
    {
        if (slot != ParentSlot) return;
        _pending?.Stop();
        SetOccupiedState(false, animate: true);
    }

    void OnAnySlotDragEnd(SlotController slot, PointerEvent e)
    {
        if (slot == ParentSlot) _pending = this.InvokeAfterTime(Sink, SinkDelay);
    }

    void Sink() => UpdateOccupiedState(animate: true);

    public void UpdateOccupiedState(bool animate) => SetOccupiedState(Animal != null, animate);

    /// <param name="animate">Whether the pillow moves to its new state; false shows the new state immediately.</param>
    public void SetOccupiedState(bool isOccupied, bool animate)
    {
        Animator.Set(IsOccupied, isOccupied);
        if (!animate) Animator.Play(isOccupied ? Occupied : Free);
    }

    public UnitMaterial GetPillowColor() => Animal?.PillowColor ?? DefaultPillowColor;

    public void UpdatePillowColor()
    {
        var color = GetPillowColor();
        foreach (var image in PillowImages) color.ApplyTo(image);
    }
}
