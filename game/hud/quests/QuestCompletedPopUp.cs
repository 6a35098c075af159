namespace Game;

/// <summary>Tells the player that a quest is completed. A click on the pop-up opens the quests window.</summary>
public sealed class QuestCompletedPopUp : Component
{
    Quest? _lastCompletedQuest;

    /// <summary>
    /// Plays the pop-up when its trigger "QuestCompleted" is set. The trigger must restart an animation that is still running.
    /// </summary>
    public required Animator Animator { get; init; }
    public required Button Button { get; init; }

    protected override void OnCreated()
    {
        Subscribe(Event.Of<EventQuestCompleted>(), OnQuestCompleted);
        Button.Clicked += OnButtonClicked;
    }

    void OnQuestCompleted(EventQuestCompleted e)
    {
        if (e.Quest.Definition.SuppressQuestCompletedPopUp) return;
        _lastCompletedQuest = e.Quest;
        Animator.Trigger("QuestCompleted");
    }

    void OnButtonClicked()
    {
        if (GameMode.CurrentIfReady?.QuestsManager.OrNull() is { IsReady: true }) UnitorGame.WindowExt!.OpenOnTop(WindowID.Quests, _lastCompletedQuest);
    }
}
