using System.Collections;

namespace Game;

/// <summary>
/// The quests of the main game mode. At fixed hours the player gets new ones, as many as there is room for. Each quest stays until it is
/// claimed or cancelled.
/// </summary>
public sealed class QuestsManager : AGameModeBehaviour
{
    public const string RefillTimerID = "questsRefill";

    static readonly RemoteConfigField<int[]> RefillHours =
        new("quest_refill_times", [0, 2, 4, 6, 8, 10, 12, 14, 16, 18, 20, 22], from: 0, to: 23);

    readonly List<Quest> _activeQuests = [];
    readonly TimerControllerObject _refillTimer = new(RefillTimerID);
    JsonDataStorageDirty<QuestboardSO> _saveData = null!;

    /// <summary>All quests that the player can get. Saves refer to a quest by the name of its definition.</summary>
    public required IReadOnlyList<AQuestDefinition> QuestDefinitions { get; init; }

    /// <summary>
    /// The first quests of the player, given when quests are unlocked. Their number can exceed <see cref="MaxActiveQuestCount"/>. They must
    /// be in <see cref="QuestDefinitions"/>, too.
    /// </summary>
    public IReadOnlyList<AQuestDefinition> FirstTimeQuests { get; init; } = [];
    public int MaxActiveQuestCount { get; init; } = 5;

    public IReadOnlyList<Quest> ActiveQuests => _activeQuests;

    /// <summary>Dispatched when a quest was added, removed or completed.</summary>
    public Signal SignalOnQuestboardChanged { get; } = new();

    /// <summary>Whether the save file of the quests has been read.</summary>
    public bool IsLoaded { get; private set; }

    /// <summary>Whether quests are unlocked in the current game mode, and their progress is counted.</summary>
    public bool IsReady { get; private set; }

    public static bool IsAllowedInCurrentGameMode => GameMode.Current is { IsMainGameMode: true };

    public bool IsQuestsUnlocked => GameMode.Current is { } mode && GlobalData.Get<FeatureUnlockLevels>() is { } features
        && features.IsFeatureUnlocked(FeatureIDs.Quests, mode.Economy.CurrentLastUnitLevelDiscovered);

    /// <summary>Begins to read the save file of the quests early, while the save files of the game mode are still being loaded.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        _saveData = new("quests", "berry", GetSaveDictionary());
        _saveData.LoadAsync(_ => IsLoaded = true);
    }

    protected override void OnDestroyed()
    {
        _saveData.Dispose();
        base.OnDestroyed();
    }

    protected override IEnumerator InitializationRoutine()
    {
        if (!IsAllowedInCurrentGameMode) yield break;
        while (!IsLoaded || !RemoteConfigFetcher.HasEnded || AGame.Service<IAds>() == null) yield return null;
        if (IsQuestsUnlocked) FinishInitialization();
        else Subscribe(Event.Of<EventNewUnitLevelDiscovered>(), TryUnlock);
    }

    DataAssetDictionary GetSaveDictionary()
    {
        var names = new DataAssetDictionary();
        foreach (var definition in QuestDefinitions) names.AddEntry(definition);
        return names;
    }

    void TryUnlock(EventNewUnitLevelDiscovered e)
    {
        if (!IsQuestsUnlocked) return;
        Unsubscribe(Event.Of<EventNewUnitLevelDiscovered>(), TryUnlock);
        FinishInitialization();
    }

    void FinishInitialization()
    {
        Subscribe(Event.Of<EventQuestClaimed>(), OnQuestClaimed);
        Subscribe(Event.Of<EventQuestCanceled>(), OnQuestCanceled);
        foreach (var state in _saveData.SaveObject.Quests)
        {
            var quest = new Quest(state);
            if (quest.Initialize(isNew: false)) _activeQuests.Add(quest);
        }
        Subscribe(_refillTimer.SignalOnTimerStateChange, OnRefillTimerStateChanged);
        _refillTimer.Enable();
        Subscribe(Event.Of<EventQuestCompleted>(), OnQuestCompleted);
        IsReady = true;
        SignalOnQuestboardChanged.Dispatch();
    }

    protected override void ResetState()
    {
        _refillTimer.Disable();
        foreach (var quest in _activeQuests) quest.Terminate();
        _activeQuests.Clear();
        IsReady = false;
    }

    void OnRefillTimerStateChanged(TimerState state)
    {
        if (state == TimerState.Running) return;
        if (state == TimerState.Expired || !TrySetupFirstTimeQuests()) RefillQuests();
        _refillTimer.StartTimer(TimerUtils.GetSecondsToNextHour(RefillHours.Value));
    }

    /// <returns>Whether the player has received the first quests now. False if the player already had them, or if there are none.</returns>
    bool TrySetupFirstTimeQuests()
    {
        if (FirstTimeQuests.Count == 0 || !FirstTimeQuests.OfType<QuestUnlockQuests>().All(static unlock => unlock.IsViable())) return false;
        foreach (var definition in FirstTimeQuests) StartQuest(definition);
        foreach (var quest in _activeQuests) quest.State.IsNew = false;
        return true;
    }

    void RefillQuests()
    {
        var candidates = QuestDefinitions.Where(definition => definition.IsValid() && definition.IsViable()).ToList();
        foreach (var quest in _activeQuests) candidates.Remove(quest.Definition);
        while (_activeQuests.Count < MaxActiveQuestCount && candidates.Count > 0)
            StartQuest(candidates.PickRandom()!);
        SignalOnQuestboardChanged.Dispatch();
    }

    void StartQuest(AQuestDefinition definition)
    {
        var quest = new Quest(new() { QuestType = definition, TimeReceived = Engagement.Time });
        if (!quest.Initialize(isNew: true)) return;
        _activeQuests.Add(quest);
        _saveData.SaveObject.AddQuest(quest.State);
    }

    /// <summary>Replaces the player's quests after a prestige restart, except those about the restart itself.</summary>
    public void ResetQuestStatesAfterPrestigeRestart()
    {
        foreach (var quest in _activeQuests.AsEnumerable().Reverse().ToList())
            if (quest.Definition is not APrestigeRelatedQuestDefinition) quest.Cancel(QuestCancelSourceType.Prestige);
        _refillTimer.ExpireTimer();
    }

    void OnQuestCompleted(EventQuestCompleted e) => SignalOnQuestboardChanged.Dispatch();

    void OnQuestClaimed(EventQuestClaimed e) => RemoveQuest(e.Quest);

    void OnQuestCanceled(EventQuestCanceled e) => RemoveQuest(e.Quest);

    void RemoveQuest(Quest quest)
    {
        if (!_activeQuests.Remove(quest)) return;
        _saveData.SaveObject.RemoveQuest(quest.State);
        SignalOnQuestboardChanged.Dispatch();
    }
}
