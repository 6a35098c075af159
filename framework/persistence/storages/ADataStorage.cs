namespace Framework;

/// <summary>
/// Loads one save object from its file and saves it there. Asynchronous operations read and write the file on another thread, but use the
/// save object only on the main thread. Disk errors while loading or saving are logged, not thrown.
/// </summary>
public abstract class ADataStorage : ISavableObject, IDisposable
{
    /// <summary>The character that replaces undecodable bytes when a text is read.</summary>
    const char ReplacementCharacter = '\uFFFD';

    static readonly PerRun<int> FailingStorageCount = new();

    readonly SaveFile _file;
    BackgroundWork? _work;
    bool _knowsFile, _isCopyPending;

    protected ADataStorage(string uniqueSaveID, string? keyWord, string extension)
    {
        (SaveID, SaveFileExtension) = (uniqueSaveID, extension);
        _file = new(uniqueSaveID, keyWord, extension);
    }

    /// <summary>
    /// Whether any save file currently cannot be written, so that the player's latest changes may be missing on the disk.
    /// </summary>
    public static bool AnyCannotSave => FailingStorageCount.Value > 0 || SaveTransaction.IsRefused;

    public static string GetFilePath(string uniqueSaveID, string extension = "dat") =>
        DataStorageUtils.GetFilePath($"{uniqueSaveID}.{extension}");

    public static bool Exists(string uniqueSaveID, string extension = "dat") => File.Exists(GetFilePath(uniqueSaveID, extension));

    /// <summary>
    /// Deletes a save file that no storage uses, and its backup. For the file of a storage, call <see cref="DeleteData"/>.
    /// </summary>
    public static void DeleteSaveFile(string uniqueSaveID, string extension = "dat") => new SaveFile(uniqueSaveID, keyWord: null, extension).Delete();

    public string SaveID { get; }
    public string SaveFileExtension { get; }

    /// <summary>The class and the save ID of the storage, as a text for logs.</summary>
    public string LogInfo => $"[{GetType().GetFriendlyName()}] ({SaveID})";

    public bool Locked => _file.Locked;

    /// <summary>
    /// Whether the save file was found when it was last loaded. False after <see cref="DeleteData"/>. Saving does not update this.
    /// </summary>
    public bool SaveFileExists { get; private set; }

    /// <summary>Whether the save file is encrypted and could be decrypted when it was last read.</summary>
    public bool FileDecrypted { get; private set; }

    /// <inheritdoc cref="SaveFile.KeepFileOpen"/>
    public bool KeepFileOpen
    {
        get => _file.KeepFileOpen;
        set => _file.KeepFileOpen = value;
    }

    /// <summary>Whether the save file must not be overwritten, because it may contain data that was never loaded.</summary>
    public bool IsUnread => !_knowsFile && _file.Exists;

    bool PrepareToWrite()
    {
        if (IsDisposed || _work != null) return false;
        if (!IsUnread) return !_isCopyPending || KeepCopy();
        // The save file exists, but its content was never loaded, so it must not be overwritten. It may have been created after the last
        // attempt to load it.
        CannotSave = true;
        return false;
    }

    protected bool IsDisposed { get; private set; }

    bool CannotSave
    {
        get;
        set
        {
            if (value != field) FailingStorageCount.Value += value ? 1 : -1;
            field = value;
        }
    }

    private protected abstract ASaveObject Content { get; }

    /// <summary>Calls <see cref="ASaveObject.WriteDefaults"/> of the save object.</summary>
    public abstract void WriteDefaults();

    protected abstract string ToText(bool indented = false);

    /// <summary>
    /// Reads a saved text into the save object. Throws if the text is damaged; members that could be read keep their new values.
    /// </summary>
    /// <param name="overrideExisting">Whether to fill the existing save object. Otherwise, a new one replaces it.</param>
    protected abstract void ParseData(string text, bool overrideExisting);

    /// <returns>False if an asynchronous operation is running, or if the disk failed and there is no usable backup. The save object and the
    /// file then stay as they are.</returns>
    public bool Load(bool overrideExisting = true)
    {
        if (_work != null) return false;
        var file = default(FileText);
        var error = SafeCall.Catch(() => file = ReadFile());
        return ApplyFile(file, error, overrideExisting);
    }

    /// <param name="callback">Called on the main thread when loading has ended, whether it succeeded or not.</param>
    /// <returns>False if the storage is busy or disposed. The callback is never called then.</returns>
    public bool LoadAsync(Action<ASaveObject>? callback = null)
    {
        if (_work != null || IsDisposed) return false;
        var file = default(FileText);
        _work = new(() => file = ReadFile(), error =>
        {
            _work = null;
            if (!IsDisposed) ApplyFile(file, error, overrideExisting: true);
            Notify(callback);
        });
        return true;
    }

    /// <summary>Writes the save object to its file. Returns false if that fails, or while an asynchronous operation runs.</summary>
    public virtual bool Save()
    {
        if (!PrepareToWrite()) return false;
        return RecordResult(SafeCall.Catch(() => _file.Write(ToText(), joinsTransaction: true)));
    }

    public virtual bool SaveAsync(Action<ASaveObject>? callback = null) => SaveAsync(callback, static () => { });

    /// <summary>Writes the present state of the save object on another thread. Later changes need another save.</summary>
    protected bool SaveAsync(Action<ASaveObject>? callback, Action onFailed)
    {
        if (!PrepareToWrite()) return false;
        string text = "";
        if (SafeCall.Catch(() => text = ToText()) is { } fault) return RecordResult(fault);
        _work = new(() => _file.Write(text, joinsTransaction: false), error =>
        {
            _work = null;
            if (!RecordResult(error)) onFailed();
            Notify(callback);
        });
        return true;
    }

    /// <summary>Waits for a running asynchronous operation and handles its result inside this call, instead of in a later frame.</summary>
    public void FinishWork() => _work?.Finish();

    /// <summary>
    /// Deletes the save file and its backup, and resets the save object. If the file cannot be deleted, it is overwritten with the content
    /// of the reset object.
    /// </summary>
    public void DeleteData()
    {
        FinishWork();
        var error = SafeCall.Catch(_file.Delete);
        (SaveFileExists, _knowsFile) = (false, true);
        WriteDefaults();
        if (!RecordResult(error)) Save();
    }

    /// <summary>
    /// Returns the first string value of a property with this name in the save file, or null. If the file is missing or damaged, its backup
    /// is searched instead.
    /// </summary>
    public string? PreloadStringValue(string propertyName)
    {
        var file = ReadFile();
        SaveFileExists = file.Exists;
        return file.Text == null ? null : JsonDataStorageUtils.PreloadStringValue(file.Text, propertyName);
    }

    /// <summary>Returns the present content of the save object as readable JSON.</summary>
    public string GetIndentedJsonString() => ToText(indented: true);

    /// <summary>Returns the text that a save would write now, for a copy outside of the save folder.</summary>
    public string ExternalSaveData(bool disableEncryption = false, bool indented = false) =>
        disableEncryption ? ToText(indented) : _file.Encrypt(ToText(indented));

    /// <summary>
    /// Loads a text from <see cref="ExternalSaveData"/>, without calling <c>OnLoaded</c>. Returns false if the text is damaged or
    /// was encrypted with another <see cref="Device.Id"/>. A damaged text may have been loaded in part.
    /// </summary>
    public bool ExternalLoadData(string data, bool overrideExisting = true, bool disableEncryption = false)
    {
        if ((disableEncryption ? data : _file.Decrypt(data)) is not { } text) return false;
        if (SafeCall.Catch(() => ParseData(text, overrideExisting)) != null) return false;
        return _knowsFile = true;
    }

    public virtual void Dispose()
    {
        IsDisposed = true;
        CannotSave = false;
        _file.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <param name="Text">The decrypted text of the save file or its backup; null if there is no text that can be decrypted.</param>
    /// <param name="IsWhole">Whether the text comes from the save file itself and is undamaged.</param>
    /// <param name="IsBackup">Whether the text comes from the backup of the save file.</param>
    /// <param name="IsOutdated">Whether the save file cannot be read and its backup is older than the file. Such a save file is not
    /// overwritten.</param>
    readonly record struct FileText(bool Exists, string? Text, bool IsWhole = false, bool IsBackup = false, bool IsOutdated = false);

    FileText ReadFile()
    {
        bool exists = _file.Exists;
        string? text = null;
        var error = exists ? SafeCall.Catch(() => text = _file.Read()) : null;
        FileDecrypted = Locked && text != null;
        bool isWhole = IsWhole(text);
        if (isWhole && !SaveBackups.ArePreferred) return new(exists, text, IsWhole: true);
        if (_file.ReadBackup() is var backup && IsWhole(backup))
            return new(exists, backup, IsBackup: true, IsOutdated: error != null && !SaveBackups.IsUpToDate(_file.FilePath));
        if (error != null) throw error;
        return new(exists, text, isWhole);
    }

    static bool IsWhole(string? text) => text != null && !text.Contains(ReplacementCharacter) && JsonDataStorageUtils.ParseOrNull(text) != null;

    /// <returns>False if the file could not be read because of <paramref name="diskError"/>.</returns>
    bool ApplyFile(FileText file, Exception? diskError, bool overrideExisting)
    {
        if (diskError == null) SafeCall.Invoke(() => ApplyFile(file, overrideExisting), "loading");
        else GameLog.Warn($"{_file.Name} cannot be read and stays as it is: {diskError.Message}");
        CannotSave |= IsUnread;
        SafeCall.Invoke(Content.OnLoaded, "loading");
        if (file.IsBackup) Save(); // replaces the lost or unusable file; otherwise, the next start would need the backup again
        return diskError == null;
    }

    void ApplyFile(FileText file, bool overrideExisting)
    {
        SaveFileExists = file.Exists;
        _knowsFile = file.Exists && !file.IsOutdated;
        CannotSave = false;
        if (file.Text == null) WriteDefaults();
        var error = file.Text == null ? null : SafeCall.Catch(() => ParseData(file.Text, overrideExisting));
        if (file.IsBackup) GameLog.Warn($"the second copy of {_file.Name} is taken{(file.IsOutdated ? ", and the file stays as it is" : "")}");
        if (!_knowsFile) return;
        if (file.IsWhole && error == null)
        {
            _file.KeepBackup();
            return;
        }
        GameLog.Warn($"{_file.Name} is damaged or from another machine, a copy of it is kept. {error?.Message}");
        KeepCopy();
    }

    /// <summary>
    /// Copies the save file before it is overwritten. Called if the file is damaged or cannot be decrypted, or if its backup was loaded
    /// instead. Returns false if copying fails, as on a full disk; the next save then tries again.
    /// </summary>
    bool KeepCopy()
    {
        var failure = SafeCall.Catch(_file.KeepCopy);
        if (failure != null && !_isCopyPending) GameLog.Warn($"{_file.Name} cannot be copied, so it stays as it is: {failure.Message}");
        if (_isCopyPending = failure != null) CannotSave = true;
        return !_isCopyPending;
    }

    /// <summary>
    /// Remembers whether saving works. Logs only when that changes, because on a full or read-only disk, saving fails every second.
    /// </summary>
    /// <returns>Whether there was no error.</returns>
    bool RecordResult(Exception? error)
    {
        bool failed = error != null;
        if (!failed) _knowsFile = true;
        if (CannotSave == failed) return !failed;
        CannotSave = failed;
        if (!failed) GameLog.Write($"{_file.Name} can be saved again");
        else if (error is IOException or UnauthorizedAccessException) GameLog.Warn($"{_file.Name} cannot be saved yet: {error.Message}");
        else Run.Current.Report(error!, null, $"saving {_file.Name}");
        return !failed;
    }

    void Notify(Action<ASaveObject>? callback)
    {
        if (callback != null) SafeCall.Invoke(callback, Content, "saves");
    }
}
