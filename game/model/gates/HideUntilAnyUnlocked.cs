using Game.Model.Modes;

namespace Game.Model.Gates;

/// <summary>Keeps its object out of sight until one of several features is open.</summary>
public sealed class HideUntilAnyUnlocked : Component
{
    public required IReadOnlyList<HideUntilUnitDiscovered> Unlockers { private get; init; }

    protected override void OnCreated()
    {
        GameMode.OnGameModeChanged.AddListener(Refresh);
        foreach (var unlocker in Unlockers) unlocker.SignalFirstUnlock.AddListener(Refresh);
        Refresh();
    }

    protected override void OnDestroyed()
    {
        GameMode.OnGameModeChanged.RemoveListener(Refresh);
        foreach (var unlocker in Unlockers) unlocker.SignalFirstUnlock.RemoveListener(Refresh);
    }

    void Refresh() => Object.Active = Unlockers.Any(static unlocker => unlocker.IsReadyToUnlock());
}
