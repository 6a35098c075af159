using Newtonsoft.Json;

namespace Framework;

/// <summary>One countdown. It stores the moment of its expiry, so it continues while the game is closed.</summary>
public sealed class TimerInfoSO
{
    public string ID = "";

    /// <summary>An optional text that was given when the timer was started.</summary>
    public string? Param;

    /// <summary>When the timer expires, as <see cref="DateTime.Ticks"/> of the timer manager's clock.</summary>
    public long ExpireTicks;

    /// <summary>The full duration of the timer in seconds, as it was last set.</summary>
    public float Duration;
    public bool IsExpired;

    /// <summary>
    /// Whether a listener has dealt with the expired timer without removing it. Call <see cref="ITimerManager.Save"/> after a change.
    /// </summary>
    public bool IsConsumed;
}

public sealed class TimeManagerSO : AJsonSaveObjectDirty
{
    /// <summary>The expired timers, in the order of their expiry.</summary>
    [JsonProperty] public List<TimerInfoSO> ExpiredTimers = [];

    /// <summary>The running timers. The next one to expire comes first.</summary>
    [JsonProperty] public List<TimerInfoSO> RunningTimers = [];

    public override void WriteDefaults() => (ExpiredTimers, RunningTimers) = ([], []);
}
