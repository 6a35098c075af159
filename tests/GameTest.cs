using System.Reflection;

namespace Tests;

/// <summary>A clock that stands still until a test calls <see cref="Move"/>.</summary>
public sealed class HandTime(DateTimeOffset start) : TimeProvider
{
    long _ticks;
    DateTimeOffset _utc = start;

    public HandTime() : this(new(2031, 5, 4, 12, 0, 0, TimeSpan.Zero)) { }

    public void Move(double seconds)
    {
        _ticks += (long)(seconds * TimeSpan.TicksPerSecond);
        _utc += TimeSpan.FromSeconds(seconds);
    }

    public override long GetTimestamp() => _ticks;
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override DateTimeOffset GetUtcNow() => _utc;
    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
}

/// <summary>Runs the game's background work at once on the calling thread, so that tests do not have to wait for other threads.</summary>
sealed class OnTheSpot : TaskScheduler
{
    readonly Queue<Task> _waiting = [];

    /// <summary>Whether background work is delayed, as by a slow disk. The delayed work runs as soon as this is set to false.</summary>
    public bool IsBusy
    {
        get;
        set
        {
            field = value;
            while (!value && _waiting.TryDequeue(out var task)) TryExecuteTask(task);
        }
    }

    protected override void QueueTask(Task task)
    {
        if (IsBusy) _waiting.Enqueue(task);
        else TryExecuteTask(task);
    }

    protected override bool TryExecuteTaskInline(Task task, bool wasQueued) => !wasQueued && TryExecuteTask(task);
    protected override IEnumerable<Task> GetScheduledTasks() => _waiting;
}

/// <summary>
/// The base class of tests that need a game. Each test gets a new game, and fails if there were errors that it did not expect.
/// </summary>
public abstract partial class GameTest : IDisposable
{
    /// <param name="content">The assemblies in which the game finds its scenes and data assets.</param>
    protected GameTest(params Assembly[] content) : this(new RunOptions { Content = content }) { }

    protected GameTest(RunOptions options) =>
        Run = Begin(options with { Time = Time, Seed = 1, DataFolder = Folder, Workers = new OnTheSpot() });

    Run Begin(RunOptions options)
    {
        var run = new Run(options);
        Device.Id = "test"; // a fixed ID, because the names and scores of the player's rivals depend on it
        Sound.Played += Heard.Add;
        return run;
    }

    /// <summary>
    /// Ends the game, and creates a new one with the same files. Tests of the whole game then have to call
    /// <see cref="WholeGameTest.Start"/>.
    /// </summary>
    /// <param name="killed">Whether the game ends without being able to save.</param>
    protected void Restart(bool killed = false)
    {
        if (!killed) Run.ShutDown();
        AssertNoFaults();
        Run = Begin(Run.Options);
    }

    /// <summary>
    /// Creates a new game with the same files after the last one has ended. If a reminder is given, the new game begins as if the player
    /// had clicked on it.
    /// </summary>
    protected void Restart(Reminder? clicked) => Run = Begin(Run.Options with { Reminder = clicked });

    /// <summary>
    /// The folder for the files of this test's game. The game creates the folder when it first reads or writes a file there.
    /// </summary>
    protected string Folder { get; } =
        Environment.GetEnvironmentVariable("SAVE_FOLDER") ?? Path.Combine(Path.GetTempPath(), "unitor-" + Guid.NewGuid().ToString("N"));

    protected HandTime Time { get; } = new();
    protected Run Run { get; private set; }

    /// <summary>All short sounds that the game has played, including muted ones.</summary>
    protected List<Playback> Heard { get; } = [];

    /// <summary>Notes that a test makes when something happens, to check the order of events with <see cref="TakeLog"/>.</summary>
    protected List<string> Log { get; } = [];

    protected string TakeLog()
    {
        string said = string.Join(" ", Log);
        Log.Clear();
        return said;
    }

    protected void Frame(int count = 1, float seconds = 0.1f)
    {
        for (int i = 0; i < count; i++)
        {
            Time.Move(seconds);
            Run.Step(seconds, minimised: false);
        }
    }

    /// <summary>Writes the file with remote values that replace those of the server. The game reads this file after each fetch.</summary>
    protected void WriteRemoteValues(string json) => WriteOutside("remote-config.json", json);

    /// <summary>Writes the settings of the online services. The game reads them only once after each start.</summary>
    protected void WriteServiceSettings(string json) => WriteOutside("settings.json", json);

    void WriteOutside(string name, string json)
    {
        string services = Directory.CreateDirectory(Path.Combine(Folder, "services")).FullName;
        File.WriteAllText(Path.Combine(services, name), json);
    }

    /// <summary>
    /// Sets a remote value while the game runs. A setting that the game has already read keeps its old value until the next start.
    /// </summary>
    /// <param name="json">The new value, in JSON.</param>
    protected void SetRemotely(string key, string json)
    {
        WriteRemoteValues($"{{\"{key}\": {json}}}");
        RemoteConfigFetcher.Fetch();
        Frame(10);
    }

    /// <summary>
    /// Checks that the oldest error in the game's list contains this text, and removes it. To be called after the test has provoked an
    /// error.
    /// </summary>
    protected void ExpectFault(string message)
    {
        Assert.True(Run.Faults.TryDequeue(out var fault), $"No fault \"{message}\".");
        Assert.Contains(message, fault.ToString());
    }

    /// <summary>Fails if the game has logged an error, and shows the stack traces of all logged errors.</summary>
    protected void AssertNoFaults() => Assert.True(
        Run.Faults.IsEmpty, string.Join(Environment.NewLine, Run.Faults.Select(static fault => $"{fault}{Environment.NewLine}{fault.Error?.StackTrace}")));

    /// <summary>
    /// Runs an action after 0.3 seconds, as if another program did it. Uses a thread of its own, since a timer can be late on a busy
    /// machine.
    /// </summary>
    protected static void Soon(Action action) => new Thread(() =>
    {
        Thread.Sleep(300);
        action();
    }).Start();

    /// <summary>Returns the contents of all files that the game has written, by their paths.</summary>
    protected Dictionary<string, byte[]> ReadFiles() =>
        Directory.GetFiles(Folder, "*", SearchOption.AllDirectories).ToDictionary(static file => file, File.ReadAllBytes);

    /// <summary>Restores all files of the game to the state that <see cref="ReadFiles"/> has returned.</summary>
    protected void WriteFiles(Dictionary<string, byte[]> files)
    {
        Directory.Delete(Folder, recursive: true);
        foreach (var (file, content) in files)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, content);
        }
    }

    public void Dispose()
    {
        Run.MakeCurrent();
        Run.Dispose();
        if (Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
        AssertNoFaults();
        GC.SuppressFinalize(this);
    }
}
