namespace Framework;

/// <summary>Waits in the own time of a window, which may run slower or faster than real time.</summary>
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
