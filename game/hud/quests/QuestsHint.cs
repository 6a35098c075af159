namespace Game;

/// <summary>The badges on the quests button. They count the quests that are completed or that the player has not seen yet.</summary>
public sealed class QuestsHint : AAlertHint
{
    /// <summary>The manager of the quests. It stays the same object when the game mode changes.</summary>
    static QuestsManager? Manager => GameMode.Current?.QuestsManager;

    public override int GetNumAlerts() => Manager.OrNull()?.ActiveQuests.Count(static quest => quest.IsClaimable || quest.State.IsNew) ?? 0;

    protected override void OnShow() => Subscribe(Manager.OrNull()?.SignalOnQuestboardChanged, RefreshSignal.Dispatch);
}
