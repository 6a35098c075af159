namespace Game;

/// <summary>Tells the <see cref="HangWatchdog"/> each frame that the game is still running.</summary>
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

    /// <summary>Makes the game hang for some seconds, so that developers can see the warning of the watchdog.</summary>
    public static void OnTestButtonClicked()
    {
        StartTracking();
        HangWatchdog.TestHang();
    }
}
