namespace Game;

/// <summary>Keeps its object out of sight until one of several features is open, which may stand in it.</summary>
public sealed class HideUntilAnyUnlocked : Component
{
    public required IReadOnlyList<HideUntilUnitDiscovered> Unlockers { get; init; }

    protected override void OnCreated()
    {
        UnitorGame.EventAggregator?.Register<EventNewUnitLevelDiscovered>(OnNewUnitDiscovered);
        GameMode.OnGameModeChanged.AddListener(Refresh);
        Refresh();
    }

    protected override void OnDestroyed()
    {
        UnitorGame.EventAggregator?.Unregister<EventNewUnitLevelDiscovered>(OnNewUnitDiscovered);
        GameMode.OnGameModeChanged.RemoveListener(Refresh);
    }

    void OnNewUnitDiscovered(EventNewUnitLevelDiscovered e) => Refresh();

    void Refresh() => Object.Active = Unlockers.Any(static unlocker => unlocker.IsReadyToUnlock());
}
