using Newtonsoft.Json;

namespace Framework;

/// <summary>
/// Saves the changed storages, each at its <see cref="SavingTime"/>. Storages that are due at the end of the frame or within one second are
/// saved together, so that their files contain the state of the same frame. The manager exists as long as any storage is registered.
/// </summary>
public sealed class SavingManager : AEndOfFrameHandler, IUpdateHandler, IApplicationPauseHandler, IApplicationQuitHandler
{
    static readonly PerRun<SavingManager?> ThisRun = new();

    readonly List<IDataStorageDirty> _dataStorages = [], _waiting = [];
    readonly List<Action> _onWritten = [];

    /// <summary>The real time of the next save of the storages with <see cref="SavingTime.OneSecond"/>; null if none is planned.</summary>
    double? _due;
    bool _isQuitting;

    SavingManager() => EndOfFrameCallbackEnabled = false;

    public event Action<IDataStorageDirty>? OnDataStorageAdded, OnDataStorageRemoved;

    /// <summary>All storages that this manager saves, in the order of their creation, whether they have changed or not.</summary>
    public IReadOnlyList<IDataStorageDirty> DataStorages => _dataStorages;

    /// <summary>
    /// Whether the <see cref="SavingManager"/> exists. Without it, each change is written at once, unless its flag is
    /// <see cref="DirtyFlag.Manual"/>.
    /// </summary>
    public static bool IsAtWork => ThisRun.Value != null;

    /// <summary>The JSON converters of the serializer that is shared by all storages without one of their own.</summary>
    public static IList<JsonConverter> ConverterCollection => JsonDataStorageUtils.GlobalJsonSerializer.Converters;

    /// <summary>
    /// Registers a storage, so that its changes are written together with those of others. Does nothing after the end of the game.
    /// </summary>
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

    /// <summary>
    /// Calls a callback when all changes are on the disk, except those with the flag <see cref="DirtyFlag.OnApplicationPause"/> or
    /// <see cref="DirtyFlag.Manual"/>, and those that an asynchronous save is still writing. The callback is never called if the game ends
    /// before that.
    /// </summary>
    public static void DoWhenWritten(Action callback)
    {
        if (ThisRun.Value is not { } manager) return;
        manager._onWritten.Add(callback);
        manager.EndOfFrameCallbackEnabled = true;
    }

    /// <summary>
    /// To be called when a storage was saved. If this happened during a <see cref="SaveTransaction"/> that then fails, the storage is saved
    /// again.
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
        FinishWork(); // a storage with a running asynchronous operation refuses to save
        WriteWaiting(SavingTime.ApplicationPaused);
        SaveBackups.WriteNow();
    }

    /// <summary>Saves the changed storages. Changes that other objects make while they quit are saved at the end of the frame.</summary>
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

    /// <param name="time">Storages with this <see cref="SavingTime"/> or an earlier one are written.</param>
    void WriteWaiting(SavingTime time)
    {
        _due = null; // cleared before writing, because a storage that cannot be written sets _due for its next attempt
        _waiting.Clear();
        foreach (var storage in _dataStorages)
            if (storage.CurrentSavingTime >= time) _waiting.Add(storage);
        if (!SaveTransaction.Try(Write))
            foreach (var storage in _waiting) storage.SetDirty(DirtyFlag.WithinOneSecond); // a failed transaction must be repeated with all of its files
        if (_onWritten.Count > 0 && !_dataStorages.Exists(static storage => storage.CurrentSavingTime >= SavingTime.OneSecond)) NotifyWritten();

        void Write()
        {
            int count = _waiting.Count; // stored, because the list grows if a listener saves another storage
            for (int i = 0; i < count; i++) SafeCall.Invoke(_waiting[i], time, static (storage, time) => storage.SaveEventHandle(time), "saving");
        }
    }

    void NotifyWritten()
    {
        var callbacks = _onWritten.ToArray();
        _onWritten.Clear();
        foreach (var callback in callbacks) SafeCall.Invoke(callback, "what follows a save");
    }
}
