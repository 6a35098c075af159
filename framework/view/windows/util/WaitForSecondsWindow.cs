namespace Framework;

/// <summary>
/// Makes a routine wait for some seconds, which pass faster or slower with the <see cref="BaseWindowController.WindowTimeScale"/> of a
/// window.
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
