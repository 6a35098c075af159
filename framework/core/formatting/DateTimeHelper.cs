using System.Globalization;
using System.Text;

namespace Framework;

/// <summary>Formats durations and countdowns. Units that are not shown are cut off: 59.9 seconds become 59.</summary>
public static class DateTimeHelper
{
    public static readonly DateTime EpochDateTime = new(1970, 1, 1);
    static readonly CultureInfo Invariant = CultureInfo.InvariantCulture;

    /// <summary>Formats days, hours, minutes and seconds, such as "00d00h01m05".</summary>
    public static string TimeSpanToString(TimeSpan time, string? divider = null) =>
        string.Create(Invariant, $"{time.Days:D2}d{divider}{time.Hours:D2}h{divider}{time.Minutes:D2}m{divider}{time.Seconds:D2}");

    public static string TimeToString(double seconds, string? divider = null) => TimeSpanToString(OfSeconds(seconds), divider);

    public static string TicksToString(long ticks, string? divider = null) => TimeSpanToString(new TimeSpan(ticks), divider);

    /// <summary>Formats only the units that are not 0, such as "1d5s".</summary>
    public static string TimeSpanToStringRelevantValues(TimeSpan time, string? divider = null)
    {
        var text = new StringBuilder(20);
        Add(time.Days, 'd');
        Add(time.Hours, 'h');
        Add(time.Minutes, 'm');
        Add(time.Seconds, 's');
        return text.ToString();

        void Add(int number, char unit)
        {
            if (number < 1) return;
            if (text.Length > 0) text.Append(divider);
            text.Append(number).Append(unit);
        }
    }

    public static string TimeToStringRelevantValues(double seconds, string? divider = null) =>
        TimeSpanToStringRelevantValues(OfSeconds(seconds), divider);

    public static string TicksToStringRelevantValues(long ticks, string? divider = null) =>
        TimeSpanToStringRelevantValues(new TimeSpan(ticks), divider);

    /// <summary>Formats the highest unit that is not 0 and the next lower one, such as "1m05s".</summary>
    public static string TimeSpanToStringHighest2(TimeSpan time, string? divider = null) => time switch
    {
        { Days: >= 1 } => string.Create(Invariant, $"{time.Days}d{divider}{time.Hours:D2}h"),
        { Hours: >= 1 } => string.Create(Invariant, $"{time.Hours}h{divider}{time.Minutes:D2}m"),
        { Minutes: >= 1 } => string.Create(Invariant, $"{time.Minutes}m{divider}{time.Seconds:D2}s"),
        _ => string.Create(Invariant, $"{time.Seconds}s"),
    };

    public static string TimeToStringHighest2(double seconds, string? divider = null) =>
        TimeSpanToStringHighest2(OfSeconds(seconds), divider);

    public static string TicksToStringHighest2(long ticks, string? divider = null) =>
        TimeSpanToStringHighest2(new TimeSpan(ticks), divider);

    /// <summary>Formats only the highest unit that is not 0, such as "1m".</summary>
    public static string TimeSpanToStringHighestOne(TimeSpan time) => time switch
    {
        { Days: >= 1 } => string.Create(Invariant, $"{time.Days}d"),
        { Hours: >= 1 } => string.Create(Invariant, $"{time.Hours}h"),
        { Minutes: >= 1 } => string.Create(Invariant, $"{time.Minutes}m"),
        _ => string.Create(Invariant, $"{time.Seconds}s"),
    };

    public static string TimeToStringHighestOne(double seconds) => TimeSpanToStringHighestOne(OfSeconds(seconds));

    public static string TicksToStringHighestOne(long ticks) => TimeSpanToStringHighestOne(new TimeSpan(ticks));

    /// <summary>Formats a duration like a clock, such as "01:05". Days and hours at the beginning are left out if they are 0.</summary>
    public static string TimeSpanToIntervalDigital(TimeSpan time, string? divider = ":") => time switch
    {
        { Ticks: <= 0 } => "00:00",
        { Days: >= 1 } => string.Create(Invariant,
            $"{time.Days:D2}{divider}{time.Hours:D2}{divider}{time.Minutes:D2}{divider}{time.Seconds:D2}"),
        { Hours: >= 1 } => string.Create(Invariant, $"{time.Hours:D2}{divider}{time.Minutes:D2}{divider}{time.Seconds:D2}"),
        _ => string.Create(Invariant, $"{time.Minutes:D2}{divider}{time.Seconds:D2}"),
    };

    public static string TimeToIntervalDigital(double seconds, string? divider = ":") =>
        TimeSpanToIntervalDigital(OfSeconds(seconds), divider);

    /// <summary>Formats a duration in ticks like a clock. The overload for a double expects seconds instead.</summary>
    public static string TimeToIntervalDigital(long ticks, string? divider = ":") =>
        TimeSpanToIntervalDigital(new TimeSpan(ticks), divider);

    /// <summary>Formats seconds like a clock without days, such as "25:00:00".</summary>
    public static string FormatTimeIntervalDigital(float secs)
    {
        int seconds = Math.Max((int)secs, 0);
        string rest = string.Create(Invariant, $"{seconds / 60 % 60:D2}:{seconds % 60:D2}");
        return seconds < 3600 ? rest : string.Create(Invariant, $"{seconds / 3600:D2}:{rest}");
    }

    /// <summary>Returns the whole milliseconds since 1970. The time zone of <paramref name="time"/> is ignored.</summary>
    public static long ToEpochTime(DateTime time) => (time - EpochDateTime).Ticks / TimeSpan.TicksPerMillisecond;

    public static DateTime FromEpochTime(long milliseconds) => EpochDateTime.AddTicks(milliseconds * TimeSpan.TicksPerMillisecond);

    /// <summary>
    /// Converts seconds, rounded to the nearest millisecond: 59.9996 seconds become a whole minute. Very large numbers are limited to 5e11
    /// seconds.
    /// </summary>
    internal static TimeSpan OfSeconds(double seconds)
    {
        const double max = 5e11;
        return TimeSpan.FromMilliseconds(Math.Round(Math.Clamp(seconds, -max, max) * 1000, MidpointRounding.AwayFromZero));
    }
}
