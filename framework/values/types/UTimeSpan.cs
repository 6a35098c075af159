/*
 * Wraps a TimeSpan in a class that can be changed and serialized. Of its properties only Text goes
 * to JSON: its getter formats the duration, and its setter parses it through TryRead. Implicit
 * conversions let code pass either type for the other.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json;

namespace Framework;

/// <summary>A duration that is written to JSON as text: "1.02:03:04".</summary>
[JsonTypeName("UTimeSpan")]
[JsonObject(MemberSerialization.OptIn)]
public sealed partial class UTimeSpan(TimeSpan timeSpan) : IComparable<UTimeSpan>
{
    public UTimeSpan() : this(TimeSpan.Zero) { }

    public UTimeSpan(long ticks) : this(new TimeSpan(ticks)) { }

    public UTimeSpan(int hours, int minutes, int seconds) : this(new TimeSpan(hours, minutes, seconds)) { }

    public UTimeSpan(int days, int hours, int minutes, int seconds, int milliseconds = 0)
        : this(new TimeSpan(days, hours, minutes, seconds, milliseconds)) { }

    public TimeSpan TimeSpan { get; set; } = timeSpan;

    /// <summary>The duration as text. Invalid texts are read as zero.</summary>
    [JsonProperty("timeSpan")]
    internal string Text
    {
        get => TimeSpan.ToString("c", CultureInfo.InvariantCulture);
        set => TimeSpan = TryRead(value, out var read) ? read : TimeSpan.Zero;
    }

    /// <summary>
    /// Days may also be followed by a colon: 1:02:03:04 becomes 1.02:03:04 before parsing. Null is
    /// replaced first, because Regex.Replace throws on it.
    /// </summary>
    internal static bool TryRead(string? text, out TimeSpan time) =>
        TimeSpan.TryParseExact(ColonAfterDays.Replace(text ?? "", "."), "c", CultureInfo.InvariantCulture, out time);

    public static implicit operator TimeSpan(UTimeSpan time) => time.TimeSpan;
    public static implicit operator UTimeSpan(TimeSpan time) => new(time);

    public int CompareTo(UTimeSpan? other) => other is null ? 1 : TimeSpan.CompareTo(other.TimeSpan);

    /// <summary>
    /// Matches a colon only if at least two more follow, so 02:03:04 stays as it is.
    /// </summary>
    [GeneratedRegex(":(?=.*:.*:)")]
    private static partial Regex ColonAfterDays { get; }
}
