namespace Game;

/// <summary>The player's quests one below the other, and places for those that are still to come.</summary>
public sealed class QuestsWindowController : FeatureWindowController
{
    readonly List<QuestEntryDisplay> _entries = [];
    readonly List<SceneObject> _emptySlots = [];

    /// <summary>The column that the quests stand in.</summary>
    public required SceneObject EntriesParent { get; init; }
    public required Template<QuestEntryDisplay> EntryTemplate { get; init; }
    public required Template EmptySlotTemplate { get; init; }

    static QuestsManager? Board => GameMode.Current?.QuestsManager;

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        Hear(Board.OrNone()?.SignalOnQuestboardChanged, OnQuestboardChanged);
        UpdateEntries(withAnimations: false);
    }

    /// <summary>Takes along what is still folding up.</summary>
    protected override void OnWindowClosed(bool onPreload)
    {
        base.OnWindowClosed(onPreload);
        while (EntriesParent.ChildCount > 0) Pools.QuestEntryPool.Despawn(EntriesParent.Child(0));
        _entries.Clear();
        _emptySlots.Clear();
    }

    void OnQuestboardChanged() => UpdateEntries(withAnimations: true);

    void UpdateEntries(bool withAnimations)
    {
        if (Board.OrNone() is not { IsReady: true } board) return;
        for (int i = _entries.Count - 1; i >= 0; i--)
        {
            var entry = _entries[i];
            if (board.ActiveQuests.Contains(entry.LinkedQuest)) continue;
            _entries.RemoveAt(i);
            entry.FoldUp(() =>
            {
                Pools.QuestEntryPool.Despawn(entry.Object);
                BalanceEmptySlots();
            });
        }
        foreach (var quest in board.ActiveQuests)
            if (!_entries.Exists(entry => entry.LinkedQuest == quest)) CreateEntry(quest, withAnimations);
        BalanceEmptySlots();
    }

    void CreateEntry(Quest quest, bool withAnimation)
    {
        var entry = Pools.QuestEntryPool.Spawn(EntryTemplate, EntriesParent);
        if (_emptySlots.Count > 0) entry.Object.Index = _emptySlots[0].Index;
        entry.DisplayQuest(quest);
        _entries.Add(entry);
        if (withAnimation) entry.Unfold();
    }

    /// <summary>One that folds up still takes a place.</summary>
    void BalanceEmptySlots()
    {
        int places = Board.OrNone()?.MaxActiveQuestCount ?? 0;
        while (EntriesParent.ChildCount < places) _emptySlots.Add(Pools.QuestEntryPool.Spawn(EmptySlotTemplate, EntriesParent));
        while (EntriesParent.ChildCount > places && _emptySlots.Count > 0)
        {
            Pools.QuestEntryPool.Despawn(_emptySlots[^1]);
            _emptySlots.RemoveAt(_emptySlots.Count - 1);
        }
    }
}
