namespace Game;

/// <summary>
/// Shows the way to the quests only where there are any. It listens as long as it exists: one that has switched its own object off has
/// to come back.
/// </summary>
public sealed class QuestsButtonActivator : Component, IUnlockProvider
{
    static QuestsManager? Board => GameMode.Current?.QuestsManager;

    protected override void OnCreated()
    {
        Subscribe(GameMode.OnGameModeChanged, UpdateState);
        Subscribe(Board.OrNull()?.SignalOnQuestboardChanged, UpdateState);
        UpdateState();
    }

    void UpdateState() => Object.Active = Board.OrNull() is { IsReady: true };

    public bool IsReadyToUnlock() => Board.OrNull() is { IsQuestsUnlocked: true };
}
