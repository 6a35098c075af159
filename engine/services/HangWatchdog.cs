namespace Engine;

/// <summary>
/// Logs a warning when the game has not run a frame for five seconds. Pauses, the time before the first call of <see cref="GetReport"/> and
/// the time for which the computer sleeps do not count.
/// </summary>
public static class HangWatchdog
{
    const int HangSeconds = 5, TestHangSeconds = 10;

    sealed class State
    {
        public ManualResetEventSlim? Ended;
        public volatile bool IsWatching;
        public int Seconds;
        public volatile string? Report;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>
    /// Starts a thread that watches for hangs. Does nothing in tests, which call <see cref="CountSecond"/> instead of waiting.
    /// </summary>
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
        if (!state.IsWatching || Run.Current.IsPaused || Interlocked.Increment(ref state.Seconds) != HangSeconds) return;
        state.Report = $"the game has stood still for {HangSeconds} seconds";
        GameLog.Warn(state.Report);
    }

    /// <summary>
    /// Returns the warning about the last hang. To be called once a frame, because each call also shows that the game is running.
    /// </summary>
    /// <returns>The warning about a hang that has not been reported yet; null if there was none.</returns>
    public static string? GetReport()
    {
        var state = ThisRun.Value;
        state.IsWatching = true;
        Interlocked.Exchange(ref state.Seconds, 0);
        return state.Report;
    }

    /// <summary>Deletes the warning about the last hang. To be called when this warning has been reported.</summary>
    public static void ReportSent() => ThisRun.Value.Report = null;

    /// <summary>Lets the game hang for ten seconds, so that a developer can test the warning about hangs.</summary>
    public static void TestHang()
    {
        if (!Run.Current.Options.IsInteractive) return;
        using var never = new ManualResetEventSlim();
        never.Wait(TimeSpan.FromSeconds(TestHangSeconds));
    }
}
