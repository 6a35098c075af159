namespace Game;

/// <summary>Met if the player has not discovered all units of the current game mode yet.</summary>
public sealed class HasNextUnit : ICondition
{
    public bool Evaluate() => GameMode.Current is { } mode
        && mode.Economy.CurrentLastUnitLevelDiscovered < mode.Definition.GetMaxUnitLevel();
}
