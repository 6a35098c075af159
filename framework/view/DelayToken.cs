namespace Framework;

/// <summary>Limits how many views are shown or hidden in one frame. Without limits, all are processed at once.</summary>
/// <param name="forcedExecutions">The number of views that are shown or hidden even if <paramref name="maxFrameTime"/> has passed.</param>
/// <param name="maxFrameTime">The time limit for showing or hiding views, in seconds since the beginning of the frame.</param>
public sealed class DelayToken(int forcedExecutions = int.MaxValue, float maxFrameTime = float.MaxValue)
{
    public int RemainingForcedExecutions { get; set; } = forcedExecutions;
    public float MaxFrameTime { get; set; } = maxFrameTime;

    public bool ShouldExecute() => RemainingForcedExecutions > 0 || Run.Clock.SpentInFrame < MaxFrameTime;

    public int DecrementForcedExecutions() => --RemainingForcedExecutions;
}
