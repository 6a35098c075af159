namespace Game;

/// <summary>Gives the lasting bonus of a town once more, and notes where it stands then.</summary>
public sealed class GiveTownBonus : DebugButton
{
    public required TownDefinition Town { get; init; }

    protected override void OnEnabled() => Subscribe(Event.Of<EventOnPrestigeUpgradeValueChanged>(), static e =>
        GameLog.Write($"bonus {e.UpgradeType}: {(e.UpgradeReachedMaxAmount ? "as high as it gets" : $"now {e.NewValue:0.##}")}"));

    protected override void OnClicked() => GameMode.CurrentIfReady?.Economy.AddToPrestigeUpgradeValue(Town);
}
