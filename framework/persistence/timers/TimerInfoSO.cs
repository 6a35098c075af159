using Newtonsoft.Json;

namespace Framework;

/// <summary>One countdown. Its moment of expiry is absolute, so it goes on while the game is closed.</summary>
public sealed class TimerInfoSO
{
    public string ID = "";

    /// <summary>Whatever the starter wants to find again.</summary>
    public string? Param;

    /// <summary>When it expires, on the manager's clock.</summary>
    public long ExpireTicks;

    /// <summary>In seconds, as last set.</summary>
    public float Duration;
    public bool IsExpired;

    /// <summary>For listeners that deal with an expired timer without removing it.</summary>
    public bool IsConsumed;
}

public sealed class TimeManagerSO : AJsonSaveObjectDirty
{
    /// <summary>In the order in which they expired.</summary>
    [JsonProperty] public List<TimerInfoSO> ExpiredTimers = [];

    /// <summary>The next to expire comes first.</summary>
    [JsonProperty] public List<TimerInfoSO> RunningTimers = [];

    public override void WriteDefaults() => (ExpiredTimers, RunningTimers) = ([], []);
}
