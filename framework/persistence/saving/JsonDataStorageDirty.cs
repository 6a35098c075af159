/*
 * Turns a dirty flag on the save object into a file write. The object's change event reaches
 * OnDirtyChange, which saves at once or sets CurrentSavingTime; SavingManager listens to that time
 * and calls SaveEventHandle when the storage is due. A successful save clears the flag, which
 * passes through the same handler and sets the time back to None.
 */
using Newtonsoft.Json;

namespace Framework;

/// <summary>
/// A storage that saves its object automatically after a change. The <see cref="DirtyFlag"/> determines the moment, such as the end of the
/// frame. If saving fails, the storage tries again every second.
/// </summary>
public class JsonDataStorageDirty<T> : JsonDataStorage<T>, IDataStorageDirty where T : ASaveObjectDirty, new()
{
    /// <summary>
    /// False while the base constructor runs, so that OnDirtyChange rejects a flag raised that
    /// early.
    /// </summary>
    readonly bool _isInitialized;

    /// <inheritdoc/>
    public JsonDataStorageDirty(string uniqueSaveID, string? keyWord, DataAssetDictionary? customDictionary = null, bool autoLoad = false,
        string extension = "dat", JsonSerializer? jsonSerializer = null)
        : base(uniqueSaveID, keyWord, customDictionary, autoLoad, extension, jsonSerializer)
    {
        SavingManager.AddDataStorage(this);
        _isInitialized = true;
    }

    public event Action<IDataStorageDirty, SavingTime>? OnSavingTimeChangeEvent;

    public SavingTime CurrentSavingTime { get; private set; }

    public DirtyFlag DirtyFlag => SaveObject.DirtyFlag;

    public void SetDirty(DirtyFlag flag) => SaveObject.SetDirty(flag);

    public void ClearDirty() => SaveObject.ClearDirty();

    public bool IsDirty() => SaveObject.IsDirty();

    public void SaveEventHandle(SavingTime savingTime) => Save();

    public override bool Save()
    {
        bool isSaved = base.Save();
        if (isSaved) SavingManager.OnSaved(this);
        if (isSaved && IsDirty()) ClearDirty(); // also resets CurrentSavingTime, through OnDirtyChange
        else WaitFor(SavingTime.None);
        // The step through None above makes the event fire even if the time already was OneSecond.
        // Without it, SavingManager, which forgets its due time before writing, would plan no new
        // attempt.
        if (!isSaved && !IsDisposed) WaitFor(SavingTime.OneSecond);
        return isSaved;
    }

    public override bool SaveAsync(Action<ASaveObject>? callback = null)
    {
        var flag = DirtyFlag;
        if (!SaveAsync(callback, onFailed: TryAgain)) return false;
        // The text to write is already taken, so a change made during the writing raises the flag
        // anew.
        ClearDirty();
        return true;

        void TryAgain()
        {
            // Has no effect if a change made since then is at least as urgent.
            SetDirty(flag);
            WaitFor(SavingTime.OneSecond);
        }
    }

    protected override void OnSaveObjectCreated(T saveObject)
    {
        base.OnSaveObjectCreated(saveObject);
        saveObject.OnDirtyChangeEvent += OnDirtyChange;
    }

    protected override void OnSaveObjectDisposed(T saveObject)
    {
        base.OnSaveObjectDisposed(saveObject);
        saveObject.OnDirtyChangeEvent -= OnDirtyChange;
    }

    public override void Dispose()
    {
        // Checked before the base call, which sets IsDisposed, so a second call removes nothing.
        if (!IsDisposed) SavingManager.RemoveDataStorage(this);
        base.Dispose();
    }

    void OnDirtyChange(ASaveObjectDirty saveObject, DirtyFlag previous)
    {
        if (!_isInitialized)
            throw new InvalidOperationException("[JsonDataStorageDirty] Setting dirty flag before data storage is fully initialized. "
                + "Perhaps SetDirty was called in WriteDefaults() of the SaveObject?");

        // Without a manager nobody would call back later, so every flag above Manual is written
        // now.
        if (DirtyFlag == DirtyFlag.Immediate || !SavingManager.IsAtWork && DirtyFlag > DirtyFlag.Manual) Save();
        else WaitFor(DirtyFlag switch
        {
            DirtyFlag.NoChange => SavingTime.None,
            DirtyFlag.Manual => CurrentSavingTime,
            DirtyFlag.OnApplicationPause => SavingTime.ApplicationPaused,
            DirtyFlag.WithinOneSecond => SavingTime.OneSecond,
            DirtyFlag.OnEndOfFrame => SavingTime.EndOfFrame,
            _ => throw new ArgumentOutOfRangeException(nameof(DirtyFlag), DirtyFlag, null),
        });
    }

    void WaitFor(SavingTime savingTime)
    {
        var previous = CurrentSavingTime;
        // A repeated time raises no event.
        if (previous == savingTime) return;
        CurrentSavingTime = savingTime;
        OnSavingTimeChangeEvent?.Invoke(this, previous);
    }
}
