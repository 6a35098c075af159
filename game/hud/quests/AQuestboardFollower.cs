namespace Game;

/// <summary>Shows something of the quests that the player has, while it is seen itself. Outside of the main mode there are none.</summary>
public abstract class AQuestboardFollower : AAutoGameModeBehaviour
{
    QuestsManager? Board => GameMode?.QuestsManager;

    protected IReadOnlyList<Quest> ActiveQuests => Board.OrNone()?.ActiveQuests ?? [];

    protected override void OnGameModeLinked()
    {
        Hear(Board.OrNone()?.SignalOnQuestboardChanged, UpdateState);
        UpdateState();
    }

    protected abstract void UpdateState();
}
