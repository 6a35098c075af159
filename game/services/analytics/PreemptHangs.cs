namespace Game;

/// <summary>Lets the watchdog know that the game goes on.</summary>
public sealed class PreemptHangs : Component
{
    protected override void OnCreated() => StartTracking();

    protected override void OnFrame()
    {
        if (!string.IsNullOrEmpty(HangWatchdog.GetReport())) HangWatchdog.ReportSent();
    }

    protected override void OnDestroyed() => StopTracking();

    public static void StartTracking() => HangWatchdog.Start();
    public static void StopTracking() => HangWatchdog.Stop();

    /// <summary>Lets the game hang, for developers who want to see the warning.</summary>
    public static void OnTestButtonClicked()
    {
        StartTracking();
        HangWatchdog.TestHang();
    }
}
