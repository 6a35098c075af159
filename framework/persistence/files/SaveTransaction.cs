namespace Framework;

/// <summary>
/// Saves that count together or not at all. All are written beside the old files, then a list of them: from that moment on the new ones
/// count, and a start that finds the list puts in place what a crash has left beside.
/// </summary>
public sealed class SaveTransaction
{
    static readonly PerRun<SaveTransaction> ThisRun = new(() => new());

    readonly string _list = DataStorageUtils.GetFilePath("saved-together");
    readonly List<string> _names = [];
    bool _isOpen, _isRefused;

    /// <summary>The game pauses or ends, and something holds the place of a file: the list stays, so that it is put there later.</summary>
    bool _isHeldUp;

    /// <summary>It has waited for that once.</summary>
    bool _isPatient = true;

    SaveTransaction()
    {
        if (File.Exists(_list)) SafeCall.Invoke(FinishLastPass, "finishing the last saves");
    }

    static IEnumerable<string> PathsOf(IEnumerable<string> names) => names.Select(static name => DataStorageUtils.GetFilePath(name));

    /// <summary>Before the first save is read.</summary>
    internal static void Begin() => _ = ThisRun.Value;

    void FinishLastPass()
    {
        try
        {
            SafeFile.Replace(PathsOf(File.ReadAllLines(_list)).Where(SafeFile.IsTemporary), waits: _isPatient);
        }
        finally
        {
            File.Delete(_list); // later files beside may be half written
        }
    }

    /// <summary>Before anything else is written beside the old files.</summary>
    internal static void CompleteInterrupted()
    {
        var pass = ThisRun.Value;
        if (!pass._isHeldUp) return;
        pass._isHeldUp = false;
        SafeCall.Catch(pass.FinishLastPass); // what still fails is written anew
    }

    /// <summary>The disk refused one of the last saves, so none of them counts.</summary>
    public static bool IsRefused => ThisRun.Value._isRefused;

    /// <summary>What is saved in this call counts together. If something blocks the place of a file, each is saved by itself.</summary>
    /// <returns>False when the disk refused a file: all the old ones still count.</returns>
    public static bool Try(Action save)
    {
        var pass = ThisRun.Value;
        pass._isPatient = !pass._isHeldUp;
        CompleteInterrupted();
        pass._names.Clear();
        (pass._isOpen, pass._isRefused) = (true, false);
        save();
        pass._isOpen = false;
        if (!pass._isRefused && SafeCall.Catch(pass.End) != null && !pass._isRefused && !pass._isHeldUp) save();
        return !pass._isRefused && !pass._isHeldUp;
    }

    /// <summary>Writes a file beside the old one.</summary>
    /// <returns>False when no pass is open.</returns>
    internal static bool TryWrite(string name, Action<Stream> write)
    {
        var pass = ThisRun.Value;
        if (!pass._isOpen) return false;
        pass.WriteBeside(DataStorageUtils.GetFilePath(name), write);
        if (!pass._names.Contains(name)) pass._names.Add(name);
        return true;
    }

    void WriteBeside(string file, Action<Stream> write)
    {
        try
        {
            SafeFile.WriteTemporary(file, write, flush: Run.Current.IsPaused);
        }
        catch (IOException)
        {
            _isRefused = true;
            throw;
        }
    }

    void End()
    {
        if (_names.Count > 1) KeepList();
        try
        {
            SafeFile.Replace(PathsOf(_names), waits: _isPatient && Run.Current.IsPaused);
        }
        catch when (Run.Current.IsPaused)
        {
            if (_names.Count == 1) KeepList();
            _isHeldUp = true;
            throw;
        }
        finally
        {
            if (!_isHeldUp) File.Delete(_list); // later files beside may be half written
        }
    }

    void KeepList()
    {
        WriteBeside(_list, WriteList);
        SafeFile.Replace(_list);
    }

    void WriteList(Stream stream)
    {
        using var text = new StreamWriter(stream, leaveOpen: true);
        foreach (string name in _names) text.WriteLine(name);
    }
}
