namespace Game;

/// <summary>Puts a box on the board when the player has reached a certain unit level. The box asks the player to rate the game.</summary>
public sealed class RateAppManager : AGameModeBehaviour
{
    protected override void Initialize() => Subscribe(Event.Of<EventNewUnitLevelDiscovered>(), OnNewUnitLevelDiscovered);

    void OnNewUnitLevelDiscovered(EventNewUnitLevelDiscovered e)
    {
        var economy = GameMode.Economy;
        if (!GameMode.IsMainGameMode || e.GameMode != GameMode.Definition || e.UnitLevel < economy.RateAppUnitLevel || economy.RateAppFinished) return;
        if (GameMode.SlotManager.Slots.Any(slot => slot.Content.OrNull() is RateBoxController)) return;
        SpawnRateBox();
    }

    /// <returns>False if there is no free slot on the board.</returns>
    public bool SpawnRateBox()
    {
        if (GameMode.SlotManager.GetFirstUnoccupiedSlot() is not { } slot) return false;
        GameMode.SlotContentManager.SpawnItemInSlot(new RateBoxSO(), slot);
        return true;
    }
}
