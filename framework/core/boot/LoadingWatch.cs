using System.Globalization;

namespace Framework;

/// <summary>Logs how the loading bar progressed, and what the game is waiting for if the bar stops for some seconds.</summary>
sealed class LoadingWatch
{
    const double SecondsUntilLogged = 3, LongestStep = 0.5;

    readonly double _start = Run.Clock.RealNow;
    readonly List<int> _shown = [0];
    string _waitingFor = "";
    float _progress;
    double _lastChange = Run.Clock.RealNow, _lastLog;

    /// <summary>
    /// Whether the loading progress changed within the last half second. If not, the loader is probably waiting for a server or for the
    /// player.
    /// </summary>
    public bool IsProgressing => Run.Clock.RealNow - _lastChange < LongestStep;

    public void WaitFor(string what) => _waitingFor = what;

    public void Step(float progress)
    {
        double now = Run.Clock.RealNow;
        if (progress != _progress) Follow(progress, now);
        if (now - Math.Max(_lastChange, _lastLog) < SecondsUntilLogged) return;
        _lastLog = now;
        GameLog.Write(string.Create(CultureInfo.InvariantCulture, $"loading stands at {progress:P0} and waits for {_waitingFor}"));
    }

    void Follow(float progress, double now)
    {
        _progress = progress;
        _lastChange = now;
        int percent = (int)(progress * 100);
        if (percent == _shown[^1]) return;
        _shown.Add(percent);
        if (percent < 100) return;
        GameLog.Write(string.Create(CultureInfo.InvariantCulture, $"loaded in {now - _start:0.00} s, shown: {string.Join(' ', _shown)}"));
    }
}
