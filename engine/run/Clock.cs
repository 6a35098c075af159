namespace Engine;

/// <summary>
/// The clock of a run: game time, real time and the date. Tests set the real time and the date through a <see cref="TimeProvider"/> of
/// their own.
/// </summary>
public sealed class Clock(TimeProvider time)
{
    readonly long _start = time.GetTimestamp();
    double _frameBegan;

    /// <summary>The speed of game time: 1 is normal, 0 stops it.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>
    /// The maximum game time of a frame at normal speed, in seconds. Keeps the game from jumping ahead after it has hung.
    /// </summary>
    public float LongestFrame { get; set; } = 1 / 3f;

    /// <summary>The game time that has passed since the last frame, in seconds.</summary>
    public float Delta { get; private set; }
    public float UnscaledDelta { get; private set; }
    public double Now { get; private set; }
    public double UnscaledNow { get; private set; }

    /// <summary>The real time since the run began, in seconds. It also advances during a frame.</summary>
    public double RealNow => time.GetElapsedTime(_start).TotalSeconds;

    /// <summary>The real time since this frame began, in seconds.</summary>
    public double SpentInFrame => RealNow - _frameBegan;

    /// <summary>The time that <see cref="UtcNow"/> returns instead of the real one; null for the real time.</summary>
    internal DateTime? FixedUtcNow { private get; set; }

    public DateTime UtcNow => FixedUtcNow ?? time.GetUtcNow().UtcDateTime;

    /// <summary>The date and time in the system's time zone.</summary>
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
}
