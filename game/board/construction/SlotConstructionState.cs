namespace Game;

/// <summary>How it stands with the next place of the board.</summary>
public enum SlotConstructionState
{
    /// <summary>The player's level allows no more yet.</summary>
    HasAllCurrentlyAvailableSlots,
    NewSlotAvailable,
    SlotConstructionInProgress,

    /// <summary>The new place waits to be collected.</summary>
    SlotConstructionCompleted,
    HasAllSlotsUnlocked,
}

public static class SlotConstructionStates
{
    extension(SlotConstructionState)
    {
        /// <param name="mode">The one that is played.</param>
        /// <param name="next">The place that would be built.</param>
        public static SlotConstructionState DetermineCurrentState(GameMode mode, SlotConstructionLevel next)
        {
            var (slots, economy) = (mode.SlotManager, mode.Economy);
            return slots.SlotConstructionTimer.State switch
            {
                TimerState.Running => SlotConstructionState.SlotConstructionInProgress,
                TimerState.Expired => SlotConstructionState.SlotConstructionCompleted,
                _ when slots.Slots.Count >= economy.MaxMergeSlots => SlotConstructionState.HasAllSlotsUnlocked,
                _ when slots.Slots.Count >= economy.AvailableMergeSlots => SlotConstructionState.HasAllCurrentlyAvailableSlots,
                _ => next.IsFree ? SlotConstructionState.SlotConstructionCompleted : SlotConstructionState.NewSlotAvailable,
            };
        }
    }
}
