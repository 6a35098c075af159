namespace Game;

/// <summary>Shows a hint at the quests button while there is a completed quest that the player has not seen yet.</summary>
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
