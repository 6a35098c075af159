namespace Game;

/// <summary>Keeps its object out of sight until one of several features is open, which may stand in it.</summary>
public sealed class HideUntilAnyUnlocked : Component
{
    public required IReadOnlyList<HideUntilUnitDiscovered> Unlockers { get; init; }

    /// <summary>Has to hold as well.</summary>
    public ICondition? RequiredCondition { get; init; }

    /// <summary>Hides its object without switching it off.</summary>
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
