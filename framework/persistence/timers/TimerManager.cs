namespace Framework;

/// <summary>Gives the game access to its timers and their clock. Has to be placed in a scene.</summary>
public sealed class TimerManager : Singleton<TimerManager>
{
    static readonly PerRun<Signal> Created = new(() => new());

    public required ITimerManager Tm { get; init; }

    /// <summary>
    /// Dispatched when the timer manager has been created. A scene whose objects follow timers can open before the scene with the manager.
    /// </summary>
    internal static Signal SignalOnCreated => Created.Value;

    protected override void Initialize() => SignalOnCreated.Dispatch();
}

/// <summary>A timer manager with an adjustable clock. A tool for developers sets the clock forward to test timers.</summary>
public sealed class OffsetLocalTimerManager : LocalTimerManager
{
    /// <summary>The seconds that are subtracted from the system clock. A negative number sets the clock of the timers forward.</summary>
    public long TimeOffset { get; set; }

    public bool IsUsingSystemTime => TimeOffset == 0;

    public override DateTime GetCurrentDateTime() => base.GetCurrentDateTime().AddSeconds(-TimeOffset);
}
