namespace Framework;

/// <summary>Where the game finds its timers and its clock. It stands in a scene.</summary>
public sealed class TimerManager : Singleton<TimerManager>
{
    public required ITimerManager Tm { get; init; }
}

/// <summary>For a clock that is known to be wrong by some seconds. No desktop tells that, so only a tool for developers sets it.</summary>
public sealed class OffsetLocalTimerManager : LocalTimerManager
{
    /// <summary>How many seconds the system's clock is ahead.</summary>
    public long TimeOffset { get; set; }

    public bool IsUsingSystemTime => TimeOffset == 0;

    public override DateTime GetCurrentDateTime() => base.GetCurrentDateTime().AddSeconds(-TimeOffset);
}
