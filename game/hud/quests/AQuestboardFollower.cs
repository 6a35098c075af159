namespace Game;

/// <summary>Shows something of the quests that the player has, while it is seen itself. Outside of the main mode there are none.</summary>
public abstract class AQuestboardFollower : AAutoGameModeBehaviour
{
    QuestsManager? Board => GameMode?.QuestsManager;

    protected IReadOnlyList<Quest> ActiveQuests => Board.OrNull()?.ActiveQuests ?? [];

    protected override void OnGameModeLinked()
    {
        Subscribe(Board.OrNull()?.SignalOnQuestboardChanged, UpdateState);
        UpdateState();
    }

    protected abstract void UpdateState();
}
