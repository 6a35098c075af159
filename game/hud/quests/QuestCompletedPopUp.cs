namespace Game;

/// <summary>Tells that a quest is done. A click on it leads there.</summary>
public sealed class QuestCompletedPopUp : Component
{
    Quest? _lastCompletedQuest;

    /// <summary>Its trigger "QuestCompleted" plays the pop-up, from its beginning if need be.</summary>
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
