using Engine;
using Framework.Core;
using Framework.Core.Root;

namespace Framework.Persistence.Saving;

/// <summary>Writes every changed storage at the moment that it waits for. Made with the first storage, gone with the last.</summary>
public sealed class SavingManager : AEndOfFrameHandler, IUpdateHandler, IApplicationPauseHandler, IApplicationQuitHandler
{
    readonly record struct OneSecondTimerStamp(double TimeStamp, IDataStorageDirty DataStorage);

    static readonly PerRun<SavingManager?> Here = new();

    readonly List<IDataStorageDirty> _dataStorages = [], _endOfFrameDataStorages = [];
    readonly List<OneSecondTimerStamp> _oneSecondTimers = [];
    bool _isQuitting;

    SavingManager() => EndOfFrameCallbackEnabled = false;

    /// <summary>Once the game has ended there is nobody to wait for: the storage then writes each change at once.</summary>
    public static void AddDataStorage(IDataStorageDirty storage)
    {
        if (!AGame.Instance.Exists()) return;
        if (Here.Value == null) AGame.RegisterService(Here.Value = new SavingManager());
        Here.Value._dataStorages.Add(storage);
        storage.OnSavingTimeChangeEvent += Here.Value.OnSavingTimeChange;
    }

    public static void RemoveDataStorage(IDataStorageDirty storage)
    {
        if (Here.Value is not { } manager || !manager._dataStorages.Remove(storage)) return;
        storage.OnSavingTimeChangeEvent -= manager.OnSavingTimeChange;
        manager.Forget(storage);
        if (manager._dataStorages.Count > 0) return;
        AGame.UnregisterService(manager);
        Here.Value = null;
    }

    void OnSavingTimeChange(IDataStorageDirty storage, SavingTime previous)
    {
        Forget(storage);
        var time = storage.CurrentSavingTime;
        if (time == SavingTime.EndOfFrame || _isQuitting && time != SavingTime.None)
        {
            _endOfFrameDataStorages.Add(storage);
            EndOfFrameCallbackEnabled = true;
        }
        else if (time == SavingTime.OneSecond) _oneSecondTimers.Add(new(Run.Clock.RealNow + 1, storage));
    }

    void Forget(IDataStorageDirty storage)
    {
        _endOfFrameDataStorages.Remove(storage);
        for (int i = _oneSecondTimers.Count - 1; i >= 0; i--)
            if (_oneSecondTimers[i].DataStorage == storage) _oneSecondTimers.RemoveAt(i);
    }

    // A save takes its storage out of the lists, and one that failed comes back at their end. So all walks over them go backwards.

    public void Update()
    {
        for (int i = _oneSecondTimers.Count - 1; i >= 0; i--)
            if (i < _oneSecondTimers.Count && _oneSecondTimers[i].TimeStamp < Run.Clock.RealNow)
                Write(_oneSecondTimers[i].DataStorage, SavingTime.OneSecond);
    }

    public override void OnEndOfFrame()
    {
        if (_isQuitting) FinishWork();
        for (int i = _endOfFrameDataStorages.Count - 1; i >= 0; i--)
            if (i < _endOfFrameDataStorages.Count) Write(_endOfFrameDataStorages[i], SavingTime.EndOfFrame);
        EndOfFrameCallbackEnabled = _endOfFrameDataStorages.Count > 0;
        if (!_isQuitting) return;
        for (int i = _dataStorages.Count - 1; i >= 0; i--) RemoveDataStorage(_dataStorages[i]);
    }

    /// <summary>What waits for the end of the frame is left to that.</summary>
    public void ChangePause(bool paused)
    {
        if (!paused) return;
        FinishWork(); // a storage at work would refuse to save
        for (int i = 0; i < _dataStorages.Count; i++)
            if (_dataStorages[i].CurrentSavingTime is SavingTime.ApplicationPaused or SavingTime.OneSecond)
                Write(_dataStorages[i], SavingTime.ApplicationPaused);
    }

    /// <summary>Writes everything that waits. What others still change while they quit is written at the end of the frame.</summary>
    public void Quit()
    {
        _isQuitting = true;
        FinishWork();
        for (int i = 0; i < _dataStorages.Count; i++)
            if (_dataStorages[i].CurrentSavingTime != SavingTime.None) Write(_dataStorages[i], SavingTime.ApplicationPaused);
        EndOfFrameCallbackEnabled = true;
    }

    void FinishWork()
    {
        for (int i = 0; i < _dataStorages.Count; i++) Guard.Call(_dataStorages[i].FinishWork, "saving");
    }

    static void Write(IDataStorageDirty storage, SavingTime time) =>
        Guard.Call(storage, time, static (storage, time) => storage.SaveEventHandle(time), "saving");
}
