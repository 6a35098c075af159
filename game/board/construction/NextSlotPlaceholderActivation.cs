namespace Game;

/// <summary>Defines how the construction site of the next slot appears and disappears.</summary>
public abstract class ANextSlotPlaceholderActivationStrategy
{
    /// <param name="visual">The construction site of the next slot.</param>
    /// <param name="registered">Whether to show the construction site of the next slot. Otherwise it is hidden.</param>
    /// <param name="animatePosition">Whether the slots glide instead of jump when they make room for the construction site of the next
    /// slot.</param>
    public abstract void SetActive(NextSlotPlaceholderVisual visual, bool registered, bool animatePosition);
}

/// <summary>Shows the construction site of the next slot in a cell of its own, for which the slots make room.</summary>
public sealed class NextSlotPlaceholderActivationAsSpecialSlot : ANextSlotPlaceholderActivationStrategy
{
    public override void SetActive(NextSlotPlaceholderVisual visual, bool registered, bool animatePosition)
    {
        var slots = GameMode.Current!.SlotManager;
        if (registered) slots.RegisterSpecialSlot(visual, animatePosition);
        else slots.UnregisterSpecialSlot(visual);
    }
}

/// <summary>Fades the construction site of the next slot in and out at a fixed position, without moving the slots.</summary>
public sealed class NextSlotPlaceholderActivationSimpleFade : ANextSlotPlaceholderActivationStrategy
{
    public override void SetActive(NextSlotPlaceholderVisual visual, bool registered, bool animatePosition)
    {
        visual.Object.SetParent(GameMode.Current!.SlotManager.Object);
        visual.FadeVisible(registered);
    }
}
