namespace Game;

/// <summary>
/// Gives the player a new unit: replaces the contents of the first two slots with two equal units, and merges them. The new unit is one
/// level above the best discovered one, or has the level <see cref="MinLvl"/> if that is higher.
/// </summary>
public sealed class DebugSkipToNextLvl : DebugButton
{
    /// <summary>The lowest level that the new unit can have.</summary>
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
