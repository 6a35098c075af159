namespace Framework;

public static class TimerUtils
{
    /// <summary>Seconds until the clock next shows the hour, 0 to 24.</summary>
    public static double GetExpirationDurationForUtcHour(int hour)
    {
        var wanted = TimeSpan.FromHours(Math.Clamp(hour, 0, 24));
        var now = Run.Clock.UtcNow.TimeOfDay;
        return (now <= wanted ? wanted - now : TimeSpan.FromDays(1) - now + wanted).TotalSeconds;
    }

    /// <summary>Returns the seconds until the next hour of the list, which may be tomorrow: at least a thousandth.</summary>
    /// <param name="hours">0 to 23, ascending, and at least one.</param>
    public static double GetSecondsToNextHour(IReadOnlyList<int> hours)
    {
        var now = TimerManager.Instance!.Tm.GetCurrentDateTime().TimeOfDay;
        int next = hours.FirstOrDefault(hour => hour > now.Hours, hours[0] + 24);
        double seconds = (TimeSpan.FromHours(next) - now).TotalSeconds;
        return Math.Max(0.001, seconds); // a timer of 0 ms expires while it is being started, so a listener that restarts it would never return
    }

    public static DateTime DateTimeFromTimestampInSeconds(long seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    public static DateTime DateTimeFromTimestampInMilliseconds(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    public static int GetTimeStampUTCForNow() => (int)(Run.Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;
}
