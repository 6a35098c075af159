namespace Framework;

/// <summary>
/// Saves several files together: after a crash, either all of them have their new contents or all have their old ones, unless another
/// program has locked one of them. The new contents are first written to temporary files, which are then listed in another file. If the
/// game is killed after that, the next start replaces the old files with the temporary ones.
/// </summary>
public sealed class SaveTransaction
{
    enum Failure
    {
        None,

        /// <summary>A temporary file could not be written. The save files keep their old contents.</summary>
        Refused,

        /// <summary>
        /// The game paused or ended while another program locked a save file. The temporary files with the new contents stay on the disk
        /// and replace the save files later.
        /// </summary>
        Locked,
    }

    /// <summary>The open transaction, or the last one if none is open.</summary>
    static readonly PerRun<SaveTransaction> Latest = new(CompletePreviousRun);

    readonly List<string> _names = [];

    /// <summary>
    /// Whether this transaction may wait until a locked save file is free. False if the previous transaction has failed because of a locked
    /// file.
    /// </summary>
    readonly bool _waitsForLocks;

    /// <summary>Whether files that are saved now can become part of this transaction.</summary>
    bool _isOpen;
    Failure _failure;

    SaveTransaction(bool waitsForLocks) => _waitsForLocks = waitsForLocks;

    static string ListPath => DataStorageUtils.GetFilePath("saved-together");

    /// <summary>
    /// Whether the last transaction failed because a new file could not be written. All of its files then keep their old contents.
    /// </summary>
    public static bool IsRefused => Latest.Value._failure == Failure.Refused;

    /// <summary>Whether a transaction is open, so that files that are saved now can become part of it.</summary>
    internal static bool IsOpen => Latest.Value._isOpen;

    /// <summary>
    /// Completes a transaction that the previous run of the game has left incomplete. To be called before any save is read.
    /// </summary>
    internal static void Begin() => _ = Latest.Value;

    static SaveTransaction CompletePreviousRun()
    {
        if (File.Exists(ListPath)) SafeCall.Invoke(static () => ReplaceListedFiles(waitsForLocks: true), "finishing the last saves");
        return new(waitsForLocks: true);
    }

    /// <summary>
    /// Tries again to save the files of a transaction that was stopped by a locked file. To be called before a file is saved without a
    /// transaction.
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
    /// Deletes the list of the temporary files. Otherwise, the next start could replace a save file with a temporary file that is
    /// incomplete after a crash.
    /// </summary>
    static void DeleteList() => File.Delete(ListPath);

    static IEnumerable<string> GetPaths(IEnumerable<string> names) => names.Select(static name => DataStorageUtils.GetFilePath(name));

    /// <summary>
    /// Runs an action that saves files, and treats these files as one transaction. If a file cannot be replaced, the action runs again and
    /// saves each file by itself, unless the game is paused.
    /// </summary>
    /// <returns>False if all of the files have to be saved again, because one could not be written or is still locked by another
    /// program.</returns>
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

    /// <summary>Writes the new content of a file to a temporary file, as a part of the open transaction.</summary>
    /// <returns>False if no transaction is open.</returns>
    internal static bool TryWrite(string name, Action<Stream> write)
    {
        var transaction = Latest.Value;
        if (!transaction._isOpen) return false;
        transaction.WriteTemporary(DataStorageUtils.GetFilePath(name), write);
        if (!transaction._names.Contains(name)) transaction._names.Add(name);
        return true;
    }

    /// <summary>
    /// Discards the new content of a save file that is being deleted. Otherwise, the transaction would create the file again.
    /// </summary>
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
        // If the game is killed while it replaces the save files, its next start uses this list to replace the remaining ones. A single
        // file needs no list, because it is replaced in one step.
        if (_names.Count > 1) WriteList();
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
