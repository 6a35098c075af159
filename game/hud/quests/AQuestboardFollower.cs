namespace Game;

/// <summary>A view that follows changes of the player's quests while it is visible. Only the main game mode has quests.</summary>
public abstract class AQuestboardFollower : AAutoGameModeBehaviour
{
    QuestsManager? Manager => GameMode?.QuestsManager;

    protected IReadOnlyList<Quest> ActiveQuests => Manager.OrNull()?.ActiveQuests ?? [];

    protected override void OnGameModeLinked()
    {
        Subscribe(Manager.OrNull()?.SignalOnQuestboardChanged, UpdateState);
        UpdateState();
    }

    protected abstract void UpdateState();
}
