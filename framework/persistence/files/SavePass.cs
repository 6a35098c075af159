namespace Framework;

/// <summary>
/// Saves that count together or not at all. All are written beside the old files, then a list of them: from that moment on the new ones
/// count, and a start that finds the list puts in place what a crash has left beside.
/// </summary>
public sealed class SavePass
{
    static readonly PerRun<SavePass> Here = new(() => new());

    readonly string _list = PathOf("saved-together");
    readonly List<string> _names = [];
    bool _isOpen;

    SavePass()
    {
        if (File.Exists(_list)) Guard.Call(FinishLastPass, "finishing the last saves");
    }

    /// <summary>Before the first save is read.</summary>
    internal static void Begin() => _ = Here.Value;

    void FinishLastPass() => PutInPlace(File.ReadAllLines(_list).Where(static name => SafeFile.IsBeside(PathOf(name))));

    /// <summary>What is saved in this call counts together.</summary>
    /// <returns>False when the disk failed. Then some of it may not be in its place, and has to be saved by itself.</returns>
    public static bool Try(Action save)
    {
        var pass = Here.Value;
        pass._isOpen = true;
        save();
        pass._isOpen = false;
        bool isDone = Guard.Catch(pass.End) == null;
        pass._names.Clear();
        return isDone;
    }

    /// <summary>For a file that is written beside.</summary>
    /// <returns>False when no pass is open.</returns>
    internal static bool TryJoin(string name)
    {
        var pass = Here.Value;
        if (pass._isOpen) pass._names.Add(name);
        return pass._isOpen;
    }

    static string PathOf(string name) => Path.Combine(Device.DataFolder, name);

    void End()
    {
        if (_names.Count > 1) SafeFile.Write(_list, WriteList, flush: Run.Current.IsPaused);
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
            foreach (string name in names) SafeFile.Replace(PathOf(name));
        }
        finally
        {
            File.Delete(_list); // later files beside may be half written
        }
    }
}
