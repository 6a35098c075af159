namespace Framework;

/// <summary>Makes a routine wait for some seconds, multiplied with the time scale of a window.</summary>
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
