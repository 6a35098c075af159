using System.Collections;

namespace Game;

/// <summary>The four save files of the main mode or of one event. They stay loaded while another mode is played.</summary>
public sealed class GameModeSaveData
{
    static readonly PerRun<Dictionary<string, GameModeSaveData>> Instances = new(() => []);

    readonly JsonDataStorageDirty<SlotsSO> _slots;
    readonly JsonDataStorageDirty<EconomyStateSO> _economy;
    readonly JsonDataStorageDirty<OfflineEarningsSO> _earnings;
    readonly JsonDataStorageDirty<StatisticsSO> _statistics;

    GameModeSaveData(string prefix)
    {
        _slots = new(prefix + "slotdata", prefix + "board");
        _economy = new(prefix + "ecostate", prefix + "economics");
        _earnings = new(prefix + "offlineearnings", prefix + "whileyouslept");
        _statistics = new(prefix + "statistics", prefix + "scorebooks");
    }

    public SlotsSO Slots => _slots.SaveObject;
    public EconomyStateSO Economy => _economy.SaveObject;
    public OfflineEarningsSO Earnings => _earnings.SaveObject;
    public StatisticsSO Statistics => _statistics.SaveObject;
    public bool IsLoaded { get; private set; }
    public bool IsLoading { get; private set; }

    public static GameModeSaveData Main => GetSaveData(GameModeDefinition.MainPrefix);

    public static GameModeSaveData GetSaveData(string prefix)
    {
        if (!Instances.Value.TryGetValue(prefix, out var data)) Instances.Value[prefix] = data = new(prefix);
        return data;
    }

    public IEnumerator LoadAsync()
    {
        if (!IsLoaded && !IsLoading) Load();
        while (IsLoading) yield return null;
    }

    void Load()
    {
        IsLoading = true;
        LoadingUtility.Load(_slots);
        LoadingUtility.Load(_economy);
        LoadingUtility.Load(_earnings);
        LoadingUtility.Load(_statistics, OnLoaded); // loaded after the mode's other save files, so OnLoaded is called when all of them are loaded
    }

    void OnLoaded()
    {
        (IsLoading, IsLoaded) = (false, true);
        int best = Slots.Slots.Max(static slot => (slot.Content as UnitSO)?.Level) ?? 0;
        Economy.RaiseDiscovered(best); // if the economy's file was lost, the units on the board still show what the player has discovered
    }

    /// <summary>
    /// Resets the player's progress in the mode. The unpaid offline earnings are kept, and so are the highest unit level and the highest
    /// earnings that the player has ever reached.
    /// </summary>
    public void ResetProgress()
    {
        Delete(_slots);
        Delete(_economy);
        Delete(_earnings);
        Delete(_statistics);
    }

    static void Delete<T>(JsonDataStorageDirty<T> storage) where T : ASaveObjectDirty, new()
    {
        storage.ClearDirty();
        storage.DeleteData();
    }
}
