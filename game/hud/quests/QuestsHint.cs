namespace Game;

/// <summary>Counts the quests that are done, and those that the player has not looked at yet.</summary>
public sealed class QuestsHint : AAlertHint
{
    /// <summary>The board, which all modes share.</summary>
    static QuestsManager? Board => GameMode.Current?.QuestsManager;

    public override int GetNumAlerts() => Board.OrNull()?.ActiveQuests.Count(static quest => quest.IsClaimable || quest.State.IsNew) ?? 0;

    protected override void OnShow() => Subscribe(Board.OrNull()?.SignalOnQuestboardChanged, RefreshSignal.Dispatch);
}
