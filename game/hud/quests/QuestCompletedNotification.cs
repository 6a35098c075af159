namespace Game;

/// <summary>Marks the way to the quests while the player has not seen that one of them is done.</summary>
public sealed class QuestCompletedNotification : AQuestboardFollower
{
    public required MutuallyExclusiveSceneObject NotificationObject { get; init; }

    protected override void UpdateState() =>
        NotificationObject.TrySetActive(ActiveQuests.Any(static quest => quest.IsClaimable && !quest.State.Seen));

    protected override void OnGameModeWillUnlink()
    {
        base.OnGameModeWillUnlink();
        NotificationObject.TrySetActive(false);
    }
}
