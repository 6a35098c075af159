namespace Game;

/// <summary>How the next place comes to the board, and leaves it.</summary>
public abstract class ANextSlotPlaceholderActivationStrategy
{
    /// <param name="visual">The next place.</param>
    /// <param name="registered">There is one to be shown.</param>
    /// <param name="animatePosition">The others make room before the player's eyes.</param>
    public abstract void SetActive(NextSlotPlaceholderVisual visual, bool registered, bool animatePosition);
}

/// <summary>As a cell among the places.</summary>
public sealed class NextSlotPlaceholderActivationAsSpecialSlot : ANextSlotPlaceholderActivationStrategy
{
    public override void SetActive(NextSlotPlaceholderVisual visual, bool registered, bool animatePosition)
    {
        var slots = GameMode.Current!.SlotManager;
        if (registered) slots.RegisterSpecialSlot(visual, animatePosition);
        else slots.UnregisterSpecialSlot(visual);
    }
}

/// <summary>Beside the board, where its template puts it.</summary>
public sealed class NextSlotPlaceholderActivationSimpleFade : ANextSlotPlaceholderActivationStrategy
{
    public override void SetActive(NextSlotPlaceholderVisual visual, bool registered, bool animatePosition)
    {
        visual.Object.SetParent(GameMode.Current!.SlotManager.Object);
        visual.FadeVisible(registered);
    }
}
