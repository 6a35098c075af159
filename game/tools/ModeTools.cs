namespace Game;

/// <summary>To another mode and back. The change waits until all windows are closed.</summary>
public sealed class ChangeGameModeButton : DebugButton
{
    /// <summary>Where the next click leads. None for the event that is open, or else the next one, and from there to the main mode.</summary>
    public GameModeDefinition? GameModeDefinition { get; set; }

    protected override void OnClicked()
    {
        if (GameModeDefinition is { } other)
        {
            GameModeDefinition = GameMode.Current!.Definition;
            MainScreenController.ChangeMode(other);
            return;
        }
        var events = EventManager.Instance!;
        if (GameMode.Current!.IsMainGameMode)
        {
            var visited = events.CurrentEvent ?? events.NextEvent ?? events.EventDefinitions[0];
            EventManager.RefreshEventSkin(visited);
            MainScreenController.ChangeMode(visited.GameModeDefinition);
        }
        else MainScreenController.ChangeMode(events.MainGameMode);
    }
}

/// <summary>Other quests, as after a new beginning.</summary>
public sealed class DebugResetQuests : DebugButton
{
    protected override void OnClicked() => GameMode.Current!.QuestsManager.OrNull()?.ResetQuestStatesAfterPrestigeRestart();
}
