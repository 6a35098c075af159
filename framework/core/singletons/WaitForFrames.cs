/*
 * Counts down on each read of KeepWaiting, so reading it changes the state: a count of 2 gives
 * true, true, false.
 */
namespace Framework;

public sealed class WaitForFrames : Wait
{
    int _remainingFrames;

    public WaitForFrames(int frameCount)
    {
        if (frameCount < 1) throw new ArgumentOutOfRangeException(nameof(frameCount), "Cannot wait for less that 1 frame");
        _remainingFrames = frameCount;
    }

    public override bool KeepWaiting => _remainingFrames-- > 0;
}
