namespace Game;

/// <summary>Keeps its object out of sight until one of several features is open, which may stand in it.</summary>
public sealed class HideUntilAnyUnlocked : Component
{
    public required IReadOnlyList<HideUntilUnitDiscovered> Unlockers { get; init; }

    protected override void OnCreated()
    {
        Hear(Event.Of<EventNewUnitLevelDiscovered>(), OnNewUnitDiscovered);
        Hear(GameMode.OnGameModeChanged, Refresh);
        Refresh();
    }

    void OnNewUnitDiscovered(EventNewUnitLevelDiscovered e) => Refresh();

    void Refresh() => Object.Active = Unlockers.Any(static unlocker => unlocker.IsReadyToUnlock());
}
