namespace Framework;

/// <summary>
/// The road between one save object and its file. All of it runs on the main thread, but for the reading, ciphering and writing of the
/// asynchronous operations. A disk that fails is logged; the game call that loads or saves goes on.
/// </summary>
public abstract class ADataStorage : ISavableObject, IDisposable
{
    /// <summary>What a reader puts in the place of bytes that are no text.</summary>
    const char NoText = '\uFFFD';

    static readonly PerRun<int> Refused = new();

    readonly SaveFile _file;
    BackgroundWork? _work;
    bool _knowsFile, _awaitsCopy;

    protected ADataStorage(string uniqueSaveID, string? keyWord, string extension)
    {
        (SaveID, SaveFileExtension) = (uniqueSaveID, extension);
        _file = new(uniqueSaveID, keyWord, extension);
    }

    /// <summary>Something that the player has done is not on the disk, which refuses it.</summary>
    public static bool AnyCannotSave => Refused.Value > 0 || SaveTransaction.IsRefused;

    public static string GetFilePath(string uniqueSaveID, string extension = "dat") =>
        DataStorageUtils.GetFilePath($"{uniqueSaveID}.{extension}");

    public static bool Exists(string uniqueSaveID, string extension = "dat") => File.Exists(GetFilePath(uniqueSaveID, extension));

    /// <summary>For a file that no storage holds: else see <see cref="DeleteData"/>.</summary>
    public static void DeleteSaveFile(string uniqueSaveID, string extension = "dat") => new SaveFile(uniqueSaveID, keyWord: null, extension).Delete();

    public string SaveID { get; }
    public string SaveFileExtension { get; }

    /// <summary>Names the storage in a log.</summary>
    public string LogInfo => $"[{GetType().GetFriendlyName()}] ({SaveID})";

    public bool Locked => _file.Locked;

    /// <summary>Whether the file was there when it was last looked for.</summary>
    public bool SaveFileExists { get; private set; }

    /// <summary>Whether a locked file could be read when that was last tried.</summary>
    public bool FileDecrypted { get; private set; }

    /// <inheritdoc cref="SaveFile.KeepFileOpen"/>
    public bool KeepFileOpen
    {
        get => _file.KeepFileOpen;
        set => _file.KeepFileOpen = value;
    }

    /// <summary>There is a file with content that never came into the game. As long as that is so, nothing is written over it.</summary>
    public bool IsUnread => !_knowsFile && _file.Exists;

    bool PrepareToWrite()
    {
        if (IsDisposed || _work != null) return false;
        if (!IsUnread) return !_awaitsCopy || KeepCopy();
        CannotSave = true; // also if the file came into sight only after the start
        return false;
    }

    protected bool IsDisposed { get; private set; }

    bool CannotSave
    {
        get;
        set
        {
            if (value != field) Refused.Value += value ? 1 : -1;
            field = value;
        }
    }

    private protected abstract ASaveObject Content { get; }

    /// <summary>Gives the save object its first values.</summary>
    public abstract void WriteDefaults();

    protected abstract string ToText(bool indented = false);

    /// <summary>Throws where the text is broken; what was read before stays.</summary>
    /// <param name="overrideExisting">True fills the object that is there, false a fresh one.</param>
    protected abstract void ParseData(string text, bool overrideExisting);

    /// <returns>False when the disk failed. The object then keeps its values and the file stays as it is.</returns>
    public bool Load(bool overrideExisting = true)
    {
        if (_work != null) return false;
        var file = default(FileText);
        var error = SafeCall.Catch(() => file = ReadFile());
        return TakeIn(file, error, overrideExisting);
    }

    /// <param name="callback">Called when the load has ended, well or not.</param>
    /// <returns>False if nothing was started; then the callback is never called.</returns>
    public bool LoadAsync(Action<ASaveObject>? callback = null)
    {
        if (_work != null || IsDisposed) return false;
        var file = default(FileText);
        _work = new(() => file = ReadFile(), error =>
        {
            _work = null;
            if (!IsDisposed) TakeIn(file, error, overrideExisting: true);
            Notify(callback);
        });
        return true;
    }

    /// <summary>Refused while an asynchronous operation runs.</summary>
    public virtual bool Save()
    {
        if (!PrepareToWrite()) return false;
        return Note(SafeCall.Catch(() => _file.Write(ToText(), joinsTransaction: true)));
    }

    public virtual bool SaveAsync(Action<ASaveObject>? callback = null) => SaveAsync(callback, static () => { });

    /// <summary>The object's state of this moment is written; what changes afterwards needs a save of its own.</summary>
    protected bool SaveAsync(Action<ASaveObject>? callback, Action onFailed)
    {
        if (!PrepareToWrite()) return false;
        string text = "";
        if (SafeCall.Catch(() => text = ToText()) is { } fault) return Note(fault);
        _work = new(() => _file.Write(text, joinsTransaction: false), error =>
        {
            _work = null;
            if (!Note(error)) onFailed();
            Notify(callback);
        });
        return true;
    }

    /// <summary>Ends a running asynchronous operation inside this call, for when no more frames come.</summary>
    public void FinishWork() => _work?.Finish();

    /// <summary>Deletes the file with its second copy, and starts anew. The copy of an unreadable file stays.</summary>
    public void DeleteData()
    {
        FinishWork();
        var error = SafeCall.Catch(_file.Delete);
        (SaveFileExists, _knowsFile) = (false, true);
        WriteDefaults();
        if (!Note(error)) Save();
    }

    /// <summary>A text of the file under a name, at any depth, without loading it.</summary>
    public string? PreloadStringValue(string propertyName)
    {
        var file = ReadFile();
        SaveFileExists = file.Exists;
        return file.Text == null ? null : JsonDataStorageUtils.PreloadStringValue(file.Text, propertyName);
    }

    /// <summary>What the save object holds now, for a person to read.</summary>
    public string GetIndentedJsonString() => ToText(indented: true);

    /// <summary>What the file would hold, for a copy elsewhere.</summary>
    public string ExternalSaveData(bool disableEncryption = false, bool indented = false) =>
        disableEncryption ? ToText(indented) : _file.Encrypt(ToText(indented));

    /// <summary>Takes in such a copy. False if it belongs to another machine, when nothing has changed, or breaks off.</summary>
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

    /// <param name="Text">None when it is unreadable.</param>
    /// <param name="IsWhole">Nothing is wrong with the file.</param>
    /// <param name="IsSecond">The text comes from the second copy.</param>
    /// <param name="IsOld">The file has changed since that copy, and the disk does not hand it out.</param>
    readonly record struct FileText(bool Exists, string? Text, bool IsWhole = false, bool IsSecond = false, bool IsOld = false);

    FileText ReadFile()
    {
        bool exists = _file.Exists;
        string? text = null;
        var error = exists ? SafeCall.Catch(() => text = _file.Read()) : null;
        FileDecrypted = Locked && text != null;
        bool isWhole = IsWhole(text);
        if (isWhole && !SaveBackups.ArePreferred) return new(exists, text, IsWhole: true);
        if (_file.ReadBackup() is var second && IsWhole(second))
            return new(exists, second, IsSecond: true, IsOld: error != null && !SaveBackups.IsUpToDate(_file.FilePath));
        if (error != null) throw error;
        return new(exists, text, isWhole);
    }

    static bool IsWhole(string? text) => text != null && !text.Contains(NoText) && JsonDataStorageUtils.ReadWhole(text) != null;

    /// <returns>False when the disk failed.</returns>
    bool TakeIn(FileText file, Exception? diskError, bool overrideExisting)
    {
        if (diskError == null) SafeCall.Invoke(() => TakeIn(file, overrideExisting), "loading");
        else GameLog.Warn($"{_file.Name} cannot be read and stays as it is: {diskError.Message}");
        CannotSave |= IsUnread;
        SafeCall.Invoke(Content.OnLoaded, "loading");
        if (file.IsSecond) Save(); // else the next start would find the lost one again
        return diskError == null;
    }

    void TakeIn(FileText file, bool overrideExisting)
    {
        SaveFileExists = file.Exists;
        _knowsFile = file.Exists && !file.IsOld;
        CannotSave = false;
        if (file.Text == null) WriteDefaults();
        var error = file.Text == null ? null : SafeCall.Catch(() => ParseData(file.Text, overrideExisting));
        if (file.IsSecond) GameLog.Warn($"the second copy of {_file.Name} is taken{(file.IsOld ? ", and the file stays as it is" : "")}");
        if (!_knowsFile) return;
        if (file.IsWhole && error == null)
        {
            _file.KeepBackup();
            return;
        }
        GameLog.Warn($"{_file.Name} is damaged or from another machine, a copy of it is kept. {error?.Message}");
        KeepCopy();
    }

    /// <summary>Nothing is written over a damaged file before that. On a full disk it takes more than one try.</summary>
    bool KeepCopy()
    {
        var failure = SafeCall.Catch(_file.KeepCopy);
        if (failure != null && !_awaitsCopy) GameLog.Warn($"{_file.Name} cannot be copied, so it stays as it is: {failure.Message}");
        if (_awaitsCopy = failure != null) CannotSave = true;
        return !_awaitsCopy;
    }

    /// <summary>A disk that is full or read-only fails every second: the log tells when that begins and when it ends.</summary>
    /// <returns>Whether all went well.</returns>
    bool Note(Exception? error)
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
