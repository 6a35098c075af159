namespace Game;

/// <summary>
/// Hides the quests button in game modes without quests, and until the quests are unlocked and loaded. Also receives signals while its
/// object is inactive, because it has to activate the object again.
/// </summary>
public sealed class QuestsButtonActivator : Component, IUnlockProvider
{
    static QuestsManager? Manager => GameMode.Current?.QuestsManager;

    protected override void OnCreated()
    {
        Subscribe(GameMode.OnGameModeChanged, UpdateState);
        Subscribe(Manager.OrNull()?.SignalOnQuestboardChanged, UpdateState);
        UpdateState();
    }

    void UpdateState() => Object.Active = Manager.OrNull() is { IsReady: true };

    public bool IsReadyToUnlock() => Manager.OrNull() is { IsQuestsUnlocked: true };
}
