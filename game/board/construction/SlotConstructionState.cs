namespace Game;

/// <summary>The state of the next slot that the player can build.</summary>
public enum SlotConstructionState
{
    /// <summary>The player has all slots that the current player level allows.</summary>
    HasAllCurrentlyAvailableSlots,
    NewSlotAvailable,
    SlotConstructionInProgress,

    /// <summary>The new slot is finished, and the player can collect it.</summary>
    SlotConstructionCompleted,
    HasAllSlotsUnlocked,
}

public static class SlotConstructionStates
{
    extension(SlotConstructionState)
    {
        /// <param name="next">The price and construction time of the next slot.</param>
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
