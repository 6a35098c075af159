namespace Framework;

/// <summary>
/// Makes a routine wait for some seconds in the time of a window, which <see cref="BaseWindowController.WindowTimeScale"/> can make faster
/// or slower than real time.
/// </summary>
public sealed class WaitForSecondsWindow(BaseWindowController window, float seconds) : Wait
{
    double _lastCheck = Run.Clock.RealNow, _counted;

    public override bool KeepWaiting
    {
        get
        {
            double now = Run.Clock.RealNow;
            _counted += (now - _lastCheck) * window.WindowTimeScale;
            _lastCheck = now;
            return _counted < seconds;
        }
    }
}
