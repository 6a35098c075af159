namespace Game;

/// <summary>On a full board there is none.</summary>
public sealed class SpawnUnitBox : ATutorialAction
{
    public int UnitLevel { get; init; } = 1;
    public BoxQuality BoxQuality { get; init; }

    /// <summary>The box stays closed until the player opens it.</summary>
    public bool DisableAutoOpen { get; init; } = true;

    public override void Execute()
    {
        var slot = GameMode.CurrentIfReady?.UnitBoxManager.SpawnBox(UnitLevel, BoxQuality);
        if (DisableAutoOpen && slot?.Content.OrNull() is UnitBoxController box) box.StopRoutines();
    }
}

/// <summary>For a unit that nobody has merged, and that the game would not hear of.</summary>
public sealed class TriggerEventNewUnitDiscovered : ATutorialAction
{
    public int Level { get; init; } = 1;

    public override void Execute()
    {
        if (GameMode.CurrentIfReady is { } mode) UnitorGame.EventAggregator?.Trigger(new EventNewUnitLevelDiscovered(Level, mode.Definition));
    }
}

/// <summary>Notes that a player has come so far.</summary>
public sealed class SendAnalyticsEvent : ATutorialAction
{
    public required string EventName { get; init; }

    public override void Execute()
    {
        if (!string.IsNullOrWhiteSpace(EventName)) AGame.Service<IAnalytics>()?.LogEvent(EventName);
    }
}
