namespace Framework;

/// <summary>
/// Saves that count together or not at all. All are written beside the old files, then a list of them: from that moment on the new ones
/// count, and a start that finds the list puts in place what a crash has left beside.
/// </summary>
public sealed class SavePass
{
    static readonly PerRun<SavePass> Here = new(() => new());

    readonly string _list = DataStorageUtils.GetFilePath("saved-together");
    readonly List<string> _names = [];
    bool _isOpen, _isRefused;

    SavePass()
    {
        if (File.Exists(_list)) Guard.Call(FinishLastPass, "finishing the last saves");
    }

    /// <summary>Before the first save is read.</summary>
    internal static void Begin() => _ = Here.Value;

    void FinishLastPass() => PutInPlace(File.ReadAllLines(_list).Where(static name => SafeFile.IsBeside(DataStorageUtils.GetFilePath(name))));

    /// <summary>The disk refused one of the last saves, so none of them counts.</summary>
    public static bool IsRefused => Here.Value._isRefused;

    /// <summary>What is saved in this call counts together. If something blocks the place of a file, each is saved by itself.</summary>
    /// <returns>False when the disk refused a file: all the old ones still count.</returns>
    public static bool Try(Action save)
    {
        var pass = Here.Value;
        pass._names.Clear();
        (pass._isOpen, pass._isRefused) = (true, false);
        save();
        pass._isOpen = false;
        if (!pass._isRefused && Guard.Catch(pass.End) != null && !pass._isRefused) save();
        return !pass._isRefused;
    }

    /// <summary>Writes a file beside the old one.</summary>
    /// <returns>False when no pass is open.</returns>
    internal static bool TryWrite(string name, Action<Stream> write)
    {
        var pass = Here.Value;
        if (!pass._isOpen) return false;
        pass.WriteBeside(DataStorageUtils.GetFilePath(name), write);
        pass._names.Add(name);
        return true;
    }

    void WriteBeside(string file, Action<Stream> write)
    {
        try
        {
            SafeFile.WriteBeside(file, write, flush: Run.Current.IsPaused);
        }
        catch (IOException)
        {
            _isRefused = true;
            throw;
        }
    }

    void End()
    {
        if (_names.Count > 1)
        {
            WriteBeside(_list, WriteList);
            SafeFile.Replace(_list);
        }
        PutInPlace(_names);
    }

    void WriteList(Stream stream)
    {
        using var text = new StreamWriter(stream, leaveOpen: true);
        foreach (string name in _names) text.WriteLine(name);
    }

    void PutInPlace(IEnumerable<string> names)
    {
        try
        {
            foreach (string name in names) SafeFile.Replace(DataStorageUtils.GetFilePath(name));
        }
        finally
        {
            File.Delete(_list); // later files beside may be half written
        }
    }
}
