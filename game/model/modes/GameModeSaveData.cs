using System.Collections;

namespace Game;

/// <summary>The four files of one mode. They stay loaded for the run, so that a mode visited again goes on where it was.</summary>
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
        LoadingUtility.Load(_statistics, OnLoaded); // one at a time, in this order
    }

    void OnLoaded()
    {
        (IsLoading, IsLoaded) = (false, true);
        int best = Slots.Slots.Max(static slot => (slot.Content as UnitSO)?.Level) ?? 0;
        Economy.RaiseDiscovered(best); // its file may be lost while the unit is still there
    }

    /// <summary>Deletes the files; the mode begins anew.</summary>
    public void ResetProgress()
    {
        Forget(_slots);
        Forget(_economy);
        Forget(_earnings);
        Forget(_statistics);
    }

    static void Forget<T>(JsonDataStorageDirty<T> storage) where T : ASaveObjectDirty, new()
    {
        storage.ClearDirty();
        storage.DeleteData();
    }
}
