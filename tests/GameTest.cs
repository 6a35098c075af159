using System.Reflection;

namespace Tests;

/// <summary>A clock that only a test moves.</summary>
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

/// <summary>Does what a worker would do at once, so that no test has to wait for a thread.</summary>
sealed class OnTheSpot : TaskScheduler
{
    readonly Queue<Task> _waiting = [];

    /// <summary>Meanwhile whatever is to be done waits, as for a slow disk.</summary>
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

/// <summary>One fresh game for each test. A fault that the test did not expect fails it.</summary>
public abstract partial class GameTest : IDisposable
{
    /// <param name="content">Where the game finds its scenes and data assets.</param>
    protected GameTest(params Assembly[] content) : this(new RunOptions { Content = content }) { }

    protected GameTest(RunOptions options) =>
        Run = Begin(options with { Time = Time, Seed = 1, DataFolder = Folder, Workers = new OnTheSpot() });

    Run Begin(RunOptions options)
    {
        var run = new Run(options);
        Device.Id = "test"; // with a random one, the rivals would differ from test to test
        Sound.Played += Heard.Add;
        return run;
    }

    /// <summary>Starts the game again over the same files, after it was closed or its process killed.</summary>
    protected void Restart(bool killed = false)
    {
        if (!killed) Run.ShutDown();
        Assert.Empty(Run.Faults);
        Run = Begin(Run.Options);
    }

    /// <summary>Starts the closed game again, by a click on that message.</summary>
    protected void Restart(Reminder? clicked) => Run = Begin(Run.Options with { Reminder = clicked });

    /// <summary>The run's own, made when it first writes there.</summary>
    protected string Folder { get; } =
        Environment.GetEnvironmentVariable("SAVE_FOLDER") ?? Path.Combine(Path.GetTempPath(), "unitor-" + Guid.NewGuid().ToString("N"));

    protected HandTime Time { get; } = new();
    protected Run Run { get; private set; }

    /// <summary>Every short sound that the game has played.</summary>
    protected List<Playback> Heard { get; } = [];

    /// <summary>What happened, for tests that compare an order.</summary>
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

    /// <summary>The file that stands in for remote values, as the next fetch finds it.</summary>
    protected void WriteRemoteValues(string json) => WriteOutside("remote-config.json", json);

    /// <summary>How the outside world behaves, from the next start on.</summary>
    protected void WriteServiceSettings(string json) => WriteOutside("settings.json", json);

    void WriteOutside(string name, string json)
    {
        string services = Directory.CreateDirectory(Path.Combine(Folder, "services")).FullName;
        File.WriteAllText(Path.Combine(services, name), json);
    }

    /// <summary>For what a running game has not asked for yet.</summary>
    /// <param name="json">The value.</param>
    protected void SetRemotely(string key, string json)
    {
        WriteRemoteValues($"{{\"{key}\": {json}}}");
        RemoteConfigFetcher.Fetch();
        Frame(10);
    }

    /// <summary>Takes away the one fault that the test provoked.</summary>
    protected void ExpectFault(string message)
    {
        Assert.True(Run.Faults.TryDequeue(out var fault), $"No fault \"{message}\".");
        Assert.Contains(message, fault.ToString());
    }

    /// <summary>Something outside of the game does this in a moment. Its thread is its own, since a timer comes late on a busy machine.</summary>
    protected static void Soon(Action action) => new Thread(() =>
    {
        Thread.Sleep(300);
        action();
    }).Start();

    /// <summary>All that the game has written, by its path.</summary>
    protected Dictionary<string, byte[]> ReadFiles() =>
        Directory.GetFiles(Folder, "*", SearchOption.AllDirectories).ToDictionary(static file => file, File.ReadAllBytes);

    /// <summary>Takes back whatever has happened to the files since.</summary>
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
        Assert.Empty(Run.Faults);
        GC.SuppressFinalize(this);
    }
}
