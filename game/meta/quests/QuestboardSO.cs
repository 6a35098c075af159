/*
 * Holds the saved quest states and marks the save dirty when one is added, removed or changed, by
 * listening to each state's save request.
 */
using Newtonsoft.Json;

namespace Game;

/// <summary>The saved quests of the player.</summary>
public sealed class QuestboardSO : AJsonSaveObjectDirty
{
    [JsonProperty] List<QuestStateSO> _quests = [];

    public IReadOnlyList<QuestStateSO> Quests => _quests;

    public void AddQuest(QuestStateSO quest)
    {
        _quests.Add(quest);
        LinkQuest(quest);
        OnQuestDirty();
    }

    public void RemoveQuest(QuestStateSO quest)
    {
        if (!_quests.Remove(quest)) return;
        // Otherwise later changes to the removed quest would still mark this save dirty.
        quest.SignalRequestSave.RemoveListener(OnQuestDirty);
        OnQuestDirty();
    }

    void LinkQuest(QuestStateSO quest) => quest.SignalRequestSave.AddListener(OnQuestDirty);

    void OnQuestDirty() => SetDirty(DirtyFlag.OnEndOfFrame);

    public override void OnLoaded()
    {
        // Quest uses QuestType without a null check, so such entries must go before quests are
        // built.
        _quests.RemoveAll(static quest => quest?.QuestType == null);
        foreach (var quest in _quests) LinkQuest(quest);
    }

    public override void WriteDefaults() => _quests = [];
}
