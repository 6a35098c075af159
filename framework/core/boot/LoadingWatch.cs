using System.Globalization;
using Engine;

namespace Framework.Core.Boot;

/// <summary>A bar that stands still is no riddle: the log says what it waits for.</summary>
sealed class LoadingWatch
{
    const double Patience = 3;

    string _waitingFor = "";
    float _progress;
    double _since = Run.Clock.RealNow;

    public void WaitFor(string what) => _waitingFor = what;

    public void Step(float progress)
    {
        double now = Run.Clock.RealNow;
        if (progress != _progress) (_progress, _since) = (progress, now);
        if (now - _since < Patience) return;
        _since = now;
        GameLog.Write(string.Create(CultureInfo.InvariantCulture, $"loading stands at {progress:P0} and waits for {_waitingFor}"));
    }
}
