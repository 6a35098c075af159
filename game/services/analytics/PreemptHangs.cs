namespace Game;

/// <summary>Lets the watchdog know that the game goes on.</summary>
public sealed class PreemptHangs : Component
{
    protected override void OnCreated() => HangWatchdog.Start();

    protected override void OnFrame()
    {
        if (!string.IsNullOrEmpty(HangWatchdog.GetReport())) HangWatchdog.ReportSent();
    }

    protected override void OnDestroyed() => HangWatchdog.Stop();

    /// <summary>Lets the game hang, for developers who want to see the warning.</summary>
    public static void OnTestButtonClicked()
    {
        HangWatchdog.Start();
        HangWatchdog.TestHang();
    }
}
