namespace Game;

/// <summary>Lists the player's quests, followed by an empty slot for each further quest that the player could have.</summary>
public sealed class QuestsTab : ATasksTab
{
    readonly List<QuestEntryDisplay> _entries = [];
    readonly List<SceneObject> _emptySlots = [];

    public required Template EmptySlotTemplate { get; init; }

    /// <summary>
    /// Switched on while no new quest can come, because the player has the maximum number and none of them can be claimed.
    /// </summary>
    public ToggleState? FullState { get; init; }

    protected override SpawnPool EntrySpawnPool => Pools.QuestEntryPool;

    static QuestsManager? Manager => GameMode.Current?.QuestsManager;

    public QuestEntryDisplay? GetEntryByQuest(Quest quest) => _entries.Find(entry => entry.LinkedQuest == quest);

    protected override void OnActivated() => Subscribe(Manager.OrNull()?.SignalOnQuestboardChanged, OnQuestboardChanged);

    protected override void OnDeactivated() => Unsubscribe(Manager.OrNull()?.SignalOnQuestboardChanged, OnQuestboardChanged);

    void OnQuestboardChanged() => UpdateEntries(withAnimations: true);

    public override void UpdateEntries(bool withAnimations)
    {
        if (Manager.OrNull() is not { IsReady: true } manager) return;
        for (int i = _entries.Count - 1; i >= 0; i--)
            if (!manager.ActiveQuests.Contains(_entries[i].LinkedQuest)) RemoveEntry(_entries[i], withAnimations);
        foreach (var quest in manager.ActiveQuests)
            if (GetEntryByQuest(quest) == null) CreateEntry(quest, withAnimations);
        BalanceEmptySlots();
        if (FullState != null)
            FullState.State = manager.ActiveQuests.Count >= manager.MaxActiveQuestCount && !manager.ActiveQuests.Any(static quest => quest.IsClaimable);
    }

    public void RemoveEntry(QuestEntryDisplay entry, bool withAnimation)
    {
        _entries.Remove(entry);
        if (withAnimation) entry.PopOutAnimation().OnComplete(Despawn);
        else Despawn();

        void Despawn()
        {
            EntrySpawnPool.Despawn(entry.Object);
            BalanceEmptySlots();
        }
    }

    public QuestEntryDisplay CreateEntry(Quest quest, bool withAnimation)
    {
        var entry = EntrySpawnPool.Spawn(EntryTemplate, EntriesParent).Get<QuestEntryDisplay>()!;
        if (_emptySlots.Count > 0) entry.Object.Index = _emptySlots[0].Index;
        entry.DisplayQuest(quest);
        _entries.Add(entry);
        if (withAnimation) entry.PopInAnimation();
        return entry;
    }

    /// <summary>
    /// Adds or removes empty slots in the list of quests. There is one for each further quest that the player could have.
    /// </summary>
    public void BalanceEmptySlots()
    {
        int slotCount = Manager.OrNull()?.MaxActiveQuestCount ?? 0;
        while (EntriesParent.ChildCount < slotCount) _emptySlots.Add(EntrySpawnPool.Spawn(EmptySlotTemplate, EntriesParent));
        while (EntriesParent.ChildCount > slotCount && _emptySlots.Count > 0)
        {
            EntrySpawnPool.Despawn(_emptySlots[^1]);
            _emptySlots.RemoveAt(_emptySlots.Count - 1);
        }
    }

    /// <summary>Removes all entries and empty slots at once, even entries whose removal is still animated.</summary>
    protected override void DespawnAllEntries()
    {
        while (EntriesParent.ChildCount > 0) EntrySpawnPool.Despawn(EntriesParent.Child(0));
        _entries.Clear();
        _emptySlots.Clear();
    }
}
