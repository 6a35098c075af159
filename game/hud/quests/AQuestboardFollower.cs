namespace Game;

/// <summary>Shows something of the quests that the player has, while it is seen itself. Outside of the main mode there are none.</summary>
public abstract class AQuestboardFollower : AAutoGameModeBehaviour
{
    QuestsManager? Board => GameMode?.QuestsManager;

    protected IReadOnlyList<Quest> ActiveQuests => Board.OrNone()?.ActiveQuests ?? [];

    protected override void OnGameModeLinked()
    {
        Board.OrNone()?.SignalOnQuestboardChanged.AddListener(UpdateState);
        UpdateState();
    }

    protected override void OnGameModeWillUnlink() => Board.OrNone()?.SignalOnQuestboardChanged.RemoveListener(UpdateState);

    protected abstract void UpdateState();
}
