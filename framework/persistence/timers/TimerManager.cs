namespace Framework;

/// <summary>Gives the game access to its timers and their clock. Has to be placed in a scene.</summary>
public sealed class TimerManager : Singleton<TimerManager>
{
    public required ITimerManager Tm { get; init; }
}

/// <summary>
/// Corrects a system clock that is known to be wrong. Only a tool for developers sets the offset, because no desktop reports such an error.
/// </summary>
public sealed class OffsetLocalTimerManager : LocalTimerManager
{
    /// <summary>The seconds by which the system clock is ahead.</summary>
    public long TimeOffset { get; set; }

    public bool IsUsingSystemTime => TimeOffset == 0;

    public override DateTime GetCurrentDateTime() => base.GetCurrentDateTime().AddSeconds(-TimeOffset);
}
