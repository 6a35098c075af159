namespace Game;

/// <summary>Puts a box with a unit on the board, unless the board is full.</summary>
public sealed class SpawnUnitBox : ATutorialAction
{
    public int UnitLevel { get; init; } = 1;
    public BoxQuality BoxQuality { get; init; }

    /// <summary>
    /// Whether the box with the unit stays closed until the player opens it. Otherwise, it opens by itself after some seconds.
    /// </summary>
    public bool DisableAutoOpen { get; init; } = true;

    public override void Execute()
    {
        var slot = GameMode.CurrentIfReady?.UnitBoxManager.SpawnBox(UnitLevel, BoxQuality);
        if (DisableAutoOpen && slot?.Content.OrNull() is UnitBoxController box) box.StopRoutines();
    }
}

/// <summary>
/// Reports the discovery of a unit. The game does not do this itself for level 1, which counts as discovered from the start.
/// </summary>
public sealed class TriggerEventNewUnitDiscovered : ATutorialAction
{
    public int Level { get; init; } = 1;

    public override void Execute()
    {
        if (GameMode.CurrentIfReady is { } mode) UnitorGame.EventAggregator?.Trigger(new EventNewUnitLevelDiscovered(Level, mode.Definition));
    }
}

public sealed class SendAnalyticsEvent : ATutorialAction
{
    public required string EventName { get; init; }

    public override void Execute()
    {
        if (!string.IsNullOrWhiteSpace(EventName)) AGame.Service<IAnalytics>()?.LogEvent(EventName);
    }
}
