using Newtonsoft.Json;

namespace Framework;

/// <summary>
/// Writes every changed storage at the moment that it waits for, and with it whatever else waits: so the files always tell of one and the
/// same frame. Made with the first storage, gone with the last.
/// </summary>
public sealed class SavingManager : AEndOfFrameHandler, IUpdateHandler, IApplicationPauseHandler, IApplicationQuitHandler
{
    static readonly PerRun<SavingManager?> ThisRun = new();

    readonly List<IDataStorageDirty> _dataStorages = [], _waiting = [];
    readonly List<Action> _onWritten = [];

    /// <summary>When the first storage has waited for a second.</summary>
    double? _due;
    bool _isQuitting;

    SavingManager() => EndOfFrameCallbackEnabled = false;

    public event Action<IDataStorageDirty>? OnDataStorageAdded, OnDataStorageRemoved;

    /// <summary>In the order in which they were made.</summary>
    public IReadOnlyList<IDataStorageDirty> DataStorages => _dataStorages;

    /// <summary>Not so before the first storage, nor after the last pass of the game: then each change is written at once.</summary>
    public static bool IsAtWork => ThisRun.Value != null;

    /// <summary>Those of the serializer that all saves share.</summary>
    public static IList<JsonConverter> ConverterCollection => JsonDataStorageUtils.GlobalJsonSerializer.Converters;

    /// <summary>Once the game has ended there is nobody to wait for.</summary>
    public static void AddDataStorage(IDataStorageDirty storage)
    {
        if (!AGame.Instance.Exists()) return;
        if (ThisRun.Value == null) AGame.RegisterService(ThisRun.Value = new SavingManager());
        ThisRun.Value._dataStorages.Add(storage);
        storage.OnSavingTimeChangeEvent += ThisRun.Value.OnSavingTimeChange;
        ThisRun.Value.OnDataStorageAdded?.Invoke(storage);
    }

    public static void RemoveDataStorage(IDataStorageDirty storage)
    {
        if (ThisRun.Value is not { } manager || !manager._dataStorages.Remove(storage)) return;
        storage.OnSavingTimeChangeEvent -= manager.OnSavingTimeChange;
        manager.OnDataStorageRemoved?.Invoke(storage);
        if (manager._dataStorages.Count > 0) return;
        AGame.UnregisterService(manager);
        ThisRun.Value = null;
    }

    /// <summary>For what may only happen when all changes of this frame are on disk. Never, if the game ends before.</summary>
    public static void DoWhenWritten(Action callback)
    {
        if (ThisRun.Value is not { } manager) return;
        manager._onWritten.Add(callback);
        manager.EndOfFrameCallbackEnabled = true;
    }

    /// <summary>
    /// Remembers a storage that a listener has saved while others are being written: if one of their files fails, it has to be saved again
    /// as well.
    /// </summary>
    internal static void OnSaved(IDataStorageDirty storage)
    {
        if (SaveTransaction.IsOpen && ThisRun.Value is { } manager && !manager._waiting.Contains(storage)) manager._waiting.Add(storage);
    }

    void OnSavingTimeChange(IDataStorageDirty storage, SavingTime previous)
    {
        if (storage.CurrentSavingTime == SavingTime.EndOfFrame) EndOfFrameCallbackEnabled = true;
        else if (storage.CurrentSavingTime == SavingTime.OneSecond) _due ??= Run.Clock.RealNow + 1;
    }

    public void Update()
    {
        if (_due < Run.Clock.RealNow) WriteWaiting(SavingTime.OneSecond);
        SaveBackups.Step();
    }

    public override void OnEndOfFrame()
    {
        EndOfFrameCallbackEnabled = false;
        if (!_isQuitting)
        {
            WriteWaiting(SavingTime.OneSecond);
            return;
        }
        FinishWork();
        WriteWaiting(SavingTime.ApplicationPaused);
        SaveBackups.WriteNow();
        for (int i = _dataStorages.Count - 1; i >= 0; i--) RemoveDataStorage(_dataStorages[i]);
    }

    public void ChangePause(bool paused)
    {
        if (!paused) return;
        FinishWork(); // a storage at work would refuse to save
        WriteWaiting(SavingTime.ApplicationPaused);
        SaveBackups.WriteNow();
    }

    /// <summary>What others still change while they quit is written at the end of the frame.</summary>
    public void Quit()
    {
        _isQuitting = true;
        ChangePause(true);
        EndOfFrameCallbackEnabled = true;
    }

    void FinishWork()
    {
        for (int i = 0; i < _dataStorages.Count; i++) SafeCall.Invoke(_dataStorages[i].FinishWork, "saving");
    }

    /// <param name="time">Whoever waits for this or an earlier moment is written.</param>
    void WriteWaiting(SavingTime time)
    {
        _due = null; // what fails now sets it again
        _waiting.Clear();
        foreach (var storage in _dataStorages)
            if (storage.CurrentSavingTime >= time) _waiting.Add(storage);
        if (!SaveTransaction.Try(Write))
            foreach (var storage in _waiting) storage.SetDirty(DirtyFlag.WithinOneSecond); // those that the disk took, too
        if (_onWritten.Count > 0 && !_dataStorages.Exists(static storage => storage.CurrentSavingTime >= SavingTime.OneSecond)) TellWritten();

        void Write()
        {
            int count = _waiting.Count; // a listener may save another storage, which is then added
            for (int i = 0; i < count; i++) SafeCall.Invoke(_waiting[i], time, static (storage, time) => storage.SaveEventHandle(time), "saving");
        }
    }

    void TellWritten()
    {
        var callbacks = _onWritten.ToArray();
        _onWritten.Clear();
        foreach (var callback in callbacks) SafeCall.Invoke(callback, "what follows a save");
    }
}
