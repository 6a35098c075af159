namespace Game;

/// <summary>Advances the time of day. Two such components in a scene would make the day pass twice as fast.</summary>
public sealed class DayNightCyclePlayer : Component
{
    sealed class State
    {
        public readonly Signal TimeChanged = new();
        public float Time;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public float DayDurationSeconds { get; init; } = 20;

    /// <summary>The time of day, from 0 in the morning to 1 on the next morning.</summary>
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
