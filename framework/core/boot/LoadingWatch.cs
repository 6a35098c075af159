using System.Globalization;

namespace Framework;

/// <summary>Tells the log how the bar rose. One that stands still is no riddle: the log says what it waits for.</summary>
sealed class LoadingWatch
{
    const double Patience = 3, LongestStep = 0.5;

    readonly double _start = Run.Clock.RealNow;
    readonly List<int> _shown = [0];
    string _waitingFor = "";
    float _progress;
    double _since = Run.Clock.RealNow;

    /// <summary>What stands for longer waits for a server or the player, and more steps would not help.</summary>
    public bool Moves => Run.Clock.RealNow - _since < LongestStep;

    public void WaitFor(string what) => _waitingFor = what;

    public void Step(float progress)
    {
        double now = Run.Clock.RealNow;
        if (progress != _progress) Follow(progress, now);
        if (now - _since < Patience) return;
        _since = now;
        GameLog.Write(string.Create(CultureInfo.InvariantCulture, $"loading stands at {progress:P0} and waits for {_waitingFor}"));
    }

    void Follow(float progress, double now)
    {
        (_progress, _since) = (progress, now);
        int percent = (int)(progress * 100);
        if (percent == _shown[^1]) return;
        _shown.Add(percent);
        if (percent < 100) return;
        GameLog.Write(string.Create(CultureInfo.InvariantCulture, $"loaded in {now - _start:0.00} s, shown: {string.Join(' ', _shown)}"));
    }
}
