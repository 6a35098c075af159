namespace Framework;

public static class TimerUtils
{
    /// <summary>Returns the seconds until the given hour next begins in UTC. The hour is limited to the range from 0 to 24.</summary>
    public static double GetExpirationDurationForUtcHour(int hour)
    {
        var wanted = TimeSpan.FromHours(Math.Clamp(hour, 0, 24));
        var now = Run.Clock.UtcNow.TimeOfDay;
        return (now <= wanted ? wanted - now : TimeSpan.FromDays(1) - now + wanted).TotalSeconds;
    }

    /// <summary>Returns the seconds until the next of these hours begins, today or tomorrow. The result is at least 0.001.</summary>
    /// <param name="hours">Hours of the day in UTC, from 0 to 23 and ascending. Must not be empty.</param>
    public static double GetSecondsToNextHour(IReadOnlyList<int> hours)
    {
        var now = TimerManager.Instance!.Tm.GetCurrentDateTime().TimeOfDay;
        int next = hours.FirstOrDefault(hour => hour > now.Hours, hours[0] + 24);
        double seconds = (TimeSpan.FromHours(next) - now).TotalSeconds;
        return Math.Max(0.001, seconds); // a timer of 0 ms could expire while it is being started, and a listener could then restart it many times
    }

    public static DateTime DateTimeFromTimestampInSeconds(long seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    public static DateTime DateTimeFromTimestampInMilliseconds(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    public static int GetTimeStampUTCForNow() => (int)(Run.Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;
}
