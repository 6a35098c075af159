using Raylib_cs;

namespace Engine;

/// <summary>
/// The refresh rate of the monitor that shows the window. Motion only looks even if each frame is visible for the same number of refreshes.
/// </summary>
sealed class MonitorRate
{
    const double SecondsBetweenReadings = 1;

    /// <summary>
    /// The lowest refresh rate that monitors really have: 23.976, which Windows reports as 23. Virtual monitors can report a lower one.
    /// </summary>
    const int MinRefreshRate = 23;

    /// <summary>The refreshes per second; less than <see cref="MinRefreshRate"/> if the rate is unknown.</summary>
    int _rate;
    double _nextReading;

    /// <summary>
    /// Reads the refresh rate about once a second, because the player can move the window to another monitor or change its settings.
    /// </summary>
    /// <param name="now">The time since the window was opened, in seconds.</param>
    public void Update(double now)
    {
        if (now < _nextReading) return;
        _nextReading = now + SecondsBetweenReadings;
        int monitor = Raylib.GetCurrentMonitor();
        // A monitor that was just unplugged has no height, and Raylib would crash if asked for its refresh rate.
        _rate = Raylib.GetMonitorHeight(monitor) > 0 ? Raylib.GetMonitorRefreshRate(monitor) : 0;
    }

    /// <inheritdoc cref="GetFrameSeconds(int, int)"/>
    public double GetFrameSeconds(int frameRate) => GetFrameSeconds(frameRate, _rate);

    /// <summary>
    /// Returns how long to show each frame, in seconds: a whole number of refreshes if the refresh rate is known.
    /// </summary>
    /// <param name="frameRate">
    /// The wished number of frames per second. If the monitor cannot show exactly this number evenly, the game shows more frames. But if the
    /// number is 30 or less, it shows fewer, to save power.
    /// </param>
    /// <param name="refreshRate">The refreshes per second as Raylib reports them; less than <see cref="MinRefreshRate"/> if unknown.</param>
    internal static double GetFrameSeconds(int frameRate, int refreshRate)
    {
        if (refreshRate < MinRefreshRate) return 1.0 / frameRate;
        // Windows cuts off the fraction: it reports 59.94 refreshes as 59, and 143.98 as 143.
        if (!IsUsual(refreshRate) && IsUsual(refreshRate + 1)) refreshRate++;
        int refreshes = frameRate > 30 ? refreshRate / frameRate : (refreshRate + frameRate - 1) / frameRate;
        return Math.Max(1, refreshes) / (double)refreshRate;
    }

    /// <summary>Whether monitors have this refresh rate. All usual ones, such as 60, 75, 144 and 165, are multiples of 5 or 24.</summary>
    static bool IsUsual(int refreshRate) => refreshRate % 5 == 0 || refreshRate % 24 == 0;
}
