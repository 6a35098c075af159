namespace Framework;

/// <summary>
/// Saves several files together: after a crash, either all of the new files count or all of the old ones. The new content first goes into
/// temporary files. Then their names are written to a list: from that moment on the new files count. If the game is killed before they
/// have replaced the old ones, the next start does that.
/// </summary>
public sealed class SaveTransaction
{
    enum Failure
    {
        None,

        /// <summary>The disk refused a new file, so all of the old ones still count.</summary>
        Refused,

        /// <summary>
        /// The game paused or ended while another program locked an old file. The list stays on the disk, so that the new files count and
        /// replace the old ones later.
        /// </summary>
        Locked,
    }

    /// <summary>The running transaction, or else the last one.</summary>
    static readonly PerRun<SaveTransaction> Latest = new(CompletePreviousRun);

    readonly List<string> _names = [];

    /// <summary>
    /// Whether to wait until a locked file is free, when the game pauses or ends. False if a locked file has already stopped the previous
    /// transaction.
    /// </summary>
    readonly bool _waitsForLocks;

    /// <summary>Whether the files that are saved now belong to this transaction.</summary>
    bool _isOpen;
    Failure _failure;

    SaveTransaction(bool waitsForLocks) => _waitsForLocks = waitsForLocks;

    static string ListPath => DataStorageUtils.GetFilePath("saved-together");

    /// <summary>Whether the disk refused one of the files that were last saved together, so that none of them counts.</summary>
    public static bool IsRefused => Latest.Value._failure == Failure.Refused;

    /// <summary>Whether the files that are saved now belong to a transaction.</summary>
    internal static bool IsOpen => Latest.Value._isOpen;

    /// <summary>Completes a transaction that a crash has interrupted. To be called before any save is read.</summary>
    internal static void Begin() => _ = Latest.Value;

    static SaveTransaction CompletePreviousRun()
    {
        if (File.Exists(ListPath)) SafeCall.Invoke(static () => ReplaceListedFiles(waitsForLocks: true), "finishing the last saves");
        return new(waitsForLocks: true);
    }

    /// <summary>
    /// Completes a transaction that a locked file has interrupted. To be called before any other temporary file is written. Files that are
    /// still locked have to be saved again.
    /// </summary>
    internal static void CompleteInterrupted()
    {
        var last = Latest.Value;
        last.CompleteIfLocked(last._waitsForLocks);
    }

    void CompleteIfLocked(bool waitsForLocks)
    {
        if (_failure != Failure.Locked) return;
        _failure = Failure.None;
        SafeCall.Catch(() => ReplaceListedFiles(waitsForLocks));
    }

    static void ReplaceListedFiles(bool waitsForLocks)
    {
        try
        {
            SafeFile.Replace(GetPaths(File.ReadAllLines(ListPath)).Where(SafeFile.HasTemporary), waitsForLocks);
        }
        finally
        {
            DeleteList();
        }
    }

    /// <summary>
    /// Deletes the list as soon as it is no longer needed. Otherwise, the next start would use temporary files that a later crash has left
    /// half written.
    /// </summary>
    static void DeleteList() => File.Delete(ListPath);

    static IEnumerable<string> GetPaths(IEnumerable<string> names) => names.Select(static name => DataStorageUtils.GetFilePath(name));

    /// <summary>
    /// Saves together what the action saves. If an old file cannot be replaced while the game is being played, the action is called again
    /// and saves each file by itself.
    /// </summary>
    /// <returns>False if all of it has to be saved again, because the disk refused a file or another program still locks one.</returns>
    public static bool Try(Action save)
    {
        var previous = Latest.Value;
        var transaction = Latest.Value = new(waitsForLocks: previous._failure != Failure.Locked);
        previous.CompleteIfLocked(waitsForLocks: false);

        transaction._isOpen = true;
        save();
        transaction._isOpen = false;

        var error = transaction._failure == Failure.None ? SafeCall.Catch(transaction.ReplaceFiles) : null;
        if (error != null && transaction._failure == Failure.None) save();
        return transaction._failure == Failure.None;
    }

    /// <summary>Writes a temporary file that belongs to the open transaction.</summary>
    /// <returns>False if no transaction is open.</returns>
    internal static bool TryWrite(string name, Action<Stream> write)
    {
        var transaction = Latest.Value;
        if (!transaction._isOpen) return false;
        transaction.WriteTemporary(DataStorageUtils.GetFilePath(name), write);
        if (!transaction._names.Contains(name)) transaction._names.Add(name);
        return true;
    }

    /// <summary>Discards the new file of a save that is being deleted. Otherwise, it would bring back the save.</summary>
    internal static void Discard(string name)
    {
        Latest.Value._names.Remove(name);
        SafeFile.DeleteTemporary(DataStorageUtils.GetFilePath(name));
    }

    void WriteTemporary(string file, Action<Stream> write)
    {
        try
        {
            SafeFile.WriteTemporary(file, write, flush: Run.Current.IsPaused);
        }
        catch (IOException)
        {
            _failure = Failure.Refused;
            throw;
        }
    }

    void ReplaceFiles()
    {
        if (_names.Count > 1) WriteList(); // a single file is replaced as a whole, or not at all
        try
        {
            SafeFile.Replace(GetPaths(_names), waits: _waitsForLocks && Run.Current.IsPaused);
        }
        catch when (Run.Current.IsPaused)
        {
            if (_names.Count == 1) WriteList();
            _failure = Failure.Locked;
            throw;
        }
        finally
        {
            if (_failure != Failure.Locked) DeleteList();
        }
    }

    void WriteList()
    {
        WriteTemporary(ListPath, WriteNames);
        SafeFile.Replace(ListPath);
    }

    void WriteNames(Stream stream)
    {
        using var text = new StreamWriter(stream, leaveOpen: true);
        foreach (string name in _names) text.WriteLine(name);
    }
}
