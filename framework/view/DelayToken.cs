namespace Framework;

/// <summary>How much of a walk over many views may happen in one frame. Without limits it ends at once.</summary>
/// <param name="forcedExecutions">Views that are told whatever the time.</param>
/// <param name="maxFrameTime">In seconds since the frame began.</param>
public sealed class DelayToken(int forcedExecutions = int.MaxValue, float maxFrameTime = float.MaxValue)
{
    public int RemainingForcedExecutions { get; set; } = forcedExecutions;
    public float MaxFrameTime { get; set; } = maxFrameTime;

    public bool ShouldExecute() => RemainingForcedExecutions > 0 || Run.Clock.SpentInFrame < MaxFrameTime;

    public int DecrementForcedExecutions() => --RemainingForcedExecutions;
}
