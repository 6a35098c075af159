using System.Collections.Concurrent;
using System.Text;

namespace Framework;

/// <summary>
/// Keeps a backup of each save file, in case the file is lost to a power cut, a cleaning tool or another computer that shares the folder.
/// Each <see cref="Device.Id"/> has a backup folder of its own. Backups are always flushed to the disk.
/// </summary>
public sealed class SaveBackups
{
    const double SecondsBetweenBackups = 600;

    static readonly PerRun<SaveBackups> ThisRun = new(() => new());

    /// <summary>The contents of the save files that have to be written to the backups, by file name.</summary>
    readonly ConcurrentDictionary<string, string> _changed = new();

    readonly string _folder = StandardPaths.SaveBackupDirectory;

    readonly Lock _writeLock = new();
    double _due = double.PositiveInfinity;
    bool _arePreferred;

    /// <summary>Deletes the backups if there is no save file, because a player who deletes all saves wants to start a new game.</summary>
    SaveBackups()
    {
        bool areSavesGone = false; // stays false if the folder cannot be read
        SafeCall.Catch(() => areSavesGone = Directory.Exists(_folder) && !Directory.EnumerateFiles(DataStorageUtils.GetSaveFolderPath(), "*.dat").Any());
        if (!areSavesGone) return;
        GameLog.Write("all saves are gone: a new game begins");
        SafeCall.Invoke(() => Directory.Delete(_folder, recursive: true), "deleting the copies of old saves");
    }

    /// <summary>Calls the constructor, which looks for existing saves. To be called before any save is written.</summary>
    internal static void Initialize() => _ = ThisRun.Value;

    /// <summary>Whether backups are read even if the save files are intact, because the game could not start with the save files.</summary>
    public static bool ArePreferred
    {
        get => ThisRun.Value._arePreferred;
        set => ThisRun.Value._arePreferred = value;
    }

    /// <summary>Writes backups from now on, every ten minutes. To be called when the game has started successfully.</summary>
    public static void Begin() => (ThisRun.Value._due, ArePreferred) = (0, false);

    /// <summary>Writes the backups on another thread if they are due. To be called in every frame.</summary>
    internal static void Step()
    {
        var backups = ThisRun.Value;
        if (Run.Clock.RealNow < backups._due) return;
        backups._due = Run.Clock.RealNow + SecondsBetweenBackups;
        Run.Work(backups.Write);
    }

    /// <summary>Writes the backups at once if <see cref="Begin"/> was called before. To be called when the game pauses or ends.</summary>
    internal static void WriteNow()
    {
        if (double.IsFinite(ThisRun.Value._due)) ThisRun.Value.Write();
    }

    /// <summary>Stores the content of a save file for the next time that backups are written.</summary>
    internal static void Add(string name, string content) => ThisRun.Value._changed[name] = content;

    /// <returns>The content of the backup, or null if the backup does not exist or cannot be read.</returns>
    internal static string? Read(string name)
    {
        string? content = null;
        string backup = ThisRun.Value.PathOf(name);
        if (File.Exists(backup)) SafeCall.Catch(() => content = File.ReadAllText(backup));
        return content;
    }

    /// <summary>Whether the backup was written after the save file.</summary>
    internal static bool IsUpToDate(string saveFile) =>
        File.GetLastWriteTimeUtc(ThisRun.Value.PathOf(Path.GetFileName(saveFile))) >= File.GetLastWriteTimeUtc(saveFile);

    internal static void Delete(string name)
    {
        var backups = ThisRun.Value;
        lock (backups._writeLock)
        {
            backups._changed.TryRemove(name, out _);
            if (Directory.Exists(backups._folder)) File.Delete(backups.PathOf(name));
        }
    }

    string PathOf(string name) => Path.Join(_folder, name);

    void Write()
    {
        lock (_writeLock)
        {
            foreach (var changed in _changed)
            {
                var (name, content) = changed;
                if (SafeCall.Catch(() => Write(name, content)) is { } error) GameLog.Warn($"{name} gets no second copy yet: {error.Message}");
                else _changed.TryRemove(changed); // does not remove newer content that was added during the write
            }
        }
    }

    /// <summary>
    /// Writes a backup. If another program locks the old backup, this throws without waiting, because the save file itself is already
    /// written.
    /// </summary>
    void Write(string name, string content)
    {
        Directory.CreateDirectory(_folder);
        SafeFile.WriteTemporary(PathOf(name), stream => stream.Write(Encoding.UTF8.GetBytes(content)), flush: true);
        SafeFile.Replace([PathOf(name)], waits: false);
    }
}
