using System.Collections.Concurrent;
using System.Text;

namespace Framework;

/// <summary>
/// A second copy of each save, for when the first is lost to a power cut, to a cleaning tool, or to another computer that shares the
/// folder. It is always flushed to the disk. Each machine has its own, in a folder beside the saves.
/// </summary>
public sealed class SaveBackups
{
    const double SecondsBetween = 600;

    static readonly PerRun<SaveBackups> ThisRun = new(() => new());

    /// <summary>By name, what stands in a save and not yet in its copy.</summary>
    readonly ConcurrentDictionary<string, string> _changed = new();

    readonly string _folder = StandardPaths.SaveBackupDirectory;

    readonly Lock _writing = new();
    double _due = double.PositiveInfinity;
    bool _arePreferred;

    /// <summary>Who deletes all his saves wants to begin anew.</summary>
    SaveBackups()
    {
        bool areSavesGone = false; // unless a look into the folder says so
        SafeCall.Catch(() => areSavesGone = Directory.Exists(_folder) && !Directory.EnumerateFiles(DataStorageUtils.GetSaveFolderPath(), "*.dat").Any());
        if (!areSavesGone) return;
        GameLog.Write("all saves are gone: a new game begins");
        SafeCall.Invoke(() => Directory.Delete(_folder, recursive: true), "deleting the copies of old saves");
    }

    /// <summary>Before the first save is written.</summary>
    internal static void Look() => _ = ThisRun.Value;

    /// <summary>The saves themselves have kept the game from starting: what is read comes from the copies.</summary>
    public static bool ArePreferred
    {
        get => ThisRun.Value._arePreferred;
        set => ThisRun.Value._arePreferred = value;
    }

    /// <summary>The game can be played with the present saves: they are worth a copy, now and from time to time.</summary>
    public static void Begin() => (ThisRun.Value._due, ArePreferred) = (0, false);

    /// <summary>Once a frame: another thread writes them when it is time.</summary>
    internal static void Step()
    {
        var copies = ThisRun.Value;
        if (Run.Clock.RealNow < copies._due) return;
        copies._due = Run.Clock.RealNow + SecondsBetween;
        Run.Work(copies.Write);
    }

    /// <summary>When the game pauses or ends.</summary>
    internal static void WriteNow()
    {
        if (double.IsFinite(ThisRun.Value._due)) ThisRun.Value.Write();
    }

    /// <summary>What stands in a save from now on.</summary>
    internal static void Note(string name, string letters) => ThisRun.Value._changed[name] = letters;

    /// <returns>None when there is none, or when it cannot be read either.</returns>
    internal static string? Read(string name)
    {
        string? letters = null;
        string copy = ThisRun.Value.PathOf(name);
        if (File.Exists(copy)) SafeCall.Catch(() => letters = File.ReadAllText(copy));
        return letters;
    }

    /// <summary>Since the save was written.</summary>
    internal static bool IsMade(string save) => File.GetLastWriteTimeUtc(ThisRun.Value.PathOf(Path.GetFileName(save))) >= File.GetLastWriteTimeUtc(save);

    internal static void Delete(string name)
    {
        var copies = ThisRun.Value;
        lock (copies._writing)
        {
            copies._changed.TryRemove(name, out _);
            if (Directory.Exists(copies._folder)) File.Delete(copies.PathOf(name));
        }
    }

    string PathOf(string name) => Path.Join(_folder, name);

    void Write()
    {
        lock (_writing)
        {
            foreach (var changed in _changed)
            {
                var (name, letters) = changed;
                if (SafeCall.Catch(() => Write(name, letters)) is { } error) GameLog.Warn($"{name} gets no second copy yet: {error.Message}");
                else _changed.TryRemove(changed); // unless it has changed again
            }
        }
    }

    /// <summary>Waits for nobody who holds the place: the save itself is there.</summary>
    void Write(string name, string letters)
    {
        Directory.CreateDirectory(_folder);
        SafeFile.WriteTemporary(PathOf(name), stream => stream.Write(Encoding.UTF8.GetBytes(letters)), flush: true);
        SafeFile.Replace([PathOf(name)], waits: false);
    }
}
