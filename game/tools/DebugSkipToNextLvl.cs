namespace Game;

/// <summary>Merges two of the best units on the first two places, whatever lies there.</summary>
public sealed class DebugSkipToNextLvl : DebugButton
{
    /// <summary>It makes no lower one than that.</summary>
    public int MinLvl { get; init; }

    protected override void OnClicked()
    {
        if (GameMode.CurrentIfReady is not { } mode) return;
        UnitorGame.WindowMgr?.CloseWindowImmediately(WindowID.NewUnitDiscovered);
        int level = Math.Max(mode.Economy.CurrentLastUnitLevelDiscovered, MinLvl - 1);
        if (level >= mode.Definition.GetMaxUnitLevel()) return;
        var (first, second) = (mode.SlotManager.GetSlotController(0), mode.SlotManager.GetSlotController(1));
        foreach (var slot in (ReadOnlySpan<SlotController>)[first, second])
        {
            mode.SlotContentManager.RemoveContentFromSlot(slot);
            mode.SlotContentManager.AddUnitToSlot(level, slot);
        }
        mode.SlotInteractionManager.ProcessSlotInteraction(first, second);
    }
}
