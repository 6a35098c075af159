namespace Engine;

/// <summary>The times of a run. All of them can be set by hand in tests.</summary>
public sealed class Clock(TimeProvider time)
{
    readonly long _start = time.GetTimestamp();
    DateTime? _held;
    double _frameBegan;

    /// <summary>How fast game time goes; 0 stops it.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>A frame that took longer counts as this long: nobody wins a minute by a stall.</summary>
    public float LongestFrame { get; set; } = 1 / 3f;

    /// <summary>Game time of this frame.</summary>
    public float Delta { get; private set; }
    public float UnscaledDelta { get; private set; }
    public double Now { get; private set; }
    public double UnscaledNow { get; private set; }

    /// <summary>Goes on within a frame.</summary>
    public double RealNow => time.GetElapsedTime(_start).TotalSeconds;

    /// <summary>Real seconds since this frame began.</summary>
    public double SpentInFrame => RealNow - _frameBegan;

    public DateTime UtcNow => _held ?? time.GetUtcNow().UtcDateTime;

    /// <summary>In the zone that the system is set to.</summary>
    public DateTime LocalNow => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, time.LocalTimeZone);

    public int Frame { get; private set; }

    internal void Advance(float seconds)
    {
        Frame++;
        _frameBegan = RealNow;
        UnscaledDelta = seconds;
        UnscaledNow += seconds;
        Delta = Math.Min(seconds, LongestFrame) * Scale;
        Now += Delta;
    }

    /// <summary>While something runs that belongs to an earlier moment.</summary>
    internal void Hold(DateTime? utc) => _held = utc;
}
