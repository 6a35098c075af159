namespace Game;

/// <summary>Gives the player the permanent bonus of a town once more, and logs the new value of the bonus.</summary>
public sealed class GiveTownBonus : DebugButton
{
    public required TownDefinition Town { get; init; }

    protected override void OnEnabled() => Subscribe(Event.Of<EventOnPrestigeUpgradeValueChanged>(), static e =>
        GameLog.Write($"bonus {e.UpgradeType}: {(e.UpgradeReachedMaxAmount ? "as high as it gets" : $"now {e.NewValue:0.##}")}"));

    protected override void OnClicked() => GameMode.CurrentIfReady?.Economy.AddToPrestigeUpgradeValue(Town);
}
