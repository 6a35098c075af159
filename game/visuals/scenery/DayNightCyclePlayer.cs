namespace Game;

/// <summary>Lets the day pass. One is enough: two would make it pass twice as fast.</summary>
public sealed class DayNightCyclePlayer : Component
{
    sealed class State
    {
        public readonly Signal TimeChanged = new();
        public float Time;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public float DayDurationSeconds { get; init; } = 20;

    /// <summary>From 0, the morning, to 1.</summary>
    public static float CurrentTime
    {
        get => ThisRun.Value.Time;
        set
        {
            ThisRun.Value.Time = value;
            TimeChangeSignal.Dispatch();
        }
    }

    public static Signal TimeChangeSignal => ThisRun.Value.TimeChanged;

    protected override void OnFrame() => CurrentTime = (CurrentTime + Run.Clock.Delta / DayDurationSeconds) % 1;
}
