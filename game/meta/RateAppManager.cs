namespace Game;

/// <summary>Brings the box that asks for a rating to a player who has come far enough.</summary>
public sealed class RateAppManager : AGameModeBehaviour
{
    protected override void Initialize() => Hear(Event.Of<EventNewUnitLevelDiscovered>(), OnNewUnitLevelDiscovered);

    void OnNewUnitLevelDiscovered(EventNewUnitLevelDiscovered e)
    {
        var economy = GameMode.Economy;
        if (!GameMode.IsMainGameMode || e.GameMode != GameMode.Definition || e.UnitLevel < economy.RateAppUnitLevel || economy.RateAppFinished) return;
        if (GameMode.SlotManager.Slots.Any(slot => slot.Content.OrNone() is RateBoxController)) return;
        if (GameMode.SlotManager.GetFirstUnoccupiedSlot() is { } slot) GameMode.SlotContentManager.SpawnItemInSlot(new RateBoxSO(), slot);
    }
}
