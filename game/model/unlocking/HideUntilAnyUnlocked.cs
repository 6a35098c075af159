namespace Game;

/// <summary>Hides its object until at least one of several features is unlocked. Their buttons can be children of the object.</summary>
public sealed class HideUntilAnyUnlocked : Component
{
    public required IReadOnlyList<HideUntilUnitDiscovered> Unlockers { get; init; }

    /// <summary>A condition that must also be true before the object becomes visible; null if there is none.</summary>
    public ICondition? RequiredCondition { get; init; }

    /// <summary>Hides the object without deactivating it. If this is null, the object is deactivated instead.</summary>
    public CanvasGroup? CanvasGroup { get; init; }

    protected override void OnCreated()
    {
        Subscribe(Event.Of<EventNewUnitLevelDiscovered>(), OnNewUnitDiscovered);
        Subscribe(GameMode.OnGameModeChanged, Refresh);
        Refresh();
    }

    void OnNewUnitDiscovered(EventNewUnitLevelDiscovered e) => Refresh();

    void Refresh() => Object.SetVisible(
        RequiredCondition?.Evaluate() != false && Unlockers.Any(static unlocker => unlocker.IsReadyToUnlock()), CanvasGroup);
}
