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
        Hear(GameMode.OnGameModeChanged, UpdateState);
        Hear(Board.OrNone()?.SignalOnQuestboardChanged, UpdateState);
        UpdateState();
    }

    void UpdateState() => Object.Active = Board.OrNone() is { IsReady: true };

    public bool IsReadyToUnlock() => Board.OrNone() is { IsQuestsUnlocked: true };
}
