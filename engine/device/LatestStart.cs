using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// Notices when the player starts the game on another computer while it is still open on this one. If a cloud service copies the save
/// folder between the two, both games would overwrite each other's progress. So each start writes its time and its computer into a file
/// next to the saves.
/// </summary>
sealed class LatestStart
{
    static readonly TimeSpan TimeBetweenChecks = TimeSpan.FromSeconds(1);

    readonly string _file = Path.Combine(StandardPaths.SaveDataDirectory, "latest-start");
    readonly string _computer = DeviceId.GetLineOfComputer(DeviceId.SystemFiles);

    /// <summary>
    /// The time of this start, in seconds since 1970. Always higher than the time in the file, even if the clock of a computer is wrong. If
    /// the file could not be read, this is the highest number, so that no other start counts as later.
    /// </summary>
    readonly long _time = long.MaxValue;

    DateTime _lastCheck;

    /// <summary>
    /// Records that the game was started on this computer. To be called after <see cref="DataFolderLock"/> has refused a second start.
    /// </summary>
    public LatestStart()
    {
        try
        {
            _time = Math.Max(new DateTimeOffset(Run.Clock.UtcNow).ToUnixTimeSeconds(), Read(waits: true).Time + 1);
            Write(waits: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"other computers will not notice this start: {e.Message}");
        }
    }

    /// <summary>
    /// Looks for a later start on another computer, at most once a second. If the file contains an earlier one, writes this start again:
    /// after a conflict, a cloud service can keep the file of the earlier start, whose game would then never notice this one. To be called
    /// in every frame.
    /// </summary>
    /// <returns>The name of the other computer, or null if there was no later start.</returns>
    public string? FindOtherComputer()
    {
        var now = Run.Clock.UtcNow; // jumps when the computer wakes up, so that the game looks before it saves
        if ((now - _lastCheck).Duration() < TimeBetweenChecks) return null;
        _lastCheck = now;
        try
        {
            var (time, computer, name) = Read(waits: false);
            if (computer == null || computer == _computer || _time == long.MaxValue) return null;
            int order = time.CompareTo(_time);
            if (order == 0) order = string.CompareOrdinal(computer, _computer); // two computers that were offline can have started at the same time
            if (order > 0) return name;
            Write(waits: false);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null; // a cloud service may be replacing the file; the next check tries again
        }
    }

    /// <param name="waits">Whether to wait for up to two seconds if another program locks the file.</param>
    void Write(bool waits)
    {
        byte[] content = Encoding.UTF8.GetBytes(string.Create(CultureInfo.InvariantCulture, $"{_time}\n{_computer}\n{Environment.MachineName}"));
        SafeFile.WriteTemporary(_file, stream => stream.Write(content));
        SafeFile.Replace([_file], waits);
    }

    /// <param name="waits">Whether to wait for up to two seconds if another program locks the file.</param>
    /// <returns>The latest start on any computer. If the file is missing or damaged, the time is 0 and the other values are null.</returns>
    (long Time, string? Computer, string? Name) Read(bool waits)
    {
        string text = File.Exists(_file) ? SafeFile.Read(_file, waits) : "";
        return text.Split('\n', StringSplitOptions.TrimEntries) is [var time, var computer, var name, ..]
            && long.TryParse(time, CultureInfo.InvariantCulture, out long seconds) ? (seconds, computer, name) : default;
    }
}
