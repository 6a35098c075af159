namespace Engine;

/// <summary>
/// Notices when the game stands still. It counts seconds by itself, and each frame begins them anew: so neither a pause nor a machine
/// that sleeps is a stall, and nothing is one before the first frame.
/// </summary>
public static class HangWatchdog
{
    const int Longest = 5, TestSeconds = 10;

    sealed class State
    {
        public ManualResetEventSlim? Ended;
        public volatile bool IsWatching;
        public int Seconds;
        public volatile string? Report;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>Where nobody plays, time is the test's.</summary>
    public static void Start()
    {
        if (ThisRun.Value.Ended != null || !Run.Current.Options.IsInteractive) return;
        var ended = ThisRun.Value.Ended = new();
        var thread = new Thread(() =>
        {
            while (!ended.Wait(1000)) CountSecond();
        });
        thread.IsBackground = true;
        thread.Start();
    }

    public static void Stop()
    {
        ThisRun.Value.Ended?.Set();
        ThisRun.Value.Ended = null;
        ThisRun.Value.IsWatching = false;
    }

    internal static void CountSecond()
    {
        var state = ThisRun.Value;
        if (!state.IsWatching || Run.Current.IsPaused || Interlocked.Increment(ref state.Seconds) != Longest) return;
        state.Report = $"the game has stood still for {Longest} seconds";
        GameLog.Warn(state.Report);
    }

    /// <summary>Tells the watchdog that the game is alive. Called once a frame.</summary>
    /// <returns>What was written about a stall before it.</returns>
    public static string? GetReport()
    {
        var state = ThisRun.Value;
        state.IsWatching = true;
        Interlocked.Exchange(ref state.Seconds, 0);
        return state.Report;
    }

    /// <summary>Forgets the report, since it was sent.</summary>
    public static void ReportSent() => ThisRun.Value.Report = null;

    /// <summary>Stands still, for a developer who wants to see the warning.</summary>
    public static void TestHang()
    {
        if (!Run.Current.Options.IsInteractive) return;
        using var never = new ManualResetEventSlim();
        never.Wait(TimeSpan.FromSeconds(TestSeconds));
    }
}
