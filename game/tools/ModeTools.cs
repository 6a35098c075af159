namespace Game;

/// <summary>Changes to another game mode, and back with the next click. The change waits until all windows are closed.</summary>
public sealed class ChangeGameModeButton : DebugButton
{
    /// <summary>
    /// The mode to which the next click leads. If it is null, clicks switch between the main mode and the current event, or the next event
    /// if none is open.
    /// </summary>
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

/// <summary>Replaces the active quests with new ones.</summary>
public sealed class DebugResetQuests : DebugButton
{
    protected override void OnClicked() => GameMode.Current!.QuestsManager.OrNull()?.ResetQuestStatesAfterPrestigeRestart();
}
