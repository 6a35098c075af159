namespace Game;

/// <summary>The pillow of a place. An animal presses it in and gives it its colour; a box only stands before it.</summary>
public sealed class AnimalSlotPillowController : AViewBehaviour
{
    /// <summary>Parameter and states of the animator.</summary>
    public const string IsOccupied = "IsOccupied", Free = "Free", Occupied = "Occupied";

    const float SecondsUntilItSinks = 0.2f;

    Routine? _pending;

    public required Animator Animator { get; init; }

    /// <summary>What takes the colour.</summary>
    public required IReadOnlyList<Image> PillowImages { get; init; }
    public required UnitMaterial DefaultPillowColor { get; init; }

    /// <summary>None outside a board.</summary>
    [AliveOrNullAttribute] SlotController? ParentSlot => GetComponentInParents<SlotController>();
    AAnimalSkinDefinition? Guest => (ParentSlot?.Content.OrNull() as SlotUnitController)?.LinkedSkin as AAnimalSkinDefinition;

    protected override void OnShow()
    {
        if (ParentSlot is not { } slot) return;
        Subscribe(slot.SignalOnSlotContentChanged, OnParentSlotContentChanged);
        Subscribe(SlotDragEvents.OnActualDragStart, OnAnySlotDragStart);
        Subscribe(SlotDragEvents.OnActualDragEnd, OnAnySlotDragEnd);
        UpdateOccupiedState(animate: false);
        UpdatePillowColor();
    }

    /// <summary>Whoever comes sits down on a pillow that is puffed up.</summary>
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
        if (slot == ParentSlot) _pending = this.InvokeAfterTime(Sink, SecondsUntilItSinks);
    }

    void Sink() => UpdateOccupiedState(animate: true);

    public void UpdateOccupiedState(bool animate) => SetOccupiedState(Guest != null, animate);

    /// <param name="animate">Else it is at once as it will stay.</param>
    public void SetOccupiedState(bool isOccupied, bool animate)
    {
        Animator.Set(IsOccupied, isOccupied);
        if (!animate) Animator.Play(isOccupied ? Occupied : Free);
    }

    public UnitMaterial GetPillowColor() => Guest?.PillowColor ?? DefaultPillowColor;

    public void UpdatePillowColor()
    {
        var color = GetPillowColor();
        foreach (var image in PillowImages) color.ApplyTo(image);
    }
}
